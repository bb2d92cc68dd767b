using System.Globalization;

namespace BrakmorTolvin.Core;

/// <summary>The language and region that the player has set on this machine, which the process itself doesn't use.</summary>
public static class PlayerCulture
{
    private static CultureInfo? s_current;

    public static CultureInfo Current
    {
        get => s_current ?? CultureInfo.CurrentUICulture;
        set => s_current = value;
    }

    /// <summary>The ISO 639 code, such as "en" or "fil".</summary>
    public static string Language => Current.Equals(CultureInfo.InvariantCulture) ? "en" : Current.TwoLetterISOLanguageName;

    /// <summary>The ISO 3166 code, such as "US"; "unknown" when the machine names a language alone.</summary>
    public static string Region => Current.Equals(CultureInfo.InvariantCulture) || Current.IsNeutralCulture
        ? Parameters.UnknownParamString
        : new RegionInfo(Current.Name).TwoLetterISORegionName;

    /// <summary>Has to run before the process changes to a culture of its own.</summary>
    public static void Remember() => s_current ??= CultureInfo.CurrentUICulture;
}
