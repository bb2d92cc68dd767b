/*
 * Builds three sea creatures as OddballArt values, each from a function that lists its joints from
 * back to front. The Paint methods draw shapes around a local origin, and the time functions
 * place, turn and scale them. Blow and Spark hold the timing of the gum bubble and the flashes;
 * both derive it from time alone, so nothing is remembered between frames. Pivots matter here:
 * several drawings are laid out so that scaling or turning starts at a mouth, a root or a centre.
 */
namespace BrakmorTolvin.Art;

/// <summary>Who has fins, and opinions.</summary>
internal static class Fish
{
    private const uint Puffer = 0xC45AF0;
    private const uint Spikes = 0x4FE8E0;
    private const uint Goldfish = 0xFF8A3A;
    private const uint Gum = 0xFF8AD0;
    /// <summary>
    /// Also the lid colour for Blink in VoltaEel, which has to match the head.
    /// </summary>
    private const uint Eel = 0x3FB8E8;

    /// <summary>Grows with every lost life.</summary>
    public static readonly OddballArt PixelPuffer = new("PixelPuffer", new(Manner.PuffUp, Treat.Heart, 0xF0304E), pieces =>
    [
        pieces.Piece(PaintPuffer, time =>
        {
            // The lower half of the wave is cut off, so spells of calm alternate with fits of
            // rage.
            float rage = MathF.Max(0, Wave(time, 1.9f));
            // Rage drives both the size and the reach of the shaking: at 0 the fish is still and
            // of normal size, at 1 it is 1.07 times as large and shakes by 1.4. PaintPuffer draws
            // around 0, 0, so it swells from its centre.
            return Stance.Sized(0, -48, 1 + rage * .07f, Wave(time, 38, rage * 1.4f));
        }),
        pieces.Piece(PaintGamepad, time => new(0, -14 + Wave(time, 17, .6f), Wave(time, 5, 4))),
    ]);

    /// <summary>The bubble grows until it bursts, and she starts the next sentence.</summary>
    public static readonly OddballArt BubbleBarb = new("BubbleBarb", new(Manner.Hop, Treat.Bubble, 0xFF8AD0), pieces =>
    [
        pieces.Piece(PaintGoldfish, time => new(0, 0, Wave(time, 2.1f, 3)),
            pieces.Held(PaintSideFin, 28, -42, 16, 4.2f),
            pieces.Piece(PaintGum, time => Stance.Sized(-14, -52, Blow(time)))),
    ]);

    /// <summary>
    /// Glow and sparks are not nested in the eel, so they hold their place while she sways. The
    /// right fin is the left one mirrored by the -1; its swing repeats speed 3.4 with -14 for 14,
    /// so both beat symmetrically. They sit at -18 and 22, each 20 from the head's middle at x 2.
    /// </summary>
    public static readonly OddballArt VoltaEel = new("VoltaEel", new(Manner.Tremble, Treat.Spark, 0xFFE94A), pieces =>
    [
        Lights.Glow(2, -106, 30, 30, 0xFFF08A, time => .6f + Wave(time, 23, .12f)),
        pieces.Piece(PaintEel, time => new(0, 0, Wave(time, 1.7f, 3)),
            pieces.Blink(2, -70, 9.5f, 7.5f, Eel),
            pieces.Held(PaintEelFin, -18, -56, 14, 3.4f),
            pieces.Piece(PaintEelFin, time => new(22, -56, Wave(time, 3.4f, -14), -1))),
        Spark(pieces, -46, -84, 0),
        Spark(pieces, 50, -92, .5f),
    ]);

    /// <summary>
    /// Gives the size of the gum bubble. The square root makes it grow fast at first and then ever
    /// slower: breath 0 gives .25, .225 gives .25 + .8 * .5 = .65, and just before .9 it nears
    /// 1.05. For the last tenth of the cycle the size is 0, the burst.
    /// </summary>
    private static float Blow(double time)
    {
        float breath = Loop(time, 3.6f, .8f);
        return breath < .9f ? .25f + .8f * MathF.Sqrt(breath / .9f) : 0;
    }

