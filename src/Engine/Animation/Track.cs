namespace BrakmorTolvin.Engine;

/// <summary>One value of one part that a clip changes.</summary>
internal abstract class Track
{
    /// <summary>What the track changes below a certain object, or null.</summary>
    public abstract object? Find(SceneObject root);

    /// <summary>Brings the value from what it is towards what the clip wants, all the way at a share of 1.</summary>
    public abstract void Apply(object target, float time, float share);
}

internal sealed class Track<T>(string part, Func<T, float> get, Action<T, float> set, Curve curve) : Track where T : class
{
    public override object? Find(SceneObject root)
    {
        SceneObject? item = part.Length == 0 ? root : root.Find(part);
        return item as T ?? item?.Get<T>();
    }

    public override void Apply(object target, float time, float share)
    {
        var item = (T)target;
        float value = curve.At(time);
        set(item, share >= 1 ? value : float.Lerp(get(item), value, share));
    }
}
