/*
 * Paints one hat in the helmet's own coordinates, with the helmet's centre at 0, 0 and its top at
 * -26. FolkHead calls Paint last, so a hat covers whatever lies beneath it, and the hat becomes
 * part of the head's picture. That picture ends at 46 to either side and at -64 above, so a hat
 * has to stay within these bounds. Within a hat, later shapes hide the ends of earlier ones, which
 * makes the order of the calls matter.
 */
namespace BrakmorTolvin.Art;

/// <summary>Head wear, painted over a survivor's helmet.</summary>
internal static class FolkHats
{
    public static void Paint(Brush brush, Hat hat)
    {
        // Hat.None has no painter and falls to the last arm, which leaves the head bare. A new hat
        // without an arm here would also paint nothing, without an error.
        Action<Brush>? paint = hat switch
        {
            Hat.Chef => PaintChef,
            Hat.Straw => PaintStraw,
            Hat.Headphones => PaintHeadphones,
            Hat.Headband => PaintHeadband,
            Hat.HardHat => PaintHardHat,
            Hat.Beanie => PaintBeanie,
            Hat.Sprout => PaintSprout,
            Hat.Goggles => PaintGoggles,
            Hat.Mushroom => PaintMushroom,
            Hat.HeadLamp => PaintHeadLamp,
            Hat.Clover => PaintClover,
            Hat.Plume => PaintPlume,
            Hat.Crown => PaintCrown,
            _ => null,
        };
        paint?.Invoke(brush);
    }

    private static void PaintChef(Brush brush)
    {
        brush.Solid("M-16 -19 C-32 -24 -27 -44 -13 -41 C-10 -54 12 -54 14 -42 C28 -45 32 -26 17 -19 Z", White, 2.2f, .5f, .3f);
        // The band spans y -25 to -15 and hides the puff's lower edge at -19.
        brush.Solid(Block(-18, -25, 37, 10), 0xF2E7F2);
    }

    private static void PaintStraw(Brush brush)
    {
        brush.Solid(Oval(1, -17, 37, 9), 0xF2C14E, 2.2f);
        brush.Solid("M-17 -19 C-17 -42 19 -42 19 -19 Q1 -13 -17 -19 Z", 0xF8D06A);
        brush.Line("M-17 -22 Q1 -15 19 -22", 0xE2504A, 5);
    }

    private static void PaintHeadphones(Brush brush)
    {
        Shape band = "M-26 0 C-28 -36 28 -36 26 0";
        // The same curve is drawn twice: 9 wide in the outline colour, then 5 wide on top, which
        // leaves a rim of (9 - 5) / 2 = 2 on each side. The headband and the goggles' strap get
        // their rims the same way.
        brush.Line(band, Outline, 9);
        brush.Line(band, 0xFF5FA2, 5);
        brush.Solid(Block(-35, -8, 14, 24, 7), 0xFF5FA2);
    }

    private static void PaintHeadband(Brush brush)
    {
        Shape band = "M-25 -12 Q0 -24 26 -12";
        brush.Line(band, Outline, 10);
        brush.Line(band, 0xFF6B57, 6);
    }

    private static void PaintHardHat(Brush brush)
    {
        brush.Solid("M-27 -13 C-27 -42 27 -42 28 -13 L34 -10 Q34 -7 30 -7 L-27 -8 Z", 0xFFD23F, 2.2f);
        brush.Solid(Block(-4, -39, 9, 26), 0xFFE584, 1.6f);
    }

    private static void PaintBeanie(Brush brush)
    {
        brush.Solid("M-25 -12 C-25 -42 27 -42 27 -12 Z", 0x4FA8F0, 2.2f);
        brush.Line("M-12 -31 V-18 M1 -34 V-18 M14 -31 V-18", White, 3, .5f);
        // The brim begins at -19 and so covers the lower ends of the ribs, which stop at -18.
        brush.Solid(Block(-28, -19, 57, 11, 5), 0xF4F2FF);
        brush.Solid(Circle(1, -38, 8), 0xF4F2FF);
    }

    private static void PaintSprout(Brush brush)
    {
        brush.Tube("M0 -24 Q-2 -32 2 -38", 0x5CC24A, 3.4f, 3.4f);
        // Both leaves start at 2, -37, over the tip of the stem, so a stem of another length needs
        // them moved too.
        brush.Solid("M2 -37 C-10 -54 -28 -46 -26 -40 C-20 -30 -8 -32 2 -37Z", 0x8FE04A);
        brush.Solid("M2 -37 C10 -56 30 -50 29 -43 C24 -32 12 -32 2 -37Z", 0x6BD13F);
    }

    private static void PaintGoggles(Brush brush)
    {
        Shape strap = "M-27 -12 Q0 -26 28 -12";
        brush.Line(strap, Outline, 9);
        brush.Line(strap, 0x8A5638, 5.5f);
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-6, -20), (14, -19)])
        {
            brush.Solid(Oval(x, y, 9.5f, 8), 0xC98B3A);
            brush.Solid(Oval(x, y, 6, 5), 0x58D8E8, 1.2f, .9f);
        }
    }

    private static void PaintMushroom(Brush brush)
    {
        Shape cap = "M-38 -12 C-40 -34 -20 -52 2 -52 C26 -52 44 -34 41 -12 Q2 -25 -38 -12Z";
        brush.Solid(cap, 0xFF5A4D, 2.2f, .8f);
        brush.Inside(cap, () =>
        {
            brush.Flat(Oval(-20, -29, 7, 6), 0xFFF4E0);
            brush.Flat(Oval(4, -39, 8.5f, 6.5f), 0xFFF4E0);
            brush.Flat(Oval(26, -26, 6.5f, 6), 0xFFF4E0);
        });
    }

    private static void PaintHeadLamp(Brush brush)
    {
        // The lamp sits on a complete hard hat, so a change to that hat shows here as well.
        PaintHardHat(brush);
        brush.Solid(Circle(2, -21, 8), 0x8A7AA8);
        brush.Solid(Circle(2, -21, 5), 0xFFFBD0, 1.4f, .9f);
    }

    private static void PaintClover(Brush brush)
    {
        brush.Line("M2 -24 Q6 -32 2 -38", 0x1E5A34, 5);
        // The top leaf reaches -53 - 9 = -62, only 2 units below the upper end of the head's
        // picture.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-8, -42), (12, -42), (2, -53)])
        {
            brush.Solid(Circle(x, y, 9), 0x63D943);
        }
    }

    private static void PaintPlume(Brush brush)
    {
        brush.Solid("M2 -24 C-10 -50 -34 -52 -40 -34 C-30 -38 -20 -34 -14 -22Z", 0xF0506A);
        // Painted after the feather to cover its root.
        brush.Solid("M-24 -14 Q2 -34 28 -14 L26 -20 Q2 -42 -22 -20Z", 0xE8ECFA);
    }

    private static void PaintCrown(Brush brush) =>
        brush.Solid("M-22 -18 L-28 -48 L-12 -36 L2 -56 L16 -36 L32 -48 L26 -18 Q2 -26 -22 -18Z", Honey, 2.2f, .9f);
}
