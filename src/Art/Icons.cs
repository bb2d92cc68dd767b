/*
 * Paints icons with vector shapes, either baked into a picture of their own or straight into a
 * larger painting. Picture and PaintAt both end in Paint, which picks the painter for the icon.
 * The painters know only the box around 0, 0, and scale, place and turn are applied around them by
 * the brush.
 */
namespace BrakmorTolvin.Art;

public enum Icon
{
    Leaf,
    Cup,
    Shirt,
    Flask,
    GoldBars,
    Gear,
}

/// <summary>Small pictures that stand for things, painted in a box of 64 units around 0, 0.</summary>
public static class Icons
{
    private const float BoxSize = 64;

    /// <summary>An icon baked for one size; show it unscaled.</summary>
    public static Picture Picture(Icon icon, float size)
    {
        // Reaches beyond half the size, .62 instead of .5, to leave room for outlines. A size of
        // 96 gives 59.52 to each side and a scale of 96 / 64 = 1.5, at which the box itself takes
        // 48.
        float reach = size * .62f;
        return Recipes.Picture($"icon.{icon}.{size}", new(-reach, -reach, reach, reach), brush => PaintAt(brush, icon, 0, 0, size / BoxSize));
    }

    public static void PaintAt(Brush brush, Icon icon, float x, float y, float scale, float turn = 0) => brush.At(x, y, () => Paint(brush, icon), scale, turn);

    public static void Paint(Brush brush, Icon icon)
    {
        // Unlike a hat, an icon without a painter is an error and throws, so a new member of Icon
        // needs an arm here.
        Action<Brush> paint = icon switch
        {
            Icon.Leaf => PaintLeaf,
            Icon.Cup => PaintCup,
            Icon.Shirt => PaintShirt,
            Icon.Flask => PaintFlask,
            Icon.GoldBars => PaintGoldBars,
            Icon.Gear => PaintGear,
            _ => throw new ArgumentOutOfRangeException(nameof(icon)),
        };
        paint(brush);
    }

    private static void PaintLeaf(Brush brush)
    {
        brush.Solid("M-20 22 C-34 -10 0 -34 28 -28 C32 4 8 34 -20 22 Z", 0x6BD13F, 3, .7f);
        brush.Line("M-26 28 Q-8 4 16 -16 M-8 8 L-9 -8 M0 0 L14 2", 0x2F7A2C, 3.2f);
    }

    private static void PaintCup(Brush brush)
    {
        brush.Solid("M-26 -6 H26 C26 16 14 26 0 26 C-14 26 -26 16 -26 -6 Z", 0xFF7A45, 3, .7f);
        brush.Solid(Oval(0, -7, 27, 7.5f), 0xFFE6B0, 3);
        brush.Flat(Oval(-6, -7, 6, 2.6f), 0x6BD13F);
        brush.Flat(Oval(8, -6, 5, 2.4f), 0xE8574A);
        brush.Line("M-9 -18 q-5 -5 0 -10 M4 -18 q-5 -5 0 -10", White, 3.4f, .9f);
    }

    private static void PaintShirt(Brush brush)
    {
        brush.Solid("M-10 -25 Q0 -15 10 -25 L30 -13 L23 3 L16 0 V25 H-16 V0 L-23 3 L-30 -13 Z", 0x4FB7FF, 3, .7f);
        brush.Flat(Star(0, 5, 8, 3.6f), 0xFFE784);
    }

    private static void PaintFlask(Brush brush)
    {
        brush.Solid("M-9 -26 H9 V-8 L25 18 Q28 27 18 27 H-18 Q-28 27 -25 18 L-9 -8 Z", 0xD8F3FF, 3);
        brush.Solid("M-15 4 Q-5 -1 2 4 Q9 8 15 4 L22 18 Q25 24 18 24 H-18 Q-25 24 -22 18 Z", 0x6BE04A, 0, .7f);
        brush.Flat(Circle(-4, 14, 3.4f), 0xE9FFD0);
        brush.Flat(Circle(7, 11, 2.4f), 0xE9FFD0);
        // The stopper spans y -31 to -23 and covers the neck's upper edge at -26.
        brush.Solid(Block(-13, -31, 26, 8), 0xB07A4A, 2.4f);
    }

    private static void PaintGoldBars(Brush brush)
    {
        Shape upper = "M-8 4 L0 -22 H22 L30 4 Z";
        brush.Solid("M-28 20 L-19 -6 H9 L18 20 Z", 0xF5A917, 3);
        brush.Solid("M-19 -6 H9 L14 8 H-24 Z", 0xFFD548, 0, .8f, .2f);
        brush.Solid(upper, 0xFFB81F, 0, .7f);
        brush.Solid("M0 -22 H22 L26 -10 H-4 Z", 0xFFE784, 0, .9f, .1f);
        // The upper bar is filled without an outline and gets it only now, because the bright
        // facet would otherwise cover part of it.
        brush.Line(upper, 0x6B3510, 3);
        brush.Flat(Star(-16, -18, 9, 3, 4), White);
    }

    private static void PaintGear(Brush brush)
    {
        Shape gear = Circle(0, 0, 21);
        for (int i = 0; i < 4; i++)
        {
            // Each bar is 60 long and passes through the centre, so it makes two opposite teeth;
            // four bars at steps of 45 degrees make eight. They stand out 30 - 21 = 9 from the
            // disc.
            gear = gear.With(Block(-7, -30, 14, 60).Moved(SKMatrix.CreateRotationDegrees(i * 45)));
        }
        // The hole is cut last, since the bars would fill it again.
        brush.Solid(gear.Without(Circle(0, 0, 8.5f)), PaleSteel, 3);
    }
}
