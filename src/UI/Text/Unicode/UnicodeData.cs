namespace BrakmorTolvin.UI;

/// <summary>What text layout must know about single UTF-16 code units: reading direction, Arabic forms, brackets.</summary>
public sealed class UnicodeData
{
    public const char ZWJ = '\u200D';
    public const char ZWNJ = '\u200C';
    public const char ALM = '\u061C';
    public const char LRM = '\u200E';
    public const char RLM = '\u200F';

    /// <summary>Stands where shaping has removed a code unit from the working text.</summary>
    public const char NonChar = '\uFFFF';

    public const string AssetName = "UnicodeData";

    private static UnicodeData? s_instance;

    private readonly UnicodeDataLookup m_unicodeData;
    private readonly ArabicLetterVariantLookup m_letterLookup;
    private readonly BracketDataLookup m_bracketLookup;

    public UnicodeData() : this(new(), new(), new()) { }

    internal UnicodeData(
        UnicodeDataLookup unicodeData, ArabicLetterVariantLookup letterLookup, BracketDataLookup bracketLookup)
    {
        m_unicodeData = unicodeData;
        m_letterLookup = letterLookup;
        m_bracketLookup = bracketLookup;
    }

    public static UnicodeData Instance => s_instance ??= UnicodeDataFile.Load(AssetName);

    /// <summary>False for the scripts that put no spaces between words: Chinese, Japanese, Yi. Korean has spaces.</summary>
    public static bool IsWordSpacingCharacter(char ch) =>
        ch is not ((>= '\u2E80' and <= '\uABFF') or (>= '\uF900' and <= '\uFAFF'));

    /// <summary>Punctuation that may not start a line.</summary>
    public static bool IsCJKPunctuation(char ch) => ch is >= '\u3001' and <= '\u303F';

    public BidiType GetBidiType(char ch) => m_unicodeData.TryGetValue(ch, out UnicodeDataItem item) ? item.BidiType : BidiType.L;

    public bool GetVariants(char ch, out ArabicLetterVariant variants) => m_letterLookup.TryGetValue(ch, out variants);

    public bool TryGetBracketData(char ch, out BracketData data) => m_bracketLookup.TryGetValue(ch, out data);
}
