/*
 * Paints the ice in separate pieces: a backdrop of facets that repeats after 720 by one Pitch,
 * details beside four rows of rooms, a stretch of open ice for a single row, and the snow field
 * with frozen lakes at the bottom. Places and sizes come from Scatter by index, so changing an
 * index offset moves things. Later strokes cover earlier ones, and the snow, twigs, crystals and
 * ice blocks come from FrostThings.
 */
namespace BrakmorTolvin.Art;

using static FrostThings;

/// <summary>The ice around the rooms: facets, crystals and things that froze long ago, with a lake at the end.</summary>
internal static class FrostGround
{
    private const float Pitch = Theme.Room.Pitch;

    /// <summary>
    /// PaintFinds takes two per row, row * 2 on the left and row * 2 + 1 on the right, so four rows
    /// use up exactly these eight. A fifth row needs two more icons.
    /// </summary>
    private static readonly Icon[] s_frozen = [Icon.Coin, Icon.Cup, Icon.Gear, Icon.Star, Icon.Shirt, Icon.GoldBars, Icon.Flask,
        Icon.Joystick];

    /// <summary>Broad facets, cut where they leave the area and continued at the other side.</summary>
    public static void PaintLayers(Brush brush)
    {
        for (int i = 0; i < 12; i++)
        {
            // The offsets 3, 50 and 100 keep the three index runs apart for twelve facets, so that
            // place and size do not follow each other.
            float x = Scatter.Of(i + 3) * 720;
            float y = Scatter.Of(i + 50) * Pitch;
            float size = Scatter.Between(i + 100, 50, 120);
            // The unshifted facet comes with its eight neighbours. One at x 700 with size 100
            // reaches to 790 and is cut at 720; its copy at -20 reaches to 70 and continues it
            // from the left edge.
            foreach ((float shiftX, float shiftY) in (ReadOnlySpan<(float, float)>)[(0, 0), (720, 0), (-720, 0), (0, Pitch), (0, -Pitch),
                (720, Pitch), (-720, -Pitch), (720, -Pitch), (-720, Pitch)])
            {
                PaintFacet(brush, x + shiftX, y + shiftY, size, i % 2 == 0);
            }
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int row = 0; row < 4; row++)
        {
            float y = row * Pitch;
            PaintCrystals(brush, 4, y + 150, 1.1f);
            PaintCrystals(brush, 716, y + 232, 1.1f, true);
            PaintIceBlock(brush, 22, y + 220, s_frozen[row * 2]);
            PaintIceBlock(brush, 698, y + 92, s_frozen[row * 2 + 1]);
            PaintShelf(brush, y + Pitch - 8, row);
        }
    }

    /// <summary>
    /// Coordinates start at the top of this row. The row must be 0 to 3, because row * 2 + 1
    /// indexes the eight icons of s_frozen.
    /// </summary>
    public static void PaintWilds(Brush brush, int row)
    {
        PaintCrystals(brush, Scatter.Between(row + 3, 40, 90), Scatter.Between(row, 80, 220), 1.7f);
        PaintIceBlock(brush, Scatter.Between(row + 8, 150, 210), Scatter.Between(row + 20, 60, 240), s_frozen[row * 2 + 1], 1.25f);
        PaintCrystals(brush, Scatter.Between(row + 30, 280, 330), Scatter.Between(row + 13, 70, 230), 1.2f, true);
        for (int i = 0; i < 9; i++)
        {
            // Nine numbers per row keep the dots of the rows different: row 1 places its dots with
            // 9 to 17, where row 0 used 0 to 8.
            brush.Solid(Circle(Scatter.Between(i + row * 9, 12, 348), Scatter.Between(i + row * 9 + 40, 12, Pitch - 12),
                Scatter.Between(i + row, 2, 5)), 0xD8F2FF, 1.2f, .9f);
        }
    }

    public static void PaintFoundation(Brush brush)
    {
        PaintSnow(brush, Landscape.Band(x => 46 + Landscape.Roll(x, 3, 10) + Landscape.Roll(x, 8, 4), _ => 320), 40, 150);
        // The lakes span 170 to 550 and 890 to 1270. The ice block at 820 stands on the snow
        // between them.
        foreach (float x in (ReadOnlySpan<float>)[360, 1080])
        {
            brush.Fade(Oval(x, 100, 190, 30), 70, 130, 0xB8ECFF, 0x5AA8E8);
            brush.Line(Oval(x, 100, 190, 30), 0x3A6AC0, 2.4f);
            brush.Line($"M{x - 120} 96 l40 10 l30 -12 M{x + 60} 108 l50 -8", White, 3, .8f);
        }
        Landscape.Row(10, (i, x) =>
        {
            PaintTwig(brush, x + 50, Scatter.Between(i, 58, 76), 1.1f);
            brush.Flat($"M{x} {Scatter.Between(i + 3, 150, 210)} q40 -18 84 -2 q30 -8 50 2 q-50 -3 -66 4 q-34 -6 -68 -4Z", 0x8FB4EC, .7f);
        });
        PaintCrystals(brush, 70, 54, 1.5f);
        PaintCrystals(brush, 650, 54, 1.5f, true);
        PaintCrystals(brush, 1330, 54, 1.8f);
        PaintIceBlock(brush, 820, 60, Icon.Flask, 1.5f);
    }

    private static void PaintFacet(Brush brush, float x, float y, float size, bool light)
    {
        float left = x - size;
        float top = y - size * .8f;
        brush.Flat(Quad(left, y, x - size * .2f, top, x + size * .9f, y - size * .1f, x + size * .1f, y + size * .9f), light ? White
            : 0x2A4AB0, .12f);
        // Retraces just the two upper edges, so that the facet seems lit from above.
        brush.Line($"M{left} {y} L{x - size * .2f} {top} L{x + size * .9f} {y - size * .1f}", White, 1.6f, .22f);
    }

    /// <summary>A snowy ledge between two rooms, with something on it.</summary>
    private static void PaintShelf(Brush brush, float y, int row)
    {
        // Odd rows sag 8 lower in the middle, so that ledges above each other differ. The ends at
        // -26 and 746 lie outside the 720 width, which keeps the tips of the outline out of sight.
        float bend = row % 2 * 8;
        PaintSnow(brush, $"M-26 {y + 2} Q40 {y - 20 + bend} 130 {y - 6} T300 {y - 10 + bend} T480 {y - 4} T620 {y - 8} T746 {y + 2} Q600 {y + 12} 360 {y + 5} T-26 {y + 2}Z", y - 18, y + 10);
        PaintTwig(brush, row % 2 == 0 ? 176 : 548, y - 6, .6f);
        brush.Solid(Oval(row % 2 == 0 ? 560 : 160, y - 8, 9, 6), 0x9AB0D8, 1.6f);
    }
}
