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

    /// <summary>Remembers the player's culture, and has the process use none.</summary>
    public static void Remember()
    {
        // Elsewhere the first look at a LANG that can't be read would end the process: .NET reports it in the very language that it is
        // looking for. It has to have another one by then.
        CultureInfo? shown = OperatingSystem.IsWindows() ? CultureInfo.CurrentUICulture : null;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        s_current ??= shown ?? CultureInfo.InstalledUICulture;
    }
}
