using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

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

public sealed class UnicodeDataLookup : StaticCompactGapArray<UnicodeDataItem>;

public sealed class ArabicLetterVariantLookup : StaticCompactGapArray<ArabicLetterVariant>;

public sealed class BracketDataLookup : StaticCompactGapArray<BracketData>;
