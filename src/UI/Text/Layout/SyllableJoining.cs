using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Puts a single character in the place of letters that fonts draw as one: Devanagari syllables, letters with loose accents or
/// points, and pairs of surrogates. The text keeps its length; places that become free are marked as removed.
/// </summary>
internal static class SyllableJoining
{
    private const char Virama = '\u094D';

    /// <summary>No language needs more. Of marks that are piled up higher the first ones show.</summary>
    private const int LongestSyllable = 12;

    private const char FirstMark = '\u0300';
    private const char LamAlef = '\uFEFB';

    public static void Process(Span<char> text)
    {
        for (int start = 0; start < text.Length - 1;)
        {
            // Most texts have nothing to join.
            if (text[start + 1] < FirstMark)
            {
                start++;
                continue;
            }

            int end = FindEnd(text, start);
            if (end > start + 1)
            {
                ReadOnlySpan<char> letters = text[start..Math.Min(end, start + LongestSyllable)];
                char joined = JoinLamAlef(letters) ?? Syllables.CodeOf(letters);
                text[start] = joined;
                text[(start + 1)..end].Fill(UnicodeData.NonChar);
            }

            start = end;
        }
    }

    private static int FindEnd(ReadOnlySpan<char> text, int start)
    {
        char first = text[start];
        if (IsDevanagariLetter(first))
        {
            return FindSyllableEnd(text, start);
        }

        int end = start + 1;
        if (char.IsHighSurrogate(first) && char.IsLowSurrogate(text[end]))
        {
            return end + 1;
        }

        while (char.IsLetter(first) && end < text.Length && IsLooseMark(text[end]))
        {
            end++;
        }

        return end;
    }

    private static int FindSyllableEnd(ReadOnlySpan<char> text, int start)
    {
        int end = start + 1;
        while (end < text.Length && end - start < LongestSyllable)
        {
            char next = text[end];
            bool joinsNext = text[end - 1] == Virama || (text[end - 1] == UnicodeData.ZWJ && text[end - 2] == Virama);
            if (!IsDevanagariSign(next) && next != UnicodeData.ZWJ && !(joinsNext && IsDevanagariLetter(next)))
            {
                break;
            }

            end++;
        }

        return end;
    }

    private static bool IsDevanagariLetter(char character) =>
        character is >= '\u0904' and <= '\u0939' or >= '\u0958' and <= '\u0961' or >= '\u0972' and <= '\u097F';

    private static bool IsDevanagariSign(char character) =>
        character is >= '\u0900' and <= '\u0903' or >= '\u093A' and <= '\u094F' and not '\u093D' or >= '\u0951' and <= '\u0957' or '\u0962' or '\u0963';

    /// <summary>Latin, Hebrew and Arabic marks. Thai ones are placed by their fonts.</summary>
    private static bool IsLooseMark(char character) =>
        character is >= '\u0300' and <= '\u036F' or >= '\u0591' and <= '\u05BD' or '\u05BF' or '\u05C1' or '\u05C2' or >= '\u064B' and <= '\u065F' or '\u0670';

    private static char? JoinLamAlef(ReadOnlySpan<char> letters) => letters switch
    {
        [LamAlef, '\u0653'] => '\uFEF5',
        [LamAlef, '\u0654'] => '\uFEF7',
        [LamAlef, '\u0655'] => '\uFEF9',
        _ => null,
    };
}
