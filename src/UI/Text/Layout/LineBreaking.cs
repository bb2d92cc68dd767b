namespace BrakmorTolvin.UI;

/// <summary>Tells where a line may end in scripts that put no blanks between their words.</summary>
internal static class LineBreaking
{
    private const string Openers = "〈《「『【〔〖〘〚〝（［｛";
    private const string Closers = "！）］｝，．：；？…‥—～・ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々";

    /// <summary>Every Chinese or Japanese character is a word as far as lines go.</summary>
    public static bool CanBreakBetween(char previous, char next) =>
        (!UnicodeData.IsWordSpacingCharacter(previous) || !UnicodeData.IsWordSpacingCharacter(next))
        && previous is not (' ' or '\t' or '\n' or '\u200B') && CanCutBetween(previous, next);

    /// <summary>For a word that is too long for its line anyway: false where the cut would tear a letter from its marks.</summary>
    public static bool CanCutBetween(int previous, int next) =>
        !IsCloser((char)next) && !IsThaiMark(next) && !Openers.Contains((char)previous) && previous is not (>= 0x0E40 and <= 0x0E44);

    public static bool HasWordsBetweenBlanks(char character) =>
        UnicodeData.IsWordSpacingCharacter(character) && !IsThai(character) && !IsCloser(character);

    private static bool IsCloser(char character) =>
        Closers.Contains(character) || (UnicodeData.IsCJKPunctuation(character) && !Openers.Contains(character));

    private static bool IsThai(int character) => character is >= 0x0E00 and <= 0x0E7F or >= 0xF700 and <= 0xF71A;

    private static bool IsThaiMark(int character) =>
        character is 0x0E30 or 0x0E31 or 0x0E32 or 0x0E33 or >= 0x0E34 and <= 0x0E3A or >= 0x0E45 and <= 0x0E4E or >= 0xF700 and <= 0xF71A;
}
