using System.Diagnostics;

namespace BrakmorTolvin.Desktop;

/// <summary>Decides how long a frame lasts: twice as long when the player does something else beside the game.</summary>
internal sealed class FramePace
{
    private const double Usual = 1000 / 60.0;
    private const double Resting = 1000 / 30.0;
    private const double Hidden = 1000 / 5.0;

    /// <summary>How long nobody has to touch the game before it rests.</summary>
    public TimeSpan TimeToRest { get; set; } = TimeSpan.FromMinutes(1);

    public bool IsHidden { get; set; }

    /// <summary>Milliseconds that the running frame may last.</summary>
    public double FrameTime => IsHidden ? Hidden : Stopwatch.GetElapsedTime(InputSource.LastUse) > TimeToRest ? Resting : Usual;
}
