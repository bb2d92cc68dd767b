/*
 * Polls the boost each frame but touches the pill only when the multiplier or the whole second
 * differs from what was last shown.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows by how much a running boost multiplies all income, and for how long: "x15 0:42".</summary>
public sealed class BoostPill : Component
{
    /// <summary>
    /// Starts as "no boost", which matches the pill that OnStarted hides.
    /// </summary>
    private (int Multiplier, int Seconds) m_shown = (1, 0);

    public SceneObject Pill { get; set; } = null!;

    public Label Text { get; set; } = null!;

    protected override void OnStarted() => Pill.Active = false;

    protected override void OnFrame()
    {
        AdBoostManager boosts = AdBoostManager.Instance;
        (int Multiplier, int Seconds) now = (boosts.IncomeMultiplier, (int)Math.Ceiling(boosts.SecondsOfMultiplier));
        if (now == m_shown)
        {
            return;
        }

        // Only a rise makes the pill jump; a passing second or a fall doesn't.
        if (now.Multiplier > m_shown.Multiplier)
        {
            Pill.Scale = new(1.4f);
            Pill.ScaleTo(1, .4f, Ease.OutBack);
        }

        m_shown = now;
        Pill.Active = now.Multiplier > 1;
        Write(now.Multiplier, now.Seconds);
    }

    /// <summary>
    /// The multiplier comes first and the countdown is appended behind its space. With no seconds
    /// left, -1 cuts that space off: "x15 " becomes "x15".
    /// </summary>
    private void Write(int multiplier, int seconds)
    {
        Span<char> text = stackalloc char[32];
        text.TryWrite($"x{multiplier} ", out int length);
        length += seconds > 0 ? Countdown.Write(text[length..], seconds) : -1;
        Text.SetText(text[..length]);
    }
}
