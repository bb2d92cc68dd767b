/*
 * Builds four fiery characters as OddballArt values, each from a function that lists joints from
 * back to front. Paint methods draw around a local origin, while the time functions give position,
 * angle and scale, so a drawing can be reused, as the dragon's wing is. MagmaMike ties three
 * motions to one cycle of four seconds: Pressure swells volcano and crown, and the bombs fly when
 * it drops. Blob makes the drifting lava of the lamp. Poses are computed from time alone and carry
 * nothing over from frame to frame.
 */
namespace BrakmorTolvin.Art;

/// <summary>Those who are never cold.</summary>
internal static class Furnace
{
    private const uint Basalt = 0x9A5A78;
    private const uint Dragon = 0xFF7A5A;

    /// <summary>
    /// The blobs lie on top of the finished lamp, so the face has to be a later joint of its own;
    /// as part of PaintLavaLamp it would disappear behind them.
    /// </summary>
    public static readonly OddballArt LadyLava = new("LadyLava", new(Manner.Stretch, Treat.Drop, 0xFF7A2E), pieces =>
    [
        pieces.Body(PaintLavaLamp,
            Blob(pieces, -9, 10, 0),
            Blob(pieces, 10, 7, 2),
            pieces.Piece(PaintLavaFace),
            pieces.Held(PaintFan, 33, -26, 16, 1.8f)),
    ]);

    /// <summary>
    /// The steam comes before the lid and so rises from behind it. Max keeps the lid from sinking
    /// below the rim at -66: it lifts by up to 5 in one half of the wave and just tilts in the
    /// other.
    /// </summary>
    public static readonly OddballArt BaronBarbecue = new("BaronBarbecue", new(Manner.Bow, Treat.Flame, 0xFFA53A), pieces =>
    [
        pieces.Body(PaintGrill,
            Effects.Steam(0, -74, 3, 0xE8D8F0, .6f, 28),
            pieces.Piece(PaintGrillLid, time => new(0, -66 - MathF.Max(0, Wave(time, 1.5f, 5)), Wave(time, 1.5f, 3)))),
        pieces.Held(PaintSausageFork, 46, -34, 8, 2.2f),
    ]);

    /// <summary>Holds it in, holds it in, and cannot.</summary>
    public static readonly OddballArt MagmaMike = new("MagmaMike", new(Manner.PuffUp, Treat.Flame, 0xFF5A1E), pieces =>
    [
        Effects.Group(5, i => pieces.Piece(PaintLavaBomb, time =>
        {
            // Flight is 0 until second 3, the moment Pressure begins to fall, and reaches 1 at
            // 3.9. The 4 and the 3 have to stay equal to those in Pressure, or the bombs would
            // leave before or after the eruption.
            float flight = Rush(time % 4, 3, 3.9f);
            float across = (i - 2) * 20;
            // Bombs further out fly lower: the arc adds 30 for the middle one, 24 and then 18 for
            // its neighbours. The last term lets them land 16 below the start, so the middle bomb
            // goes from 92 to 76 and is at 92 + 30 - 8 = 114 halfway if Swell peaks at 1.
            float height = 92 + Swell(flight) * (30 - MathF.Abs(i - 2) * 6) - flight * 16;
            // Size 0 hides a bomb before its start and after its landing, when flight is exactly 0
            // or 1.
            return Stance.Sized(across * flight, -height, flight is > 0 and < 1 ? 1 : 0);
        })),
        pieces.Piece(PaintLavaCrown, time => new(0, -88, 0, 1, 1 + Pressure(time) * .2f + Wave(time, 6, .06f))),
        pieces.Piece(PaintVolcano, time =>
        {
            float pressure = Pressure(time);
            // Pressure sets the reach of the trembling as well as the bulge. At 1 the cone is 1.04
            // wide and .98 high, and at 0 it stands still.
            return new(Wave(time, 43, pressure * 1.3f), 0, 0, 1 + pressure * .04f, 1 - pressure * .02f);
        }),
    ]);

