using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

// What the player's language decides for all texts.
public sealed partial class SmartText
{
    private static BidiMode s_bidiMode;

    /// <summary>Raised when texts of the same content have to be laid out anew.</summary>
    private static event Action? LanguageSettingChanged;

    /// <summary>Whether texts that follow the language look for their own reading direction.</summary>
    public static bool RTL
    {
        get => s_bidiMode == BidiMode.DetectFromText;
        set => SetGlobalBidiMode(value ? BidiMode.DetectFromText : BidiMode.Off);
    }

    public static BidiMode GetGlobalBidiMode() => s_bidiMode;

    public static void SetGlobalBidiMode(BidiMode mode)
    {
        if (s_bidiMode != mode)
        {
            s_bidiMode = mode;
            LanguageSettingChanged?.Invoke();
        }
    }

    /// <summary>Takes reading direction and letter forms from the current language.</summary>
    public static void UpdateGlobalBidiMode()
    {
        HanStyle han = LocalisationManager.Instance.CurrentLanguage switch
        {
            "chinese_simplified" => HanStyle.SimplifiedChinese,
            "chinese_traditional" => HanStyle.TraditionalChinese,
            "korean" => HanStyle.Korean,
            _ => HanStyle.Japanese,
        };
        Fonts.Han = han;
        s_bidiMode = LocalisationManager.Instance.GlobalBidiMode;
        LanguageSettingChanged?.Invoke();
    }

    /// <summary>Called once when the game starts, so that all texts follow the language from then on.</summary>
    public static void RegisterForLanguageChange()
    {
        LocalisationManager.OnLanguageChangedEvent -= UpdateGlobalBidiMode;
        LocalisationManager.OnLanguageChangedEvent += UpdateGlobalBidiMode;
        if (LocalisationManager.Exists)
        {
            UpdateGlobalBidiMode();
        }
    }
}
