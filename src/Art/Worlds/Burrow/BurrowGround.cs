/*
 * Paints the soil around the rooms in strips one Pitch high, with y growing downwards. PaintLayers
 * lays faint wavy bands, PaintFinds fills the page beside four rooms, and PaintWilds fills a
 * single row of open ground. The last two paint stones first, then roots, then doors, gems and
 * skulls, so later finds cover earlier stones. Places and sizes come from item numbers through
 * Scatter, so the methods share no changing state.
 */
namespace BrakmorTolvin.Art;

/// <summary>The Burrow's earth: strata, stones, roots, little doors and buried treasure.</summary>
internal static class BurrowGround
{
    private const float Pitch = Theme.Room.Pitch;
    private const uint Root = 0xA8703F;

    public static void PaintLayers(Brush brush)
    {
        for (int i = -1; i < 3; i++)
        {
            // Bands lie half a Pitch apart and their colours alternate, so bands i and i + 2 match
            // in shape and colour, one Pitch apart. C# gives -1 % 2 as -1, which is not 0, so band
            // -1 gets the dark colour like band 1.
            float y = 40 + i * Pitch / 2;
            brush.Flat($"M0 {y} Q180 {y - 34} 360 {y} T720 {y} V{y + 44} Q540 {y + 66} 360 {y + 44} T0 {y + 44}Z", i % 2 == 0 ? 0xE08A3Fu
                : 0x3A1A38u, .2f);
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int i = 0; i < 130; i++)
        {
            float side = Scatter.Of(i * 5 + 1);
            // One stone in three may land anywhere across the 720; the others are pushed into
            // margins 46 wide. A side of .25 gives x = 23, and .75 gives 720 - 23 = 697.
            float x = i % 3 == 0 ? Scatter.Of(i + 400) * 720 : side < .5f ? side * 92 : 720 - (side - .5f) * 92;
            PaintStone(brush, i, x, Scatter.Between(i + 70, 16, Pitch * 4 - 16));
        }
        for (int row = 0; row < 4; row++)
        {
            brush.At(0, row * Pitch, () => PaintRoots(brush));
        }
        PaintDoor(brush, 696, 110, 0x3FA8C0);
        PaintGems(brush, 24, 190, 0xB77BFF);
        PaintSkull(brush, 698, 372);
        PaintDoor(brush, 24, 470, 0xE8574A);
        PaintGems(brush, 696, 640, 0x58E0D0);
        PaintSkull(brush, 22, 740);
        PaintDoor(brush, 696, 930, 0x7ED94F);
        PaintGems(brush, 24, 1010, 0xFF7AB0);
        for (int row = 0; row < 4; row++)
        {
            PaintTreasure(brush, (row + 1) * Pitch - 20, row % 2 == 1);
        }
    }

    public static void PaintWilds(Brush brush, int row)
    {
        // Row r uses stone numbers 40r to 40r + 33, so rows share none: row 0 takes 0 to 33 and
        // row 1 takes 40 to 73.
        for (int i = row * 40; i < row * 40 + 34; i++)
        {
            PaintStone(brush, i, Scatter.Between(i + 300, 20, 340), Scatter.Between(i + 170, 16, Pitch - 16));
        }
        // The root moves right while the find moves left by the same shift. Rows 0 to 3 shift by
        // 0, 83, 166 and 49, which puts the root at 64, 147, 230 and 113 and the find at 300, 217,
        // 134 and 251.
        float shift = row * 83 % 200;
        brush.At(shift + 64, Scatter.Between(row, 0, 40), () => brush.Tube("M-4 40 C26 90 -24 130 6 190 Q16 220 -4 250", Root, 8),
            Scatter.Between(row + 2, .7f, .95f), 0, row % 2 == 1);
        Action<float, float> find = row switch
        {
            0 => (x, y) => PaintGems(brush, x, y, 0x58E0D0),
            1 => (x, y) => PaintDoor(brush, x, y, 0xE8574A),
            2 => (x, y) => PaintSkull(brush, x, y),
            _ => (x, y) => Icons.PaintAt(brush, Icon.GoldBars, x, y, .62f, 12),
        };
        find(300 - shift, Scatter.Between(row, 60, 220));
    }

