/*
 * Shows the characters around the laundry, made from pieces that are painted back to front and
 * moved by functions of time. Standing figures are drawn upwards from the ground at y 0, while
 * things on the clothes line are drawn downwards from the point they hang on, so that swinging
 * turns them around that point. The twins share PaintMitten and differ only in face, mirroring and
 * timing. Eyelids in the fields repeat the eye positions from the Paint methods.
 */
namespace BrakmorTolvin.Art;

/// <summary>Those who live in, on or for the washing.</summary>
internal static class Washday
{
    private const uint Wool = 0xF0506A;
    private const uint Enamel = 0x5A9CF5;
    private const uint Sloth = 0xB9855A;

    /// <summary>
    /// Blink gets a spacing of 0 because he shows a single eye, at 6, -69 as in PaintSockPirate.
    /// Any other spacing would put lids beside it.
    /// </summary>
    public static readonly OddballArt CaptainSock = new("CaptainSock", new(Manner.Bow, Treat.Bubble, 0x8FE0FF), pieces =>
    [
        pieces.Piece(PaintSockPirate, time => new(0, 0, Wave(time, 1.6f, 4)),
            pieces.Blink(6, -69, 0, 8, 0xF4F0FF),
            pieces.Held(PaintHook, 30, -34, 16)),
    ]);

    /// <summary>
    /// The yarn comes first, so its ends at x -44 and 44 vanish behind the cuffs. The mouth's
    /// height runs from .7 to 1.2, and Abs makes it open twice per wave. The second twin lags by
    /// .6, and 1.7 is about 3 * sin(.6), which lets both start upright.
    /// </summary>
    public static readonly OddballArt MittenTwins = new("MittenTwins", new(Manner.Hop, Treat.Heart, 0xF0506A), pieces =>
    [
        pieces.Piece(brush => brush.Tube("M-44 -14 C-78 -44 -68 -122 -30 -122 C-10 -122 0 -108 0 -98 C0 -108 10 -122 30 -122 "
            + "C68 -122 78 -44 44 -14", 0xFFD23F, 3, 3)),
        pieces.Piece(PaintChattyMitten, time => new(-26, 0, Wave(time, 3, 3), 1, 1 + Wave(time, 9, .02f)),
            pieces.Piece(PaintChatter, time => new(3, -46, 0, 1, .7f + MathF.Abs(Wave(time, 7, .5f, .7f))))),
        pieces.Piece(PaintListeningMitten, time => new(26, 0, Wave(time, 3, 3, -.6f) + 1.7f)),
    ]);

    /// <summary>
    /// One cloud of steam is listed before the iron and one after it, so she stands between them.
    /// Her height pulses at 3.4, twice the pace of her sliding at 1.7, and so keeps in step with
    /// each stroke.
    /// </summary>
    public static readonly OddballArt IronIrene = new("IronIrene", new(Manner.Stretch, Treat.Drop, 0xBDEBFF), pieces =>
    [
        Effects.Steam(-40, -6, 3, White, .7f, 24),
        pieces.Piece(PaintIron, time => new(Wave(time, 1.7f, 5), 0, 0, 1, 1 + Wave(time, 3.4f, .01f)),
            pieces.Blink(6, -36, 12, 6.5f, Enamel)),
        Effects.Steam(40, -2, 3, White, .7f, 24),
    ]);

    /// <summary>Everything here has time, the wind excepted.</summary>
    public static readonly OddballArt SpeedySally = new("SpeedySally", new(Manner.Late, Treat.Leaf, 0x8FE04A), pieces =>
    [
        pieces.Piece(PaintClothesLine),
        pieces.Held(PaintHangingSock, -42, -104, 9, 3.1f),
        pieces.Held(PaintHangingShirt, 43, -104, 7, 2.7f),
        pieces.Held(PaintSloth, 0, -106, 5, .6f,
            pieces.Blink(0, 46, 10, 6, 0x7A4A38)),
    ]);

