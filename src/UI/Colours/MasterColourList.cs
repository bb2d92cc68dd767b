using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The colours of the interface by name, and sets that replace some of them.</summary>
public sealed class MasterColourList : DataAsset
{
    private static MasterColourList? s_instance;

    private readonly Dictionary<string, MasterColour> m_masterColoursDictionaryCache = [];

    /// <summary>Raised after every switch of the override set.</summary>
    public event Action? OverrideSetChanged;

    /// <summary>The list among the game's settings, or null when they have none.</summary>
    public static MasterColourList? Instance => s_instance ??= ConfigManager.Instance.GetConfig<MasterColourList>();

    public List<MasterColour> MasterColours { get; init; } = [];

    public List<OverrideColourList> OverrideColourSets { get; init; } = [];

    public int OverrideSetsCount => OverrideColourSets.Count;

    /// <summary>-1 when no set is active.</summary>
    public int ActiveOverrideIndex { get; private set; } = -1;

    /// <summary>An unknown name gives a magenta that nobody overlooks.</summary>
    public MasterColour GetColour(string colourKey)
    {
        InitDictionaryCache(false);
        if (ActiveOverrideIndex >= 0 && OverrideColourSets[ActiveOverrideIndex].ByKey.TryGetValue(colourKey, out MasterColour colour)
            || m_masterColoursDictionaryCache.TryGetValue(colourKey, out colour))
        {
            return colour;
        }

        Log.Warning(LogID.UI, "Couldn't find Colour: " + colourKey);
        return new MasterColour("", 0xFF00FF);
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
        int index = OverrideColourSets.FindIndex(set => set.Name == overrideName);
        if (index < 0)
        {
            Log.Warning(LogID.UI, "Couldn't find colour override set with name '{0}'", overrideName);
            return;
        }

        Activate(index);
    }

    public void UnsetActiveOverride() => Activate(-1);

    internal void InitDictionaryCache(bool forced)
    {
        if (!forced && m_masterColoursDictionaryCache.Count > 0)
        {
            return;
        }

        KeyedList.Fill(m_masterColoursDictionaryCache, MasterColours, static colour => colour.Key);
        foreach (OverrideColourList set in OverrideColourSets)
        {
            KeyedList.Fill(set.ByKey, set.OverrideColours, static colour => colour.Key);
        }
    }

    private void Activate(int index)
    {
        ActiveOverrideIndex = index;
        CustomStylesList.Instance?.InvalidateColourCache();
        OverrideSetChanged?.Invoke();
    }

    /// <summary>A named colour.</summary>
    /// <param name="OverrideAlpha">False when whoever uses the colour keeps its own transparency.</param>
    public readonly record struct MasterColour(string Key, Colour Colour, bool OverrideAlpha = true)
    {
        public override string ToString() => Key;
    }

    /// <summary>Colours that stand in for those of the same names while their set is active.</summary>
    public sealed class OverrideColourList
    {
        public string Name { get; init; } = "";

        public List<MasterColour> OverrideColours { get; init; } = [];

        internal Dictionary<string, MasterColour> ByKey { get; } = [];
    }
}
