/*
 * Walks from cell to cell through m_metaIdxLookup until it meets another item. The direction is
 * first turned into a step across or along the scroll direction; StepAcross and StepAlong then
 * make the step and decide what happens at an edge. Empty cells and further cells of the same item
 * are passed over.
 */
namespace BrakmorTolvin.UI;

// Finds the neighbour of an item, for keys and gamepads.
public abstract partial class AScrollGrid<TGrid, TProvider>
{
    public int FindIndexOnUp(int fromIndex, WrapAround wrapAround) => FindNextObjIndex(fromIndex, Direction.Up, wrapAround);

    public int FindIndexOnDown(int fromIndex, WrapAround wrapAround) => FindNextObjIndex(fromIndex, Direction.Down, wrapAround);

    public int FindIndexOnLeft(int fromIndex, WrapAround wrapAround) => FindNextObjIndex(fromIndex, Direction.Left, wrapAround);

    public int FindIndexOnRight(int fromIndex, WrapAround wrapAround) => FindNextObjIndex(fromIndex, Direction.Right, wrapAround);

    /// <summary>The item next to another one, or -1.</summary>
    public int FindNextObjIndex(int fromObjIndex, Direction direction, WrapAround wrapAround) =>
        FindNextIndex(m_objMetas[fromObjIndex].X, m_objMetas[fromObjIndex].Y, direction, wrapAround).ObjIndex;

    /// <summary>The first other item from a cell on, with the cell where it was found.</summary>
    public (int ObjIndex, int X, int Y) FindNextIndex(int x, int y, Direction direction, WrapAround wrapAround)
    {
        (bool isSideways, int step) = direction switch
        {
            Direction.Up => (false, -1),
            Direction.Down => (false, 1),
            Direction.Left => (true, -1),
            Direction.Right => (true, 1),
            _ => throw new NotImplementedException($"There is no way {direction}."),
        };
        // Left and right cross the columns of a vertical grid; in a horizontal one up and down do.
        bool isAcross = isSideways != IsHorizontal;

        // Later copies of the items are the same to whoever walks among them.
        int rows = Math.Max(1, m_trueRowCount);
        // Brings a row of a later copy back to the first: with 5 true rows, row 12 becomes 2. The
        // minimum of 1 keeps the division valid in an empty grid.
        y %= rows;
        (int startX, int startY) = (x, y);
        // No more steps than there are cells, so a walk that meets nothing still ends.
        for (int left = NumCols * rows; left > 0; left--)
        {
            int from = m_metaIdxLookup[x, y];
            if (!(isAcross ? StepAcross(ref x, ref y, step, rows, wrapAround) : StepAlong(ref x, ref y, step, rows, wrapAround)))
            {
                // A stop at an edge gives no cell, whereas a walk that came round without finding
                // anything gives the starting cell.
                return (INVALID_INDEX, -1, -1);
            }

            if ((x, y) == (startX, startY))
            {
                break;
            }

            if (m_metaIdxLookup[x, y] is >= 0 and var found && found != from)
            {
                return (found, x, y);
            }
        }

        return (INVALID_INDEX, startX, startY);
    }

    private bool StepAcross(ref int x, ref int y, int step, int rows, WrapAround wrapAround)
    {
        if (x + step >= 0 && x + step < NumCols)
        {
            x += step;
            return true;
        }

        // With 3 columns, a step right from 2 leads to 0 and a step left from 0 to 2.
        // IncrementDecrement also changes the row, as in reading on to the next line; past the
        // last row that works only in a looping view.
        x = (x + step + NumCols) % NumCols;
        return wrapAround switch
        {
            WrapAround.SameRowOrColumn => true,
            WrapAround.IncrementDecrement => TryStep(ref y, step, rows, LoopingView is not null),
            _ => false,
        };
    }

    private bool StepAlong(ref int x, ref int y, int step, int rows, WrapAround wrapAround)
    {
        if (y + step >= 0 && y + step < rows)
        {
            y += step;
            return true;
        }

        y = (y + step + rows) % rows;
        // A looping view has no end in this direction, so it wraps within the column whatever the
        // caller asked for.
        return (LoopingView is null ? wrapAround : WrapAround.SameRowOrColumn) switch
        {
            WrapAround.SameRowOrColumn => true,
            WrapAround.IncrementDecrement => TryStep(ref x, step, NumCols, false),
            _ => false,
        };
    }

    private static bool TryStep(ref int place, int step, int count, bool comesRound)
    {
        int next = place + step;
        // The place wraps in any case; the result says whether that counts. From 3 of 4, a step of
        // 1 gives 0, and false unless it may come round.
        place = (next + count) % count;
        return comesRound || (next >= 0 && next < count);
    }
}
