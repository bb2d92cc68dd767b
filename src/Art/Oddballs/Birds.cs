/*
 * Builds five bird figures out of drawings and motions. Each OddballArt field pairs its traits
 * with a function that joins Paint methods into a figure; a piece that moves gets a function of
 * time, one that stands still plain numbers or nothing. The Paint methods draw the eyes and Blink
 * closes them, with the same coordinates in both places; owl and woodpecker do without Blink. Some
 * drawings meet across methods at fixed points, such as beak and flower, so a shift in one calls
 * for a shift in its partner.
 */
namespace BrakmorTolvin.Art;

/// <summary>Everybody with feathers, hatched or nearly.</summary>
internal static class Birds
{
    private const uint Chick = 0xFFE14D;
    private const uint Olive = 0xA3AC3C;
    private const uint Hummingbird = 0x2FC4A8;

    public static readonly OddballArt PigeonBoss = new("PigeonBoss", new(Manner.Bow, Treat.Paper, 0xFDFAFF), pieces =>
    [
        pieces.Body(PaintPigeon,
            pieces.Blink(0, -88, 10, 7.4f, 0x9AA8D8),
            pieces.Held(PaintBriefcase, 34, -32, 9)),
    ]);

    /// <summary>
    /// The lid rests at -66 until its wave of 40 passes 28. At the crest it has sunk by 12 to -54,
    /// and its lowest teeth, 7 above its origin, are at -61, over the eyes at -64.
    /// </summary>
    public static readonly OddballArt HalfEgg = new("HalfEgg", new(Manner.Hop, Treat.Feather, 0xFFE14D), pieces =>
    [
        pieces.Body(PaintEgg,
            pieces.Blink(0, -64, 9, 7, Chick),
            // Now and then it closes the lid again.
            pieces.Piece(PaintEggLid, time => new(0, -66 + MathF.Max(0, Wave(time, .9f, 40) - 28), Wave(time, 3, 7)))),
    ]);

    /// <summary>
    /// The sine of a wave of 1.5 flattens the peaks, so the head lingers near 16 degrees on either
    /// side instead of swinging evenly. The popcorn is listed after the head and before the bucket:
    /// it rises from behind the rim and passes in front of the face.
    /// </summary>
    public static readonly OddballArt OliveOwl = new("OliveOwl", new(Manner.Swagger, Treat.Crumb, 0xFFF6C8), pieces =>
    [
        pieces.Body(PaintOwlBody,
            pieces.Piece(PaintOwlHead, time => new(0, -62, MathF.Sin(Wave(time, .9f, 1.5f)) * 16)),
            pieces.Piece(PaintPopcorn, time =>
            {
                // The popcorn climbs from -36 to -62 and falls back, and its opacity follows the
                // height, so it vanishes behind the bucket. The angle is cut to one turn while
                // still a double, because a float loses fine steps as time grows.
                float jump = Swell(Loop(time, 1.6f));
                return new(-8, -36 - jump * 26, (float)(time * 160 % 360), Alpha: jump);
            }),
            pieces.Piece(PaintPopcornBucket, 0, -8)),
    ]);

    /// <summary>
    /// The flower stands still while the bird sways. The wing comes before the bird and beats
    /// behind it, between -28 and 12 degrees. An eye distance of 0 puts the lids on the one eye
    /// seen from the side.
    /// </summary>
    public static readonly OddballArt NectarNed = new("NectarNed", new(Manner.Somersault, Treat.Petal, 0xFF5AA0), pieces =>
    [
        pieces.Piece(PaintFlowerBar),
        pieces.Piece(PaintHummingWing, time => new(-18, -50, -8 + Wave(time, 26, 20))),
        pieces.Piece(PaintHummingbird, time => new(0, 0, Wave(time, 1.9f, 2), 1 + Wave(time, 1.9f, .02f), 1),
            pieces.Blink(-1, -86, 0, 8, Hummingbird)),
    ]);

    /// <summary>
    /// The beak tip, -40 in the drawing, comes to x -30, right by the trunk's edge at -46 + 14 =
    /// -32. A positive angle leans the bird away, so angle 0 is the moment of contact.
    /// </summary>
    public static readonly OddballArt WoodyWrench = new("WoodyWrench", new(Manner.Tremble, Treat.Crumb, 0xC9803F), pieces =>
    [
        pieces.Piece(PaintTrunk, -46),
        pieces.Piece(PaintWoodpecker, time => new(10, -8, Knock(time)),
            pieces.Held(PaintWrench, 30, -34, 8, 2.2f)),
    ]);

