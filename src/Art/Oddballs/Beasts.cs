namespace BrakmorTolvin.Art;

/// <summary>Everybody with fur, and a dragon who would like some.</summary>
internal static class Beasts
{
    private const uint Walrus = 0xC08A9A;
    private const uint Soot = 0x5C5480;
    private const uint Boar = 0x6A62D8;
    private const uint Dragon = 0xFF7A5A;

    public static readonly OddballArt DJMole = new("DJMole", pieces =>
    [
        pieces.Piece(PaintMole, time => new(0, 0, Wave(time, 4.5f, 3), 1, 1 + Wave(time, 9, .02f))),
        pieces.Piece(PaintTurntables, time => new(0, -16, Wave(time, 9, .8f)),
            pieces.Piece(PaintMolePaw, time => new(-27 + Wave(time, 9, 4), -8)),
            pieces.Piece(PaintMolePaw, time => new(27 + Wave(time, 4.5f, 5), -8))),
    ]);

    public static readonly OddballArt YetiBetty = new("YetiBetty", pieces =>
    [
        pieces.Body(PaintYeti,
            pieces.Blink(0, -66, 10, 7.6f, 0x8FC0F8),
            pieces.Held(PaintHairdryer, 50, -34, 12, 5)),
    ]);

    public static readonly OddballArt WandaWalrus = new("WandaWalrus", pieces =>
    [
        pieces.Held(PaintWalrusTail, 32, -14, 7, 1.9f),
        pieces.Piece(PaintWalrus, Sob,
            Tear(pieces, -24, 0),
            Tear(pieces, 14, .5f)),
        pieces.Held(PaintHankie, -44, -30, 10, 2.6f),
    ]);

    public static readonly OddballArt SootySue = new("SootySue", pieces =>
    [
        pieces.Held(PaintCatTail, 22, -12, 10, 1.7f),
        pieces.Body(PaintSootyCat,
            pieces.Blink(0, -62, 12, 8, 0xFDFAFF)),
        pieces.Held(PaintChimneyBrush, -36, -26, 5, 1.7f),
        Effects.Group(3, i => Lights.Puff(0x3A3258, time =>
            Stance.Sized(-20 + i * 22, -8 - Loop(time, 2.6f, i / 3f) * 24, .5f + Loop(time, 2.6f, i / 3f) * .6f, 0, .6f * Swell(Loop(time, 2.6f, i / 3f))))),
    ]);

    public static readonly OddballArt AuroraBore = new("AuroraBore", pieces =>
    [
        Ribbon(pieces, 40, 0x58E8F8, 0),
        Ribbon(pieces, 22, 0xB07BFF, 1),
        Ribbon(pieces, 4, 0x5CF0A0, 2),
        pieces.Body(PaintBoar,
            pieces.Piece(PaintBoarJaw, time => new(-26, -20 + MathF.Abs(Wave(time, 6, 3)) * (Wave(time, .8f, 1, 1) > -.4f ? 1 : 0), 0))),
    ]);

    public static readonly OddballArt DragonDot = new("DragonDot", pieces =>
    [
        pieces.Held(PaintDragonWing, -18, -48, 12, 4),
        pieces.Piece(PaintDragonRightWing, time => new(18, -48, -Wave(time, 4, 12))),
        pieces.Body(PaintDragon,
            pieces.Blink(0, -72, 11, 8, Dragon)),
        pieces.Held(PaintCurtain, 38, -44, 4, 2,
            pieces.Piece(PaintFlame, time => new(4, 26, Wave(time, 7, 8), 1 + Wave(time, 9, .1f), 1 + Wave(time, 13, .18f)))),
    ]);

    private static Stance Sob(double time) => new(0, 0, 0, 1, 1 + Wave(time, 9, .018f) * MathF.Max(0, Wave(time, 1.3f)));

    private static Joint Tear(OddballPieces pieces, float x, float start) => pieces.Piece(
        brush => brush.Solid("M0 -6 C7 3 6 9 0 9 C-6 9 -7 3 0 -6Z", 0x7FD8FF, 1.6f, 1),
        time =>
        {
            float fall = Loop(time, 1.5f, start + .25f);
            return Stance.Sized(x + MathF.Sign(x) * fall * 6, -66 + fall * fall * 44, MathF.Min(1, fall * 4), 0, MathF.Min(1, (1 - fall) * 5));
        });

