namespace BrakmorTolvin.Rules;

/// <summary>A season that comes back every year, such as Christmas, and the days on which it is open.</summary>
public sealed class TimedEvent
{
    public TimedEventID ID;
    public DateSpecifier startTimeInclusive;
    public DateSpecifier endTimeExclusive;
    public BrakmorSpecifier brakmorSpecifics;
    public bool isUTCTime;

    /// <summary>Counts both dates from the lunar new year: 1 January stands for that day itself.</summary>
    public bool isLunarTime;

    private DateTime m_cachedDay;
    private DateTime m_cachedStart;
    private DateTime m_cachedEnd;

    public bool ShouldLockEvent() => GetOpenDays() is null;

    /// <summary>From the first day up to, but without, the second; none while the season is closed.</summary>
    public (DateTime Start, DateTime End)? GetOpenDays()
    {
        DateTime today = (isUTCTime ? Time.UtcDate : Time.LocalNow).Date;
        SetupStartEndDateTime(today);
        return today >= m_cachedStart && today < m_cachedEnd ? (m_cachedStart, m_cachedEnd) : null;
    }

    /// <summary>0 stands for today's value. A negative one counts back: years from this one, months and days from the end.</summary>
    public static DateTime CalculateDateTime(DateSpecifier dateSpecifier, DateTime now)
    {
        int year = dateSpecifier.Year > 0 ? dateSpecifier.Year : now.Year + dateSpecifier.Year;
        int month = dateSpecifier.Month switch
        {
            0 => now.Month,
            < 0 => (dateSpecifier.Month % 12 + 12) % 12 + 1,
            _ => dateSpecifier.Month,
        };
        int day = dateSpecifier.DayOfMonth switch
        {
            0 => now.Day,
            < 0 => DateTime.DaysInMonth(year, month) + dateSpecifier.DayOfMonth,
            _ => dateSpecifier.DayOfMonth,
        };
        return new DateTime(year, month, day);
    }

    private void SetupStartEndDateTime(DateTime today)
    {
        if (today == m_cachedDay)
        {
            return;
        }

        // A season that began last year may go on.
        (m_cachedStart, m_cachedEnd) = CalculateDays(today.AddYears(-1));
        if (m_cachedEnd <= today)
        {
            (m_cachedStart, m_cachedEnd) = CalculateDays(today);
        }

        m_cachedDay = today;
    }

    private (DateTime Start, DateTime End) CalculateDays(DateTime today)
    {
        DateTime start = CalculateShifted(startTimeInclusive, today);
        DateTime end = CalculateShifted(endTimeExclusive, today);
        return (start, end < start ? end.AddYears(1) : end);
    }

    private DateTime CalculateShifted(DateSpecifier dateSpecifier, DateTime today)
    {
        DateTime date = CalculateDateTime(dateSpecifier, today);
        return isLunarTime ? date.AddDays(ChineseNewYear.CalculateChineseNewYear(today).DayOfYear - 1) : date;
    }

    public enum TimedEventID
    {
        CHRISTMAS = 0,
        HALLOWEEN = 1,
        CHINESE_NEW_YEAR = 2,
        JULY_FOURTH = 3,
        MAX_TIMED_EVENTS = 4,
    }

    public readonly record struct DateSpecifier(int Year, int Month, int DayOfMonth);

    /// <summary>The end of the world that belongs to the season.</summary>
    public readonly record struct BrakmorSpecifier(string Name);
}
