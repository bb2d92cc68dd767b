/*
 * Paints the snowy skyline along a line at y 0, with negative values going up. PaintMountains
 * draws the distant peaks by itself, while Paint builds the nearer scene from back to front: a
 * pale ridge, pines, the buildings, the snow field, and then the things that stand on the snow.
 * GroundAt gives the wavy snow level, which PaintField uses for the edge of the snow and for its
 * twigs.
 */
namespace BrakmorTolvin.Art;

using static FrostThings;
using static Landscape;

/// <summary>The snow above the rooms: peaks far away, pines, an igloo and what its builders left outside.</summary>
internal static class FrostHorizon
{
    /// <summary>
    /// The snow itself is painted from 14 above this level, and the twigs are rooted 4 above it.
    /// Changing the curve moves both, but not the igloo, pines and other things that Paint puts at
    /// fixed heights.
    /// </summary>
    public static float GroundAt(float x) => -28 + Roll(x, 2, 8, 3.4f) + Roll(x, 5, 3, 2);

    public static void PaintMountains(Brush brush) => Row(12, (i, x) =>
    {
        // The feet stay 112 and 118 from the middle, so a higher peak is a steeper one. The snow
        // cap has a fixed size: 34 below the summit the left slope is 42 out at height 100, but
        // just under 25 at height 165, which is about as far as the cap reaches. Much higher peaks
        // would let it stick out.
        float height = Scatter.Between(i, 90, 165);
        Shape peak = $"M{x - 112} -10 L{x} {-height} L{x + 118} -10Z";
        brush.Fade(peak, -height, -40, 0x8FB0F2, 0x7A9CEC, 0xA8C8FA);
        // The shaded side starts at the summit and comes back through a point at 55% of the
        // height, slightly left of the middle, which gives a bent ridge instead of a straight cut.
        brush.Flat($"M{x} {-height} L{x + 118} -10 H{x + 20} L{x - 8} {-height * .55f}Z", 0x6C8CE0, .45f);
        brush.Flat($"M{x} {-height} l-25 34 l14 -6 l12 12 l12 -14 l16 10Z", White, .9f);
    });

    public static void Paint(Brush brush)
    {
        brush.Solid(Band(x => -80 + Roll(x, 3, 14, 2.4f) + Roll(x, 7, 5), _ => 0), 0xBFDDFB, 0, .4f, .25f);
        // The order within a group decides who stands in front. The pine at 78 with scale 1.35
        // spans about 40 to 116 and comes after its neighbours at 126 and 30, so it overlaps them
        // both.
        foreach ((float x, float scale) in (ReadOnlySpan<(float, float)>)[(126, .9f), (30, 1), (78, 1.35f), (564, .9f), (694, 1.15f),
            (812, .8f), (1090, .9f), (1128, 1.3f), (1170, 1), (1392, .9f)])
        {
            PaintPine(brush, x, -48, scale);
        }
        PaintIgloo(brush);
        PaintTent(brush);
        PaintIceArch(brush);
        // Must come after the pines, igloo, tent and arch, whose feet it buries, and before the
        // snowman, fishing holes, sledge and ice block, which it would otherwise cover.
        PaintField(brush);
        PaintSnowman(brush);
        PaintFishingHole(brush, 318, -8);
        PaintSledge(brush, 470, -14);
        PaintFishingHole(brush, 1028, -8);
        PaintIceBlock(brush, 1230, -24, Icon.Gear, .9f);
    }

    /// <summary>The snow field with icicles below it. Drifts, prints and twigs keep it from being a white stripe.</summary>
    private static void PaintField(Brush brush)
    {
        // The icicles begin at y 2 and the snow painted next reaches down to about 10, so it hides
        // their flat tops and they seem to grow out of its lower edge.
        Row(48, (i, x) => brush.Solid($"M{x - 8} 2 H{x + 8} L{x + 1} {Scatter.Between(i, 18, 27)}Z", 0xD4ECFF, 1.8f, .9f));
        PaintSnow(brush, Band(x => GroundAt(x) - 14, x => 10 + Roll(x, 12, 4, 1)), -50, 14);
        Row(16, (i, x) =>
        {
            float y = Scatter.Between(i, -18, -2);
            brush.Flat($"M{x} {y} q26 -15 58 -2 q22 -8 44 2 q-40 -4 -56 4 q-26 -6 -46 -4Z", 0x9FC4F4, .75f);
        });
        // Two trails of ten prints, one past the igloo and one past the tent. Every second print
        // lies 6 lower, like left and right feet: the first trail runs from 546 to 672 at heights
        // -8 and -2.
        for (int i = 0; i < 10; i++)
        {
            brush.Flat(Oval(546 + i * 14, -8 + i % 2 * 6, 4, 2.4f), 0x86ACE8);
            brush.Flat(Oval(862 + i * 14, -6 + i % 2 * 6, 4, 2.4f), 0x86ACE8);
        }
        foreach (float x in (ReadOnlySpan<float>)[152, 404, 786, 1200, 1330])
        {
            PaintTwig(brush, x, GroundAt(x) - 4, .9f);
        }
        Row(9, (i, x) => brush.Solid(Oval(x + 44, Scatter.Between(i + 5, -14, 0), Scatter.Between(i, 5, 9), 5), 0x9AB0D8, 1.6f));
    }

