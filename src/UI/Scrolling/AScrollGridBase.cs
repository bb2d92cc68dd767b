using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>What all scroll grids have in common for those who only tell them of drags and sizes.</summary>
[ExecutionOrder(ExecutionOrder.ScrollGrid)]
public abstract class AScrollGridBase : Component
{
    /// <summary>A way on the screen.</summary>
    public enum Direction
    {
        None,
        Up,
        Right,
        Down,
        Left,
    }

    /// <summary>What lies beyond the edge of a grid.</summary>
    public enum WrapAround
    {
        None,

        /// <summary>The other end of the same row or column.</summary>
        SameRowOrColumn,

        /// <summary>The next or the previous row or column, as when reading.</summary>
        IncrementDecrement,
    }

    /// <summary>How wide a column is: in design units, or its share of the room that is left over.</summary>
    public readonly record struct ColumnPreference(int Width, bool IsFixed = false);

    /// <summary>The columns of views that are wider than a limit.</summary>
    public sealed record ColumnProfile(float WidthGreaterThan, params ColumnPreference[] ColumnPreferences);

    /// <summary>Where an item lies: its first column and row, and how many of them it takes.</summary>
    public readonly record struct ObjMeta(int X, int Y, int ColSpan, int RowSpan, int ItemIndex, int GroupIdx);

    /// <summary>A row's extent along the scroll axis, and the group that it belongs to.</summary>
    protected readonly record struct RowInfo(float StartY, float EndY, int GroupMetaIdx, bool IsHeaderFooter = false);

    /// <summary>The rectangle that the grid is seen through.</summary>
    public abstract CanvasRect ViewRect { get; }

    public abstract void OnBeginDrag();

    public abstract void OnEndDrag();

    public abstract void OnDragListenerRectSizeChanged(ScrollGridTransformChangeListener listener);
}
