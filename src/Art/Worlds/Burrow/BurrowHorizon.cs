/*
 * Paints the strip above the Burrow's ground from back to front. PaintRuins draws the distant
 * towers; Paint draws the hills, then the tree, fence, hatch and wayside objects, then a green
 * band that hides their feet, and last the plants. GroundAt is the shared height rule: the band,
 * the grass and the mushrooms take their y from it, so changing it moves them together. Heights
 * are negative above zero, since y grows downwards.
 */
namespace BrakmorTolvin.Art;

using static Landscape;

/// <summary>The Burrow's surface: a ruined city far away, then hills, an apple tree, the hatch and a grassy lip.</summary>
internal static class BurrowHorizon
{
    public static float GroundAt(float x) => -24 + Roll(x, 2, 9, 3.4f) + Roll(x, 5, 3);

    public static void PaintRuins(Brush brush) => Row(40, (i, x) =>
    {
        float left = x + Scatter.Of(i) * 10;
        float height = Scatter.Between(i + 5, 44, 114);
        float width = Scatter.Between(i + 2, 20, 36);
        // The roof steps span .4, .3 and .3 of the width, so they end at the right wall. With
        // Scatter.Of at most 1, the lowest corner is 14 - 6 + 12 = 20 below the left wall's top,
        // and the windows start 26 below it.
        brush.Flat($"M{left} -10 V{-50 - height} l{width * .4f} {Scatter.Of(i + 3) * 14} l{width * .3f} -6 l{width * .3f} 12 V-10Z",
            0xA04A8A, .5f);
        for (int j = 0; j < 4; j++)
        {
            if (Scatter.Of(i * 4 + j) > .6f)
            {
                brush.Flat(Block(left + 5 + j % 2 * 8, -24 - height + j * 13, 4, 6, 0), 0xFFD98A, .75f);
            }
        }
    });

    public static void Paint(Brush brush)
    {
        brush.Solid(Band(x => -82 + Roll(x, 3, 16, 2) + Roll(x, 7, 4), _ => 0), 0xC97A5A, 0, .3f, .2f);
        PaintTree(brush, 84, -38);
        PaintFence(brush, 382);
        PaintHatch(brush, 554, -36);
        BurrowWayside.Paint(brush);
        // Must come after the tree, fence, hatch and wayside: its top edge, GroundAt - 14, covers
        // bases such as the fence posts' at -20.
        brush.Solid(Band(x => GroundAt(x) - 14, x => 12 + Roll(x, 9, 5, 1) + Roll(x, 4, 4)), BurrowPlants.Green, 2.6f, .8f, .3f, 7);
        Row(92, (i, x) =>
        {
            // The shifted place is used for both x and height, so a tuft stays on the band's edge.
            float place = x + Scatter.Of(i) * 10;
            BurrowPlants.PaintGrass(brush, place, GroundAt(place) - 14);
        });
        Row(29, (i, x) => brush.Flat(Circle(x + 20, Scatter.Between(i, -14, 0), 3), i % 2 == 0 ? White : 0xFF8FB0));
        foreach ((float x, float size, uint cap) in (ReadOnlySpan<(float, float, uint)>)[(196, 1.2f, 0xFF6B57), (224, .8f, 0xFFB04A),
            (510, .9f, 0x58D8E8), (846, 1.1f, 0xB77BFF), (1250, 1.3f, 0xFFB04A), (1282, .8f, 0xFF6B57)])
        {
            BurrowPlants.PaintMushroom(brush, x, GroundAt(x) + 6, size, cap);
        }
    }

    private static void PaintTree(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-12 8 C-4 -20 -12 -40 -26 -56 L-18 -60 Q-6 -50 0 -38 Q6 -54 20 -62 L24 -55 Q10 -40 12 -18 Q14 -4 24 8 Z", 0x8A5638,
            2.4f);
        brush.Solid(Oval(-34, -66, 27, 20), 0x8FC448, 2.4f);
        brush.Solid(Oval(32, -66, 26, 19), 0x8FC448, 2.4f);
        brush.Solid(Oval(0, -80, 32, 23), 0xB4DE5C, 2.4f);
        foreach ((float appleX, float appleY) in (ReadOnlySpan<(float, float)>)[(-36, -60), (12, -72), (36, -60), (-10, -88)])
        {
            brush.Solid(Circle(appleX, appleY, 4.6f), 0xFF5A4A, 1.6f);
        }
    }, 1.25f);

    private static void PaintHatch(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-38 0 C-38 -46 38 -46 38 0Z", 0x9FB0C8, 2.6f, .8f);
        brush.Solid(Circle(0, -18, 12), 0x58D8E8, 2.4f);
        brush.Solid(Block(-46, -4, 92, 11), 0xE8574A, 2.2f);
        brush.Tube("M20 -32 V-60 H34", Steel, 5);
    });

    private static void PaintFence(Brush brush, float x)
    {
        brush.Tube($"M{x - 2} -44 h140", 0xB9793F, 4, 3);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid($"M{x + i * 27} -20 V-54 l6 -8 l6 8 V-20Z", 0xC98A4E, 1.8f);
        }
    }
}
