/*
 * Draws button signs and state marks. The simple marks pass a path and a rim colour to PaintMark,
 * the letters inside round badges go through the thinner PaintGlyph, and the remaining icons layer
 * their own shapes. Both helpers stroke the path in the rim colour first and in white on top.
 */
namespace BrakmorTolvin.Art;

/// <summary>Signs that say what a button does, or how something stands.</summary>
internal static class SignIcons
{
    public static void PaintClose(Brush brush) => PaintMark(brush, "M-14 -14 L14 14 M14 -14 L-14 14", 0x7A1426);

    public static void PaintCheck(Brush brush) => PaintMark(brush, "M-17 2 L-5 14 L18 -13", 0x14602A);

    public static void PaintPlus(Brush brush) => PaintMark(brush, "M-15 0 H15 M0 -15 V15", 0x14602A);

    /// <summary>
    /// Must keep pointing right: Icons.Paint mirrors or turns this drawing for the other three
    /// directions.
    /// </summary>
    public static void PaintArrow(Brush brush) =>
        brush.Solid("M-12 -20 Q-12 -27 -5 -23 L18 -5 Q23 0 18 5 L-5 23 Q-12 27 -12 20 Z", 0xFFF2D0, 3);

    public static void PaintInfo(Brush brush)
    {
        brush.Solid(Circle(0, 0, 28), 0x4FA8F5, 3, .8f);
        PaintGlyph(brush, "M-3 -3 H1 V13 M-5 13 H7", 0x1A3A7A);
        // A stroke only .1 long is used as a dot, so the line width sets its size. Here 12 under 8
        // leaves a rim of 2.
        brush.Line("M0 -14 v.1", 0x1A3A7A, 12);
        brush.Line("M0 -14 v.1", White, 8);
    }

    public static void PaintQuestion(Brush brush)
    {
        brush.Solid(Circle(0, 0, 28), 0x8F79E8, 3, .8f);
        PaintGlyph(brush, "M-9 -8 C-8 -19 10 -18 9 -7 C8 0 0 0 0 6", 0x2A1648);
        brush.Line("M0 15.5 v.1", 0x2A1648, 11);
        brush.Line("M0 15.5 v.1", White, 7);
    }

    public static void PaintStar(Brush brush) => brush.Solid(Star(0, 2, 30, 14.5f), Honey, 3.4f, .8f);

    public static void PaintEmptyStar(Brush brush)
    {
        // Same centre and radii as PaintStar, so a full star can take the place of an empty one
        // without a shift.
        brush.Flat(Star(0, 2, 30, 14.5f), 0xC9AF93);
        brush.Line(Star(0, 2, 30, 14.5f), 0xA88B72, 3.4f);
    }

    public static void PaintLock(Brush brush)
    {
        const string shackle = "M-12 -4 V-12 C-12 -29 12 -29 12 -12 V-4";
        // The shackle's legs end at -4, under the body that starts at -6, so the body has to come
        // later.
        brush.Line(shackle, Outline, 12);
        brush.Line(shackle, PaleSteel, 6.5f);
        brush.Solid(Block(-22, -6, 44, 34, 9), 0xFFC22E, 3);
        brush.Flat(Circle(0, 8, 5), 0x5A2B10);
        brush.Line("M0 8 V17", 0x5A2B10, 5);
    }

    public static void PaintClock(Brush brush)
    {
        brush.Solid(Circle(0, 0, 27), White, 5);
        brush.Line("M0 -14 V1 L10 8", Theme.Ink, 5);
    }

    public static void PaintHourglass(Brush brush)
    {
        brush.Solid("M-17 -22 H17 C17 -6 5 -4 5 0 C5 4 17 6 17 22 H-17 C-17 6 -5 4 -5 0 C-5 -4 -17 -6 -17 -22Z", 0xD8F3FF, 3);
        // Both heaps of sand have no outline of their own and lie within the glass. The wooden
        // caps come last and cover the glass ends at -22 and 22.
        brush.Solid("M-12 -12 H12 C10 -5 3 -4 0 2 C-3 -4 -10 -5 -12 -12Z", Honey, 0);
        brush.Solid("M-14 21 C-12 12 -4 11 0 8 C4 11 12 12 14 21Z", Honey, 0);
        brush.Solid(Block(-23, -30, 46, 10, 5), 0xB9723A, 3);
        brush.Solid(Block(-23, 20, 46, 10, 5), 0xB9723A, 3);
    }

    /// <summary>A white glove that points at its upper left corner.</summary>
    public static void PaintHand(Brush brush) => brush.At(0, 0, () =>
    {
        // The finger is drawn straight up with its tip at 0, -31. The turn of -28 degrees moves
        // the tip to about -15, -27, which matters to anyone lining the hand up with a target.
        Shape glove = "M-7 -24 Q-7 -31 0 -31 Q7 -31 7 -24 V-8 Q22 -10 22 2 V10 Q22 27 4 27 Q-12 27 -17 12 L-22 2 Q-23 -5 -16 -4 L-7 3Z";
        brush.Shadow(glove, 4, 3, .5f);
        brush.Solid(glove, White, 3.4f, .3f, .35f);
        brush.Line("M7 -7 V2 M14 -7 V2", 0x8A7AB0, 2.4f);
        brush.Solid(Block(-12, 21, 30, 12, 5), 0xF0506A, 3);
    }, 1, -28);

    private static void PaintMark(Brush brush, Shape mark, uint rim)
    {
        // The rim is 3.5 units wide on both sides, from 17 under 10. The whole path gets its rim
        // before any white, so no dark line cuts through where strokes cross.
        brush.Line(mark, rim, 17);
        brush.Line(mark, White, 10);
    }

    private static void PaintGlyph(Brush brush, Shape glyph, uint rim)
    {
        // Like PaintMark, with a rim of about 2 so that a letter fits into a badge.
        brush.Line(glyph, rim, 10.5f);
        brush.Line(glyph, White, 6.4f);
    }
}
