/*
 * Paints the trunk that serves as ground in the canopy world, in strips one Pitch high.
 * PaintLayers draws furrows, PaintFinds decorates the margins beside four rooms, PaintWilds
 * dresses one row of open bark, and PaintFoundation paints roots and a meadow. Most decorations
 * are drawn around a local origin and then placed, scaled or mirrored by brush.At; the twig uses
 * page coordinates. Canopy calls the public methods, and its GroundLife relies on where PaintFinds
 * puts the knotholes.
 */
namespace BrakmorTolvin.Art;

using static CanopyPlants;

/// <summary>The giant trunk around the rooms: furrowed bark, knotholes, shelf fungi and twigs.</summary>
internal static class CanopyBark
{
    private const float Pitch = Theme.Room.Pitch;
    private const float PageWidth = Theme.Page.Width;
    private const uint Wood = 0x8A5638;

    /// <summary>Furrows that leave at the bottom where they came in at the top.</summary>
    public static void PaintLayers(Brush brush)
    {
        const int count = 25;
        for (int i = 0; i < count; i++)
        {
            // A furrow stays in the middle half of its slot, from .25 to .75 of PageWidth / 25, so
            // neighbours are at least half a slot apart.
            float x = (i + .25f + Scatter.Of(i) * .5f) * PageWidth / count;
            float bend = Scatter.Between(i + 30, -9, 9);
            string furrow = $"M{x} -20 V0 C{x + bend} 90 {x - bend} 190 {x} {Pitch} V{Pitch + 20}";
            brush.Line(furrow, 0x4A2230, Scatter.Between(i + 3, 5, 10), .4f);
            brush.At(5, 0, () => brush.Line(furrow, 0xF0B070, 2.6f, .4f));
        }
        for (int i = 0; i < 9; i++)
        {
            brush.Line($"M{Scatter.Between(i, 20, 680)} {Scatter.Between(i + 20, 20, 260)} q6 8 14 10", 0x4A2230, 4, .4f);
        }
    }

    public static void PaintFinds(Brush brush)
    {
        for (int row = 0; row < 4; row++)
        {
            float y = row * Pitch;
            bool left = row % 2 == 0;
            // Even rows have the knothole at the left and odd rows at the right. Canopy.GroundLife
            // repeats 22, 698 and 150 for its glow and eyelids, so change both together.
            PaintKnothole(brush, left ? 22 : 698, y + 150);
            // The last argument is true just at the right edge, where mirroring turns the shelf
            // inwards: from 724 it reaches back to 684.
            PaintBracket(brush, left ? 724 : -4, y + 120, left);
            PaintBracket(brush, left ? -4 : 724, y + 246, !left);
            for (int i = 0; i < 6; i++)
            {
                PaintLeaf(brush, 4 + Scatter.Of(i + row) * 16, y + 40 + i * 9, .8f, i + row);
                PaintLeaf(brush, 716 - Scatter.Of(i + row) * 16, y + 196 + i * 9, .8f, i + row + 2);
            }
            PaintTwig(brush, y + Pitch - 16, row);
        }
    }

    public static void PaintWilds(Brush brush, int row)
    {
        (int vine, int hole, int bracket) = row switch
        {
            0 => (290, 80, 190),
            1 => (70, 260, 170),
            2 => (230, 90, 340),
            _ => (120, 290, 210),
        };
        PaintKnothole(brush, hole, Scatter.Between(row + 6, 50, 210), Scatter.Between(row, 1.2f, 1.6f));
        PaintBracket(brush, bracket, Scatter.Between(row + 21, 40, 230), row % 2 == 0);
        brush.Tube($"M{vine} 6 q-16 60 0 120 t0 130", 0x4CB84A, 4, 3);
        for (int i = 0; i < 11; i++)
        {
            // Leaves alternate 12 to either side of the vine and run from y = 20 to 250, just
            // short of the vine's end at 256.
            PaintLeaf(brush, vine + (i % 2 == 0 ? -12 : 12), 20 + i * 23, .8f, i + row * 3);
        }
        PaintFlower(brush, vine, 100 + row * 30, 1, row % 2 == 0 ? 0xFF7AB0u : 0xFFD23Fu);
        if (row == 2)
        {
            // Row 2 has its knothole at 90, reaching at most about 31 to each side, and its vine
            // at 230, which leaves room at 160.
            PaintLadybird(brush, 160, 60);
        }
    }

