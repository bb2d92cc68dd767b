/*
 * Paints the Forge's distance and its rim. PaintVolcanoes makes the far layer; Paint builds the
 * near one from back to front: a jagged ridge, the lava river, the tools and machines, and last
 * the crust that covers their feet. CraterAt and GroundAt are also used by Forge, so that glows,
 * sparks and whatever stands on the ground agree with what is painted. Heights are negative above
 * the ground line, and x runs over the whole panorama, except in CraterAt, which answers within a
 * page.
 */
namespace BrakmorTolvin.Art;

using static ForgeThings;
using static Landscape;

/// <summary>The crater's rim: volcanoes in the distance, a river of lava, a smithy's tools and machines, and a crust of rock.</summary>
internal static class ForgeHorizon
{
    /// <summary>Where on a page its larger volcano stands.</summary>
    public static float CraterAt(int page) => page % 2 == 0 ? 150 : 400;

    /// <summary>
    /// PaintCrust builds its upper edge from this too, so a change here moves the painted rock
    /// along with the ground that others ask for.
    /// </summary>
    public static float GroundAt(float x) => -20 + Roll(x, 3, 3);

    public static void PaintVolcanoes(Brush brush)
    {
        // The three smaller volcanoes come first so that the larger ones are painted over them
        // where they meet.
        PaintVolcano(brush, 640, .62f, 0x8A2A50);
        PaintVolcano(brush, 1400, .55f, 0x8A2A50);
        PaintVolcano(brush, 900, .7f, 0x8A2A50);
        PaintVolcano(brush, CraterAt(0), 1, 0x7A2450);
        // The first volcano again, one full Width further on. Its foot reaches 190 to each side of
        // x 150, so 40 of it falls off the left end, and this copy supplies that part at the right
        // end.
        PaintVolcano(brush, CraterAt(0) + Width, 1, 0x7A2450);
        // The second page's volcano has to use CraterAt, because Forge places that page's glow and
        // sparks by it.
        PaintVolcano(brush, Theme.Page.Width + CraterAt(1), 1, 0x7A2450);
    }

    private static void PaintVolcano(Brush brush, float x, float scale, uint colour) => brush.At(x, 0, () =>
    {
        brush.Solid("M-190 10 Q-70 -30 -36 -128 Q0 -118 36 -128 Q70 -30 190 10Z", colour, 2.4f, .5f, .4f);
        brush.Flat("M-36 -128 Q0 -118 36 -128 Q42 -108 48 -96 Q34 -84 28 -62 Q20 -84 10 -88 Q2 -70 -4 -40 Q-14 -80 -22 -88 Q-34 -86 -44 -104Z", Lava);
        brush.Flat("M-32 -126 Q0 -116 32 -126 Q34 -112 34 -104 Q20 -98 10 -102 Q0 -94 -8 -98 Q-22 -104 -30 -108Z", 0xFFE14D);
    }, scale);

    public static void Paint(Brush brush)
    {
        brush.Solid(Band(x => -64 + Jag(x, 1, 17) + Roll(x, 3, 8), _ => 0, 40), 0x8A3458, 0, .5f, .3f);
        brush.Fade(Band(x => -40 + Roll(x, 6, 3), _ => 8), -44, 6, 0xFFF08A, 0xFFA02E, 0xFF5A2E);
        Row(24, (i, x) => brush.Line($"M{x} {Scatter.Between(i, -36, -30)} h{Scatter.Between(i + 3, 14, 34)}", 0xFFFBD0, 2.4f, .8f));
        PaintAnvil(brush);
        PaintCrane(brush);
        PaintFurnace(brush);
        PaintCart(brush);
        PaintGear(brush, 1330, -44, 1.1f, Iron);
        PaintGear(brush, 1374, -34, .7f, Honey);
        PaintGear(brush, 470, -36, .75f, Iron);
        PaintCrust(brush);
    }

    private static void PaintCrust(Brush brush)
    {
        // The upper edge follows the ground 10 higher, give or take 6, and the lower edge lies at
        // 12, give or take 5. Their seeds differ, so the two edges do not run parallel.
        Shape crust = Band(x => GroundAt(x) - 10 + Jag(x, 2, 6), x => 12 + Jag(x, 3, 5), 20);
        brush.Solid(crust, 0x5A3060, 2.6f, .8f, .5f, 7);
        Row(18, (i, x) => PaintDrip(brush, x + 30 + Scatter.Of(i) * 20, 8, Scatter.Between(i + 4, 12, 34)));
        Row(10, (i, x) =>
        {
            float y = Scatter.Between(i, -16, -8);
            string crack = $"M{x + 16} {y} l26 7 l20 -8 l16 6 M{x + 42} {y + 7} l6 8";
            // The wide soft line goes under the thin bright one, which makes the crack seem to
            // glow onto the rock.
            brush.SoftLine(crack, 0xFF5A1E, 9, 3, .5f);
            brush.Line(crack, Lava, 3.4f);
        });
        Row(14, (i, x) => brush.Solid($"M{x + 80} {GroundAt(x) - 4} l4 -13 l9 -3 l7 7 l3 10Z", i % 3 == 0 ? 0x9A5A98u : Rock, 1.8f, .9f));
    }

