/*
 * Draws food, clothes, machines and other goods, one static method per icon, from shapes laid over
 * each other on the given brush. Parts that stick out, such as handles, ears and sticks, mostly
 * come first so that the main body hides where they join. Coordinates are centred on 0, 0 and no
 * method keeps state, so a painter can be called under any move or scale.
 */
namespace BrakmorTolvin.Art;

/// <summary>What each room makes: on its medallion, and as a trophy when the room is golden.</summary>
internal static class RoomIcons
{
    public static void PaintLeaf(Brush brush)
    {
        brush.Solid("M-20 22 C-34 -10 0 -34 28 -28 C32 4 8 34 -20 22 Z", 0x6BD13F, 3, .7f);
        brush.Line("M-26 28 Q-8 4 16 -16 M-8 8 L-9 -8 M0 0 L14 2", 0x2F7A2C, 3.2f);
    }

    public static void PaintCup(Brush brush)
    {
        brush.Solid("M-26 -6 H26 C26 16 14 26 0 26 C-14 26 -26 16 -26 -6 Z", 0xFF7A45, 3, .7f);
        // The filling is half a unit wider to each side than the bowl's rim at 26, so it covers
        // the bowl's flat upper edge.
        brush.Solid(Oval(0, -7, 27, 7.5f), 0xFFE6B0, 3);
        brush.Flat(Oval(-6, -7, 6, 2.6f), 0x6BD13F);
        brush.Flat(Oval(8, -6, 5, 2.4f), 0xE8574A);
        brush.Line("M-9 -18 q-5 -5 0 -10 M4 -18 q-5 -5 0 -10", White, 3.4f, .9f);
    }

    public static void PaintShirt(Brush brush)
    {
        brush.Solid("M-10 -25 Q0 -15 10 -25 L30 -13 L23 3 L16 0 V25 H-16 V0 L-23 3 L-30 -13 Z", 0x4FB7FF, 3, .7f);
        brush.Flat(Star(0, 5, 8, 3.6f), 0xFFE784);
    }

    public static void PaintJoystick(Brush brush)
    {
        brush.Solid("M-26 10 Q-26 4 -20 4 H20 Q26 4 26 10 V22 Q26 27 20 27 H-20 Q-26 27 -26 22 Z", 0x8A5AE8, 3, .7f);
        // The dark stroke is 11 wide and the pale one 6, leaving a rim of 2.5. The ball, which
        // reaches down to -6.5, then hides the top of the stick at -12.
        brush.Line("M-6 4 V-12", Outline, 11);
        brush.Line("M-6 4 V-12", PaleSteel, 6);
        brush.Solid(Circle(-6, -18, 11.5f), 0xFF4D6B, 3, .8f);
        brush.Solid(Circle(15, 12, 5), 0xFFD548);
    }

    public static void PaintDumbbell(Brush brush) => brush.At(0, 0, () =>
    {
        brush.Solid(Block(-16, -5, 32, 10), PaleSteel, 3);
        // The plates are given for the right side only, and Twice paints the other side. The inner
        // plate starts at 11 and hides the end of the bar at 16; the outer one overlaps it by 1
        // unit.
        brush.Twice(() =>
        {
            brush.Solid(Block(11, -20, 11, 40, 5), 0xFF6B57, 3, .8f);
            brush.Solid(Block(21, -14, 9, 28), 0xFFB52E, 3, .8f);
        });
    }, 1, -24);

    public static void PaintFilm(Brush brush)
    {
        brush.Solid(Block(-26, -10, 52, 36, 5), 0x3F3A5C, 3);
        brush.Solid("M-27 -12 L24 -26 L27 -15 L-24 -2 Z", White, 3);
        // Three stripes on the tilted clapper bar. Each step goes 17 right and 4.6 up, which
        // follows the bar's slope of 14 up in 51 across; the starts are -18, -1 and 16. The rest
        // of the path is relative, so only the start has to move.
        for (int i = 0; i < 3; i++)
        {
            brush.Flat($"M{-18 + i * 17} {-14.5f - i * 4.6f} l7 -2 l4 9 l-7 2z", 0x3F3A5C);
        }
        brush.Flat("M-6 2 L12 11 L-6 20Z", 0xFFD23F);
    }

    public static void PaintFlask(Brush brush)
    {
        brush.Solid("M-9 -26 H9 V-8 L25 18 Q28 27 18 27 H-18 Q-28 27 -25 18 L-9 -8 Z", 0xD8F3FF, 3);
        // The liquid has an outline width of 0 and stays just inside the glass: at y 4 it ends at
        // x 15, where the glass wall is at about 16.4. If the flask's sides change, this path has
        // to follow.
        brush.Solid("M-15 4 Q-5 -1 2 4 Q9 8 15 4 L22 18 Q25 24 18 24 H-18 Q-25 24 -22 18 Z", 0x6BE04A, 0, .7f);
        brush.Flat(Circle(-4, 14, 3.4f), 0xE9FFD0);
        brush.Flat(Circle(7, 11, 2.4f), 0xE9FFD0);
        brush.Solid(Block(-13, -31, 26, 8), 0xB07A4A, 2.4f);
    }

    public static void PaintMug(Brush brush)
    {
        // The handle goes first because its ends at x 14 lie under the mug's right side. Widths 11
        // and 5.4 leave a dark rim of 2.8.
        brush.Line("M14 -4 H22 Q28 -4 28 4 Q28 14 14 14", 0x6A3A10, 11);
        brush.Line("M14 -4 H22 Q28 -4 28 4 Q28 14 14 14", 0xFFE0A0, 5.4f);
        brush.Solid("M-22 -14 H16 L14 27 H-20Z", 0xFFB52E, 3, .9f);
        brush.Line("M-11 -4 V18 M-2 -4 V18 M7 -4 V18", 0xC97A10, 3.4f, .6f);
        brush.Solid("M-26 -10 C-32 -22 -18 -28 -13 -22 C-10 -32 6 -32 8 -22 C18 -28 26 -16 18 -9 Q12 -4 8 -8 Q2 0 -4 -7 Q-8 4 -14 -7 Q-20 -4 -26 -10Z", White, 3, .5f);
    }

    public static void PaintRobot(Brush brush)
    {
        brush.Line("M0 -18 V-27", Outline, 5);
        brush.Solid(Circle(0, -28, 4.6f), 0xFF5A6B, 2.2f);
        // The ears run 2 units under the head, which starts at x -24 and is painted over them, so
        // no gap shows at the join.
        brush.Solid(Block(-31, -6, 9, 17), 0xFFB52E, 2.6f);
        brush.Solid(Block(22, -6, 9, 17), 0xFFB52E, 2.6f);
        brush.Solid(Block(-24, -19, 48, 43, 13), 0x8FD8F0, 3, .9f);
        brush.Solid(Block(-17, -11, 34, 20, 9), 0x2A3A6A);
        brush.Flat(Oval(-8, -1, 4, 5.4f), 0x8FFFB0);
        brush.Flat(Oval(8, -1, 4, 5.4f), 0x8FFFB0);
        brush.Line("M-8 16 H8", 0x2A4A78, 3.4f);
    }

    public static void PaintBolt(Brush brush) => brush.Solid("M6 -30 L-20 4 H-3 L-8 30 L20 -6 H4 Z", 0xFFD23F, 3, .8f);
}