    /// <summary>Leans back, knocks twice and listens.</summary>
    private static float Knock(double time)
    {
        // The beat lasts 2.4 seconds: still until 1.2, a swing until 1.5, a short stop, another
        // swing from 1.6 to 1.9, then still again.
        double beat = time % 2.4;
        // The two swings do not overlap in time, so their sum does not go beyond one lean of 14
        // degrees.
        return beat < 1.2 ? 0 : 14 * (Swell(Rush(beat, 1.2f, 1.5f)) + Swell(Rush(beat, 1.6f, 1.9f)));
    }

    private static void PaintPigeon(Brush brush)
    {
        brush.Tube("M-8 -14 V-2 M8 -14 V-2 M-16 0 H-2 M2 0 H16", 0xFF9A5A, 4, 3.4f);
        brush.Solid("M-28 -20 C-36 -56 -22 -72 0 -72 C22 -72 36 -56 28 -20 Q0 -6 -28 -20Z", 0x4A5A98, 2.6f, .8f);
        brush.Solid("M-11 -70 L0 -30 L11 -70Z", White, 1.8f, .4f);
        brush.Solid("M-4 -64 H4 L6 -42 L0 -34 L-6 -42Z", 0xF0414E, 1.8f);
        brush.Solid(Oval(0, -84, 22, 20), 0x9AA8D8, 2.6f, .8f);
        brush.Flat("M-18 -74 Q0 -62 18 -74 Q10 -66 0 -66 Q-10 -66 -18 -74Z", 0x58D8A8);
        brush.Eyes(0, -88, 10, 7.4f);
        brush.Line("M-20 -99 L-5 -95 M20 -99 L5 -95", 0x2A2A58, 4);
        brush.Solid("M-7 -80 H7 L0 -67Z", 0xFFB52E, 2, .9f);
        brush.Solid(Block(-15, -111, 30, 9, 3), 0x3A3468, 2);
        brush.Solid(Block(-23, -104, 46, 5, 2), 0x3A3468, 1.8f);
    }

    private static void PaintBriefcase(Brush brush)
    {
        brush.Tube("M-8 -6 L2 4", 0x4A5A98, 10, 4);
        brush.Line("M-4 10 Q2 0 8 10", Outline, 5);
        brush.Solid(Block(-15, 9, 34, 24, 4), 0xB9683A, 2.4f, .9f);
        brush.Solid(Block(-2, 16, 8, 7, 2), Honey, 1.6f);
    }

    private static void PaintEgg(Brush brush)
    {
        brush.Tube("M-10 -14 V-2 M10 -14 V-2 M-18 0 H-4 M4 0 H18", 0xFF9A2E, 4.4f, 3.4f);
        // This literal has the value of Chick, which Blink uses for the lids; change both
        // together.
        brush.Solid(Oval(0, -58, 24, 25), 0xFFE14D, 2.4f, .9f);
        brush.Solid("M-22 -50 L-40 -58 L-26 -38Z M22 -50 L40 -58 L26 -38Z", 0xFFE14D, 2);
        // The shell goes over the chick's lower half, so the bird seems to sit inside it.
        brush.Solid("M-32 -42 L-22 -50 L-13 -40 L-3 -50 L8 -40 L18 -50 L32 -42 C34 -20 20 -8 0 -8 C-20 -8 -34 -20 -32 -42Z",
            0xFFF8EC, 2.6f, .5f);
        foreach ((float x, float y) in ((float, float)[])[(-14f, -26f), (6f, -20f), (18f, -32f)])
        {
            brush.Flat(Circle(x, y, 4), 0x6AB0F0);
        }
        brush.Eyes(0, -64, 9, 7);
        brush.Solid("M-6 -57 H6 L0 -49Z", 0xFF8A2E, 1.8f);
        brush.Blush(0, -55, 16);
    }

    private static void PaintEggLid(Brush brush)
    {
        brush.Solid("M-27 -8 C-26 -32 -12 -42 0 -42 C12 -42 26 -32 27 -8 L17 -15 L8 -7 L-2 -15 L-12 -7 L-20 -14Z", 0xFFF8EC, 2.6f, .5f);
        brush.Flat(Circle(-8, -27, 4.6f), 0x6AB0F0);
        brush.Flat(Circle(11, -23, 3.6f), 0x6AB0F0);
    }

    private static void PaintOwlBody(Brush brush)
    {
        brush.Tube("M-12 -6 V0 M12 -6 V0 M-20 1 H-5 M5 1 H20", 0xFF9A2E, 4, 3.4f);
        brush.Solid("M-31 -6 C-42 -44 -30 -68 0 -68 C30 -68 42 -44 31 -6 Q0 2 -31 -6Z", Olive, 2.8f, .8f);
        brush.Solid("M-30 -52 C-52 -44 -50 -20 -38 -10 Q-26 -22 -24 -34Z M30 -52 C52 -44 50 -20 38 -10 Q26 -22 24 -34Z",
            0x7E8A2C, 2.4f, .7f);
    }

