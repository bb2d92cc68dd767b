using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>The days on which the lunar year begins.</summary>
public static class ChineseNewYear
{
    public const int January = 1;
    public const int February = 2;
    public const int StartingYear = 2018;

    /// <summary>The last one that the calendar knows from its beginning to its end.</summary>
    private const int LastYear = 2100;

    private static readonly ChineseLunisolarCalendar s_calendar = new();

    public static int GetMonthOfChineseNewYear(int year) => GetDate(year).Month;

    public static int GetDayOfChineseNewYear(int year) => GetDate(year).Day;

    /// <summary>That of the current year. The game itself doesn't use it.</summary>
    public static DateTime GetCurrentChineseNewYear(bool utc) => CalculateChineseNewYear(utc ? Time.UtcDate : Time.LocalNow);

    /// <summary>Beyond the known years, the day of the nearest known one.</summary>
    public static DateTime CalculateChineseNewYear(DateTime now)
    {
        DateTime date = GetDate(now.Year);
        return new DateTime(now.Year, date.Month, date.Day);
    }

    private static DateTime GetDate(int year)
    {
        int known = Math.Clamp(year, StartingYear, LastYear);
        if (known != year)
        {
            Log.Error(LogID.CORE, "Can not calculate ChineseNewYear for the year {0}. Perhaps need to add more dates?", year);
        }

        return s_calendar.ToDateTime(known, 1, 1, 0, 0, 0, 0);
    }
}
