/*
 * Draws and animates a group of sky-born characters as trees of pieces. Each public field pairs a
 * name and a few settings with a lambda that lists the pieces, and the Paint methods draw one
 * piece each around that piece's own 0, 0, with negative y pointing up. A piece's time lambda
 * returns its place, turn and scale, so movement lives in the fields and shape in the Paint
 * methods. Earlier pieces lie behind later ones, and nested pieces ride on their parent. Numbers
 * that a field shares with its Paint method, such as eye positions, have to change together.
 */
namespace BrakmorTolvin.Art;

/// <summary>Everybody who came down from above, most of them on purpose.</summary>
internal static class Sky
{
    private const uint Starlight = 0xFFE04A;
    private const uint Sun = 0xFFB52E;
    private const uint Rock = 0x9A8AE0;

    /// <summary>
    /// The ring is split in two so that it seems to go around her: the full orbit lies behind the
    /// body, the near half is nested in the body and so comes out in front. Both halves use the
    /// same stance formula, and if only one is changed the ring breaks apart at the sides.
    /// </summary>
    public static readonly OddballArt AuntieMatter = new("AuntieMatter", new(Manner.Twirl, Treat.Star, 0xC8A0FF), pieces =>
    [
        pieces.Piece(PaintOrbits, time => new(0, -56, -14 + Wave(time, .9f, 5))),
        pieces.Body(PaintBlackHole,
            pieces.Piece(PaintNearOrbit, time => new(0, -56, -14 + Wave(time, .9f, 5))),
            pieces.Held(PaintTeacup, 36, -34, 7)),
    ]);

    /// <summary>
    /// The first glint's size swings around .6 by .5, so it shrinks to about .1 but does not
    /// vanish. The second swings around zero, and Max holds it at size 0 for the negative half;
    /// without that it would get a negative size and show up mirrored instead of going out.
    /// </summary>
    public static readonly OddballArt StarletStella = new("StarletStella", new(Manner.Twirl, Treat.Star, 0xFFE04A), pieces =>
    [
        pieces.Piece(PaintStarlet, time => new(0, 0, Wave(time, 1.8f, 3.5f)),
            pieces.Held(PaintGlovedWave, 42, -72, 14, 4)),
        Lights.Glint(0xFFF8D0, time => Stance.Sized(-44, -96, MathF.Max(0, .6f + Wave(time, 2.7f, .5f)))),
        Lights.Glint(0xFFF8D0, time => Stance.Sized(26, -20, MathF.Max(0, Wave(time, 2.7f, .7f, 2)))),
    ]);

    /// <summary>
    /// The tail is listed first so that the rock covers its root. Its two scales run at different
    /// speeds, 11 and 8, so width and height do not pulse in step and the tail flickers instead of
    /// breathing.
    /// </summary>
    public static readonly OddballArt CometCarl = new("CometCarl", new(Manner.Somersault, Treat.Star, 0x8FE8FF), pieces =>
    [
        pieces.Piece(PaintCometTail, time => new(6, -44, Wave(time, 7, 1.5f), 1 + Wave(time, 11, .04f), 1 + Wave(time, 8, .04f))),
        pieces.Piece(PaintComet, time => new(-12, -36, Wave(time, 2.4f, 3)),
            pieces.Held(PaintPocketWatch, -26, 22, 16, 2.4f)),
    ]);

    /// <summary>
    /// The rays turn by 9 degrees per unit of time, a full turn in 40. The remainder is taken while
    /// the value is still a double, so a large time does not cost precision in the cast to float.
    /// Their centre 0, -50 is also the centre of the disc in PaintSun; apart, the rays would wobble
    /// around it.
    /// </summary>
    public static readonly OddballArt SunnySaul = new("SunnySaul", new(Manner.Hop, Treat.Star, 0xFFB52E), pieces =>
    [
        pieces.Piece(PaintRays, time => new(0, -50, (float)(time * 9 % 360))),
        pieces.Body(PaintSun,
            pieces.Blink(0, -54, 11, 7.5f, Sun),
            pieces.Held(PaintMortarboard, 0, -78, 4, 2)),
        pieces.Held(PaintDiploma, 38, -24, 9, 2.3f),
    ]);

    /// <summary>Turns on his own axis with his panels out, and back before the cable is wound up.</summary>
    public static readonly OddballArt SatelliteSam = new("SatelliteSam", new(Manner.Twirl, Treat.Bolt, 0xC6D2F0), pieces =>
    [
        pieces.Piece(null, time => new(0, Wave(time, 1.9f, 2), Wave(time, .95f, 5)),
            pieces.Piece(PaintPanels, time => new(0, -46, 0, 1 - MathF.Abs(Wave(time, .95f, .12f)), 1)),
            pieces.Piece(PaintDish, time => new(4, -82, 12 + Wave(time, 1.3f, 22))),
            pieces.Piece(PaintSatellite, 0, 0,
                pieces.Blink(0, -58, 9.5f, 7, 0xF4F0FF))),
    ]);

