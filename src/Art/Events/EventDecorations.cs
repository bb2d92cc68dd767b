namespace BrakmorTolvin.Art;

/// <summary>What an event hangs up and puts into the open for as long as it lasts.</summary>
public static class EventDecorations
{
    private const int Swags = 3;
    private const float Sag = 22;

    private static readonly Picture s_snowman = Recipes.Picture("event.snowman", new(-44, -94, 46, 8), static brush =>
    {
        brush.Solid(Oval(0, -20, 27, 23), 0xF4FBFF, 2.6f, .8f, .3f);
        brush.Solid(Circle(0, -52, 18), White, 2.6f, .8f, .3f);
        brush.Tube("M-24 -30 L-38 -44 M24 -30 L40 -48", 0x8A5230, 4, 3);
        brush.Solid("M-18 -42 Q0 -32 18 -42 L18 -34 Q0 -24 -18 -34Z M8 -34 L18 -14 L10 -12 L3 -32Z", 0xF0344A, 2.2f);
        brush.Solid(Block(-18, -68, 36, 6, 3), 0x3A3060, 2.2f);
        brush.Solid(Block(-11, -88, 22, 21, 3), 0x4A3E78, 2.2f);
        brush.Flat(Circle(-6, -55, 2.6f), 0x2A1C40);
        brush.Flat(Circle(6, -55, 2.6f), 0x2A1C40);
        brush.Solid("M0 -52 L17 -47 L0 -46Z", 0xFF9A3A, 1.8f);
    }, 1.5f);

    private static readonly Picture s_fir = Recipes.Picture("event.fir", new(-46, -128, 46, 8), static brush =>
        EventStages.PaintFir(brush, 0, 2, .84f), 1.5f);

    private static readonly Picture s_bat = Recipes.Picture("event.bat", new(-31, -18, 31, 18), static brush =>
        brush.Solid(Symmetric("M-1 -6 L4 -13 L6 -5 Q14 -15 27 -9 Q20 -4 20 4 Q14 0 11 6 Q5 4 -1 12Z"), 0x3A2264, 2), 1.5f);

    private static readonly Picture s_lantern = Icons.Picture(Icon.Lantern, 58);

    /// <summary>Stands on the horizon, whose ground is at 0; x runs over the page of 720.</summary>
    public static Joint OnHorizon(Season season) => season == Season.Halloween
        ? Joint.Group(
            Lights.Glow(186, -22, 58, 46, 0xFFB040, Flicker),
            new Joint(s_lantern, new Stance(186, -24)),
            Bats(new Box(-60, -118, 780, -53), 5, .62f))
        : Joint.Group(
            new Joint(s_fir, new Stance(180, 2)),
            Effects.Sparkles(new Box(148, -100, 212, -20), 5),
            new Joint(s_snowman, Stance.Sized(124, 8, .74f)),
            Snow(new Box(-500, -190, 1220, 6), 110));

    /// <summary>Lights on a string between two corners, in an area as wide as the page.</summary>
    public static Joint Garland(Season season, float width)
    {
        uint[] colours = season == Season.Halloween ? [0xFF9A3A, 0xB06AF8, 0x9AE85A] : [0xFFD23F, 0xFF5A78, 0x6AE8FF, 0x8FE35C];
        float swag = width / Swags;
        Picture wire = Recipes.Picture($"event.wire.{width}", new(-4, -6, width + 4, Sag + 10), brush =>
        {
            for (int i = 0; i < Swags; i++)
            {
                brush.At(i * swag, 0, () => brush.Line(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                    $"M0 0 Q{swag / 2} {Sag * 2} {swag} 0"), 0x2A5A3A, 3.4f));
            }
        });
        const int Bulbs = 7;
        return Joint.Group(new Joint(wire, Stance.Origin), Effects.Group(Swags * Bulbs, i =>
        {
            float share = (i % Bulbs + .5f) / Bulbs;
            float x = (i / Bulbs + share) * swag;
            float y = Sag * 4 * share * (1 - share) + 7;
            uint colour = colours[i % colours.Length];
            Picture bulb = Recipes.Picture($"event.bulb.{colour:x}", new(-8, -10, 8, 11), brush =>
            {
                brush.Solid(Block(-3, -8, 6, 6, 2), 0x2A5A3A, 1.4f);
                brush.Solid(Oval(0, 2, 5, 6.6f), colour, 1.8f, .9f);
            }, 1.5f);
            return Joint.Group(new Joint(bulb, new Stance(x, y)),
                Lights.Glow(x, y + 2, 17, 17, colour, time => .35f + .35f * Wave(time, 2.6f, 1, i * 1.9f)));
        }));
    }

    /// <summary>They flutter from the area's left to its right, over and over.</summary>
    public static Joint Bats(Box area, int count, float size) => Effects.Group(count, i => new Joint(s_bat, time =>
    {
        float way = Loop(time, 13 + i * 2, Scatter.Of(i * 7));
        return new(area.Left + way * area.Width, area.Top + area.Height * i / count + Wave(time, 1.7f, 16, i), Wave(time, 3, 8, i), size,
            size * (.62f + .38f * MathF.Abs(Wave(time, 11, 1, i))));
    }));

    /// <summary>Flakes that drift down an area.</summary>
    public static Joint Snow(Box area, int count) => Effects.Group(count, i =>
    {
        float home = area.Left + Scatter.Of(i * 3 + 2) * area.Width;
        float seconds = Scatter.Between(i, 6, 12);
        float size = Scatter.Between(i * 5, 1.4f, 3.6f);
        return Lights.Dot(White, time =>
        {
            float fall = Loop(time, seconds, Scatter.Of(i * 7 + 1));
            return Stance.Sized(home + Wave(time, .9f, 14, i), area.Top + fall * area.Height, size, 0, MathF.Min(1, (1 - fall) * 6) * .9f);
        });
    });

    private static float Flicker(double time) => .55f + Wave(time, 7, .12f) + Wave(time, 3.1f, .1f);
}
