using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>One layer of a button's look, and the template that such layers are copied from.</summary>
public sealed class SuperButtonVisual : Poolable
{
    [NotStored]
    private List<ISuperButtonContentHandler>? m_superButtonContentHandlers;
    [NotStored]
    private List<SuperButtonVisualHandler>? m_superButtonVisualHandlers;

    /// <summary>How a button is at the moment.</summary>
    [Flags]
    public enum SelectionState
    {
        None = 0,
        Normal = 1,
        Highlighted = 2,
        Pressed = 4,
        Selected = 8,
        Disabled = 16,
        ToggleOn = 32,
    }

    /// <summary>The types of buttons that have this layer, as bits.</summary>
    public int ButtonTypeMask { get; set; } = -1;

    private List<ISuperButtonContentHandler> ContentHandlers =>
        m_superButtonContentHandlers ??= Object.GetAllBelow<ISuperButtonContentHandler>(true);

    public bool CanShowVisual(int typeFlag, IReadOnlyList<ISuperButtonContent> contents) =>
        (typeFlag & ButtonTypeMask) != 0 && ContentHandlers.TrueForAll(handler => handler.HaveExpectedContent(contents));

    public void ApplyContent(IReadOnlyList<ISuperButtonContent> contents) =>
        ContentHandlers.ForEach(handler => handler.ApplyContent(contents));

    public void OnSelectionStateChanged(SelectionState selectionState, int buttonType, bool immediate) =>
        (m_superButtonVisualHandlers ??= Object.GetAllBelow<SuperButtonVisualHandler>(true))
            .ForEach(handler => handler.OnSelectionStateChanged(selectionState, buttonType, immediate));
}

/// <summary>Lets something on a layer follow what is done to the button.</summary>
public abstract class SuperButtonVisualHandler : Component
{
    /// <param name="immediate">The button has just come into view, so nothing should move.</param>
    public abstract void OnSelectionStateChanged(SuperButtonVisual.SelectionState selectionState, int buttonType, bool immediate);
}

/// <summary>The layers that buttons choose from, the lowest first.</summary>
public sealed class SuperButtonConfig : DataAsset
{
    public List<SuperButtonVisual> SortedVisuals { get; init; } = [];
}
