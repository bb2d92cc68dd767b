/*
 * Paints clouds, flyers and a nest as small pictures in local coordinates, with y growing
 * downwards. Later calls cover earlier ones, so the order of calls within a method is the order of
 * depth, from back to front. PaintNest moves the brush to its position itself; the other methods
 * draw where the brush already stands, so a caller has to place them first.
 */
namespace BrakmorTolvin.Art;

/// <summary>Clouds and everything that flies in the Stratos.</summary>
internal static class StratosThings
{
    private const uint CloudShade = 0x9DB6F8;
    private const uint CloudLine = 0x6A78C8;

    /// <summary>A bank of cloud whose lumps are lit one by one.</summary>
    public static void PaintBank(Brush brush, Shape bank, IReadOnlyList<(float X, float Y, float Radius)> lumps, uint colour)
    {
        brush.Flat(bank, colour);
        brush.Inside(bank, () =>
        {
            foreach ((float x, float y, float radius) in lumps)
            {
                // The light sits up and to the left of the lump's middle. A lump of radius 20 at
                // (2, 0) becomes an oval of 20 by 16.4, lit from (-2, -7) over a radius of 22.4.
                brush.Radial(Oval(x, y, radius, radius * .82f), x - radius * .2f, y - radius * .35f, radius * 1.12f,
                    [Skia(Light(colour, .5f)), Skia(colour), Skia(Mix(colour, CloudShade, .85f))], [0, .45f, 1]);
            }
        });
        brush.Line(bank, CloudLine, 2.4f);
    }

    public static void PaintPuffs(Brush brush) => PaintBank(brush,
        "M-12 10 C-24 -2 -10 -18 6 -12 C14 -28 42 -26 46 -11 C62 -20 84 -10 80 2 Q92 6 86 11 Q40 18 -12 10Z",
        [(2, 0, 20), (66, 0, 22), (28, -4, 26)], White);

    public static void PaintNest(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Solid(Oval(-6, -8, 6, 7), 0xBFF0FF, 1.6f);
        brush.Solid(Oval(6, -8, 6, 7), 0xFFD8EC, 1.6f);
        brush.Solid("M-18 -6 Q0 2 18 -6 Q16 6 0 6 Q-16 6 -18 -6Z", 0xC98A4E, 2);
        brush.Line("M-14 -2 l10 4 M0 3 l12 -5 M-6 0 l10 3", 0x7A4A2A, 1.6f, .7f);
    });

    public static void PaintAirship(Brush brush)
    {
        brush.Solid("M-46 -10 L-58 -24 V8Z", Honey);
        brush.Solid(Oval(0, -8, 50, 24), 0xFF7A9A, 2.4f, .9f);
        brush.Line("M-30 -26 Q-38 -8 -30 10 M0 -31 V15 M30 -26 Q38 -8 30 10", 0xFFF0DC, 4, .8f);
        // The struts begin inside the hull, which ends at y 16, and run 2 units into the gondola,
        // which is painted next and hides their ends.
        brush.Line("M-14 14 V22 M14 14 V22", Outline, 2.4f);
        brush.Solid(Block(-22, 20, 44, 16, 7), 0xB9793F, 2.2f);
        for (int i = 0; i < 3; i++)
        {
            brush.Solid(Circle(-12 + i * 12, 28, 3.6f), 0xFFF0A0, 1.4f);
        }
    }

    public static void PaintBalloon(Brush brush, uint colour)
    {
        Shape envelope = "M0 18 C-40 -10 -34 -56 0 -56 C34 -56 40 -10 0 18Z";
        brush.Solid(envelope, colour, 2.4f, .9f);
        // The stripe reaches y -58, 2 above the envelope's top, so it has to stay within Inside.
        brush.Inside(envelope, () => brush.Flat("M0 18 C-14 -10 -12 -50 0 -58 C12 -50 14 -10 0 18Z", White, .6f));
        brush.Line("M-6 14 L-7 24 M6 14 L7 24", Outline, 2);
        brush.Solid(Block(-10, 22, 20, 14), 0xB9793F);
    }

    public static void PaintPropeller(Brush brush)
    {
        brush.Flat(Oval(0, 0, 32, 5), White, .5f);
        brush.Solid(Oval(-16, 0, 16, 4), Honey, 1.6f);
        brush.Solid(Oval(16, 0, 16, 4), Honey, 1.6f);
    }

    public static void PaintBird(Brush brush)
    {
        // The legs start at y -2, above the body's lower edge at -0.5, so the body must come later
        // to cover the joints.
        brush.Line("M-3 -2 V4 M4 -2 V4", 0xFF9A2E, 2.4f);
        brush.Solid("M-10 -8 L-20 -14 L-16 -4Z", 0x3F8FE0, 1.8f);
        brush.Solid(Oval(0, -11, 12, 10.5f), 0x58B8F8);
        brush.Solid("M11 -14 L19 -11 L11 -8Z", Theme.Amber, 1.6f);
        brush.Eye(6, -15, 3.4f, .4f);
        brush.Solid("M-8 -12 Q2 -14 2 -6 Q-6 -2 -8 -12Z", 0x3F8FE0, 1.6f);
    }
}
