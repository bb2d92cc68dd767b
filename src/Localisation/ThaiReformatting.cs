/*
 * Rewrites Thai text in place, one character for one, so its length stays the same. FixThaiVowel
 * runs from left to right and gives each character, with the one before it, to FixCharacter, which
 * classifies the two with the Is... tests and picks a variant with the Get... methods. The order
 * matters: a tone mark is placed by the form that the mark below it has already been given. A
 * Get... method returns a character that it has no variant for unchanged.
 */
namespace BrakmorTolvin.Localisation;

/// <summary>
/// Puts Thai vowels and tone marks where they belong without a shaping engine: marks that would collide are replaced
/// by the moved variants that Thai fonts carry in the private-use area (U+F700 to U+F71A).
/// </summary>
public static class ThaiReformatting
{
    private const char YO_YING = '\u0E0D';
    private const char DOchADA = '\u0E0E';
    private const char TO_PATAK = '\u0E0F';
    private const char THO_THAN = '\u0E10';
    private const char PO_PLA = '\u0E1B';
    private const char FO_FA = '\u0E1D';
    private const char FO_FAN = '\u0E1F';
    private const char RU = '\u0E24';
    private const char LU = '\u0E26';
    private const char LOchULA = '\u0E2C';
    private const char MAI_HAN_AKAT = '\u0E31';
    private const char SARA_AM = '\u0E33';
    private const char SARA_I = '\u0E34';
    private const char SARA_Uee = '\u0E37';
    private const char SARA_U = '\u0E38';
    private const char PHINTHU = '\u0E3A';
    private const char MAI_TAI_KHU = '\u0E47';
    private const char MAI_EK = '\u0E48';
    private const char MAI_CHATTAWA = '\u0E4B';
    private const char THANTHAKHAT = '\u0E4C';
    private const char NIKHAHIT = '\u0E4D';

    /// <summary>
    /// Reused between calls and grown when too short: from 128, a text of 200 characters makes it
    /// 256, one of 300 makes it 300.
    /// </summary>
    private static char[] s_tmpCharBuffer = new char[128];

    /// <summary>A consonant whose tail rises into the space of the upper marks.</summary>
    public static bool IsUpTail(char c) => c is PO_PLA or FO_FA or FO_FAN or LOchULA;

    /// <summary>A consonant whose tail falls into the space of the lower vowels.</summary>
    public static bool IsDownTail(char c) => c is (>= YO_YING and <= THO_THAN) or RU or LU;

    /// <summary>
    /// Covers these marks in their plain form only; once shifted left, they are recognised by
    /// IsLeftShiftUpperLevel1.
    /// </summary>
    public static bool IsUpperLevel1(char c) =>
        c is MAI_HAN_AKAT or (>= SARA_I and <= SARA_Uee) or MAI_TAI_KHU or NIKHAHIT;

    public static bool IsUpperLevel2(char c) => c is >= MAI_EK and <= THANTHAKHAT;

    public static bool IsLowerLevel(char c) => c is >= SARA_U and <= PHINTHU;

    public static bool IsLeftShiftUpperLevel1(char c) => c is (>= '\uF701' and <= '\uF704') or (>= '\uF710' and <= '\uF712');

    public static bool IsPullDown(char c) => c is (>= '\uF70A' and <= '\uF70E') or (>= '\uF718' and <= '\uF71A');

    public static bool IsSaraAm(char c) => c == SARA_AM;

    /// <summary>
    /// The variants keep the order of the plain marks, so an offset is enough: U+0E35 is one past
    /// SARA_I and becomes U+F702.
    /// </summary>
    public static char GetShiftLeftCharacter(char c) => c switch
    {
        MAI_HAN_AKAT => '\uF710',
        >= SARA_I and <= SARA_Uee => (char)(c - SARA_I + '\uF701'),
        MAI_TAI_KHU => '\uF712',
        >= MAI_EK and <= MAI_CHATTAWA => (char)(c - MAI_EK + '\uF713'),
        NIKHAHIT => '\uF711',
        _ => c,
    };

    public static char GetPullDownCharacter(char c) => c switch
    {
        >= SARA_U and <= PHINTHU => (char)(c - SARA_U + '\uF718'),
        >= MAI_EK and <= THANTHAKHAT => (char)(c - MAI_EK + '\uF70A'),
        _ => c,
    };

