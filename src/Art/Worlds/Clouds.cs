/*
 * Paints one cloud around the origin in the caller's colour, then a soft shade clipped to its
 * outline along the underside.
 */
namespace BrakmorTolvin.Art;

/// <summary>A flat-bottomed cloud, 100 wide.</summary>
internal static class Clouds
{
    public static void Paint(Brush brush, uint colour)
    {
        Shape cloud = "M-48 12 C-66 10 -62 -12 -44 -10 C-42 -32 -12 -36 -4 -20 C8 -34 36 -28 34 -10 C54 -14 62 10 44 12 Z";
        brush.Flat(cloud, colour);
        brush.Inside(cloud, () => brush.Soft(Oval(-6, 16, 56, 11), Dark(colour, .16f), 5, .7f));
    }
}
