/*
 * Bakes the large globes of the worlds. Of picks a painter by world number and scales it from a
 * globe of radius 126 to the wanted width. Apart from the burrow, which borrows its planet from
 * SpaceScenery, the painters hand a colour and a pattern to PaintGlobe, which clips the pattern
 * and adds light and outline. Patterns may therefore run past the rim, and many do so on purpose.
 */
namespace BrakmorTolvin.Art;

/// <summary>The worlds as large globes, for their offers and the feast when one is opened. Their icons are these in small.</summary>
public static class Planets
{
    private const float Radius = 126;
    /// <summary>
    /// The outline is 5 wide and centred on the rim, so it takes 2.5 of these 6; the rest is
    /// margin.
    /// </summary>
    private const float Reach = Radius + 6;

    /// <summary>A world baked for one size; show it unscaled.</summary>
    public static Picture Of(int world, float width)
    {
        // Numbers other than 0 to 4 end at the last world instead of failing. A new world needs
        // its own case before that.
        Action<Brush> paint = world switch
        {
            0 => PaintBurrow,
            1 => PaintReef,
            2 => PaintFrost,
            3 => PaintCanopy,
            4 => PaintForge,
            _ => PaintStratos,
        };
        // The width is that of the globe and not of the picture. A width of 126 gives scale .5 and
        // a reach of 66, so the picture is 132 wide.
        float scale = width / (2 * Radius);
        float reach = Reach * scale;
        return Recipes.Picture($"planet.{world}.{width}", new(-reach, -reach, reach, reach), brush =>
            brush.At(0, 0, () => paint(brush), scale));
    }

    private static void PaintBurrow(Brush brush) => brush.At(0, 0, () => SpaceScenery.PaintPlanet(brush), 1.3f);

    private static void PaintReef(Brush brush) => PaintGlobe(brush, 0x1FB0DC, () =>
    {
        brush.Solid("M-82 -10 Q-56 -70 -14 -68 Q44 -72 78 -10Z", 0xF2D9A0, 3);
        brush.Tube("M-34 -62 V-92 M-34 -74 L-48 -88 M-34 -70 L-20 -84", 0xFF6F9A, 8, 5);
        brush.Tube("M28 -62 V-84 M28 -70 L42 -82", 0xFFB04A, 7, 5);
        // The sea comes after the island and its corals, because it has to cover the island's flat
        // base at -10.
        brush.Solid(Block(-140, -6, 280, 150, 0).With(Waves(-20)), 0x1590D0, 0);
        brush.Line(Waves(-20), 0xC8F6FF, 6);
        brush.Flat(Waves(30), 0x1268B4);
        brush.Line(Waves(30), 0x7FDCF8, 5);
        foreach ((float x, float y, float radius) in (ReadOnlySpan<(float, float, float)>)[(-60, 76, 8), (-44, 58, 5), (52, 84, 7)])
        {
            brush.Line(Circle(x, y, radius), 0xC8F6FF, 3, .8f);
        }
        brush.Solid("M-18 78 Q4 58 26 76 L42 64 V92 L26 82 Q4 98 -18 78Z", 0xFF9A4A, 3);
        brush.Flat(Circle(-2, 76, 3.4f), Pupil);
    });

    /// <summary>
    /// Eight half waves of 35 run from -140 to 140, and every t mirrors the bend before it, so
    /// crests and troughs alternate. The sides and the bottom at 150 lie outside the globe, so when
    /// the shape is stroked just the wavy edge shows.
    /// </summary>
    private static Shape Waves(float y) => $"M-140 {y} q17 -18 35 0 t35 0 t35 0 t35 0 t35 0 t35 0 t35 0 t35 0 V150 H-140Z";

    private static void PaintFrost(Brush brush) => PaintGlobe(brush, 0x7FC4F4, () =>
    {
        brush.Flat("M-130 40 L-60 18 L-22 48 L40 24 L130 52 V130 H-130Z", 0x5FA4E8, .7f);
        brush.Line("M-60 18 L-44 -10 M-22 48 L-30 92 M40 24 L58 66 L44 96 M58 66 L88 74", 0xD4F0FF, 4, .8f);
        brush.Solid("M-130 -20 Q-110 0 -96 -22 Q-78 4 -58 -26 Q-34 -2 -14 -32 Q8 -6 30 -30 Q52 0 70 -24 Q92 0 130 -22 V-140 H-130Z",
            0xF2F8FF, 3.5f);
        // The same flake twice: 14 wide in blue, then 8 wide in white, which leaves a rim of 3.
        // The blue has to be complete before the white starts, or the rims of later bars would cut
        // through the middle.
        PaintFlake(brush, 0x5A7ACC, 14);
        PaintFlake(brush, White, 8);
    });

