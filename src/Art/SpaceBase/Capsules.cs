/*
 * Paints capsules closed or in two halves. Small and Large share Paint, which scales everything
 * with the radius, while Lid and Bowl share PaintHalf and meet at y 0, so that an opened capsule
 * can be put together from them. A small capsule takes its colour from a number, a large one and
 * its lid from the metal.
 */
namespace BrakmorTolvin.Art;

/// <summary>The capsules in which oddballs travel, around 0, 0.</summary>
public static class Capsules
{
    /// <summary>Of a capsule in the machine.</summary>
    public const float Radius = 24;

    /// <summary>Of the one that is opened.</summary>
    public const float LargeRadius = 118;

    private static readonly uint[] s_colours = [0xFF6FB5, 0x58C8F0, 0xFFC52E, 0x8FE35C, 0xB78BFF, 0xFF8A4A];

    public static Picture Small(int colour)
    {
        // Numbers from 6 on start again, so 7 gives the same lid as 1. The number must not be
        // negative, or the index would be too.
        uint lid = s_colours[colour % s_colours.Length];
        return Recipes.Picture($"capsule.{lid:x}", new(-27, -27, 27, 27), brush => Paint(brush, Radius, lid), 1.2f);
    }

    /// <summary>The one that came out: its lid tells how rare the guest is.</summary>
    public static Picture Large(Metal metal) => Recipes.Picture($"capsule.{metal}", new(-126, -126, 126, 126), brush =>
        Paint(brush, LargeRadius, Theme.MetalColour(metal)));

    public static Picture Lid(Metal metal) => Recipes.Picture($"capsule.{metal}.lid", new(-132, -132, 132, 44), brush =>
        PaintHalf(brush, Theme.MetalColour(metal), -1));

    public static Picture Bowl { get; } = Recipes.Picture("capsule.bowl", new(-132, -44, 132, 132), static brush =>
        PaintHalf(brush, 0xFFF6FF, 1));

    private static void Paint(Brush brush, float radius, uint colour)
    {
        Shape ball = Circle(0, 0, radius);
        brush.Solid(ball, 0xFFF6FF, 0, .5f, .4f);
        // The coloured block is larger than the ball at the top and sides, so only its lower edge
        // at y 0 shows and the clip makes the dome.
        brush.Inside(ball, () =>
        {
            brush.Solid(Block(-radius * 1.3f, -radius * 1.3f, radius * 2.6f, radius * 1.3f, 1), colour, 0, .6f, .3f);
            // The lower limit keeps the seam visible on small capsules: radius 24 would give 1.44
            // and gets 3, while 118 gives 7.08.
            brush.Line($"M{-radius} 0 H{radius}", 0x5A1A60, MathF.Max(3, radius * .06f));
        });
        brush.Reshade(ball, radius * .16f);
        brush.Flat(Oval(-radius * .38f, -radius * .5f, radius * .24f, radius * .15f), White, .9f);
        brush.Line(ball, Dark(colour, .6f), MathF.Max(2.4f, radius * .03f));
    }

    private static void PaintHalf(Brush brush, uint colour, int side)
    {
        // A side of -1 bulges upwards for the lid, 1 downwards for the bowl. The curve reaches
        // three quarters of 160, which is 120, as far as the half is wide on each side.
        Shape half = side < 0 ? "M-120 0 C-118 -160 118 -160 120 0Z" : "M-120 0 C-118 160 118 160 120 0Z";
        brush.Solid(half, colour, 3.4f, .9f, .5f, 12);
        brush.Solid(Oval(0, 0, 122, 30), Dark(colour, .3f), 3.2f);
        // The dark inside is smaller than the oval before it, which leaves a rim, and is moved 2
        // towards the bulge.
        brush.Flat(Oval(0, side * 2, 104, 21), 0x4A1A50, .75f);
    }
}