    private static void PaintOrbits(Brush brush)
    {
        brush.Line(Oval(0, 0, 60, 17), 0xFF9A4A, 11, .5f);
        brush.Line(Oval(0, 0, 58, 16), 0xFFE08A, 4);
    }

    private static void PaintNearOrbit(Brush brush)
    {
        // The curve's middle comes down to y 20 (a quarter of 4, half of 36, a quarter of 4), a
        // little below the bottom of the full orbit at 16. The wider dark stroke goes first and
        // leaves a border of 1.5 on both sides of the bright one.
        brush.Line("M-58 4 Q0 36 58 4", 0xC0702A, 7);
        brush.Line("M-58 4 Q0 36 58 4", 0xFFE08A, 4);
    }

    private static void PaintBlackHole(Brush brush)
    {
        brush.Shoes(0xFF7AB0, 11);
        brush.Halo(0, -56, 44, 0xB06BFF, 1, 0xFF7AD0);
        brush.Solid(Circle(0, -56, 34), 0x3A1E68, 3, .9f, .2f);
        brush.Line("M-20 -66 A24 24 0 0 1 -2 -80", 0xC08AFF, 4, .8f);
        brush.Eyes(0, -60, 11, 8.4f);
        brush.Line(Quad(-23, -70, -1, -66, -3, -50, -20, -51), 0xFF7AD0, 3);
        brush.Line(Quad(23, -70, 1, -66, 3, -50, 20, -51), 0xFF7AD0, 3);
        brush.Line("M-7 -42 Q0 -36 7 -42", 0xFFC0E8, 3.2f);
        // Five balls in an arch over the head: x runs from -24 to 24 in steps of 12, and y is -93
        // in the middle, -88 beside it and -83 at the ends.
        for (int i = -2; i <= 2; i++)
        {
            brush.Solid(Circle(i * 12, -93 + Math.Abs(i) * 5, 9), 0xC8A0FF, 2, .9f);
        }
    }

    private static void PaintTeacup(Brush brush)
    {
        // The handle is drawn before the cup so that the cup covers its open ends. Outline at
        // width 5 under White at 2.2 leaves a dark rim of 1.4 on both sides.
        brush.Line("M12 -8 Q20 -8 18 -1 Q15 4 9 3", Outline, 5);
        brush.Line("M12 -8 Q20 -8 18 -1 Q15 4 9 3", White, 2.2f);
        brush.Solid("M-12 -12 H13 Q12 7 0 8 Q-11 7 -12 -12Z", 0xFFF8F4, 2.2f, .5f);
        brush.Solid(Oval(0, -12, 12.5f, 3.6f), 0xB9723A, 1.6f);
        brush.Solid(Oval(0, 10, 15, 3.6f), 0xFFC0DC, 1.8f);
        brush.Flat(Star(0, -2, 4, 2), 0xFF7AB0);
    }

    private static void PaintStarlet(Brush brush)
    {
        brush.Tube("M-14 -22 L-18 -4 M14 -22 L18 -4", Starlight, 8, 4.2f);
        brush.Solid("M-26 2 C-28 -10 -12 -12 -8 -2 L-9 2 H-12 L-13 0 L-20 2Z M26 2 C28 -10 12 -12 8 -2 L9 2 H12 L13 0 L20 2Z",
            0xF0304E, 2, 1);
        // Rounded adds a thick stroke to the outline, so the star painted here is somewhat larger
        // than these corner points say.
        Shape star = Rounded("M0 -112 L16 -74 L56 -70 L26 -44 L34 -6 L0 -26 L-34 -6 L-26 -44 L-56 -70 L-16 -74Z");
        brush.Solid(star, Starlight, 2.8f, 1);
        brush.Solid("M-31 -65 Q-16 -72 -2 -64 H2 Q16 -72 31 -65 L27 -51 Q16 -44 5 -56 H-5 Q-16 -44 -27 -51Z", 0x3A2458, 2.2f, 1);
        brush.Line("M-22 -63 L-16 -54 M9 -62 L15 -53", 0xFF9AE0, 3);
        brush.Solid("M-7 -42 Q-3 -47 0 -43 Q3 -47 7 -42 Q0 -33 -7 -42Z", 0xE8203E, 1.6f);
        brush.Flat(Circle(14, -42, 1.8f), 0x6A3018);
        // Nine beads hang in a V, from y -30 at both ends to -18 in the middle: for i = 4 the
        // bracket is 16, and three quarters of that is 12.
        for (int i = 0; i < 9; i++)
        {
            float x = -32 + i * 8;
            brush.Solid(Circle(x, -30 + (16 - MathF.Abs(i - 4) * 4) * .75f, 7.5f), i % 2 == 0 ? 0xFF7AD0u : 0xFF9AE0u, 1.8f, 1);
        }
    }

