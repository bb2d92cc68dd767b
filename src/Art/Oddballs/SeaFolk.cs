/*
 * Draws four characters from the sea: a singing squid, a cooking crab, a mussel with strong arms
 * and a tiny doctor. Each field gives OddballArt a greeting and a function that hangs the Paint
 * pictures on movements through OddballPieces. Joints without a picture move several pieces as
 * one, while a mouth or an arm has its own picture and can move alone. Such parts are painted
 * around the point they turn and stretch about, so moving something in a Paint method may need a
 * matching change in the field.
 */
namespace BrakmorTolvin.Art;

/// <summary>The neighbours from the reef.</summary>
internal static class SeaFolk
{
    /// <summary>
    /// The crab and its two claws are three pictures that match only through this colour.
    /// </summary>
    private const uint Crab = 0xFF5A45;
    private const uint Shell = 0x4A5AC8;
    private const uint Muscle = 0xFFA47A;
    private const uint Plankton = 0x58E0C8;

    /// <summary>
    /// Tentacles, body and mouth share the pace 2.4 and so swell together. The mouth adds a quick
    /// tremble of .08 at pace 13, which keeps its height between .77 and 1.23 of the painted one.
    /// It hangs on the squid and leans with it; the microphone does not.
    /// </summary>
    public static readonly OddballArt OperaSquid = new("OperaSquid", new(Manner.PuffUp, Treat.Note, 0xFFFFFF), pieces =>
    [
        pieces.Piece(PaintTentacles, time => new(0, 0, 0, 1 + Wave(time, 2.4f, .05f), 1)),
        pieces.Piece(PaintSquid, time => new(0, 0, Wave(time, 1.2f, 3), 1, 1 + Wave(time, 2.4f, .03f)),
            pieces.Piece(PaintAria, time => new(0, -50, 0, 1 + Wave(time, 2.4f, .12f), 1 + Wave(time, 13, .08f) + Wave(time, 2.4f, .15f)))),
        pieces.Held(PaintMicrophone, 33, -34),
    ]);

    /// <summary>
    /// The outer joint carries the whole crab from side to side. Its wave of 1.5 goes through Sin,
    /// which is nearly flat there, so the crab hurries through the middle and lingers at about 5
    /// units on either side. The cleaver turns between 10 and -16 degrees, and Abs makes it stop
    /// hard at 10, like a chop.
    /// </summary>
    public static readonly OddballArt ChefCrab = new("ChefCrab", new(Manner.Swagger, Treat.Crumb, 0xFF8A2E), pieces =>
    [
        pieces.Piece(null, time => new(MathF.Sin(Wave(time, 1.5f, 1.5f)) * 5, 0),
            pieces.Piece(PaintCrab, Scuttle),
            pieces.Piece(PaintToque, time => new(0, -54, Wave(time, 3, 4), 1, 1 + Wave(time, 6, .03f))),
            pieces.Piece(PaintCleaver, time => new(-46, -42, 10 - MathF.Abs(Wave(time, 5, 26)))),
            pieces.Held(PaintFreeClaw, 46, -38, 7, 2.5f)),
    ]);

    /// <summary>
    /// The strong arm comes before the shell, which hides its shoulder; the jar arm comes after and
    /// lies in front. The quick, small wave of the jar arm looks like straining.
    /// </summary>
    public static readonly OddballArt MuscleMussel = new("MuscleMussel", new(Manner.Stretch, Treat.Star, 0xFFD23F), pieces =>
    [
        pieces.Piece(PaintStrongArm, time => new(-30, -42, Wave(time, 3, 4), 1 + Wave(time, 6, .03f), 1)),
        pieces.Piece(PaintMussel, time => new(0, 0, 0, 1, 1 + Wave(time, 3, .015f)),
            pieces.Blink(0, -56, 9, 6.5f, 0xFFE0D0)),
        pieces.Piece(PaintJarArm, time => new(30, -42, Wave(time, 11, 2))),
    ]);