    public static void PaintFoundation(Brush brush)
    {
        // A root spreads 84 to the left but 34 to the right. Numbers whose remainder by 5 is 1 or
        // 3 are mirrored, so 8 of the 20 spread the other way.
        Landscape.Row(20, (i, x) =>
            brush.At(x + Scatter.Of(i) * 30, 0, () => PaintRoot(brush), Scatter.Between(i, .85f, 1.1f), 0, i % 5 is 1 or 3));
        // Painted after the roots, whose feet reach 134 before scaling, so the meadow hides them
        // from about 108 down.
        brush.Solid(Landscape.Band(x => 108 + Landscape.Roll(x, 3, 8), _ => 320), 0x6BC84A, 2.6f, .8f, .45f, 8);
        Landscape.Row(48, (i, x) => PaintLeaf(brush, x, Scatter.Between(i, 118, 132), 1.2f, i));
        Landscape.Row(24, (i, x) => brush.Line($"M{x} {Scatter.Between(i, 170, 230)} l-3 -12 m3 12 l2 -15 m-2 15 l7 -11", 0x3F9A3A, 2.8f));
        Landscape.Row(12, (i, x) => PaintFlower(brush, x + 50, Scatter.Between(i, 116, 200), 1.2f, i % 2 == 0 ? 0xFF7AB0u : 0xFFD23Fu));
    }

    private static void PaintRoot(Brush brush)
    {
        brush.Solid("M2 -56 Q10 -60 14 -52 C34 10 24 80 34 134 H-84 C-40 96 -8 40 2 -56Z", 0xA86A3C, 2.6f, .8f);
        brush.Line("M6 -10 C0 40 -18 84 -48 120 M14 0 C16 50 6 84 -8 122 M20 40 Q20 80 22 118", 0x5A2E30, 4, .5f);
    }

    private static void PaintKnothole(Brush brush, float x, float y, float scale = 1) => brush.At(x, y, () =>
    {
        brush.Solid(Oval(0, 0, 19, 26), 0xC98A52, 2.2f);
        brush.Flat(Oval(0, 1, 13, 19), 0x4A2230);
        // The halo's radius of 18 is more than the hole's 13 across, so it is clipped to keep the
        // glow off the rim.
        brush.Inside(Oval(0, 1, 13, 19), () => brush.Halo(0, 8, 18, 0xFFD070, .85f, 0xFF8A2E));
        brush.Eye(-5, -2, 4.4f, .3f);
        brush.Eye(6, -2, 4.4f, .3f);
    }, scale);

    /// <summary>Shelf fungus: a step on the bark.</summary>
    private static void PaintBracket(Brush brush, float x, float y, bool right) => brush.At(x, y, () =>
    {
        brush.Solid("M-6 -6 C10 -18 38 -12 40 2 Q20 12 -4 10 Q-12 2 -6 -6Z", 0xFF9A5A, 2.2f, .8f);
        brush.Solid("M-4 15 C6 6 26 8 28 19 Q14 26 -3 26 Q-9 20 -4 15Z", 0xFFB87A, 2, .8f);
        brush.Flat(Oval(14, -4, 4, 2.6f), White, .7f);
        brush.Flat(Oval(26, -1, 3, 2), White, .7f);
    }, 1, 0, right);

    private static void PaintTwig(Brush brush, float y, int row)
    {
        // Odd rows move the leaves by 24 and bring the two berries from 170 and 560 to 230 and
        // 500, so adjacent twigs differ.
        float shift = row % 2 * 60;
        brush.Tube($"M-22 {y + 2} Q180 {y - 10} 360 {y + 4} T742 {y}", Wood, 9);
        for (int i = 0; i < 7; i++)
        {
            PaintLeaf(brush, 90 + i * 82 + shift * .4f, y - 4 + i % 2 * 6, .72f, i + row);
        }
        brush.Solid(Circle(170 + shift, y + 4, 8), 0xFF5A4A, 1.8f);
        brush.Solid(Circle(560 - shift, y + 6, 8), Theme.Amber, 1.8f);
    }

    private static void PaintLadybird(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid(Circle(0, -12, 7), 0x3A2A48);
        brush.Solid(Oval(0, 0, 13, 14), 0xF0414E, 2.2f, .9f);
        brush.Line("M0 -13 V13", 0x3A1A28, 2);
        foreach ((float spotX, float spotY) in (ReadOnlySpan<(float, float)>)[(-6, -4), (6, -4), (-5, 6), (5, 6)])
        {
            brush.Flat(Circle(spotX, spotY, 2.6f), 0x3A1A28);
        }
    }, 1, 24);
}
