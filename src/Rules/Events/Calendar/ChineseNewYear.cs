namespace BrakmorTolvin.Rules;

/// <summary>The days on which the lunar year begins.</summary>
public static class ChineseNewYear
{
    public const int January = 1;
    public const int February = 2;
    public const int StartingYear = 2018;

    private static readonly Date[] Years =
    [
        new(February, 16), new(February, 5), new(January, 25), new(February, 12), new(February, 1),
        new(January, 22), new(February, 10), new(January, 29), new(February, 17), new(February, 6),
        new(January, 26), new(February, 13), new(February, 3), new(January, 23), new(February, 11),
        new(January, 31), new(February, 19), new(February, 8), new(January, 28), new(February, 15),
    ];

    private static readonly Lazy<DateTime> m_chineseNewYearUTC = new(static () => CalculateChineseNewYear(Time.UtcDate));
    private static readonly Lazy<DateTime> m_chineseNewYear = new(static () => CalculateChineseNewYear(Time.LocalNow));

    public static int GetMonthOfChineseNewYear(int year) => GetDate(year).Month;

    public static int GetDayOfChineseNewYear(int year) => GetDate(year).Day;

    /// <summary>That of the year in which it is first asked for; a game that runs over New Year's Eve keeps the old one.</summary>
    public static DateTime GetCurrentChineseNewYear(bool utc) => (utc ? m_chineseNewYearUTC : m_chineseNewYear).Value;

    /// <summary>Beyond the known years, the nearest known one.</summary>
    public static DateTime CalculateChineseNewYear(DateTime now)
    {
        Date date = GetDate(now.Year);
        return new DateTime(Math.Clamp(now.Year, StartingYear, StartingYear + Years.Length - 1), date.Month, date.Day);
    }

    private static Date GetDate(int year)
    {
        int index = year - StartingYear;
        if (index < 0 || index >= Years.Length)
        {
            Log.Error(LogID.CORE, "Can not calculate ChineseNewYear for the year {0}. Perhaps need to add more dates?", year);
        }

        return Years[Math.Clamp(index, 0, Years.Length - 1)];
    }

    private readonly record struct Date(int Month, int Day);
}
