/*
 * Draws four things on the surface, at x = 916, 1064, 1172 and 1340. Paint moves the brush to each
 * spot and the painters work around a local origin near the object's foot, so an object is moved
 * by changing its At call alone. BurrowHorizon.Paint calls this before its green band, which then
 * covers the feet. Within a painter, later shapes lie over earlier ones, so the order of calls
 * decides what is hidden.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// What stands on the Burrow's surface at both sides of the page: a bus that became a garden, a scarecrow and a water tower.
/// </summary>
internal static class BurrowWayside
{
    public static void Paint(Brush brush)
    {
        brush.At(916, -34, () => PaintBus(brush));
        brush.At(1064, -30, () => PaintScarecrow(brush));
        brush.At(1172, -30, () => PaintBush(brush), 1.1f);
        brush.At(1340, -34, () => PaintWaterTower(brush));
    }

    /// <summary>
    /// The inner At keeps the place that Paint has set and adds a tilt of -4 to the whole bus,
    /// garden included.
    /// </summary>
    private static void PaintBus(Brush brush) => brush.At(0, 0, () =>
    {
        Shape body = "M-66 0 V-44 Q-66 -54 -56 -54 H50 Q62 -54 66 -36 L70 -16 V0Z";
        brush.Solid(body, Honey, 2.6f, .8f);
        // The stripe runs from -80 to 90, beyond the body's -66 to 70, and is clipped to the body
        // so its ends follow the outline.
        brush.Inside(body, () => brush.Flat(Block(-80, -20, 170, 7, 0), 0xE8574A));
        for (int i = 0; i < 4; i++)
        {
            // Windows 21 wide, placed 27 apart, leave gaps of 6, and the last ends at 44, short of
            // the windscreen at 52.
            brush.Solid(Block(-58 + i * 27, -46, 21, 20, 4), i == 1 ? 0x4A2A50u : 0x9FE0E8u, 1.8f);
        }
        brush.Solid("M52 -46 Q58 -44 61 -26 H52Z", 0x9FE0E8, 1.8f);
        foreach (float wheel in (ReadOnlySpan<float>)[-38, 42])
        {
            brush.Solid(Circle(wheel, 0, 13), 0x4A3A58);
            brush.Solid(Circle(wheel, 0, 5), Steel, 1.4f);
        }
        foreach (float x in (ReadOnlySpan<float>)[-44, -24, -6, 18, 36])
        {
            brush.Solid(Oval(x, -58, 14, 9), x > 0 ? BurrowPlants.Green : 0x6FB84A, 1.8f);
        }
        BurrowPlants.PaintMushroom(brush, 4, -60, .7f, 0xFF6B57);
    }, 1, -4);

    private static void PaintScarecrow(Brush brush)
    {
        brush.Tube("M0 8 V-50 M-26 -38 H26", 0xA5673A, 4, 3);
        brush.Solid("M-20 -44 H20 L17 -16 L6 -12 L0 -16 L-8 -11 L-17 -17Z", 0x4FA8F0);
        brush.Solid(Block(-9, -34, 10, 10, 2), 0xFFE784, 1.4f);
        brush.Line("M-28 -40 l-8 5 M-28 -37 l-7 8 M28 -40 l8 5 M28 -37 l7 8", 0xF2C14E, 2.6f);
        brush.Solid(Circle(0, -57, 12), 0xF8D8A0);
        brush.Line("M-6 -60 l4 4 M-2 -60 l-4 4 M3 -60 l4 4 M7 -60 l-4 4 M-5 -51 q5 4 10 0", Outline, 1.8f);
        // The hat comes last so that it covers the top of the head.
        brush.Solid("M-19 -64 Q0 -58 19 -64 L9 -67 Q8 -82 0 -82 Q-8 -82 -9 -67Z", 0xB9723A);
    }

    private static void PaintBush(Brush brush)
    {
        brush.Solid(Oval(-20, -12, 24, 18), 0x7DBE44, 2.4f);
        brush.Solid(Oval(20, -10, 22, 16), 0x7DBE44, 2.4f);
        brush.Solid(Oval(0, -20, 25, 20), 0xA6D856, 2.4f);
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-24, -14), (-4, -26), (10, -14), (26, -10)])
        {
            brush.Solid(Circle(x, y, 3.6f), 0x8A6BFF, 1.4f);
        }
    }

    private static void PaintWaterTower(Brush brush)
    {
        brush.Tube("M-26 6 L-16 -46 M26 6 L16 -46 M-22 -16 L18 -34 M22 -16 L-18 -34", 0x9A7A8A, 3.6f, 3);
        // The platform fills y from -52 to -45 and so hides the tops of the legs at -46.
        brush.Solid(Block(-30, -52, 60, 7, 3), 0xB9723A);
        brush.Solid("M-26 -52 V-88 H26 V-52 Q0 -46 -26 -52Z", 0xD8936A, 2.4f, .8f);
        brush.Line("M-27 -62 Q0 -56 27 -62 M-27 -80 Q0 -74 27 -80", 0x8A4A3A, 2.6f, .7f);
        brush.Solid("M-32 -86 Q0 -124 32 -86 Q0 -78 -32 -86Z", 0xE8574A, 2.4f, .8f);
        brush.Flat("M0 -74 C8 -64 6 -58 0 -58 C-6 -58 -8 -64 0 -74Z", 0x58D8E8);
    }
}
