/*
 * Builds the garden characters from painted pieces and the time functions that move them. A field
 * lists its pieces from back to front, and a nested piece is placed in its parent's coordinates
 * and follows the parent's turns. Most movement is written in the fields, while Shiver and Current
 * hold the two patterns that need more than one wave. PaintLeaves is shared by the carrot's top
 * and the prince's crown. The colour constants are used both for bodies and for eyelids or hands
 * that must match them.
 */
namespace BrakmorTolvin.Art;

/// <summary>What the gardens grew when nobody looked.</summary>
internal static class Vegetables
{
    private const uint Parsnip = 0xFFEFC4;
    private const uint Chilli = 0xF23A3A;
    private const uint Bean = 0x8FE04A;
    private const uint Kelp = 0xC2B23A;

    /// <summary>
    /// The cape comes first, to hang behind him, and only its width changes, by 4 percent around x
    /// 0, so its hem stays on the ground. The Blink values repeat the Eyes call in PaintCarrotCount
    /// and the body's colour.
    /// </summary>
    public static readonly OddballArt CountCarrot = new("CountCarrot", new(Manner.Twirl, Treat.Bat, 0x5A4A88), pieces =>
    [
        pieces.Piece(PaintCape, time => new(0, 0, 0, 1 + Wave(time, 1.7f, .04f), 1)),
        pieces.Body(PaintCarrotCount,
            pieces.Blink(0, -74, 10, 7.4f, 0xFF8A2E),
            pieces.Held(PaintJuice, 32, -40, 7)),
    ]);

    /// <summary>
    /// He stands off centre: body, eyes and crown share the axis x = -4, halfway between his sides
    /// at -30 and 22. The crown is nested and trembles along with him, while the luggage at 40 is a
    /// piece of its own and keeps still.
    /// </summary>
    public static readonly OddballArt PrinceParsnip = new("PrinceParsnip", new(Manner.Bow, Treat.Snowflake, 0xE8F8FF), pieces =>
    [
        pieces.Piece(PaintRoyalLuggage, 40),
        pieces.Piece(PaintParsnipPrince, Shiver,
            pieces.Blink(-4, -72, 9.5f, 7, Parsnip),
            pieces.Held(PaintColdCrown, -4, -94, 4, 1.3f)),
    ]);

    /// <summary>
    /// The flames are listed before the pepper so that its green cap hides their foot. They stretch
    /// twice as much in height as in width, .12 against .06, and at another speed, which reads as
    /// fire.
    /// </summary>
    public static readonly OddballArt ChilliChad = new("ChilliChad", new(Manner.Swagger, Treat.Flame, 0xFF6A1E), pieces =>
    [
        pieces.Piece(PaintHotHair, time => new(-2, -98, Wave(time, 5, 6), 1 + Wave(time, 9, .06f), 1 + Wave(time, 11, .12f))),
        pieces.Piece(PaintChilliPepper, time => new(0, 0, Wave(time, 1.8f, 2.5f)),
            pieces.Held(PaintPointingHand, -30, -42, 14, 1.8f)),
    ]);

    /// <summary>
    /// The loose arms have opposite swings, 5 and -5, at the same pace of 2.2, so they move as
    /// mirror images. They are listed before the body, which covers the ends at x -19 and 19.
    /// </summary>
    public static readonly OddballArt FreeHugs = new("FreeHugs", new(Manner.Stretch, Treat.Heart, 0xFF7AB0), pieces =>
    [
        pieces.Held(brush => brush.Tube("M0 0 H-19 V-26", 0x4CB84A, 14, 4.6f), -19, -46, 5, 2.2f),
        pieces.Held(brush => brush.Tube("M0 0 H19 V-28", 0x4CB84A, 14, 4.6f), 19, -50, -5, 2.2f),
        pieces.Body(PaintCactus,
            pieces.Blink(0, -70, 9, 7.4f, 0x5CC24A),
            pieces.Held(PaintCactusSign, 0, -30, 4)),
    ]);

