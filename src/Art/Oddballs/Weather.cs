/*
 * Builds animated figures, each an OddballArt made of a name, some traits and a function that
 * lists its pieces. Pieces listed later lie over the earlier ones, and a piece passed to another
 * as a child moves, turns and stretches with it. The Paint methods hold the still drawings, while
 * the time lambdas place them anew from the time alone, so no state is kept between frames. The
 * middle of the eyes is given twice, to Blink and to Eyes in the Paint method, and both have to
 * agree or the lids close beside the eyes.
 */
namespace BrakmorTolvin.Art;

/// <summary>Water in all its moods, and somebody who hangs on the wind.</summary>
internal static class Weather
{
    /// <summary>
    /// Lid colour. PaintSlime spells out the same value for the body, so a change here alone would
    /// make the closed lids stand out.
    /// </summary>
    private const uint Slime = 0x6BE08A;
    private const uint Cloud = 0xFBFCFF;
    private const uint Ice = 0x8FDCFF;
    private const uint Silk = 0xFF5A8A;

    /// <summary>
    /// Width and height get waves of the same period with opposite signs, so he grows wider as he
    /// sinks. The hat is a child of the body and is squashed along with it. Max keeps it on the
    /// head until its wave passes 8: a wave of 12 lifts it by 4, a wave of 5 not at all.
    /// </summary>
    public static readonly OddballArt MisterDrip = new("MisterDrip", new(Manner.Bow, Treat.Drop, 0x6BE08A), pieces =>
    [
        pieces.Piece(PaintSlime, time => new(0, 0, 0, 1 + Wave(time, 2.6f, .035f), 1 - Wave(time, 2.6f, .045f)),
            pieces.Blink(0, -50, 11, 9, Slime),
            pieces.Piece(PaintTopHat, time => new(2, -72 - MathF.Max(0, Wave(time, 1.3f, 16) - 8), Wave(time, 1.3f, 7)))),
    ]);

    /// <summary>
    /// The order matters: the drops come before the cloud, so they start hidden behind its lower
    /// edge and seem to fall out of it. The four stand 24 apart, at -36, -12, 12 and 36.
    /// </summary>
    public static readonly OddballArt NimbusNora = new("NimbusNora", new(Manner.PuffUp, Treat.Drop, 0x6AC8FF), pieces =>
    [
        pieces.Piece(PaintRainbow, time => new(0, 0, 0, 1, 1 + Wave(time, 1.3f, .02f))),
        pieces.Piece(brush => brush.Boots(0xFFD23F)),
        Effects.Group(4, i => pieces.Piece(PaintRaindrop, time =>
        {
            // The offset differs for each drop (.3, .67, 1.04, 1.41), so that they don't fall in
            // step.
            float fall = Loop(time, 1.1f, i * .37f + .3f);
            // Opaque for the first three quarters of the fall, then fading: at .9 the drop is at
            // -0.6 with an alpha of .4, and at 1 it is gone, so the jump back to the top isn't
            // seen.
            return new(-36 + i * 24, -24 + fall * 26, Alpha: MathF.Min(1, (1 - fall) * 4));
        })),
        pieces.Piece(PaintCloudGirl, time => new(0, Wave(time, 2.2f, 1.6f), 0, 1 + Wave(time, 2.2f, .015f), 1),
            pieces.Blink(0, -52, 11, 8.4f, Cloud)),
    ]);

    /// <summary>Rolls a little and looks who is in the way.</summary>
    public static readonly OddballArt SnowballSid = new("SnowballSid", new(Manner.Somersault, Treat.Snowflake, 0xFFFFFF), pieces =>
    [
        pieces.Piece(PaintSnowball, time => new(Wave(time, 1.1f, 5), -46, Wave(time, 1.1f, 8)),
            pieces.Blink(-2, -6, 13, 9, 0xF4FAFF)),
    ]);

    /// <summary>
    /// The puddle is a piece of its own and stays flat while the icicle tilts. The icicle's tip is
    /// drawn at 0, 0, so it sways on that point.
    /// </summary>
    public static readonly OddballArt IcicleIke = new("IcicleIke", new(Manner.Twirl, Treat.Drop, 0x8FDCFF), pieces =>
    [
        pieces.Piece(brush => brush.Solid(Oval(0, 0, 24, 5), 0x6AC0F8, 2, 1)),
        pieces.Piece(PaintIcicle, time => new(0, 0, Wave(time, 2.1f, 4)),
            pieces.Blink(0, -76, 10, 7, Ice),
            pieces.Held(PaintRaisedFinger, 30, -62, 9, 4.2f)),
    ]);

