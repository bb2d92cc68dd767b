namespace BrakmorTolvin.Game;

/// <summary>Switches a part of the page off while it is out of sight, so that it is neither moved nor drawn.</summary>
public sealed class RoomCullIfOffscreen : Component
{
    private bool? m_active;

    /// <summary>What is switched.</summary>
    public IReadOnlyList<SceneObject> Nodes { get; set; } = [];

    /// <summary>What the page is seen through.</summary>
    public CanvasRect Canvas { get; set; } = null!;

    /// <summary>How far the nodes reach over the object's own rectangle, in design units.</summary>
    public float Overhang { get; set; }

    /// <summary>Says whether the part is visible.</summary>
    public event Action<bool>? OnActiveStateChanged;

    /// <summary>Says whether the origin of something on the page is in sight.</summary>
    public bool Shows(SceneObject item) => Canvas.WorldBox.Contains(item.WorldPosition);

    protected override void OnLateFrame()
    {
        Box room = Object.Rect!.Box.Grown(Overhang).Transformed(Object.World);
        bool isVisible = room.Overlaps(Canvas.WorldBox);
        if (m_active == isVisible)
        {
            return;
        }

        m_active = isVisible;
        foreach (SceneObject node in Nodes)
        {
            node.Active = isVisible;
        }

        OnActiveStateChanged?.Invoke(isVisible);
    }
}