    /// <summary>
    /// Three levels deep: the stalk sways, the bean rocks on top of it, and the spyglass moves with
    /// the bean. The positions in Blink and the spyglass therefore count from the bean's own 0, 0
    /// and not from the ground.
    /// </summary>
    public static readonly OddballArt BeanstalkBob = new("BeanstalkBob", new(Manner.Stretch, Treat.Leaf, 0x5CC24A), pieces =>
    [
        pieces.Piece(PaintBeanstalk, time => new(0, 0, Wave(time, 1.3f, 1.5f)),
            pieces.Held(PaintBean, 2, -62, 5, 1.3f,
                pieces.Blink(-5, -30, 7, 6, Bean),
                pieces.Held(PaintSpyglass, 15, -22, 9, .9f))),
    ]);

    /// <summary>Each part of him follows the one below a little later, as in a current.</summary>
    public static readonly OddballArt KelpKevin = new("KelpKevin", new(Manner.Swagger, Treat.Leaf, 0xC2B23A), pieces =>
    [
        pieces.Piece(PaintKelpRoot, time => new(0, 0, Current(time, 0)),
            pieces.Piece(PaintKelpTop, time => new(4, -88, Current(time, 2) * 2.2f)),
            pieces.Piece(PaintKelpArm, time => new(-15, -42, Current(time, 1) * 3)),
            pieces.Piece(PaintKelpFace, time => new(0, -34, Current(time, 1)))),
    ]);

    /// <summary>
    /// The phase -delay * .7 makes a part lag behind, and the added sine cancels the offset this
    /// gives at time 0, so that all parts start upright. For delay 2 the wave starts at 4 *
    /// sin(-1.4), about -3.9, and the second term adds 3.9. Callers multiply the whole sum, which
    /// keeps that start at zero.
    /// </summary>
    private static float Current(double time, float delay) => Wave(time, 1.5f, 4, -delay * .7f) + MathF.Sin(delay * .7f) * 4;

    /// <summary>Trembles for a while, and pulls himself together.</summary>
    private static Stance Shiver(double time) => new(Wave(time, 46, MathF.Max(0, Wave(time, 1.6f, 1.1f))), 0);

    private static void PaintCape(Brush brush)
    {
        brush.Solid("M-16 -74 C-50 -60 -48 -20 -44 0 Q-30 -8 -20 0 Q-8 -8 0 0 Q8 -8 20 0 Q30 -8 44 0 C48 -20 50 -60 16 -74Z",
            0x3A2458, 2.6f, .7f);
        brush.Solid("M-16 -72 L-36 -92 L-8 -80Z M16 -72 L36 -92 L8 -80Z", 0xE8304E, 2.2f);
    }

    private static void PaintCarrotCount(Brush brush)
    {
        // Leaves first, so that the carrot covers their feet. They fan out at -48, -24, 0, 24 and
        // 48 degrees.
        PaintLeaves(brush, -92, 2, 24);
        brush.Solid("M-28 -80 C-26 -102 26 -102 28 -80 C28 -50 12 -10 0 0 C-12 -10 -28 -50 -28 -80Z", 0xFF8A2E, 2.6f, .9f);
        brush.Line("M-27 -62 h11 M26 -54 h-10 M-17 -34 h9 M12 -26 h-7", 0xB84A1A, 2.4f, .7f);
        brush.Eyes(0, -74, 10, 7.4f);
        brush.Line("M-22 -86 L-6 -80 M22 -86 L6 -80", 0x5A1A28, 4.4f);
        brush.Flat("M-11 -60 Q0 -53 11 -60 Q8 -48 0 -48 Q-8 -48 -11 -60Z", 0x6A1430);
        brush.Solid("M-8 -59 l3 9 l3 -7Z M8 -59 l-3 9 l-3 -7Z", White, 1.2f);
    }

