/*
 * Draws currencies and collectable pieces, one static method per icon. Most of them build a solid
 * base, lay lighter and darker facets over it and add a white glint near the end. Where the facets
 * reach the edge, the outline is stroked again afterwards. Facets repeat the corner points of
 * their base as plain numbers, so moving a corner means changing it in several paths.
 */
namespace BrakmorTolvin.Art;

/// <summary>What the player saves and spends.</summary>
internal static class TreasureIcons
{
    public static void PaintCoin(Brush brush)
    {
        const string sign = "M9 -8 C6 -14 -9 -14 -9 -6 C-9 2 9 -2 9 6.5 C9 14 -7 14 -10 7 M0 -16 V16";
        // The dark disc ends at y 31 and the bright face above it at 26.5. The 4.5 units that stay
        // visible below read as the coin's thickness.
        brush.Solid(Circle(0, 3, 28), 0xD98A12, 3);
        brush.Solid(Oval(0, -1, 28, 27.5f), 0xFFC933, 3, .8f, .4f);
        brush.Line(Oval(0, -1, 19.5f, 19), 0xD98A12, 3.4f);
        // A thin light ring 1 unit below the dark one makes the groove look pressed in.
        brush.Line(Oval(0, 0, 19.5f, 19), 0xFFF0A8, 1.4f);
        // The scale of .86 brings the sign's bar from 16 down to about 13.8 units, clear of the
        // ring at 19.
        brush.At(0, -1, () => brush.Line(sign, 0xB5650A, 6.4f), .86f);
    }

    public static void PaintGoldBars(Brush brush)
    {
        Shape upper = "M-8 4 L0 -22 H22 L30 4 Z";
        brush.Solid("M-28 20 L-19 -6 H9 L18 20 Z", 0xF5A917, 3);
        brush.Solid("M-19 -6 H9 L14 8 H-24 Z", 0xFFD548, 0, .8f, .2f);
        brush.Solid(upper, 0xFFB81F, 0, .7f);
        brush.Solid("M0 -22 H22 L26 -10 H-4 Z", 0xFFE784, 0, .9f, .1f);
        // The outline waits until the light face is on, because that face shares the bar's upper
        // corners and would cover half of the line.
        brush.Line(upper, 0x6B3510, 3);
        brush.Flat(Star(-16, -18, 9, 3, 4), White);
    }

    public static void PaintMutant(Brush brush)
    {
        // Stalks and tips come before the head, which hides the stalks' roots at y -16.
        brush.Twice(() =>
        {
            brush.Line("M10 -16 Q13 -27 19 -27", 0x1E5A34, 6);
            brush.Line("M10 -16 Q13 -27 19 -27", 0x7FE04A, 3);
            brush.Solid(Circle(19, -26, 5.5f), 0xFF6FB5);
        });
        brush.Solid("M-26 0 C-28 -26 28 -26 26 0 C26 18 14 29 0 29 C-14 29 -26 18 -26 0 Z", 0x7FE04A, 3, .7f);
        // A loop rather than Twice, because both pupils shift 1.5 to the right, to -9.5 and 12.5.
        // A mirrored pair would squint.
        foreach (float x in (ReadOnlySpan<float>)[-11, 11])
        {
            brush.Flat(Oval(x, -1, 8.5f, 9.5f), White);
            brush.Flat(Oval(x + 1.5f, 0, 4.6f, 5.6f), Pupil);
            brush.Flat(Circle(x, -2.5f, 1.9f), White);
        }
        brush.Solid(Circle(0, -15, 6), White, 1.6f);
        brush.Flat(Circle(.5f, -15, 3), 0xC2185B);
        brush.Flat("M-9 13 Q0 23 10 13 Z", 0x1E5A34);
        brush.Flat("M-4 14.5 h4 v3 h-4z", White);
    }

    public static void PaintShard(Brush brush)
    {
        brush.Solid("M-4 -30 L16 -20 L24 4 L8 29 L-16 24 L-25 -4Z", 0x3FD8E8, 3);
        // The three facets meet at -12, -8 and 4, -6, and those points have to stay equal in all
        // three paths.
        brush.Flat("M-4 -30 L16 -20 L4 -6 L-12 -8Z", 0xC8FFF8, .9f);
        brush.Flat("M4 -6 L16 -20 L24 4 L8 29Z", 0x1C8FC0, .55f);
        brush.Flat("M-12 -8 L4 -6 L8 29 L-16 24Z", 0x7FF0F0, .5f);
        brush.Flat(Star(-11, -13, 9, 2.4f, 4), White);
    }

    public static void PaintGem(Brush brush)
    {
        Shape stone = "M-17 -23 H17 L29 -7 L0 27 L-29 -7Z";
        brush.Solid(stone, 0xB06BFF, 3, .8f);
        brush.Flat("M-17 -23 L-11 -7 H-29Z M17 -23 L11 -7 H29Z", 0xE8C8FF, .75f);
        brush.Flat("M-17 -23 H17 L11 -7 H-11Z", 0xD0A0FF, .9f);
        brush.Flat("M11 -7 H29 L0 27Z", 0x6A2FC0, .5f);
        brush.Line("M-29 -7 H29 M-11 -7 L0 27 L11 -7", 0x5A2A9A, 1.6f, .5f);
        // The facets run right up to the stone's edge, so its outline is repeated on top of them.
        brush.Line(stone, Dark(0xB06BFF, .62f), 3);
        brush.Flat(Star(-13, -15, 8, 2.2f, 4), White);
    }

    public static void PaintCapsule(Brush brush)
    {
        Shape ball = Circle(0, 0, 27);
        // The lower half is a plain block that reaches 30 units out and down to 32, beyond the
        // ball's radius of 27. Inside trims it and the shade below to the ball. The seam and the
        // outline stay out of the clip, so they keep their full width.
        brush.Inside(ball, () =>
        {
            brush.Solid(ball, 0xFF6FB5, 0);
            brush.Flat(Block(-30, 2, 60, 30, 0), 0xFFF6FF);
            brush.Flat("M-28 20 Q0 32 28 20 V30 H-28Z", 0xC9B7E6, .8f);
        });
        brush.Line("M-26 2 Q0 10 26 2", 0x5A1A60, 6);
        brush.Line("M-26 2 Q0 10 26 2", Honey, 3);
        brush.Line(ball, 0x5A1A60, 3);
        brush.Line("M-16 -8 Q-13 -17 -4 -19", White, 5, .85f);
    }
}
