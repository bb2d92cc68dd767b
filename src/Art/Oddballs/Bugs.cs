/*
 * Assembles four small creatures out of drawings that move separately. Each field names a figure,
 * gives its traits and lists its pieces, with glints and glows from Lights among them. TwigTony
 * takes the longest path: both arms use PaintTwigForearm, and Snap works out where the right one
 * is in its cycle before Mirrored flips it. The methods keep no state between frames, since a pose
 * follows from the time passed in.
 */
namespace BrakmorTolvin.Art;

/// <summary>Small animals with large plans.</summary>
internal static class Bugs
{
    private const uint Snail = 0xFFD070;
    private const uint Worm = 0xFF8AB8;
    private const uint Twig = 0xB9793F;
    private const uint Glow = 0xE8FF5A;
    private const uint Midnight = 0x5A4AB8;

    /// <summary>
    /// Shell and body are separate, so the ball can tilt while the snail creeps. As the body grows
    /// 3 percent longer it gets 2 percent flatter.
    /// </summary>
    public static readonly OddballArt DiscoSnail = new("DiscoSnail", new(Manner.Late, Treat.Star, 0xFF7AD0), pieces =>
    [
        pieces.Piece(PaintDiscoShell, time => new(-8, -48 + Wave(time, 5, 1), Wave(time, 1.25f, 8))),
        pieces.Piece(PaintSnail, time => new(0, 0, 0, 1 + Wave(time, 2.5f, .03f), 1 - Wave(time, 2.5f, .02f))),
        Lights.Glint(White, time => Stance.Sized(16, -82, .55f + Wave(time, 5, .45f))),
        Lights.Glint(0xFFB0F0, time => Stance.Sized(-34, -62, .4f + Wave(time, 4, .4f, 2))),
    ]);

    /// <summary>
    /// The lids belong to the head and use its coordinates, those given to Eyes in PaintWormHead.
    /// The glow lies over the bulb at the end of the spine. The piggy bank hangs on neither and
    /// does not sway with them.
    /// </summary>
    public static readonly OddballArt GlowGwen = new("GlowGwen", new(Manner.Stretch, Treat.Coin, 0xFFC52E), pieces =>
    [
        pieces.Piece(PaintWorm, time => new(0, 0, Wave(time, 1.3f, 1.5f)),
            Lights.Glow(10, -102, 34, 34, 0xD8FF4A, time => .75f + Wave(time, 2.4f, .2f)),
            pieces.Held(PaintWormHead, 16, -34, 4, 1.9f,
                pieces.Blink(2, -20, 9.5f, 7, Worm))),
        pieces.Held(PaintPiggyBank, 38, -12, 4, 2.4f),
    ]);

    /// <summary>
    /// The forearms start at the elbows that PaintTwig draws, 40 to either side at -54. The left
    /// one turns between 0 and 22 degrees: 8 added to a wave cut off at -8 holds it straight for
    /// part of each beat.
    /// </summary>
    public static readonly OddballArt TwigTony = new("TwigTony", new(Manner.Stretch, Treat.Leaf, 0x8FE04A), pieces =>
    [
        pieces.Piece(PaintTwig, time => new(0, 0, Wave(time, 2.2f, 2)),
            pieces.Piece(PaintTwigForearm, time => new(-40, -54, 8 + MathF.Max(-8, Wave(time, 4.4f, 14)))),
            pieces.Piece(PaintTwigForearm, time => Mirrored(Snap(time)))),
    ]);

    /// <summary>
    /// The outer piece has no drawing; it carries the shared bobbing between 0 and -6. The wings
    /// fold by narrowing to .78 of their width. The glow runs at the same speed, 2.3, so it is
    /// brightest at the lowest point.
    /// </summary>
    public static readonly OddballArt FireflyFay = new("FireflyFay", new(Manner.Twirl, Treat.Spark, 0xFFF08A), pieces =>
    [
        pieces.Piece(null, time => new(0, Wave(time, 2.3f, 3) - 3),
            pieces.Piece(PaintFireflyWings, time => new(0, -58, 0, 1 - MathF.Abs(Wave(time, 21, .22f)), 1)),
            pieces.Piece(PaintFirefly, 0, 0,
                pieces.Blink(0, -82, 9, 7, 0xFFC9A0)),
            Lights.Glow(0, -28, 46, 40, 0xF0E040, time => .4f + Wave(time, 2.3f, .25f))),
    ]);