    /// <summary>One upright leaf and some at both sides of it.</summary>
    private static void PaintLeaves(Brush brush, float y, int aside, float spread)
    {
        const string leaf = "M-2 0 C-10 -11 -9 -26 0 -32 C9 -26 10 -11 2 0Z";
        // Draws 2 * aside + 1 leaves from left to right, each lying over the one before. With
        // aside at 0 only the upright leaf is left.
        for (int i = -aside; i <= aside; i++)
        {
            // Each leaf turns around its foot at 0, y. An odd negative i leaves -1 and not 1, so
            // the test compares with 0 to colour both sides alike. The lambda reads the shared i
            // and relies on being run within the same round.
            brush.At(0, y, () => brush.Solid(leaf, i % 2 == 0 ? 0x5CC24Au : 0x8FE04Au, 2.2f), 1, i * spread);
        }
    }

    private static void PaintJuice(Brush brush)
    {
        brush.Solid("M-9 -22 H9 Q10 -6 0 -4 Q-10 -6 -9 -22Z", 0xFFB04A, 2, .9f);
        brush.Line("M0 -4 V6 M-6 7 H6", Outline, 3);
        brush.Line("M3 -18 L10 -32", 0xF0414E, 3);
        brush.Solid(Circle(0, 2, 6.4f), 0xF4F2FF, 2);
    }

    private static void PaintRoyalLuggage(Brush brush)
    {
        brush.Line("M-8 -29 V-38 H8 V-29", Outline, 5);
        brush.Solid(Block(-17, -30, 34, 32, 5), 0x4F8AE8, 2.4f, .8f);
        brush.Line("M-10 -29 V1 M10 -29 V1", 0x2A4A9A, 3);
        brush.Solid("M-7 -8 L-8 -18 L-3 -14 L0 -20 L3 -14 L8 -18 L7 -8Z", Honey, 1.4f);
    }

    private static void PaintParsnipPrince(Brush brush)
    {
        brush.Solid("M-30 -78 C-32 -104 24 -104 22 -78 C22 -56 17 -44 14 -30 Q12 -10 17 2 Q5 5 2 -13 Q0 -25 -4 -27 Q-8 -25 -10 -13 "
            + "Q-13 5 -25 2 Q-20 -10 -22 -30 C-25 -44 -30 -56 -30 -78Z", Parsnip, 2.6f, .6f);
        brush.Line("M-20 -22 h7 M12 -16 h-6 M-18 -10 h5", 0xC08A4A, 2.2f, .7f);
        brush.Solid("M-32 -50 Q-38 -60 -28 -62 Q-4 -50 20 -62 Q30 -60 24 -50 Q26 -42 16 -40 Q-4 -32 -24 -40 Q-34 -42 -32 -50Z",
            0xFDFAFF, 2.2f, .4f);
        // The cast gives the bracketed list a type, which foreach cannot find by itself. Each mark
        // starts 2 above its point and runs 5 down, and the points follow the sag of the collar.
        foreach ((float x, float y) in ((float, float)[])[(-22, -50), (-10, -45), (3, -45), (15, -50)])
        {
            brush.Line($"M{x} {y - 2} v5", 0x3A2458, 3);
        }
        brush.Eyes(-4, -72, 9.5f, 7, .3f);
        brush.Brows(-4, -84, 10, -2.5f, 0x8A5A38);
        brush.Line("M-10 -60 q3 -3 6 0 q3 3 6 0", 0x8A3048, 2.8f);
        brush.Flat(Oval(-20, -64, 5, 3.4f), 0x6AB8FF, .7f);
        brush.Flat(Oval(12, -64, 5, 3.4f), 0x6AB8FF, .7f);
        // The arms come last, to lie across the collar and the body.
        brush.Tube("M-24 -34 Q-10 -24 4 -32", Parsnip, 6, 4);
        brush.Tube("M16 -36 Q2 -22 -10 -28", Parsnip, 6, 4);
    }

