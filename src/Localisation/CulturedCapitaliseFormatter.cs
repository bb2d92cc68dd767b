using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Localisation;

/// <summary>
/// Turns text into capitals by the current culture. Modern Greek capitals lose their accents, except on the first letter of a word. The
/// game itself doesn't use it.
/// </summary>
public static class CulturedCapitaliseFormatter
{
    private const string GreekCulture = "el-GR";

    private static readonly Dictionary<char, char> s_greekDiacriticsToReplace = new()
    {
        ['Ά'] = 'Α',
        ['ά'] = 'Α',
        ['Έ'] = 'Ε',
        ['έ'] = 'Ε',
        ['Ή'] = 'Η',
        ['ή'] = 'Η',
        ['Ί'] = 'Ι',
        ['ί'] = 'Ι',
        ['Ϊ'] = 'Ι',
        ['ϊ'] = 'Ι',
        ['ΐ'] = 'Ι',
        ['Ό'] = 'Ο',
        ['ό'] = 'Ο',
        ['Ύ'] = 'Υ',
        ['ύ'] = 'Υ',
        ['Ϋ'] = 'Υ',
        ['ϋ'] = 'Υ',
        ['ΰ'] = 'Υ',
        ['Ώ'] = 'Ω',
        ['ώ'] = 'Ω',
    };

    public static string? ToUpper(string? text)
    {
        if (string.IsNullOrEmpty(text) || CultureInfo.CurrentCulture.Name != GreekCulture)
        {
            return text?.ToUpper(CultureInfo.CurrentCulture);
        }

        var builder = new StringBuilder(text.Length);
        CapitaliseModernGreek(text, 0, text.Length, builder);
        return builder.ToString();
    }

    /// <summary>Appends the capitals of the characters from start up to, but without, end.</summary>
    public static void ToUpper(string text, int start, int end, StringBuilder builder)
    {
        if (CultureInfo.CurrentCulture.Name == GreekCulture)
        {
            CapitaliseModernGreek(text, start, end, builder);
        }
        else
        {
            builder.Append(text[start..end].ToUpper(CultureInfo.CurrentCulture));
        }
    }

    public static void CapitaliseModernGreek(string text, int start, int end, StringBuilder builder)
    {
        TextInfo textInfo = CultureInfo.CurrentCulture.TextInfo;
        bool insideWord = false;
        for (int i = start; i < end; i++)
        {
            char c = text[i];
            bool isGreek = IsGreekChar(c);
            builder.Append(isGreek && !insideWord ? textInfo.ToUpper(c) : CapitaliseModernGreek(c, textInfo));
            insideWord = isGreek;
        }
    }

    public static char CapitaliseModernGreek(char c, TextInfo textInfo) =>
        s_greekDiacriticsToReplace.TryGetValue(c, out char capital) ? capital : textInfo.ToUpper(c);

    /// <summary>A letter of the Greek block; its numeral signs, stops and free-standing accents are none.</summary>
    public static bool IsGreekChar(char c) => c is >= '\u0370' and <= '\u03FF'
        and not ('\u0374' or '\u0375' or '\u037A' or '\u037E' or '\u0384' or '\u0385' or '\u0387');
}
