/*
 * Draws small event pictures as vector shapes on a brush that the caller passes in, laid out round
 * 0, 0 and reaching roughly 36 units from it. The methods neither call one another nor keep state,
 * so they can run in any order. Within a method the order of calls is the order of layers: a later
 * shape covers an earlier one. Where a pattern has to end at an edge, it is painted through
 * Inside, and its paths run past that edge to be cut there.
 */
namespace BrakmorTolvin.Art;

/// <summary>What timed events pay, and their tokens.</summary>
internal static class EventIcons
{
    public static void PaintSnowflake(Brush brush)
    {
        const string arm = "M0 0 V-27 M0 -17 L-8 -24 M0 -17 L8 -24";
        brush.Solid(Circle(0, 0, 5), 0x2A8AD0, 2);
        // The width is the outer loop, so all six dark arms are finished before a lighter,
        // narrower pass begins. With the loops swapped, the dark edge of one arm would cover the
        // light core of its neighbours near the centre. Of the dark, (10 - 5.5) / 2 = 2.25 stays
        // visible on either side.
        foreach ((uint colour, float width) in (ReadOnlySpan<(uint, float)>)[(0x1F5FA8, 10), (0x9CECFF, 5.5f), (White, 2)])
        {
            for (int turn = 0; turn < 360; turn += 60)
            {
                brush.At(0, 0, () => brush.Line(arm, colour, width), 1, turn);
            }
        }

        // Comes last, to hide the place where the six arms meet.
        brush.Solid(Polygon(new(0, -8), new(7, -4), new(7, 4), new(0, 8), new(-7, 4), new(-7, -4)), 0xD8F8FF, 2);
    }

    public static void PaintBauble(Brush brush)
    {
        brush.Line("M0 -24 C-7 -32 7 -34 5 -26", 0x8A4A0A, 4);
        brush.Solid(Block(-7, -24, 14, 9, 3), Honey, 2.4f);
        brush.Solid(Circle(0, 6, 22), 0xE8304A, 3, .9f);
        // The clip is smaller than the ball by half its outline, 22 - 3 / 2 = 20.5, so the band
        // ends where the outline begins.
        brush.Inside(Circle(0, 6, 20.5f), () =>
        {
            brush.Flat("M-24 0 L-16 8 L-8 0 L0 8 L8 0 L16 8 L24 0 V10 L16 18 L8 10 L0 18 L-8 10 L-16 18 L-24 10Z", 0xFFE784);
            brush.Flat(Oval(-8, -6, 6, 4), White, .7f);
        });
    }

    public static void PaintSweet(Brush brush)
    {
        brush.Solid("M-12 0 L-30 -13 Q-26 0 -30 13Z M12 0 L30 -13 Q26 0 30 13Z", 0xFFB04A, 2.6f);
        brush.Solid(Circle(0, 0, 17), 0x9A5AE8, 3, .8f);
        // Again the radius less half the outline, 17 - 3 / 2 = 15.5. Change the three numbers
        // together.
        brush.Inside(Circle(0, 0, 15.5f), () =>
        {
            brush.Line("M-20 -10 Q-4 -14 2 -22 M-20 4 Q4 0 12 -18 M-12 16 Q12 12 20 -6 M4 20 Q16 16 22 8", 0xC8FF6A, 5);
            brush.Flat(Oval(-7, -8, 5, 3.4f), White, .7f);
        });
    }

    public static void PaintLantern(Brush brush)
    {
        brush.Solid("M-4 -18 Q-4 -30 8 -31 L9 -24 Q3 -24 5 -17Z", 0x5CA23A, 2.4f);
        brush.Solid(Oval(-14, 5, 15, 20), 0xFF8A2E, 3, .8f);
        brush.Solid(Oval(14, 5, 15, 20), 0xFF8A2E, 3, .8f);
        brush.Solid(Oval(0, 5, 15, 22), 0xFF9E40, 3, .8f);
        const string face = "M-18 0 L-11 -9 L-5 0Z M18 0 L11 -9 L5 0Z M-19 9 L-11 12 L-7 8 L0 13 L7 8 L11 12 L19 9 Q12 23 0 23 Q-12 23 -19 9Z";
        brush.Flat(face, 0x6A2410);
        // The same face, smaller and a little lower, leaves a dark rim that is thicker above: the
        // eyes' top goes from -9 to -9 * .86 + 1.4 = -6.3, the mouth's bottom from 23 to 21.2.
        brush.At(0, 1.4f, () => brush.Flat(face, 0xFFE66A), .86f);
    }

