/*
 * Draws six characters from the kitchen, each a static OddballArt with a resource name, a greeting
 * and a function that builds its joints. OddballArt runs that function once, when the result is
 * first needed, and shares it between figure, greeting and portrait. The function pairs Paint
 * methods with movements, and a joint carries its children along. The Paint methods draw around
 * their own 0, 0, with up being negative, and from back to front, so the order of calls decides
 * what covers what. Lids from Blink need the same place, gap and size as the Eyes beneath them.
 */
namespace BrakmorTolvin.Art;

/// <summary>What used to be eaten, drunk or opened at midnight.</summary>
internal static class Kitchen
{
    /// <summary>
    /// SirToast's lids take this colour, while PaintToast writes the same number for the slice
    /// itself. Change one alone and a blink shows as two patches.
    /// </summary>
    private const uint Bread = 0xFFE0A0;
    private const uint Mint = 0x7FE0D8;
    private const uint Oak = 0xC9803F;
    private const uint Toddy = 0xFF9430;
    private const uint Galaxy = 0x7A5AF0;

    /// <summary>
    /// The lids and the knife are children of the body, so they breathe with it and lie in front.
    /// Arguments are evaluated before the call, so the lids become picture 0, the knife 1 and the
    /// toast 2 in the picture names.
    /// </summary>
    public static readonly OddballArt SirToast = new("SirToast", new(Manner.Topple, Treat.Crumb, 0xFFD080), pieces =>
    [
        pieces.Body(PaintToast,
            pieces.Blink(0, -50, 9, 7, Bread),
            pieces.Held(PaintButterKnife, 36, -38, 12)),
    ]);

    public static readonly OddballArt ChillPhil = new("ChillPhil", new(Manner.Hop, Treat.Snowflake, 0x8FDCFF), pieces =>
    [
        pieces.Body(PaintFridge,
            pieces.Blink(-4, -54, 10, 8, Mint),
            pieces.Held(PaintIceLolly, 37, -46, 10)),
    ]);

    /// <summary>
    /// The kettle shakes sideways by up to .8 units as the pressure climbs. Lid and steam are
    /// carried, so they shake along. The steam begins at 56, -76, just above the spout's mouth,
    /// which lies between x 44 and 62 at y -74.
    /// </summary>
    public static readonly OddballArt TinWhistler = new("TinWhistler", new(Manner.Tremble, Treat.Drop, 0xFFB04A), pieces =>
    [
        pieces.Piece(PaintKettle, time => new(Wave(time, 31, Pressure(time) * .8f), 0),
            pieces.Piece(PaintKettleLid, time =>
            {
                // One number both lifts and turns the lid. Abs lets it only rise from -70: a
                // rattle of -4 gives y -74 and a turn of -4 degrees, so the lid does not sink into
                // the kettle.
                float rattle = Wave(time, 17, Pressure(time) * 5);
                return new(0, -70 - MathF.Abs(rattle), rattle);
            }),
            Effects.Steam(56, -76, 4, White, .8f, 34)),
    ]);

    /// <summary>
    /// The drop lives in rounds of 2.2 seconds: it grows at the spout until .6, falls 24 units from
    /// -30 to -6 until 1.1, and is transparent for the rest. Its x of -3 is the middle of the
    /// spout, painted from -7 to 1. At the time 0 its size is 0, so the portrait shows no drop.
    /// </summary>
    public static readonly OddballArt BarrelBert = new("BarrelBert", new(Manner.PuffUp, Treat.Drop, 0xA84AD8), pieces =>
    [
        pieces.Body(PaintBarrel,
            pieces.Piece(PaintDrop, time => Stance.Sized(-3, -30 + Rush(time % 2.2, .6f, 1.1f) * 24, Rush(time % 2.2, 0, .6f),
                0, time % 2.2 > 1.1 ? 0 : 1)),
            pieces.Held(PaintHandMirror, 51, -46, 6, 1.4f)),
    ]);

