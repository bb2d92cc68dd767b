namespace BrakmorTolvin.Art;

/// <summary>The neighbours from the reef.</summary>
internal static class SeaFolk
{
    private const uint Crab = 0xFF5A45;
    private const uint Puffer = 0xFFD23F;
    private const uint Shell = 0x4A5AC8;
    private const uint Muscle = 0xFFA47A;
    private const uint Plankton = 0x58E0C8;
    private const uint Goldfish = 0xFF8A3A;
    private const uint Gum = 0xFF8AD0;
    private const uint Eel = 0x3FB8E8;

    public static readonly OddballArt OperaSquid = new("OperaSquid", pieces =>
    [
        pieces.Piece(PaintTentacles, time => new(0, 0, 0, 1 + Wave(time, 2.4f, .05f), 1)),
        pieces.Piece(PaintSquid, time => new(0, 0, Wave(time, 1.2f, 3), 1, 1 + Wave(time, 2.4f, .03f)),
            pieces.Piece(PaintAria, time => new(0, -50, 0, 1 + Wave(time, 2.4f, .12f), 1 + Wave(time, 13, .08f) + Wave(time, 2.4f, .15f)))),
        pieces.Held(PaintMicrophone, 33, -34),
    ]);

    public static readonly OddballArt ChefCrab = new("ChefCrab", pieces =>
    [
        pieces.Piece(null, time => new(MathF.Sin(Wave(time, 1.5f, 1.5f)) * 5, 0),
            pieces.Piece(PaintCrab, PaintedScuttle),
            pieces.Piece(PaintToque, time => new(0, -54, Wave(time, 3, 4), 1, 1 + Wave(time, 6, .03f))),
            pieces.Piece(PaintCleaver, time => new(-46, -42, 10 - MathF.Abs(Wave(time, 5, 26)))),
            pieces.Held(PaintFreeClaw, 46, -38, 7, 2.5f)),
    ]);

    /// <summary>Grows with every lost life.</summary>
    public static readonly OddballArt PixelPuffer = new("PixelPuffer", pieces =>
    [
        pieces.Piece(PaintPuffer, time => Stance.Sized(0, -48, 1 + MathF.Max(0, Wave(time, 1.9f, .07f)), Wave(time, 38, MathF.Max(0, Wave(time, 1.9f, 1.4f))))),
        pieces.Piece(PaintGamepad, time => new(0, -14 + Wave(time, 17, .6f), Wave(time, 5, 4))),
    ]);

    public static readonly OddballArt MuscleMussel = new("MuscleMussel", pieces =>
    [
        pieces.Piece(PaintStrongArm, time => new(-30, -42, Wave(time, 3, 4), 1 + Wave(time, 6, .03f), 1)),
        pieces.Piece(PaintMussel, time => new(0, 0, 0, 1, 1 + Wave(time, 3, .015f)),
            pieces.Blink(0, -56, 9, 6.5f, 0xFFE0D0)),
        pieces.Piece(PaintJarArm, time => new(30, -42, Wave(time, 11, 2))),
    ]);

    public static readonly OddballArt DoctorPlankton = new("DoctorPlankton", pieces =>
    [
        pieces.Piece(PaintPractice),
        pieces.Piece(PaintPlankton, time => new(-24, -36 - MathF.Abs(Wave(time, 4.5f, 3)), Wave(time, 4.5f, 3))),
        pieces.Piece(PaintMegaphone, time => Stance.Sized(-6, -56 - MathF.Abs(Wave(time, 4.5f, 3)), 1 + Wave(time, 13, .02f), Wave(time, 2.2f, 4))),
    ]);

    /// <summary>The bubble grows until it bursts, and she starts the next sentence.</summary>
    public static readonly OddballArt BubbleBarb = new("BubbleBarb", pieces =>
    [
        pieces.Piece(PaintGoldfish, time => new(0, 0, Wave(time, 2.1f, 3)),
            pieces.Held(PaintSideFin, 28, -42, 16, 4.2f),
            pieces.Piece(PaintGum, time => Stance.Sized(-16, -52, Blow(time)))),
    ]);

