/*
 * Defines five figures with fur or blubber, each a static OddballArt made of a name, its traits
 * and a function that returns its moving pieces. That function hands Paint methods to
 * OddballPieces together with a motion. Pieces nested in another move along with it, and a piece
 * later in the list lies over an earlier one. The Paint methods draw around their own 0, 0, the
 * point a piece turns about, so shifting a drawing there also shifts its pivot.
 */
namespace BrakmorTolvin.Art;

/// <summary>Everybody with fur, or with blubber.</summary>
internal static class Beasts
{
    private const uint Walrus = 0xC08A9A;
    private const uint Soot = 0x5C5480;
    private const uint Boar = 0x6F7FF0;

    /// <summary>
    /// The paws belong to the turntables, so their y of -8 is -24 in the figure, and 27 to either
    /// side keeps them over the records. The left paw scratches at the rate of the mole's
    /// stretching, 9, the right one at half that.
    /// </summary>
    public static readonly OddballArt DJMole = new("DJMole", new(Manner.Hop, Treat.Note, 0x8FFF9A), pieces =>
    [
        pieces.Piece(PaintMole, time => new(0, 0, Wave(time, 4.5f, 3), 1, 1 + Wave(time, 9, .02f))),
        pieces.Piece(PaintTurntables, time => new(0, -16, Wave(time, 9, .8f)),
            pieces.Piece(PaintMolePaw, time => new(-27 + Wave(time, 9, 4), -8)),
            pieces.Piece(PaintMolePaw, time => new(27 + Wave(time, 4.5f, 5), -8))),
    ]);

    /// <summary>
    /// Blink repeats the place and size given to brush.Eyes in PaintYeti, and its colour is that of
    /// the face. Change them together, or the lids miss the eyes or show as patches.
    /// </summary>
    public static readonly OddballArt YetiBetty = new("YetiBetty", new(Manner.Twirl, Treat.Bubble, 0xFFB0DC), pieces =>
    [
        pieces.Body(PaintYeti,
            pieces.Blink(0, -66, 10, 7.6f, 0x8FC0F8),
            pieces.Held(PaintHairdryer, 50, -34, 12, 5)),
    ]);

    /// <summary>
    /// The tail comes first and stays behind the body, the hankie last and in front. The tears hang
    /// on the walrus, so they are squeezed along with each sob; their starts lie half a loop apart,
    /// which makes the eyes weep in turn.
    /// </summary>
    public static readonly OddballArt WandaWalrus = new("WandaWalrus", new(Manner.Tremble, Treat.Drop, 0x7FD8FF), pieces =>
    [
        pieces.Held(PaintWalrusTail, 24, -14, 7, 1.9f),
        pieces.Piece(PaintWalrus, Sob,
            Tear(pieces, -24, 0),
            Tear(pieces, 14, .5f)),
        pieces.Held(PaintHankie, -40, -42, 10, 2.6f),
    ]);

    /// <summary>
    /// The lids are in the white of the rubbed patches and not in Soot, because that is what
    /// surrounds the eyes.
    /// </summary>
    public static readonly OddballArt SootySue = new("SootySue", new(Manner.Tremble, Treat.Crumb, 0x5C5480), pieces =>
    [
        pieces.Held(PaintCatTail, 22, -12, 10, 1.7f),
        pieces.Body(PaintSootyCat,
            pieces.Blink(0, -62, 12, 8, 0xFDFAFF)),
        pieces.Held(PaintChimneyBrush, -36, -26, 5, 1.7f),
        Effects.Group(3, i => Lights.Puff(0x3A3258, time =>
        {
            // The three puffs run a third of a loop apart. At rise .5 a puff is at y -20 and .8 in
            // size. Swell takes the opacity down towards both ends, so the jump back to -8 is not
            // seen.
            float rise = Loop(time, 2.6f, i / 3f);
            return Stance.Sized(-20 + i * 22, -8 - rise * 24, .5f + rise * .6f, 0, .6f * Swell(rise));
        })),
    ]);