    /// <summary>
    /// The glass slide stays still while the joint without a picture hops with doctor and
    /// megaphone. The doctor's feet are painted at 26, so at the size 1.28 they stand 33 below the
    /// pivot, near y -9. A hop of 3 keeps them in the drop, whose top is near -14.
    /// </summary>
    public static readonly OddballArt DoctorPlankton = new("DoctorPlankton", new(Manner.Tremble, Treat.Heart, 0x58E0C8), pieces =>
    [
        pieces.Piece(PaintPractice),
        pieces.Piece(null, time => new(0, -MathF.Abs(Wave(time, 4.5f, 3))),
            pieces.Piece(PaintPlankton, time => Stance.Sized(-34, -42, 1.28f, Wave(time, 4.5f, 3))),
            pieces.Piece(PaintMegaphone, time => Stance.Sized(2, -42, 1 + Wave(time, 13, .02f), Wave(time, 2.2f, 4) - 8))),
    ]);

    /// <summary>
    /// Abs turns the wave into hops that do not go below the floor. At twice the pace of the tilt
    /// this gives four hops to one full sway.
    /// </summary>
    private static Stance Scuttle(double time) => new(0, -MathF.Abs(Wave(time, 6, 2)), Wave(time, 3, 2));

    private static void PaintTentacles(Brush brush)
    {
        brush.Tube("M-12 -34 Q-44 -34 -46 -8 Q-46 2 -36 0 M-8 -28 Q-26 -18 -24 0 M8 -28 Q26 -18 24 0 M12 -34 Q44 -34 46 -8 Q46 2 36 0 "
            + "M0 -28 V-2", 0xE0609A, 11, 4.6f);
    }

    private static void PaintSquid(Brush brush)
    {
        brush.Solid("M-28 -84 L-46 -72 L-28 -62Z M28 -84 L46 -72 L28 -62Z", 0xFF8AC0, 2.4f);
        brush.Solid("M-29 -34 C-34 -70 -22 -112 0 -116 C22 -112 34 -70 29 -34 Q0 -22 -29 -34Z", 0xFF7AB0, 2.8f, .9f);
        foreach ((float x, float y) in ((float, float)[])[(-8, -100), (8, -94), (-2, -86)])
        {
            brush.Flat(Circle(x, y, 3.4f), 0xFFD0E4);
        }
        brush.HappyEyes(0, -70, 11, 7);
        brush.Line("M-18 -68 l-4 -3 M18 -68 l4 -3", Outline, 2.4f);
        brush.Blush(0, -56, 20);
        // Seven pearls along the lower edge of the body. They hang lowest in the middle: y is -32
        // for i = 0 and 6, and -26 for i = 3. Being 8 apart with a radius of 4.8, they overlap a
        // little.
        for (int i = 0; i < 7; i++)
        {
            brush.Solid(Circle(-24 + i * 8, -32 + (3 - Math.Abs(i - 3)) * 2, 4.8f), 0xFDF8FF, 1.5f, 1);
        }
    }

    private static void PaintAria(Brush brush)
    {
        brush.Solid(Oval(0, 0, 9, 11), 0x6A1430, 2, 0);
        brush.Flat(Oval(0, 6, 6, 4), 0xFF7A8A);
    }

    private static void PaintMicrophone(Brush brush)
    {
        brush.Tube("M-14 14 Q4 16 2 2", 0xE0609A, 9, 4.4f);
        brush.Solid("M-4 -2 H6 L4 12 H-2Z", 0x4A4468, 2);
        brush.Solid(Circle(1, -10, 9), Steel, 2.2f, .9f);
        brush.Line("M-6 -10 H8 M1 -18 V-2", 0x6A6498, 1.6f);
        brush.Solid(Oval(15, -34, 4, 3.2f), White, 1.6f);
        brush.Line("M18.5 -35 V-50 L26 -46", White, 2.8f);
    }