    /// <summary>The same outline with soft corners.</summary>
    private static Shape Rounded(Shape sharp) => sharp.With(Thick(sharp, 8));

    private static void PaintGlovedWave(Brush brush)
    {
        brush.Tube("M0 2 Q12 -2 14 -20", 0xFDFAFF, 7, 4);
        brush.Tube("M10 -24 L4 -34 M14 -26 V-39 M18 -24 L25 -34", 0xFDFAFF, 4, 3.4f);
        brush.Solid(Circle(14, -23, 7), 0xFDFAFF, 2, .4f);
    }

    private static void PaintCometTail(Brush brush)
    {
        brush.Solid("M-46 -24 C-30 -46 0 -56 26 -84 C22 -66 28 -62 40 -70 C62 -74 68 -60 60 -52 C62 -44 54 -42 48 -38 "
            + "C60 -38 64 -28 58 -24 C36 -20 18 14 -8 34Z", 0x3FA8FF, 2.8f, 1);
        brush.Flat("M-36 -20 C-16 -38 8 -42 26 -58 C28 -46 36 -46 46 -52 C44 -40 32 -34 30 -26 C18 -20 8 4 -8 22Z", 0x8FE8FF);
        brush.Flat("M-26 -14 C-8 -28 6 -26 20 -38 C16 -20 2 -8 -8 10Z", 0xFDFEFF);
    }

    private static void PaintComet(Brush brush)
    {
        brush.Tube("M-10 26 V34 H-18 M12 26 V34 H4", 0x4A3F80, 5, 3.6f);
        brush.Solid(Circle(0, 0, 31), Rock, 2.8f, .9f);
        brush.Flat(Oval(18, 16, 6, 5), Dark(Rock, .25f));
        brush.Flat(Oval(-20, 16, 4, 3.4f), Dark(Rock, .25f));
        brush.Line("M-31 -6 Q0 -14 31 -6", 0x6A3A28, 7);
        brush.Solid(Circle(-11, -6, 12), 0xD9975A, 2.4f, .9f);
        brush.Solid(Circle(12, -6, 12), 0xD9975A, 2.4f, .9f);
        // The eyes sit at .5 - 11.5 = -11 and .5 + 11.5 = 12, the centres of the two circles just
        // painted. Moving a circle means working out both the middle and the spacing again.
        brush.Eyes(.5f, -6, 11.5f, 8, -.4f);
        brush.Smile(0, 9, 8);
        brush.Solid("M-28 -14 C-26 -40 24 -42 28 -14 Q0 -28 -28 -14Z", 0x9A5A38, 2.6f, .9f);
    }

    private static void PaintPocketWatch(Brush brush)
    {
        brush.Line("M8 -12 L-1 0", Outline, 4);
        brush.Line("M8 -12 L-1 0", Honey, 2);
        brush.Solid(Circle(-4, 10, 11), Honey, 2.2f, 1);
        brush.Flat(Circle(-4, 10, 7.5f), 0xFFF8EC);
        brush.Line("M-4 10 V5 M-4 10 L0 11", Outline, 2);
    }

    private static void PaintRays(Brush brush)
    {
        // Twelve rays, 30 degrees apart, alternate between a tip at 57 and one at 50. Their feet
        // start at 30, inside the disc's radius of 36, so that no gap shows between ray and sun.
        for (int i = 0; i < 12; i++)
        {
            float length = i % 2 == 0 ? 57 : 50;
            // The lambda reads the loop variable i, which all rounds share, so the colour is right
            // only if At runs the lambda before the loop moves on. The length is a fresh variable
            // in each round.
            brush.At(0, 0, () => brush.Solid($"M-10 -30 L0 {-length} L10 -30Z", i % 2 == 0 ? 0xFFD93Au : 0xFF8A2Eu, 2.4f, 1), 1, i * 30);
        }
    }

