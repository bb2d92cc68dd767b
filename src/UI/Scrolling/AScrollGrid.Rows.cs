using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Puts the items into rows, each into the first free columns that are wide enough.
public abstract partial class AScrollGrid<TGrid, TProvider>
{
    [NotStored]
    private readonly List<RowInfo> m_rows = [];
    [NotStored]
    private readonly List<ObjMeta> m_objMetas = [];

    /// <summary>For each column, how many rows from the current one on are taken by what lies there already.</summary>
    [NotStored]
    private int[] m_takenRows = [];

    /// <summary>The item in each cell of the grid, or -1.</summary>
    [NotStored]
    private int[,] m_metaIdxLookup = new int[0, 0];
    [NotStored]
    private int m_trueRowCount;

    public int NumRows => m_rows.Count;

    public (int X, int Y) GetObjectGridXY(int objIndex) => (m_objMetas[objIndex].X, m_objMetas[objIndex].Y);

    protected IReadOnlyList<RowInfo> Rows => m_rows;

    protected IReadOnlyList<ObjMeta> ObjMetas => m_objMetas;

    protected float RowSpacing => IsHorizontal ? CellSpacing.X : CellSpacing.Y;

    /// <summary>Before the first row of a grid that comes round again.</summary>
    protected virtual float LoopStart => RowSpacing;

    /// <summary>Between the last row and the first one that comes again, apart from what rows keep between them.</summary>
    protected virtual float LoopGap => 0;

    /// <summary>What lies below the last item without being one.</summary>
    protected virtual float LastFooterLength => 0;

    /// <summary>Items must come after other things that the grid draws.</summary>
    protected virtual bool DrawsItemsLast => false;

    /// <summary>Adds all items below a position and answers where they end. Stops soon after a limit.</summary>
    protected abstract float AddAllItems(float position, float stopAfter);

    /// <summary>Called when all rows stand.</summary>
    protected virtual void OnRowsAdded() { }

    protected virtual void ShowGroups(int firstRow, int lastRow) { }

    protected void AddRow(in RowInfo row) => m_rows.Add(row);

    /// <summary>
    /// Adds the rows of some items. False when it stopped because of the limit, which leaves the position as it was then.
    /// </summary>
    protected bool AddGridRows(int group, int groupMeta, int count, int firstUnspacedRow, ref float position, float stopAfter)
    {
        Array.Clear(m_takenRows);
        int row = m_rows.Count;
        int stopRow = int.MaxValue;
        int lowestSpan = int.MaxValue;
        float rowHeight = 0;
        for (int item = 0; item < count; item++)
        {
            var meta = new ObjMeta(0, 0, 0, 0, item, group);
            ScrollGridObject template = TemplateOf(meta);
            int columnSpan = template.ColumnSpan < 1 || template.ColumnSpan > NumCols ? NumCols : template.ColumnSpan;
            int rowSpan = Math.Max(1, template.RowSpan);
            float share = (IsHorizontal ? template.Width : template.Height) / rowSpan;
            int column = FindFreeColumn(columnSpan, ref row);
            if (row > stopRow)
            {
                float end = position;
                Close(row + m_takenRows.Max(), ref end);
                return false;
            }

            if (row > m_rows.Count)
            {
                Close(row, ref position);
                stopRow = position > stopAfter ? row : stopRow;
                lowestSpan = int.MaxValue;
            }

            // Items that take the fewest rows decide how high one is.
            rowHeight = rowSpan < lowestSpan ? share : rowSpan == lowestSpan ? MathF.Max(rowHeight, share) : rowHeight;
            lowestSpan = Math.Min(lowestSpan, rowSpan);
            m_takenRows.AsSpan(column, columnSpan).Fill(rowSpan);
            m_objMetas.Add(meta with { X = column, Y = row, ColSpan = columnSpan, RowSpan = rowSpan });
        }

        Close(row + Math.Max(1, m_takenRows.Max()), ref position);
        return true;

        void Close(int end, ref float start)
        {
            while (m_rows.Count < end)
            {
                start += m_rows.Count == firstUnspacedRow ? 0 : RowSpacing;
                m_rows.Add(new RowInfo(start, start + rowHeight, groupMeta));
                start += rowHeight;
            }
        }
    }

    private int FindFreeColumn(int span, ref int row)
    {
        while (true)
        {
            for (int column = 0; column <= m_takenRows.Length - span; column++)
            {
                if (!m_takenRows.AsSpan(column, span).ContainsAnyExcept(0))
                {
                    return column;
                }
            }

            row++;
            foreach (ref int taken in m_takenRows.AsSpan())
            {
                taken = Math.Max(0, taken - 1);
            }
        }
    }

