using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The colours of the interface by name.</summary>
public sealed class MasterColourList : OverridableList<MasterColourList.MasterColour>
{
    /// <summary>The list among the game's settings, or null when they have none.</summary>
    public static MasterColourList? Instance => ConfigManager.Instance.GetConfig<MasterColourList>();

    public List<MasterColour> MasterColours { get; init; } = [];

    public List<OverrideSet<MasterColour>> OverrideColourSets { get; init; } = [];

    protected override IReadOnlyList<MasterColour> Defaults => MasterColours;

    protected override IReadOnlyList<OverrideSet<MasterColour>> Sets => OverrideColourSets;

    /// <summary>An unknown name gives a magenta that nobody overlooks.</summary>
    public MasterColour GetColour(string colourKey)
    {
        if (TryFind(colourKey, out MasterColour colour))
        {
            return colour;
        }

        Log.Warning(LogID.UI, "Couldn't find Colour: " + colourKey);
        return new MasterColour("", 0xFF00FF);
    }

    protected override string KeyOf(MasterColour item) => item.Key;

    protected override void OnSwitched() => CustomStylesList.Instance?.InvalidateColourCache();

    /// <summary>A named colour.</summary>
    /// <param name="OverrideAlpha">False when whoever uses the colour keeps its own transparency.</param>
    public readonly record struct MasterColour(string Key, Colour Colour, bool OverrideAlpha = true)
    {
        public override string ToString() => Key;
    }
}
