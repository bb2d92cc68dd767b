/*
 * Paints a surface scene for a page 720 wide, with fixed curves for the hills and the grassy lip.
 * Paint works from back to front: hills, tree, hatch and fence, then the lip over their feet, then
 * grass, flowers and mushrooms. The caller supplies groundAt, which sets the height of the grass
 * tufts, while the lip and the mushrooms have their heights written in. PaintRuins and PaintCloud
 * are separate entry points that do not depend on Paint.
 */
namespace BrakmorTolvin.Art;

/// <summary>The Burrow's surface: a ruined city far away, then hills, an apple tree, the hatch and a grassy lip.</summary>
internal static class BurrowHorizon
{
    public static void PaintRuins(Brush brush)
    {
        for (int i = 0; i < 20; i++)
        {
            // Towers stand 38 apart with some scatter, from about -10 to beyond 712, so the row
            // spans the page.
            float x = i * 38 - 10 + Scatter.Of(i) * 10;
            float height = Scatter.Between(i + 5, 44, 114);
            float width = Scatter.Between(i + 2, 20, 36);
            brush.Flat($"M{x} -10 V{-50 - height} l{width * .4f} {Scatter.Of(i + 3) * 14} l{width * .3f} -6 l{width * .3f} 12 V-10Z", 0xA04A8A, .5f);
            for (int j = 0; j < 4; j++)
            {
                if (Scatter.Of(i * 4 + j) > .6f)
                {
                    brush.Flat(Block(x + 5 + j % 2 * 8, -24 - height + j * 13, 4, 6, 0), 0xFFD98A, .75f);
                }
            }
        }
    }

    public static void PaintCloud(Brush brush)
    {
        Shape cloud = "M-48 12 C-66 10 -62 -12 -44 -10 C-42 -32 -12 -36 -4 -20 C8 -34 36 -28 34 -10 C54 -14 62 10 44 12 Z";
        brush.Flat(cloud, 0xFFD8CC);
        // The shade oval reaches from 5 to 27, below the cloud's base at 12, and is clipped so
        // that just its upper part shows as a soft shadow.
        brush.Inside(cloud, () => brush.Soft(Oval(-6, 16, 56, 11), Dark(0xFFD8CC, .16f), 5, .7f));
    }

    public static void Paint(Brush brush, Func<float, float> groundAt)
    {
        brush.Solid("M-30 20 V-72 Q90 -112 210 -78 Q330 -46 460 -82 Q600 -120 760 -66 V-14 H-30Z", 0xC97A5A, 0, .3f, .2f);
        PaintTree(brush, 84, -38);
        PaintHatch(brush, 628, -42);
        PaintFence(brush);
        // Starts at -30 and ends at 760, so the outline's sides fall outside 0 to 720. The T
        // commands mirror the previous control point, which makes the lower edge swing up and
        // down.
        brush.Solid("M-30 8 V-36 Q120 -66 280 -38 Q440 -12 760 -46 V10 Q700 22 660 10 T560 14 T440 8 T330 14 T200 8 T90 15 T-30 10Z", BurrowPlants.Green, 2.6f, .8f, .3f);
        for (int i = 0; i < 46; i++)
        {
            // groundAt is asked once per tuft, at 0, 16 and so on up to 720. It has to follow the
            // lip's top edge closely, because the lip itself does not ask it for heights.
            BurrowPlants.PaintGrass(brush, i * 16 + Scatter.Of(i) * 10, groundAt(i * 16) - 12);
        }
        for (int i = 0; i < 14; i++)
        {
            brush.Flat(Circle(30 + i * 51, Scatter.Between(i, -14, 0), 3), i % 2 == 0 ? White : 0xFF8FB0);
        }
        BurrowPlants.PaintMushroom(brush, 196, -22, 1.2f, 0xFF6B57);
        BurrowPlants.PaintMushroom(brush, 224, -16, .8f, 0xFFB04A);
        BurrowPlants.PaintMushroom(brush, 510, -16, .9f, 0x58D8E8);
    }

    private static void PaintTree(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid("M-12 8 C-4 -20 -12 -40 -26 -56 L-18 -60 Q-6 -50 0 -38 Q6 -54 20 -62 L24 -55 Q10 -40 12 -18 Q14 -4 24 8 Z", 0x8A5638, 2.4f);
        brush.Solid(Oval(-34, -66, 27, 20), 0x8FC448, 2.4f);
        brush.Solid(Oval(32, -66, 26, 19), 0x8FC448, 2.4f);
        brush.Solid(Oval(0, -80, 32, 23), 0xB4DE5C, 2.4f);
        foreach (var (appleX, appleY) in (ReadOnlySpan<(float, float)>)[(-36, -60), (12, -72), (36, -60), (-10, -88)])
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

    private static void PaintFence(Brush brush)
    {
        brush.Tube("M380 -44 H520", 0xB9793F, 4, 3);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid($"M{382 + i * 27} -20 V-54 l6 -8 l6 8 V-20Z", 0xC98A4E, 1.8f);
        }
    }
}
