using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says how long the event still lasts: days and hours at first, every second at the end. The last day is red.</summary>
public sealed class EventTimer : Component
{
    private const int Hour = 60 * 60;
    private const int Day = 24 * Hour;

    private long m_shown = -1;
    private bool m_isLastDay;

    public Label Text { get; set; } = null!;

    protected override void OnCreated() => LocalisationManager.OnLanguageChangedEvent += Forget;

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= Forget;

    protected override void OnEnabled() => Forget();

    protected override void OnFrame()
    {
        long seconds = EventModeManager.Instance.SecondsUntilExpiration;
        long rounded = seconds - seconds % (seconds >= Day ? Hour : seconds >= Hour ? 60 : 1);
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
