/*
 * Works out where the columns lie and places items in them. UpdateColumns picks a list of columns
 * and turns it into positions and widths; PositionObj combines these with the start and end of the
 * rows to set the rectangle of an item. X and columns run across the scroll direction and Y and
 * rows along it, so in a horizontal grid a column is a strip from left to right.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Shares the view's width among the columns.
public abstract partial class AScrollGrid<TGrid, TProvider>
{
    private static readonly ColumnPreference[] s_oneColumn = [new(1)];

    private IReadOnlyList<ColumnPreference>? m_ownColumns;
    [NotStored]
    private float[] m_columnPositions = [];
    [NotStored]
    private float[] m_columnWidths = [];

    /// <summary>The columns for views of different widths; the last one that fits counts.</summary>
    public IReadOnlyList<ColumnProfile> ColumnProfiles { get; set; } = [];

    public int NumCols => m_columnWidths.Length;

    /// <summary>Room taken at both sides of all columns.</summary>
    protected virtual (float Start, float End) CrossPadding =>
        IsHorizontal ? (Padding.Top, Padding.Bottom) : (Padding.Left, Padding.Right);

    /// <summary>Sets the columns, whatever the profiles say.</summary>
    public void SetColumnPreferences(params IReadOnlyList<ColumnPreference> columns)
    {
        // An empty list hands the choice back to the profiles.
        m_ownColumns = columns;
        ResetAll(true);
    }

    /// <summary>True when there are more or fewer columns than before.</summary>
    private bool UpdateColumns()
    {
        IReadOnlyList<ColumnPreference> columns = SelectColumns();
        bool isOther = columns.Count != m_columnWidths.Length;
        if (isOther)
        {
            m_columnPositions = new float[columns.Count];
            m_columnWidths = new float[columns.Count];
        }

        float spacing = IsHorizontal ? CellSpacing.Y : CellSpacing.X;
        (float start, float end) = CrossPadding;
        // Fixed columns take their width first and the others divide the rest by their shares. A
        // view of 440 with padding 10 at both sides, spacing 10 and columns of fixed 100, share 1
        // and share 2 leaves 300 to divide: the widths are 100, 100 and 200, at 10, 120 and 230.
        float room = m_viewportWidth - start - end - spacing * (columns.Count - 1);
        int shares = 0;
        foreach (ColumnPreference column in columns)
        {
            room -= column.IsFixed ? column.Width : 0;
            shares += column.IsFixed ? 0 : column.Width;
        }

        float position = start;
        for (int index = 0; index < columns.Count; index++)
        {
            m_columnPositions[index] = position;
            // Without any shares there is nothing to divide by, and columns that aren't fixed get
            // no width.
            m_columnWidths[index] = columns[index].Width * (columns[index].IsFixed ? 1 : shares < 1 ? 0 : room / shares);
            position += m_columnWidths[index] + spacing;
        }

        return isOther;
    }

    private IReadOnlyList<ColumnPreference> SelectColumns()
    {
        if (m_ownColumns is { Count: > 0 })
        {
            return m_ownColumns;
        }

        if (ColumnProfiles.Count == 0 || ColumnProfiles[0].ColumnPreferences.Length == 0)
        {
            return s_oneColumn;
        }

        // The first profile is the fallback and its own limit isn't looked at. As the last match
        // wins, the limits should rise: with 0, 600 and 900, a view of 700 gets the second
        // profile.
        ColumnProfile chosen = ColumnProfiles[0];
        for (int index = 1; index < ColumnProfiles.Count; index++)
        {
            chosen = m_viewportWidth > ColumnProfiles[index].WidthGreaterThan ? ColumnProfiles[index] : chosen;
        }

        return chosen.ColumnPreferences;
    }

    private void PositionObj(ScrollGridObject obj, int index)
    {
        ObjMeta meta = m_objMetas[index];
        CanvasRect rect = obj.Object.Rect!;
        // An item that spans columns also covers the gaps between them: from a column at 120 to
        // the end of one at 230 with width 200 it has 310.
        int lastColumn = meta.X + meta.ColSpan - 1;
        (float x, float width) = Align(m_columnPositions[meta.X], m_columnPositions[lastColumn] + m_columnWidths[lastColumn],
            rect.Size[(int)CrossAxis], IsHorizontal ? obj.VerticalAnchor : obj.HorizontalAnchor);
        (float y, float height) = GetObjYPosAndHeight(meta, rect.Size[(int)ScrollAxis], ScrollAnchorOf(obj));
        rect.InsetFromEdge(IsHorizontal ? Edge.Top : Edge.Left, x, width);
        rect.InsetFromEdge(IsHorizontal ? Edge.Left : Edge.Top, y, height);
    }

    private ScrollGridObject.Anchor ScrollAnchorOf(ScrollGridObject obj) => IsHorizontal ? obj.HorizontalAnchor : obj.VerticalAnchor;

    /// <summary>
    /// Spanned rows work the same way, from the start of the first to the end of the last.
    /// </summary>
    private (float Start, float Length) GetObjYPosAndHeight(in ObjMeta meta, float height, ScrollGridObject.Anchor anchor) =>
        Align(m_rows[meta.Y].StartY, m_rows[meta.Y + meta.RowSpan - 1].EndY, height, anchor);

    /// <summary>
    /// Just ExpandSize changes the length. An item of 60 between 100 and 200 starts at 100 by
    /// default, at 120 when centred and at 140 at the end.
    /// </summary>
    private static (float Start, float Length) Align(float start, float end, float length, ScrollGridObject.Anchor anchor) => anchor switch
    {
        ScrollGridObject.Anchor.AlignCenter => ((start + end - length) / 2, length),
        ScrollGridObject.Anchor.AlignEnd => (end - length, length),
        ScrollGridObject.Anchor.ExpandSize => (start, end - start),
        _ => (start, length),
    };
}
