/*
 * Draws the pieces from which the frost scenes are put together. Snow takes its shape from the
 * caller, while pines, twigs, crystals and ice blocks are drawn around their own zero point and
 * then moved and scaled by brush.At. The aurora, the frosted corner and the penguin take no
 * position and use fixed coordinates, so their caller has to place them. Within a drawing the
 * order of strokes matters, since later ones cover earlier ones.
 */
namespace BrakmorTolvin.Art;

/// <summary>Snow, ice and pines, which are everywhere in the Frost, and its animal.</summary>
internal static class FrostThings
{
    /// <summary>White on top and blue below: plain white looks unfinished.</summary>
    public static void PaintSnow(Brush brush, Shape shape, float top, float bottom)
    {
        brush.Solid(shape, 0xE4F0FF, 0, .6f, .5f, 5);
        // The gradient runs between the heights given by the caller, which are not taken from the
        // shape. A shelf, for example, passes 18 above and 10 below its own height.
        brush.Fade(shape, top, bottom, White, 0xF2F8FF, 0xB4D2F8);
        // The outline is drawn again 3 higher and clipped to the shape. Along the bottom it falls
        // inside and shades the snow, while along the top it mostly falls outside and is cut off.
        brush.Inside(shape, () => brush.At(0, -3, () => brush.SoftLine(shape, 0x7FA8E8, 5, 3, .55f)));
        brush.Line(shape, 0x5A78C0, 2.4f);
    }

    public static void PaintPine(Brush brush, float x, float y, float scale) => brush.At(x, y, () =>
    {
        // Trunk first, then the tiers from bottom to top, so that each tier hides the tip of the
        // one below: the lowest ends at -40, and the next covers -20 to -56.
        brush.Solid(Block(-5, -6, 10, 20, 2), 0x8A5638);
        brush.Solid("M-28 0 Q0 8 28 0 L0 -40Z", 0x2FA08A, 2.2f);
        brush.Solid("M-23 -20 Q0 -12 23 -20 L0 -56Z", 0x38B098, 2.2f);
        brush.Solid("M-17 -40 Q0 -33 17 -40 L0 -74Z", 0x44C0A6, 2.2f);
        brush.Flat("M0 -74 L9 -57 Q4 -60 0 -54 Q-5 -60 -9 -57Z", White);
        brush.Flat("M-14 -33 Q-6 -28 -2 -34 L-9 -41Z M-18 -12 Q-8 -6 -3 -13 L-12 -20Z M13 -33 Q7 -28 4 -34 L9 -40Z M18 -12 Q12 -7 6 -12 L13 -19Z", White, .9f);
    }, scale);

    /// <summary>A bare twig with red berries.</summary>
    public static void PaintTwig(Brush brush, float x, float y, float scale) => brush.At(x, y, () =>
    {
        brush.Tube("M0 8 Q2 -8 -4 -22 M1 -4 Q10 -10 14 -20 M-1 -10 Q-10 -14 -13 -22", 0x8A5638, 2.6f, 2.4f);
        // Three of the berries sit 2 above the ends of the branches and the fourth lies along the
        // right one. They are placed by hand and have to follow if the path changes.
        foreach ((float berryX, float berryY) in (ReadOnlySpan<(float, float)>)[(-4, -24), (15, -22), (-14, -24), (8, -12)])
        {
            brush.Solid(Circle(berryX, berryY, 3.8f), 0xF0414E, 1.4f);
        }
    }, scale);

    /// <summary>
    /// The crystals lean right, from -12 to 32, and mirroring turns them about x. At scale 1.1
    /// those rooted at 4 reach to about 39, and mirrored ones at 716 reach back to about 681, so
    /// both point inward from their wall.
    /// </summary>
    public static void PaintCrystals(Brush brush, float x, float y, float scale, bool mirrored = false) => brush.At(x, y, () =>
    {
        brush.Solid("M-12 6 L8 -40 L20 -34 L8 8Z", 0xA8E8FF, 2, .95f);
        brush.Solid("M-12 8 L22 -18 L32 -8 L6 16Z", 0x8FD0FF, 2, .95f);
        brush.Solid("M-12 16 L24 10 L30 20 L-4 28Z", 0xC8F2FF, 2, .95f);
        brush.Line("M2 0 L13 -32 M6 6 L24 -10", White, 1.8f, .8f);
    }, scale, 0, mirrored);

