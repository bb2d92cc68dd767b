/*
 * Draws the Burrow's small plants at a point the caller chooses, and holds the green that the
 * ground and the bus garden share.
 */
namespace BrakmorTolvin.Art;

/// <summary>Grass and mushrooms, which grow everywhere in the Burrow.</summary>
internal static class BurrowPlants
{
    public const uint Green = 0x8CC93F;

    /// <summary>
    /// The tips end 1 to 5 above y while the shared root lies 8 below it, so y should be the soil's
    /// edge.
    /// </summary>
    public static void PaintGrass(Brush brush, float x, float y) =>
        brush.Line($"M{x} {y + 8} l-3 -10 M{x} {y + 8} l1 -13 M{x} {y + 8} l5 -9", 0x5E9A3A, 2.4f);

    public static void PaintMushroom(Brush brush, float x, float y, float scale, uint cap) => brush.At(x, y, () =>
    {
        brush.Solid("M-5 4 Q-3 -8 -4 -14 H4 Q3 -8 5 4Z", 0xFFF0D8, 1.8f);
        brush.Solid("M-15 -12 C-14 -30 14 -30 15 -12 Q0 -7 -15 -12Z", cap, 2.2f, .8f);
        brush.Flat(Oval(-5, -18, 2.8f, 2.2f), White, .9f);
        brush.Flat(Oval(6, -17, 2.2f, 1.8f), White, .9f);
    }, scale);
}
