/*
 * Converts loosely typed JSON values to numbers by their runtime type, with 0 for null and
 * unsupported types, and indents JSON text. ReadUInt falls back on ReadInt for some texts, and
 * ReadFloat narrows what ReadDouble gives. FormatJson walks the text once, tracking depth and
 * whether it is inside a string, and doesn't check that the JSON is valid.
 */
using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Rules;

/// <summary>Reads numbers and lists out of parsed JSON without ever failing, and lays out JSON text for people.</summary>
public static class JSONTools
{
    public const string INDENT_STRING = "\t";

    /// <summary>A JSON number with a decimal point or an exponent is no whole number and reads 0.</summary>
    public static int ReadInt(object? value) => value switch
    {
        long number => unchecked((int)number),
        int number => number,
        string text when int.TryParse(text, CultureInfo.InvariantCulture, out int number) => number,
        _ => 0,
    };

    /// <summary>
    /// Negative numbers wrap: the text "-1" fails as a uint, goes through ReadInt and gives
    /// 4294967295.
    /// </summary>
    public static uint ReadUInt(object? value) => value switch
    {
        long number => unchecked((uint)number),
        int number => unchecked((uint)number),
        uint number => number,
        ulong number => unchecked((uint)number),
        string text when uint.TryParse(text, CultureInfo.InvariantCulture, out uint number) => number,
        string => unchecked((uint)ReadInt(value)),
        _ => 0,
    };

    /// <summary>
    /// Text may hold group commas, so "1,5" reads as 15.
    /// </summary>
    public static double ReadDouble(object? value) => value switch
    {
        double number => number,
        long number => number,
        int number => number,
        float number => number,
        string text when double.TryParse(text, CultureInfo.InvariantCulture, out double number) => number,
        _ => 0,
    };

    /// <summary>
    /// A number too large for a float becomes infinity, not 0.
    /// </summary>
    public static float ReadFloat(object? value) => (float)ReadDouble(value);

    /// <summary>The list itself, or the one that a text holds as JSON.</summary>
    public static List<object?>? ReadList(object? value) => (value is string text ? JSON.Deserialise(text) : value) as List<object?>;

    public static string FormatJson(string text)
    {
        var output = new StringBuilder(text.Length * 2);
        int depth = 0;
        int backslashes = 0;
        bool isInString = false;
        foreach (char letter in text)
        {
            // One backslash before a quote escapes it; two are an escaped backslash, and the quote
            // then ends the string.
            if (letter == '"' && backslashes % 2 == 0)
            {
                isInString = !isInString;
            }

            // Counted after the quote check, which needs the backslashes before this letter.
            backslashes = letter == '\\' ? backslashes + 1 : 0;
            if (!isInString && letter is ('}' or ']'))
            {
                // Stepping back before the bracket is written puts it in line with its opener;
                // surplus closers stay at depth 0.
                depth = Math.Max(depth - 1, 0);
                StartLine();
            }

            output.Append(letter);
            if (isInString)
            {
                continue;
            }

            switch (letter)
            {
                case ',':
                    StartLine();
                    break;
                case ':':
                    output.Append(' ');
                    break;
                case '{' or '[':
                    depth++;
                    StartLine();
                    break;
            }
        }

        return output.ToString();

        void StartLine()
        {
            output.AppendLine();
            Enumerable.Range(0, depth).ForEach(_ => output.Append(INDENT_STRING));
        }
    }
}