    /// <summary>Something that froze long ago.</summary>
    public static void PaintIceBlock(Brush brush, float x, float y, Icon icon, float scale = 1) => brush.At(x, y, () =>
    {
        Shape block = Block(-19, -20, 38, 40, 9);
        brush.Shadow(block, 3, 4, .35f);
        // The icon lies between two sheets of ice. The sheet below is the denser one, and the thin
        // one above tints the icon so that it looks enclosed; without it the icon would seem to
        // lie on top.
        brush.Flat(block, 0xD8F4FF, .75f);
        Icons.PaintAt(brush, icon, 0, 0, .44f, -12);
        brush.Flat(block, 0x9FDCFF, .36f);
        brush.Line(block, 0x3A6AC0, 2);
        brush.Line("M-13 -5 Q-13 -14 -4 -14", White, 3.4f, .9f);
        brush.Line("M8 14 L13 8", White, 2.4f, .7f);
    }, scale, 8);

    /// <summary>A curtain of light: rays side by side that start on a wavy line and get weaker upward and toward both ends.</summary>
    public static void PaintAurora(Brush brush)
    {
        const int rays = 48;
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        for (int i = 0; i < rays; i++)
        {
            // Dividing by 47 makes the last ray land exactly on 1. The rays are about 6.4 apart
            // and 12 wide, so neighbours overlap and merge into a curtain.
            float along = i / (rays - 1f);
            float x = along * 300;
            float foot = 128 + MathF.Sin(along * 7) * 14;
            float head = foot - Scatter.Between(i, 70, 118);
            float strength = Swell(along) * Scatter.Between(i + 30, .16f, .42f);
            // Foot and head differ from ray to ray, so each needs its own gradient, released at
            // the end of its turn; the blur is shared by them all. From the top the light grows
            // from nothing to half strength in the middle and full strength at 88%, then drops
            // quickly to nothing at the foot.
            using var fade = SKShader.CreateLinearGradient(new(0, head), new(0, foot),
                [Skia(White, 0), Skia(White, strength * .5f), Skia(White, strength), Skia(White, 0)], [0, .5f, .88f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, IsDither = true, MaskFilter = soft, Shader = fade };
            brush.Canvas.DrawPath(Block(x - 6, head, 12, foot - head, 0).Path, paint);
        }
    }

    public static void PaintFrostedCorner(Brush brush)
    {
        brush.Inside(Block(0, 0, 130, 100, 12), () =>
        {
            brush.Soft("M-9 -9 H118 Q70 10 50 30 Q16 44 -9 88Z", White, 6, .36f);
            for (int i = 0; i < 9; i++)
            {
                // Scratches get shorter to the right. The ninth loses 11.2 from a length of at
                // least 12, so it still points down; a tenth would lose 12.6 and could turn
                // upward.
                brush.Line($"M{8 + i * 11} 4 l{Scatter.Between(i, 4, 12)} {Scatter.Between(i + 4, 12, 30) - i * 1.4f}", White, 1.4f, .5f);
            }
        });
    }

    public static void PaintPenguin(Brush brush)
    {
        // The feet come first so that the body covers their upper edge. The scarf comes last, over
        // both the body and the white belly.
        brush.Solid("M-8 2 H0 V-3 H-8Z M2 2 H10 V-3 H2Z", 0xFF9A2E, 1.6f);
        brush.Solid("M-12 -4 C-14 -22 -10 -34 1 -34 C13 -34 15 -20 13 -4 Q0 2 -12 -4Z", 0x3A4A8A);
        brush.Solid("M-5 -4 C-7 -16 -4 -27 4 -27 C11 -26 11 -14 10 -4 Q2 -1 -5 -4Z", White, 0, .4f, .3f);
        brush.Solid("M6 -24 L15 -21 L6 -18Z", 0xFF9A2E, 1.4f);
        brush.Flat(Circle(1, -25, 1.8f), Pupil);
        brush.Flat(Circle(8, -26, 1.6f), Pupil);
        brush.Tube("M-9 -17 Q2 -12 12 -17", 0xF0414E, 3.4f, 2.4f);
    }
}
