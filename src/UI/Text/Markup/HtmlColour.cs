/*
 * Turns the text of a colour into a Colour, or returns false with the default colour. TryParse
 * sends text that begins with "#" to TryParseDigits and looks up anything else in a fixed table,
 * ignoring case. Short digit forms are first widened by Spread, so that the same conversion serves
 * them and the long forms.
 */
using System.Globalization;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Reads colours as web pages write them: "#" with 3, 4, 6 or 8 digits, or a name.</summary>
public static class HtmlColour
{
    /// <summary>
    /// CustomStyle tries this parser before the master colours, so a name listed here hides a
    /// master colour of the same name.
    /// </summary>
    private static readonly (string Name, Colour Colour)[] s_names =
    [
        ("black", 0x000000), ("blue", 0x0000FF), ("brown", 0xA52A2A), ("cyan", 0x00FFFF), ("darkblue", 0x0000A0),
        ("fuchsia", 0xFF00FF), ("green", 0x008000), ("grey", 0x808080), ("lightblue", 0xADD8E6), ("lime", 0x00FF00),
        ("magenta", 0xFF00FF), ("maroon", 0x800000), ("navy", 0x000080), ("olive", 0x808000), ("orange", 0xFFA500),
        ("purple", 0x800080), ("red", 0xFF0000), ("silver", 0xC0C0C0), ("teal", 0x008080), ("white", 0xFFFFFF), ("yellow", 0xFFFF00),
    ];

    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        if (text.StartsWith('#'))
        {
            return TryParseDigits(text[1..], out colour);
        }

        foreach ((string name, Colour known) in s_names)
        {
            if (text.Equals(name, StringComparison.OrdinalIgnoreCase))
            {
                colour = known;
                return true;
            }
        }

        colour = default;
        return false;
    }

    private static bool TryParseDigits(ReadOnlySpan<char> digits, out Colour colour)
    {
        colour = default;
        // AllowHexSpecifier on its own refuses signs, spaces and a "0x" prefix, and eight digits
        // still fit a uint.
        if (digits.Length is not (3 or 4 or 6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
        {
            return false;
        }

        if (digits.Length <= 4)
        {
            value = Spread(value);
        }

        // With four or eight digits the last one or pair is the alpha, in the lowest byte.
        colour = digits.Length is 4 or 8
            ? new Colour((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value)
            : (Colour)value;
        return true;
    }

    /// <summary>Doubles every digit.</summary>
    private static uint Spread(uint digits)
    {
        // Gives each digit a byte of its own, whose upper half the multiplication fills with the
        // same digit: 0xF80 becomes 0x0F0800, then 0xFF8800.
        uint pairs = (digits & 0xF000) << 12 | (digits & 0xF00) << 8 | (digits & 0xF0) << 4 | digits & 0xF;
        return pairs * 0x11;
    }
}
