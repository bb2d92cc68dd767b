/*
 * Holds the colours and painters that the Forge's other classes share, so that rock, lava and iron
 * look the same on the horizon, underground and in the moving layers. Each painter works around a
 * local origin or a given point and keeps no state.
 */
namespace BrakmorTolvin.Art;

/// <summary>Lava, iron and the salamander of the Forge.</summary>
internal static class ForgeThings
{
    public const uint Rock = 0x6A3868;
    public const uint Lava = 0xFF8A2E;
    public const uint Iron = 0x8A80B0;

    private const uint Glare = 0xFFF08A;

    public static Picture Drop { get; } = Recipes.Picture("forge.drop", new(-6, -12, 6, 12), brush =>
        brush.Flat(Oval(0, 0, 3, 9), 0xFFFBD0, .9f), 1, "forge");

    /// <summary>
    /// Hangs from y, with its root reaching up to 10 higher to overlap the rock above. For a length
    /// of 20 the neck narrows until y + 14, the tip is at y + 20, and the highlight runs from y + 8
    /// to y + 16, inside the drop.
    /// </summary>
    public static void PaintDrip(Brush brush, float x, float y, float length)
    {
        brush.Solid($"M{x - 12} {y - 6} Q{x} {y - 10} {x + 12} {y - 6} Q{x + 5} {y + 2} {x + 4} {y + length * .7f} Q{x + 4} {y + length} {x} {y + length} Q{x - 4} {y + length} {x - 4} {y + length * .7f} Q{x - 5} {y + 2} {x - 12} {y - 6}Z", Lava, 1.8f, .9f);
        brush.Flat(Oval(x - 1, y + length * .6f, 1.4f, length * .2f), Glare);
    }

    public static void PaintFall(Brush brush)
    {
        // Ends at y 249, within the bounds that Forge.GroundLife gives this picture.
        brush.Solid("M-6 0 H6 V236 Q9 248 0 249 Q-9 248 -6 236Z", Lava, 1.8f, .9f);
        brush.Line("M-2 4 V236", Glare, 3, .9f);
    }

    public static void PaintBubble(Brush brush)
    {
        brush.Solid("M-11 2 C-11 -14 11 -14 11 2Z", 0xFFB03A, 2, 1);
        brush.Flat(Oval(-4, -5, 2.6f, 2), 0xFFFBD0);
    }

    /// <summary>Glowing cracks that run down from x, y.</summary>
    public static void PaintCracks(Brush brush, float x, float y, bool mirrored, float scale = 1) => brush.At(x, y, () =>
    {
        const string cracks = "M-4 0 L18 16 L10 44 L30 66 L16 96 L26 130 M10 44 L-4 60 M30 66 L44 60 M16 96 L0 112";
        brush.SoftLine(cracks, 0xFF5A1E, 15, 5, .55f);
        brush.Line(cracks, 0xFF7A1E, 6);
        brush.Line(cracks, 0xFFE87A, 2.4f);
    }, scale, 0, mirrored);

    /// <summary>A chain that carries a weight.</summary>
    public static void PaintChain(Brush brush, float x, float y, int links) => brush.At(x, y, () =>
    {
        for (int i = 0; i < links; i++)
        {
            // Even links are seen from the front and odd ones from the side. They are 15 apart but
            // 20 and 18 long, so they overlap like a real chain.
            Shape link = i % 2 == 0 ? Oval(0, i * 15, 6, 10) : Oval(0, i * 15, 2.4f, 9);
            brush.Line(link, Outline, 7);
            brush.Line(link, 0xA8A0C8, 3.4f);
        }
        // Hangs the weight where the last link ends: with 13 links that one is centred at 180 and
        // reaches 190, which is 13 * 15 - 5.
        brush.At(0, links * 15 - 5, () => brush.Solid("M-12 0 H12 L16 28 H-16Z", Iron, 2.2f));
    });

    public static void PaintGear(Brush brush, float x, float y, float scale, uint colour) => brush.At(x, y, () =>
    {
        Shape gear = Circle(0, 0, 24);
        for (int i = 0; i < 4; i++)
        {
            // Each bar passes through the centre and makes two teeth, so four turns of 45 degrees
            // give eight, standing 8 out from the disc.
            gear = gear.With(Block(-7, -32, 14, 64).Moved(SKMatrix.CreateRotationDegrees(i * 45)));
        }
        // The hole is cut only after all bars are joined, or they would fill it again.
        brush.Solid(gear.Without(Circle(0, 0, 9)), colour, 2.4f, .9f);
    }, scale);

    public static void PaintSalamander(Brush brush)
    {
        brush.Tube("M-6 -6 Q-20 2 -26 -8", Lava, 6, 3.4f);
        brush.Line("M-8 -3 l-3 6 M8 -3 l3 6", 0x8A2430, 4);
        brush.Solid(Oval(0, -7, 12, 7), Lava);
        brush.Solid(Oval(13, -12, 9.5f, 8), 0xFFA03A);
        brush.Eye(13, -15, 3.6f, .4f);
        foreach (float spot in (ReadOnlySpan<float>)[-6, 1, 7])
        {
            brush.Flat(Circle(spot, -10, 2), Glare);
        }
    }
}
