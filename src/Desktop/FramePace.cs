using System.Diagnostics;

namespace BrakmorTolvin.Desktop;

/// <summary>Decides how long a frame lasts: twice as long when the player does something else beside the game.</summary>
internal sealed class FramePace
{
    private const double Usual = 1000 / 60.0;
    private const double Resting = 1000 / 30.0;
    private const double Hidden = 1000 / 5.0;

    private long m_lastInput = Stopwatch.GetTimestamp();

    /// <summary>How long nobody has to touch the game before it rests.</summary>
    public TimeSpan TimeToRest { get; set; } = TimeSpan.FromMinutes(1);

    public bool IsHidden { get; set; }

    /// <summary>Milliseconds that the running frame may last.</summary>
    public double FrameTime => IsHidden ? Hidden : Stopwatch.GetElapsedTime(m_lastInput) > TimeToRest ? Resting : Usual;

    /// <summary>The player has moved the pointer, or pressed something.</summary>
    public void NoteInput() => m_lastInput = Stopwatch.GetTimestamp();
}
