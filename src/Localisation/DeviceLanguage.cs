/*
 * Turns a machine's language settings into the key under which string tables are stored. The
 * public method tries the language and region codes first, with their case evened out, and hands
 * over to the private one when no pair matches. That one goes by the SystemLanguage alone and ends
 * in "english", so an unlisted setting still gets a key. The key doesn't say whether a table
 * exists for it.
 */
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation;

/// <summary>Chooses the language key for what the player's machine is set to.</summary>
public static class DeviceLanguage
{
    /// <param name="language">The ISO 639 code, such as "es".</param>
    /// <param name="region">The ISO 3166 code, such as "MX".</param>
    /// <param name="systemLanguage">Decides where the codes name no language that needs them.</param>
    public static string ToKey(string language, string region, SystemLanguage systemLanguage) =>
        (language.ToLowerInvariant(), region.ToUpperInvariant()) switch
        {
            (['m', 's', ..], _) => "malay",
            ("es", "MX" or "US") => "spanish_mexican",
            ("pt", "BR") => "portuguese_brazillian",
            ("mi" or "mao" or "mri", _) => "maori",
            ("zh", "TW" or "HK" or "MO") => "chinese_traditional",
            ("fil", _) => "filipino",
            (['i', 'd' or 'n', ..], _) => "indonesian",
            _ => ToKey(systemLanguage),
        };

    /// <summary>
    /// Reached only when the codes decide nothing: "es" with "ES" and SystemLanguage.Spanish gives
    /// "spanish", while "es" with "mx" has already given "spanish_mexican". SystemLanguage.Chinese
    /// counts as simplified, since "zh" with TW, HK or MO was dealt with before.
    /// </summary>
    private static string ToKey(SystemLanguage systemLanguage) => systemLanguage switch
    {
        SystemLanguage.Arabic => "arabic",
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified => "chinese_simplified",
        SystemLanguage.ChineseTraditional => "chinese_traditional",
        SystemLanguage.Danish => "danish",
        SystemLanguage.Dutch => "dutch",
        SystemLanguage.Finnish => "finnish",
        SystemLanguage.French => "french",
        SystemLanguage.German => "german",
        SystemLanguage.Greek => "greek",
        SystemLanguage.Indonesian => "indonesian",
        SystemLanguage.Italian => "italian",
        SystemLanguage.Japanese => "japanese",
        SystemLanguage.Korean => "korean",
        SystemLanguage.Norwegian => "norwegian",
        SystemLanguage.Polish => "polish",
        SystemLanguage.Portuguese => "portuguese",
        SystemLanguage.Russian => "russian",
        SystemLanguage.Spanish => "spanish",
        SystemLanguage.Swedish => "swedish",
        SystemLanguage.Thai => "thai",
        SystemLanguage.Turkish => "turkish",
        SystemLanguage.Ukrainian => "ukrainian",
        SystemLanguage.Vietnamese => "vietnamese",
        _ => "english",
    };
}
