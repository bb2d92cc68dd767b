/*
 * Draws the raccoon from the collar down as two pictures that share Paint, so a change there shows
 * in the plain and the burnt body alike. Paint works from back to front: legs, shirt, tie, coat,
 * pocket, buttons and a green stain, with later shapes covering parts of earlier ones.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon's legs, shirt and lab coat.</summary>
internal static class RaccoonBody
{
    public static readonly Picture Picture = Recipes.Picture("raccoon.body", new(-90, -170, 90, 16), Paint, 1.4f);

    /// <summary>After an experiment.</summary>
    public static readonly Picture Burnt = Recipes.Picture("raccoon.body.burnt", new(-90, -170, 90, 16), brush =>
    {
        Paint(brush);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-46, -40, 12), (38, -44, 9), (-30, -112, 8),
            (50, -104, 7)])
        {
            brush.Soft(Circle(x, y, size), 0x3A2A40, 4, .7f);
        }
        brush.Line("M-64 -28 q8 -8 14 1 q6 8 12 0 M26 -30 q8 -7 14 1", 0x7ED94F, 6, .8f);
    }, 1.4f);

    private static void Paint(Brush brush)
    {
        PaintLeg(brush, -24);
        PaintLeg(brush, 24);
        brush.Solid("M-40 -150 Q0 -166 40 -150 L52 -30 H-52 Z", 0x8FD14F, 3);
        brush.Solid("M-5 -150 L5 -150 L11 -108 L0 -92 L-11 -108Z", 0xE0344E, 2.4f);
        PaintCoat(brush);
        PaintPocket(brush);
        brush.Solid(Circle(-18, -70, 3.6f), 0xC9D2E8, 1.6f);
        brush.Solid(Circle(-20, -48, 3.6f), 0xC9D2E8, 1.6f);
        brush.Line("M-58 -54 q6 -6 10 0 q5 8 10 1", 0x7ED94F, 6, .55f);
    }

    private static void PaintLeg(Brush brush, int x)
    {
        // The leg ends at y 2, where the shoe drawn next hides it. Legs are shifted by x, not
        // mirrored, so both feet look alike.
        brush.Solid(Block(x - 13, -44, 26, 46, 9), 0x4A4468, 3);
        brush.Solid($"M{x - 17} -8 Q{x} -18 {x + 17} -8 Q{x + 26} 8 {x + 14} 9 H{x - 15} Q{x - 25} 6 {x - 17} -8Z", 0xE8574A, 3);
        brush.Line($"M{x - 16} 4 H{x + 17}", White, 4);
    }

    private static void PaintCoat(Brush brush)
    {
        // Both shapes are the right half and Mirrored gives the left. The inner edges stop at
        // about x 13, which leaves the shirt and tie in view.
        Shape half = "M38 -154 C62 -136 62 -80 72 -26 Q46 -14 16 -22 L13 -90 L22 -150Z";
        Shape lapel = "M38 -156 L20 -156 L10 -96 L34 -112 L28 -122 L44 -128Z";
        brush.Solid(half.Mirrored(), Raccoon.Coat, 3, .4f, .32f);
        brush.Solid(half, Raccoon.Coat, 3, .4f, .32f);
        brush.Solid(lapel.Mirrored(), White, 2.6f, .4f, .25f);
        brush.Solid(lapel, White, 2.6f, .4f, .25f);
    }

    private static void PaintPocket(Brush brush)
    {
        // The pens come before the pocket, whose top at -84 hides their lower 6 units.
        brush.Line("M31 -78 V-96", 0xE8574A, 5);
        brush.Line("M40 -78 V-94", 0x4FB7FF, 5);
        brush.Solid(Block(24, -84, 28, 26, 5), 0xE8ECFA, 2.4f);
    }
}
