/*
 * Draws the small pictures that characters throw, one for each pair of kind and colour. Picture
 * names the request and hands Paint to Recipes, Paint draws the kinds that need several strokes by
 * hand, and the others take a single closed path from Outline. The colour comes from the caller,
 * and darker shades are derived from it, so that a treat fits in with whoever throws it.
 */
namespace BrakmorTolvin.Art;

/// <summary>What oddballs throw when they arrive.</summary>
internal enum Treat
{
    Bat, Bolt, Bubble, Coin, Crumb, Drop, Feather, Flame, Heart, Leaf, Note, Paper, Petal, Snowflake, Spark, Star,
}

/// <summary>The pictures of all treats, each about 16 units wide around 0, 0.</summary>
internal static class Treats
{
    /// <summary>
    /// The key holds both values that Paint depends on, for instance treat.Star.c8a0ff. A further
    /// parameter that changes the drawing must go into the key too, or different pictures would
    /// share one name. Drawings have to fit the box from -16 to 16; the widest path, Bat, reaches
    /// 13 on both sides before its border.
    /// </summary>
    public static Picture Picture(Treat treat, uint colour) =>
        Recipes.Picture($"treat.{treat}.{colour:x}", new(-16, -16, 16, 16), brush => Paint(brush, treat, colour));

    private static void Paint(Brush brush, Treat treat, uint colour)
    {
        switch (treat)
        {
            case Treat.Bubble:
                // Opacity rises from .1 in the middle to .8 at the rim, which makes the bubble
                // look hollow.
                brush.Radial(Circle(0, 0, 8), 0, 0, 8, [Skia(colour, .1f), Skia(colour, .8f)], null);
                brush.Line(Circle(0, 0, 8), White, 1.6f);
                brush.Flat(Circle(-3, -3, 2), White);
                break;
            case Treat.Coin:
                brush.Solid(Circle(0, 0, 8), colour, 2, 1);
                brush.Line(Circle(0, 0, 4.5f), Dark(colour, .35f), 1.6f);
                break;
            case Treat.Bolt:
                // This is a six-sided nut with a dark hole, not lightning; the jagged flash is
                // Spark.
                brush.Solid("M-9 0 L-4.5 -8 H4.5 L9 0 L4.5 8 H-4.5Z", colour, 2, 1);
                brush.Flat(Circle(0, 0, 3.4f), Dark(colour, .7f));
                break;
            case Treat.Note:
                brush.Solid(Oval(-4, 6, 5, 4), colour, 2, 1);
                // The stem is stroked twice, dark at 4.6 and then in colour at 2, which leaves a
                // border of 1.3 and matches the outlined head.
                brush.Line("M0 5 V-9 Q8 -8 8 0", Dark(colour, .62f), 4.6f);
                brush.Line("M0 5 V-9 Q8 -8 8 0", colour, 2);
                break;
            case Treat.Snowflake:
                const string arms = "M0 -9 V9 M-8 -4.5 L8 4.5 M-8 4.5 L8 -4.5";
                brush.Line(arms, Dark(colour, .5f), 5);
                brush.Line(arms, colour, 2.6f);
                break;
            case Treat.Paper:
                brush.Solid(Block(-7, -9, 14, 18, 2), colour, 2, .4f);
                brush.Line("M-3 -4 H3 M-3 0 H3 M-3 4 H1", Dark(colour, .4f), 1.6f);
                break;
            // Kinds without a case of their own end here, so a new simple treat needs only a path
            // in Outline.
            default:
                brush.Solid(Outline(treat), colour, 2, 1);
                break;
        }
    }

    /// <summary>
    /// Star is served by the last arm, and so is a value that has no arm here: it turns into a star
    /// and does not throw. Inside this class the name Outline means this method, not the colour
    /// that other classes use under the same name.
    /// </summary>
    private static Shape Outline(Treat treat) => treat switch
    {
        Treat.Bat => "M0 -3 L3 -7 L4 -2 C7 -8 12 -7 13 -3 C9 -3 9 0 8 3 C6 1 3 2 0 7 C-3 2 -6 1 -8 3 C-9 0 -9 -3 -13 -3 "
            + "C-12 -7 -7 -8 -4 -2 L-3 -7Z",
        Treat.Crumb => "M-7 -3 L-1 -8 L7 -5 L8 3 L1 8 L-6 5Z",
        Treat.Drop => "M0 -11 C7 -2 8 8 0 8 C-8 8 -7 -2 0 -11Z",
        Treat.Feather => "M-10 9 C-10 -4 0 -11 10 -10 C10 0 4 8 -6 7Z",
        Treat.Flame => "M-6 8 C-11 0 -4 -2 -3 -11 C5 -7 10 0 6 8 Q0 11 -6 8Z",
        Treat.Heart => "M0 9 C-14 -1 -9 -10 -4 -9 Q-1 -9 0 -5 Q1 -9 4 -9 C9 -10 14 -1 0 9Z",
        Treat.Leaf => "M-10 6 C-9 -7 2 -10 11 -8 C9 4 0 11 -10 6Z",
        Treat.Petal => "M0 10 C-9 3 -8 -8 -2 -9 L0 -6 L2 -9 C8 -8 9 3 0 10Z",
        Treat.Spark => "M3 -11 L-7 1 H-1 L-4 11 L7 -2 H1Z",
        _ => Star(0, 0, 11, 5),
    };
}