    private static void PaintColdCrown(Brush brush)
    {
        PaintLeaves(brush, -4, 1, 34);
        brush.Solid("M-20 2 L-27 -24 L-12 -12 L0 -30 L12 -12 L27 -24 L20 2 Q0 8 -20 2Z", Honey, 2.6f, 1);
        brush.Solid(Circle(0, -5, 4.6f), 0xE8304E, 1.6f);
        // Three caps of snow, one on each of the crown's outer and middle spikes at -27, 0 and 27.
        // A spike that moves has to take its cap along.
        brush.Solid("M-31 -22 Q-27 -31 -21 -22 Q-25 -16 -31 -22Z M-6 -28 Q0 -38 7 -28 Q0 -20 -6 -28Z M21 -22 Q27 -31 32 -22 "
            + "Q26 -16 21 -22Z", 0xF4FAFF, 1.6f, .3f);
    }

    /// <summary>
    /// The foot lies near 0, 0, so stretching the piece makes the flames shoot up and leaves their
    /// base in place. The inner flame has no outline and glows inside the outer one.
    /// </summary>
    private static void PaintHotHair(Brush brush)
    {
        brush.Solid("M-15 8 C-26 -8 -14 -14 -15 -26 C-7 -22 -4 -16 -4 -10 C0 -16 1 -24 -1 -34 C14 -24 12 -12 13 -8 C16 -11 17 -15 16 -20 "
            + "C26 -6 20 6 13 10Z", 0xFF8A1E, 2.4f, .9f);
        brush.Flat("M-8 8 C-14 -2 -8 -8 -8 -12 C-2 -8 0 -4 0 0 C4 -6 4 -12 4 -18 C12 -8 12 2 8 8Z", 0xFFF07A);
    }

    private static void PaintChilliPepper(Brush brush)
    {
        // Shoes takes no place of its own here, so At moves the pair 7 to the right, under the
        // bent body.
        brush.At(7, 0, () => brush.Shoes(0xF4F2FF, 10));
        brush.Solid("M-30 -76 C-30 -100 24 -102 25 -78 C26 -50 24 -28 52 -24 C54 -14 38 -5 16 -9 C-14 -12 -30 -46 -30 -76Z",
            Chilli, 2.8f, 1);
        brush.Line("M-21 -70 Q-20 -44 -2 -26", White, 4, .55f);
        brush.Solid("M-32 -82 C-30 -104 -16 -106 -2 -106 C14 -106 28 -102 27 -82 Q18 -90 12 -82 Q4 -92 -4 -82 Q-14 -92 -20 -82 "
            + "Q-26 -88 -32 -82Z", 0x3FB04A, 2.4f, .8f);
        brush.Eyes(4, -68, 9, 7, -.5f);
        // The lids use the skin's colour and sit 1 higher than the eyes, so they cover the upper
        // part and leave him looking bored.
        brush.HeavyLids(4, -69, 9, 7, Chilli);
        brush.Line("M-12 -77 L0 -75 M8 -79 Q14 -84 21 -79", 0x5A1028, 3.6f);
        brush.Line("M-3 -53 Q8 -48 15 -57", 0x5A1028, 3.4f);
        brush.Line("M-19 -46 Q2 -30 25 -44", Outline, 5.6f);
        brush.Line("M-19 -46 Q2 -30 25 -44", Honey, 3);
        brush.Solid(Star(5, -34, 8, 4), Honey, 1.6f, 1);
    }

    private static void PaintPointingHand(Brush brush)
    {
        brush.Tube("M10 6 Q2 12 -4 4", Chilli, 7, 4);
        brush.Tube("M-6 -2 L-18 -8 M-5 -3 L-6 -14", Chilli, 4.4f, 4);
        brush.Solid(Circle(-5, 1, 7), Chilli, 2);
    }

