/*
 * Converts between items or rows, distances in the content and the normalised scroll position, and
 * finds which rows are in view. Moves asked for before the grid is initialised are kept in
 * m_scrollOnInit and carried out by RefreshScrollPosition. The end of a drag can arm a snap, which
 * SnapToMiddleRow carries out once the scrolling is slow enough. The methods rely on m_rows being
 * in order of position.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Where the grid has been scrolled to, and where it should be.
public abstract partial class AScrollGrid<TGrid, TProvider>
{
    [NotStored]
    private float m_viewportWidth = -1;
    [NotStored]
    private float m_viewportHeight = -1;

    /// <summary>How much longer the content is than the view.</summary>
    [NotStored]
    private float m_scrollContentHeight = -1;
    [NotStored]
    private float m_prevScrollPos;
    [NotStored]
    private bool m_beginSnapToMiddleRow;

    /// <summary>Where to go as soon as the grid is filled for the first time.</summary>
    [NotStored]
    private Func<float>? m_scrollOnInit;
    /// <summary>
    /// While this is set, FindMiddleRow answers from it; it must be null again for a new search.
    /// </summary>
    [NotStored]
    private (int First, int Last)? m_middleRow;

    /// <summary>After a drag, brings the row in the middle exactly there.</summary>
    public bool SpringSnap { get; set; }

    /// <summary>Design units per second below which that happens.</summary>
    public float SpringSnapVelocityBelow { get; set; } = 500;

    /// <summary>From 0 at the start of the content to 1 at its end.</summary>
    public float NormalisedScrollPosition
    {
        // The vertical position of the scroll area counts from the other end, hence the 1 minus
        // here and in the setter.
        get => m_scrollContentHeight <= 0 ? 0
            : IsHorizontal ? ScrollArea.HorizontalNormalizedPosition
            : 1 - ScrollArea.VerticalNormalizedPosition;
        set
        {
            if (IsHorizontal)
            {
                ScrollArea.HorizontalNormalizedPosition = value;
            }
            else
            {
                ScrollArea.VerticalNormalizedPosition = 1 - value;
            }
        }
    }

    /// <summary>The first item of the row that is nearest to the view's middle; -2 when there is none.</summary>
    public int FirstIndexOnVisibleMiddleRow => FindMiddleRow().First;

    public int LastIndexOnVisibleMiddleRow => FindMiddleRow().Last;

    /// <summary>
    /// Goes below 0 as the view moves into the content; FindVisibleRows turns the sign round.
    /// </summary>
    private float ContentPosition => ScrollArea.Content!.AnchoredPosition[(int)ScrollAxis];

    protected float ViewportWidth => m_viewportWidth;

    /// <summary>Scrolls to an item: 0 puts it to the start of the view, 0.5 to its middle and 1 to its end.</summary>
    public void MoveToIndex(int objIndex, float alignment) => MoveTo(() => GetScrollPositionForIndex(objIndex, alignment));

    /// <summary>
    /// A looping view may be sent outside 0 to 1, so the position is clamped only without one.
    /// </summary>
    public float GetScrollPositionForIndex(int objIndex, float alignment) =>
        ToNormalised(GetAboslutePositionForIndex(objIndex, alignment), LoopingView is null);

    public float GetAboslutePositionForIndex(int objIndex, float alignment)
    {
        ObjMeta meta = m_objMetas[objIndex];
        // The size comes from the template, so the item needs no object on screen.
        ScrollGridObject template = TemplateOf(meta);
        (float start, float length) = GetObjYPosAndHeight(meta, IsHorizontal ? template.Width : template.Height, ScrollAnchorOf(template));
        return AlignInView(start, length, RowSpacing, alignment);
    }

    public float ScrollPositionForRow(int rowIdx, float alignment) =>
        ToNormalised(AbsolutePositionForRow(rowIdx, alignment), LoopingView is null);

    public float AbsolutePositionForRow(int rowIdx, float alignment) =>
        AlignInView(m_rows[rowIdx].StartY, m_rows[rowIdx].EndY - m_rows[rowIdx].StartY, RowSpacing, alignment);

    /// <summary>
    /// A new drag calls off a snap that is still waiting.
    /// </summary>
    public override void OnBeginDrag() => m_beginSnapToMiddleRow = false;

    public override void OnEndDrag() => m_beginSnapToMiddleRow = SpringSnap && m_objMetas.Count > 0;

    /// <summary>
    /// The spacing counts as part of the item at both sides. For an item of 100 at 1000 with
    /// spacing 10 in a view of 500, alignment 0 gives 990, 0.5 gives 800 and 1 gives 610, where the
    /// view ends 10 past the item.
    /// </summary>
    protected float AlignInView(float start, float length, float spacing, float alignment) =>
        start - spacing - (m_viewportHeight - (length + 2 * spacing)) * alignment;

    protected float ToNormalised(float position, bool clamps = true) =>
        m_scrollContentHeight <= 0 ? 0
        : clamps ? Math.Clamp(position / m_scrollContentHeight, 0, 1)
        : position / m_scrollContentHeight;

    /// <summary>
    /// Takes a function rather than a number because the rows may not be laid out yet. Before
    /// initialisation just the last request is remembered; without a provider the call does
    /// nothing.
    /// </summary>
    protected void MoveTo(Func<float> target)
    {
        if (!IsInitialised)
        {
            m_scrollOnInit = target;
            return;
        }

        if (m_provider is null)
        {
            return;
        }

        NormalisedScrollPosition = target();
        MarkDirty();
    }

    private void ResetScrollPosition()
    {
        if (LoopingView is { } view && SpringSnap && m_rows.Count > 0)
        {
            // Centring the first row usually needs a position before the start: a row of 100 at 0
            // in a view of 500 without spacing gives -200. That is why it is set as an absolute
            // position, unclamped.
            view.SetScrollAbsolutePosition(AbsolutePositionForRow(0, 0.5f));
        }
        else
        {
            NormalisedScrollPosition = 0;
        }
    }

    private void RefreshScrollPosition()
    {
        if (m_scrollOnInit is { } target)
        {
            // Taken away before use, so the move happens once and later refreshes leave the user's
            // position alone.
            m_scrollOnInit = null;
            NormalisedScrollPosition = target();
        }

        m_prevScrollPos = ContentPosition;
    }

    private (int First, int Last) FindVisibleRows()
    {
        // Dragging past either end counts as being at that end.
        float start = Math.Clamp(-ContentPosition, 0, MathF.Max(0, m_scrollContentHeight));
        float end = start + m_viewportHeight;
        int low = 0;
        // Finds the first row that doesn't end before the view, by halving; the second loop finds
        // the last one that doesn't start after it. With rows of 100 and a view from 150 to 250
        // the result is 1 and 2. Without rows it is 0 and 0, which doesn't mean that row 0 exists.
        for (int high = m_rows.Count - 1; low < high;)
        {
            int middle = (low + high) / 2;
            (low, high) = m_rows[middle].EndY < start ? (middle + 1, high) : (low, middle);
        }

        int first = low;
        for (int high = m_rows.Count - 1; low < high;)
        {
            // Rounded up, because low may stay at the middle: rounded down, 3 and 4 would give 3
            // for ever.
            int middle = (low + high + 1) / 2;
            (low, high) = m_rows[middle].StartY > end ? (low, middle - 1) : (middle, high);
        }

        return (first, low);
    }

    private void SnapToMiddleRow()
    {
        if (MathF.Abs(ScrollArea.Velocity[(int)ScrollAxis]) >= SpringSnapVelocityBelow)
        {
            // The snap stays armed, so a later call can try again at a lower speed.
            return;
        }

        m_beginSnapToMiddleRow = false;
        if (FindMiddleRowIndex() is >= 0 and var row)
        {
            NormalisedScrollPosition = ScrollPositionForRow(row, 0.5f);
            // Left over speed would carry the view off the row again.
            ScrollArea.Velocity = Vector2.Zero;
        }
    }

    private (int First, int Last) FindMiddleRow()
    {
        if (m_middleRow is { } known)
        {
            return known;
        }

        (int First, int Last) found = (NOT_SET, NOT_SET);
        int row = FindMiddleRowIndex();
        for (int column = 0; row >= 0 && column < NumCols; column++)
        {
            // Empty cells are skipped, so a row of 4, 5, 5 and an empty cell gives 4 and 5.
            if (m_metaIdxLookup[column, row] is >= 0 and var index)
            {
                found = (found.First == NOT_SET ? index : found.First, index);
            }
        }

        m_middleRow = found;
        return found;
    }

    /// <summary>The row of items whose middle is nearest to that of the view; of two the later one. -1 when nothing is shown.</summary>
    private int FindMiddleRowIndex()
    {
        int nearest = INVALID_INDEX;
        if (FirstVisibleObjIndex > LastVisibleObjIndex)
        {
            return nearest;
        }

        // The view's middle measured in the content: a view of 500 at 0.25 of an excess of 1000
        // has it at 500.
        float middle = m_viewportHeight * 0.5f + NormalisedScrollPosition * m_scrollContentHeight;
        float least = float.PositiveInfinity;
        // The last item may reach over several rows, and each of them is a candidate.
        int last = m_objMetas[LastVisibleObjIndex].Y + m_objMetas[LastVisibleObjIndex].RowSpan - 1;
        for (int row = m_objMetas[FirstVisibleObjIndex].Y; row <= last; row++)
        {
            float distance = MathF.Abs((m_rows[row].StartY + m_rows[row].EndY) / 2 - middle);
            // Headers and footers are never snapped to, and the equals sign lets the later of two
            // equally near rows win.
            if (!m_rows[row].IsHeaderFooter && distance <= least)
            {
                (nearest, least) = (row, distance);
            }
        }

        return nearest;
    }
}