    /// <summary>
    /// The ribbons stand behind the body, the last one nearest. The jaw drops from -24 to -21 at
    /// most; MathF.Abs opens it on both halves of the quick wave, and the factor of 0 or 1 keeps it
    /// shut while the slow wave is at -.4 or below, so the boar talks in bursts.
    /// </summary>
    public static readonly OddballArt AuroraBore = new("AuroraBore", new(Manner.Swagger, Treat.Star, 0x5CF0A0), pieces =>
    [
        Ribbon(pieces, 44, 0xC07BFF, 0),
        Ribbon(pieces, 24, 0x4FD8F8, 1),
        Ribbon(pieces, 2, 0x5CF0A0, 2),
        pieces.Body(PaintBoar,
            pieces.Piece(PaintBoarJaw, time => new(-27, -24 + MathF.Abs(Wave(time, 6, 3)) * (Wave(time, .8f, 1, 1) > -.4f ? 1 : 0), 0))),
    ]);

    /// <summary>
    /// The quick tremor of .018 is multiplied by a slow wave cut off at 0: she shakes while that
    /// wave is positive and stands still in between.
    /// </summary>
    private static Stance Sob(double time) => new(0, 0, 0, 1, 1 + Wave(time, 9, .018f) * MathF.Max(0, Wave(time, 1.3f)));

    private static Joint Tear(OddballPieces pieces, float x, float start) => pieces.Piece(
        brush => brush.Solid("M0 -6 C7 3 6 9 0 9 C-6 9 -7 3 0 -6Z", 0x7FD8FF, 1.6f, 1),
        time =>
        {
            // At fall .5 the tear from x -24 is at -27, -55: it drifts evenly away from the middle
            // and drops ever faster. It grows to full size in the first quarter and fades over the
            // last fifth, so no jump shows when the loop starts again.
            float fall = Loop(time, 1.5f, start + .25f);
            return Stance.Sized(x + MathF.Sign(x) * fall * 6, -66 + fall * fall * 44, MathF.Min(1, fall * 4), 0,
                MathF.Min(1, (1 - fall) * 5));
        });

    /// <summary>
    /// The number shifts the phase, so the ribbons sway one after another, and fans them out: 0, 1
    /// and 2 lean 6, 2 and -2 degrees at rest.
    /// </summary>
    private static Joint Ribbon(OddballPieces pieces, float x, uint colour, int number) => pieces.Piece(
        brush =>
        {
            Shape ribbon = "M-19 6 C-28 -22 -8 -34 -14 -58 C-16 -70 -8 -80 4 -86 C2 -70 24 -58 20 -36 C18 -22 14 -12 21 6Z";
            brush.Fade(ribbon, -80, 4, Light(colour, .5f), colour, Dark(colour, .3f));
            brush.Line("M-8 0 C-12 -22 0 -34 -3 -62 M7 0 C4 -18 14 -32 8 -50", White, 3, .45f);
            brush.Line(ribbon, Dark(colour, .6f), 2.4f);
        },
        time => new(x, -38, Wave(time, 1.4f, 5, number * 1.3f) + number * -4 + 6, 1, 1 + Wave(time, 2, .06f, number)));

    private static void PaintMole(Brush brush)
    {
        brush.Solid("M-34 0 C-40 -50 -28 -92 0 -92 C28 -92 40 -50 34 0Z", 0x6A5A98, 2.8f, .7f);
        brush.Solid(Oval(0, -58, 17, 13), 0xFFC0B0, 2);
        brush.Solid(Oval(0, -64, 7.4f, 5.6f), 0xFF5A7A, 1.8f, 1.2f);
        brush.Solid(Block(-25, -82, 22, 13, 6), 0x241640, 2, 1.2f);
        brush.Solid(Block(3, -82, 22, 13, 6), 0x241640, 2, 1.2f);
        brush.Line("M-4 -77 H4", 0x241640, 3);
        brush.Solid(Block(-5, -52, 10, 8, 2), White, 1.6f);
        brush.Line("M-33 -68 C-34 -112 34 -112 33 -68", Outline, 9);
        brush.Line("M-33 -68 C-34 -112 34 -112 33 -68", 0xFFC52E, 5.4f);
        brush.Solid(Block(-43, -80, 15, 26, 7), 0xFFC52E, 2.2f, .9f);
        brush.Solid(Block(28, -80, 15, 26, 7), 0xFFC52E, 2.2f, .9f);
    }