    private static void PaintCactus(Brush brush)
    {
        brush.Solid("M-24 -22 H24 L18 2 H-18Z", 0xE8744A, 2.4f);
        brush.Solid(Block(-28, -28, 56, 10, 4), 0xF2945A, 2.2f);
        brush.Tube("M-18 -48 H-38 V-70 M18 -52 H38 V-76", 0x4CB84A, 14, 4.6f);
        brush.Solid("M-22 -26 C-26 -70 -22 -98 0 -98 C22 -98 26 -70 22 -26Z", 0x5CC24A, 2.6f, .8f);
        // The spines fill rows of four: the remainder gives x -16, -5, 6 or 17, and the
        // whole-number division gives y -90, -73, -56 or -39. Fourteen leaves only two in the last
        // row. They come before the face, which is painted over them.
        for (int i = 0; i < 14; i++)
        {
            brush.Line($"M{-16 + i % 4 * 11} {-90 + i / 4 * 17} l2 -4", 0xE9FFD0, 2);
        }
        brush.Eyes(0, -70, 9, 7.4f);
        brush.Blush(0, -59, 17);
        brush.Smile(0, -61, 7.5f);
        // Five petals at steps of 72 degrees close the circle around 8, -102. Each is set 6 away
        // from that centre, and the honey dot painted afterwards hides where they meet.
        for (int i = 0; i < 5; i++)
        {
            brush.At(8, -102, () => brush.Solid(Oval(0, -6, 4.6f, 6), 0xFF7AB0, 1.6f), 1, i * 72);
        }
        brush.Solid(Circle(8, -102, 3.4f), Honey, 1.4f);
    }

    private static void PaintCactusSign(Brush brush)
    {
        brush.Solid(Block(-30, -8, 60, 21, 4), 0xFFF4E4, 2.2f, .4f);
        brush.Write("HUG ME", 0, 7, 13, 0xD8404E);
    }

    /// <summary>
    /// Two strands cross, the lighter over the darker. The top leaf, painted last, covers both ends
    /// and lies around y -62, where the field places the bean.
    /// </summary>
    private static void PaintBeanstalk(Brush brush)
    {
        brush.Tube("M10 0 C-26 -16 26 -30 -4 -66", 0x2F9A4A, 9, 4.4f);
        brush.Tube("M-12 0 C24 -18 -24 -32 6 -66", 0x4FBE4A, 9, 4.4f);
        brush.Solid("M8 -12 C20 -30 44 -28 54 -12 C40 -2 22 -2 8 -12Z", 0x6BD13F, 2.4f, .8f);
        brush.Line("M14 -13 Q32 -19 46 -13", 0x2F8A3A, 2);
        brush.Solid("M-10 -48 C-22 -68 -48 -62 -54 -46 C-40 -36 -22 -38 -10 -48Z", 0x6BD13F, 2.4f, .8f);
        brush.Line("M-16 -49 Q-32 -55 -46 -47", 0x2F8A3A, 2);
        brush.Solid("M-30 -18 C-46 -18 -46 -34 -32 -34 C-28 -46 -10 -44 -8 -36 C2 -44 18 -38 16 -30 C28 -30 28 -18 16 -18Z",
            0xFBFCFF, 2.4f, .3f);
        brush.Solid("M-22 -60 Q0 -74 30 -62 Q16 -52 0 -56 Q-12 -52 -22 -60Z", 0x5CC24A, 2.4f, .8f);
    }

    private static void PaintBean(Brush brush)
    {
        brush.Tube("M-6 -2 Q-16 2 -18 12 M6 -2 Q12 4 10 13", Bean, 5, 4);
        brush.Solid("M-14 2 C-34 -16 -24 -56 2 -56 C26 -56 28 -34 18 -22 C12 -14 16 2 4 5 Q-8 7 -14 2Z", Bean, 2.6f, .9f);
        brush.Solid("M0 -54 C-4 -66 8 -70 16 -64 C14 -56 8 -54 0 -54Z", 0x3FB04A, 2);
        brush.Eyes(-5, -30, 7, 6, .5f);
        brush.Smile(-3, -20, 6);
        brush.Blush(-4, -19, 13);
    }