    public static char GetPullDownAndShiftLeftCharacter(char c) => c switch
    {
        >= MAI_EK and <= THANTHAKHAT => (char)(c - MAI_EK + '\uF705'),
        MAI_HAN_AKAT => '\uF710',
        _ => c,
    };

    /// <summary>
    /// Raises a lowered mark but keeps its left shift: U+F70A goes back to U+0E48, while U+F705
    /// becomes U+F713.
    /// </summary>
    public static char GetPullUpCharacter(char c) => c switch
    {
        >= '\uF70A' and <= '\uF70E' => (char)(c - '\uF70A' + MAI_EK),
        >= '\uF718' and <= '\uF71A' => (char)(c - '\uF718' + SARA_U),
        >= '\uF705' and <= '\uF709' => (char)(c - '\uF705' + '\uF713'),
        _ => c,
    };

    public static char GetCutTailCharacter(char c) => c switch
    {
        YO_YING => '\uF70F',
        THO_THAN => '\uF700',
        _ => c,
    };

    public static string FixThaiVowel(string text)
    {
        if (text.Length > s_tmpCharBuffer.Length)
        {
            s_tmpCharBuffer = new char[Math.Max(s_tmpCharBuffer.Length * 2, text.Length)];
        }

        text.CopyTo(0, s_tmpCharBuffer, 0, text.Length);
        FixThaiVowel(s_tmpCharBuffer, 0, text.Length);
        return new string(s_tmpCharBuffer, 0, text.Length);
    }

    public static void FixThaiVowel(char[] textCharArray, int start, int end)
    {
        for (int i = start; i < end; i++)
        {
            // The previous character is read from the array only now, so that its rewritten form
            // is seen. The first one gets '\0', which fits no class.
            FixCharacter(textCharArray, i, i > start ? textCharArray[i - 1] : '\0');
        }
    }

    /// <summary>Rewrites one character, or the consonant before it, after everything before it has been rewritten.</summary>
    public static void FixCharacter(char[] text, int index, char prev)
    {
        char c = text[index];
        if (IsUpperLevel1(c) && IsUpTail(prev))
        {
            text[index] = GetShiftLeftCharacter(c);
        }
        else if (IsUpperLevel2(c))
        {
            // A lower vowel is out of the way: what counts is the consonant above it.
            char seat = !IsLowerLevel(prev) ? prev : index >= 2 ? text[index - 2] : '\0';
            // After U+0E1B and U+0E35, which has become U+F702, a U+0E48 turns into U+F713;
            // straight after U+0E1B it turns into U+F705.
            text[index] = PlaceToneMark(c, seat);
        }
        else if (IsLowerLevel(c))
        {
            switch (prev)
            {
                case YO_YING or THO_THAN:
                    // Here the consonant gives way and loses its tail while the vowel stays; for
                    // the next group the vowel moves down instead.
                    text[index - 1] = GetCutTailCharacter(prev);
                    break;
                case DOchADA or TO_PATAK or RU or LU:
                    text[index] = GetPullDownCharacter(c);
                    break;
            }
        }
        else if (IsSaraAm(c) && (IsPullDown(prev) || prev is >= '\uF705' and <= '\uF709'))
        {
            // SARA_AM brings its own mark above the consonant, so a tone mark that was set low has
            // to rise again.
            text[index - 1] = GetPullUpCharacter(prev);
        }
    }

    /// <summary>
    /// Over an upper vowel the tone mark keeps its height, and follows it to the left if that was
    /// shifted. Without one it comes down, as U+0E48 does to U+F70A.
    /// </summary>
    private static char PlaceToneMark(char mark, char seat) => seat switch
    {
        MAI_HAN_AKAT or (>= SARA_I and <= SARA_Uee) or MAI_TAI_KHU or NIKHAHIT => mark,
        _ when IsLeftShiftUpperLevel1(seat) => GetShiftLeftCharacter(mark),
        _ when IsUpTail(seat) => GetPullDownAndShiftLeftCharacter(mark),
        _ => GetPullDownCharacter(mark),
    };
}