    private static void PaintRoots(Brush brush)
    {
        brush.Tube("M4 30 C34 80 -6 130 20 180 Q30 210 14 250", Root, 8);
        brush.Tube("M716 60 C686 100 724 150 702 200", Root, 8);
        brush.Tube("M708 130 q-16 10 -20 28", Root, 4);
    }

    private static void PaintStone(Brush brush, int i, float x, float y)
    {
        float size = Scatter.Between(i + 140, 4, 14);
        uint colour = Mix(0xC99A74, 0x6A2F3C, Scatter.Between(i + 210, .2f, .7f));
        Shape stone = "M-1 0 Q-1 -.8 0 -.75 Q1.1 -.6 1 .2 Q.5 .7 -.3 .6 Q-1 .5 -1 0Z";
        // The unit outline is scaled before it reaches the brush, so the 1.4 stroke keeps its
        // width on small and large stones alike.
        brush.Solid(stone.Moved(SKMatrix.CreateScaleTranslation(size, size, x, y)), colour, 1.4f);
    }

    private static void PaintDoor(Brush brush, float x, float y, uint colour) => brush.At(x, y, () =>
    {
        brush.Shadow(Circle(0, 0, 23), 3, 4, .5f);
        brush.Solid(Circle(0, 0, 23), 0xC9986A, 2.4f);
        brush.Solid(Circle(0, 0, 17), colour);
        brush.Line("M-6 -15 V15 M6 -15 V15", Dark(colour, .4f), 1.6f, .7f);
        brush.Solid(Circle(0, -5, 5.5f), 0xFFE784, 1.8f);
        brush.Flat(Circle(11, 3, 2.2f), 0xFFE784);
    });

    private static void PaintGems(Brush brush, float x, float y, uint colour) => brush.At(x, y, () =>
    {
        brush.Solid("M-14 8 L-18 -8 L-11 -16 L-4 -6 L-4 10Z", colour, 2, .9f);
        brush.Solid("M-6 10 L-7 -18 L2 -28 L10 -16 L8 10Z", Light(colour, .2f), 2, .9f);
        brush.Solid("M6 10 L8 -6 L15 -12 L19 -2 L15 10Z", colour, 2, .9f);
        brush.Line("M1 -24 V6", White, 1.6f, .6f);
    });

    private static void PaintSkull(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-14 -8 C-14 -24 14 -24 14 -8 Q14 2 8 4 V12 H-8 V4 Q-14 2 -14 -8Z", 0xFFF0DC);
        brush.Flat(Oval(-5.5f, -6, 4, 5), 0x5A2B3C);
        brush.Flat(Oval(5.5f, -6, 4, 5), 0x5A2B3C);
        brush.Line("M-3 7 V11 M3 7 V11", 0x5A2B3C, 1.6f);
    }, 1, 14);

    /// <summary>Small finds in the strip of earth between two rooms: gold or a gear, a worm and a bone.</summary>
    private static void PaintTreasure(Brush brush, float y, bool swapped)
    {
        // Swapping moves the icon from 150 to 530 and the bone from 470 to 130, so they stay on
        // opposite sides with the worm between them.
        Icons.PaintAt(brush, swapped ? Icon.Gear : Icon.GoldBars, swapped ? 530 : 150, y, .62f, -14);
        brush.Tube($"M{(swapped ? 220 : 240)} {y + 2} q10 -9 20 0 t20 0", 0xFF8FA0, 6, 3);
        brush.Solid($"M{(swapped ? 130 : 470)} {y - 6} l26 -5 q10 4 0 9 l-24 5 q-8 -4 -2 -9Z", 0xFFF0DC, 1.8f);
    }
}
