/*
 * Paints what stands above the canopy world's ground. PaintForest draws the pale trees far behind;
 * Paint lays one long bough, sets houses, animals and lanterns along it, then covers their feet
 * with leaves, flowers and fruit. The object painters have their places written in as numbers and
 * do not follow the bough's curve, so a change to the bough means moving them too. GroundAt gives
 * the height of the leaf bank and is also what Canopy reports as its ground.
 */
namespace BrakmorTolvin.Art;

using static CanopyPlants;
using static Landscape;

/// <summary>The tree's crown: the forest behind it, boughs with houses and animals, and a bank of leaves.</summary>
internal static class CanopyHorizon
{
    private const uint Wood = 0x9A6238;

    /// <summary>
    /// Smaller values are higher, so -24 lifts the bank 24 above zero before the wave is added.
    /// </summary>
    public static float GroundAt(float x) => -24 + Roll(x, 2, 8, MathF.PI / 2);

    /// <summary>Trunks that vanish upward in the light.</summary>
    public static void PaintForest(Brush brush) => Row(14, (i, x) =>
    {
        float width = Scatter.Between(i, 26, 50);
        uint trunk = i % 2 == 0 ? 0x5FB070u : 0x7CC47Au;
        uint leaves = i % 2 == 0 ? 0x4CA864u : 0x6FC070u;
        Shape shape = $"M{x - width * .5f} -10 Q{x - width * .3f} -120 {x - width * .6f} -210 H{x + width * .6f} Q{x + width * .3f} -120 {x + width * .5f} -10Z";
        // The veil goes from clear at y = -196 to .6 at -110, so the trunk's flat top at -210 is
        // not seen.
        brush.Veil(shape, new(0, -196), new(0, -110), trunk, 0, .6f);
        for (int j = 0; j < 2; j++)
        {
            float middle = x - 24 + Scatter.Of(i * 4 + j) * 48;
            float y = -136 + j * 40;
            // The three ovals are joined and filled once, so their overlaps do not show up darker
            // at this low opacity.
            Shape cluster = Oval(middle, y, 34, 13).With(Oval(middle - 12, y - 9, 18, 13)).With(Oval(middle + 13, y - 6, 15, 11));
            brush.Flat(cluster, leaves, .34f + j * .14f);
        }
    });

    /// <summary>
    /// The bough uses the same slow Roll as GroundAt with the opposite sign and a size of 32
    /// against 8, so it sinks where the leaf bank rises. The object painters must follow it to lie
    /// on top, and the leaves must follow them to cover their feet.
    /// </summary>
    public static void Paint(Brush brush)
    {
        // One bough that dips behind the leaves in the middle of the page, where the world's name hangs.
        brush.Tube(Line(x => -46 - Roll(x, 2, 32, MathF.PI / 2) + Roll(x, 7, 3)), Wood, 22);
        PaintTreeHouse(brush);
        PaintBirdhouse(brush);
        PaintOwl(brush);
        PaintMushroomHouse(brush);
        PaintHive(brush);
        PaintLanterns(brush);
        Row(80, (i, x) => PaintLeaf(brush, x, GroundAt(x) + Scatter.Between(i, 0, 12), Scatter.Between(i + 9, 1, 1.5f), i));
        Row(58, (i, x) => PaintLeaf(brush, x + 8, Scatter.Between(i + 30, 4, 12), .9f, i + 3));
        foreach ((float x, uint colour) in (ReadOnlySpan<(float, uint)>)[(36, White), (184, 0xFF7AB0), (216, 0xFFD23F), (488, 0xFF7AB0),
            (690, White), (820, 0xFFD23F), (1010, 0xFF7AB0), (1044, White), (1250, 0xB77BFF), (1380, 0xFFD23F)])
        {
            PaintFlower(brush, x, GroundAt(x) + 8, 1.1f, colour);
        }
        Row(10, (i, x) => brush.Solid(Circle(x + 60, Scatter.Between(i, 0, 12), 7), i % 2 == 0 ? 0xFF5A4Au : 0x8A6BFFu, 1.8f, .9f));
    }

    private static void PaintTreeHouse(Brush brush) => brush.At(96, -64, () =>
    {
        brush.Tube("M-24 8 L-32 26 M24 8 L32 30", 0x8A5638, 4);
        brush.Solid(Block(-36, 2, 72, 9, 3), 0xB9793F, 2.2f);
        brush.Solid(Block(-26, -32, 52, 35), 0xE0A05A, 2.2f);
        brush.Line("M-14 -30 V1 M0 -30 V1 M14 -30 V1", Wood, 1.4f, .6f);
        brush.Solid("M-38 -28 Q0 -70 38 -28 Q0 -38 -38 -28Z", 0xF2604A, 2.4f);
        brush.Solid(Circle(-10, -14, 8), 0xFFF0A0);
        brush.Solid("M6 2 V-14 Q13 -22 20 -14 V2Z", 0x8A4A2E);
    });