    private static void PaintSun(Brush brush)
    {
        brush.Shoes(0x4F8AE8, 12);
        brush.Solid(Circle(0, -50, 36), Sun, 2.8f, 1);
        brush.Eyes(0, -54, 11, 7.5f);
        // The rings take their centres from the eyes above, 11 to the left and right of 0. With a
        // radius of 11 they touch in the middle, so no bridge is needed.
        brush.Line(Circle(-11, -54, 11), 0x6A2A5C, 2.8f);
        brush.Line(Circle(11, -54, 11), 0x6A2A5C, 2.8f);
        brush.Blush(0, -40, 22);
        brush.Smile(0, -39, 9);
        brush.Solid(Block(-4, -38, 4, 5, 1), White, 1);
        brush.Solid(Block(0, -38, 4, 5, 1), White, 1);
        brush.Solid("M-30 -24 L-36 -8 L-29 -11 L-24 -5 L-20 -20Z", 0x4F8AE8, 2, .9f);
        brush.Solid(Circle(-24, -26, 9), Honey, 2.2f, 1);
        brush.Write("1", -24, -21.5f, 12, 0xA8481E);
    }

    private static void PaintMortarboard(Brush brush)
    {
        brush.Solid("M-20 -2 V-16 H20 V-2 Q0 6 -20 -2Z", 0x3A2A68, 2.4f, .9f);
        brush.Solid("M0 -34 L42 -20 L0 -6 L-42 -20Z", 0x4F3F98, 2.6f, 1);
        brush.Line("M0 -20 L28 -14 V2", Honey, 3);
        brush.Solid("M24 0 H32 L34 12 H22Z", Honey, 1.8f, 1);
    }

    private static void PaintDiploma(Brush brush)
    {
        brush.At(0, 0, () =>
        {
            brush.Solid(Block(-20, -6, 40, 12, 6), 0xFFF8E4, 2.2f, .4f);
            brush.Solid(Block(-4, -7, 8, 14, 2), 0xF0304E, 1.8f, .9f);
        }, 1, -52);
        // Painted outside the turned block, so it keeps its place when the roll's angle of -52
        // changes, and last, so that it covers the roll like a hand in the body's colour.
        brush.Solid(Circle(-2, 4, 7), Sun, 2.2f, 1);
    }

    /// <summary>
    /// The field narrows this piece to .88 of its width at the height of each swing, using the same
    /// speed as the satellite's tilt. That makes the panels look shortest when he has turned the
    /// furthest.
    /// </summary>
    private static void PaintPanels(Brush brush)
    {
        brush.Tube("M-36 0 H36", 0xB8C4E4, 5, 3.6f);
        foreach (int side in Faces.Sides)
        {
            // Both panels are 40 wide and leave the middle free for the body: the left one covers
            // -72 to -32, the right one 32 to 72.
            float left = side < 0 ? -72 : 32;
            Shape panel = Block(left, -22, 40, 44, 4);
            brush.Solid(panel, 0x3A6AE8, 2.6f, 1);
            // Two upright and two level lines cut the panel into nine cells, at about a third of
            // its 40 by 44. They stop 1 short of the edge so as not to run over the border.
            brush.Line($"M{left + 13.3f} -21 V21 M{left + 26.6f} -21 V21 M{left + 1} -7 H{left + 39} M{left + 1} 7 H{left + 39}",
                0xA8D0FF, 2, .8f);
        }
    }

    /// <summary>
    /// The foot is at 0, 0 because the piece turns around that point, from about -10 to 34 degrees.
    /// The satellite is painted later and hides the foot.
    /// </summary>
    private static void PaintDish(Brush brush)
    {
        brush.Tube("M0 2 V-10", 0xB8C4E4, 5, 3.4f);
        brush.Solid("M-25 -26 Q0 -34 25 -26 C20 -4 -20 -4 -25 -26Z", 0xF4F0FF, 2.4f, .5f);
        brush.Line("M0 -28 V-40", Outline, 3.4f);
        brush.Solid(Circle(0, -42, 4.6f), 0xF0414E, 1.8f, 1);
    }

    private static void PaintSatellite(Brush brush)
    {
        brush.Solid("M-10 -16 L-17 0 H17 L10 -16Z", 0x8A9AC8, 2.4f, .9f);
        brush.Solid("M-26 -78 Q0 -88 26 -78 V-22 Q0 -8 -26 -22Z", Honey, 2.8f, 1);
        brush.Solid("M-21 -72 Q0 -79 21 -72 V-44 Q0 -36 -21 -44Z", 0xF4F0FF, 2, .4f);
        // The field's Blink repeats this place, spacing and size and uses the face plate's colour,
        // so that closed eyes melt into the plate.
        brush.Eyes(0, -58, 9.5f, 7, .5f);
        brush.HeavyLids(0, -59, 9.5f, 7, 0xF4F0FF);
        brush.Line("M-4 -45 Q2 -42 7 -46", 0x6A1430, 2.6f);
        brush.Solid("M-4 -35 H4 L3 -30 L7 -16 L0 -10 L-7 -16 L-3 -30Z", 0xF0304E, 2, .9f);
    }
}