    private static void PaintFlake(Brush brush, uint colour, float width)
    {
        // A bar has arms at both ends, so three turns of 0, 60 and 120 degrees make six arms.
        for (int i = 0; i < 3; i++)
        {
            brush.At(0, 22, () => brush.Line("M0 -52 V52 M-14 -44 L0 -30 L14 -44 M-14 44 L0 30 L14 44", colour, width), 1, i * 60);
        }
    }

    private static void PaintCanopy(Brush brush) => PaintGlobe(brush, 0x3FA848, () =>
    {
        brush.Flat("M-130 60 Q-60 30 0 50 Q70 70 130 40 V130 H-130Z", 0x2A8A44, .8f);
        brush.Tube("M0 130 V0 M0 56 L-42 14 M0 40 L40 6", 0x9A6030, 19, 6);
        // Crowns go from low and dark to high and light, each overlapping those before it, so the
        // tree seems lit from above. The trunk is already there and disappears behind them.
        foreach ((float x, float y, float radius, uint colour) in (ReadOnlySpan<(float, float, float, uint)>)[(-56, 0, 33, 0x5CC24A),
            (58, -4, 33, 0x5CC24A), (-34, -38, 37, 0x7ED94F), (38, -40, 36, 0x7ED94F), (0, -16, 38, 0x8FE050), (2, -62, 34, 0xA8EC5C)])
        {
            brush.Solid(Circle(x, y, radius), colour, 3.5f);
        }
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-52, -12), (22, -56), (50, 0), (-14, -24)])
        {
            brush.Solid(Circle(x, y, 7), 0xFF6B6B, 2.4f);
        }
    });

    private static void PaintForge(Brush brush) => PaintGlobe(brush, 0x7A3A5C, () =>
    {
        // One path is stroked three times, as a wide glow, an orange crack and a thin yellow core.
        // The darker plate below follows the same points on its upper and right edge, so a change
        // to the main crack has to be made there too.
        const string cracks = "M-134 26 L-92 2 L-62 -14 L-36 -18 L-12 8 L0 30 L28 6 L56 -18 L92 -6 L134 8 M-22 134 L-8 88 L-16 62 L0 30 "
            + "M-36 -18 L-24 -62 L-38 -90 L-20 -134 M56 -18 L58 -52 L80 -84 M-8 88 L28 104 M92 -6 L100 40";
        brush.Flat("M-134 26 L-92 2 L-62 -14 L-36 -18 L-12 8 L0 30 L-16 62 L-8 88 L-22 134 H-134Z", 0x5A2A50, .6f);
        brush.SoftLine(cracks, 0xFF5A1E, 30, 9, .7f);
        brush.Line(cracks, 0xFF7A1F, 13);
        brush.Line(cracks, 0xFFE14D, 5.5f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-72, 56, 1), (16, -66, .8f), (62, 62, .9f)])
        {
            brush.At(x, y, () =>
            {
                brush.Solid(Oval(0, 0, 25, 17), 0x9A5070, 3);
                brush.Flat(Oval(0, 2, 16, 9.5f), 0xFF7A1F);
                brush.Flat(Oval(0, 4, 10, 5), 0xFFE14D);
            }, size);
        }
    });

    private static void PaintStratos(Brush brush) => PaintGlobe(brush, 0x7F9CFF, () =>
    {
        foreach ((int i, uint colour) in ((uint[])[0xFF8AA8, 0xFFF09A, 0x9FE89A]).Index())
        {
            // Radii 84, 73 and 62 are 11 apart, while the strokes are 11.5 wide, so no gap opens
            // between the colours. The ends at height 30 are covered by the clouds painted
            // afterwards.
            brush.Line($"M{-84 + i * 11} 30 A{84 - i * 11} {84 - i * 11} 0 0 1 {84 - i * 11} 30", colour, 11.5f, .85f);
        }
        PaintCloud(brush, -70, -66, .7f);
        PaintCloud(brush, 74, -44, .6f);
        PaintCloud(brush, -62, 44, 1.1f);
        PaintCloud(brush, 66, 50, 1.2f);
        PaintCloud(brush, 0, 94, 1.5f);
    });

    private static void PaintCloud(Brush brush, float x, float y, float size) => brush.At(x, y, () =>
        brush.Solid("M-44 18 C-64 10 -52 -14 -34 -10 C-30 -36 4 -36 10 -16 C28 -28 46 -10 38 0 C54 4 48 20 36 18Z", 0xF6F8FF, 3), size);

    private static void PaintGlobe(Brush brush, uint colour, Action paintPattern)
    {
        Shape globe = Circle(0, 0, Radius);
        brush.Solid(globe, colour, 0, .9f);
        brush.Inside(globe, paintPattern);
        brush.Reshade(globe, 15);
        // The highlight lies about 97 from the middle, and the turn of -40 degrees lays it along
        // the rim. It is not clipped, so it has to stay inside the radius by itself.
        brush.At(-62, -74, () => brush.Soft(Oval(0, 0, 30, 12), White, 5, .5f), 1, -40);
        brush.Line(globe, Dark(colour, .66f), 5);
    }
}