    /// <summary>
    /// Tail and kite use the same term for their height, which keeps the tail's upper end at the
    /// kite's lower tip. Change both or they come apart.
    /// </summary>
    public static readonly OddballArt KiteKate = new("KiteKate", new(Manner.Somersault, Treat.Petal, 0xFFB52E), pieces =>
    [
        pieces.Piece(PaintKiteTail, time => new(0, -34 + Wave(time, 2.3f, 3), Wave(time, 2.9f, 9))),
        pieces.Piece(PaintKite, time => new(Wave(time, 19, .5f), -34 + Wave(time, 2.3f, 3), Wave(time, 1.7f, 5)),
            pieces.Blink(0, -46, 10, 8, Silk)),
    ]);

    private static void PaintSlime(Brush brush)
    {
        brush.Solid("M-46 0 Q-54 -10 -38 -16 C-42 -54 -26 -76 0 -76 C26 -76 42 -54 38 -16 Q54 -10 46 0 Q24 6 0 2 Q-24 6 -46 0Z",
            0x6BE08A, 2.8f, 1.1f);
        foreach ((float x, float y, float r) in ((float, float, float)[])[(-24f, -22f, 4f), (22f, -16f, 5f), (28f, -40f, 3f)])
        {
            brush.Line(Circle(x, y, r), White, 2, .7f);
        }
        brush.Eyes(0, -50, 11, 9, .2f);
        // An eyeglass: the ring is centred on the eye at 11, -50 and has to move with the Eyes
        // call above it.
        brush.Line(Circle(11, -50, 12), Honey, 3);
        brush.Smile(0, -34, 8);
        brush.Solid("M0 -14 L-16 -22 V-6Z M0 -14 L16 -22 V-6Z", 0xE8304E, 2);
        brush.Solid(Circle(0, -14, 5), 0xE8304E, 1.8f);
    }

    private static void PaintTopHat(Brush brush)
    {
        brush.Solid("M-18 -2 L-21 -36 Q0 -42 21 -36 L18 -2Z", 0x3A2A68, 2.6f, .9f);
        brush.Solid("M-19 -12 Q0 -7 19 -12 L18 -3 Q0 2 -18 -3Z", 0xE8304E, 1.8f);
        brush.Solid(Oval(0, 0, 30, 6), 0x3A2A68, 2.4f, .9f);
    }

    private static void PaintRainbow(Brush brush)
    {
        uint[] bands = { 0xFF5A6B, 0xFFB04A, 0xFFE95A, 0x7EE07A, 0x5AB8FF, 0xB78AFF };
        // The radii run 62, 56, 50, 44, 38, 32. A stroke of 6.4 on steps of 6 lets neighbours
        // overlap by .4, which closes the seams. The count has to fit the length of bands, and
        // whole radii keep decimal commas out of the path text.
        for (int i = 0; i < 6; i++)
        {
            float r = 62 - i * 6;
            brush.Line($"M{-r} -44 A{r} {r} 0 0 1 {r} -44", bands[i], 6.4f);
        }
    }

    private static void PaintCloudGirl(Brush brush)
    {
        brush.Solid("M-40 -24 C-62 -26 -60 -54 -42 -54 C-44 -80 -14 -88 -4 -74 C8 -92 40 -82 38 -56 C60 -56 62 -28 40 -24 Q0 -16 -40 -24Z",
            Cloud, 2.8f, .3f, .6f);
        brush.Eyes(0, -52, 11, 8.4f);
        brush.Lashes(0, -52, 11, 8.4f);
        brush.Blush(0, -40, 20);
        brush.Smile(0, -42, 8);
        brush.Solid("M18 -78 L4 -88 V-70Z M18 -78 L34 -88 V-70Z", 0xFF6BB0, 2, .9f);
        brush.Solid(Circle(19, -78, 5), 0xFF6BB0, 1.8f);
    }

    private static void PaintRaindrop(Brush brush) => brush.Solid("M0 -5 q-6 9 0 11 q6 -2 0 -11Z", 0x6AC8FF, 1.6f, 1);

    /// <summary>
    /// Drawn around the middle of the ball, so that a turn rolls it in place; the piece lifts it by
    /// 46 for a radius of 44. What sticks out is painted first, with its origin inside the ball
    /// (28, -24 is about 37 from the middle), so the ball hides the inner ends.
    /// </summary>
    private static void PaintSnowball(Brush brush)
    {
        brush.At(28, -24, () =>
        {
            brush.Solid(Block(-5, -46, 10, 54, 5), 0xF0414E, 2.4f, .9f);
            brush.Line("M0 -40 V-14", 0xFFE95A, 2.6f);
        }, 1, 42);
        brush.At(-28, -28, () =>
        {
            brush.Solid("M-3 0 V-14 H3 V0Z", 0x8A5638, 2);
            brush.Solid("M0 -42 L15 -12 H-15Z", 0x3FA86A, 2.4f, .9f);
        }, 1, -40);
        brush.At(36, 20, () => brush.Solid("M-6 -6 H6 V14 Q20 14 18 24 H-6Z", 0x8A5638, 2.4f, .8f), 1, -70);
        brush.Solid(Circle(0, 0, 44), 0xF4FAFF, 2.8f, .4f, .6f);
        brush.Line("M-30 -20 A36 36 0 0 1 -8 -36 M30 20 A36 36 0 0 1 4 36", 0xA8CCF0, 3.4f);
        brush.Solid("M-38 16 L-54 22 L-37 25Z", 0xFF8A2E, 2, .9f);
        brush.Eyes(-2, -6, 13, 9, .4f);
        brush.Brows(-2, -20, 13, 3);
        brush.Flat("M-18 10 Q0 18 18 8 Q12 28 -2 27 Q-14 26 -18 10Z", 0x4A2A68);
        brush.Flat("M-14 12.5 Q0 18 14 11 L12 15 Q0 21 -12 17Z", White);
    }

