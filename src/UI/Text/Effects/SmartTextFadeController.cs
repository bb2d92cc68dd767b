using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Shows and hides a text by running its fade. The game itself doesn't use it.</summary>
public sealed class SmartTextFadeController : Component
{
    [NotStored]
    private Tween m_running;

    /// <summary>What a timing counts.</summary>
    public enum TimingMode
    {
        CharactersPerSecond,
        CompleteInSeconds,
    }

    public SmartTextFadeFX FadeFX { get; set; } = null!;

    public TimingMode ShowTimingMode { get; set; }

    public float ShowTiming { get; set; } = 5;

    public TimingMode HideTimingMode { get; set; }

    public float HideTiming { get; set; } = 5;

    /// <summary>Stands still while the game does.</summary>
    public bool UseTimeScale { get; set; } = true;

    public void ShowFade() => Run(0, FadeFX.FullyVisibleOffset, SecondsOf(ShowTimingMode, ShowTiming));

    public void HideFade() => Run(FadeFX.FullyVisibleOffset, 1, SecondsOf(HideTimingMode, HideTiming));

    public void StopFade(bool showAllText)
    {
        m_running.Stop();
        FadeFX.FadeOffset = showAllText ? FadeFX.FullyVisibleOffset : 0;
    }

    private void Run(float from, float to, float seconds)
    {
        m_running.Stop();
        m_running = Tween.Run(this, (FadeFX, from, to), seconds, static (fade, progress) =>
        {
            // A text that is gone waits where it can appear again.
            bool isGone = progress == 1 && fade.to == 1;
            fade.FadeFX.FadeOffset = isGone ? 0 : float.Lerp(fade.from, fade.to, progress);
        }, static progress => progress, !UseTimeScale);
    }

    private float SecondsOf(TimingMode mode, float timing) =>
        timing <= 0 ? 0 : mode == TimingMode.CompleteInSeconds ? timing : FadeFX.CharacterCount / timing;
}
