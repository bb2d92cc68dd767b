/*
 * Draws the hat that a critter wears during an event. Hat wraps one picture per season in a joint
 * at the origin, and Critter.Walking places it with the critter's own HatPlace. Paint chooses the
 * strokes, all in the same coordinates, so one hat can stand in for another on any critter.
 */
namespace BrakmorTolvin.Art;

/// <summary>Hats for the critters of an event, about 40 wide. They sit on 0, 0.</summary>
public static class Seasons
{
    /// <summary>
    /// No season gives an empty group instead of null, so callers can hang it up without a check.
    /// The hats share one set of bounds, and a new one has to fit within -34 to 38 across and -48
    /// to 14 down.
    /// </summary>
    public static Joint Hat(Season season) => season == Season.None
        ? Joint.Group()
        : new Joint(Recipes.Picture($"season.{season}", new(-34, -48, 38, 14), brush => Paint(brush, season), 1.5f), Stance.Origin);

    private static void Paint(Brush brush, Season season)
    {
        // There is no default: a season without a case here would get an empty picture.
        switch (season)
        {
            case Season.Christmas:
                brush.Solid("M-18 2 C-16 -28 6 -42 30 -22 C20 -22 18 -12 18 2Z", 0xF0344A, 2.6f, .8f);
                brush.Solid(Circle(29, -19, 6.5f), White, 2.2f, .3f, .3f);
                // The fur band comes last to hide the lower edge of the cap.
                brush.Solid(Block(-22, -4, 44, 11, 5.5f), White, 2.4f, .3f, .3f);
                break;
            case Season.Halloween:
                brush.Solid("M-3 -26 Q-4 -38 6 -40 L8 -34 Q3 -32 5 -25Z", 0x5CA23A, 2.2f);
                brush.Solid(Oval(-12, -11, 13, 15), 0xFF8A2E, 2.4f, .8f);
                brush.Solid(Oval(12, -11, 13, 15), 0xFF8A2E, 2.4f, .8f);
                // The middle of the pumpkin overlaps both sides, and the face is then painted
                // across all three.
                brush.Solid(Oval(0, -11, 12, 16), 0xFF9A3A, 2.4f, .8f);
                brush.Flat("M-14 -14 l8 0 l-4 -8Z M14 -14 l-8 0 l4 -8Z M-14 -6 l5 4 l4 -4 l5 4 l5 -4 l4 4 l5 -4 l-5 9 h-18Z", 0x4A1A10);
                break;
            case Season.LunarNewYear:
                // Both side pieces are one path, painted before the cap so that it covers their
                // roots.
                brush.Solid("M-16 -8 Q-32 -12 -31 -26 Q-20 -26 -10 -16Z M16 -8 Q32 -12 31 -26 Q20 -26 10 -16Z", 0x2EB89A, 2.2f, .8f);
                brush.Solid("M-22 5 C-25 -34 25 -34 22 5Z", 0xF0344A, 2.6f, .8f);
                brush.Solid("M-5 -22 Q-6 -34 4 -42 Q3 -32 7 -22 Q1 -18 -5 -22Z", 0xFFD23F, 2.2f, .8f);
                brush.Eye(-9, -10, 6.4f, .3f);
                brush.Eye(9, -10, 6.4f, .3f);
                brush.Solid(Block(-25, -2, 50, 10, 5), 0xFFD23F, 2.2f, .8f);
                break;
            case Season.JulyFourth:
                // The brim lies under the crown, whose lower edge the band then follows.
                brush.Solid(Oval(0, 1, 32, 8.5f), 0xF8C85A, 2.4f, .8f);
                brush.Solid("M-18 -1 C-20 -34 20 -34 18 -1 Q0 7 -18 -1Z", 0xFFD872, 2.4f, .8f);
                brush.Line("M-17 -4 Q0 4 17 -4", 0x2EB8B0, 6);
                brush.Solid("M-19 -19 H19 L17 -9 Q10 -5 4 -10 L2 -13 H-2 L-4 -10 Q-10 -5 -17 -9Z", 0x3A2264, 2, 1.2f);
                brush.Line("M-13 -11 L-9 -16 M7 -11 L11 -16", 0x9AE8FF, 2.4f);
                break;
        }
    }
}