    private static void PaintSockPirate(Brush brush)
    {
        Shape sock = "M-20 -2 V-52 C-22 -78 2 -90 20 -80 C42 -72 40 -46 18 -46 H14 V-2 Q-4 4 -20 -2Z";
        brush.Solid(sock, 0xF4F0FF, 2.6f, .5f);
        // The stripes run from -24 to 20, wider than the leg from -20 to 14, and Inside cuts them
        // off at the sock's edge. This way they need not follow its shape.
        brush.Inside(sock, () =>
        {
            for (int i = 0; i < 3; i++)
            {
                brush.Line($"M-24 {-14 - i * 14} H20", 0xF0414E, 6);
            }
        });
        // The stripes have covered the inner half of the first outline, so it is drawn once more
        // on top.
        brush.Line(sock, 0x5A3A68, 2.4f);
        brush.Flat("M8 -56 Q24 -52 36 -62 Q34 -50 18 -49 Q10 -50 8 -56Z", 0x7A1A38);
        brush.Eye(6, -69, 8, .4f);
        brush.Solid(Circle(25, -68, 7.5f), 0x3A2458, 2);
        brush.Line("M16 -78 L33 -62", 0x3A2458, 2.4f);
        brush.Solid("M-32 -84 Q2 -70 42 -88 Q32 -95 23 -95 Q14 -122 -11 -108 Q-19 -102 -19 -90Z", 0x4A3F80, 2.6f, .8f);
        brush.Solid(Circle(2, -98, 6), White, 1.4f);
        brush.Line("M-6 -90 L11 -94", White, 2.6f);
    }

    private static void PaintHook(Brush brush)
    {
        brush.Tube("M-14 4 L2 0", 0xF4F0FF, 8, 4);
        brush.Solid(Circle(4, 0, 7), Honey, 2);
        brush.Tube("M8 -2 Q22 -6 20 -18 Q16 -28 8 -22", 0xDCE3F5, 4, 3.4f);
    }

    /// <summary>
    /// The thumb reaches x 34 on the right. With the twins at -26 and 26 and the second one
    /// mirrored, the thumbs end at 8 and -8 and overlap in the middle.
    /// </summary>
    private static void PaintMitten(Brush brush)
    {
        brush.Solid("M-20 -16 V-62 C-20 -98 18 -98 18 -62 V-52 C22 -62 36 -60 34 -48 C32 -36 20 -34 18 -30 V-16Z", Wool, 2.8f, .8f);
        brush.Line("M-14 -78 l5 5 l5 -5 l5 5 l5 -5 l5 5", White, 3);
        brush.Solid(Block(-25, -22, 48, 23, 8), 0xFDF6FF, 2.6f, .5f);
        brush.Line("M-16 -17 v12 M-7 -17 v12 M2 -17 v12 M11 -17 v12", 0xC8B0D8, 2.6f);
    }

    private static void PaintChattyMitten(Brush brush)
    {
        PaintMitten(brush);
        brush.Eyes(1, -57, 8.5f, 6.5f, .5f);
        brush.Blush(1, -46, 14);
    }

    private static void PaintChatter(Brush brush)
    {
        brush.Flat(Oval(0, 2, 6, 6), 0x6A1430);
        brush.Flat(Oval(0, 5, 4, 2.4f), 0xFF7A8A);
    }

    private static void PaintListeningMitten(Brush brush)
    {
        // Only the mitten is mirrored. The face is drawn outside At and so has its own x of -1,
        // where the other twin has 1.
        brush.At(0, 0, () => PaintMitten(brush), mirrored: true);
        brush.HappyEyes(-1, -56, 8.5f, 5.5f);
        brush.Line("M-6 -45 Q-1 -40 4 -45", 0x6A1430, 3);
        brush.Blush(-1, -47, 14);
    }

    private static void PaintIron(Brush brush)
    {
        brush.Tube("M-36 -46 C-66 -46 -60 -84 -48 -92", 0x4A3F80, 4, 3.4f);
        brush.Solid(Block(-57, -106, 16, 16, 4), 0x4A3F80, 2.2f, .9f);
        brush.Line("M-53 -107 v-8 M-45 -107 v-8", Steel, 3.4f);
        // The handle is painted before the body, which covers its feet. Width 16 under width 11
        // leaves a dark border of 2.5.
        brush.Line("M-28 -54 V-84 Q-28 -92 -18 -92 H14 Q32 -90 28 -58", Outline, 16);
        brush.Line("M-28 -54 V-84 Q-28 -92 -18 -92 H14 Q32 -90 28 -58", 0xFF6B9A, 11);
        brush.Line("M-24 -93 H12", 0xFFC0DA, 3);
        brush.Solid("M-44 -12 C-46 -40 -42 -62 -26 -62 H16 C42 -62 54 -36 60 -12Z", Enamel, 2.8f, 1);
        brush.Solid("M-48 -14 H62 Q72 -2 60 0 H-44 Q-50 0 -48 -14Z", 0xE4ECFA, 2.6f, 1);
        brush.Solid(Circle(-29, -34, 8), 0xFFD23F, 2, .9f);
        brush.Line("M-29 -34 l4 -4", Outline, 2.4f);
        brush.Eyes(6, -36, 12, 6.5f, .3f);
        foreach (int side in Faces.Sides)
        {
            // Gives -6 and 18, the same centres as the Eyes call with its middle 6 and spacing 12.
            float x = 6 + side * 12;
            // Multiplying by side mirrors the frame: it reaches 9 towards the nose and 14
            // outwards, where the corner also rises from -44 to -49. The inner edges end at 3 and
            // 9.
            brush.Line($"M{x - side * 9} -44 L{x + side * 14} -49 Q{x + side * 10} -26 {x} -26 Q{x - side * 10} -27 {x - side * 9} -44Z",
                0x6A1A58, 3);
        }
        brush.Line("M2 -20 Q7 -23 12 -20", 0x5A1030, 3);
    }