    private static void PaintTurntables(Brush brush)
    {
        brush.Solid(Block(-50, -10, 100, 28, 6), 0x3A3468, 2.6f, .8f);
        foreach (int side in Faces.Sides)
        {
            brush.Solid(Oval(side * 27, 0, 17, 6.4f), 0x1A1440, 2);
            // The u suffix is needed: without it the conditional is an int, which does not turn
            // into a uint colour by itself.
            brush.Solid(Oval(side * 27, 0, 6, 2.6f), side < 0 ? 0xFF7AD0u : 0x58E8F8u, 1.2f);
        }
        for (int i = 0; i < 4; i++)
        {
            brush.Line($"M{-6 + i * 4} {10 - i % 2 * 5} V14", 0x8FFF9A, 2.6f);
        }
    }

    private static void PaintMolePaw(Brush brush) => brush.Solid(Oval(0, 0, 9, 7), 0xFFC0B0, 2);

    private static void PaintYeti(Brush brush)
    {
        brush.Solid(Oval(-16, -4, 15, 8), 0x8FB8F0, 2.4f);
        brush.Solid(Oval(16, -4, 15, 8), 0x8FB8F0, 2.4f);
        Shape fur = Oval(0, -54, 38, 42);
        for (int i = 0; i < 16; i++)
        {
            // 16 steps of .393 make one full turn. With merges the tufts into the oval, so a
            // single outline runs round the whole fur and not round each circle.
            fur = fur.With(Circle(MathF.Cos(i * .393f) * 36, -54 + MathF.Sin(i * .393f) * 41, 11));
        }
        brush.Solid(fur, 0xF4FAFF, 2.8f, .4f, .6f);
        brush.Solid("M-26 -62 C-26 -90 26 -90 26 -62 C26 -38 -26 -38 -26 -62Z", 0x8FC0F8, 2.2f);
        brush.Eyes(0, -66, 10, 7.6f);
        brush.Line("M-20 -76 l-5 -4 M20 -76 l5 -4 M-17 -79 l-3 -6 M17 -79 l3 -6", Outline, 2.4f);
        brush.Blush(0, -55, 18);
        brush.Smile(0, -56, 8);
        foreach (int i in (int[])[-1, 0, 1])
        {
            brush.Solid(Block(i * 17 - 8, -112 + Math.Abs(i) * 6, 16, 12, 6), 0xFF7AB0, 2, .9f);
        }
    }

    private static void PaintHairdryer(Brush brush)
    {
        brush.Solid(Block(-5, -2, 11, 24, 4), 0xFF5A8A, 2);
        brush.Solid("M12 -17 H-10 L-28 -10 V-2 L-8 2 H8 Q18 -6 12 -17Z", 0xFF5A8A, 2.4f, 1);
        brush.Line("M-34 -10 l-10 -3 M-34 -5 h-12 M-34 0 l-10 3", 0xFFE0A0, 3);
        brush.Solid(Circle(0, 10, 9), 0xF4FAFF, 2.2f);
    }

    private static void PaintWalrusTail(Brush brush)
    {
        brush.Solid("M-16 12 C4 14 22 4 24 -16 C14 -18 8 -26 10 -34 C20 -34 26 -30 29 -24 C32 -32 40 -34 46 -32 C46 -22 40 -16 34 -14 "
            + "C34 8 16 22 -16 16Z", Walrus, 2.6f, .8f);
    }

