/*
 * Paints the water around the rooms from back to front: currents that repeat after 720 by one
 * Pitch, ledges and finds for four rows, rocks in open water for one row, and the sea floor with a
 * treasure. Places come from Scatter by index, and s_corals hands out the colours. The larger
 * scenes use small private painters for ledges, rocks and coins, and ReefLife for corals, shells,
 * weeds and starfish.
 */
namespace BrakmorTolvin.Art;

using static ReefLife;

/// <summary>The deep water around the rooms: currents, ledges with corals, shells, and a treasure at the end.</summary>
internal static class ReefGround
{
    private const float Pitch = Theme.Room.Pitch;

    /// <summary>
    /// Indexed by row directly, so rows must be 0 to 3. Within a row PaintFinds adds 0 to 3 modulo
    /// 4, which gives its four growths four different colours.
    /// </summary>
    private static readonly uint[] s_corals = [0xFF6F9A, 0xFFB04A, 0xB77BFF, 0xFF7A6B];

    public static void PaintLayers(Brush brush)
    {
        // Bands are half a Pitch apart and their colours alternate, so the pattern repeats after
        // one Pitch; starting at -1 fills the top with what leaves at the bottom. For -1 the
        // remainder is -1 and not 0, which still picks the dark colour. Height and slope agree at
        // 0 and 720, so the sides join too.
        for (int i = -1; i < 3; i++)
        {
            float y = 40 + i * Pitch / 2;
            brush.Flat($"M0 {y} Q180 {y - 44} 360 {y} T720 {y} V{y + 50} Q540 {y + 76} 360 {y + 50} T0 {y + 50}Z", i % 2 == 0 ? 0x2AB0D8u
                : 0x0E3A7Au, .22f);
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int i = 0; i < 60; i++)
        {
            PaintRing(brush, i, Scatter.Of(i) * 720, Scatter.Between(i + 80, 20, Pitch * 4 - 20));
        }
        for (int row = 0; row < 4; row++)
        {
            float y = row * Pitch;
            // The left ledge sits higher than the right one, and the anemones fill the wall above
            // and below them. Corals are set 6 above the ledge and painted after it, so that they
            // stand on it.
            PaintLedge(brush, 0, y + 118, false);
            PaintCoral(brush, 20, y + 112, .95f, s_corals[row]);
            PaintLedge(brush, 720, y + 208, true);
            PaintCoral(brush, 700, y + 202, .95f, s_corals[(row + 1) % 4]);
            PaintAnemone(brush, 700, y + 70, s_corals[(row + 2) % 4]);
            PaintAnemone(brush, 20, y + 232, s_corals[(row + 3) % 4]);
            PaintGap(brush, y + Pitch - 14, row % 2 == 0 ? 0 : 350);
        }
    }

    /// <summary>Rocks in the open water with something on each.</summary>
    public static void PaintWilds(Brush brush, int row)
    {
        // Rows start 20 apart and use twelve numbers, so row 0 takes 0 to 11 and row 1 takes 20 to
        // 31, and no ring pattern is repeated.
        for (int i = row * 20; i < row * 20 + 12; i++)
        {
            PaintRing(brush, i, Scatter.Between(i + 300, 12, 348), Scatter.Between(i + 170, 12, Pitch - 12));
        }
        float left = Scatter.Between(row + 40, 70, 110);
        float right = Scatter.Between(row + 50, 240, 290);
        // The weeds come before the rock, which hides their roots. In odd rows the left rock drops
        // from 130 to 190 and the right one rises from 232 to 152, so the higher rock changes
        // sides.
        brush.At(left + 44, 126 + row % 2 * 60, () => PaintWeed(brush), Scatter.Between(row, 1, 1.6f));
        brush.At(left + 34, 128 + row % 2 * 60, () => PaintWeed(brush), 1.1f, 0, true);
        PaintRock(brush, left, 130 + row % 2 * 60, 1);
        PaintCoral(brush, left - 14, 122 + row % 2 * 60, .9f, s_corals[row]);
        PaintBrainCoral(brush, left + 22, 122 + row % 2 * 60, .6f, s_corals[(row + 2) % 4]);
        PaintRock(brush, right, 232 - row % 2 * 80, .8f);
        brush.At(right, 226 - row % 2 * 80, () => PaintRockTop(brush, row));
    }

    public static void PaintFoundation(Brush brush)
    {
        brush.Solid(Landscape.Band(x => 42 + Landscape.Roll(x, 4, 10, 1) + Landscape.Roll(x, 3, 6), _ => 320), Sand, 2.6f, .8f, .45f, 8);
        Landscape.Row(24, (i, x) => brush.Line($"M{x} {Scatter.Between(i, 86, 200)} q16 -7 32 0 t32 0", 0xD9B07A, 3, .6f));
        Landscape.Row(12, (i, x) =>
        {
            // Leaves room for the treasure.
            if (i is not 3)
            {
                PaintCoral(brush, x + 10, 54, Scatter.Between(i, 1, 1.5f), s_corals[i % 4]);
                PaintShell(brush, x + 70, Scatter.Between(i + 3, 80, 150), s_corals[(i + 2) % 4]);
            }
        });
        // The chest belongs in the place of entry 3, which is skipped above. Moving it or changing
        // the count of 12 means choosing again which entry to leave out.
        brush.At(368, 44, () => PaintTreasure(brush));
    }

