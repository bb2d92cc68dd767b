/*
 * Turns a duration, given as Unix seconds, a TimeSpan or separate parts, into text in the wording
 * of a language. The public methods only split the time into days, hours, minutes and seconds; all
 * of them end in Write, which picks the largest unit above zero and adds at most the next smaller
 * one. Smaller units are cut off, not rounded. Nothing is kept between calls.
 */
using System.Globalization;

namespace BrakmorTolvin.Localisation;

/// <summary>Writes durations in the player's language, in at most two units: "1d 1h", "2m 5s". Negative ones show as zero.</summary>
public static class TimeSpanFormatter
{
    /// <summary>
    /// A long, so that the product with int.MaxValue in the clamp below is computed in 64 bits.
    /// </summary>
    private const long SecondsPerDay = 86400;

    public static string UnixTimeSpanToFormattedString(
        long time, bool useShort = true, bool keepZeros = true, LanguageDetails? languageDetails = null)
    {
        // The upper bound keeps the day count within an int for the cast below.
        time = Math.Clamp(time, 0, int.MaxValue * SecondsPerDay);
        // 90000 seconds give 1 day, 1 hour, 0 minutes and 0 seconds.
        return ToString((int)(time / SecondsPerDay), (int)(time % SecondsPerDay / 3600), (int)(time % 3600 / 60),
            (int)(time % 60), useShort, keepZeros, languageDetails);
    }

    public static string ToFormattedString(TimeSpan timeSpan, bool useSecondsDecimals = false,
        string secondsDecimalFormat = "N3", bool useShort = true, bool keepZeros = true,
        LanguageDetails? languageDetails = null) =>
        useSecondsDecimals
            ? ToString(timeSpan.Days, timeSpan.Hours, timeSpan.Minutes, timeSpan.TotalSeconds % 60, secondsDecimalFormat,
                useShort, keepZeros, languageDetails)
            : ToString(timeSpan.Days, timeSpan.Hours, timeSpan.Minutes, timeSpan.Seconds, useShort, keepZeros,
                languageDetails);

    public static string ToString(int days, int hours, int minutes, int seconds,
        bool useShort = true, bool keepZeros = true, LanguageDetails? languageDetails = null) =>
        Write(days, hours, minutes, seconds, null, useShort, keepZeros, languageDetails);

    public static string ToString(int days, int hours, int minutes, double seconds, string secondsDecimalFormat = "N3",
        bool useShort = true, bool keepZeros = true, LanguageDetails? languageDetails = null) =>
        Write(days, hours, minutes, seconds, secondsDecimalFormat, useShort, keepZeros, languageDetails);

    private static string Write(int days, int hours, int minutes, double seconds, string? secondsFormat,
        bool useShort, bool keepZeros, LanguageDetails? languageDetails)
    {
        LanguageDetails details = languageDetails ?? LocalisationManager.DetailsInUse;
        TimeSpanFormat format = useShort ? details.TimeSpanFormatShort : details.TimeSpanFormatLong;
        // The first match wins, so 1 day, 0 hours and 5 minutes become "1d 0h", or "1d" without
        // keepZeros. A duration of zero without keepZeros gives an empty text.
        return (days, hours, minutes) switch
        {
            ( > 0, _, _) => Join(Unit(format.Days, days), Optional(format.Hours, hours)),
            (_, > 0, _) => Join(Unit(format.Hours, hours), Optional(format.Minutes, minutes)),
            (_, _, > 0) => Join(Unit(format.Minutes, minutes), Seconds()),
            _ => Seconds() ?? "",
        };

        string Join(string first, string? second) =>
            second is null ? first : first + details.TimeSpanDelimeter + second;

        string? Optional(string unitFormat, int value) =>
            value > 0 || keepZeros ? Unit(unitFormat, Math.Max(value, 0)) : null;

        // Seconds become text here, in the language's culture, because Unit formats with the
        // invariant one. A null format writes whole seconds plainly.
        string? Seconds() => seconds > 0 || keepZeros
            ? Unit(format.Seconds, Math.Max(seconds, 0).ToString(secondsFormat, details.CultureInfo))
            : null;
    }

    private static string Unit<T>(string format, T value) => string.Format(CultureInfo.InvariantCulture, format, value);
}
