namespace BrakmorTolvin.Art;

/// <summary>Lays scenery out wider than the page, for windows that show more than it. Neighbours counts the pages that are added on each side.</summary>
internal static class Panorama
{
    private const float PageWidth = Theme.Page.Width;

    /// <summary>A page-wide picture whose every second copy is mirrored, so that the edges meet.</summary>
    public static Joint Repeated(Picture picture, float y, int neighbours) => Pages(neighbours, page =>
        new(picture, page % 2 == 0 ? new Stance(page * PageWidth, y) : new Stance((page + 1) * PageWidth, y, 0, -1)));

    /// <summary>A narrow strip that only changes from top to bottom.</summary>
    public static Joint Stretched(Picture strip, float y, int neighbours)
    {
        // Wider than needed, because the outermost pixels of a picture fade.
        const float spare = 100;
        float width = PageWidth * (neighbours * 2 + 1) + spare * 2;
        return new(strip, new Stance(-spare - neighbours * PageWidth, y, 0, width / strip.Bounds.Width));
    }

    /// <summary>One joint for each page, from the leftmost (a negative number) to the rightmost.</summary>
    public static Joint Pages(int neighbours, Func<int, Joint> compose) => Joint.Group([.. Enumerable.Range(-neighbours, neighbours * 2 + 1).Select(compose)]);
}
