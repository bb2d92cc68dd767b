using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Fonts by name, so that all texts can change theirs at once.</summary>
public sealed class GlobalFontList : OverridableList<GlobalFontList.GlobalFont>
{
    /// <summary>The list among the game's settings, or null when they have none.</summary>
    public static GlobalFontList? Instance => ConfigManager.Instance.GetConfig<GlobalFontList>();

    public List<GlobalFont> DefaultFonts { get; init; } = [];

    public List<OverrideSet<GlobalFont>> OverrideFontSets { get; init; } = [];

    protected override IReadOnlyList<GlobalFont> Defaults => DefaultFonts;

    protected override IReadOnlyList<OverrideSet<GlobalFont>> Sets => OverrideFontSets;

    /// <summary>An unknown key gives an entry without a font.</summary>
    public GlobalFont GetFont(string key)
    {
        if (!TryFind(key, out GlobalFont font))
        {
            Log.Warning(LogID.UI, "Couldn't find global font: " + key);
        }

        return font;
    }

    protected override string KeyOf(GlobalFont item) => item.Key;

    /// <summary>A font under its name.</summary>
    public readonly record struct GlobalFont(string Key, Font? Font);
}
