using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Shows its object in some states of the button only.</summary>
public sealed class ButtonStateToggleVisual : SuperButtonVisualHandler
{
    public SuperButtonVisual.SelectionState State { get; set; }

    /// <summary>States that hide it even so.</summary>
    public SuperButtonVisual.SelectionState ExplicitOff { get; set; }

    public override void OnSelectionStateChanged(SuperButtonVisual.SelectionState selectionState, int buttonType, bool immediate) =>
        Object.Active = (selectionState & State) != 0 && (selectionState & ExplicitOff) == 0;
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
