namespace BrakmorTolvin.Localisation;

/// <summary>Chooses the language key for what the device says about its language and region.</summary>
public static class DeviceLanguage
{
    /// <param name="language">ISO 639 code, possibly with a script: "de", "zh-Hant".</param>
    /// <param name="region">ISO 3166 code: "MX".</param>
    public static string ToKey(string? language, string? region)
    {
        language = language?.ToLowerInvariant() ?? "";
        region = region?.ToUpperInvariant() ?? "";
        return (language, region) switch
        {
            _ when language.StartsWith("ms", StringComparison.Ordinal) => "malay",
            ("es", "MX" or "US") => "spanish_mexican",
            ("mi" or "mao" or "mri", _) => "maori",
            ("zh", "TW" or "HK" or "MO") or ("zh-hant", _) => "chinese_traditional",
            ("fil", _) => "filipino",
            _ when language.StartsWith("id", StringComparison.Ordinal) => "indonesian",
            _ when language.StartsWith("in", StringComparison.Ordinal) => "indonesian",
            _ => language switch
            {
                "ar" => "arabic",
                "zh" or "zh-hans" => "chinese_simplified",
                "da" => "danish",
                "nl" => "dutch",
                "fi" => "finnish",
                "fr" => "french",
                "de" => "german",
                "el" => "greek",
                "it" => "italian",
                "ja" => "japanese",
                "ko" => "korean",
                "no" or "nb" or "nn" => "norwegian",
                "pl" => "polish",
                "pt" => "portuguese",
                "ru" => "russian",
                "es" => "spanish",
                "sv" => "swedish",
                "th" => "thai",
                "tr" => "turkish",
                "uk" => "ukrainian",
                "vi" => "vietnamese",
                _ => "english",
            },
        };
    }
}
