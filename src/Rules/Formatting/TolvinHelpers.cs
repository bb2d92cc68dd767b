/*
 * Turns a double into a number text and a separate word or exponent. The methods that return
 * strings let TolvinDoubleFormattedComponents fill a buffer on the stack and Join the two parts;
 * WriteNumber does the work for them and for WriteDouble. It picks one of three forms by size, has
 * Split round and take apart what is a million or more, and has Write put the digits down in the
 * culture in use.
 */
using System.Globalization;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Writes amounts, prices and durations in the player's language; an amount is a short number and, from a million on, the word for its
/// power of a thousand.
/// </summary>
public static partial class TolvinHelpers
{
    /// <summary>
    /// The last of the 36 words stands for this power. WriteNumber's index would leave the array
    /// from 1e114 on, so a higher limit needs more words.
    /// </summary>
    private const double LargestWithWord = 1e111;

    /// <summary>Room for the longest number without a word, which is a negative one.</summary>
    internal const int MostCharacters = 512;

    /// <summary>
    /// The place gives the power: index n stands for 10 to the 3n + 6. The words are parts of
    /// translation keys and aren't shown themselves.
    /// </summary>
    private static readonly string[] wordSuffixes =
    [
        "Million", "Billion", "Trillion", "Quadrillion", "Quintillion", "Sextillion", "Septillion", "Octillion", "Nonillion", "Decillion",
        "Undecillion", "Duodecillion", "Tredecillion", "Quattuordecillion", "Quindecillion", "Sexdecillion", "Septdecillion",
        "Octodecillion", "Novemdecillion", "Vigintillion", "Unvigintillion", "Duovigintillion", "Trevigintillion", "Quattuorvigintillion",
        "Quinvigintillion", "Sexvigintillion", "Septvigintillion", "Octovigintillion", "Novemvigintillion", "Trigintillion",
        "Untrigintillion", "Duotrigintillion", "Tretrigintillion", "Quattuortrigintillion", "Quintrigintillion", "Sextrigintillion",
    ];

    /// <summary>For numbers beyond the words, as the counter of a late game shows them in every frame.</summary>
    private static readonly string[] s_exponents = [.. Enumerable.Range(0, 309).Select(static exponent => "E+" + exponent)];

    /// <summary>
    /// Initialisers run from top to bottom, so this has to stay below wordSuffixes, and s_shortKeys
    /// below this.
    /// </summary>
    private static readonly string[] s_longKeys = [.. wordSuffixes.Select(static word => "Suffix_" + word)];
    private static readonly string[] s_shortKeys = [.. s_longKeys.Select(static key => key + "_Short")];

    private static CultureInfo Culture => LocalisationManager.DetailsInUse.CultureInfo;

    /// <summary>The number and its word, which is empty below a million.</summary>
    public static string[] TolvinDoubleFormattedComponents(double value, int precision, bool shortSuffix)
    {
        Span<char> number = stackalloc char[MostCharacters];
        // WriteNumber sets suffix while the first element is made, before the second reads it.
        return [number[..WriteNumber(number, value, precision, shortSuffix, out string suffix)].ToString(), suffix];
    }

    public static string PrettyPrintDouble(double value, int precision, bool shortSuffix) =>
        Join(TolvinDoubleFormattedComponents(value, precision, shortSuffix));

    public static string PrettyPrintCash(double value, int precision) => PrettyPrintDouble(value, precision, false);

    public static string PrettyPrintQuantity(double value, string item, int precision) => PrettyPrintCash(value, precision) + " " + item;

    public static string FormatCost(double amount, CashType cashType, int precision) =>
        cashType == CashType.Money ? PrettyPrintCash(amount, precision) : PrettyPrintQuantity(amount, "", precision);

    public static string PrettyPrintDoubleStripZeroes(double value, int precision, bool shortSuffix) =>
        PrettyPrintDoubleWithLabelStrippingZeros(value, precision, shortSuffix);

    public static string PrettyPrintDoubleWithLabel(double value, int precision, bool shortSuffix) =>
        PrettyPrintDouble(value, precision, shortSuffix);

    /// <summary>
    /// 5.00 Million becomes 5 Million, while 5.50 Million stays.
    /// </summary>
    public static string PrettyPrintDoubleWithLabelStrippingZeros(double value, int precision, bool shortSuffix) =>
        Join(TolvinDoubleFormattedComponents(value, precision, shortSuffix), Culture.NumberFormat.NumberDecimalSeparator + "00");

    /// <summary>"2m 5s".</summary>
    public static string DoubleToTime(double seconds) => TimeSpanFormatter.UnixTimeSpanToFormattedString((long)seconds);

    public static string DoubleToTimeLongVersion(double seconds) =>
        TimeSpanFormatter.UnixTimeSpanToFormattedString((long)seconds, useShort: false);

    private static string Join(string[] components, string? without = null) =>
        ((without is null ? components[0] : components[0].Replace(without, "", StringComparison.Ordinal)) + " " + components[1]).Trim();

    internal static int WriteNumber(Span<char> target, double value, int precision, bool shortSuffix, out string suffix)
    {
        suffix = "";
        if (value < 1_000_000)
        {
            // Negative numbers of any size end here too, with all their digits and no word.
            return Write(target, value, precision);
        }

        // Reached by NaN, which fails the comparison above, and by positive infinity. The text
        // stays empty.
        if (!double.IsFinite(value))
        {
            Log.Info(0, "Could not split components for string: {0}", value);
            return 0;
        }

        // Five digits are kept for a word, up to three before the point and two after it whatever
        // precision says, and three digits for an exponent.
        bool hasWord = value <= LargestWithWord;
        (double mantissa, int exponent) = Split(value, hasWord ? "e4" : "e2");
        if (hasWord)
        {
            // 12,340,000 splits into 1.234 and 7: 7 / 3 - 2 is 0, the Million, and 7 % 3 is 1, so
            // ten times the mantissa gives 12.34.
            suffix = LocalisationManager.Instance.Translate((shortSuffix ? s_shortKeys : s_longKeys)[exponent / 3 - 2]);
            return Write(target, mantissa * (exponent % 3) switch { 0 => 1, 1 => 10, _ => 100 }, 2);
        }

        // A finite double has an exponent of at most 308, which is the array's last index.
        suffix = shortSuffix ? s_exponents[exponent] : s_exponents[exponent] + LocalisationManager.Instance.Translate("Suffix_Illion");
        return Write(target, mantissa, precision);
    }

    /// <summary>Rounds first, so that what would show as 1000 million becomes 1 billion.</summary>
    private static (double Mantissa, int Exponent) Split(double value, string format)
    {
        // The longest text, such as 1.2346e+006, has 11 characters. The invariant culture keeps it
        // readable for the parsing below in every language.
        Span<char> text = stackalloc char[16];
        value.TryFormat(text, out int length, format, CultureInfo.InvariantCulture);
        int split = text.IndexOf('e');
        return (
            double.Parse(text[..split], CultureInfo.InvariantCulture),
            int.Parse(text[(split + 1)..length], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));
    }

    private static int Write(Span<char> target, double value, int precision)
    {
        // Makes N2 of a precision of 2. If the target is too short, TryFormat fails and the length
        // is 0.
        Span<char> format = stackalloc char[8];
        format.TryWrite(CultureInfo.InvariantCulture, $"N{precision}", out int length);
        value.TryFormat(target, out int written, format[..length], Culture);
        return written;
    }
}