    private static void PaintWalrus(Brush brush)
    {
        brush.Solid("M-40 0 C-50 -34 -44 -98 -4 -98 C32 -98 38 -60 42 -34 C46 -14 46 0 34 2 Q0 8 -40 0Z", Walrus, 2.8f, .8f);
        brush.Solid("M-24 0 C-40 -4 -46 6 -54 -2 C-52 -14 -36 -18 -22 -14Z", Dark(Walrus, .1f), 2.4f, .8f);
        brush.Solid("M14 -2 C24 -14 40 -12 46 -2 C40 6 24 6 14 -2Z", Dark(Walrus, .1f), 2.4f, .8f);
        brush.Eyes(-5, -72, 13, 8);
        // Water in the eyes: the ovals sit at -5 - 13 and -5 + 13, the centres that Eyes is given.
        brush.Flat(Oval(-18, -66, 7, 3.4f), 0xA8E8FF, .95f);
        brush.Flat(Oval(8, -66, 7, 3.4f), 0xA8E8FF, .95f);
        brush.Brows(-5, -87, 14, -3, 0x6A3048);
        brush.Solid("M-15 -46 L-17 -18 Q-12 -12 -8 -20 L-6 -46Z M6 -46 L8 -18 Q3 -12 -1 -20 L-3 -46Z", 0xFFFBEA, 2.2f, .7f);
        brush.Solid(Oval(-14, -50, 13, 11), 0xFFD8D0, 2.2f, .6f);
        brush.Solid(Oval(5, -50, 13, 11), 0xFFD8D0, 2.2f, .6f);
        brush.Solid(Oval(-5, -59, 7, 5), 0x6A3048, 1.8f, 1);
        foreach ((float x, float y) in ((float, float)[])[(-19, -51), (-13, -47), (5, -47), (11, -51)])
        {
            brush.Flat(Circle(x, y, 1.6f), 0x8A5060);
        }
        brush.Solid("M10 -96 L-4 -108 V-88Z M10 -96 L26 -108 V-88Z", 0x58C8F0, 2.2f, .9f);
        brush.Solid(Circle(11, -97, 5), 0x58C8F0, 2);
    }

    private static void PaintHankie(Brush brush)
    {
        brush.Solid("M0 -12 C-12 -18 -22 -12 -26 -4 C-22 0 -24 8 -20 14 C-14 12 -12 20 -6 24 C-2 16 6 18 10 22 C12 12 14 2 8 -8Z",
            0xFDFCFF, 2.4f, .3f);
        brush.Line("M0 -2 Q-8 4 -14 6 M2 2 Q-2 10 -2 15", 0xA8C8F0, 2.4f);
        brush.Solid(Oval(4, -6, 9, 8), Walrus, 2.4f);
    }

    private static void PaintCatTail(Brush brush)
    {
        brush.Tube("M-4 4 C34 8 40 -20 28 -44 C20 -62 36 -72 42 -60", Soot, 11, 4.6f);
        brush.Solid("M23 -56 C20 -74 42 -84 49 -64 C48 -52 38 -52 37 -58 C34 -60 32 -54 34 -48Z", 0xFDFAFF, 2.4f, .4f);
    }

    private static void PaintSootyCat(Brush brush)
    {
        brush.Solid("M-28 -2 C-32 -36 -16 -48 0 -48 C16 -48 32 -36 28 -2 Q0 6 -28 -2Z", Soot, 2.8f, .7f);
        brush.Solid("M-10 -42 Q0 -26 10 -42 Q14 -20 0 -16 Q-14 -20 -10 -42Z", 0xFDFAFF, 1.8f, .4f);
        brush.Solid(Oval(-11, -2, 10, 7), Soot, 2.4f, .9f);
        brush.Solid(Oval(11, -2, 10, 7), 0xFDFAFF, 2.4f, .4f);
        brush.Solid("M-30 -68 L-34 -108 L-10 -92 Q0 -94 10 -92 L34 -108 L30 -68 L46 -60 L32 -52 L38 -42 C20 -32 -20 -32 -38 -42 L-32 -52 "
            + "L-46 -60Z", Soot, 2.8f, .8f);
        brush.Flat("M-28 -82 L-29 -98 L-18 -89Z M28 -82 L29 -98 L18 -89Z", 0xFF9AB8);
        // Where she rubbed her eyes, she is still white.
        brush.Solid("M-27 -62 C-28 -78 -6 -80 0 -70 C6 -80 28 -78 27 -62 C26 -48 8 -46 0 -54 C-8 -46 -26 -48 -27 -62Z",
            0xFDFAFF, 1.6f, .4f);
        brush.Eyes(0, -62, 12, 8, -.3f);
        brush.Brows(0, -82, 13, 3, 0x2A2040);
        brush.Solid("M-5 -52 H5 L0 -46Z", 0xFF7A9A, 1.6f, 1);
        brush.Line("M-7 -40 Q0 -45 7 -40", 0xFDFAFF, 2.8f);
        brush.Line("M-24 -46 L-44 -46 M24 -46 L44 -46 M-24 -42 L-40 -36 M24 -42 L40 -36", 0xD8D0F0, 1.8f);
    }

