/*
 * Rewrites the letters of one segment in the context's text array and leaves the class array
 * alone. Process merges lam with a following alef, then goes from letter to letter and picks each
 * form from the nearest visible characters on both sides. Nothing is removed: a swallowed
 * character becomes NonChar, so indices into text, classes and levels still match. The passes read
 * the classes AL and NSM, which ResolveWeakTypes overwrites in the same array, so shaping needs
 * the classes from before that step.
 */
using System.Globalization;

namespace BrakmorTolvin.UI;

/// <summary>
/// Replaces Arabic letters by the presentation form for their place in the word. Works in place on one paragraph; the
/// characters' classes stay those from before.
/// </summary>
public static class ArabicReformatting
{
    private const char Lam = '\u0644';
    private const char Alef = '\u0627';
    private const char AlefMadda = '\u0622';
    private const char AlefHamzaAbove = '\u0623';
    private const char AlefHamzaBelow = '\u0625';
    private const char LamAlefIsolated = '\uFEFB';
    private const char MaddaAbove = '\u0653';
    private const char HamzaAbove = '\u0654';
    private const char HamzaBelow = '\u0655';

    public static void Process(BidiContextSegment contextSegment)
    {
        // Ligatures come first: the second pass would turn lam into a presentation form, which no
        // longer equals Lam.
        LamAlefLigatures(contextSegment);
        InitialMedialFinal(contextSegment);
    }

    public static void LamAlefLigatures(BidiContextSegment contextSegment)
    {
        (BidiContext? context, int start, int end) = contextSegment;
        char[] text = context.Text;
        for (int i = start; i < end - 1; i++)
        {
            if (text[i] != Lam)
            {
                continue;
            }

            char next = text[i + 1];
            if (next is Alef or AlefMadda or AlefHamzaAbove or AlefHamzaBelow)
            {
                text[i] = LamAlefIsolated;
                // One ligature serves all four alefs, so a madda or hamza lives on as a combining
                // mark in the alef's place.
                text[i + 1] = next switch
                {
                    AlefMadda => MaddaAbove,
                    AlefHamzaAbove => HamzaAbove,
                    AlefHamzaBelow => HamzaBelow,
                    _ => UnicodeData.NonChar,
                };
            }
            else if (i + 2 < end && text[i + 2] == Alef && context.BidiTypes[i + 1] == BidiType.NSM)
            {
                // The mark between the two keeps its place: lam, mark, alef becomes ligature,
                // mark, NonChar.
                text[i] = LamAlefIsolated;
                text[i + 2] = UnicodeData.NonChar;
            }
        }
    }

    public static void InitialMedialFinal(BidiContextSegment contextSegment)
    {
        (BidiContext? context, int start, int end) = contextSegment;
        (char[]? text, BidiType[]? types) = (context.Text, context.BidiTypes);
        int previous = -1;
        bool joinsForward = false;
        for (int i = start; i < end;)
        {
            if (types[i] != BidiType.AL || !UnicodeData.Instance.GetVariants(text[i], out ArabicLetterVariant forms))
            {
                // Marks and NonChar do not count as the previous character, so they do not break a
                // join; a space does.
                previous = IsVisible(context, i) ? i : previous;
                i++;
                continue;
            }

            int next = i + 1;
            while (next < end && !IsVisible(context, next))
            {
                next++;
            }

            // Three letters in a row that join on both sides come out as initial, medial and
            // final.
            text[i] = ChooseForm(
                forms, Neighbour(previous >= 0, previous), Neighbour(next < end, next), joinsForward);
            // A letter without a medial form of its own does not reach on to the next one.
            joinsForward = forms.Medial != forms.Final;
            previous = i;
            i = next;
        }

        (char Char, bool IsLetter)? Neighbour(bool exists, int index) =>
            exists ? (text[index], types[index] == BidiType.AL && !IsPunctuation(text[index])) : null;
    }

    private static char ChooseForm(ArabicLetterVariant forms, (char Char, bool IsLetter)? previous,
        (char Char, bool IsLetter)? next, bool joinsForward)
    {
        // A ZWJ forces the join by itself, whatever joinsForward says.
        bool joinsBack = previous is { Char: UnicodeData.ZWJ } || (joinsForward && previous is { IsLetter: true });
        bool joinsNext = next is { IsLetter: true } or { Char: UnicodeData.ZWJ };
        return (joinsBack, joinsNext) switch
        {
            (true, true) => forms.Medial,
            (true, false) => forms.Final,
            (false, true) => forms.Initial,
            _ => forms.Isolated,
        };
    }

    private static bool IsVisible(BidiContext context, int index) =>
        context.Text[index] != UnicodeData.NonChar && context.BidiTypes[index] != BidiType.NSM;

    /// <summary>
    /// Some Arabic punctuation, such as the question mark, has class AL too but joins nothing.
    /// </summary>
    private static bool IsPunctuation(char c) => char.GetUnicodeCategory(c) == UnicodeCategory.OtherPunctuation;
}
