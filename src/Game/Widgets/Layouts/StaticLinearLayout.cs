namespace BrakmorTolvin.Game;

public enum GridLayoutDirection
{
    LeftToRight,
    TopToBottom,
}

/// <summary>
/// Puts its children one after another when it is told to, and not at every change. Each child has the whole padding around it. The game
/// itself doesn't use it.
/// </summary>
public sealed class StaticLinearLayout : Component
{
    public Padding Padding { get; set; }

    /// <summary>Its length is taken off the end.</summary>
    public CanvasRect? BottomPadding { get; set; }

    public GridLayoutDirection Direction { get; set; }

    /// <summary>Makes its own rectangle as long as the row.</summary>
    public bool FitToContent { get; set; } = true;

    /// <summary>Leaves only one child on after each layout.</summary>
    public bool DisableInvisibleItems { get; set; }

    /// <summary>Does the same once in the next frame.</summary>
    public bool DisableInvisibleItemsOnUpdate { get; set; }

    /// <summary>The child that stays on.</summary>
    public int DefaultIndex { get; set; }

    private Axis Along => Direction == GridLayoutDirection.LeftToRight ? Axis.Horizontal : Axis.Vertical;

    /// <param name="forceLayout">Also while the component is off.</param>
    public void Layout(bool forceLayout)
    {
        if (!forceLayout && !IsActiveAndEnabled)
        {
            return;
        }

        bool isAcross = Along == Axis.Horizontal;
        float end = 0;
        foreach (SceneObject child in Object.Children)
        {
            if (child.Rect is not { } rect || child.Get<LayoutElement>() is { IgnoresLayout: true })
            {
                continue;
            }

            child.Get<StaticLinearLayoutListener>()?.PreLayout();
            float length = LengthOf(rect);
            rect.InsetFromEdge(Edge.Left, Padding.Left + (isAcross ? end : 0), rect.Width);
            rect.InsetFromEdge(Edge.Top, Padding.Top + (isAcross ? 0 : end), rect.Height);
            end += length + (isAcross ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom);
        }

        if (FitToContent)
        {
            Object.Rect!.SetLength(Along, end - (BottomPadding is null ? 0 : LengthOf(BottomPadding)));
        }

        if (DisableInvisibleItems)
        {
            CheckInvisibleItems();
        }
    }

    public void CheckInvisibleItems()
    {
        for (int index = 0; index < Object.Children.Count; index++)
        {
            Object.Children[index].Active = index == DefaultIndex;
        }
    }

    protected override void OnCreated()
    {
        if (DisableInvisibleItems)
        {
            CheckInvisibleItems();
        }
    }

    protected override void OnFrame()
    {
        if (DisableInvisibleItemsOnUpdate)
        {
            DisableInvisibleItemsOnUpdate = false;
            CheckInvisibleItems();
        }
    }

    /// <summary>The least length that is asked for, or the rectangle's own one.</summary>
    private float LengthOf(CanvasRect rect)
    {
        LayoutElement? element = rect.Get<LayoutElement>();
        float least = (Along == Axis.Horizontal ? element?.MinWidth : element?.MinHeight) ?? -1;
        return least >= 0 ? least : rect.Size[(int)Along];
    }
}