    private static void PaintChimneyBrush(Brush brush)
    {
        brush.Tube("M0 26 V-52", 0xD9975A, 4, 3.4f);
        // The dark strokes get a loop of their own. In one shared loop the dark edge of each
        // bristle would cut into the light core of the one before it, near the hub.
        for (int i = 0; i < 12; i++)
        {
            brush.At(0, -62, () => brush.Line("M0 0 V-19", Outline, 5), 1, i * 30);
        }
        for (int i = 0; i < 12; i++)
        {
            brush.At(0, -62, () => brush.Line("M0 0 V-18", 0x8A7AB8, 2.4f), 1, i * 30);
        }
        brush.Solid(Circle(0, -62, 6), 0xF0414E, 2, 1);
        brush.Solid(Circle(1, 0, 7), Soot, 2.2f, .9f);
    }

    private static void PaintBoar(Brush brush)
    {
        brush.Tube("M50 -38 Q64 -42 60 -53 Q52 -57 53 -48", Boar, 4, 3.4f);
        brush.Solid("M-14 -16 L-12 0 H2 L4 -14Z M28 -16 L30 0 H44 L48 -20Z", Dark(Boar, .3f), 2.4f);
        brush.Solid("M-26 -28 C-24 -56 4 -62 26 -58 C52 -54 60 -34 48 -14 L46 0 H30 L28 -10 H10 L8 0 H-8 L-10 -12 Q-22 -16 -26 -28Z",
            Boar, 2.8f, .9f);
        brush.Flat("M-7 -5 H8.5 L8 -1 H-7.5Z M29.5 -5 H46.5 L46 -1 H30Z", 0x2E2468);
        brush.Solid("M-48 -58 L-60 -82 L-34 -74Z M-8 -60 L6 -82 L-20 -74Z", Boar, 2.4f, .9f);
        brush.Flat("M-48 -64 L-54 -76 L-40 -72Z M-8 -64 L-1 -76 L-15 -72Z", 0xFF9AC8);
        brush.Solid(Oval(-27, -46, 30, 31), Light(Boar, .25f), 2.8f, .9f);
        brush.Eyes(-27, -56, 11, 7.5f);
        // This figure has no Blink; the drooping lids are part of the drawing. Their colour must
        // stay that of the head, Light(Boar, .25f).
        brush.HeavyLids(-27, -57, 11, 7.5f, Light(Boar, .25f));
        brush.Solid("M-38 -74 Q-34 -90 -26 -84 Q-18 -92 -14 -74 Q-26 -80 -38 -74Z", 0x5CF0A0, 2.2f, 1);
    }

    private static void PaintBoarJaw(Brush brush)
    {
        brush.Solid(Oval(0, 0, 13, 8), 0x5A1A48, 2.4f, 0);
        brush.Flat(Oval(0, 3, 8, 4), 0xFF7A9A);
        brush.Solid("M-17 0 Q-22 -10 -16 -16 Q-10 -8 -11 0Z M17 0 Q22 -10 16 -16 Q10 -8 11 0Z", 0xFFFBEA, 1.8f, .8f);
        // Covers the mouth down to -2, so that its lower part shows. The snout belongs to this
        // piece and moves with the jaw.
        brush.Solid(Oval(0, -13, 17, 11), 0xFF9AC8, 2.4f, 1);
        brush.Flat(Oval(-6, -13, 3, 4.4f), 0x8A2A68);
        brush.Flat(Oval(6, -13, 3, 4.4f), 0x8A2A68);
    }
}