    /// <summary>
    /// The cinnamon comes first and so stands behind the mug. Its pivot is at y -74 and the stick
    /// reaches 6 lower, to about -68, which hides its end below the rim at -80. It is no child of
    /// the mug, so it sways without breathing.
    /// </summary>
    public static readonly OddballArt HotToddy = new("HotToddy", new(Manner.PuffUp, Treat.Heart, 0xFF9430), pieces =>
    [
        pieces.Piece(PaintCinnamon, time => new(10, -74, 14 + Wave(time, 1.6f, 4))),
        pieces.Body(PaintToddy,
            pieces.Held(PaintOpenArm, -29, -42, 10, 2.6f)),
        Effects.Steam(-4, -84, 4, White, .7f, 36),
    ]);

    /// <summary>
    /// The lids hang on the swirl, so their y of -18 counts from its pivot at -50, and they tilt
    /// with it. The tray stands outside the body and bobs at its own pace.
    /// </summary>
    public static readonly OddballArt MilkyWayne = new("MilkyWayne", new(Manner.Bow, Treat.Star, 0xFF9AE0), pieces =>
    [
        pieces.Body(PaintCone,
            pieces.Piece(PaintSwirl, time => new(0, -50, Wave(time, 2, 3)),
                pieces.Blink(0, -18, 10, 7, Galaxy))),
        pieces.Piece(PaintTray, time => new(38, -56 + Wave(time, 2.6f, 2), Wave(time, 2, 4))),
    ]);

    /// <summary>Rises until the kettle whistles, and starts again.</summary>
    private static float Pressure(double time) => Loop(time, 3.4f);

    private static void PaintToast(Brush brush)
    {
        brush.Shoes(0x8A9AC8);
        brush.Solid("M-28 -14 V-58 C-44 -66 -36 -90 -18 -88 H18 C36 -90 44 -66 28 -58 V-14 Q0 -8 -28 -14Z", 0xC9783A, 2.6f);
        brush.Flat("M-21 -19 V-60 C-33 -68 -28 -82 -14 -81 H14 C28 -82 33 -68 21 -60 V-19 Q0 -15 -21 -19Z", 0xFFE0A0);
        brush.Solid("M-13 -74 L-5 -81 H14 L13 -70 Q12 -62 8 -66 Q5 -60 1 -66 L-7 -65 Q-13 -66 -13 -74Z", 0xFFF07A, 1.8f, 1);
        brush.Eyes(0, -50, 9, 7);
        brush.Blush(0, -39, 17);
        brush.Smile(0, -40, 7);
        brush.Solid("M-22 -86 C-24 -112 24 -112 22 -86 L14 -92 H-14Z", Steel, 2.4f, .9f);
        brush.Solid("M0 -104 C4 -124 22 -122 22 -110 Q12 -112 0 -104Z", 0xF0414E, 2);
        // The shield belongs to the body's picture and only breathes, while the knife is a piece
        // of its own and can swing.
        brush.Solid("M-46 -50 H-22 V-34 Q-22 -20 -34 -16 Q-46 -20 -46 -34Z", 0x4FB0F5, 2.4f, .9f);
        brush.Solid(Star(-34, -35, 8, 4), Honey, 1.4f);
    }

    private static void PaintButterKnife(Brush brush)
    {
        brush.Solid("M-4 -10 L-3 -46 Q4 -56 7 -44 L5 -10Z", 0xE4ECFA, 2, .9f);
        brush.Solid(Block(-9, -12, 19, 6, 3), Honey, 1.8f);
        brush.Solid(Block(-4, -8, 8, 16, 3), 0x8A5638, 1.8f);
        // The fist lies on 0, 0, the point that Held turns around, so it stays in place while the
        // blade swings.
        brush.Solid(Circle(0, 0, 7), 0xFFE0A0, 2);
    }

