using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

/// <summary>What laying out in two directions needs to know of a character.</summary>
public readonly record struct UnicodeDataItem(BidiType BidiType)
{
    public override string ToString() => BidiType.ToString();
}

/// <summary>
/// The presentation forms that replace an Arabic letter in each place of a word. A letter that joins to the one after
/// it has a medial form of its own.
/// </summary>
public readonly record struct ArabicLetterVariant(char Isolated, char Initial, char Medial, char Final)
{
    public ArabicLetterVariant(char initial, char final) : this(initial, initial, final, final) { }

    public override string ToString() =>
        $"'{Isolated}' 0x{(int)Isolated:X}; '{Initial}' 0x{(int)Initial:X} '{Medial}' 0x{(int)Medial:X}; '{Final}' 0x{(int)Final:X}";
}

/// <summary>The other member of a pair of brackets, and whether this one opens the pair.</summary>
public readonly record struct BracketData(char MatchingBracket, bool Opening)
{
    public override string ToString() =>
        $"'{MatchingBracket}' 0x{(int)MatchingBracket:X}; {(Opening ? "opening" : "closing")}";
}

/// <summary>The direction class of every character.</summary>
public sealed class UnicodeDataLookup : StaticCompactGapArray<UnicodeDataItem>;

/// <summary>The forms of the letters that join.</summary>
public sealed class ArabicLetterVariantLookup : StaticCompactGapArray<ArabicLetterVariant>;

/// <summary>The brackets, each with its partner.</summary>
public sealed class BracketDataLookup : StaticCompactGapArray<BracketData>;
