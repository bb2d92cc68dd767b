namespace BrakmorTolvin.UI;

/// <summary>Puts the characters of a laid-out line into the order in which they are drawn, from left to right.</summary>
public static class BidiLineReordering
{
    private static readonly List<sbyte> s_lineEmbeddingLevels = [];
    private static readonly Stack<LevelRun> s_levelRuns = [];

    /// <param name="contextSegment">The line.</param>
    /// <param name="paragraphLevel">The level of the paragraph that the line belongs to.</param>
    /// <param name="skipList">The text indices inside the line that aren't drawn, ascending.</param>
    /// <param name="displayOrder">
    /// Receives, for each drawn character, its place among the line's drawn characters and whether it is drawn right
    /// to left.
    /// </param>
    public static void ResolveDisplayOrder(BidiContextSegment contextSegment, sbyte paragraphLevel,
        List<int> skipList, List<(int Index, bool IsRightToLeft)> displayOrder)
    {
        CollectLevels(contextSegment, paragraphLevel, skipList);
        displayOrder.Clear();
        s_levelRuns.Clear();
        Traverse(displayOrder);
    }

    // L1: separators, and blanks before them or at the line's end, belong to the paragraph.
    private static void CollectLevels(BidiContextSegment line, sbyte paragraphLevel, List<int> skipList)
    {
        List<sbyte> levels = s_lineEmbeddingLevels;
        levels.Clear();
        int skipped = 0;
        int blanks = 0;
        for (int i = line.Start; i < line.End; i++)
        {
            if (skipped < skipList.Count && skipList[skipped] == i)
            {
                skipped++;
                continue;
            }

            levels.Add(line.Context.EmbeddingLevels[i]);
            BidiType type = OriginalType(line.Context, i);
            if (type is BidiType.B or BidiType.S)
            {
                ResetLast(blanks + 1, paragraphLevel);
            }

            // The end of the text, which has no type, doesn't part the blanks before it from the line's end.
            blanks = type is BidiType.WS or BidiType.Unknown ? blanks + 1 : 0;
        }

        ResetLast(blanks, paragraphLevel);
    }

    // Mirroring and shaping never turn a blank or a separator into anything else, so the working text still tells.
    private static BidiType OriginalType(BidiContext context, int index) =>
        index < context.Length ? UnicodeData.Instance.GetBidiType(context.Text[index]) : BidiType.Unknown;

    private static void ResetLast(int count, sbyte level)
    {
        for (int i = s_lineEmbeddingLevels.Count - count; i < s_lineEmbeddingLevels.Count; i++)
        {
            s_lineEmbeddingLevels[i] = level;
        }
    }

    // L2 turns around every run of each level, from the highest to the first. Walking the runs inside each other, and
    // changing direction at each step in or out, gives the same order without moving anything.
    private static void Traverse(List<(int Index, bool IsRightToLeft)> displayOrder)
    {
        List<sbyte> levels = s_lineEmbeddingLevels;
        int level = 0;
        int step = 1;
        int position = 0;
        int bound = levels.Count;
        while (true)
        {
            if (position == bound)
            {
                if (!s_levelRuns.TryPop(out LevelRun outer))
                {
                    return;
                }

                (position, bound) = (outer.Start, outer.End);
                level--;
                step = -step;
            }
            else if (levels[position] <= level)
            {
                displayOrder.Add((position, step < 0));
                position += step;
            }
            else
            {
                int runEnd = position + step;
                while (runEnd != bound && levels[runEnd] != level)
                {
                    runEnd += step;
                }

                s_levelRuns.Push(new LevelRun(runEnd, bound));
                (position, bound) = (runEnd - step, position - step);
                level++;
                step = -step;
            }
        }
    }

    /// <summary>Where the walk goes on after an inner run, and where it ends.</summary>
    private readonly record struct LevelRun(int Start, int End);
}