    private static void PaintFridge(Brush brush)
    {
        brush.Shoes(0xF0414E, 15);
        brush.Solid(Block(-34, -108, 68, 96, 13), Mint, 2.8f, 1);
        // The light is on. The door is open, though.
        brush.Solid(Block(-27, -102, 54, 26, 7), 0xFFF08A, 2.4f, .9f);
        // The glow goes before the bulb, so the bulb keeps its clear edge on top.
        brush.Halo(6, -95, 20, White, .9f);
        brush.Solid(Circle(6, -97, 5), 0xFFFDE8, 1.8f, .5f);
        brush.Solid("M-4 -77 Q-2 -88 8 -86 Q18 -88 20 -77Z", 0xFF8AB8, 1.8f, 1);
        // The open door reaches x -62, which still fits the left bound of -76 in
        // OddballArt.Bounds. Star and handle follow it because they lie on it.
        brush.Solid("M-28 -106 L-56 -116 Q-62 -116 -62 -110 V-72 Q-62 -66 -56 -67 L-28 -73Z", Light(Mint, .2f), 2.8f, 1);
        brush.Solid(Star(-45, -96, 8, 4), 0xFFC52E, 1.6f);
        brush.Solid(Block(-57, -84, 5, 11, 2), 0xF4F7FF, 1.6f);
        brush.Line("M-33 -70 H33", 0x2A7A80, 3);
        brush.Solid(Block(20, -62, 6, 20, 3), 0xF4F7FF, 1.8f);
        brush.Eyes(-4, -54, 10, 8);
        brush.Smile(-4, -42, 9);
        brush.Blush(-4, -40, 18);
        brush.Solid(Circle(-22, -22, 5), 0xFF7AB0, 1.6f);
    }

    private static void PaintIceLolly(Brush brush)
    {
        // The arm starts 10 units left of the pivot. Held at x 37 that is 27, inside the fridge's
        // right side at 34, so the swing opens no gap.
        brush.Tube("M-10 8 Q2 10 2 0", 0x7FE0D8, 7, 4);
        brush.Tube("M3 -2 V-14", 0xF2C890, 3, 2.6f);
        brush.Solid(Block(-8, -44, 22, 32, 10), 0xFF7AB0, 2.2f, 1);
        brush.Line("M-1 -36 V-20 M7 -36 V-20", White, 2.6f, .6f);
        brush.Solid(Circle(2, -1, 6.4f), White, 2);
    }

    private static void PaintKettle(Brush brush)
    {
        brush.Shoes(0xF0414E, 13);
        brush.Line("M-28 -60 C-40 -122 40 -122 28 -60", Outline, 12);
        // The same path again, but narrower: 7.5 on 12 leaves 2.25 units of outline on either
        // side. Both paths must change together.
        brush.Line("M-28 -60 C-40 -122 40 -122 28 -60", 0xF0414E, 7.5f);
        brush.Line("M-20 -94 Q-10 -106 4 -106", 0xFF9AA0, 2.6f);
        brush.Tube("M26 -28 Q46 -32 52 -60", 0xB8C4E4, 13, 4.6f);
        brush.Solid("M41 -60 L44 -74 H62 L65 -58Z", 0xF0414E, 2.4f, .9f);
        brush.Solid("M-34 -14 C-46 -44 -30 -72 0 -72 C30 -72 46 -44 34 -14 Q0 -4 -34 -14Z", 0xC6D2F0, 2.8f, 1);
        brush.HappyEyes(-3, -46, 13, 7);
        brush.Solid(Oval(-3, -32, 6, 7), 0x6A1430, 2, 0);
        brush.Flat(Oval(-21, -34, 7, 5), 0xFF5E7C, .6f);
        brush.Flat(Oval(15, -34, 7, 5), 0xFF5E7C, .6f);
        brush.Line("M-32 -18 Q0 -9 32 -18", 0x8A9AC8, 3);
    }

    private static void PaintKettleLid(Brush brush)
    {
        // Painted around its own rim, which the piece puts at -70. The knob's top is at -19, so
        // even a full rattle of 5 lifts it only to about -94, under the handle, whose lower side
        // is near -100.
        brush.Solid("M-21 2 C-20 -12 20 -12 21 2 Q0 7 -21 2Z", 0xDCE6FA, 2.4f, .9f);
        brush.Solid(Circle(0, -13, 6), 0xF0414E, 2, 1);
    }

