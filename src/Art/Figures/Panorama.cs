namespace BrakmorTolvin.Art;

/// <summary>
/// Lays scenery out wider than the page, for windows that show more than it. Neighbours counts the pages that are added on each side.
/// </summary>
internal static class Panorama
{
    private const float PageWidth = Theme.Page.Width;

    /// <summary>A page-wide picture whose every second copy is mirrored, so that the edges meet.</summary>
    public static Joint Repeated(Picture picture, float y, int neighbours) => Pages(neighbours, page =>
        new(picture, page % 2 == 0 ? new Stance(page * PageWidth, y) : new Stance((page + 1) * PageWidth, y, 0, -1)));

    /// <summary>The two halves of a landscape by turns; the first lies behind the page.</summary>
    public static Joint Alternating(Func<int, Picture> half, int neighbours) => Pages(neighbours, page =>
    {
        int side = Math.Abs(page % 2);
        return new(half(side), new Stance((page - side) * PageWidth, 0));
    });

    /// <summary>A narrow strip that only changes from top to bottom.</summary>
    public static Joint Stretched(Picture strip, float y, int neighbours)
    {
        // Only the middle third is seen: the outermost pixels of a picture fade, and of a strip there are few, each as wide as a room.
        float seen = PageWidth * (neighbours * 2 + 1);
        return new(strip, new Stance(-seen - neighbours * PageWidth, y, 0, seen * 3 / strip.Bounds.Width));
    }

    /// <summary>One joint for each page, from the leftmost (a negative number) to the rightmost.</summary>
    public static Joint Pages(int neighbours, Func<int, Joint> compose) =>
        Joint.Group([.. Enumerable.Range(-neighbours, neighbours * 2 + 1).Select(compose)]);

    /// <summary>Things that cross the whole window and start again; a negative speed leads to the left.</summary>
    /// <param name="place">Everything about the n-th one but its way across, which is added.</param>
    public static Joint Crossing(int neighbours, int countPerPage, float speed, Func<int, Picture> picture, Func<int, double, Stance> place)
    {
        const float spare = 120;
        float width = PageWidth * (neighbours * 2 + 1) + spare * 2;
        int count = countPerPage * (neighbours * 2 + 1);
        return Effects.Group(count, i =>
        {
            float seconds = width / speed / Scatter.Between(i + 60, .8f, 1.25f);
            float start = (i + Scatter.Of(i) * .7f) / count;
            return new(picture(i), time =>
            {
                Stance here = place(i, time);
                return here with { X = here.X + Loop(time, seconds, start) * width - spare - neighbours * PageWidth };
            });
        });
    }

    /// <summary>Particles in the air beside the rooms: in the page's narrow margins and all over its neighbours.</summary>
    /// <param name="piece">Makes the n-th one for its place across.</param>
    public static Joint BesideRooms(int neighbours, int count, Func<int, float, Joint> piece)
    {
        const float margin = Theme.Room.Left - 5;
        return Effects.Group(count * (1 + neighbours * 2), i =>
        {
            float place = Scatter.Of(i * 7 + 2);
            int page = (i / count + 1) / 2;
            float distance = page == 0 ? place * margin : -PageWidth * (page - place);
            return piece(i, i % 2 == 0 ? distance : PageWidth - distance);
        });
    }
}