    private static void PaintCrab(Brush brush)
    {
        brush.Tube("M-26 -16 L-44 -14 L-50 1 M-20 -12 L-32 -8 L-34 2 M26 -16 L44 -14 L50 1 M20 -12 L32 -8 L34 2", Crab, 5.5f, 4);
        // The arms end at -46, -40 and 46, -38, where ChefCrab places the cleaver and the free
        // claw; move them together. The body comes next and covers the shoulders.
        brush.Tube("M-32 -28 Q-48 -28 -46 -40 M32 -28 Q48 -28 46 -38", Crab, 7, 4.2f);
        brush.Solid("M-36 -34 C-36 -58 36 -58 36 -34 C36 -8 -36 -8 -36 -34Z", Crab, 2.8f, .9f);
        brush.Eyes(0, -42, 10, 8, -.3f);
        brush.Line("M-3 -29 Q-14 -36 -20 -25 M3 -29 Q14 -36 20 -25", 0x4A1A30, 5);
        brush.Line("M-6 -21 Q0 -17 6 -21", 0x6A1430, 2.8f);
    }

    private static void PaintToque(Brush brush)
    {
        brush.Solid("M-19 -8 C-42 -14 -34 -42 -17 -38 C-14 -56 14 -56 17 -38 C34 -42 42 -14 19 -8Z", 0xFDFCFF, 2.6f, .3f);
        brush.Line("M-7 -14 L-9 -30 M7 -14 L9 -30", 0xC8C0E0, 2.4f);
        // The band goes over the lower ends of the puff. Its bottom at 2, with the pivot at -54,
        // meets the top of the crab at about -52.
        brush.Solid(Block(-20, -12, 40, 14, 4), 0xFDFCFF, 2.4f, .3f);
    }

    private static void PaintCleaver(Brush brush)
    {
        brush.Tube("M0 -6 V-20", 0x8A5638, 6, 4);
        brush.Solid("M-6 -22 H6 V-56 Q-16 -60 -22 -50 V-24 Q-14 -20 -6 -22Z", 0xDCE6FA, 2.6f, 1);
        brush.Flat(Circle(-14, -48, 2.6f), 0x6A6498);
        // The claw sits on the pivot and is painted last, so it closes over the handle.
        brush.Solid("M-13 2 C-16 -14 -4 -16 0 -10 C4 -16 16 -14 13 2 C10 10 -10 10 -13 2Z", Crab, 2.4f, 1);
    }

    private static void PaintFreeClaw(Brush brush)
    {
        brush.Solid("M-10 4 C-20 -14 -10 -32 4 -34 L2 -18 L16 -30 C24 -16 18 2 4 8Z", Crab, 2.6f, 1);
    }

    private static void PaintMussel(Brush brush)
    {
        brush.Shoes(0xF0414E, 12);
        brush.Solid("M-30 -24 C-38 -66 -22 -108 0 -110 C22 -108 38 -66 30 -24 C24 -8 -24 -8 -30 -24Z", Shell, 2.8f, 1);
        brush.Line("M-26 -46 C-22 -78 -10 -98 0 -102 M26 -46 C22 -78 10 -98 0 -102", 0x8A9AFF, 3, .8f);
        brush.Solid("M-22 -34 C-26 -64 -12 -78 0 -78 C12 -78 26 -64 22 -34 C16 -20 -16 -20 -22 -34Z", 0xFFE0D0, 2.2f, .7f);
        // The Blink in MuscleMussel repeats these four numbers, and its colour is that of the face
        // above.
        brush.Eyes(0, -56, 9, 6.5f);
        brush.Brows(0, -66, 9, 2.5f, 0x3A2048, 4);
        brush.Line("M-7 -40 H7", 0x6A1430, 3.4f);
        brush.Line("M-22 -82 Q0 -90 22 -82", Outline, 8);
        // Leaves 1.7 units of outline on either side, since the same path was just drawn 8 wide.
        brush.Line("M-22 -82 Q0 -90 22 -82", 0xFFE95A, 4.6f);
    }

