/*
 * Polls AdBoostManager each frame and redraws the card only when the multiplier or the whole
 * second has changed. The colours, texts and full length of the bar depend on the multiplier
 * alone, so they are redone only when that changes.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says on the wheel's screen what the running boost does and how long it lasts, second by second.</summary>
public sealed class BoostStatus : Component
{
    /// <summary>
    /// A multiplier of -1 means that nothing has been shown yet: the first frame after enabling
    /// draws everything, but without the bounce.
    /// </summary>
    private (int Multiplier, int Seconds) m_shown = (-1, 0);
    private double m_longest = 1;

    public SceneObject Tile { get; set; } = null!;

    public Label TileText { get; set; } = null!;

    public Label Effect { get; set; } = null!;

    /// <summary>The longest time to which a boost can be extended.</summary>
    public Label Longest { get; set; } = null!;

    public ProgressBar Bar { get; set; } = null!;

    protected override void OnEnabled() => m_shown = (-1, 0);

    protected override void OnFrame()
    {
        AdBoostManager boosts = AdBoostManager.Instance;
        (int Multiplier, int Seconds) now = (boosts.IncomeMultiplier, (int)Math.Ceiling(boosts.SecondsOfMultiplier));
        if (now == m_shown)
        {
            return;
        }

        // Has to come before the bar is set, because ShowMultiplier chooses the m_longest that the
        // bar divides by.
        if (now.Multiplier != m_shown.Multiplier)
        {
            ShowMultiplier(now.Multiplier, isNews: m_shown.Multiplier > 0 && now.Multiplier > 1);
        }

        m_shown = now;
        // With 900 seconds left of 3600 the bar is a quarter full.
        Bar.Amount = (float)Math.Clamp(boosts.SecondsOfMultiplier / m_longest, 0, 1);
        Span<char> text = stackalloc char[24];
        // Seconds are rounded up, so 59.2 reads as 60 and the text goes blank only when no time is
        // left.
        Bar.Label.SetText(text[..(now.Seconds > 0 ? Countdown.Write(text, now.Seconds) : 0)]);
    }

    private void ShowMultiplier(int multiplier, bool isNews)
    {
        bool isDrone = AdBoostManager.Instance.ExtraInProgress;
        uint colour = LuckyWheel.ColourOf(multiplier);
        // The drone's boost has a length of its own and is measured against that.
        m_longest = isDrone ? FairieManager.Instance.DroneIVIParams.IVIDroneMultiplierDuration
            : SettingsManager.Instance.maxTimeRemainingAllowed;
        Tile.Fill(Buttons.Raised(colour, Tile.Rect!.Height));
        TileText.SetText($"x{multiplier}");
        TileText.Look = TileText.Look with { Rim = Theme.RimOf(colour) };
        Effect.SetText(multiplier > 1 ? "Wheel_Boost" : "Wheel_No_Boost", multiplier);
        Longest.SetText("Wheel_Longest", Countdown.Describe(m_longest));
        Longest.Object.Active = multiplier > 1 && !isDrone;
        Bar.Paint(multiplier > 1 ? colour : Theme.Blue);
        if (isNews)
        {
            Tile.Scale = new(1.35f);
            Tile.ScaleTo(1, .5f, Ease.OutElastic);
        }
    }
}