    public static void PaintEnvelope(Brush brush) => brush.At(0, 0, () =>
    {
        Shape envelope = Block(-21, -29, 42, 58, 5);
        brush.Solid(envelope, 0xF0304A, 0, .8f);
        brush.Inside(envelope, () =>
        {
            brush.Solid("M-26 -36 H26 V-16 Q0 8 -26 -16Z", 0xFF4A5A, 0, .8f);
            brush.Line("M-26 -16 Q0 8 26 -16", 0x9A1030, 7);
            brush.Line("M-26 -16 Q0 8 26 -16", Honey, 3.4f);
            brush.Line("M-13 19 H13", Honey, 4);
        });
        // The fill above has an outline of 0, and the edge is drawn only now, so that it covers
        // the cut ends of the flap and the ribbon.
        brush.Line(envelope, Dark(0xF0304A, .62f), 3);
        brush.Solid(Circle(0, -3, 12.5f), Honey, 2.8f, .9f);
        brush.Solid(Block(-4, -7, 8, 8, 1), 0xF0304A, 2);
    }, 1, 10);

    public static void PaintPaperDragon(Brush brush) => brush.At(0, 1, () =>
    {
        // Only the right half is written out. It starts and ends at x -1, just past the middle, so
        // that the two halves overlap without a seam.
        brush.Solid(Symmetric("M-1 -18 Q18 -30 30 -14 Q24 -10 25 -4 Q33 0 31 12 Q24 10 21 14 Q22 24 14 30 Q4 30 -1 24Z"),
            0x2EB89A, 2.8f, .8f);
        brush.Twice(() => brush.Tube("M9 -16 Q10 -28 20 -30", Honey, 5, 4));
        brush.Solid(Symmetric("M-1 -20 Q16 -22 20 -6 Q23 6 16 12 Q14 24 -1 25Z"), 0xF0344A, 2.8f, .8f);
        brush.Flat("M-12 12 Q0 8 12 12 Q10 21 0 21 Q-10 21 -12 12Z", 0x6A1030);
        brush.Flat("M-9 11 l3 5 l3 -6Z M9 11 l-3 5 l-3 -6Z", White);
        brush.Eye(-9, -6, 6.6f, .4f);
        brush.Eye(9, -6, 6.6f, -.4f);
        brush.Solid(Oval(0, 5, 9, 5.4f), Honey, 2);
        brush.Solid(Circle(0, -16, 4), Honey, 1.8f);
    }, .93f);

    public static void PaintIceLolly(Brush brush) => brush.At(0, 0, () =>
    {
        brush.Solid(Block(-5, 8, 10, 23, 5), 0xE8B878, 2.6f);
        // Two circles cut a bite from the upper right. Fill, clip, shade and outline use this one
        // shape, so they all follow the bite.
        Shape ice = Block(-19, -31, 38, 46, 17).Without(Circle(17, -28, 9)).Without(Circle(23, -17, 7));
        brush.Solid(ice, 0xFF5A8A, 0, .8f);
        brush.Inside(ice, () =>
        {
            // Both bands reach down to y 20, and the second is painted over the first, so no gap
            // can open between them.
            brush.Flat("M-22 -14 Q-11 -8 0 -14 T22 -14 V20 H-22Z", 0xFFC83A);
            brush.Flat("M-22 1 Q-11 7 0 1 T22 1 V20 H-22Z", 0x2ECFC4);
        });
        brush.Reshade(ice, 3);
        brush.Line(ice, 0x7A1A4A, 3);
        brush.Line("M-10 -17 V-5", White, 4.4f, .8f);
    }, 1, 14);

    public static void PaintFirework(Brush brush)
    {
        brush.At(3, -2, () =>
        {
            brush.Tube("M0 14 V34", 0xB9793F, 4, 3);
            Shape body = Block(-11, -12, 22, 30, 4);
            brush.Solid(body, 0xFF5A9A, 0, .8f);
            brush.Inside(body, () => brush.Line("M-14 2 L14 -10 M-14 17 L14 5", 0xFFE06A, 5));
            brush.Line(body, Dark(0xFF5A9A, .62f), 2.8f);
            brush.Solid("M-17 -10 Q-6 -18 0 -33 Q6 -18 17 -10 Q0 -5 -17 -10Z", 0x2ECFC4, 2.8f, .9f);
        }, 1.04f, 36);
        // The stars are outside the At above, so the rocket's turn of 36 degrees does not move
        // them.
        brush.Solid(Star(-19, -16, 11, 4.4f, 4), 0xFFE04A, 2.2f, .9f, .15f);
        brush.Solid(Star(20, 19, 10, 4, 4), 0xFFE04A, 2.2f, .9f, .15f);
        brush.Solid(Star(-6, -27, 6, 2.6f, 4), 0xFFE04A, 1.8f, .9f, .15f);
    }
}
