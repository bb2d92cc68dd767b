/*
 * Maps between SystemLanguage values, language preference headers and .NET cultures. One table
 * serves both directions: a header is looked up by language, and Of finds a language by comparing
 * a culture's two-letter code with the start of each header. Current applies Of to the player's
 * culture.
 */
using System.Globalization;
using static BrakmorTolvin.Core.SystemLanguage;

namespace BrakmorTolvin.Core;

/// <summary>Turns the machine's language into what servers are asked for, and finds that language.</summary>
public static class SystemLanguageHeaderMappings
{
    private const string ENGLISH_HEADER = "en,*;q=0.5";

    /// <summary>
    /// Several languages may share a header, as Chinese and ChineseSimplified do. A new entry also
    /// becomes a result that Of can return, if its code is the culture's two-letter one.
    /// </summary>
    private static readonly Dictionary<SystemLanguage, string> s_mappings = new()
    {
        [Afrikaans] = Header("af"),
        [Arabic] = Header("ar"),
        [Basque] = Header("eu"),
        [Belarusian] = Header("be"),
        [Bulgarian] = Header("bg"),
        [Catalan] = Header("ca"),
        [Chinese] = Header("zh-CN"),
        [ChineseSimplified] = Header("zh-CN"),
        [ChineseTraditional] = Header("zh-TW"),
        [Czech] = Header("cs"),
        [Danish] = Header("da"),
        [Dutch] = Header("nl"),
        [English] = ENGLISH_HEADER,
        [Estonian] = Header("et"),
        [Faroese] = Header("fo"),
        [Finnish] = Header("fi"),
        [French] = Header("fr"),
        [German] = Header("de"),
        [Greek] = Header("el"),
        [Hebrew] = Header("he"),
        [Hungarian] = Header("hu"),
        [Icelandic] = Header("is"),
        [Indonesian] = Header("id"),
        [Italian] = Header("it"),
        [Japanese] = Header("ja"),
        [Korean] = Header("ko"),
        [Latvian] = Header("lv"),
        [Lithuanian] = Header("lt"),
        [Norwegian] = Header("no"),
        [Polish] = Header("pl"),
        [Portuguese] = Header("pt"),
        [Romanian] = Header("ro"),
        [Russian] = Header("ru"),
        [SerboCroatian] = Header("sh"),
        [Slovak] = Header("sk"),
        [Slovenian] = Header("sl"),
        [Spanish] = Header("es"),
        [Swedish] = Header("sv"),
        [Thai] = Header("th"),
        [Turkish] = Header("tr"),
        [Ukrainian] = Header("uk"),
        [Unknown] = ENGLISH_HEADER,
        [Vietnamese] = Header("vi"),
    };

    /// <summary>The language that the player's machine is set to.</summary>
    public static SystemLanguage Current => Of(PlayerCulture.Current);

    /// <summary>
    /// A language without an entry, such as Hindi, gets the English header.
    /// </summary>
    public static string GetHeaderStringFromSystemLanguage(SystemLanguage lang) => s_mappings.GetValueOrDefault(lang, ENGLISH_HEADER);

    public static string GetCodeFromSystemLanguage(SystemLanguage lang)
    {
        string header = GetHeaderStringFromSystemLanguage(lang);
        // Takes what stands before the first comma: "zh-CN,en;q=0.7,*;q=0.5" gives "zh-CN". Each
        // header needs a comma, or IndexOf returns -1 and the slice throws.
        return header[..header.IndexOf(',')];
    }

    /// <summary>
    /// The named cases are codes that the table can't match: it has "zh-CN" rather than "zh", "no"
    /// rather than "nb", "sh" rather than "hr". The rest are searched, so "de" gives German and an
    /// unmatched code Unknown. English and Unknown both have the code "en", so English must be met
    /// first.
    /// </summary>
    public static SystemLanguage Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "zh" => IsTraditional(culture) ? ChineseTraditional : ChineseSimplified,
        "nb" or "nn" => Norwegian,
        "hr" or "sr" or "bs" => SerboCroatian,
        "hi" => Hindi,
        var code => s_mappings.Keys.Where(language => GetCodeFromSystemLanguage(language) == code).DefaultIfEmpty(Unknown).First(),
    };

    /// <summary>
    /// "zh-Hant-HK" passes by its script and "zh-TW" by its whole name; "zh-SG" does neither and
    /// counts as simplified.
    /// </summary>
    private static bool IsTraditional(CultureInfo culture) =>
        culture.Name.Contains("Hant") || culture.Name is "zh-TW" or "zh-HK" or "zh-MO";

    /// <summary>
    /// Header("de") gives "de,en;q=0.7,*;q=0.5": German first, then English, then anything.
    /// </summary>
    private static string Header(string code) => code + ",en;q=0.7,*;q=0.5";
}
