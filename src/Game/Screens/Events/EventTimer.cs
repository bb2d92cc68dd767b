using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says how long the event still lasts: days and hours at first, every second at the end. The last day is red.</summary>
public sealed class EventTimer : Component
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    private long m_shown = -1;
    private bool m_isLastDay;

    public Label Text { get; set; } = null!;

    /// <summary>Says the largest unit alone, where there is no room for two in every language.</summary>
    public bool IsShort { get; set; }

    protected override void OnCreated() => LocalisationManager.OnLanguageChangedEvent += Forget;

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= Forget;

    protected override void OnEnabled() => Forget();

    protected override void OnFrame()
    {
        long seconds = EventModeManager.Instance.SecondsUntilExpiration;
        int step = seconds switch
        {
            >= Day => IsShort ? Day : Hour,
            >= Hour => IsShort ? Hour : Minute,
            >= Minute when IsShort => Minute,
            _ => 1,
        };
        long rounded = seconds - seconds % step;
        if (rounded != m_shown)
        {
            m_shown = rounded;
            Text.Text = Countdown.Describe(rounded);
        }

        if (seconds < Day != m_isLastDay)
        {
            m_isLastDay = !m_isLastDay;
            Object.Fill(Pills.Pill(m_isLastDay ? Theme.Red : Theme.Plum, Object.Rect!.Height));
        }
    }

    private void Forget() => m_shown = -1;
}
