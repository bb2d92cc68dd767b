namespace BrakmorTolvin.Engine;

/// <summary>
/// Gives syllables whose letters grow together a character of their own, from the range that Unicode leaves free. Fonts then
/// draw the syllable as one letter.
/// </summary>
public static class Syllables
{
    public const char First = '\uE000';
    public const char Last = '\uF6FF';

    /// <summary>Beyond this, characters are worth giving back.</summary>
    private const int Many = (Last - First) * 3 / 4;

    private static readonly Dictionary<string, char> s_codes = new(StringComparer.Ordinal);
    private static readonly Dictionary<string,
        char>.AlternateLookup<ReadOnlySpan<char>> s_lookup = s_codes.GetAlternateLookup<ReadOnlySpan<char>>();
    private static readonly List<string> s_texts = [];

    /// <summary>Rises when all characters were given back: a text that holds any has to be read anew.</summary>
    public static int Version { get; private set; }

    /// <summary>Gives all characters back when few are left. Not while a text is being read.</summary>
    public static void MakeRoom()
    {
        if (s_texts.Count > Many)
        {
            s_texts.Clear();
            s_codes.Clear();
            Version++;
        }
    }

    /// <summary>The character for a syllable; its own first one when no more can be given out.</summary>
    public static char CodeOf(ReadOnlySpan<char> syllable)
    {
        if (s_lookup.TryGetValue(syllable, out char code))
        {
            return code;
        }

        if (s_texts.Count > Last - First)
        {
            return syllable[0];
        }

        code = (char)(First + s_texts.Count);
        string text = syllable.ToString();
        s_texts.Add(text);
        s_codes.Add(text, code);
        return code;
    }

    /// <summary>The syllable behind a character, or null when it is an ordinary one.</summary>
    public static string? TextOf(char code) => code >= First && code - First < s_texts.Count ? s_texts[code - First] : null;
}