    /// <summary>
    /// The head rises from 0, 0 at the neck, the point it tilts about.
    /// </summary>
    private static void PaintOwlHead(Brush brush)
    {
        brush.Solid("M-36 0 C-38 -16 -36 -32 -44 -54 Q-24 -46 -14 -40 Q0 -44 14 -40 Q24 -46 44 -54 C36 -32 38 -16 36 0 "
            + "C30 20 -30 20 -36 0Z", Olive, 2.8f, .8f);
        brush.Flat("M-35 -30 L-38 -46 L-22 -39Z M35 -30 L38 -46 L22 -39Z", 0x7E8A2C);
        brush.Line("M-5 -36 l5 4 l5 -4 M-5 -29 l5 4 l5 -4", 0x7E8A2C, 2.6f);
        brush.Solid(Circle(-14, -12, 15), 0xE8ECB0, 2, .4f);
        brush.Solid(Circle(14, -12, 15), 0xE8ECB0, 2, .4f);
        brush.Eyes(0, -12, 14, 8);
        brush.Line("M-28 -14 L-42 -20 M28 -14 L42 -20", White, 4);
        // The lenses are half transparent and come after the eyes, which stay visible through
        // them.
        brush.Flat(Block(-27, -23, 25, 21, 4), 0xFF3A5A, .5f);
        brush.Flat(Block(2, -23, 25, 21, 4), 0x2AC8FF, .5f);
        // The frames leave a gap from -1 to 1, but each line reaches 2 beyond its block, so the
        // two meet as a bridge over the nose.
        brush.Line(Block(-28, -24, 27, 23, 5), 0xFDFAFF, 4);
        brush.Line(Block(1, -24, 27, 23, 5), 0xFDFAFF, 4);
        brush.Solid("M-6 -4 H6 L0 9Z", 0xFFB52E, 2, .9f);
    }

    private static void PaintPopcorn(Brush brush)
    {
        foreach ((float x, float y) in ((float, float)[])[(-3, -2), (3, -2), (0, 3)])
        {
            brush.Solid(Circle(x, y, 4), 0xFFF6C8, 1.4f, .4f);
        }
    }

    private static void PaintPopcornBucket(Brush brush)
    {
        for (int i = 0; i < 7; i++)
        {
            // Neighbours lie 5.7 apart at two heights, -29 and -34. The bucket is painted
            // afterwards and covers the bottoms of the lower ones.
            brush.Solid(Circle(-17 + i * 5.7f, -29 - i % 2 * 5, 6), 0xFFF6C8, 1.8f, .4f);
        }
        Shape bucket = "M-23 -28 H23 L17 8 H-17Z";
        brush.Solid(bucket, 0xFDF6F0, 2.4f, .4f);
        brush.Inside(bucket, () => brush.Flat("M-22 -28 H-13 L-10 8 H-17Z M-4 -28 H4 L3 8 H-3Z M13 -28 H22 L17 8 H10Z", 0xF0304E));
        // Drawn a second time, because the stripes have covered the inner half of the bucket's
        // first outline.
        brush.Line(bucket, 0x5A2040, 2.4f);
        brush.Solid(Oval(-23, -10, 7, 9), 0x7E8A2C, 2);
        brush.Solid(Oval(23, -10, 7, 9), 0x7E8A2C, 2);
    }

    private static void PaintFlowerBar(Brush brush)
    {
        brush.Tube("M44 0 C58 -20 70 -62 64 -88 Q60 -100 54 -98", 0x3FA84A, 5, 3.6f);
        brush.Solid("M60 -30 C44 -46 36 -38 32 -28 C40 -18 50 -20 60 -30Z", 0x6BD13F, 2.2f, .8f);
        brush.Solid("M64 -102 C54 -110 44 -106 38 -116 Q32 -120 30 -112 Q22 -110 26 -102 Q18 -96 25 -90 Q22 -82 30 -80 Q34 -74 40 -80 "
            + "C46 -86 56 -84 64 -92Z", 0xFF5AA0, 2.6f, 1);
        brush.Solid(Oval(32, -97, 6, 13), 0xFFD84A, 2, .8f);
    }

    private static void PaintHummingWing(Brush brush)
    {
        brush.Solid("M4 6 C-16 4 -42 -6 -48 -28 C-32 -34 -2 -28 8 -8Z", 0xA8F0FF, 2.4f, .8f);
        brush.Line("M0 0 L-34 -21 M0 2 L-24 -6", 0x4AA0C8, 2);
    }

