namespace BrakmorTolvin.UI;

/// <summary>
/// The bidirectional character classes of Unicode Standard Annex #9. Range tests rely on the order of the values.
/// </summary>
public enum BidiType : byte
{
    Unknown = 0,
    L,
    R,
    AL,
    EN,
    ES,
    ET,
    AN,
    CS,
    NSM,
    BN,
    B,
    S,
    WS,
    ON,
    LRE,
    LRO,
    RLE,
    RLO,
    PDF,
    LRI,
    RLI,
    FSI,
    PDI,
}

/// <summary>Groups of classes, each lying strictly between its two values.</summary>
public static class BidiTypeConst
{
    public const int BIDI_STRONG_TYPE_RANGE_START = 0;
    public const int BIDI_STRONG_TYPE_RANGE_END = 4;
    public const int BIDI_NEUTRAL_TYPE_RANGE_START = 10;
    public const int BIDI_NEUTRAL_TYPE_RANGE_END = 15;
    public const int BIDI_EXPLICIT_FORMATTING_TYPE_RANGE_START = 14;
    public const int BIDI_EXPLICIT_FORMATTING_TYPE_RANGE_END = 20;
    public const int BIDI_ISOLATE_FORMATTING_TYPE_RANGE_START = 19;
    public const int BIDI_ISOLATE_FORMATTING_TYPE_RANGE_END = 24;
}
