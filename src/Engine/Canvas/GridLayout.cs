/*
 * Lays the children out in equal cells, filling each row before the next. Width is arranged before
 * height is measured, and that order matters. With Columns at 0 the column count comes from the
 * rectangle's current width, and the row count and height follow from it.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Puts the children into rows of cells of one size.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set => Change(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    protected override LayoutSize Measure(Axis axis)
    {
        if (axis == Axis.Vertical)
        {
            float height = LengthOf(axis, RowCount) + Padding.Sum(axis);
            return new LayoutSize(height, height, 0);
        }

        int least = Columns > 0 ? Columns : 1;
        // Without a fixed count the preferred shape is about square: 10 children ask for 4
        // columns.
        int preferred = Columns > 0 ? Columns : (int)MathF.Ceiling(MathF.Sqrt(Children.Count));
        return new LayoutSize(LengthOf(axis, least) + Padding.Sum(axis), LengthOf(axis, preferred) + Padding.Sum(axis), 0);
    }

    protected override void Arrange(Axis axis)
    {
        int columns = ColumnCount;
        int used = axis == Axis.Horizontal ? Math.Min(columns, Children.Count) : RowCount;
        float start = StartOf(axis, LengthOf(axis, used));
        float step = CellSize[(int)axis] + Spacing[(int)axis];
        for (int index = 0; index < Children.Count; index++)
        {
            int cell = axis == Axis.Horizontal ? index % columns : index / columns;
            Place(Children[index], axis, start + cell * step, CellSize[(int)axis]);
        }
    }

    private int ColumnCount
    {
        get
        {
            if (Columns > 0)
            {
                return Columns;
            }

            // The last column has no gap after it, so one Spacing.X is added: 320 wide, cells of
            // 100 and gaps of 10 give 330 / 110 = 3.
            float room = Object.Rect!.Width - Padding.Sum(Axis.Horizontal) + Spacing.X;

            // A hair of tolerance, so that a row which fits exactly isn't broken by rounding.
            return Math.Max((int)((room + 0.001f) / (CellSize.X + Spacing.X)), 1);
        }
    }

    /// <summary>
    /// Rounds up to count a part-filled last row: 7 children in 3 columns give 9 / 3 = 3.
    /// </summary>
    private int RowCount => (Children.Count + ColumnCount - 1) / ColumnCount;

    /// <summary>
    /// Zero cells would give minus one gap, hence the floor of 0.
    /// </summary>
    private float LengthOf(Axis axis, int cells) => MathF.Max(cells * (CellSize[(int)axis] + Spacing[(int)axis]) - Spacing[(int)axis], 0);
}
