namespace BrakmorTolvin.Art;

/// <summary>
/// The scenes above the rewards of an event, 652 x 384 from 0, 0, with a flat place in the middle for whoever feasts there.
/// </summary>
public static class EventStages
{
    public const float Width = 652;
    public const float Height = 384;

    /// <summary>How far down the ground is, for feet.</summary>
    public const float Ground = 366;

    public static Picture Of(Season season) => season switch
    {
        Season.Halloween => HauntedWeek.Stage,
        Season.LunarNewYear => LunarFeast.Stage,
        Season.JulyFourth => SummerFeast.Stage,
        _ => WinterFeast.Stage,
    };

    /// <summary>What moves in the air of a scene, behind the guests.</summary>
    public static Joint Air(Season season) => season switch
    {
        Season.Halloween => HauntedWeek.Air(),
        Season.LunarNewYear => LunarFeast.Air(),
        Season.JulyFourth => SummerFeast.Air(),
        _ => WinterFeast.Air(),
    };

    /// <param name="sky">Its colours from top to bottom.</param>
    internal static Picture Make(string name, uint[] sky, Action<Brush> paint) => Recipes.Picture($"event.stage.{name}",
        new(-2, -2, Width + 2, Height + 2), brush =>
        {
            // The upper corners are those of the window.
            Shape frame = "M0 34 Q0 0 34 0 H618 Q652 0 652 34 V384 H0Z";
            brush.Inside(frame, () =>
            {
                brush.Fade(Block(0, 0, Width, Height, 0), 0, Height, sky);
                paint(brush);
            });
            brush.Line("M0 384 V34 Q0 0 34 0 H618 Q652 0 652 34 V384", 0x2A1648, 4);
        });

    internal static void PaintStars(Brush brush, int count)
    {
        for (int i = 0; i < count; i++)
        {
            brush.Flat(Circle(Scatter.Of(i * 3 + 1) * Width, Scatter.Of(i * 5 + 2) * 190, Scatter.Between(i, .8f, 2.4f)), White, .85f);
        }
    }
}