    public static readonly OddballArt VoltaEel = new("VoltaEel", pieces =>
    [
        Lights.Glow(2, -108, 46, 46, 0xFFF08A, time => .6f + Wave(time, 23, .12f)),
        pieces.Piece(PaintEel, time => new(0, 0, Wave(time, 1.7f, 3)),
            pieces.Blink(2, -70, 9.5f, 7.5f, Eel),
            pieces.Held(PaintEelFin, -22, -48, 14, 3.4f),
            pieces.Piece(brush => brush.At(0, 0, () => PaintEelFin(brush), mirrored: true), time => new(26, -48, Wave(time, 3.4f, -14)))),
        Spark(pieces, -46, -84, 0),
        Spark(pieces, 50, -92, .5f),
    ]);

    private static Stance PaintedScuttle(double time) => new(0, -MathF.Abs(Wave(time, 6, 2)), Wave(time, 3, 2));

    private static float Blow(double time)
    {
        float breath = Loop(time, 3.6f, .8f);
        return breath < .9f ? .25f + .8f * MathF.Sqrt(breath / .9f) : 0;
    }

    private static Joint Spark(OddballPieces pieces, float x, float y, float start) => pieces.Piece(
        brush => brush.Solid("M4 -15 L-9 2 H-1 L-5 15 L9 -3 H1Z", 0xFFE94A, 2, 1),
        time => Stance.Sized(x, y, 1, Wave(time, 20, 8), Loop(time, 1.1f, start + .1f) < .55f ? 1 : 0));

    private static void PaintTentacles(Brush brush)
    {
        brush.Tube("M-12 -34 Q-44 -34 -46 -8 Q-46 2 -36 0 M-8 -28 Q-26 -18 -24 0 M8 -28 Q26 -18 24 0 M12 -34 Q44 -34 46 -8 Q46 2 36 0 M0 -28 V-2", 0xE0609A, 11, 4.6f);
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
        brush.Solid(Block(-20, -12, 40, 14, 4), 0xFDFCFF, 2.4f, .3f);
    }

    private static void PaintCleaver(Brush brush)
    {
        brush.Tube("M0 -6 V-20", 0x8A5638, 6, 4);
        brush.Solid("M-6 -22 H6 V-56 Q-16 -60 -22 -50 V-24 Q-14 -20 -6 -22Z", 0xDCE6FA, 2.6f, 1);
        brush.Flat(Circle(-14, -48, 2.6f), 0x6A6498);
        brush.Solid("M-13 2 C-16 -14 -4 -16 0 -10 C4 -16 16 -14 13 2 C10 10 -10 10 -13 2Z", Crab, 2.4f, 1);
    }

    private static void PaintFreeClaw(Brush brush)
    {
        brush.Solid("M-10 4 C-20 -14 -10 -32 4 -34 L2 -18 L16 -30 C24 -16 18 2 4 8Z", Crab, 2.6f, 1);
    }

    private static void PaintPuffer(Brush brush)
    {
        for (int i = 0; i < 12; i++)
        {
            brush.At(0, 0, () =>
            {
                brush.Solid(Block(-7, -48, 14, 16, 1), 0xFF8A2E, 2.2f, .9f);
                brush.Solid(Block(-3.5f, -55, 7, 10, 1), 0xFF8A2E, 2, .9f);
            }, 1, i * 30);
        }
        // The outline climbs in steps, as on an old screen.
        Shape body = "M-16 -40 H16 V-34 H28 V-26 H35 V-15 H40 V15 H35 V26 H28 V34 H16 V40 H-16 V34 H-28 V26 H-35 V15 H-40 V-15 H-35 V-26 H-28 V-34 H-16Z";
        brush.Solid(body, Puffer, 2.8f, .9f);
        brush.Flat("M-22 18 H22 V28 H14 V34 H-14 V28 H-22Z", 0xFFF8DC);
        foreach (int side in Faces.Sides)
        {
            brush.Solid(Block(side * 15 - 9, -19, 18, 18, 2), White, 2.4f, 0, .2f);
            brush.Flat(Block(side * 13 - 4, -12, 9, 11, 0), Pupil);
            brush.Flat(Block(side * 13 - 4, -12, 4, 4, 0), White);
            brush.Flat(Block(side * 30 - 4, 2, 8, 5, 0), 0xFF5E7C, .8f);
        }
        brush.Line("M-26 -28 H-18 V-23 H-8 M26 -28 H18 V-23 H8", Outline, 4.4f);
        brush.Line("M-10 12 V7 H10 V12", 0x6A1430, 4);
    }

