/*
 * Paints the sky world's skyline and horizon on a Brush, in coordinates where negative y is up.
 * PaintIslands does the far part, rainbows first and islands over them. Paint does the near part
 * as a stack: a bank of cloud, the buildings, a second bank over their feet, the mooring posts, a
 * third bank over the feet of those, and at last nests and kites. Moving a call changes what is
 * sunk in cloud and what stands in front of it.
 */
namespace BrakmorTolvin.Art;

using static Landscape;

/// <summary>The top of the tower: floating islands and a rainbow, a landing deck, and three banks of cloud.</summary>
internal static class StratosHorizon
{
    /// <summary>
    /// From the outermost band to the innermost; each further colour makes the arch 8 thicker
    /// towards the inside.
    /// </summary>
    private static readonly uint[] s_rainbow = [0xFF8AA8, 0xFFC07A, 0xFFF09A, 0x9FE89A, 0x8AC8FF, 0xC0A0FF];

    public static float GroundAt(float x) => -32 + Roll(x, 4, 3);

    /// <summary>
    /// A rainbow reaches 150 to each side, so these span 180 to 480 and 1040 to 1340. Neither
    /// touches the ends of the landscape at 0 and 1440, where it would be cut.
    /// </summary>
    public static void PaintIslands(Brush brush)
    {
        PaintRainbow(brush, 330);
        PaintRainbow(brush, 1190);
        PaintIsland(brush, 100, -100, .8f);
        PaintIsland(brush, 430, -128, .55f);
        PaintIsland(brush, 900, -112, .7f);
        PaintIsland(brush, 1340, -132, .6f);
    }

    private static void PaintRainbow(Brush brush, float x)
    {
        for (int i = 0; i < s_rainbow.Length; i++)
        {
            // The radii go from 150 down to 110 in steps of 8, while the lines are 8.4 wide: the
            // small overlap keeps gaps from showing between the bands.
            float radius = 150 - i * 8;
            brush.Line($"M{x - radius} -14 A{radius} {radius} 0 0 1 {x + radius} -14", s_rainbow[i], 8.4f, .5f);
        }
    }

    public static void PaintIsland(Brush brush, float x, float y, float scale) => brush.At(x, y, () =>
    {
        // The rock comes first because the grass covers its upper edge, and the house and the tree
        // stand on the grass. All of it spans y -66 to 56 before scaling, so at .8 and -100 it
        // reaches from about -153 to -55.
        brush.Solid("M-50 0 Q-30 20 -20 40 Q-6 28 2 56 Q14 30 24 34 Q34 12 50 0Z", 0xB98A9A, 2.2f);
        brush.Solid("M-56 2 Q-50 -14 0 -14 Q50 -14 56 2 Q30 12 0 6 Q-30 12 -56 2Z", 0x8FD94F, 2.2f);
        brush.Solid(Block(-14, -44, 28, 32, 3), 0xFFF0DC);
        brush.Solid("M-20 -42 L0 -66 L20 -42Z", 0xFF6B8A);
        brush.Solid(Circle(0, -30, 5), 0x58C8F0, 1.8f);
        brush.Solid(Oval(32, -20, 13, 11), 0x6BC84A);
    }, scale);

    public static void Paint(Brush brush)
    {
        // The three banks lie at -30, -16 and -5, each lower and nearer than the one before. Their
        // different seeds give each its own lumps; with equal seeds the same outline would show
        // three times.
        PaintBank(brush, -30, 2, 0xD8CCFF);
        PaintDeck(brush);
        PaintDome(brush);
        PaintWindmill(brush);
        PaintDish(brush);
        PaintBank(brush, -16, 5, 0xDCE8FF);
        PaintPost(brush, 330, 0xFFC52E);
        PaintPost(brush, 1010, 0xFF6B8A);
        PaintBank(brush, -5, 23, 0xFFF6FB);
        // The soft white oval is painted after the nest and spans y -22 to -10, so the nest seems
        // to sit in the cloud.
        foreach (float x in (ReadOnlySpan<float>)[236, 470, 790, 1270])
        {
            StratosThings.PaintNest(brush, x, -24);
            brush.Soft(Oval(x, -16, 24, 6), White, 1.5f);
        }
        PaintKites(brush);
    }

    /// <summary>One row of round lumps.</summary>
    private static void PaintBank(Brush brush, float y, int seed, uint colour)
    {
        const int count = 26;
        List<(float X, float Y, float Radius)> lumps = [];
        // Collects the bank in two forms for StratosThings.PaintBank: one joined outline, and a
        // list of round lumps. The block fills the gaps under the ovals and goes 60 beyond both
        // ends, so that no side edge shows.
        Shape bank = Block(-60, y - 2, Width + 120, 28, 2);
        Row(count, (i, x) =>
        {
            float radius = Scatter.Between(i * 3 + seed, 26, 44);
            float middle = x + Scatter.Of(i + seed) * 14;
            // The second oval is 16 lower and 28 to the right, about half of 1440 / 26 = 55, so it
            // falls between two upper ones.
            bank = bank.With(Oval(middle, y - 4, radius * 1.2f, radius * .82f)).With(Oval(x + 28, y + 12, 32,
                Scatter.Between(i + seed, 12, 19)));
            lumps.Add((middle, y - 2, radius * 1.15f));
        });
        // A second pass puts the lower lumps in the list after all the upper ones.
        Row(count, (i, x) => lumps.Add((x + 28, y + 14, Scatter.Between(i + seed + 9, 26, 38))));
        StratosThings.PaintBank(brush, bank, lumps, colour);
    }