    private static void PaintHummingbird(Brush brush)
    {
        brush.Solid("M-18 -22 L-48 -8 L-40 -4 L-42 2 L-12 -8Z", 0x1F8A9A, 2.4f, .8f);
        brush.Tube("M-6 -6 V0 M10 -6 V0 M-12 1 H0 M4 1 H16", 0xFF9A5A, 3.6f, 3.2f);
        // The beak ends at 33, -96, in the flower's mouth, which PaintFlowerBar puts at 32, -97.
        brush.Tube("M10 -86 Q22 -94 33 -96", 0x5A4A88, 3.6f, 3);
        brush.Solid("M-21 -84 C-22 -108 18 -110 17 -84 C17 -72 38 -62 38 -36 C38 -10 18 -4 2 -4 C-18 -4 -36 -14 -34 -38 "
            + "C-32 -58 -20 -66 -21 -84Z", Hummingbird, 2.8f, .9f);
        brush.Solid("M4 -60 C22 -64 34 -50 33 -34 C32 -16 18 -9 4 -9 C-12 -9 -20 -22 -17 -36 C-14 -50 -8 -58 4 -60Z", 0xFFF0D0, 1.8f, .5f);
        brush.Line("M5 -28 l4 4 M9 -28 l-4 4", 0xC08A60, 2.4f);
        brush.Solid("M-18 -74 C-4 -64 10 -64 17 -78 C20 -64 12 -54 0 -54 C-12 -56 -19 -64 -18 -74Z", 0xE83A8A, 2, .9f);
        brush.Eye(-1, -86, 8, .5f);
        brush.HeavyLids(-1, -87, 0, 8, Hummingbird);
        brush.Flat(Oval(-13, -76, 4.6f, 3), 0xFF8AB0, .8f);
        brush.Solid("M-26 -46 C-14 -46 -6 -40 -4 -32 C-12 -28 -22 -30 -30 -36Z", 0x1FA090, 2.4f, .9f);
    }

    private static void PaintTrunk(Brush brush)
    {
        brush.Solid("M-22 2 Q-12 -10 -13 -40 V-108 Q0 -116 14 -108 V-40 Q14 -10 24 2 Q0 8 -22 2Z", 0xB9733F, 2.8f, .7f);
        brush.Line("M-5 -100 V-76 M-6 -40 V-14 M5 -34 V-8", 0x7A4228, 2.6f);
        brush.Solid(Oval(9, -68, 5, 7), 0x4A2028, 2, 0);
        brush.Solid("M-12 -92 C-30 -106 -30 -88 -26 -84 C-20 -80 -16 -84 -12 -92Z", 0x6BD13F, 2.2f, .8f);
    }

    private static void PaintWoodpecker(Brush brush)
    {
        brush.Solid("M14 -24 L30 6 L16 9 L2 -10Z", 0x3A4A88, 2.4f, .7f);
        brush.Solid("M-14 -56 C6 -72 30 -50 26 -24 C22 -4 2 -2 -8 -10 C-20 -22 -20 -44 -14 -56Z", 0x4A5CB0, 2.8f, .8f);
        brush.Solid("M-15 -50 C-2 -46 2 -26 -6 -12 C-20 -22 -20 -40 -15 -50Z", 0xFDF6F0, 1.8f, .4f);
        brush.Tube("M-10 -22 L-27 -26 M-6 -12 L-24 -12 M-27 -32 V-21 M-24 -18 V-7", 0xFF9A5A, 4, 3.2f);
        brush.Solid("M8 -86 C16 -102 34 -106 42 -100 C36 -94 38 -90 44 -86 C34 -86 32 -80 36 -74 C26 -74 14 -70 8 -66Z", 0xF0304E, 2.4f, 1);
        brush.Solid("M-20 -75 L-40 -69 L-20 -62Z", 0xFFC52E, 2.4f, 1);
        // The head comes after beak and crest and hides where they are joined.
        brush.Solid(Circle(-4, -70, 20), 0xF0304E, 2.8f, .9f);
        brush.Solid(Oval(-8, -66, 13, 11), 0xFDF6F0, 1.6f, .4f);
        brush.Eye(-8, -70, 7.5f, -.5f);
        brush.Solid("M-24 -80 C-24 -102 14 -102 15 -80Z", 0xFFC52E, 2.4f, 1);
        // The yellow brim is 3 wide on a dark one of 6.5, which leaves an outline of 1.75 above
        // and below.
        brush.Line("M-29 -80 H18", Outline, 6.5f);
        brush.Line("M-29 -80 H18", 0xFFD95A, 3);
    }

    private static void PaintWrench(Brush brush)
    {
        brush.Tube("M0 4 V-22", 0xC6D2F0, 6, 4);
        brush.Solid("M-11 -40 L-4 -36 V-28 H4 V-36 L11 -40 C16 -28 8 -18 0 -18 C-8 -18 -16 -28 -11 -40Z", 0xDCE6FA, 2.4f, .9f);
        brush.Solid(Oval(-3, 2, 10, 7), 0x3A4A98, 2.2f);
    }
}
