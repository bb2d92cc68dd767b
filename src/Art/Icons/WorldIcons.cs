namespace BrakmorTolvin.Art;

/// <summary>The six worlds as small globes, and the way to space.</summary>
internal static class WorldIcons
{
    public static void PaintBurrow(Brush brush)
    {
        PaintGlobe(brush, 0xC9703A);
        brush.Flat("M-25 -9 Q-18 -27 0 -27 Q18 -27 25 -9 Q16 -3 10 -8 Q3 -2 -4 -8 Q-12 -2 -25 -9Z", 0x7ED94F);
        brush.Flat("M-11 22 V10 C-11 -4 11 -4 11 10 V22Z", 0x4A2230);
        brush.Flat(Oval(0, 12, 5.5f, 7), 0xFFD95A);
    }

    public static void PaintReef(Brush brush)
    {
        PaintGlobe(brush, 0x1FA8D8);
        brush.Line("M-24 -4 q8 -8 16 0 t16 0 t16 0 M-22 10 q8 -8 16 0 t16 0 t14 0", 0xC8F6FF, 4, .9f);
    }

    public static void PaintFrost(Brush brush)
    {
        PaintGlobe(brush, 0x9FDDF8);
        for (int i = 0; i < 3; i++)
        {
            brush.At(0, 0, () => brush.Line("M0 -17 V17 M-5 -13 L0 -8 L5 -13 M-5 13 L0 8 L5 13", White, 3.6f), 1, i * 60);
        }
    }

    public static void PaintCanopy(Brush brush)
    {
        PaintGlobe(brush, 0x5BC04A);
        brush.Line("M0 22 V-4 M0 8 L-10 0 M0 4 L9 -4", 0x7A4A22, 6);
        brush.Solid("M-17 -2 C-22 -14 -8 -20 0 -18 C12 -22 22 -10 16 -1 Q0 6 -17 -2Z", 0xA6EB5A, 0);
    }

    public static void PaintForge(Brush brush)
    {
        PaintGlobe(brush, 0x5A3048);
        brush.Line("M-22 4 L-8 -4 L0 6 L12 -4 L24 2 M-4 22 L0 6 M-8 -4 L-4 -20", 0xFF7A1F, 5);
        brush.Line("M-22 4 L-8 -4 L0 6 L12 -4 L24 2", 0xFFE14D, 2);
    }

    public static void PaintStratos(Brush brush)
    {
        PaintGlobe(brush, 0x8FA8FF);
        brush.Solid("M-18 10 C-26 -2 -12 -8 -8 -4 C-4 -16 12 -12 10 -2 C22 -4 22 12 12 10 Z", White, 0);
    }

    public static void PaintSpace(Brush brush)
    {
        brush.Solid("M0 -28 C14 -16 14 6 9 16 H-9 C-14 6 -14 -16 0 -28Z", 0xF2F4FF, 3);
        brush.Solid("M-10 2 L-21 16 V22 L-8 16Z M10 2 L21 16 V22 L8 16Z", 0xFF5A5A, 2.4f);
        brush.Solid(Circle(0, -7, 5.5f), 0x4FB7FF, 2.4f);
        brush.Solid("M-6 17 H6 L0 31Z", 0xFFB52E);
    }

    private static void PaintGlobe(Brush brush, uint colour) => brush.Solid(Circle(0, 0, 28), colour, 3, .7f);
}