    /// <summary>Lays all items out and answers how long the content is.</summary>
    private float CreateGrid()
    {
        m_rows.Clear();
        m_objMetas.Clear();
        m_takenRows = m_takenRows.Length == NumCols ? m_takenRows : new int[NumCols];
        float paddingStart = IsHorizontal ? Padding.Left : Padding.Top;
        float end = AddAllItems(LoopingView is null ? paddingStart : LoopStart, float.PositiveInfinity);
        m_trueRowCount = m_rows.Count;
        if (LoopingView is { } view)
        {
            view.SetWrappingRules(IsHorizontal, end);
            end = Repeat(end);
        }
        else
        {
            end = SpringSnap ? MakeRoomForMiddle(end) : end + (IsHorizontal ? Padding.Right : Padding.Bottom);
        }

        FillLookup();
        OnRowsAdded();
        if (m_scrollGridPool is null)
        {
            m_scrollGridPool = new ScrollGridPool<ScrollGridObject>(m_objMetas.Count, Content, this);
        }
        else
        {
            m_scrollGridPool.ResizeVisibleArray(m_objMetas.Count);
        }

        return end;
    }

    /// <summary>Adds the items again until one period and a whole view are filled.</summary>
    private float Repeat(float end)
    {
        end += LoopGap;
        float limit = end + m_viewportHeight;
        for (float before = float.NegativeInfinity; m_objMetas.Count > 0 && end < limit && end > before;)
        {
            before = end;
            end = AddAllItems(end, limit);
        }

        return end;
    }

    /// <summary>Lets the first and the last row of items reach the middle of the view.</summary>
    private float MakeRoomForMiddle(float end)
    {
        int first = m_rows.FindIndex(static row => !row.IsHeaderFooter);
        int last = m_rows.FindLastIndex(static row => !row.IsHeaderFooter);
        if (first < 0)
        {
            return m_viewportHeight * 0.5f;
        }

        float shift = (m_viewportHeight - (m_rows[first].EndY - m_rows[first].StartY)) * 0.5f - m_rows[first].StartY;
        MoveRows(shift);
        return end + shift + (m_viewportHeight - (m_rows[last].EndY - m_rows[last].StartY)) * 0.5f - LastFooterLength;
    }

    protected virtual void MoveRows(float shift)
    {
        for (int index = 0; index < m_rows.Count; index++)
        {
            m_rows[index] = m_rows[index] with { StartY = m_rows[index].StartY + shift, EndY = m_rows[index].EndY + shift };
        }
    }

    private void FillLookup()
    {
        m_metaIdxLookup = m_metaIdxLookup.GetLength(0) == NumCols && m_metaIdxLookup.GetLength(1) == NumRows ? m_metaIdxLookup
            : new int[NumCols, NumRows];
        for (int column = 0; column < NumCols; column++)
        {
            for (int row = 0; row < NumRows; row++)
            {
                m_metaIdxLookup[column, row] = INVALID_INDEX;
            }
        }

        for (int index = 0; index < m_objMetas.Count; index++)
        {
            ObjMeta meta = m_objMetas[index];
            for (int column = meta.X; column < meta.X + meta.ColSpan; column++)
            {
                for (int row = meta.Y; row < meta.Y + meta.RowSpan; row++)
                {
                    m_metaIdxLookup[column, row] = index;
                }
            }
        }
    }

    private int FirstObjectIn(int row)
    {
        int first = int.MaxValue;
        for (int column = 0; column < NumCols; column++)
        {
            int index = m_metaIdxLookup[column, row];
            first = index < 0 ? first : Math.Min(first, index);
        }

        return first == int.MaxValue ? INVALID_INDEX : first;
    }

    private int LastObjectIn(int row)
    {
        int last = INVALID_INDEX;
        for (int column = 0; column < NumCols; column++)
        {
            last = Math.Max(last, m_metaIdxLookup[column, row]);
        }

        if (last < 0 || m_objMetas[last].RowSpan == 1)
        {
            return last;
        }

        // Beside an item of several rows, later ones may have ended above this row.
        ObjMeta meta = m_objMetas[last];
        for (int above = meta.Y; above < row; above++)
        {
            for (int column = meta.X + 1; column < NumCols; column++)
            {
                last = Math.Max(last, m_metaIdxLookup[column, above]);
            }
        }

        return last;
    }
}
