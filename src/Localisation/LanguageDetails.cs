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

    /// <summary>A language that the table doesn't know: a title and nothing to format with.</summary>
    public LanguageDetails(string title) : this(title, "", null, "", default, default, default, BidiMode.Off) { }

    public CultureInfo CultureInfo => m_cultureInfo ??= ResolveCulture();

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
