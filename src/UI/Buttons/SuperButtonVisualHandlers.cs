using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Switches objects on and off by the state of the button.</summary>
public sealed class ButtonStateToggleVisual : SuperButtonVisualHandler
{
    public IReadOnlyList<ToggleStateSet> ToggleStateSets { get; set; } = [];

    public override void OnSelectionStateChanged(SuperButtonVisual.SelectionState selectionState, int buttonType, bool immediate)
    {
        foreach (ToggleStateSet set in ToggleStateSets)
        {
            set.Item.Active = (selectionState & set.State) != 0 && (selectionState & set.ExplicitOff) == 0;
        }
    }

    /// <summary>An object with the states that show it and those that hide it even so.</summary>
    public sealed record ToggleStateSet(
        SceneObject Item, SuperButtonVisual.SelectionState State, SuperButtonVisual.SelectionState ExplicitOff = default);
}

/// <summary>Colours graphics by the type of the button.</summary>
public sealed class ButtonTypeGraphicTintVisual : SuperButtonVisualHandler
{
    public IReadOnlyDictionary<int, Colour> ButtonTypeColours { get; set; } = new Dictionary<int, Colour>();

    /// <summary>For a button that is off; without one it keeps the colour of its type.</summary>
    public Colour? DisabledColour { get; set; }

    public override void OnSelectionStateChanged(SuperButtonVisual.SelectionState selectionState, int buttonType, bool immediate)
    {
        bool isOff = selectionState == SuperButtonVisual.SelectionState.Disabled && DisabledColour is not null;
        if (isOff || ButtonTypeColours.ContainsKey(buttonType))
        {
            Colour colour = isOff ? DisabledColour!.Value : ButtonTypeColours[buttonType];
            Object.GetAllBelow<IColoured>(true).ForEach(graphic => graphic.Colour = colour);
        }
    }
}