    private static void PaintBarrel(Brush brush)
    {
        // One shape serves both the fill and Inside, so staves and hoops end at the barrel's side.
        // They are drawn too long for that: the hoops run to x 48, while the barrel bulges to
        // about 42.
        Shape barrel = "M-29 -12 C-46 -38 -46 -68 -29 -94 H29 C46 -68 46 -38 29 -12 Q0 -6 -29 -12Z";
        brush.Shoes(0x6A3A9A, 14);
        brush.Tube("M36 -58 Q46 -56 48 -46", Oak, 7, 4);
        brush.Solid(barrel, Oak, 2.8f, .8f);
        brush.Inside(barrel, () =>
        {
            brush.Line("M-18 -96 C-27 -68 -27 -38 -18 -8 M0 -96 V-8 M18 -96 C27 -68 27 -38 18 -8", 0x8A4A2A, 2, .6f);
            brush.Line("M-48 -80 Q0 -70 48 -80 M-48 -24 Q0 -14 48 -24", Outline, 11);
            brush.Line("M-48 -80 Q0 -70 48 -80 M-48 -24 Q0 -14 48 -24", Honey, 7);
        });
        brush.Solid(Oval(0, -95, 29, 7), 0x8A3AC0, 2.4f, .8f);
        brush.Solid(Circle(-9, -101, 9), 0xA84AD8, 2.2f, 1);
        brush.Solid(Circle(8, -102, 10), 0x7A2AB0, 2.2f, 1);
        brush.Solid("M8 -111 C8 -122 20 -124 26 -118 C22 -110 16 -108 8 -111Z", 0x6BD13F, 2);
        brush.Eyes(2, -58, 11, 7.5f, .7f);
        // Bert has no Blink; his half-closed lids are part of the picture, in the colour of the
        // wood. Their gap and size must follow the Eyes above.
        brush.HeavyLids(2, -59, 11, 7.5f, Oak);
        brush.Line("M-17 -68 Q-9 -74 -3 -69 M7 -70 Q14 -76 21 -70", 0x5A2A18, 3.6f);
        brush.Solid(Block(-9, -49, 14, 9, 4), Honey, 2, 1);
        brush.Solid("M-9 -44 H1 V-32 H-7 V-36 H-9Z", Honey, 2, 1);
        brush.Line("M8 -36 Q17 -32 21 -40", 0x5A1A28, 3.2f);
    }

    private static void PaintDrop(Brush brush) => brush.Solid("M0 -5 C6 3 5 9 0 9 C-5 9 -6 3 0 -5Z", 0xA84AD8, 1.6f, 1);

    private static void PaintHandMirror(Brush brush)
    {
        brush.Tube("M0 6 V-12", Honey, 5, 4);
        brush.Solid(Oval(0, -30, 16, 19), Honey, 2.6f, 1);
        brush.Solid(Oval(0, -30, 11, 14), 0xBDEBFF, 1.8f, .8f);
        // A small barrel as the reflection. It keeps within 9 units of the middle, inside the
        // glass that reaches 11.
        brush.Solid("M-6 -20 C-9 -28 -8 -34 -5 -38 H5 C8 -34 9 -28 6 -20Z", Oak, 1.4f);
        brush.Line("M-3 -32 v2 M3 -32 v2 M-3 -26 q3 3 6 0", Outline, 1.8f);
        brush.Solid(Circle(0, 4, 7), Oak, 2);
    }

    private static void PaintCinnamon(Brush brush)
    {
        brush.Solid(Block(-5, -40, 10, 46, 4), 0xA8582E, 2.2f, .8f);
        brush.Line("M0 -38 V0", 0x6A3020, 2);
    }

    private static void PaintToddy(Brush brush)
    {
        Shape mug = "M-32 -80 H30 L26 -14 Q0 -5 -28 -14Z";
        brush.Shoes(0xC84A3A, 12);
        brush.Line("M28 -66 C60 -70 58 -26 25 -30", Outline, 13);
        brush.Line("M28 -66 C60 -70 58 -26 25 -30", 0xFFE0B0, 8);
        brush.Solid(mug, Toddy, 2.8f, 1);
        brush.Inside(mug, () =>
        {
            // In the middle this band runs at y -14 and is 17 wide, so it covers -22.5 to -5.5.
            // That goes past the mug's bottom at about -9.5, and Inside cuts off the rest.
            brush.Line("M-34 -19 Q0 -9 32 -19", 0xE8304E, 17);
            brush.Line("M-30 -24 l6 8 l6 -7 l6 9 l6 -8 l6 8 l6 -8 l6 8 l6 -9 l6 7", 0xFFF4E4, 3.4f);
        });
        // Draws the edge once more, because the layers inside reach up to the path and cover the
        // inner part of it.
        brush.Line(mug, 0x6A2A28, 2.6f);
        brush.Solid(Oval(-1, -80, 31, 7), 0xFFC060, 2.4f, .9f);
        brush.Solid(Circle(-27, -87, 15), 0xFFD93A, 2.4f, .9f);
        brush.Flat(Circle(-27, -87, 11), 0xFFF6A0);
        brush.Line("M-27 -97 V-77 M-36 -92 L-18 -82 M-36 -82 L-18 -92", 0xFFC52E, 2);
        brush.HappyEyes(-1, -54, 11, 6.5f);
        brush.Blush(-1, -46, 19);
        brush.Smile(-1, -48, 9);
    }

