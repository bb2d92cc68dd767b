/*
 * Draws the Reef's plants and animals from fixed paths. Corals and shells are drawn around 0, 0
 * and moved into place with brush.At; anemones and starfish work their position into the
 * coordinates; weed and crab stay at 0, 0 for the caller to place. Fish returns a finished Picture
 * instead, with the colour in its name so that each colour gets its own. Later shapes cover
 * earlier ones, so roots and joints are drawn first.
 */
namespace BrakmorTolvin.Art;

/// <summary>Corals, shells and animals, which live everywhere in the Reef.</summary>
internal static class ReefLife
{
    public const uint Sand = 0xF2D9A0;
    public const uint Weed = 0x3FBF8A;

    /// <summary>
    /// The foot is at y 4 and the highest branch ends at -48, so a scale of 1.5 reaches 72 above
    /// the given point.
    /// </summary>
    public static void PaintCoral(Brush brush, float x, float y, float scale, uint colour) => brush.At(x, y, () =>
        brush.Tube("M0 4 V-16 M0 -8 Q-16 -14 -16 -34 M0 -14 Q14 -20 15 -42 M0 -16 Q0 -30 -3 -48 M-15 -24 Q-24 -28 -25 -38 M13 -30 Q22 -32 24 -44", colour, 8), scale);

    /// <summary>A round coral with grooves.</summary>
    public static void PaintBrainCoral(Brush brush, float x, float y, float scale, uint colour) => brush.At(x, y, () =>
    {
        brush.Solid("M-26 6 C-30 -26 30 -30 27 6 Q0 12 -26 6Z", colour, 2.2f, .8f);
        brush.Line("M-17 0 q-3 -9 4 -12 t7 -5 M-4 3 q-4 -7 2 -11 t5 -8 M9 2 q-5 -6 1 -10 t3 -8 M19 0 q-2 -5 0 -9", Dark(colour, .35f),
            2.4f, .7f);
    }, scale);

    public static void PaintAnemone(Brush brush, float x, float y, uint colour)
    {
        // Seven arms fan out: at i = 0 the tip is 22 above y, at i = 3 it is 22.5 to the side and
        // only 13 up. The base is drawn last and hides where they start.
        for (int i = -3; i <= 3; i++)
        {
            brush.Tube($"M{x + i * 4} {y} Q{x + i * 6} {y - 14} {x + i * 7.5f} {y - 22 + Math.Abs(i) * 3}", colour, 5, 3);
        }
        brush.Solid(Block(x - 16, y - 4, 32, 13, 6), Dark(colour, .15f));
    }

    public static void PaintShell(Brush brush, float x, float y, uint colour) => brush.At(x, y, () =>
    {
        brush.Solid("M-19 3 Q-19 -17 -2 -19 Q17 -18 17 3 Q0 9 -19 3Z", colour);
        brush.Line("M-10 2 V-11 M-1 4 V-14 M8 2 V-11", Dark(colour, .35f), 2);
    });

    public static void PaintStarfish(Brush brush, float x, float y, float size)
    {
        brush.Solid(Star(x, y, size, size * .5f), 0xFF8A4A, 2.2f);
        brush.Flat(Circle(x, y, size * .14f), 0xFFE0A0);
    }

    public static void PaintWeed(Brush brush)
    {
        brush.Tube("M0 2 Q-8 -16 0 -32 T0 -64", Weed, 5, 3);
        brush.Flat("M-2 -18 q-10 -2 -10 -10 q8 0 10 6Z M1 -34 q10 -2 10 -10 q-8 0 -11 6Z", 0x5FD8A0);
    }

    /// <summary>A fish that swims to the right.</summary>
    public static Picture Fish(uint colour) => Recipes.Picture($"reef.fish.{colour:x}", new(-30, -20, 26, 20), brush =>
    {
        // The tail reaches forward to x -12 and the body begins at -16, so the body covers the
        // joint.
        brush.Solid("M-12 0 L-26 -12 Q-22 0 -26 12Z", Dark(colour, .1f));
        brush.Solid("M-4 -9 Q4 -19 12 -9Z", Dark(colour, .1f));
        brush.Solid("M-16 0 C-6 -16 18 -14 22 0 C18 14 -6 16 -16 0Z", colour, 2.2f, .8f);
        brush.Line("M-2 -10 Q4 0 -2 10", White, 4, .8f);
        brush.Eye(12, -3, 4, .4f);
    }, 1, "reef");

    public static void PaintCrab(Brush brush)
    {
        // The body comes after legs and claws and covers their inner ends. The feet reach y 2 and
        // 4, so 0, 0 is about where the crab stands.
        brush.Line("M-12 -4 l-7 6 M-8 -2 l-4 6 M12 -4 l7 6 M8 -2 l4 6", 0x8A2430, 3);
        brush.Tube("M-12 -10 Q-20 -12 -18 -18 M12 -10 Q20 -12 18 -18", 0xFF5A4A, 3.4f, 3);
        brush.Solid(Circle(-18, -20, 5.4f), 0xFF6B57, 1.8f);
        brush.Solid(Circle(18, -20, 5.4f), 0xFF6B57, 1.8f);
        brush.Solid(Oval(0, -8, 14, 9), 0xFF6B57);
        brush.Eye(-5, -16, 3.6f);
        brush.Eye(5, -16, 3.6f);
    }
}
