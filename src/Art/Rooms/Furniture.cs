/*
 * Paints shared props, each placed by the point it hangs or stands on.
 */
namespace BrakmorTolvin.Art;

/// <summary>Things that stand in several rooms.</summary>
internal static class Furniture
{
    public static void PaintLamp(Brush brush, float x, float y, uint colour) => brush.At(x, y, () =>
    {
        // Subtracting y makes the cord start at room height 8 for any lamp: for y = 34 it starts
        // at -26, and 34 - 26 = 8.
        brush.Line($"M0 {8 - y} V-12", Outline, 3);
        brush.Solid("M-20 0 C-18 -20 18 -20 20 0Z", colour, 2.2f, .7f);
        brush.Flat(Oval(0, 0, 13, 4), 0xFFF6C8);
    });

    public static void PaintPot(Brush brush, float x, float y, float width, float height, uint colour)
    {
        // The base is at y and 76% as wide as the rim.
        brush.Solid($"M{x - width / 2} {y - height} H{x + width / 2} L{x + width * .38f} {y} H{x - width * .38f}Z", colour);
        brush.Solid(Block(x - width / 2 - 3, y - height - 4, width + 6, 8, 3), Light(colour, .15f));
    }

    /// <summary>A leaf that grows up from x, y.</summary>
    public static void PaintLeaf(Brush brush, float x, float y, float turn, float length, uint colour) => brush.At(x, y, () =>
    {
        // Control points are fractions of length, so the leaf keeps its shape at any size.
        brush.Solid($"M0 0 C{-length * .38f} {-length * .3f} {-length * .3f} {-length * .8f} 0 {-length} C{length * .3f} {-length * .8f} {length * .38f} {-length * .3f} 0 0Z", colour, 1.8f);
        brush.Line($"M0 -2 V{-length * .75f}", Dark(colour, .4f), 1.2f, .7f);
    }, 1, turn);
}
