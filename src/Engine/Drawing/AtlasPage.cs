namespace BrakmorTolvin.Engine;

/// <summary>One texture of the atlas, filled from the top: each picture goes where its lower edge comes highest.</summary>
/// <param name="needed">The height of what it is for.</param>
internal sealed class AtlasPage(string group, int needed)
{
    /// <summary>
    /// Not a power of two: rows would then share the same few places in a processor's cache, which slows software drawing.
    /// </summary>
    public const int Size = 2064;

    /// <summary>Around every region, so that the smoothing of scaled pictures never reaches a neighbour.</summary>
    public const int Margin = 1;

    /// <summary>The lower edge of all that was placed, from left to right: where each level begins, and how deep it lies.</summary>
    private readonly List<(int Left, int Depth)> m_levels = [(0, 0)];

    public string Group { get; } = group;

    public Texture Texture { get; } = new(Size, FindHeight(group, needed));

    /// <summary>Regions that are still in use.</summary>
    public int Used { get; set; }

    /// <summary>In texels.</summary>
    public int Area => Texture.Width * Texture.Height;

    /// <summary>Texels that were ever given away. None of them is used twice.</summary>
    public int Filled { get; private set; }

    /// <summary>How many of them nobody needs, as of the last count.</summary>
    public int Stale { get; set; }

    /// <summary>A closed page takes nothing new, and goes when its last region does.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Finds room, margin included; null when the page is full.</summary>
    public (int X, int Y)? Place(int width, int height)
    {
        int best = -1;
        int depth = Texture.Height - height + 1;
        for (int level = 0; level < m_levels.Count && m_levels[level].Left + width <= Size; level++)
        {
            int found = FindDepth(level, width);
            if (found < depth)
            {
                (best, depth) = (level, found);
            }
        }

        if (best < 0)
        {
            return null;
        }

        int left = m_levels[best].Left;
        Cover(best, left + width, depth + height);
        Filled += width * height;
        return (left, depth);
    }

    /// <summary>Most pages are low, so that the last one wastes little. The groups are many and small.</summary>
    private static int FindHeight(string group, int needed) =>
        group.Length > 0 && needed <= Size / 4 ? Size / 4 : needed <= Size / 2 ? Size / 2 : Size;

    /// <summary>How deep something lies that begins where a level does.</summary>
    private int FindDepth(int level, int width)
    {
        int right = m_levels[level].Left + width;
        int depth = 0;
        for (; level < m_levels.Count && m_levels[level].Left < right; level++)
        {
            depth = Math.Max(depth, m_levels[level].Depth);
        }

        return depth;
    }

    /// <summary>Lowers the edge from the beginning of a level to the right.</summary>
    private void Cover(int first, int right, int depth)
    {
        int next = first;
        int covered = 0;
        for (; next < m_levels.Count && m_levels[next].Left < right; next++)
        {
            covered = m_levels[next].Depth;
        }

        int left = m_levels[first].Left;
        m_levels.RemoveRange(first, next - first);
        if (right < Size && (first == m_levels.Count || m_levels[first].Left > right))
        {
            m_levels.Insert(first, (right, covered));
        }

        m_levels.Insert(first, (left, depth));
    }
}