    private static void PaintOwl(Brush brush) => brush.At(586, -56, () =>
    {
        brush.Solid("M-17 8 C-22 -22 -18 -34 -16 -42 L-7 -34 H7 L16 -42 C18 -34 22 -22 17 8 Q0 18 -17 8Z", 0xB9723A, 2.2f);
        brush.Solid(Oval(0, -2, 10, 12), 0xFFE0B0, 1.6f);
        brush.Eye(-7, -22, 7.5f, .3f);
        brush.Eye(7, -22, 7.5f, .3f);
        brush.Solid("M-4 -17 H4 L0 -9Z", Theme.Amber, 1.4f);
        brush.Line("M-6 12 v5 M6 12 v5", 0xFF9A2E, 3);
    });

    private static void PaintBirdhouse(Brush brush) => brush.At(664, -72, () =>
    {
        // The pole runs 2 into the box, whose bottom is at -20, so no gap shows between them.
        brush.Tube("M0 0 V-22", Wood, 4, 3);
        brush.Solid(Block(-13, -46, 26, 26, 3), 0x58C8E8, 2.2f, .8f);
        brush.Solid("M-21 -42 L0 -62 L21 -42 L16 -38 L0 -52 L-16 -38Z", 0xFF7A9A, 2.2f);
        brush.Flat(Circle(0, -34, 5.5f), 0x3A2A48);
        brush.Line("M0 -25 h6", 0x6A3A2A, 3);
    });

    private static void PaintMushroomHouse(Brush brush) => brush.At(836, -66, () =>
    {
        brush.Solid("M-20 8 Q-16 -12 -18 -24 H18 Q16 -12 20 8Z", 0xFFF0D8, 2.2f);
        brush.Solid("M-46 -18 C-46 -66 46 -66 46 -18 Q0 -6 -46 -18Z", 0xB77BFF, 2.4f, .8f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-24, -32, 6), (4, -44, 7), (28, -28, 5)])
        {
            brush.Flat(Oval(x, y, size, size * .8f), White, .9f);
        }
        brush.Solid("M-8 8 V-6 Q0 -14 8 -6 V8Z", 0x8A4A2E);
    });

    private static void PaintHive(Brush brush) => brush.At(1262, -58, () =>
    {
        // The cord ends at 0, inside the hive whose top is at -4, so painting the hive next hides
        // that end.
        brush.Line("M0 -16 V0", 0x6A3A2A, 4);
        brush.Solid("M0 -4 C26 -4 26 34 0 38 C-26 34 -26 -4 0 -4Z", 0xFFC04A, 2.4f, .9f);
        brush.Line("M-16 8 Q0 14 16 8 M-18 19 Q0 25 18 19", 0xB9701A, 2.4f, .7f);
        brush.Solid(Oval(0, 20, 5, 6), 0x5A2A20, 1.4f);
    }, 1.1f);

    /// <summary>Paper lanterns on a line.</summary>
    private static void PaintLanterns(Brush brush)
    {
        brush.Tube("M984 -20 V-104 M1164 -20 V-104", Wood, 5, 3);
        brush.Line("M984 -102 Q1074 -80 1164 -102", 0x6A3A2A, 2.4f);
        // Holds one colour for each pass of the loop below; a fifth lantern needs a fifth colour,
        // or the index throws.
        ReadOnlySpan<uint> colours = [0xFF7A5A, 0xFFD23F, 0x58D8B0, 0xFF8AC0];
        for (int i = 0; i < 4; i++)
        {
            float x = 1010 + i * 43;
            // The cord sags to -91 at its middle, so the inner lanterns hang 5 lower. At x = 1053
            // the cord is at about -91.6 and the hanger starts at -83 - 9 = -92; at x = 1010 the
            // two are -96.6 and -97.
            float y = i is 1 or 2 ? -83 : -88;
            brush.Line($"M{x} {y - 9} V{y}", 0x6A3A2A, 2);
            brush.Solid(Oval(x, y + 10, 12, 11), colours[i], 2, .9f);
            brush.Line($"M{x - 10} {y + 6} H{x + 10} M{x - 10} {y + 14} H{x + 10}", Dark(colours[i], .3f), 1.4f, .6f);
        }
    }
}
