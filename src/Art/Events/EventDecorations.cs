namespace BrakmorTolvin.Art;

/// <summary>What an event hangs up and puts into the open for as long as it lasts.</summary>
public static class EventDecorations
{
    private const int Swags = 3;
    private const int PerSwag = 7;
    private const float Sag = 22;

    /// <summary>Stands on the horizon, whose ground is at 0; x runs over the page of 720.</summary>
    public static Joint OnHorizon(Season season) => season switch
    {
        Season.Halloween => HauntedWeek.OnHorizon(),
        Season.LunarNewYear => LunarFeast.OnHorizon(),
        Season.JulyFourth => SummerFeast.OnHorizon(),
        _ => WinterFeast.OnHorizon(),
    };

    /// <summary>A string between two corners with what suits the season, in an area as wide as the page.</summary>
    public static Joint Garland(Season season, float width) => season switch
    {
        Season.Halloween => Hang(width, "bulb", PaintBulb, .35f, 0xFF9A3A, 0xB06AF8, 0x9AE85A),
        Season.LunarNewYear => Hang(width, "lantern", LunarFeast.PaintSmallLantern, .25f, 0xF0344A, 0xFFB42E),
        Season.JulyFourth => Hang(width, "pennant", SummerFeast.PaintPennant, 0, 0xFF7A5A, 0xFFD23F, 0x3FD0C0, 0xFF6FB5),
        _ => Hang(width, "bulb", PaintBulb, .35f, 0xFFD23F, 0xFF5A78, 0x6AE8FF, 0x8FE35C),
    };

    private static Joint Hang(float width, string piece, Action<Brush, uint> paint, float glow, params uint[] colours)
    {
        float swag = width / Swags;
        Picture wire = Recipes.Picture($"event.wire.{width}", new(-4, -6, width + 4, Sag + 10), brush =>
        {
            for (int i = 0; i < Swags; i++)
            {
                brush.At(i * swag, 0, () => brush.Line($"M0 0 Q{swag / 2} {Sag * 2} {swag} 0", 0x2A5A3A, 3.4f));
            }
        });
        Picture[] pieces = [.. colours.Select(colour =>
            Recipes.Picture($"event.{piece}.{colour:x}", new(-11, -10, 11, 20), brush => paint(brush, colour), 1.5f))];
        return Joint.Group(new Joint(wire, Stance.Origin), Effects.Group(Swags * PerSwag, i =>
        {
            float share = (i % PerSwag + .5f) / PerSwag;
            float x = (i / PerSwag + share) * swag;
            float y = Sag * 4 * share * (1 - share) + 7;
            return Joint.Group(new Joint(pieces[i % pieces.Length], new Stance(x, y)),
                Lights.Glow(x, y + 2, 17, 17, colours[i % colours.Length], time => glow + glow * Wave(time, 2.6f, 1, i * 1.9f)));
        }));
    }

    private static void PaintBulb(Brush brush, uint colour)
    {
        brush.Solid(Block(-3, -8, 6, 6, 2), 0x2A5A3A, 1.4f);
        brush.Solid(Oval(0, 2, 5, 6.6f), colour, 1.8f, .9f);
    }
}
