/*
 * Checks how TimedEvent decides whether a season is locked on a given day, and how it turns year,
 * month and day specifiers into dates. IsLocked puts a fake clock into the static Time.Clock and
 * asks the season, so Dispose has to restore the system clock for later tests. Lunar seasons take
 * their start from ChineseNewYear, which is tested on its own as well.
 */
using Microsoft.Extensions.Time.Testing;
using static BrakmorTolvin.Rules.TimedEvent;

namespace BrakmorTolvin.Rules.Tests;

public sealed class TimedEventTests : IDisposable
{
    public void Dispose() => Time.Clock = TimeProvider.System;

    [Theory]
    [InlineData("2030-11-30", true)]
    [InlineData("2030-12-01", false)]
    [InlineData("2030-12-31", false)]
    [InlineData("2031-01-06", false)]
    [InlineData("2031-01-07", true)]
    public void A_season_may_run_into_the_next_year(string today, bool isLocked) =>
        Assert.Equal(isLocked, IsLocked(today, new TimedEvent { startTimeInclusive = new(0, 12, 1), endTimeExclusive = new(0, 1, 7) }));

    /// <summary>
    /// Month 1, day 1 stands for the new year itself, 29 January in 2025. Seven days from there
    /// reach 4 February, and day 8 is locked again.
    /// </summary>
    [Theory]
    [InlineData("2025-01-28", true)]
    [InlineData("2025-01-29", false)]
    [InlineData("2025-02-04", false)]
    [InlineData("2025-02-05", true)]
    [InlineData("2060-02-01", true)]
    [InlineData("2060-02-02", false)]
    public void A_lunar_season_counts_from_the_new_year(string today, bool isLocked) => Assert.Equal(isLocked, IsLocked(
        today, new TimedEvent { startTimeInclusive = new(0, 1, 1), endTimeExclusive = new(0, 1, 8), isLunarTime = true }));

    /// <summary>
    /// Zero takes the part from today, 14 May 2030. Year -1 is 2029, month -1 is December and -12
    /// January. Day -1 lies one before the last day of the month, so 30 December or 27 February.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "2030-05-14")]
    [InlineData(-1, -1, -1, "2029-12-30")]
    [InlineData(0, -12, 3, "2030-01-03")]
    [InlineData(2031, 2, -1, "2031-02-27")]
    public void Dates_may_count_from_today(int year, int month, int day, string expected) =>
        Assert.Equal(DateTime.Parse(expected), CalculateDateTime(new DateSpecifier(year, month, day), new DateTime(2030, 5, 14)));

    /// <summary>
    /// 2017 gets 16 February, the date of 2018, though its own new year fell on 28 January. 2101
    /// likewise gets that of 2100.
    /// </summary>
    [Theory]
    [InlineData(2017, 2, 16)]
    [InlineData(2026, 2, 17)]
    [InlineData(2101, 2, 9)]
    public void Years_beyond_the_table_take_the_nearest(int year, int month, int day) =>
        Assert.Equal((month, day), (ChineseNewYear.GetMonthOfChineseNewYear(year), ChineseNewYear.GetDayOfChineseNewYear(year)));

    [Fact]
    public void A_season_that_is_asked_for_years_follows_them()
    {
        // One and the same season is asked for different years. Dates kept from the first question
        // would open it on 17 February 2027, but the new year has moved to 6 February.
        TimedEvent season = new() { startTimeInclusive = new(0, 1, 1), endTimeExclusive = new(0, 1, 2), isLunarTime = true };
        Assert.Equal([false, true, false], ((string[])["2026-02-17", "2027-02-17", "2027-02-06"]).Select(today => IsLocked(today, season)));
    }

    private static bool IsLocked(string today, TimedEvent season)
    {
        Time.Clock = new FakeTimeProvider(new DateTimeOffset(DateTime.Parse(today), TimeSpan.Zero));
        return season.ShouldLockEvent();
    }
}
