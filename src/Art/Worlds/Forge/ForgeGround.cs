/*
 * Paints what lies below the Forge's horizon. PaintLayers lays a page of packed basalt over a
 * magma-coloured ground, PaintFinds adds cracks, chains and pools for four rows of rooms,
 * PaintWilds gives one row its own find, and PaintFoundation paints the lava lake with floating
 * rocks. Shared things such as cracks, chains and gears come from ForgeThings. All placement is
 * computed from row and index through Scatter, so the same input gives the same picture.
 */
namespace BrakmorTolvin.Art;

using static ForgeThings;

/// <summary>
/// The volcano's inside: six-sided columns of basalt with magma between them, pools on the ledges and a lake of lava below.
/// </summary>
internal static class ForgeGround
{
    private const float Pitch = Theme.Room.Pitch;
    private const float PageWidth = Theme.Page.Width;
    private const int Columns = 18;
    private const int Rows = 8;

    /// <summary>Packed stones that continue on all sides; the ones that stick out are painted at the other side too.</summary>
    public static void PaintLayers(Brush brush)
    {
        const float width = PageWidth / Columns;
        const float height = Pitch / Rows;
        // The magma has to be painted first, because it is seen only through the gaps that the
        // stones leave.
        brush.Flat(Block(0, 0, PageWidth, Pitch, 0), 0xA02A3A, .85f);
        // Both loops run one step past each end, so that stones cut by the page's edge are painted
        // at both sides of it.
        for (int row = -1; row <= Rows; row++)
        {
            for (int column = -1; column <= Columns; column++)
            {
                // Wraps the indices so that a stone gets the same colour on both sides of the
                // page. In row 2, column 18 gives 2 * 18 + 0 = 36, as column 0 does, and column -1
                // gives 53, as column 17 does.
                int number = (row + Rows) % Rows * Columns + (column + Columns) % Columns;
                // The remainder shifts odd rows by half a stone. Rows has to stay even, or row 8
                // would not have the stagger of row 0, whose place it takes below.
                PaintBasalt(brush, (column + row * .5f % 1 + .25f) * width, (row + .5f) * height, width, height, number);
            }
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int row = 0; row < 4; row++)
        {
            float y = row * Pitch;
            bool left = row % 2 == 0;
            PaintCracks(brush, left ? -4 : 724, y + 96, !left);
            PaintChain(brush, left ? 702 : 18, y + 14, 13);
            // Puts the pool 10 above the end of the row, where one room gives way to the next.
            PaintPool(brush, y + Pitch - 10, row);
        }
    }

    public static void PaintWilds(Brush brush, int row)
    {
        PaintCracks(brush, Scatter.Between(row + 4, 40, 110), Scatter.Between(row, 30, 100), row % 2 == 0, 1.2f);
        float x = Scatter.Between(row + 9, 190, 300);
        // Each row has one find of its own; row 3, and any other number, gets the grate.
        switch (row)
        {
            case 0:
                PaintChain(brush, x, 14, 9);
                break;
            case 1:
                PaintGear(brush, x, 130, 1.2f, Iron);
                PaintGear(brush, x + 46, 168, .7f, Honey);
                break;
            case 2:
                PaintGems(brush, x, 200);
                break;
            default:
                PaintGrate(brush, x, 150);
                break;
        }
    }

    public static void PaintFoundation(Brush brush)
    {
        brush.Fade(Landscape.Band(x => 42 + Landscape.Roll(x, 8, 5), _ => 320), 40, 190, 0xFFF08A, 0xFFA02E, 0xE0402E, 0x8A2040);
        // The waves cycle through three depths, y 74, 98 and 122, so that neighbours are not on
        // one line.
        Landscape.Row(18, (i, x) => brush.Line($"M{x} {74 + i % 3 * 24} q16 -8 32 0 t32 0", 0xFFF6B0, 4, .7f));
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(90, 62, 46), (628, 66, 54), (470, 96, 30),
            (880, 70, 40), (1120, 60, 60), (1310, 92, 32)])
        {
            brush.Solid($"M{x - size} {y} Q{x - size * .7f} {y - size * .5f} {x} {y - size * .45f} Q{x + size * .8f} {y - size * .5f} {x + size} {y} Q{x} {y + size * .3f} {x - size} {y}Z", Rock, 2.4f, .8f);
        }
    }

    private static void PaintBasalt(Brush brush, float x, float y, float width, float height, int number)
    {
        float side = width * .5f - 1.2f;
        // A six-sided stone on its point nests when rows are one and a half times its half-height
        // apart, so .66 is close to the two thirds needed. Taking off 1.2 here and at the sides
        // opens the gaps for the magma.
        float point = height * .66f - 1.2f;
        uint colour = Mix(0x8A4A80, 0x4A2058, Scatter.Of(number));
        brush.Solid(Polygon(new(x, y - point), new(x + side, y - point * .5f), new(x + side, y + point * .5f), new(x, y + point),
            new(x - side, y + point * .5f), new(x - side, y - point * .5f)), colour, 1.6f, .7f, .6f);
    }

    /// <summary>Lava that has run together between two rooms, with a crust that breaks up.</summary>
    private static void PaintPool(Brush brush, float y, int row)
    {
        // The sign changes from row to row, so the bulge in the pool's edges moves and the pools
        // do not all look alike.
        float bend = row % 2 == 0 ? 6 : -6;
        Shape pool = $"M-34 {y - 4} Q-20 {y - 14} 0 {y - 12} Q180 {y - 16 + bend} 360 {y - 12} T720 {y - 14} Q746 {y - 12} 754 {y - 4} Q744 {y + 8} 720 {y + 8} Q540 {y + 8 - bend} 360 {y + 6} T0 {y + 8} Q-26 {y + 6} -34 {y - 4}Z";
        brush.Fade(pool, y - 14, y + 8, 0xFFF08A, 0xFFA02E, 0xF0502E);
        brush.Line(pool, 0x8A2030, 2);
        for (int i = 0; i < 12; i++)
        {
            // Twelve crusts, 62 apart, cover the pool's length. Adding row to the seed shifts them
            // differently in each pool, while their heights stay the same.
            brush.Solid(Oval(20 + i * 62 + Scatter.Of(i + row) * 24, y - 2 + Scatter.Of(i) * 4, Scatter.Between(i + 3, 9, 17), 4.5f),
                0x5A3060, 1.6f);
        }
    }

    private static void PaintGems(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-24 10 L-28 -8 L-18 -20 L-8 -8 L-8 12Z", 0xFF6B9A, 2, .9f);
        brush.Solid("M-10 12 L-12 -26 L2 -42 L14 -24 L12 12Z", 0xFFB04A, 2, .9f);
        brush.Solid("M10 12 L12 -8 L22 -18 L30 -4 L24 12Z", 0xFF6B9A, 2, .9f);
        brush.Line("M1 -34 V6 M-17 -14 V4", White, 1.8f, .6f);
    });

    /// <summary>A barred opening with fire behind it.</summary>
    private static void PaintGrate(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-34 34 V-8 Q-34 -38 0 -38 Q34 -38 34 -8 V34Z", Iron, 2.6f, .8f);
        Shape opening = "M-25 27 V-8 Q-25 -29 0 -29 Q25 -29 25 -8 V27Z";
        brush.Fade(opening, -29, 27, 0x8A2040, 0xFF7A2E, 0xFFE14D);
        // The bars run from -34 to 30, past both ends of the opening, and the clip trims them to
        // its arch.
        brush.Inside(opening, () => brush.Line("M-12 -34 V30 M0 -34 V30 M12 -34 V30", 0x4A3A60, 4));
    });
}
