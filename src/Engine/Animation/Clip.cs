using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A named piece of animation: curves that move parts of an object, and events at certain times. Parts are given by their path
/// below the object that plays the clip ("" is the object itself), so one clip serves any number of objects. A part that an
/// object lacks is passed over. Put a clip together before it is played:
/// <code>new Clip("hop", 0.6f).Y("Body", [(0, 0), (0.3f, -40, Ease.Out), (0.6f, 0, Ease.In)]).Event(0.6f, "OnLanded")</code>
/// </summary>
public sealed class Clip(string name, float length, bool isLoop = false)
{
    private readonly List<Track> m_tracks = [];
    private readonly List<ClipEvent> m_events = [];

    /// <summary>Moves nothing and is over at once.</summary>
    public static Clip Empty { get; } = new("", 0);

    public string Name { get; } = name;

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; } = length;

    public bool IsLoop { get; } = isLoop && length > 0;

    internal IReadOnlyList<Track> Tracks => m_tracks;

    internal IReadOnlyList<ClipEvent> Events => m_events;

    public Clip X(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Place.X, static (item, value) => item.Place = new Vector2(value, item.Place.Y), curve);

    /// <summary>Downwards.</summary>
    public Clip Y(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Place.Y, static (item, value) => item.Place = new Vector2(item.Place.X, value), curve);

    /// <summary>Degrees clockwise.</summary>
    public Clip Angle(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Angle, static (item, value) => item.Angle = value, curve);

    public Clip Scale(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Scale.Y, static (item, value) => item.Scale = new Vector2(value), curve);

    public Clip ScaleX(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Scale.X, static (item, value) => item.Scale = item.Scale with { X = value }, curve);

    public Clip ScaleY(string part, Curve curve) =>
        Set<SceneObject>(part, static item => item.Scale.Y, static (item, value) => item.Scale = item.Scale with { Y = value }, curve);

    public Clip Alpha(string part, Curve curve) =>
        Set<IFadable>(part, static item => item.Alpha, static (item, value) => item.Alpha = value, curve);

    /// <summary>Any other value of the part or of one of its components. Cross-fades need to read it as well.</summary>
    public Clip Set<T>(string part, Func<T, float> get, Action<T, float> set, Curve curve) where T : class
    {
        m_tracks.Add(new Track<T>(part, get, set, curve));
        return this;
    }

    /// <summary>Calls the listeners of this name when the clip passes the time; one at the clip's length comes before its end.</summary>
    public Clip Event(float time, string name)
    {
        int place = m_events.FindLastIndex(item => item.Time <= time) + 1;
        m_events.Insert(place, new ClipEvent(time, name));
        return this;
    }

    public override string ToString() => Name;
}

internal readonly record struct ClipEvent(float Time, string Name);