    private static void PaintGamepad(Brush brush)
    {
        brush.Solid("M-24 -12 Q0 -18 24 -12 C34 0 32 16 22 14 L13 5 H-13 L-22 14 C-32 16 -34 0 -24 -12Z", 0x6A5AE0, 2.6f, 1);
        brush.Line("M-15 -8 V2 M-20 -3 H-10", White, 3.6f);
        brush.Solid(Circle(13, -6, 3.4f), 0xFF5A6B, 1.4f);
        brush.Solid(Circle(19, 0, 3.4f), 0x7EE07A, 1.4f);
        brush.Solid(Oval(-30, -2, 8, 7), 0xFF8A2E, 2.2f, .9f);
        brush.Solid(Oval(30, -2, 8, 7), 0xFF8A2E, 2.2f, .9f);
    }

    private static void PaintMussel(Brush brush)
    {
        brush.Shoes(0xF0414E, 12);
        brush.Solid("M-30 -24 C-38 -66 -22 -108 0 -110 C22 -108 38 -66 30 -24 C24 -8 -24 -8 -30 -24Z", Shell, 2.8f, 1);
        brush.Line("M-26 -46 C-22 -78 -10 -98 0 -102 M26 -46 C22 -78 10 -98 0 -102", 0x8A9AFF, 3, .8f);
        brush.Solid("M-22 -34 C-26 -64 -12 -78 0 -78 C12 -78 26 -64 22 -34 C16 -20 -16 -20 -22 -34Z", 0xFFE0D0, 2.2f, .7f);
        brush.Eyes(0, -56, 9, 6.5f);
        brush.Brows(0, -66, 9, 2.5f, 0x3A2048, 4);
        brush.Line("M-7 -40 H7", 0x6A1430, 3.4f);
        brush.Line("M-22 -82 Q0 -90 22 -82", Outline, 8);
        brush.Line("M-22 -82 Q0 -90 22 -82", 0xFFE95A, 4.6f);
    }

    /// <summary>Bent upward, with a biceps like a melon.</summary>
    private static void PaintStrongArm(Brush brush)
    {
        brush.Tube("M4 4 L-24 4 L-22 -24", Muscle, 13, 4.6f);
        brush.Solid(Oval(-10, -5, 13, 12), Muscle, 2.4f, 1);
        brush.Line("M-14 -10 Q-8 -13 -3 -9", White, 2.6f, .7f);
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
        brush.Solid(Oval(23, -16, 13, 8), Muscle, 2.6f, 1);
    }

    /// <summary>A drop of water on a glass slide, with its own sign.</summary>
    private static void PaintPractice(Brush brush)
    {
        brush.Solid(Block(-54, -6, 70, 9, 3), 0xBDEBFF, 2.4f, .9f);
        brush.Solid("M-50 -6 C-48 -18 8 -18 12 -6Z", 0x58B8F8, 2.2f, 1);
        brush.Tube("M34 0 V-24", 0xD9975A, 4, 3.2f);
        brush.Solid(Block(20, -38, 30, 22, 4), 0xFDFAFF, 2.2f, .4f);
        brush.Line("M35 -33 V-21 M29 -27 H41", 0xF0304E, 5);
    }

    private static void PaintPlankton(Brush brush)
    {
        brush.Tube("M-6 18 V28 M6 18 V28", Plankton, 4, 3);
        brush.Tube("M-8 -16 Q-18 -28 -30 -26 M-2 -18 Q-6 -34 -16 -40", Plankton, 3, 2.8f);
        brush.Solid(Oval(0, 2, 19, 20), Plankton, 2.6f, 1);
        brush.Solid("M-18 8 Q-6 14 0 10 Q6 14 18 8 C18 26 -18 26 -18 8Z", 0xFDFCFF, 2, .4f);
        brush.Eyes(1, -3, 7, 5.5f, .3f);
        brush.Brows(1, -12, 7, 2, Outline, 2.8f);
        brush.Solid(Circle(-6, -17, 6), 0xDCE6FA, 2, 1);
    }

    private static void PaintMegaphone(Brush brush)
    {
        brush.Solid("M-14 2 L-16 16 H-6 L-5 2Z", 0x4A3F80, 2.2f);
        brush.Solid("M-16 -8 L44 -48 C58 -38 62 12 50 26 L-14 8Z", 0xFF5A6B, 2.8f, 1);
        brush.Solid(Oval(48, -11, 13, 38), 0xFFE0E4, 2.6f, .7f);
        brush.Solid(Oval(50, -11, 7, 27), 0x8A1A40, 2, 0);
        brush.Line("M-2 -12 L36 -34", White, 4, .6f);
        brush.Solid(Block(-22, -9, 10, 17, 4), 0x4A3F80, 2.2f, 1);
        brush.Solid(Circle(-10, 12, 6), Plankton, 2, 1);
    }

