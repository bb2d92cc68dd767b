/*
 * Paints a survivor's whole head into one picture, which Folk.Figure then moves as a single piece.
 * Paint works from back to front: antennae behind the helmet, then the face in its window, the
 * mask over the mouth and the hat on top. The look alone decides what is painted, and Key turns
 * the parts of it that matter here into the picture's name.
 */
namespace BrakmorTolvin.Art;

/// <summary>A survivor's helmet and face. The helmet is 57 wide around 0, 0.</summary>
internal static class FolkHead
{
    /// <summary>
    /// Holds each value of the look that Paint reads; a new one must be added, or different heads
    /// would share a name. ExtraArms and Glows are left out because Folk.Figure shows them outside
    /// the head. A blue suit with default skin, a chef's hat and a mask gives
    /// "4fb7ff.f6c49a.Chef.mCalm".
    /// </summary>
    public static string Key(FolkLook look) =>
        $"{look.Suit:x}.{look.Skin:x}.{look.Hat}.{(look.Mask ? "m" : "")}{(look.Antennae ? "a" : "")}{(look.SecondNose ? "n" : "")}{look.Mood}";

    public static Picture Picture(FolkLook look) =>
        Recipes.Picture($"folk.head.{Key(look)}", new(-46, -64, 46, 30), brush => Paint(brush, look), 1.5f);

    public static void Paint(Brush brush, FolkLook look)
    {
        if (look.Antennae)
        {
            PaintAntenna(brush, look, -1);
            PaintAntenna(brush, look, 1);
        }
        PaintHelmet(brush, look.Suit);
        PaintFace(brush, look);
        if (look.Mask)
        {
            PaintMask(brush);
        }
        FolkHats.Paint(brush, look.Hat);
    }

    private static void PaintAntenna(Brush brush, FolkLook look, int side)
    {
        // They grow around a hat.
        float tip = side * (look.Hat == Hat.None ? 17 : 37);
        // The stalk starts at y -20, below the helmet's top at -26, so its foot is hidden when the
        // helmet is painted over it.
        brush.Tube($"M{side * 8} -20 Q{tip * .6f} -36 {tip} -42", look.Skin, 2.6f, 2.4f);
        brush.Solid(Circle(tip, -43, 5.2f), 0xFFE14D, 1.6f);
    }

    private static void PaintHelmet(Brush brush, uint suit)
    {
        brush.Solid(Oval(0, 0, 28.5f, 26), suit, 2.2f, .55f);
        // Turning happens around the helmet's centre, not the highlight's own, so the highlight
        // slides along the dome.
        brush.At(0, 0, () => brush.Flat(Oval(-1, -20.5f, 9, 2.7f), White, .62f), 1, -24);
        brush.Solid(Block(-32, -5, 12, 19, 6), Dark(suit, .35f));
        brush.Flat(Block(-29.5f, -1, 4, 8, 2), Light(suit, .5f), .6f);
        // Spans x -17 to 26 and y -14 to 17, which leaves a frame about 4 wide around the window
        // in PaintFace.
        brush.Solid(Block(-17, -14, 43, 31, 14.5f), Mix(suit, White, .72f));
    }

    private static void PaintFace(Brush brush, FolkLook look)
    {
        Shape window = Block(-13, -10, 35, 23.5f, 11);
        brush.Fade(window, -11, 14, Light(look.Skin, .25f), look.Skin, Dark(look.Skin, .12f));
        brush.Inside(window, () =>
        {
            // Runs just outside the window's left and top edges, so only its inner side shows, as
            // a shadow cast by the frame.
            brush.SoftLine("M-14.5 19 V-11 H27.5", Dark(look.Skin, .6f), 6, 2, .42f);
            brush.Flat(Oval(-6, 8, 4.6f, 3), 0xFF5E6C, .5f);
            brush.Flat(Oval(17, 8, 4.6f, 3), 0xFF5E6C, .5f);
            PaintEyes(brush, look.Mood);
            PaintMouth(brush, look);
            brush.Flat("M8 -14 L18 -14 L2 16 L-6 16 Z", White, .14f);
        });
        // Comes after everything inside the window, to cover the edge where that is cut off.
        brush.Line(window, Dark(look.Suit, .66f), 1.4f);
    }

    private static void PaintEyes(Brush brush, Mood mood)
    {
        if (mood == Mood.Cheering)
        {
            brush.Line("M-5 1 Q-1.5 -5.5 2 1 M9 1 Q12.5 -5.5 16 1", Pupil, 2.6f);
            return;
        }
        PaintEye(brush, -1.5f);
        PaintEye(brush, 12.5f);
    }

    private static void PaintEye(Brush brush, float x)
    {
        brush.Flat(Oval(x, 0, 3.7f, 5.1f), Pupil);
        brush.Flat(Oval(x - 1.1f, -2, 1.5f, 1.8f), White);
        brush.Flat(Circle(x + 1.2f, 2, .9f), White, .6f);
    }

    private static void PaintMouth(Brush brush, FolkLook look)
    {
        // The upper nose at y -4 would stick out above a mask, whose top edge is at about 3, so a
        // mask suppresses both.
        if (look.SecondNose && !look.Mask)
        {
            brush.Flat(Oval(5.5f, 3, 2.2f, 1.6f), Dark(look.Skin, .3f));
            brush.Flat(Oval(5.5f, -4, 2.2f, 1.6f), Dark(look.Skin, .3f));
        }
        // The mouth is painted under a mask too and is then covered by it, while the brows and the
        // drop of a scared face stay visible.
        switch (look.Mood)
        {
            case Mood.Scared:
                brush.Flat(Oval(5.5f, 9.5f, 4, 4.4f), 0x7A1F38);
                brush.Line("M-5 -7 L0 -9.5 M11 -9.5 L16 -7", Dark(look.Skin, .6f), 2);
                brush.Flat("M21 -6 q-4 6 0 7 q4 -1 0 -7Z", 0x7FD8FF);
                break;
            case Mood.Cheering:
                brush.Flat("M-.5 5.5 Q5.5 8 12 5.5 Q11.5 13.5 5.5 13.5 Q0 13.5 -.5 5.5Z", 0x7A1F38);
                brush.Flat("M.5 6.2 Q5.5 8.4 11 6.2 L10.4 8.4 Q5.5 10 1 8.4Z", White);
                break;
            default:
                brush.Flat("M2 7 Q5.5 12.5 10 7 Z", 0x7A1F38);
                brush.Line("M2 7 Q5.5 12.5 10 7", 0x5A1430, 1.2f);
                break;
        }
    }

    private static void PaintMask(Brush brush)
    {
        brush.Solid("M-5 6 Q5 0 17 6 Q18 20 6 21 Q-6 20 -5 6 Z", 0x5B6478);
        brush.Solid(Circle(6, 14, 5.6f), 0x8E9AAF, 1.6f);
        brush.Line("M3 11.5 H9 M3 14 H9 M3 16.5 H9", 0x2C3246, 1);
        brush.Solid(Circle(-9, 14, 5), 0xE8574A, 1.6f);
        brush.Solid(Circle(21, 14, 5), 0xE8574A, 1.6f);
    }
}
