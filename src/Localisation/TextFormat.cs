using System.Globalization;

namespace BrakmorTolvin.Localisation;

/// <summary>
/// Writes the values within a player's text. A number for which the text names no format gets groups and at most two decimals.
/// </summary>
/// <param name="isRightToLeft">The text around the values runs to the left.</param>
internal sealed class TextFormat(CultureInfo culture, bool isRightToLeft) : IFormatProvider, ICustomFormatter
{
    private const string Number = "#,0.##";

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : culture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) => arg switch
    {
        int or long or float or double when string.IsNullOrEmpty(format) => ((IFormattable)arg).ToString(Number, culture),
        IFormattable value => value.ToString(format, culture),
        string text when isRightToLeft => KeepTogether(text),
        _ => arg?.ToString() ?? "",
    };

    /// <summary>An amount such as "2.06 Sx" would otherwise be read with its letters in front.</summary>
    private static string KeepTogether(string text) =>
        text.Length > 0 && char.IsAsciiDigit(text[0]) && text.AsSpan().ContainsAnyInRange('A', 'z') ? '\u200E' + text : text;
}