    /// <summary>
    /// A flash is shown for .55 of its cycle and otherwise has opacity 0. VoltaEel starts its two
    /// flashes half a cycle apart, so they overlap by .05 at each change and there is no moment
    /// without one.
    /// </summary>
    private static Joint Spark(OddballPieces pieces, float x, float y, float start) => pieces.Piece(
        brush => brush.Solid("M4 -15 L-9 2 H-1 L-5 15 L9 -3 H1Z", 0xFFE94A, 2, 1),
        time => Stance.Sized(x, y, 1, Wave(time, 20, 8), Loop(time, 1.1f, start + .1f) < .55f ? 1 : 0));

    private static void PaintPuffer(Brush brush)
    {
        for (int i = 0; i < 12; i++)
        {
            // Twelve spikes at steps of 30 degrees close the circle. Each is two blocks that
            // overlap between -48 and -45, and the body painted afterwards covers the inner ends.
            brush.At(0, 0, () =>
            {
                brush.Solid(Block(-7, -48, 14, 16, 1), Spikes, 2.2f, .9f);
                brush.Solid(Block(-3.5f, -55, 7, 10, 1), Spikes, 2, .9f);
            }, 1, i * 30);
        }
        // The outline climbs in steps, as on an old screen.
        Shape body = "M-16 -40 H16 V-34 H28 V-26 H35 V-15 H40 V15 H35 V26 H28 V34 H16 V40 H-16 V34 H-28 V26 H-35 V15 H-40 V-15 H-35 V-26 "
            + "H-28 V-34 H-16Z";
        brush.Solid(body, Puffer, 2.8f, .9f);
        brush.Flat("M-22 18 H22 V28 H14 V34 H-14 V28 H-22Z", 0xFFD8FF);
        foreach (int side in Faces.Sides)
        {
            brush.Solid(Block(side * 15 - 9, -19, 18, 18, 2), White, 2.4f, 0, .2f);
            // The pupils are set at 13 while the whites are centred on 15, which draws both
            // towards the middle for a cross-eyed stare.
            brush.Flat(Block(side * 13 - 4, -12, 9, 11, 0), Pupil);
            brush.Flat(Block(side * 13 - 4, -12, 4, 4, 0), White);
            brush.Flat(Block(side * 30 - 4, 2, 8, 5, 0), 0xFF5E7C, .8f);
        }
        // The inner ends lie 5 lower than the outer ones, an angry brow in steps that suit the
        // body.
        brush.Line("M-26 -28 H-18 V-23 H-8 M26 -28 H18 V-23 H8", Outline, 4.4f);
        brush.Line("M-10 12 V7 H10 V12", 0x6A1430, 4);
    }

    private static void PaintGamepad(Brush brush)
    {
        brush.Solid("M-24 -12 Q0 -18 24 -12 C34 0 32 16 22 14 L13 5 H-13 L-22 14 C-32 16 -34 0 -24 -12Z", 0x3F4FA8, 2.6f, 1);
        brush.Line("M-15 -8 V2 M-20 -3 H-10", White, 3.6f);
        brush.Solid(Circle(13, -6, 3.4f), 0xFF5A6B, 1.4f);
        brush.Solid(Circle(19, 0, 3.4f), 0x7EE07A, 1.4f);
        brush.Solid(Oval(-30, -2, 8, 7), Spikes, 2.2f, .9f);
        brush.Solid(Oval(30, -2, 8, 7), Spikes, 2.2f, .9f);
    }

