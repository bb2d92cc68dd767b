namespace BrakmorTolvin.Engine;

/// <summary>One texture of the atlas, filled in shelves of similar height.</summary>
/// <param name="needed">The height of what it is for.</param>
internal sealed class AtlasPage(string group, int needed)
{
    /// <summary>
    /// Not a power of two: rows would then share the same few places in a processor's cache, which slows software drawing.
    /// </summary>
    public const int Size = 2064;

    /// <summary>Most pages are no higher, so that the last one of each group wastes little.</summary>
    private const int UsualHeight = Size / 2;

    /// <summary>Around every region, so that the smoothing of scaled pictures never reaches a neighbour.</summary>
    public const int Margin = 1;

    private readonly List<Shelf> m_shelves = [];
    private int m_height;

    public string Group { get; } = group;

    public Texture Texture { get; } = new(Size, needed > UsualHeight ? Size : UsualHeight);

    /// <summary>Regions that are still in use.</summary>
    public int Used { get; set; }

    /// <summary>A closed page takes nothing new, and goes when its last region does.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Finds room, margin included; null when the page is full.</summary>
    public (int X, int Y)? Place(int width, int height)
    {
        Shelf? best = null;
        foreach (Shelf shelf in m_shelves)
        {
            if (shelf.Height >= height && shelf.Width + width <= Size && (best is null || shelf.Height < best.Height))
            {
                best = shelf;
            }
        }

        int newHeight = Math.Min((height + 7) / 8 * 8, Texture.Height - m_height);
        bool fitsNew = newHeight >= height;
        if (fitsNew && (best is null || best.Height > height + 8 + height / 4))
        {
            best = new Shelf(m_height, newHeight);
            m_shelves.Add(best);
            m_height += newHeight;
        }

        if (best is null)
        {
            return null;
        }

        (int X, int Y) place = (best.Width, best.Y);
        best.Width += width;
        return place;
    }

    private sealed class Shelf(int y, int height)
    {
        public int Y { get; } = y;

        public int Height { get; } = height;

        public int Width { get; set; }
    }
}
