/*
 * Paints the stage as one still picture, with backdrop, floor and curtains clipped to a rounded
 * room and the frame drawn after the clip, so that its full width shows.
 */
namespace BrakmorTolvin.Art;

/// <summary>The little theatre in which the wheel stands, 620 x 534 from 0, 0.</summary>
public static class WheelStage
{
    public const float Width = 620;
    public const float Height = 534;

    public static Picture Theatre { get; } = Recipes.Picture("wheel.stage", new(-2, -2, Width + 2, Height + 2), static brush =>
    {
        Shape room = Block(0, 0, Width, Height, 26);
        brush.Fade(room, 0, Height, 0x3A2270, 0x6A35A8, 0xB84A98);
        brush.Inside(room, () =>
        {
            brush.Halo(310, 286, 330, 0xFF9AE0, .5f);
            brush.Solid("M-20 470 Q310 428 640 470 V560 H-20Z", 0x8A3FA8, 3, .6f, .3f, 5);
            for (int fold = 0; fold < 4; fold++)
            {
                PaintFold(brush, fold);
            }

            // The clip cuts off the outer half of this stroke, which leaves a soft shade 7 wide
            // along the inside.
            brush.Line(room, 0x140620, 14, .25f);
        });
        brush.Line(room, 0x2A1648, 3);
    });

    /// <summary>
    /// Each fold hangs 22 further in and ends 62 higher than the one before: the tips are at 330,
    /// 268, 206 and 144. Later folds overlap earlier ones, and each is mirrored from the right
    /// edge.
    /// </summary>
    private static void PaintFold(Brush brush, int fold)
    {
        Shape curtain = $"M{-14 + fold * 22} -10 H{14 + fold * 22} Q{16 + fold * 15} 150 {-2 + fold * 4} {330 - fold * 62} "
            + $"Q{-20 + fold * 6} 150 {-14 + fold * 22} -10Z";
        brush.Solid(curtain, 0xE0406A, 2.2f, .6f, .5f);
        brush.At(Width, 0, () => brush.Solid(curtain, 0xE0406A, 2.2f, .6f, .5f), mirrored: true);
    }
}