    private static void PaintGoldfish(Brush brush)
    {
        // Tail and back fin come before the body, which hides where they join.
        brush.Solid("M14 -16 C22 -12 28 0 46 0 C48 -12 40 -20 30 -24 C34 -30 28 -34 22 -32Z M14 -14 C12 -4 2 2 -10 2 "
            + "C-12 -8 -4 -14 4 -20Z", 0xFFC53A, 2.6f, 1);
        brush.Solid("M10 -92 C20 -116 46 -112 56 -92 C50 -90 50 -84 52 -76 C44 -78 40 -72 36 -66Z", 0xFFC53A, 2.6f, 1);
        brush.Solid("M-20 -56 C-20 -84 4 -96 24 -88 C46 -80 50 -54 40 -36 C32 -20 22 -12 10 -12 C-4 -18 -20 -34 -20 -56Z",
            Goldfish, 2.8f, 1);
        foreach ((float x, float y) in ((float, float)[])[(24, -68), (34, -58), (26, -52), (18, -26), (28, -32)])
        {
            // The scale is centred on y: it starts 4 above, bulges to the right and ends 4 below.
            brush.Line($"M{x - 4} {y - 4} q7 4 0 8", 0xC84A1A, 2.4f);
        }
        // She is seen from the side, so there is one eye and the paired helpers of Faces are not
        // used.
        brush.Eye(4, -68, 10, -.5f);
        brush.Line("M0 -78 l-2 -7 M6 -79 l1 -7 M11 -76 l5 -5", Outline, 2.6f);
        brush.Flat(Oval(6, -50, 6, 4), 0xFF3E6C, .6f);
        brush.Solid("M-22 -60 Q-10 -58 -12 -52 Q-10 -46 -22 -44 Q-28 -52 -22 -60Z", 0xF0304E, 2.2f, 1);
    }

    private static void PaintSideFin(Brush brush) =>
        brush.Solid("M-8 -8 C8 -14 18 -2 16 10 C10 8 8 12 4 14 C-4 10 -10 2 -8 -8Z", 0xFFC53A, 2.4f, 1);

    /// <summary>
    /// The circle's right edge lies at x 0, because -26 + 26 = 0. Scaling therefore keeps that edge
    /// at the lips and lets the bubble grow to the left.
    /// </summary>
    private static void PaintGum(Brush brush)
    {
        brush.Solid(Circle(-26, 0, 26), Gum, 2.8f, 1);
        brush.Flat(Oval(-36, -11, 6, 8), White, .85f);
        brush.Flat(Circle(-28, -17, 3), White, .85f);
    }

    private static void PaintEel(Brush brush)
    {
        // A living bolt of lightning, with a plug at its end.
        const string spine = "M4 -62 L-22 -40 L18 -30 L-10 -10 Q10 -4 34 -12";
        // The same path is stroked twice, 25 wide and then 20, which leaves a dark rim of 2.5 on
        // either side.
        brush.Line(spine, Dark(Eel, .62f), 25);
        brush.Line(spine, Eel, 20);
        brush.Line("M-2 -62 L-20 -46 M-16 -36 L18 -26 M12 -28 L-8 -14", 0xA8F4FF, 4, .8f);
        brush.At(40, -13, () =>
        {
            // The prongs start at x 8, inside the housing that ends at 10 and is painted over
            // them.
            brush.Line("M8 -5 H18 M8 5 H18", Outline, 6);
            brush.Line("M8 -5 H17 M8 5 H17", 0xDCE6FA, 3);
            brush.Solid(Block(-6, -12, 16, 24, 5), 0xFDFAFF, 2.4f, .5f);
        }, 1, -14);
        // Painted after the spine, whose upper end at -62 vanishes behind the head.
        brush.Solid("M-22 -66 C-24 -92 28 -92 26 -66 C26 -46 -22 -46 -22 -66Z", Eel, 2.8f, .9f);
        brush.Solid(Block(-6, -96, 17, 12, 3), 0xC9D2E8, 2.2f, .9f);
        brush.Solid("M-5 -94 C-8 -102 -15 -104 -15 -112 C-14 -131 18 -131 19 -112 C19 -104 12 -102 9 -94Z", 0xFFF48A, 2.6f, 1);
        brush.Line("M-2 -97 L-3 -110 L2 -105 L7 -110 L6 -97", 0xFF9A2E, 2.4f);
        brush.Eyes(2, -70, 9.5f, 7.5f);
        brush.Smile(2, -60, 8);
        brush.Blush(2, -58, 18);
    }

    /// <summary>
    /// The root lies near 0, 0, so the fin flaps from the shoulder.
    /// </summary>
    private static void PaintEelFin(Brush brush) =>
        brush.Solid("M4 -4 C-8 -18 -24 -18 -30 -8 C-24 -6 -26 0 -22 4 C-14 6 -4 8 4 4Z", 0xFFE94A, 2.4f, 1);
}