    /// <summary>Bent upward, with a biceps like a melon.</summary>
    private static void PaintStrongArm(Brush brush)
    {
        brush.Tube("M4 4 L-24 4 L-22 -24", Muscle, 13, 4.6f);
        brush.Solid(Oval(-10, -5, 13, 12), Muscle, 2.4f, 1);
        brush.Line("M-14 -10 Q-8 -13 -3 -9", White, 2.6f, .7f);
        // Covers the open end of the forearm at -22, -24.
        brush.Solid(Circle(-21, -32, 11), Muscle, 2.6f, 1);
        brush.Line("M-27 -33 h6 M-27 -28 h6", 0xA84A3A, 2);
    }

    private static void PaintJarArm(Brush brush)
    {
        brush.Tube("M-4 4 L24 4 L22 -10", Muscle, 13, 4.6f);
        brush.Solid(Oval(10, -5, 13, 12), Muscle, 2.4f, 1);
        brush.Solid(Block(9, -50, 27, 34, 7), 0x9AE86A, 2.4f, 1);
        brush.Solid(Oval(17, -30, 5, 8), 0x4FA83A, 1.4f);
        brush.Solid(Oval(28, -28, 5, 8), 0x4FA83A, 1.4f);
        brush.Solid(Block(8, -58, 29, 11, 3), 0xF0414E, 2.4f, 1);
        // The fist comes after the jar, whose bottom is at -16, and so grips it from the front.
        brush.Solid(Oval(23, -16, 13, 8), Muscle, 2.6f, 1);
    }

    /// <summary>A drop of water on a glass slide, with its own sign.</summary>
    private static void PaintPractice(Brush brush)
    {
        brush.Solid(Block(-66, -6, 74, 9, 3), 0xBDEBFF, 2.4f, .9f);
        brush.Solid("M-62 -6 C-60 -17 0 -17 4 -6Z", 0x58B8F8, 2.2f, 1);
    }

    private static void PaintPlankton(Brush brush)
    {
        // Legs and feelers go first, so the round body hides where they begin.
        brush.Tube("M-6 18 V26 M6 18 V26", Plankton, 4, 3);
        brush.Tube("M-7 -16 Q-14 -30 -26 -28 M5 -17 Q8 -32 20 -34", Plankton, 3, 2.8f);
        brush.Solid(Circle(-27, -28, 3), 0xFF7AB0, 1.4f);
        brush.Solid(Circle(21, -34, 3), 0xFF7AB0, 1.4f);
        brush.Solid(Oval(0, 2, 20, 20), Plankton, 2.4f, 1);
        brush.Solid("M-19 8 Q-6 14 0 10 Q6 14 19 8 C18 27 -18 27 -19 8Z", 0xFDFCFF, 2, .4f);
        brush.Line("M-12 15 v-5 M-14.5 12.5 h5", 0xF0304E, 2.4f);
        brush.Eyes(0, -5, 7, 5.5f, .3f);
        brush.Brows(0, -14, 7, 2, Outline, 2.6f);
    }

    private static void PaintMegaphone(Brush brush)
    {
        brush.Solid("M-14 2 L-16 16 H-6 L-5 2Z", 0x4A3F80, 2.2f);
        brush.Solid("M-16 -8 L44 -48 C58 -38 62 12 50 26 L-14 8Z", 0xFF5A6B, 2.8f, 1);
        brush.Solid(Oval(48, -11, 13, 38), 0xFFE0E4, 2.6f, .7f);
        brush.Solid(Oval(50, -11, 7, 27), 0x8A1A40, 2, 0);
        brush.Line("M-2 -12 L36 -34", White, 4, .6f);
        brush.Solid(Block(-22, -9, 10, 17, 4), 0x4A3F80, 2.2f, 1);
        // The hand belongs to this picture and follows the megaphone; only the colour ties it to
        // the doctor.
        brush.Solid(Circle(-10, 15, 7), Plankton, 2.2f, 1);
    }
}
