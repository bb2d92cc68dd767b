namespace BrakmorTolvin.Engine;

/// <summary>Every running touch target, in the order in which they were switched on.</summary>
public sealed class TouchableRegistry
{
    private readonly List<Touchable> m_touchables = [];

    public static TouchableRegistry Instance { get; } = new();

    public IReadOnlyList<Touchable> Touchables => m_touchables;

    public void Register(Touchable touchable) => m_touchables.Add(touchable);

    public void Deregister(Touchable touchable) => m_touchables.Remove(touchable);
}
