/*
 * Compares the running event with the one shown last on every frame, and redraws the icon just
 * when it has changed. The badge and the ready state are set anew each frame while an event runs.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Leads from the main screen to the running event, and calls while there is something new or to collect.</summary>
public sealed class EventModeButton : Component
{
    private EventData? m_shown;

    public SceneObject Container { get; set; } = null!;

    public QVButton Button { get; set; } = null!;

    public Badge Badge { get; set; } = null!;

    public Sprite Picture { get; set; } = null!;

    public void Button_Pressed() => EventModePopup.Instance.Show();

    /// <summary>
    /// Without an event OnFrame finds null equal to m_shown and changes nothing, so the container
    /// has to start hidden.
    /// </summary>
    protected override void OnStarted() => Container.Active = false;

    protected override void OnFrame()
    {
        EventModeManager events = EventModeManager.Instance;
        // An old event counts as none here, which hides the button, just as EventModePopup.Show
        // refuses to open for one.
        EventData? active = events.ActiveEventIgnoreExpiration is { IsOldEvent: false } current ? current : null;
        if (active != m_shown)
        {
            m_shown = active;
            Container.Active = active is not null;
            if (active is not null)
            {
                Picture.Picture = Icons.Picture(EventLook.Of(active).Token, EventModeLayout.ButtonIcon);
            }
        }

        if (active is not null)
        {
            Badge.Count = events.PendingRewards;
            Button.ReadyEnabled = events.ActiveEventProgressData.ViewCount == 0 || Badge.Count > 0;
        }
    }
}
