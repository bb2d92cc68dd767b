using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Fonts by name, and sets that replace some of them for all texts at once.</summary>
public sealed class GlobalFontList : DataAsset
{
    private static GlobalFontList? s_instance;

    private readonly Dictionary<string, GlobalFont> m_globalFontDictionaryCache = [];

    public event Action? OverrideSetChanged;

    /// <summary>The list among the game's settings, or null when they have none.</summary>
    public static GlobalFontList? Instance => s_instance ??= ConfigManager.Instance.GetConfig<GlobalFontList>();

    public List<GlobalFont> DefaultFonts { get; init; } = [];

    public List<OverrideFontSet> OverrideFontSets { get; init; } = [];

    public int OverrideSetsCount => OverrideFontSets.Count;

    /// <summary>-1 when no set is active.</summary>
    public int ActiveOverrideIndex { get; set; } = -1;

    public void InitDictionaryCache(bool forced)
    {
        if (!forced && m_globalFontDictionaryCache.Count > 0)
        {
            return;
        }

        KeyedList.Fill(m_globalFontDictionaryCache, DefaultFonts, static font => font.Key);
        foreach (OverrideFontSet set in OverrideFontSets)
        {
            KeyedList.Fill(set.ByKey, set.OverrideFonts, static font => font.Key);
        }
    }

    public void SetActiveOverride(int index)
    {
        if (index < 0 || index >= OverrideSetsCount)
        {
            Log.Warning(LogID.UI, "Requested colour set override outside bounds.");
            return;
        }

        Activate(index);
    }

    public void SetActiveOverride(string overrideName)
    {
        int index = OverrideFontSets.FindIndex(set => set.Name == overrideName);
        if (index < 0)
        {
            Log.Warning(LogID.UI, "Couldn't find colour override set with name '{0}'", overrideName);
            return;
        }

        Activate(index);
    }

    public void UnsetActiveOverride() => Activate(-1);

    /// <summary>An unknown key gives an entry without a font.</summary>
    public GlobalFont GetFont(string key)
    {
        InitDictionaryCache(false);
        if (ActiveOverrideIndex >= 0 && ActiveOverrideIndex < OverrideSetsCount && OverrideFontSets[ActiveOverrideIndex].ByKey.TryGetValue(key, out GlobalFont font)
            || m_globalFontDictionaryCache.TryGetValue(key, out font))
        {
            return font;
        }

        Log.Warning(LogID.UI, "Couldn't find global font: " + key);
        return default;
    }

    private void Activate(int index)
    {
        ActiveOverrideIndex = index;
        OverrideSetChanged?.Invoke();
    }

    public readonly record struct GlobalFont(string Key, Font? Font);

    /// <summary>Fonts that stand in for those of the same names while their set is active.</summary>
    public sealed class OverrideFontSet
    {
        public string Name { get; init; } = "";

        public List<GlobalFont> OverrideFonts { get; init; } = [];

        internal Dictionary<string, GlobalFont> ByKey { get; } = [];
    }
}