    /// <summary>
    /// The radius depends on i alone, so callers choose the place and i decides the size, from 2 to
    /// 8.
    /// </summary>
    private static void PaintRing(Brush brush, int i, float x, float y) =>
        brush.Line(Circle(x, y, Scatter.Between(i + 40, 2, 8)), 0xBFF6FF, 1.4f, .4f);

    /// <summary>
    /// The shape reaches from -34 to 42. On the left wall 42 of it shows, and mirrored at 720 it
    /// reaches in to 678, so both ledges stick out equally far.
    /// </summary>
    private static void PaintLedge(Brush brush, float x, float y, bool right) =>
        brush.At(x, y, () => brush.Solid("M-34 -2 Q-10 -12 14 -10 Q36 -10 42 0 Q36 18 14 20 Q-2 32 -16 22 Q-34 14 -34 -2Z", 0xE8C48A, 2,
            .8f), mirrored: right);

    private static void PaintRock(Brush brush, float x, float y, float scale) =>
        brush.At(x, y, () => brush.Solid("M-50 -6 Q-20 -16 14 -10 Q48 -12 52 0 Q44 16 22 16 Q8 34 -8 24 Q-40 20 -50 -6Z", 0xE8C48A, 2.2f,
            .8f), scale);

    /// <summary>
    /// Draws around a zero point that the caller has set 6 above the rock's own, so things stand on
    /// its upper side. Each row has its own find, and the last case also takes rows above 3.
    /// </summary>
    private static void PaintRockTop(Brush brush, int row)
    {
        switch (row)
        {
            case 0:
                PaintClam(brush);
                break;
            case 1:
                PaintAnemone(brush, 0, -4, s_corals[0]);
                PaintStarfish(brush, 26, -6, 10);
                break;
            case 2:
                brush.Solid("M-14 -2 Q-22 -30 -8 -36 V-44 H8 V-36 Q22 -30 14 -2Z", 0xE89A5A, 2.2f, .9f);
                brush.Line("M-16 -22 H16 M-15 -16 H15", 0x8A3A30, 2.4f, .7f);
                break;
            default:
                PaintShell(brush, -12, -4, 0xB77BFF);
                PaintCoral(brush, 20, -6, .7f, 0x6BE0A0);
                break;
        }
    }

    private static void PaintClam(Brush brush)
    {
        brush.Solid("M-26 -8 C-34 -40 34 -40 26 -8Z", 0xB77BFF, 2.2f, .8f);
        brush.Line("M-14 -12 V-26 M0 -12 V-31 M14 -12 V-26", 0x6A3AA8, 2.4f, .7f);
        brush.Flat(Oval(0, -8, 24, 6), 0x6A2458);
        brush.Solid(Circle(2, -10, 6), 0xFDF4FF, 1.6f, .9f);
        // The lower shell comes last so that it closes over the lower rim of the mouth, in front
        // of the pearl's place.
        brush.Solid("M-27 -8 Q0 2 27 -8 Q24 8 0 8 Q-24 8 -27 -8Z", 0xC898FF, 2.2f, .8f);
    }

    /// <summary>
    /// The shift moves shell, starfish and pearl one way and the coin the other. With 350 the shell
    /// goes from 120 to 470 and the coin from 560 to 210, so they swap sides.
    /// </summary>
    private static void PaintGap(Brush brush, float y, float shift)
    {
        PaintShell(brush, 120 + shift, y, 0xB77BFF);
        PaintStarfish(brush, 170 + shift, y - 6, 11);
        brush.Solid(Circle(218 + shift, y - 4, 8), 0xFDF4FF, 1.8f, .9f);
        PaintCoin(brush, 560 - shift, y - 4);
    }

    private static void PaintCoin(Brush brush, float x, float y)
    {
        brush.Solid(Circle(x, y, 9), Honey, 2, .9f);
        brush.Line(Circle(x, y, 5), 0xC97A10, 1.6f, .8f);
    }

    private static void PaintTreasure(Brush brush)
    {
        brush.Solid("M-46 -6 Q-46 -38 0 -38 Q46 -38 46 -6Z", 0x8A4A30, 2.6f);
        brush.Flat("M-38 -6 Q-38 -30 0 -30 Q38 -30 38 -6Z", 0x4A2230);
        for (int i = 0; i < 14; i++)
        {
            // Coins lie 5.2 apart in three staggered heights, and the last term lowers them toward
            // the ends, which makes a heap: the first lies at -.8 and the ninth at -14.8.
            PaintCoin(brush, -34 + i * 5.2f, -6 - i % 3 * 5 + MathF.Abs(i - 6.5f) * .8f);
        }
        brush.Solid(Circle(-16, -16, 7), 0xFF5A7A, 1.8f, .9f);
        // The front of the chest is painted after the coins, because it has to hide their lower
        // parts for them to seem inside.
        brush.Solid(Block(-46, -4, 92, 42, 6), 0xB9723A, 2.6f);
        brush.Line("M-28 -2 V36 M28 -2 V36", 0xFFD23F, 6);
        brush.Solid(Block(-10, -8, 20, 18, 4), Honey);
        brush.Line("M0 0 V4", 0x6A3510, 4);
    }
}