    private static void PaintIgloo(Brush brush) => brush.At(626, -38, () =>
    {
        // The chimney goes first because its foot at -28 has to vanish behind the dome, which
        // rises to about -33.
        brush.Solid(Block(10, -44, 11, 16, 3), 0xC8DEF8, 2);
        brush.Solid("M-40 6 C-40 -46 40 -46 40 6Z", 0xD4E8FF, 2.4f, .8f);
        brush.Line("M-37 -10 H37 M-28 -24 H28 M-14 -24 V-10 M12 -24 V-10 M-25 -10 V4 M26 -10 V4 M0 -34 V-24", 0x7FACE0, 1.8f, .8f);
        // The entrance covers the joints between the blocks, then gets a dark opening and a glow
        // in its lower part. Another order would draw the joints across the door.
        brush.Solid("M-16 8 C-16 -22 16 -22 16 8Z", 0xF4FAFF, 2.2f);
        brush.Flat("M-10 8 C-10 -14 10 -14 10 8Z", 0x3A4A9A);
        brush.Flat("M-10 8 C-8 -6 8 -6 10 8Z", 0xFFC46B, .8f);
    }, 1.1f);

    private static void PaintTent(Brush brush) => brush.At(916, -34, () =>
    {
        // The pole ends at -52, below the tip of the canvas at -56, so the canvas painted later
        // hides its end.
        brush.Tube("M2 -52 V-78", Steel, 2.6f, 2.4f);
        brush.Solid("M3 -78 L28 -70 L3 -62Z", 0x5CC24A);
        brush.Solid("M-52 4 Q-14 -18 0 -56 Q16 -18 56 4Z", 0xFF7A5A, 2.6f, .8f);
        brush.Flat("M-24 4 Q-4 -20 0 -56 Q6 -20 28 4Z", 0xFFE0A8, .5f);
        brush.Solid("M-10 4 Q-2 -12 1 -34 Q6 -12 16 4Z", 0x8A2A48, 1.8f);
        brush.Flat("M-4 4 Q1 -6 2 -16 Q6 -6 10 4Z", 0xFFC46B);
    });

    private static void PaintIceArch(Brush brush) => brush.At(1300, -34, () =>
    {
        brush.Solid("M-62 6 L-50 -52 L-20 -86 L24 -80 L52 -46 L62 6 H30 L24 -30 L4 -48 L-18 -44 L-30 -20 L-28 6Z", 0x9FDCFF, 2.6f, .95f);
        brush.Line("M-44 -44 L-18 -74 L8 -70 M40 -40 L48 -8 M-46 -20 L-48 0", White, 3, .7f);
        brush.Flat("M-50 -52 L-20 -86 L24 -80 L30 -74 L-14 -76 L-40 -46Z", White, .9f);
    });

    private static void PaintSnowman(Brush brush) => brush.At(256, -28, () =>
    {
        brush.Tube("M-12 -22 L-28 -32 M12 -22 L26 -34", 0x8A5638, 2.6f, 2.4f);
        // Belly and head overlap between -23 and -20.5. The scarf painted afterwards runs across
        // that height and hides the seam.
        brush.Solid(Oval(0, -8, 17, 15), 0xE8F2FF, 2.2f);
        brush.Solid(Oval(0, -32, 12, 11.5f), 0xE8F2FF, 2.2f);
        brush.Flat(Circle(-4, -34, 1.9f), Pupil);
        brush.Flat(Circle(5, -34, 1.9f), Pupil);
        brush.Solid("M0 -32 L15 -29 L0 -27Z", 0xFF8A2E, 1.4f);
        brush.Tube("M-10 -22 Q0 -17 10 -22", 0xF0414E, 4, 2.6f);
        brush.Solid(Block(-11, -46, 22, 5, 2), 0x4A4468, 1.8f);
        brush.Solid(Block(-7, -58, 14, 13, 2), 0x4A4468, 1.8f);
    });

    private static void PaintFishingHole(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid(Oval(0, 0, 26, 8), 0x3A7FD0, 2.4f, .6f);
        brush.Tube("M34 2 L10 -32", 0xB9793F, 3, 2.4f);
        // The line starts at the tip of the rod, 10 and -32, and ends at the float. Moving one of
        // the three means moving the others.
        brush.Line("M10 -32 L-2 -2", Outline, 1.4f);
        brush.Solid(Circle(-2, -3, 4), 0xF0414E, 1.6f);
    });

    private static void PaintSledge(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Tube("M-30 4 H26 Q38 4 36 -8", 0xE8574A, 3.6f, 3);
        brush.Solid(Block(-26, -10, 50, 7, 3), 0xC98A4E);
        // Both parcels reach 1 into the board, so no gap shows below them. Their upright ribbons
        // sit at the middle of the boxes: -20 plus half of 19 is -10.5, and half of 18 is 9.
        brush.Solid(Block(-20, -26, 19, 17, 3), 0x5CC24A);
        brush.Line("M-10.5 -26 V-10 M-20 -18 H-1", 0xFFE784, 3);
        brush.Solid(Block(0, -23, 18, 14, 3), 0xFF7AB0);
        brush.Line("M9 -23 V-10", White, 3);
    });
}
