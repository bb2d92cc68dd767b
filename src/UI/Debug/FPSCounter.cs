/*
 * Counts frames and, once UpdateFrequency seconds have passed, writes their number divided by the
 * time really taken; OnEnabled starts afresh, so time spent disabled doesn't count.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Writes the frame rate on the text of its object. The game itself doesn't use it.</summary>
public sealed class FPSCounter : Component
{
    [NotStored]
    private double m_last;
    [NotStored]
    private double m_next;
    [NotStored]
    private int m_frames;

    /// <summary>Seconds that are measured together.</summary>
    public float UpdateFrequency { get; set; } = 0.5f;

    public bool IsDisplayed => Object.Active;

    public void ToggleDisplay(bool value) => Object.Active = value;

    protected override void OnEnabled()
    {
        m_last = Time.SinceStart;
        m_next = m_last + UpdateFrequency;
        m_frames = 0;
    }

    protected override void OnFrame()
    {
        m_frames++;
        double now = Time.SinceStart;
        if (now < m_next)
        {
            return;
        }

        Span<char> text = stackalloc char[32];
        text.TryWrite($"{m_frames / (now - m_last):f2} fps", out int length);
        Get<Label>()?.SetText(text[..length]);
        // Skips the steps a long frame has missed: with steps of 0.5, m_next at 1.0 and now at
        // 2.2, ceil(2.4) = 3 steps lead to 2.5.
        m_next += UpdateFrequency * Math.Max(1, Math.Ceiling((now - m_next) / UpdateFrequency));
        m_last = now;
        m_frames = 0;
    }
}