    /// <summary>
    /// The wings are listed before the body to stay behind it. The right one is mirrored by the -1
    /// and repeats the left one's speed 4 with -12 for 12, so a change to one must be made to the
    /// other. The flame is nested in the curtain and swings with it; its three different speeds
    /// keep the flicker irregular.
    /// </summary>
    public static readonly OddballArt DragonDot = new("DragonDot", new(Manner.Hop, Treat.Flame, 0xFF8A1E), pieces =>
    [
        pieces.Held(PaintDragonWing, -18, -48, 12, 4),
        pieces.Piece(PaintDragonWing, time => new(18, -48, Wave(time, 4, -12), -1)),
        pieces.Body(PaintDragon,
            pieces.Blink(0, -72, 11, 8, Dragon)),
        pieces.Held(PaintCurtain, 46, -34, 4, 2,
            pieces.Piece(PaintFlame, time => new(4, 26, Wave(time, 7, 8), 1 + Wave(time, 9, .1f), 1 + Wave(time, 13, .18f)))),
    ]);

    /// <summary>
    /// Builds up from 0 to 1 in three seconds, drops to 0 by 3.3 and rests until 4. Both branches
    /// give 1 at second 3 and 0 at the wrap, so nothing jumps.
    /// </summary>
    private static float Pressure(double time) => time % 4 < 3 ? Rush(time % 4, 0, 3) : 1 - Rush(time % 4, 3, 3.3f);

    /// <summary>
    /// Nothing clips a blob to the glass, so its radius and travel must fit inside. Its centre
    /// moves between -85 and -37; with radius 10 and no stretch it reaches from -95 to -27, while
    /// the glass spans -96 to -26. The start value shifts the waves and keeps two blobs from moving
    /// in step.
    /// </summary>
    private static Joint Blob(OddballPieces pieces, float x, float radius, float start) => pieces.Piece(
        brush => brush.Solid(Circle(0, 0, radius), 0xFF7A2E, 0, 1),
        time => new(x + Wave(time, .5f, 3, start), -61 - Wave(time, .45f, 24, start), 0, 1, 1 + Wave(time, .9f, .15f, start)));

    private static void PaintLavaLamp(Brush brush)
    {
        brush.Solid("M-24 0 L-16 -26 H16 L24 0 Q0 6 -24 0Z", Honey, 2.6f, 1);
        Shape glass = "M-17 -26 C-34 -50 -22 -78 -13 -96 H13 C22 -78 34 -50 17 -26Z";
        brush.Solid(glass, 0xFF8AD8, 2.6f, .9f);
        // The pool is wider than the foot of the glass and the upper blob rises above its top, so
        // both need the clip.
        brush.Inside(glass, () =>
        {
            brush.Solid(Oval(2, -28, 20, 9), 0xFF7A2E, 0, 1);
            brush.Solid(Circle(4, -94, 9), 0xFF7A2E, 0, 1);
        });
        // The contents have painted over the inner half of the outline, so it is drawn again.
        brush.Line(glass, 0x7A2068, 2.6f);
        brush.Line("M-18 -46 Q-18 -64 -12 -78", White, 4, .7f);
        brush.Solid("M-16 -95 L-8 -112 H8 L16 -95Z", Honey, 2.4f, 1);
        for (int i = -1; i <= 1; i++)
        {
            // The outer pearls sit 2 higher than the middle one, which makes the row sag.
            brush.Solid(Circle(i * 9, -25 - Math.Abs(i) * 2, 4.6f), 0xFDF4FF, 1.4f);
        }
    }

    private static void PaintLavaFace(Brush brush)
    {
        brush.Eyes(0, -66, 8, 6.6f);
        // One unit above the eyes, so slightly more than the lower half stays open.
        brush.HeavyLids(0, -67, 8, 6.6f, 0xC05AD8);
        brush.Line("M-14 -68 l-6 -3 M14 -68 l6 -3", Outline, 2.6f);
        brush.Solid("M-6 -53 Q-3 -57 0 -54 Q3 -57 6 -53 Q0 -46 -6 -53Z", 0xE8203E, 1.4f);
    }

    private static void PaintFan(Brush brush)
    {
        for (int i = 0; i < 5; i++)
        {
            // The blades stand at -44, -19, 6, 31 and 56 degrees. The lambda reads the loop
            // variable itself, so the alternating colours rely on At running it before i moves on.
            // The u suffixes make the choice a uint, as Solid takes it.
            brush.At(0, 0, () => brush.Solid("M0 0 L-7 -32 Q0 -38 7 -32Z", i % 2 == 0 ? 0x8A3AD8u : 0xFFC0EAu, 1.8f), 1, -44 + i * 25);
        }
        brush.Solid(Circle(0, 1, 6.4f), Honey, 2);
    }