    private static void PaintOpenArm(Brush brush)
    {
        // Starts on the pivot at x -29, about where the mug's left side is at that height, so the
        // arm stays attached as it swings.
        brush.Tube("M0 0 Q-16 2 -22 -12", Toddy, 7, 4);
        brush.Solid(Circle(-23, -15, 7), Toddy, 2, 1);
    }

    private static void PaintCone(Brush brush)
    {
        Shape cone = "M-27 -54 H27 L12 -10 Q0 -5 -12 -10Z";
        brush.Shoes(0x3A2458, 8);
        brush.Solid(cone, 0xF2B460, 2.6f, .8f);
        // Three lines each way, mirrored, and longer than the cone is wide; Inside trims them at
        // its sides.
        brush.Inside(cone, () => brush.Line("M-30 -40 L10 0 M-20 -54 L20 -10 M-4 -56 L30 -20 M30 -40 L-10 0 M20 -54 L-20 -10 M4 -56 "
            + "L-30 -20", 0xB0703A, 2, .7f));
        brush.Solid("M0 -44 L-14 -52 V-36Z M0 -44 L14 -52 V-36Z", 0xE8304E, 2.2f, .9f);
        brush.Solid(Circle(0, -44, 4.6f), 0xE8304E, 1.8f);
        brush.Tube("M-20 -38 Q-38 -34 -32 -20", 0xF2B460, 6, 4);
    }

    private static void PaintSwirl(Brush brush)
    {
        // The scoops go from the top down, so a lower one covers the foot of the one above.
        brush.Solid("M-9 -48 C-16 -62 4 -62 2 -76 C18 -66 18 -54 10 -46Z", 0xFF9AE0, 2.6f, 1);
        brush.Solid("M-24 -34 C-30 -52 -8 -54 10 -56 C26 -54 28 -40 20 -32Z", 0xC07BFF, 2.6f, 1);
        brush.Solid("M-33 -2 C-46 -24 -30 -36 0 -38 C30 -38 46 -22 33 -2 Q16 8 0 2 Q-16 8 -33 -2Z", Galaxy, 2.8f, 1);
        // The cast gives the bracketed list a type, which foreach needs. The third number is a
        // star's outer radius and the inner one is .35 of it: 4 gives 1.4, a thin star with four
        // points.
        foreach ((float x, float y, float r) in ((float, float, float)[])
            [(-27, -24, 4), (28, -14, 4.5f), (12, -46, 4), (-12, -42, 3), (6, -62, 3)])
        {
            brush.Flat(Star(x, y, r, r * .35f, 4), 0xFFF8D0);
        }
        brush.Eyes(0, -18, 10, 7, .2f);
        brush.Smile(0, -8, 6);
    }

    private static void PaintTray(Brush brush)
    {
        // The arm is in the tray's picture and bobs with it. From the pivot at 38, -56 it begins
        // at 26, -36, close to the cone's side.
        brush.Tube("M-12 20 Q4 18 2 2", 0xF2B460, 6, 4);
        brush.Solid("M-10 -12 C-14 -20 -6 -24 0 -34 C8 -26 14 -18 10 -12Z", 0xFF9AE0, 2.2f, 1);
        brush.Solid("M-9 -12 H9 L5 -3 H-5Z", 0x58D8E8, 2);
        brush.Solid(Oval(0, -1, 21, 4), 0xDCE6FA, 2.2f, .9f);
        brush.Solid(Circle(1, 6, 6), 0xF4F2FF, 2);
    }
}