    /// <summary>Sharp ups and downs that are different for each seed.</summary>
    private static float Jag(float x, int seed, float height)
    {
        const float tooth = 20;
        const int teeth = (int)(Width / tooth);
        // Rounds x to the nearest tooth and wraps it, so x = Width gives tooth 0 again and x = -20
        // gives the last one. This joins the two ends only if Width is a multiple of 20, and x
        // must not go further left than one Width.
        int number = ((int)MathF.Round(x / tooth) + teeth) % teeth;
        // Each seed has its own block of numbers, teeth long, so two seeds never share a value.
        return Scatter.Between(number + seed * teeth, -height, height);
    }

    private static void PaintAnvil(Brush brush) => brush.At(74, -36, () =>
    {
        brush.Solid("M-18 12 L-10 -2 H12 L20 12Z", 0x6A6A98, 2.2f);
        brush.Solid("M-36 -18 H28 V-4 H-12 Q-28 -6 -36 -18Z", 0x9AA0C8, 2.4f, .9f);
        brush.Tube("M-2 -24 L22 -44", 0xB9793F, 4);
        brush.Solid(Block(-16, -32, 22, 13, 3), Steel);
    }, 1.15f);

    private static void PaintCrane(Brush brush) => brush.At(650, -34, () =>
    {
        brush.Tube("M34 14 V-60 H-30 M34 -30 L6 -60", Theme.Amber, 7);
        brush.Line("M-22 -56 V-30", Outline, 3);
        brush.Solid("M-38 -30 H-6 L-12 -8 H-32Z", Iron, 2.2f);
        brush.Solid(Oval(-22, -30, 16, 4.5f), 0xFFA02E, 2, .9f);
    });

    /// <summary>A smelting furnace with its chimney.</summary>
    private static void PaintFurnace(Brush brush) => brush.At(850, -30, () =>
    {
        brush.Solid("M14 -50 L18 -112 H42 L46 -50Z", 0x9A4A58, 2.4f);
        brush.Solid(Block(12, -118, 36, 9, 3), 0xC97A6A, 2.2f);
        brush.Solid("M-54 8 V-40 Q-54 -62 -30 -62 H34 Q56 -62 56 -40 V8Z", 0xB05A5A, 2.6f, .8f);
        // Rows of bricks are 14 high, at y -46, -32, -18 and -4, and the upright joints move 14 to
        // the right in odd rows for a staggered bond.
        for (int row = 0; row < 4; row++)
        {
            brush.Line($"M-52 {-46 + row * 14} H54 M{-30 + row % 2 * 14} {-46 + row * 14} v14 M{24 + row % 2 * 14} {-46 + row * 14} v14",
                0x6A2440, 1.8f, .5f);
        }
        // The mouth is painted after the bricks to cover the joints that cross it, and the two
        // flames follow, the brighter one in front.
        brush.Solid("M-22 8 V-16 Q-22 -36 0 -36 Q22 -36 22 -16 V8Z", 0x4A1838, 2.4f);
        brush.Flat("M-15 8 Q-18 -10 -8 -18 Q-6 -10 0 -28 Q6 -12 10 -18 Q18 -8 15 8Z", Lava);
        brush.Flat("M-8 8 Q-9 -2 -3 -8 Q0 -4 2 -12 Q9 -4 8 8Z", 0xFFE14D);
    });

    /// <summary>A cart full of gems.</summary>
    private static void PaintCart(Brush brush) => brush.At(1030, -32, () =>
    {
        // The gems come before the cart. Their feet end at y -24, -30 and -25, level with its rim
        // at -30 or below it, so the body hides them and they seem to lie inside.
        foreach ((float x, float y, uint colour) in (ReadOnlySpan<(float, float, uint)>)[(-20, -34, 0x58E0D0), (-2, -40, 0xFF6B9A),
            (16, -35, 0xB77BFF)])
        {
            brush.Solid($"M{x - 10} {y + 10} L{x - 7} {y - 6} L{x + 2} {y - 12} L{x + 10} {y - 2} L{x + 9} {y + 10}Z", colour, 2, .9f);
        }
        brush.Solid("M-36 -30 H36 L28 0 H-28Z", 0x9AA0C8, 2.4f, .8f);
        brush.Line("M-33 -20 H33", 0x5A5A88, 3, .7f);
        foreach (float wheel in (ReadOnlySpan<float>)[-17, 17])
        {
            brush.Solid(Circle(wheel, 2, 9), 0x4A3A58);
            brush.Solid(Circle(wheel, 2, 3.4f), Steel, 1.2f);
        }
    });
}
