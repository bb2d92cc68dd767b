using System.Globalization;

namespace BrakmorTolvin.Localisation;

/// <summary>
/// Writes the values within a player's text. A number for which the text names no format gets groups and at most two decimals.
/// </summary>
internal sealed class TextFormat(CultureInfo culture) : IFormatProvider, ICustomFormatter
{
    private const string Number = "#,0.##";

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : culture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) => arg switch
    {
        int or long or float or double when string.IsNullOrEmpty(format) => ((IFormattable)arg).ToString(Number, culture),
        IFormattable value => value.ToString(format, culture),
        _ => arg?.ToString() ?? "",
    };
}