    private static void PaintGrill(Brush brush)
    {
        brush.Tube("M-20 -26 L-32 0 M20 -26 L32 0 M0 -22 V-2", 0xB8C4E4, 5, 4);
        brush.Solid(Circle(-32, -3, 6), 0x4A3F80, 2.2f, 1);
        brush.Solid(Circle(32, -3, 6), 0x4A3F80, 2.2f, 1);
        brush.Solid("M-42 -64 H42 C40 -8 -40 -8 -42 -64Z", 0xD8344E, 2.8f, 1);
        brush.Eyes(0, -50, 11, 7.5f, .2f);
        brush.HeavyLids(0, -51, 11, 7.5f, 0xD8344E);
        // Centred on the right eye, whose gap is also 11; move both together.
        brush.Line(Circle(11, -50, 11), Honey, 3);
        brush.Line("M21 -46 Q27 -36 22 -28", Honey, 2);
        brush.Solid("M0 -36 C-10 -44 -18 -30 -30 -40 C-28 -24 -8 -24 0 -31 C8 -24 28 -24 30 -40 C18 -30 10 -44 0 -36Z",
            0x4A2030, 2.2f, .9f);
    }

    private static void PaintGrillLid(Brush brush)
    {
        brush.Solid("M-44 2 C-42 -44 42 -44 44 2 Q0 10 -44 2Z", 0xE8405A, 2.8f, 1);
        brush.Line("M-30 -12 Q-22 -28 -4 -30", White, 4, .6f);
        // Stroked 8 wide in the outline colour and then 4 in honey, leaving a border of 2 around
        // the handle.
        brush.Line("M-9 -34 V-42 H9 V-34", Outline, 8);
        brush.Line("M-9 -34 V-42 H9 V-34", Honey, 4);
        brush.Line("M-42 0 Q0 8 42 0", Honey, 4);
    }

    /// <summary>
    /// The hand is centred on 0, 0, so the fork swings from the fist.
    /// </summary>
    private static void PaintSausageFork(Brush brush)
    {
        brush.Tube("M0 14 V-30 M-6 -42 V-32 H6 V-42", 0xDCE6FA, 3, 3);
        brush.At(0, -50, () =>
        {
            brush.Solid(Block(-20, -8, 40, 16, 8), 0xD8703A, 2.4f, 1);
            brush.Line("M-9 -5 l4 9 M-1 -5 l4 9 M7 -5 l4 9", 0x7A2A18, 2.4f);
        }, 1, -18);
        brush.Solid(Circle(0, 0, 7.5f), 0xFDFAFF, 2.2f, .4f);
    }

    private static void PaintVolcano(Brush brush)
    {
        brush.Solid("M-58 0 C-40 -20 -32 -56 -24 -90 Q0 -80 24 -90 C32 -56 40 -20 58 0 Q0 8 -58 0Z", Basalt, 2.8f, .9f);
        brush.Solid("M-24 -90 Q0 -80 24 -90 L27 -76 Q22 -60 17 -72 Q12 -82 8 -70 Q4 -58 -2 -70 Q-6 -80 -12 -66 Q-18 -54 -22 -68 L-27 -76Z",
            0xFF8A1E, 2.4f, 1);
        brush.Eyes(0, -46, 12, 8.5f);
        // A negative tilt raises the inner ends: they lie at -63 and the outer ones at -57, which
        // looks worried.
        brush.Brows(0, -60, 13, -3, 0x4A1A38, 4);
        brush.Flat(Oval(-25, -32, 6, 4), 0xFF3A4A, .8f);
        brush.Flat(Oval(25, -32, 6, 4), 0xFF3A4A, .8f);
        brush.Solid("M-15 -30 Q0 -35 15 -30 L14 -20 Q0 -24 -14 -20Z", White, 2.4f, 0);
        brush.Line("M-7 -32 V-22 M0 -33 V-23 M7 -32 V-22 M-14 -25 Q0 -29 14 -25", 0x6A2040, 1.8f);
        brush.Solid("M-5 -18 H6 L4 -13 L8 -5 L1 0 L-6 -5 L-3 -13Z", 0x58C8F0, 2.2f, .9f);
    }

    /// <summary>
    /// The base reaches below 0 so that it stays tucked behind the crater while MagmaMike stretches
    /// the crown upward from this origin.
    /// </summary>
    private static void PaintLavaCrown(Brush brush) =>
        brush.Solid("M-22 6 C-30 -8 -18 -12 -20 -24 C-10 -20 -8 -14 -6 -10 C-4 -20 -6 -26 0 -34 C10 -26 8 -16 8 -10 C12 -14 16 -18 20 -18 "
            + "C20 -8 28 -6 22 6 Q0 12 -22 6Z", 0xFFC53A, 2.6f, 1);