    /// <summary>
    /// The line sags from -106 at the posts to -102 in the middle, and to about -104 near x 42,
    /// which is where the field hangs the sock and the shirt. Another curve needs new heights
    /// there.
    /// </summary>
    private static void PaintClothesLine(Brush brush)
    {
        foreach (int side in Faces.Sides)
        {
            brush.Tube($"M{side * 64} 0 V-112", 0xD9975A, 6, 4);
        }
        brush.Line("M-64 -106 Q0 -98 64 -106", Outline, 4.4f);
        brush.Line("M-64 -106 Q0 -98 64 -106", 0xFFF4E4, 2);
    }

    private static void PaintHangingSock(Brush brush)
    {
        brush.Solid("M-7 0 H7 V20 Q8 32 -4 34 Q-18 34 -15 25 Q-8 24 -7 18Z", 0x58D8E8, 2.2f, .8f);
        brush.Line("M-6 7 H6 M-6 13 H6", White, 2.6f);
        // The peg comes last and reaches from 6 above the hanging point to 5 below it, so it grips
        // line and cloth together.
        brush.Solid(Block(-2.5f, -6, 5, 11, 1.5f), Honey, 1.4f);
    }

    private static void PaintHangingShirt(Brush brush)
    {
        brush.Solid("M-9 0 H9 L17 9 L11 15 L9 12 V33 H-9 V12 L-11 15 L-17 9Z", 0xFF8AC0, 2.2f, .8f);
        brush.Flat(Star(0, 19, 6, 3), White);
        brush.Solid(Block(-8, -6, 5, 11, 1.5f), Honey, 1.4f);
        brush.Solid(Block(4, -6, 5, 11, 1.5f), Honey, 1.4f);
    }

    /// <summary>
    /// His arms end at y 4, which puts the paws on the line: he hangs at -106, and the line's
    /// middle is at -102. The head is painted after the belly, to lie over it.
    /// </summary>
    private static void PaintSloth(Brush brush)
    {
        brush.Tube("M-14 62 Q-30 36 -16 4 M14 62 Q30 36 16 4", Sloth, 11, 4.6f);
        brush.Line("M-20 2 v-8 M-14 2 v-9 M20 2 v-8 M14 2 v-9", 0xFFF4E4, 3.4f);
        brush.Tube("M-10 86 Q-16 96 -12 102 M10 86 Q16 96 12 102", Sloth, 11, 4.6f);
        brush.Solid(Oval(0, 76, 21, 22), Sloth, 2.6f, .8f);
        brush.Solid(Circle(0, 79, 12), 0xFFF4E4, 1.8f);
        brush.Write("1", 0, 86, 19, 0xE8304E);
        brush.Solid(Oval(0, 45, 25, 23), Sloth, 2.6f, .8f);
        brush.Solid(Oval(0, 49, 20, 16), 0xFFE4BC, 1.8f);
        brush.Solid("M-5 44 Q-20 36 -21 52 Q-12 56 -5 50Z M5 44 Q20 36 21 52 Q12 56 5 50Z", 0x7A4A38, 1.4f, .4f);
        // The eyes are 5 high while the field's Blink uses 6, so a blink covers them fully. Lids
        // and Blink take the colour of the dark patches around the eyes, not of the face.
        brush.Eyes(0, 46, 10, 5);
        brush.HeavyLids(0, 46, 10, 5, 0x7A4A38);
        brush.Solid(Oval(0, 52, 5, 3.6f), 0x4A2A30, 1.4f);
        brush.Line("M-9 58 Q0 64 9 58", 0x6A2A30, 2.6f);
        brush.Solid("M-25 38 C-26 14 26 14 25 38 Q0 26 -25 38Z", 0xF0414E, 2.4f, 1);
        brush.Line("M-3 21 V31 M4 21 V31", White, 3);
    }
}
