/*
 * Draws rewards as layered shapes, one static method per icon, for Icons.Paint to choose from. The
 * methods keep no state and take only a brush, since place and scale are set by the caller. Later
 * shapes cover earlier ones, so the order of calls inside a method is the order from back to
 * front.
 */
namespace BrakmorTolvin.Art;

/// <summary>What the player wins and collects.</summary>
internal static class PrizeIcons
{
    private const uint Wood = 0xB9723A;

    /// <summary>
    /// The body starts at y -6 and overlaps the lid, which ends at -4. The long band from -8 to -1
    /// then hides that seam, and the lock plate goes over the band.
    /// </summary>
    public static void PaintChest(Brush brush)
    {
        brush.Solid("M-29 -4 C-29 -28 -20 -28 -14 -28 H14 C20 -28 29 -28 29 -4Z", 0xC9703A, 3);
        brush.Solid(Block(-29, -6, 58, 32, 6), 0xA8562E, 3);
        brush.Solid(Block(-22, -27, 9, 53, 3), Honey, 2.2f);
        brush.Solid(Block(13, -27, 9, 53, 3), Honey, 2.2f);
        brush.Solid(Block(-29, -8, 58, 7, 3), Honey, 2.2f);
        brush.Solid(Block(-8, -11, 16, 18, 5), 0xFFE784, 2.6f);
        brush.Flat(Circle(0, -3, 3.4f), 0x5A2B10);
    }

    /// <summary>
    /// Only the right loop of the bow is written out; Twice supplies the left one.
    /// </summary>
    public static void PaintGift(Brush brush)
    {
        brush.Solid(Block(-24, -6, 48, 33, 5), 0xF0506A, 3);
        brush.Solid(Block(-28, -14, 56, 14, 5), 0xFF7A8A, 3);
        brush.Solid(Block(-6, -14, 12, 41, 2), 0xFFE05A, 2.2f);
        brush.Twice(() => brush.Solid("M0 -14 C8 -34 28 -30 22 -18 C19 -13 8 -13 0 -14Z", 0xFFE05A, 2.6f));
    }

    public static void PaintTrophy(Brush brush)
    {
        const string handles = "M-16 -18 C-34 -20 -30 4 -12 4 M16 -18 C34 -20 30 4 12 4";
        // The same path is stroked 10 wide in brown and then 5 wide in gold, which leaves a rim of
        // 2.5 on both sides. The bowl comes afterwards to cover the inner ends of the handles.
        brush.Line(handles, 0x8A4A0A, 10);
        brush.Line(handles, Honey, 5);
        brush.Solid("M-18 -26 H18 C18 0 10 10 0 10 C-10 10 -18 0 -18 -26Z", Honey, 3);
        brush.Solid(Block(-5, 8, 10, 10, 2), 0xE89A1E, 2.4f);
        brush.Solid(Block(-16, 17, 32, 11), 0x7A5FC0, 3);
        brush.Solid(Star(0, -10, 9, 4.4f), 0xFFF4C0, 1.6f);
    }

    public static void PaintMedal(Brush brush)
    {
        brush.Solid("M-18 -30 H-2 L4 -4 H-8Z", 0x4FB7FF, 2.4f);
        brush.Solid("M18 -30 H2 L-4 -4 H8Z", 0xFF5A5A, 2.4f);
        brush.Solid(Circle(0, 10, 19), Honey, 3, .8f);
        brush.Flat(Star(0, 10, 11, 5), 0xB5650A);
    }

    /// <summary>
    /// The path gives the right half only. It starts and ends at x -1, past the middle, so the
    /// mirrored halves overlap instead of merely touching.
    /// </summary>
    public static void PaintHeart(Brush brush) => brush.Solid(Symmetric("M-1 26 C26 8 32 -8 26 -17 C19 -27 5 -24 -1 -12Z"), 0xFF5A78, 3);

    public static void PaintCap(Brush brush)
    {
        brush.Solid("M-27 9 C-27 -26 27 -26 27 9 Z", 0x4FB7FF, 3, .7f);
        brush.Solid("M-29 7 H31 Q33 18 20 16 Q0 10 -24 16 Q-32 16 -29 7Z", 0x2D86E0, 3);
    }

    /// <summary>
    /// Drawn upright and then turned by 38 degrees as a whole, so the blocks keep plain
    /// coordinates. The head reaches down to -7 and hides the handle's top at -12.
    /// </summary>
    public static void PaintHammer(Brush brush) => brush.At(0, 0, () =>
    {
        brush.Solid(Block(-5, -12, 10, 44, 5), Wood, 3);
        brush.Solid(Block(-23, -28, 46, 21, 7), PaleSteel, 3);
        brush.Solid(Block(-23, -28, 11, 21, 5), 0xF0506A, 2.6f);
    }, 1, 38);
}
