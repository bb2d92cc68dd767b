/*
 * Draws two landscapes on a given Brush: PaintFar a chain of pale mountains, Paint the near sea
 * floor. No state is kept, so the order of the calls alone decides what covers what. Paint works
 * from back to front: distant floor, wreck, temple, bell and one coral, then the sand band over
 * their feet, then the things that lie on the sand. Negative y is up.
 */
namespace BrakmorTolvin.Art;

using static Landscape;
using static ReefLife;

/// <summary>The sea floor above the rooms: blue mountains far away, a wreck, corals and the remains of a temple.</summary>
internal static class ReefHorizon
{
    /// <summary>
    /// The sand's upper edge lies 14 above this curve and the corals on it are set 8 or 2 above it,
    /// so a change here moves them together. Shells and starfish have fixed heights and do not
    /// follow.
    /// </summary>
    public static float GroundAt(float x) => -26 + Roll(x, 2, 9, 3.4f) + Roll(x, 5, 3, 2);

    public static void PaintFar(Brush brush)
    {
        Row(16, (i, x) =>
        {
            // A height of 50 puts the peak at -110 and one of 120 at -180.
            float height = Scatter.Between(i, 50, 120);
            brush.Flat($"M{x - 70} -10 Q{x - 20} {-40 - height * .7f} {x + 10} {-60 - height} Q{x + 50} {-30 - height * .5f} {x + 100} -10Z", 0x0F6FA8, .45f);
        });
    }

    public static void Paint(Brush brush)
    {
        brush.Solid(Band(x => -82 + Roll(x, 3, 18, 2.4f) + Roll(x, 8, 4), _ => 0), 0x2AA0C0, 0, .3f, .2f);
        PaintWreck(brush);
        PaintTemple(brush);
        PaintBell(brush);
        PaintCoral(brush, 1186, -34, 1.3f, 0xFF6F9A);
        brush.Solid(Band(x => GroundAt(x) - 14, x => 12 + Roll(x, 9, 5, 1) + Roll(x, 4, 4)), Sand, 2.6f, .8f, .4f, 7);
        Row(18, (i, x) => brush.Line($"M{x + 6} {Scatter.Between(i, -22, -6)} q14 -6 28 0 t28 0", 0xD9B07A, 2.4f, .6f));
        foreach ((float x, float size, uint colour) in (ReadOnlySpan<(float, float, uint)>)[(60, 1.5f, 0xFF6F9A), (132, .95f, 0xFFB04A),
            (606, .8f, 0xFF7A6B), (672, 1.4f, 0xB77BFF), (784, 1.2f, 0x6BE0A0), (1222, .8f, 0xFFB04A), (1384, 1, 0xFF7A6B)])
        {
            PaintCoral(brush, x, GroundAt(x) - 8, size, colour);
        }
        PaintBrainCoral(brush, 330, GroundAt(330) - 2, .8f, 0x58D0B0);
        PaintBrainCoral(brush, 842, GroundAt(842) - 2, 1, 0xFF9AC0);
        PaintShell(brush, 210, -20, 0xFF9AC0);
        PaintShell(brush, 1120, -16, 0xB77BFF);
        PaintStarfish(brush, 476, -12, 14);
        PaintStarfish(brush, 1310, -14, 12);
        Row(44, (i, x) => brush.Solid(Oval(x + 20, Scatter.Between(i, -6, 4), Scatter.Between(i + 3, 3, 7), 3), i % 4 == 0 ? 0xFFF4E0u
            : 0xD9B07A, 1.2f));
    }

    private static void PaintWreck(Brush brush) => brush.At(512, -52, () =>
    {
        brush.Solid("M-60 -20 L-46 26 H52 L66 -30 Q40 -18 0 -16 Q-30 -14 -60 -20Z", 0xA8683F, 2.4f);
        brush.Line("M-56 -8 Q0 0 62 -16 M-52 6 Q0 14 58 0", 0x6A3A2A, 2, .6f);
        for (int i = 0; i < 3; i++)
        {
            brush.Solid(Circle(-26 + i * 28, 3, 6.5f), 0x2A4A78);
        }
        brush.Tube("M6 -14 V-62", 0xA8683F, 5);
        brush.Solid("M10 -58 Q44 -48 38 -24 Q24 -30 10 -26Z", 0xF4F2FF);
    }, 1, -8);

    private static void PaintTemple(Brush brush) => brush.At(980, -34, () =>
    {
        const uint marble = 0xC8E4E8;
        // Only the two left pillars are 70 high and carry the piece of roof, which spans x -70 to
        // 2; the others end at 34 and 58.
        foreach ((float x, float height) in (ReadOnlySpan<(float, float)>)[(-52, 70), (-18, 70), (18, 34), (52, 58)])
        {
            brush.Solid(Block(x - 8, -height, 16, height + 4, 2), marble, 2.2f);
            brush.Line($"M{x - 3} {6 - height} V-4 M{x + 3} {6 - height} V-4", 0x7AA8C0, 1.8f, .7f);
            brush.Solid(Block(x - 12, -height - 5, 24, 7, 2), marble, 2);
        }
        brush.Solid("M-70 -74 H2 L-8 -82 L-20 -92 L-34 -100Z", marble, 2.2f);
        brush.Solid(Block(-76, 0, 152, 10, 3), marble, 2.2f);
        PaintStarfish(brush, 54, -40, 9);
    });

    private static void PaintBell(Brush brush) => brush.At(1300, -44, () =>
    {
        // The bell is placed at -44, so its line starts at -156 - 44 = -200. It is fully
        // transparent there and fades in downwards, which leaves no hard end at the top.
        brush.Veil(Block(-1.5f, -156, 3, 112, 0), new(0, -156), new(0, -70), 0x2A4A70, 0, .7f);
        brush.Solid("M-26 2 C-28 -54 28 -54 26 2Z", 0xE8A04A, 2.4f, .9f);
        brush.Solid(Block(-31, -2, 62, 9), 0xC97A3A, 2.2f);
        brush.Solid(Circle(0, -18, 12), 0xC97A3A, 2);
        brush.Solid(Circle(0, -18, 8), 0x8FF0FF, 1.6f, .9f);
    });
}