    /// <summary>Flexes until it breaks off, falls, and grows again.</summary>
    private static Stance Snap(double time)
    {
        // The cycle in seconds: flexing until 4.6, falling until 5.2, gone until 5.3, growing
        // until 6.5, whole again until 7.
        const double period = 7;
        double moment = time % period;
        // Worked out from time and not from moment, so the arm keeps the beat of the left one,
        // also while it regrows and when the cycle starts over.
        float flex = -8 - MathF.Max(-8, Wave(time, 4.4f, 14));
        if (moment < 4.6)
        {
            return new(40, -54, flex);
        }
        // At fall .5 the arm is at 46, -41.5 and turned by 75 degrees; from .8 on it fades, at .9
        // to half. At 1 the other branch takes over and the arm grows from size 0 at the elbow.
        float fall = Rush(moment, 4.6f, 5.2f);
        return fall < 1
            ? new(40 + fall * 12, -54 + fall * fall * 50, fall * 150, Alpha: MathF.Min(1, (1 - fall) * 5))
            : Stance.Sized(40, -54, Ramp(moment, 5.3f, 6.5f), flex);
    }

    /// <summary>
    /// Flips the drawing but leaves X and the angle, which Snap already gives for the right side.
    /// This way the leaf on the forearm points outwards on both arms.
    /// </summary>
    private static Stance Mirrored(Stance place) => place with { ScaleX = -place.ScaleX };

    private static void PaintDiscoShell(Brush brush)
    {
        Shape ball = Circle(0, 0, 38);
        uint[] tiles = [0xFF7AD0, 0x58E8F8, 0xE8ECFF, 0xFFE14D, 0xB08AFF];
        brush.Solid(ball, 0xC8D0F0, 3, .9f);
        brush.Inside(ball, () =>
        {
            // 8 by 8 tiles, 9 wide at steps of 10.5, so 1.5 of the ball shows between them. The
            // square reaches past the ball, and Inside cuts off its corners.
            for (int i = 0; i < 64; i++)
            {
                // 4.99 and not 5: a Scatter value of 1 then still gives index 4, the last colour.
                brush.Flat(Block(-42 + i % 8 * 10.5f, -40 + i / 8 * 10.5f, 9, 9, 1.5f), tiles[(int)(Scatter.Of(i) * 4.99f)], .9f);
            }
            brush.SoftLine(ball, 0x2A1450, 12, 6, .6f);
            brush.Flat(Oval(-14, -16, 11, 8), White, .6f);
        });
        brush.Line(ball, 0x3A2A68, 3);
    }

    private static void PaintSnail(Brush brush)
    {
        brush.Tube("M26 -44 L20 -68 M36 -44 L44 -66", 0xFFD070, 4, 4);
        brush.Solid("M-52 0 Q-46 -14 -20 -12 Q8 -12 14 -30 Q20 -52 36 -50 Q52 -46 48 -26 Q42 2 14 2 H-44Z", 0xFFD070, 2.6f, .8f);
        brush.Eye(19, -72, 7.6f, .3f);
        brush.Eye(46, -70, 7.6f, .3f);
        brush.Solid("M10 -80 H56 L54 -66 Q44 -62 38 -70 H28 Q20 -60 12 -68Z", 0x3A2458, 2, 1.2f);
        brush.Line("M18 -76 L24 -70 M44 -76 L50 -70", 0xFF7AD0, 2.6f);
        brush.Smile(34, -32, 7);
        brush.Blush(34, -34, 12);
    }

