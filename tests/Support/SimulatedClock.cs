namespace BrakmorTolvin.Tests;

/// <summary>Stands still until it is moved.</summary>
public sealed class SimulatedClock : TimeProvider
{
    private static readonly DateTimeOffset s_start = new(2030, 5, 4, 9, 0, 0, TimeSpan.Zero);

    /// <summary>Since the start of the simulation.</summary>
    public TimeSpan Passed { get; private set; }

    /// <summary>Counted from 1; a new one begins at midnight.</summary>
    public int Day => GetDay(Passed);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => s_start + Passed;

    public override long GetTimestamp() => Passed.Ticks;

    public static int GetDay(TimeSpan passed) => (s_start.TimeOfDay + passed).Days + 1;

    public void Advance(double seconds) => Passed += TimeSpan.FromSeconds(seconds);
}
