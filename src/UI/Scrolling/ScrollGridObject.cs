using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A cell of a scroll grid, and the template that such cells are copied from: how many columns and rows it takes.</summary>
public sealed class ScrollGridObject : Poolable
{
    /// <summary>Where a cell stands in the columns and rows that it takes.</summary>
    public enum Anchor
    {
        AlignStart,
        AlignCenter,
        AlignEnd,
        ExpandSize,
    }

    /// <summary>0 for all columns.</summary>
    public int ColumnSpan { get; set; } = 1;

    public int RowSpan { get; set; } = 1;

    public Anchor HorizontalAnchor { get; set; }

    public Anchor VerticalAnchor { get; set; }

    /// <summary>That of the rectangle when it was first asked for, unless set.</summary>
    public float Width
    {
        get => field >= 0 ? field : field = Object.Rect?.Width ?? 0;
        set;
    } = -1;

    public float Height
    {
        get => field >= 0 ? field : field = Object.Rect?.Height ?? 0;
        set;
    } = -1;
}