    private static void PaintDeck(Brush brush)
    {
        brush.Solid(Block(20, -62, 176, 12), Theme.Amber, 2.2f);
        // The last stripe starts at 28 + 8 * 19 = 180 and leans to 194, just inside the deck's end
        // at 196.
        for (int i = 0; i < 9; i++)
        {
            brush.Flat(Quad(28 + i * 19, -51, 36 + i * 19, -51, 42 + i * 19, -61, 34 + i * 19, -61), 0x4A4468, .7f);
        }
        brush.Tube("M28 -88 H188 M28 -88 V-62 M81 -88 V-62 M135 -88 V-62 M188 -88 V-62", 0xF4F2FF, 3.6f, 3);
    }

    private static void PaintDome(Brush brush)
    {
        brush.Tube("M690 -40 V-118", Steel, 5);
        brush.Solid("M690 -116 L644 -108 L644 -96 L690 -92Z", 0xFF6B57);
        // The white stripe follows the slopes of the windsock; if the sock's corners move, these
        // must move too.
        brush.Flat("M676 -113 L662 -111 V-94.5 L676 -93.3Z", White);
        brush.Solid("M556 -34 Q562 -78 600 -78 Q638 -78 644 -34Z", Steel, 2.4f, .8f);
        brush.Solid(Circle(600, -58, 10), 0x58D8E8);
        brush.Line("M576 -66 Q582 -72 588 -74", White, 3, .8f);
    }

    private static void PaintWindmill(Brush brush) => brush.At(1110, -34, () =>
    {
        brush.Solid("M-13 4 L-7 -62 H7 L13 4Z", 0xFFF0DC, 2.4f);
        brush.Solid("M-11 -60 Q0 -78 11 -60Z", 0xFF6B8A, 2.2f);
        for (int i = 0; i < 4; i++)
        {
            // Each blade is drawn upwards and turned by 22, 112, 202 or 292 degrees. The inner At
            // moves the origin to the hub first; otherwise the blades would turn around the mill's
            // foot. The hub is painted last and covers their inner ends.
            brush.At(0, -60, () => brush.Solid("M-2 0 L-7 -38 H6 L2 0Z", 0x8AC8FF), 1, 22 + i * 90);
        }
        brush.Solid(Circle(0, -60, 5), Honey, 1.8f);
    });

    private static void PaintDish(Brush brush) => brush.At(1370, -40, () =>
    {
        brush.Tube("M0 8 V-30 M-14 8 L0 -18 L14 8", Steel, 5);
        // A second At tilts only the dish, its arm and the red tip by 24 degrees and leaves the
        // tripod upright.
        brush.At(0, -40, () =>
        {
            brush.Solid("M-34 -8 Q0 -18 34 -8 Q28 22 0 22 Q-28 22 -34 -8Z", 0xE8ECFA, 2.4f, .8f);
            brush.Solid(Oval(0, -9, 34, 8), 0xB8C4E8);
            brush.Tube("M0 -8 V-28", Steel, 3, 2.4f);
            brush.Solid(Circle(0, -30, 4.6f), 0xFF5A6B, 1.6f);
        }, 1, 24);
    });

    /// <summary>A striped mooring post in the clouds.</summary>
    private static void PaintPost(Brush brush, float x, uint colour)
    {
        // The post ends at -14, where the front bank painted after it hides the foot. The coloured
        // stripes are 1 narrower on each side and leave the post's edge free.
        brush.Solid(Block(x - 6, -58, 12, 44, 5), White);
        brush.Flat(Block(x - 5, -48, 10, 7, 0), colour);
        brush.Flat(Block(x - 5, -34, 10, 7, 0), colour);
        brush.Solid(Circle(x, -60, 8), colour, 2, .9f);
    }

    private static void PaintKites(Brush brush)
    {
        foreach ((float x, uint colour) in (ReadOnlySpan<(float, uint)>)[(394, 0x8FD94F), (1196, 0xFF8AC0)])
        {
            brush.At(x, -18, () =>
            {
                // The string starts at the kite's lower tip, 0, 20, and is tilted along with it,
                // so both stay joined at any angle.
                brush.Line("M0 20 q10 8 2 14 t4 12", 0x4A4A90, 1.8f);
                brush.Solid("M0 -20 L14 0 L0 20 L-14 0Z", colour, 2, .9f);
                brush.Line("M0 -18 V18 M-12 0 H12", White, 1.6f, .7f);
            }, 1, 24);
        }
    }
}