    private static void PaintLavaBomb(Brush brush) => brush.Solid(Circle(0, 0, 6), 0xFF7A1E, 2, 1);

    /// <summary>
    /// Drawn for the left side with the root near 0, 0, the point it beats from.
    /// </summary>
    private static void PaintDragonWing(Brush brush)
    {
        brush.Solid("M4 6 C-6 -10 -20 -34 -42 -36 C-38 -26 -42 -20 -46 -14 C-36 -14 -32 -8 -32 0 C-22 -4 -14 2 -10 10Z",
            0xFFC53A, 2.6f, .9f);
        brush.Line("M0 4 L-34 -28 M0 6 L-28 -6", 0xC07020, 2);
    }

    private static void PaintDragon(Brush brush)
    {
        // The tail goes first, and the body then covers its root.
        brush.Tube("M-14 -10 Q-44 2 -50 -16", Dragon, 10, 4.6f);
        brush.Solid("M-44 -18 L-50 -34 L-60 -18 Q-52 -10 -44 -18Z", 0xFFC53A, 2.2f, .9f);
        brush.Solid("M-26 -4 C-32 -36 -18 -54 0 -54 C18 -54 32 -36 26 -4 Q0 4 -26 -4Z", Dragon, 2.8f, .8f);
        brush.Solid("M-14 -6 C-18 -28 -10 -42 0 -42 C10 -42 18 -28 14 -6 Q0 0 -14 -6Z", 0xFFE9A0, 1.8f, .6f);
        brush.Line("M-13 -26 Q0 -21 13 -26 M-14 -15 Q0 -10 14 -15", 0xE0A850, 2);
        brush.Solid(Oval(-16, -2, 12, 7), Dragon, 2.4f, .9f);
        brush.Solid(Oval(16, -2, 12, 7), Dragon, 2.4f, .9f);
        brush.Solid("M-20 -92 L-30 -114 L-8 -98Z M20 -92 L30 -114 L8 -98Z", 0xFFE9A0, 2.4f, .9f);
        brush.Solid("M-31 -72 C-32 -104 32 -104 31 -72 C34 -44 -34 -44 -31 -72Z", Dragon, 2.8f, .9f);
        // The list mixes spots for head and body, so it has to wait until both are painted.
        foreach ((float x, float y, float r) in ((float, float, float)[])
            [(-4, -91, 4.5f), (9, -89, 3.4f), (-15, -86, 3), (-22, -22, 4), (23, -26, 3.6f)])
        {
            brush.Flat(Circle(x, y, r), 0xFFD34A);
        }
        brush.Eyes(0, -72, 11, 8, .6f);
        brush.Brows(0, -85, 11, -2, 0x8A2838, 3);
        brush.Flat(Circle(-5, -59, 1.8f), 0x8A2838);
        brush.Flat(Circle(5, -59, 1.8f), 0x8A2838);
        brush.Line("M-9 -53 Q-5 -49 0 -53 Q5 -57 9 -53", 0x6A1430, 3);
    }

    private static void PaintCurtain(Brush brush)
    {
        brush.Tube("M-18 -26 H24", 0xD9975A, 4, 3.4f);
        brush.Solid("M-12 -22 H20 L22 20 L15 13 L10 24 L4 14 L-2 22 L-8 14 L-14 18Z", 0x58C8F0, 2.4f, .8f);
        brush.Line("M-4 -20 L-5 8 M4 -20 V10 M12 -20 L13 10", 0x2A80B8, 2);
        // Retraces the hem of the cloth above from left to right as a scorched edge; a change to
        // the zigzag is needed in both paths.
        brush.Line("M-13 18 L-8 14 L-2 22 L4 14 L10 24 L15 13 L22 20", 0x4A2038, 3.6f);
        brush.Solid(Circle(-14, -24, 7), Dragon, 2.2f);
    }

    /// <summary>
    /// The base lies near y 0, so the scaling in DragonDot makes the tip leap while the foot stays
    /// at the cloth.
    /// </summary>
    private static void PaintFlame(Brush brush)
    {
        brush.Solid("M-10 2 C-16 -12 -4 -14 -4 -28 C8 -20 14 -8 10 2 Q0 8 -10 2Z", 0xFF8A1E, 2, 1);
        brush.Flat("M-4 2 C-8 -6 0 -8 0 -14 C6 -8 6 -2 4 2 Q0 5 -4 2Z", 0xFFF07A);
    }
}
