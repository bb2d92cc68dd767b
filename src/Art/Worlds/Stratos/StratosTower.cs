/*
 * Paints the scenery of the Stratos on a page 720 units wide, in layers that callers ask for one
 * by one: mist, the clouds and trusses beside the rooms, the wilds of a single row, and the
 * foundation. Heights follow from Pitch, the height of one row. Positions and sizes that should
 * look random come from Scatter, which is given a number made from the loop index or row. The
 * private painters draw single objects, and within a layer the clouds come first so that
 * everything else stands in front of them.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// What holds the rooms in the sky: trusses with bunting between them, clouds behind, and the dock of the flying station below.
/// </summary>
internal static class StratosTower
{
    private const float Pitch = Theme.Room.Pitch;
    private const float PageWidth = Theme.Page.Width;

    private static readonly uint[] s_flags = [0xFF6B8A, 0xFFC52E, 0x58C8F0, 0x8FD94F];

    /// <summary>Long streaks of mist.</summary>
    public static void PaintLayers(Brush brush)
    {
        for (int i = -1; i < 3; i++)
        {
            float y = 40 + i * Pitch / 2;
            // The upper edge swells up in the left half and, as T mirrors the control point, down
            // in the right. Both edges return to their starting height at x 720. The remainder is
            // compared with 0 because -1 % 2 is -1 in C#.
            brush.Flat($"M0 {y} Q180 {y - 30} 360 {y} T720 {y} V{y + 40} Q540 {y + 58} 360 {y + 40} T0 {y + 40}Z", i % 2 == 0 ? White
                : 0xE0C8FFu, .2f);
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int i = 0; i < 24; i++)
        {
            // Multiples of 3 land anywhere between 80 and 640; the other even numbers hug the left
            // edge and the other odd ones the right, at 684 to 714. That makes 8 clouds for each
            // of the three places. PaintCloud tints the same multiples of 3, so the tinted clouds
            // are those in the middle.
            float x = i % 3 == 0 ? Scatter.Between(i + 3, 80, 640) : i % 2 == 0 ? Scatter.Between(i, 6, 36)
                : 720 - Scatter.Between(i, 6, 36);
            PaintCloud(brush, x, 40 + i * (Pitch * 4 - 80) / 24, Scatter.Between(i + 6, .4f, .66f), i);
        }
        for (int row = 0; row < 4; row++)
        {
            PaintTruss(brush, 18, row * Pitch);
            PaintTruss(brush, 702, row * Pitch);
            // The lowest flag tips hang 14 + 15 = 29 below the given height, so 30 keeps them 1
            // unit above the end of the row.
            PaintBunting(brush, (row + 1) * Pitch - 30, row);
        }
    }

    public static void PaintWilds(Brush brush, int row)
    {
        for (int i = 0; i < 4; i++)
        {
            // Gives the four clouds of a row numbers that no other row uses: row 2 has 8 to 11.
            int number = row * 4 + i;
            PaintCloud(brush, Scatter.Between(number + 11, 74, 286), 50 + i * 62, Scatter.Between(number, .6f, 1.15f), number);
        }
        float x = Scatter.Between(row + 70, 90, 270);
        float y = Scatter.Between(row + 77, 70, 200);
        switch (row)
        {
            case 0:
                PaintKite(brush, x, y);
                break;
            case 2:
                PaintGlider(brush, x, y);
                break;
            default:
                PaintGeese(brush, x, y);
                break;
        }
    }

    public static void PaintFoundation(Brush brush)
    {
        Landscape.Row(18, (i, x) => PaintCloud(brush, x, Scatter.Between(i, 110, 230), Scatter.Between(i + 4, 1, 1.7f), i));
        PaintStation(brush);
        StratosHorizon.PaintIsland(brush, PageWidth + 170, 70, 1.3f);
        StratosHorizon.PaintIsland(brush, PageWidth + 520, 130, 1);
    }

    private static void PaintStation(Brush brush)
    {
        brush.Solid("M90 -30 H630 Q610 40 500 54 L440 90 H280 L220 54 Q110 40 90 -30Z", Steel, 3);
        brush.Solid(Block(120, -8, 480, 13, 5), 0xFF8AA0, 2.2f);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid(Circle(200 + i * 64, 27, 9), 0xFFE784);
        }
        // The top lies 2 units inside the hull, and the bar painted next covers the lower end from
        // y 110.
        brush.Solid("M330 88 H390 L380 116 H340Z", Theme.Amber, 2.4f);
        brush.Solid(Block(150, 110, 420, 15, 7), 0x8A9AE0, 2.4f);
    }

    private static void PaintCloud(Brush brush, float x, float y, float scale, int number) =>
        brush.At(x, y, () => Clouds.Paint(brush, number % 3 == 0 ? 0xFFE6F2 : White), scale);

    private static void PaintTruss(Brush brush, float x, float y)
    {
        brush.Tube($"M{x - 10} {y} V{y + Pitch} M{x + 10} {y} V{y + Pitch}", 0xF2F4FF, 4.4f, 3.4f);
        // Braces alternate sides, so each starts where the last one ended, and an even count ends
        // on the side where the truss below begins. Six of 48 fill 288 units whatever Pitch is,
        // while the rails follow Pitch; change the two together.
        for (int i = 0; i < 6; i++)
        {
            float rung = y + i * 48;
            float side = i % 2 == 0 ? 10 : -10;
            brush.Tube($"M{x - side} {rung} L{x + side} {rung + 48}", 0xFF8AA0, 3.4f, 3);
        }
    }

    private static void PaintBunting(Brush brush, float y, int row)
    {
        brush.Line($"M28 {y} Q360 {y + 28} 692 {y}", 0x4A4A90, 2.4f);
        for (int i = 0; i < 19; i++)
        {
            float x = 50 + i * 34;
            float fromMiddle = (x - 360) / 332;
            // Follows the string, a curve whose control point lies 28 below its ends and which
            // therefore sags by half of that, 14. At the first flag, x 50, fromMiddle is about
            // -0.93 and the flag hangs 1.8 below y; near the middle it hangs almost 14 below.
            float sag = y + 14 * (1 - fromMiddle * fromMiddle);
            brush.Solid($"M{x - 8} {sag} h16 l-8 15Z", s_flags[(i + row) % s_flags.Length], 1.6f);
        }
    }

    private static void PaintKite(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Line("M0 30 q16 14 4 28 t6 28", 0x4A4A90, 2);
        brush.Solid("M0 -34 L24 0 L0 32 L-24 0Z", 0xFF6B8A, 2.4f, .9f);
        // Fills two opposite quarters, 3 units short of the kite's corners so that its outline
        // stays visible.
        brush.Flat("M0 -31 L21 0 H0Z M0 29 L-21 0 H0Z", Honey, .9f);
        brush.Solid("M0 50 l10 -6 v12 l-20 -12 v12Z", 0x58C8F0, 1.6f);
    }, 1, 20);

    private static void PaintGlider(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-34 -4 L-50 -20 L-40 -22 L-20 -6Z", 0xFF6B8A);
        brush.Solid("M-42 -2 Q-10 -14 32 -8 Q46 -4 44 2 Q10 10 -42 -2Z", 0xFFF4E4, 2.4f, .8f);
        brush.Solid("M8 -11 Q22 -22 32 -8Z", 0x58D8E8, 1.8f);
        brush.Solid("M4 0 L-22 26 L-8 28 L24 2Z", 0xFF6B8A, 2.2f);
    }, 1, -8);

    private static void PaintGeese(Brush brush, float x, float y)
    {
        // Offsets from the leader at the right: each pair flies 30 further back and 14 further
        // out, which forms a V.
        foreach ((float dx, float dy) in (ReadOnlySpan<(float, float)>)[(0, 0), (-30, -14), (-30, 14), (-60, -28), (-60, 28)])
        {
            brush.Line($"M{x + dx - 11} {y + dy - 5} q7 -5 11 4 q4 -9 11 -4", 0x4A5AA8, 3.4f);
        }
    }
}
