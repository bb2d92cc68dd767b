/*
 * Paints the icons around 0, 0, reaching about 30 units to each side, and leaves size and place to
 * the caller's brush. The methods keep no state and can be called in any order; they share only
 * the blank clipboard, on which the missions are ticked off. Inside each icon the order of the
 * calls is the stacking order.
 */
namespace BrakmorTolvin.Art;

/// <summary>The places that the player opens from the main screen.</summary>
internal static class DockIcons
{
    /// <summary>
    /// One colour for each slice of the wheel. PaintWheel turns by 45 degrees per entry, so exactly
    /// eight close the circle.
    /// </summary>
    private static readonly uint[] s_prizes = [0xFF5C5C, 0xFFF2D0, 0x4FB7FF, 0xFFF2D0, 0x7ED94F, 0xFFF2D0, 0xB66BFF, 0xFFF2D0];

    public static void PaintUpgrades(Brush brush)
    {
        brush.Solid("M0 -29 L26 -2 Q27 4 20 4 H12 V9 H-12 V4 H-20 Q-27 4 -26 -2 Z", 0x63D943, 3, .7f);
        brush.Solid(Block(-12, 14, 24, 11), 0x63D943, 3, .7f);
    }

    /// <summary>With nothing on its paper.</summary>
    public static void PaintClipboard(Brush brush)
    {
        brush.Solid(Block(-22, -24, 44, 52, 7), 0xB9723A, 3);
        brush.Solid(Block(-17, -18, 34, 41, 3), 0xFFF6E0, 1.5f);
        brush.Solid(Block(-10, -30, 20, 12, 5), Steel, 2.5f);
    }

    public static void PaintMissions(Brush brush)
    {
        PaintClipboard(brush);
        for (int i = 0; i < 3; i++)
        {
            // The rows lie at y -8, 3 and 14; the first two are ticked in green and the last in a
            // pale colour.
            float y = -8 + i * 11;
            brush.Line($"M-12 {y} l3 3.4 l6 -7", i < 2 ? 0x3DBB4Bu : 0xC9B79Cu, 3.4f);
            brush.Line($"M2 {y} H12", 0xB8A184, 3.4f);
        }
    }

    public static void PaintWheel(Brush brush)
    {
        // An eighth of a circle: 22.5 * cos 45° = 15.9 gives the far corner. Another radius
        // changes both numbers and the ring drawn around the slices.
        Shape slice = "M0 0 L22.5 0 A22.5 22.5 0 0 1 15.9 15.9Z";
        brush.At(0, 1, () =>
        {
            brush.Solid(Circle(0, 0, 29), 0xFFB52E, 3);
            for (int i = 0; i < s_prizes.Length; i++)
            {
                uint colour = s_prizes[i];
                brush.At(0, 0, () => brush.Flat(slice, colour), 1, i * 45);
                // The lamps sit on the rim, between the slices' edge at 22.5 and the wheel's at
                // 29, and 22 degrees put each near the middle of its slice.
                brush.At(0, 0, () => brush.Flat(Circle(25.7f, 0, 1.9f), 0xFFFBE0), 1, i * 45 + 22);
            }
            brush.SoftLine(Circle(0, 0, 22.5f), 0x5A2030, 4, 2, .4f);
            brush.Solid(Circle(0, 0, 7), 0xFFD95A);
        });
        // Painted last because its tip at y -18 reaches over the slices, which begin at 1 - 22.5 =
        // -21.5.
        brush.Solid("M-7 -33 H7 L0 -18 Z", 0xFF4D57, 2.4f);
    }

    public static void PaintStore(Brush brush)
    {
        brush.Solid("M-24 -4 H24 V24 Q24 27 21 27 H-21 Q-24 27 -24 24 Z", 0xF5D9A6, 3);
        brush.Solid(Block(-17, 6, 14, 21, 2), 0x8A5AC8);
        brush.Solid(Block(2, 6, 17, 12, 2), 0x8ED9FF);
        for (int i = 0; i < 5; i++)
        {
            float x = -30 + i * 12;
            // Five stripes of 12 span x -30 to 30. Only the outer corners at the top are drawn in
            // by 5, to -25 and 25, so the awning widens downwards while the inner seams stay
            // upright.
            float left = i == 0 ? x + 5 : x;
            float right = i == 4 ? x + 7 : x + 12;
            brush.Solid($"M{left} -26 H{right} L{x + 12} -6 Q{x + 12} 3 {x + 6} 3 Q{x} 3 {x} -6 Z", i % 2 == 0 ? 0xFF5A5A : White);
        }
    }

    public static void PaintRedButton(Brush brush)
    {
        brush.Solid(Oval(0, 8, 30, 20), 0x4A4360, 3);
        brush.Solid("M-22 4 C-22 -28 22 -28 22 4 C22 16 -22 16 -22 4 Z", 0xFF3B41, 3, .8f);
        brush.Line("M-12 -9 Q-7 -17 3 -17", White, 5, .75f);
    }

    public static void PaintAlbum(Brush brush)
    {
        brush.Solid("M-28 -18 Q-14 -26 0 -16 V24 Q-14 14 -28 22Z", 0xFFF4DC, 3);
        brush.Solid("M28 -18 Q14 -26 0 -16 V24 Q14 14 28 22Z", 0xFFF4DC, 3);
        brush.Solid(Star(-14, 0, 8, 4), 0xFF9A3A, 1.6f);
        brush.Line("M8 -8 Q15 -11 21 -9 M8 1 Q15 -2 21 0 M8 10 Q15 7 21 9", 0xB08FC0, 3);
    }
}