    private static void PaintIcicle(Brush brush)
    {
        brush.Solid("M-37 -96 L-30 -40 L-20 -72Z M37 -96 L32 -34 L18 -72Z", 0x6AC0F8, 2.4f, 1);
        brush.Solid("M-28 -98 C-28 -60 -12 -30 0 0 C12 -30 28 -60 28 -98Z", Ice, 2.8f, 1);
        brush.Line("M-17 -78 Q-14 -56 -6 -38", White, 4, .8f);
        // Painted after the body, so that the snow covers its straight upper edge at -98.
        brush.Solid("M-42 -94 C-48 -112 -26 -118 -18 -110 C-10 -122 12 -122 18 -110 C30 -118 48 -110 42 -94 Q34 -84 26 -92 Q18 -82 8 -92 "
            + "Q0 -84 -8 -92 Q-18 -82 -26 -92 Q-34 -84 -42 -94Z", 0xFDFEFF, 2.6f, .3f);
        brush.Eyes(0, -76, 10, 7, .2f);
        brush.Line(Circle(-10, -76, 10), 0x4A3F80, 2.6f);
        brush.Line(Circle(10, -76, 10), 0x4A3F80, 2.6f);
        brush.Line("M-5 -57 H6", 0x2A4A80, 3.2f);
    }

    private static void PaintRaisedFinger(Brush brush)
    {
        brush.Tube("M-14 6 Q0 10 4 0", Ice, 6, 4);
        brush.Tube("M5 -4 V-18", Ice, 5, 4);
        // Comes last to hide the joint: one tube ends at 4, 0 and the other starts at 5, -4, both
        // under this disc.
        brush.Solid(Circle(4, -1, 7.5f), Ice, 2.2f, 1);
    }

    private static void PaintKiteTail(Brush brush)
    {
        // The same path twice: the wide dark stroke shows 1.1 on either side of the pale one as an
        // outline.
        brush.Line("M0 0 C18 8 -14 18 2 32", Outline, 4.4f);
        brush.Line("M0 0 C18 8 -14 18 2 32", 0xFFF4E4, 2.2f);
        // The middles of the bows are typed in and not taken from the curve, so a new curve needs
        // new points.
        foreach ((float x, float y, uint colour) in ((float, float, uint)[])[(6, 10, 0xFFD23F), (-3, 21, 0x58D8E8), (2, 33, 0x8FE04A)])
        {
            brush.Solid($"M{x} {y} l-12 -6 v12Z M{x} {y} l12 -6 v12Z", colour, 2, .9f);
        }
    }

    private static void PaintKite(Brush brush)
    {
        Shape kite = "M0 -98 L46 -50 L0 4 L-46 -50Z";
        brush.Solid(kite, Silk, 3, .8f);
        // Two opposite quarters are recoloured within the kite. Reshade has to follow them,
        // because flat paint covers the shading that Solid laid down.
        brush.Inside(kite, () =>
        {
            brush.Flat("M0 -98 L46 -50 H0Z", 0xFFB52E);
            brush.Flat("M0 4 L-46 -50 H0Z", 0xFFB52E);
            brush.Reshade(kite, 4);
        });
        brush.Line("M0 -96 V2 M-44 -50 H44", 0x8A3048, 2.4f);
        // Drawn again because the coloured quarters reach the edge and cover the inner half of the
        // first outline.
        brush.Line(kite, 0x6A1A40, 3);
        brush.Eyes(0, -46, 11, 9);
        brush.Flat(Circle(-11, -46, 2), White);
        brush.Brows(0, -61, 11, -3.5f);
        brush.Solid("M-12 -28 Q0 -34 12 -28 L10 -20 Q0 -24 -10 -20Z", White, 2.2f, 0);
        brush.Line("M-5 -30 V-22 M0 -31 V-23 M5 -30 V-22", 0x6A1A40, 1.6f);
    }
}