    private static void PaintGoldfish(Brush brush)
    {
        brush.Solid("M14 -16 C22 -12 28 0 46 0 C48 -12 40 -20 30 -24 C34 -30 28 -34 22 -32Z M14 -14 C12 -4 2 2 -10 2 C-12 -8 -4 -14 4 -20Z", 0xFFC53A, 2.6f, 1);
        brush.Solid("M10 -92 C20 -116 46 -112 56 -92 C50 -90 50 -84 52 -76 C44 -78 40 -72 36 -66Z", 0xFFC53A, 2.6f, 1);
        brush.Solid("M-20 -56 C-20 -84 4 -96 24 -88 C46 -80 50 -54 40 -36 C32 -20 22 -12 10 -12 C-4 -18 -20 -34 -20 -56Z", Goldfish, 2.8f, 1);
        foreach ((float x, float y) in ((float, float)[])[(24, -68), (34, -58), (26, -52), (18, -26), (28, -32)])
        {
            brush.Line($"M{x - 4} {y - 4} q7 4 0 8", 0xC84A1A, 2.4f);
        }
        brush.Eye(4, -68, 10, -.5f);
        brush.Line("M13 -74 l7 -3 M11 -78 l5 -7", Outline, 2.6f);
        brush.Flat(Oval(6, -50, 6, 4), 0xFF3E6C, .6f);
        brush.Solid("M-22 -60 Q-10 -58 -12 -52 Q-10 -46 -22 -44 Q-28 -52 -22 -60Z", 0xF0304E, 2.2f, 1);
    }

    private static void PaintSideFin(Brush brush) =>
        brush.Solid("M-8 -8 C8 -14 18 -2 16 10 C10 8 8 12 4 14 C-4 10 -10 2 -8 -8Z", 0xFFC53A, 2.4f, 1);

    private static void PaintGum(Brush brush)
    {
        brush.Solid(Circle(-29, 0, 29), Gum, 2.8f, 1);
        brush.Flat(Oval(-40, -12, 7, 9), White, .85f);
        brush.Flat(Circle(-31, -19, 3), White, .85f);
    }

    private static void PaintEel(Brush brush)
    {
        const string spine = "M4 -64 C8 -34 46 -36 40 -16 C34 0 -34 8 -40 -14 C-43 -28 -34 -32 -28 -30";
        brush.Line(spine, Dark(Eel, .62f), 30);
        brush.Line(spine, Eel, 25);
        brush.Line("M-8 -50 C4 -26 34 -32 32 -20 C24 -8 -28 -2 -35 -18", 0x9AF0FF, 5, .8f);
        brush.Solid("M-34 -40 H-20 V-26 H-34Z", 0xF4F0FF, 2.4f, .5f);
        brush.Line("M-31 -42 V-51 M-23 -42 V-51", 0xC9D2E8, 4);
        brush.Line("M-16 -3 l5 -7 l4 6 l5 -7 l4 6 l5 -7", 0xFFE94A, 3);
        brush.Solid("M-22 -66 C-24 -92 28 -92 26 -66 C26 -46 -22 -46 -22 -66Z", Eel, 2.8f, .9f);
        brush.Solid(Block(-6, -96, 17, 12, 3), 0xC9D2E8, 2.2f, .9f);
        brush.Solid("M-5 -94 C-8 -102 -15 -104 -15 -114 C-14 -134 18 -134 19 -114 C19 -104 12 -102 9 -94Z", 0xFFF48A, 2.6f, 1);
        brush.Line("M-2 -97 L-3 -110 L2 -105 L7 -110 L6 -97", 0xFF9A2E, 2.4f);
        brush.Eyes(2, -70, 9.5f, 7.5f);
        brush.Smile(2, -60, 8);
        brush.Blush(2, -58, 18);
    }

    private static void PaintEelFin(Brush brush) =>
        brush.Solid("M4 -4 C-8 -18 -24 -18 -30 -8 C-24 -6 -26 0 -22 4 C-14 6 -4 8 4 4Z", 0xFFE94A, 2.4f, 1);
}
