/*
 * Fills the patterns of a language, its month names and its choice of clock with the parts of a
 * DateTime. ToFormatedDate picks the language and joins what FormatDate and FormatTime return.
 * Numbers are formatted invariantly, so an open CultureScope changes nothing here.
 */
using System.Globalization;

namespace BrakmorTolvin.Localisation;

/// <summary>Which parts of a moment to write.</summary>
public enum FormatStyle
{
    DateAndTime = 0,
    DateOnly = 1,
    TimeOnly = 2,
}

/// <summary>Writes dates and times of day the way the player's language does.</summary>
public static class DateFormatter
{
    public static string ToFormatedDate(DateTime dateTime, FormatStyle style = FormatStyle.DateAndTime,
        bool shortMonth = true, LanguageDetails? languageDetails = null)
    {
        LanguageDetails details = languageDetails ?? LocalisationManager.DetailsInUse;
        return style switch
        {
            FormatStyle.TimeOnly => FormatTime(dateTime, details),
            FormatStyle.DateOnly => FormatDate(dateTime, details, shortMonth),
            _ => FormatDate(dateTime, details, shortMonth) + " " + FormatTime(dateTime, details),
        };
    }

    public static string FormatDate(DateTime dateTime, LanguageDetails languageDetails, bool shortMonth)
    {
        DateTimeFormat format = languageDetails.DateFormat;
        string[]? months = shortMonth ? format.ShortMonths : format.LongMonths;
        // A language without month names gets the number: March is months[2], or else 3.
        object month = months is null ? dateTime.Month : months[dateTime.Month - 1];
        return string.Format(CultureInfo.InvariantCulture, format.DateFormat, dateTime.Day, month, dateTime.Year);
    }

    public static string FormatTime(DateTime dateTime, LanguageDetails languageDetails)
    {
        DateTimeFormat format = languageDetails.DateFormat;
        int hour = dateTime.Hour;
        // A pattern for 24 hours gets two values only, so a {2} in it would throw. Otherwise hour
        // 0 becomes 12 with AM, 12 stays 12 with PM, and 13 becomes 1 with PM.
        return format.Is24Hour
            ? string.Format(CultureInfo.InvariantCulture, format.TimeFormat, hour, dateTime.Minute)
            : string.Format(CultureInfo.InvariantCulture, format.TimeFormat,
                hour % 12 == 0 ? 12 : hour % 12, dateTime.Minute, hour < 12 ? format.AM : format.PM);
    }
}