    private static void PaintSpyglass(Brush brush)
    {
        brush.At(0, 0, () =>
        {
            brush.Solid(Block(-4, -5, 16, 10, 2), Honey, 2, .9f);
            brush.Solid(Block(10, -7, 17, 14, 3), 0x8A5638, 2.2f, .9f);
            brush.Solid(Block(25, -8.5f, 5, 17, 2), Honey, 2, .9f);
        }, 1, -16);
        // The hand stays outside the tilted block, so a new angle for the spyglass does not shift
        // it.
        brush.Solid(Circle(6, 4, 6), Bean, 2);
    }

    private static void PaintKelpRoot(Brush brush)
    {
        brush.Solid("M-30 2 C-32 -14 -12 -18 0 -14 C14 -20 34 -12 32 2 Q0 8 -30 2Z", 0x9A8AC8, 2.4f, .7f);
        // This arm belongs to the root piece and sways only with the trunk; the one on the other
        // side is a piece of its own with a wider swing.
        brush.Tube("M8 -60 Q34 -54 34 -74 Q36 -86 46 -84", 0xA89A30, 9, 4.2f);
        brush.Solid("M-8 -8 C-24 -26 -18 -40 -22 -54 C-26 -72 -18 -92 2 -94 C24 -94 24 -72 18 -56 C14 -40 24 -26 9 -8 Q0 -4 -8 -8Z",
            Kelp, 2.6f, .8f);
        brush.Line("M-1 -12 C-6 -28 4 -38 0 -46", 0x8A7A28, 2.4f);
    }

    private static void PaintKelpTop(Brush brush)
    {
        brush.Solid("M-20 6 C-26 -8 -40 -10 -38 -26 C-26 -26 -20 -20 -14 -10 C-18 -24 -14 -36 0 -42 C8 -32 6 -20 4 -10 "
            + "C10 -20 20 -26 30 -22 C28 -8 16 -8 14 6 Q-2 14 -20 6Z", 0xDACB4A, 2.4f, .8f);
        brush.Line("M-4 2 Q-6 -16 -2 -30 M-12 0 Q-20 -14 -30 -20 M6 2 Q14 -12 22 -16", 0x8A7A28, 2);
    }

    /// <summary>
    /// The shoulder is at 0, 0 because the field turns the arm around that point, at -15, -42 on
    /// the trunk.
    /// </summary>
    private static void PaintKelpArm(Brush brush)
    {
        brush.Tube("M0 0 Q-24 8 -26 -14 M-26 -16 L-33 -30 M-25 -16 L-20 -31", 0xA89A30, 7, 4);
    }

    private static void PaintKelpFace(Brush brush)
    {
        // The band hides the seam between trunk and top. The face piece sits at -34, so the band
        // lies near y -78, just over the lower edge of the top piece, and the field must list the
        // face after the top.
        brush.Line("M-21 -44 Q0 -38 20 -45", Outline, 8);
        brush.Line("M-21 -44 Q0 -38 20 -45", 0xFF6B8A, 5);
        brush.Eyes(0, -30, 8.5f, 7);
        brush.HeavyLids(0, -30, 8.5f, 7, 0xDACB4A);
        brush.Line("M-8 -16 Q0 -9 8 -16", 0x5A3A18, 3);
        // Five beads sag in the middle: y goes -4, -1.5, 1, -1.5, -4 while x runs from -16 to 16.
        for (int i = 0; i < 5; i++)
        {
            brush.Solid(Circle(-16 + i * 8, -4 + (2 - MathF.Abs(i - 2)) * 2.5f, 4.4f), i % 2 == 0 ? 0x58D8E8u : 0xFF9A4Au, 1.6f);
        }
    }
}
