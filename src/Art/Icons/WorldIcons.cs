/*
 * Draws the worlds as globes with a pattern, plus a rocket for space. The world painters only
 * choose a ground colour and hand PaintGlobe a callback for the pattern; PaintGlobe clips it,
 * shades it and adds the outline. Patterns may therefore run past the globe's radius of 27, and
 * several do so on purpose to leave no gap at the edge.
 */
namespace BrakmorTolvin.Art;

/// <summary>The six worlds as small globes, and the way to space.</summary>
internal static class WorldIcons
{
    public static void PaintBurrow(Brush brush) => PaintGlobe(brush, 0xC9703A, () =>
    {
        brush.Flat("M-30 -9 Q-18 -34 0 -34 Q18 -34 30 -9 Q16 -3 10 -8 Q3 -2 -4 -8 Q-12 -2 -30 -9Z", 0x7ED94F);
        brush.Flat("M-11 28 V10 C-11 -4 11 -4 11 10 V28Z", 0x4A2230);
        brush.Flat(Oval(0, 12, 5.5f, 7), 0xFFD95A);
    });

    public static void PaintReef(Brush brush) => PaintGlobe(brush, 0x1FA8D8, () =>
    {
        // After the first curve, each t mirrors the last bend, so crests and troughs alternate
        // every 16 units. Four of them lead from -30 to 34, past both sides of the globe.
        brush.Flat("M-30 -4 q8 -8 16 0 t16 0 t16 0 t16 0 V30 H-30Z", 0x1278C0, .6f);
        brush.Line("M-28 -6 q8 -8 16 0 t16 0 t16 0 t16 0 M-26 9 q8 -8 16 0 t16 0 t16 0 t16 0", 0xC8F6FF, 4, .9f);
    });

    public static void PaintFrost(Brush brush) => PaintGlobe(brush, 0x8FD4F8, () =>
    {
        // Each stroke passes through the centre and has barbs at both ends, so turns of 0, 60 and
        // 120 degrees are enough for six arms.
        for (int i = 0; i < 3; i++)
        {
            brush.At(0, 0, () => brush.Line("M0 -17 V17 M-5 -14 L0 -9 L5 -14 M-5 14 L0 9 L5 14", White, 3.8f), 1, i * 60);
        }
    });

    public static void PaintCanopy(Brush brush) => PaintGlobe(brush, 0x3FA848, () =>
    {
        brush.Line("M0 30 V-4 M0 12 L-11 2 M0 7 L10 -2", 0x7A4A22, 6);
        brush.Solid("M-17 1 C-26 -14 -8 -22 0 -20 C14 -24 26 -10 17 1 Q0 8 -17 1Z", 0xB4F060, 1.6f);
    });

    public static void PaintForge(Brush brush) => PaintGlobe(brush, 0x6A3050, () =>
    {
        const string cracks = "M-30 6 L-8 -4 L0 6 L12 -4 L30 2 M-4 30 L0 6 M-8 -4 L-4 -30 M12 -4 L16 -18";
        // The wide orange stroke lies under the narrow yellow one, which makes the cracks seem to
        // glow from within.
        brush.Line(cracks, 0xFF7A1F, 5.5f);
        brush.Line(cracks, 0xFFE14D, 2.2f);
    });

    public static void PaintStratos(Brush brush) => PaintGlobe(brush, 0x7F9CFF, () =>
    {
        brush.Flat("M-30 -10 q14 -12 26 -4 q12 -8 20 2 q-20 6 -46 2Z", 0xC8D6FF, .8f);
        brush.Solid("M-17 13 C-26 1 -12 -5 -8 -1 C-4 -13 12 -9 10 1 C22 -1 22 15 12 13 Z", White, 1.6f, .4f);
    });

    public static void PaintSpace(Brush brush)
    {
        // Flame and fins are painted before the hull, which covers their inner edges. This icon is
        // no globe and does without PaintGlobe.
        brush.Solid("M-6 17 H6 L0 31Z", Theme.Amber);
        brush.Solid("M-10 2 L-21 16 V22 L-8 16Z", 0xFF5A5A, 2.4f);
        brush.Solid("M10 2 L21 16 V22 L8 16Z", 0xFF5A5A, 2.4f);
        brush.Solid("M0 -28 C14 -16 14 6 9 16 H-9 C-14 6 -14 -16 0 -28Z", 0xF2F4FF, 3);
        brush.Solid(Circle(0, -7, 5.5f), 0x4FB7FF, 2.4f);
    }

    /// <summary>A lit globe with a pattern on it.</summary>
    private static void PaintGlobe(Brush brush, uint colour, Action paintPattern)
    {
        Shape globe = Circle(0, 0, 27);
        // The ground gets no outline here, because the pattern would paint over its inner half.
        brush.Solid(globe, colour, 0, .9f);
        brush.Inside(globe, paintPattern);
        // Shading goes over the pattern, so that ground and pattern look like one round body; the
        // outline has to come after it.
        brush.Reshade(globe, 3);
        brush.Line(globe, Dark(colour, .66f), 3);
    }
}
