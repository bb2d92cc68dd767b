using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says how long the event still lasts: days and hours at first, every second at the end.</summary>
public sealed class EventTimer : Component
{
    private const int Hour = 60 * 60;
    private const int Day = 24 * Hour;

    private long m_shown = -1;

    public Label Text { get; set; } = null!;

    protected override void OnEnabled() => m_shown = -1;

    protected override void OnFrame()
    {
        long seconds = EventModeManager.Instance.SecondsUntilExpiration;
        long rounded = seconds - seconds % (seconds >= Day ? Hour : seconds >= Hour ? 60 : 1);
        if (rounded != m_shown)
        {
            m_shown = rounded;
            Text.Text = Countdown.Describe(rounded);
        }
    }
}
