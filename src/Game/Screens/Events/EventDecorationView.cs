using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Puts up an event's decorations, and takes them down when it is over.</summary>
public sealed class EventDecorationView : Component
{
    private EventData? m_shown;
    private SceneObject? m_decoration;

    public Func<Season, Joint> Draw { get; set; } = null!;

    protected override void OnFrame()
    {
        EventData? active = EventModeManager.Instance.ActiveEvent;
        if (active == m_shown)
        {
            return;
        }

        m_shown = active;
        m_decoration?.Destroy();
        m_decoration = active is null ? null : FigureView.Create(Object, Draw(EventLook.Of(active).Season));
    }
}