    private static void PaintWorm(Brush brush)
    {
        const string spine = "M18 -28 C20 -6 -6 -6 -20 -10 C-52 -16 -54 -62 -40 -88 C-30 -106 -12 -110 2 -106";
        // One path drawn twice, dark and 30 wide, then 25 wide, makes a body with an outline of
        // 2.5. Both lines need the same spine.
        brush.Line(spine, Dark(Worm, .62f), 30);
        brush.Line(spine, Worm, 25);
        brush.Line("M12 -34 C12 -14 -6 -14 -18 -18 C-44 -24 -48 -62 -34 -84 C-26 -98 -14 -102 0 -100", Light(Worm, .6f), 5, .8f);
        brush.Line("M-4 -22 Q2 -10 -2 0 M-22 -24 Q-20 -10 -28 0 M-36 -36 Q-48 -28 -58 -30 M-38 -56 Q-50 -54 -60 -58 M-34 -74 "
            + "Q-46 -78 -55 -84 M-24 -90 Q-30 -98 -32 -108", 0xC84A88, 2.6f);
        brush.Solid("M-6 -118 C14 -126 34 -112 30 -96 C26 -82 4 -82 -4 -92 C-10 -100 -12 -112 -6 -118Z", Glow, 2.8f, 1);
        brush.Flat(Oval(6, -108, 8, 5), White, .8f);
    }

    private static void PaintWormHead(Brush brush)
    {
        brush.Tube("M-8 -40 Q-12 -52 -20 -54 M8 -42 Q14 -52 22 -50", Worm, 3.4f, 3);
        brush.Solid(Circle(-21, -54, 4), Glow, 1.8f);
        brush.Solid(Circle(23, -50, 4), Glow, 1.8f);
        brush.Solid(Circle(1, -18, 26), Worm, 2.8f, .9f);
        brush.Eyes(2, -20, 9.5f, 7, .3f);
        brush.Lashes(2, -20, 9.5f, 7);
        brush.Blush(2, -10, 17);
        brush.Line("M-5 -8 Q2 -1 9 -8", 0x7A1A48, 3);
    }

    private static void PaintPiggyBank(Brush brush)
    {
        // The coin comes first, so the pig's back hides its lower edge and it seems to stick in
        // the slot.
        brush.Solid(Circle(2, -17, 7), Honey, 2, 1);
        brush.Solid("M-9 6 V13 H-3 V6Z M6 6 V13 H12 V6Z", 0x3FA8F0, 1.8f);
        brush.Solid(Oval(1, 0, 18, 13), 0x58C0FF, 2.4f, 1);
        brush.Solid("M10 -9 L18 -17 L19 -6Z", 0x58C0FF, 1.8f);
        brush.Solid(Oval(18, 1, 5, 5.5f), 0x9AE0FF, 1.8f);
        brush.Flat(Circle(10, -3, 2), Pupil);
        brush.Line("M-4 -10 H6", Outline, 2.8f);
    }

    private static void PaintTwig(Brush brush)
    {
        brush.Tube("M-2 -34 L-14 -16 L-12 0 H-20 M2 -34 L14 -16 L12 0 H20", Twig, 6.5f, 4.2f);
        brush.Tube("M0 -30 V-62 M0 -58 L-40 -54 M0 -58 L40 -54", Twig, 10, 4.4f);
        brush.Solid("M-8 -62 C-12 -76 -28 -74 -30 -60Z M8 -62 C12 -76 28 -74 30 -60Z", 0xD08A4A, 2.2f, 1);
        brush.Solid("M-13 -40 H13 L4 -24 H-4Z", 0x5CC24A, 2.2f, .9f);
        brush.Solid("M-19 -70 C-22 -98 -16 -106 0 -106 C16 -106 22 -98 19 -70 Q0 -62 -19 -70Z", Twig, 2.6f, .8f);
        brush.Line("M-14 -72 q3 -4 0 -8 M13 -98 q-3 4 0 8", 0x7A4228, 2);
        brush.Line("M-19 -94 Q0 -88 19 -94", Outline, 8);
        brush.Line("M-19 -94 Q0 -88 19 -94", 0xF0414E, 5);
        brush.Solid("M2 -104 C-8 -114 2 -124 10 -124 C14 -114 12 -106 2 -104Z M0 -104 C-4 -112 -14 -114 -18 -110 "
            + "C-14 -102 -8 -100 0 -104Z", 0x8FE04A, 2.2f, .9f);
        brush.Eyes(0, -81, 8, 6);
        brush.Brows(0, -89, 8, 1.5f, 0x5A2A18, 3);
        brush.Flat("M-8 -72 H8 Q6 -66 0 -66 Q-6 -66 -8 -72Z", White);
        brush.Line("M-8 -72 H8 Q6 -66 0 -66 Q-6 -66 -8 -72Z", 0x6A2A20, 1.8f);
    }