    private static Joint Ribbon(OddballPieces pieces, float x, uint colour, int number) => pieces.Piece(
        brush =>
        {
            Shape ribbon = "M-16 4 C-26 -24 -4 -42 -14 -76 C0 -68 10 -72 16 -80 C24 -46 8 -28 18 4Z";
            brush.Fade(ribbon, -80, 4, Light(colour, .5f), colour, Dark(colour, .3f));
            brush.Line("M-6 0 C-12 -24 4 -44 -2 -66 M8 0 C2 -26 16 -44 10 -66", White, 3, .45f);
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
        brush.Solid("M-16 12 C4 14 22 4 24 -16 C14 -18 8 -26 10 -34 C20 -34 26 -30 29 -24 C32 -32 40 -34 46 -32 C46 -22 40 -16 34 -14 C34 8 16 22 -16 16Z", Walrus, 2.6f, .8f);
    }

    private static void PaintWalrus(Brush brush)
    {
        brush.Solid("M-40 0 C-50 -34 -44 -98 -4 -98 C32 -98 38 -60 42 -34 C46 -14 46 0 34 2 Q0 8 -40 0Z", Walrus, 2.8f, .8f);
        brush.Solid("M-24 0 C-40 -4 -46 6 -54 -2 C-52 -14 -36 -18 -22 -14Z", Dark(Walrus, .1f), 2.4f, .8f);
        brush.Solid("M14 -2 C24 -14 40 -12 46 -2 C40 6 24 6 14 -2Z", Dark(Walrus, .1f), 2.4f, .8f);
        brush.Eyes(-5, -72, 13, 8);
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
        brush.Solid("M-14 -24 L0 -18 L12 -26 L10 -8 L18 4 L4 6 L-4 16 L-10 6 L-20 4 L-12 -8Z", 0xFDFAFF, 2.2f, .3f);
        brush.Line("M0 -10 L-4 8 M4 -10 L12 0", 0xB8B0D8, 2);
        brush.Solid(Oval(4, -6, 8, 7), Walrus, 2.2f);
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
        brush.Solid("M-30 -68 L-34 -108 L-10 -92 Q0 -94 10 -92 L34 -108 L30 -68 L46 -60 L32 -52 L38 -42 C20 -32 -20 -32 -38 -42 L-32 -52 L-46 -60Z", Soot, 2.8f, .8f);
        brush.Flat("M-28 -82 L-29 -98 L-18 -89Z M28 -82 L29 -98 L18 -89Z", 0xFF9AB8);
        // Where she rubbed her eyes, she is still white.
        brush.Solid("M-27 -62 C-28 -78 -6 -80 0 -70 C6 -80 28 -78 27 -62 C26 -48 8 -46 0 -54 C-8 -46 -26 -48 -27 -62Z", 0xFDFAFF, 1.6f, .4f);
        brush.Eyes(0, -62, 12, 8, -.3f);
        brush.Brows(0, -82, 13, 3, 0x2A2040);
        brush.Solid("M-5 -52 H5 L0 -46Z", 0xFF7A9A, 1.6f, 1);
        brush.Line("M-7 -40 Q0 -45 7 -40", 0xFDFAFF, 2.8f);
        brush.Line("M-24 -46 L-44 -46 M24 -46 L44 -46 M-24 -42 L-40 -36 M24 -42 L40 -36", 0xD8D0F0, 1.8f);
    }

    private static void PaintChimneyBrush(Brush brush)
    {
        brush.Tube("M0 26 V-52", 0xD9975A, 4, 3.4f);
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
        brush.Tube("M48 -38 Q60 -42 56 -52 Q50 -56 50 -48", Boar, 4, 3.4f);
        brush.Solid("M-20 -18 V0 H-6 V-14Z M30 -18 V0 H44 V-22Z", Dark(Boar, .25f), 2.4f);
        brush.Solid("M-26 -24 C-24 -56 4 -62 26 -58 C50 -54 56 -36 48 -16 Q20 -6 -14 -12Z", Boar, 2.8f, .8f);
        brush.Solid("M-8 -16 V1 H8 V-14Z M18 -16 V1 H34 V-16Z", Boar, 2.4f, .7f);
        brush.Flat("M-8 -3 H8 V1 H-8Z M18 -3 H34 V1 H18Z", 0x2A2058);
        brush.Solid("M-46 -60 L-56 -82 L-32 -72Z M-10 -62 L2 -84 L-22 -74Z", Boar, 2.4f, .8f);
        brush.Solid(Oval(-26, -46, 27, 29), Boar, 2.8f, .9f);
        brush.Eyes(-26, -56, 10, 7);
        brush.HeavyLids(-26, -56, 10, 7, Boar);
    }

    private static void PaintBoarJaw(Brush brush)
    {
        brush.Solid(Oval(0, 0, 13, 8), 0x5A1A48, 2.4f, 0);
        brush.Flat(Oval(0, 3, 8, 4), 0xFF7A9A);
        brush.Solid("M-17 0 Q-22 -10 -16 -16 Q-10 -8 -11 0Z M17 0 Q22 -10 16 -16 Q10 -8 11 0Z", 0xFFFBEA, 1.8f, .8f);
        brush.Solid(Oval(0, -13, 17, 11), 0xFF9AC8, 2.4f, 1);
        brush.Flat(Oval(-6, -13, 3, 4.4f), 0x8A2A68);
        brush.Flat(Oval(6, -13, 3, 4.4f), 0x8A2A68);
    }

    private static void PaintDragonWing(Brush brush)
    {
        brush.Solid("M4 6 C-6 -10 -20 -34 -42 -36 C-38 -26 -42 -20 -46 -14 C-36 -14 -32 -8 -32 0 C-22 -4 -14 2 -10 10Z", 0xFFC53A, 2.6f, .9f);
        brush.Line("M0 4 L-34 -28 M0 6 L-28 -6", 0xC07020, 2);
    }

    private static void PaintDragonRightWing(Brush brush) => brush.At(0, 0, () => PaintDragonWing(brush), mirrored: true);

    private static void PaintDragon(Brush brush)
    {
        brush.Tube("M-14 -10 Q-44 2 -50 -16", Dragon, 10, 4.6f);
        brush.Solid("M-44 -18 L-50 -34 L-60 -18 Q-52 -10 -44 -18Z", 0xFFC53A, 2.2f, .9f);
        brush.Solid("M-26 -4 C-32 -36 -18 -54 0 -54 C18 -54 32 -36 26 -4 Q0 4 -26 -4Z", Dragon, 2.8f, .8f);
        brush.Solid("M-14 -6 C-18 -28 -10 -42 0 -42 C10 -42 18 -28 14 -6 Q0 0 -14 -6Z", 0xFFE9A0, 1.8f, .6f);
        brush.Line("M-13 -26 Q0 -21 13 -26 M-14 -15 Q0 -10 14 -15", 0xE0A850, 2);
        brush.Solid(Oval(-16, -2, 12, 7), Dragon, 2.4f, .9f);
        brush.Solid(Oval(16, -2, 12, 7), Dragon, 2.4f, .9f);
        brush.Solid("M-20 -92 L-30 -114 L-8 -98Z M20 -92 L30 -114 L8 -98Z", 0xFFE9A0, 2.4f, .9f);
        brush.Solid("M-31 -72 C-32 -104 32 -104 31 -72 C34 -44 -34 -44 -31 -72Z", Dragon, 2.8f, .9f);
        foreach ((float x, float y, float r) in ((float, float, float)[])[(-4, -91, 4.5f), (9, -89, 3.4f), (-15, -86, 3), (-22, -22, 4), (23, -26, 3.6f)])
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
        brush.Line("M-13 18 L-8 14 L-2 22 L4 14 L10 24 L15 13 L22 20", 0x4A2038, 3.6f);
        brush.Solid(Circle(-14, -24, 7), Dragon, 2.2f);
    }

    private static void PaintFlame(Brush brush)
    {
        brush.Solid("M-10 2 C-16 -12 -4 -14 -4 -28 C8 -20 14 -8 10 2 Q0 8 -10 2Z", 0xFF8A1E, 2, 1);
        brush.Flat("M-4 2 C-8 -6 0 -8 0 -14 C6 -8 6 -2 4 2 Q0 5 -4 2Z", 0xFFF07A);
    }
}
