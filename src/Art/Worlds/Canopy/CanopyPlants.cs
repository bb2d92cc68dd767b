/*
 * Draws the Canopy's small shapes around a local origin. Leaves and flowers are given a place and
 * a scale, while the wing, the butterfly's body and the caterpillar are painted at the brush's
 * current origin, so their caller must position them first.
 */
namespace BrakmorTolvin.Art;

/// <summary>Leaves and flowers, which grow everywhere in the Canopy, and its small animals.</summary>
internal static class CanopyPlants
{
    private static readonly uint[] s_greens = [0x5CC24A, 0x3FA848, 0x7ED94F, 0x4CB84A];

    /// <summary>One of many leaves; its number gives colour and direction.</summary>
    public static void PaintLeaf(Brush brush, float x, float y, float scale, int number) =>
        brush.At(x, y, () => brush.Solid("M0 14 C-16 8 -16 -8 0 -16 C16 -8 16 8 0 14Z", s_greens[number % s_greens.Length], 2, .8f), scale,
            Scatter.Between(number, -75, 75));

    public static void PaintFlower(Brush brush, float x, float y, float scale, uint colour) => brush.At(x, y, () =>
    {
        for (int i = 0; i < 5; i++)
        {
            // The petal sits 8 above the origin and is turned about it, so five steps of 72
            // degrees close the full circle of 360.
            brush.At(0, 0, () => brush.Solid(Oval(0, -8, 5, 6), colour, 1.6f), 1, i * 72);
        }
        brush.Solid(Circle(0, 0, 4.4f), Theme.Amber, 1.6f);
    }, scale);

    public static void PaintWing(Brush brush, uint colour)
    {
        brush.Solid("M0 0 C6 -18 20 -14 15 0 C19 9 6 14 0 2Z", colour, 1.8f);
        brush.Flat(Circle(10, -5, 2.4f), White, .8f);
    }

    public static void PaintButterflyBody(Brush brush)
    {
        brush.Line("M0 -7 V8", Outline, 3.4f);
        brush.Line("M0 -7 l-4 -6 M0 -7 l4 -6", Outline, 1.4f);
    }

    public static void PaintCaterpillar(Brush brush)
    {
        for (int i = 0; i < 4; i++)
        {
            // Centres are 8 apart but the radius is 7, so the segments overlap; x runs -18, -10,
            // -2, 6 while y alternates between -6 and -8.
            brush.Solid(Circle(-18 + i * 8, -6 - i % 2 * 2, 7), i % 2 == 0 ? 0x8FE04Au : 0xFFE14Du, 1.8f);
        }
        brush.Line("M14 -17 l-3 -7 M18 -17 l4 -6", Outline, 2);
        brush.Solid(Circle(16, -10, 9), 0xFF8A4A);
        brush.Eye(14, -11, 2.8f, .4f);
        brush.Eye(20, -11, 2.8f, .4f);
    }
}