    private static void PaintTwigForearm(Brush brush)
    {
        brush.Tube("M0 0 L-2 -28 M-2 -26 L-10 -38 M-2 -26 L2 -40 M-2 -26 L10 -34", Twig, 6.5f, 4.2f);
        brush.Solid("M-2 -12 C-14 -14 -18 -22 -16 -28 C-8 -26 -2 -20 -2 -12Z", 0x8FE04A, 2, .9f);
    }

    private static void PaintFireflyWings(Brush brush)
    {
        foreach (int side in Faces.Sides)
        {
            // The side is multiplied into each x and into no y, which mirrors the path: with -1 it
            // starts at -4 0 and runs out to -62 -38.
            Shape upper = $"M{side * 4} 0 C{side * 12} -40 {side * 54} -54 {side * 62} -38 C{side * 66} -18 {side * 34} 4 {side * 4} 4Z";
            Shape lower = $"M{side * 4} 2 C{side * 30} 0 {side * 54} 8 {side * 50} 24 C{side * 42} 36 {side * 14} 22 {side * 4} 6Z";
            brush.Solid(lower, 0x8FD8FF, 2.4f, 1);
            brush.Solid(upper, 0xBDEEFF, 2.4f, 1);
            brush.Line($"M{side * 8} -2 L{side * 50} -36 M{side * 10} 0 L{side * 52} -22", 0x6AB0E0, 2);
        }
    }

    private static void PaintFirefly(Brush brush)
    {
        brush.Tube("M-8 -8 V0 M8 -8 V0", Midnight, 4, 3.4f);
        brush.Solid("M-12 -54 C-34 -34 -36 -8 -26 -6 Q-18 -12 -13 -4 Q-6 -12 0 -4 Q6 -12 13 -4 Q18 -12 26 -6 C36 -8 34 -34 12 -54Z",
            0xFFE94A, 2.8f, 1);
        brush.Line("M-25 -22 Q0 -14 25 -22 M-20 -36 Q0 -28 20 -36", 0xE0A020, 2.4f, .8f);
        brush.Solid("M-12 -52 L-14 -66 H14 L12 -52 Q0 -46 -12 -52Z", Midnight, 2.4f, .9f);
        brush.Tube("M-12 -60 Q-26 -56 -20 -44 M12 -60 Q26 -56 20 -44", 0xFFC9A0, 5, 3.6f);
        brush.Tube("M-8 -100 Q-12 -116 -24 -114 M8 -100 Q12 -116 24 -114", Midnight, 3.4f, 3);
        brush.Solid(Circle(-25, -114, 5), Glow, 2, 1);
        brush.Solid(Circle(25, -114, 5), Glow, 2, 1);
        brush.Solid("M-24 -78 C-30 -108 30 -108 24 -78 C30 -66 24 -60 18 -62 H-18 C-24 -60 -30 -66 -24 -78Z", Midnight, 2.6f, 1);
        // The face has the colour of the lids in FireflyFay; change both together.
        brush.Solid("M-19 -82 C-16 -94 0 -88 4 -96 C12 -94 20 -90 19 -80 C18 -60 -18 -60 -19 -82Z", 0xFFC9A0, 2, .7f);
        brush.Eyes(0, -82, 9, 7);
        brush.Lashes(0, -82, 9, 7);
        brush.Blush(0, -73, 14);
        brush.Smile(0, -73, 5);
        brush.Solid(Star(12, -100, 9, 4), Honey, 1.8f, 1);
    }
}
