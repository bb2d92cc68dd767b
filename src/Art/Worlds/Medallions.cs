/*
 * Bakes small round pictures of the worlds and of the rocket. Of and Rocket pass a name and a
 * painter to Medallion, which scales the drawing from a box of 64 to the wanted size and lays the
 * lock over it if asked. Painters therefore work around zero in units of that box, whatever the
 * final size. PaintGlobe is the shared base that a painter can fill with its own pattern.
 */
namespace BrakmorTolvin.Art;

/// <summary>The worlds as small round pictures for choosing one, and the rocket that leads away from them all.</summary>
public static class Medallions
{
    private const float BoxSize = 64;

    public static Picture Of(Scenery world, float size, bool locked = false) => Medallion(world.Name, world.PaintPlanet, size, locked);

    public static Picture Rocket(float size, bool locked = false) => Medallion("rocket", PaintRocket, size, locked);

    /// <summary>A lit globe with a pattern on it.</summary>
    internal static void PaintGlobe(Brush brush, uint colour, Action paintPattern)
    {
        // The pattern is clipped to the globe, the shading then falls on globe and pattern alike,
        // and the outline comes last to cover the cut edge.
        Shape globe = Circle(0, 0, 27);
        brush.Solid(globe, colour, 0, .9f);
        brush.Inside(globe, paintPattern);
        brush.Reshade(globe, 3);
        brush.Line(globe, Dark(colour, .66f), 3);
    }

    private static Picture Medallion(string name, Action<Brush> paint, float size, bool locked)
    {
        // Leaves 4% of the size spare on every side. At size 64 that is 34.56 from the middle,
        // enough for the rocket's flame, which reaches 31.
        float reach = size * .54f;
        // The name carries everything that changes the picture: painter, size and lock. A new
        // option that alters the drawing has to go in too, or two different pictures would share a
        // name.
        return Recipes.Picture($"medallion.{name}.{size}{(locked ? ".locked" : "")}", new(-reach, -reach, reach, reach), brush => brush.At(0, 0, () =>
        {
            paint(brush);
            if (locked)
            {
                PaintLock(brush);
            }
        }, size / BoxSize));
    }

    private static void PaintLock(Brush brush)
    {
        // A radius of 30 also covers the outline of the globe, which ends at 28.5. The world stays
        // visible through the dark.
        brush.Flat(Circle(0, 0, 30), 0x1A0C30, .62f);
        brush.Line("M-8 -1 V-8 C-8 -19 8 -19 8 -8 V-1", 0x2A1838, 8);
        brush.Line("M-8 -1 V-8 C-8 -19 8 -19 8 -8 V-1", Steel, 4);
        brush.Solid(Block(-13, -3, 26, 20, 5), Honey, 2.4f, .9f);
        brush.Flat(Circle(0, 5, 3), 0x6A3510);
        brush.Line("M0 6 V11", 0x6A3510, 3);
    }

    private static void PaintRocket(Brush brush)
    {
        brush.Solid("M-6 17 H6 L0 31Z", Theme.Amber);
        brush.Solid("M-10 2 L-21 16 V22 L-8 16Z", 0xFF5A5A, 2.4f);
        brush.Solid("M10 2 L21 16 V22 L8 16Z", 0xFF5A5A, 2.4f);
        brush.Solid("M0 -28 C14 -16 14 6 9 16 H-9 C-14 6 -14 -16 0 -28Z", 0xF2F4FF, 3);
        brush.Solid(Circle(0, -7, 5.5f), 0x4FB7FF, 2.4f);
    }
}
