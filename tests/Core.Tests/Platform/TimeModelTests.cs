/*
 * Checks the conversion between dates and epoch seconds, and an OfflineTimeModel that counts down
 * to a stamp as the test clock is advanced.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class TimeModelTests : EngineTest
{
    [Fact]
    public void Stamps_are_whole_seconds_since_1970()
    {
        Assert.Equal(1, new DateTime(1970, 1, 1, 0, 0, 1, 900).ToEpochTimestamp());
        // Half a second before 1970 is -0.5, which is cut towards zero and not rounded down to -1.
        Assert.Equal(0, new DateTime(1969, 12, 31, 23, 59, 59, 500).ToEpochTimestamp());
        Assert.Equal(new DateTime(1970, 1, 2, 0, 0, 0, DateTimeKind.Utc), 86400L.ToDateTime());
    }

    [Fact]
    public void An_end_comes_nearer_and_stays_reached()
    {
        OfflineTimeModel end = Time.UtcNow.ToEpochTimestamp() + 10;
        Clock.Advance(TimeSpan.FromSeconds(4));
        Assert.Equal((6, false), (end.RemainingSeconds, end.IsComplete));
        // The clock is now 44 seconds on, past the end at 10, and the remainder stops at 0 instead
        // of going to -34.
        Clock.Advance(TimeSpan.FromSeconds(40));
        Assert.Equal((0, true), (end.RemainingSeconds, end.IsComplete));
        Assert.True(end.CompareTo(new OfflineTimeModel(0)) > 0);
    }
}
