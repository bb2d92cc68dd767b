namespace BrakmorTolvin.Rules;

/// <summary>
/// A season that comes back every year, such as Christmas, and the days on which it is open. The game itself doesn't use it: its dates are
/// in <c>PackedEvents</c>.
/// </summary>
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

    public bool ShouldLockEvent()
    {
        SetupStartEndDateTime();
        DateTime now = isUTCTime ? Time.UtcDate : Time.LocalNow;
        return now < m_cachedStart || now >= m_cachedEnd;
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

    private void SetupStartEndDateTime()
    {
        DateTime today = Time.LocalNow.Date;
        if (today == m_cachedDay)
        {
            return;
        }

        m_cachedStart = CalculateShifted(startTimeInclusive, today);
        m_cachedEnd = CalculateShifted(endTimeExclusive, today);
        if (m_cachedEnd.Month < m_cachedStart.Month)
        {
            m_cachedEnd = m_cachedEnd.AddYears(1);
        }

        m_cachedDay = today;
    }

    private DateTime CalculateShifted(DateSpecifier dateSpecifier, DateTime today)
    {
        DateTime date = CalculateDateTime(dateSpecifier, today);
        return isLunarTime
            ? date.AddMonths(ChineseNewYear.GetMonthOfChineseNewYear(today.Year) - 1).AddDays(ChineseNewYear.GetDayOfChineseNewYear(today.Year) - 1)
            : date;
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
