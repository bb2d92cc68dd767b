using System.Globalization;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation;

/// <summary>One language: its own name, its culture, its reading direction, and how it writes durations and dates.</summary>
public sealed record LanguageDetails(
    string Title,
    string AcceptHeader,
    string? CultureCode,
    string TimeSpanDelimeter,
    TimeSpanFormat TimeSpanFormatLong,
    TimeSpanFormat TimeSpanFormatShort,
    DateTimeFormat DateFormat,
    BidiMode BidiMode = BidiMode.LeftToRight)
{
    private CultureInfo? m_cultureInfo;
    private TextFormat? m_format;

    /// <summary>A language that the table doesn't know: a title and nothing to format with.</summary>
    public LanguageDetails(string title) : this(title, "", null, "", default, default, default, BidiMode.Off) { }

    public CultureInfo CultureInfo => m_cultureInfo ??= WithLatinSigns(ResolveCulture());

    /// <summary>Fills values into a text. Numbers are written as the language does, with decimals only where they have any.</summary>
    /// <exception cref="FormatException">The text asks for more values than there are.</exception>
    public string Fill(string text, object?[] values) =>
        string.Format(m_format ??= new TextFormat(CultureInfo, BidiMode == BidiMode.RightToLeft), text, values);

    /// <summary>
    /// Numbers always have Latin digits here, and the signs that belong to Arabic ones are hard to tell apart beside them.
    /// </summary>
    private static CultureInfo WithLatinSigns(CultureInfo culture)
    {
        const string ArabicDecimalSeparator = "\u066B";
        if (culture.NumberFormat.NumberDecimalSeparator != ArabicDecimalSeparator)
        {
            return culture;
        }

        var changed = (CultureInfo)culture.Clone();
        changed.NumberFormat = NumberFormatInfo.InvariantInfo;
        return CultureInfo.ReadOnly(changed);
    }

    private CultureInfo ResolveCulture()
    {
        try
        {
            // Without predefinedOnly the platform makes up a culture for any well-formed code.
            return CultureInfo.GetCultureInfo(CultureCode!, predefinedOnly: true);
        }
        catch (ArgumentException)
        {
            Log.Error(LogID.Localisation, "Failed to get culture info for: {0}, falling back to 'en-US'", CultureCode ?? "");
            return CultureInfo.GetCultureInfo("en-US");
        }
    }
}
