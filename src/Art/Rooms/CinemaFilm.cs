/*
 * Composes the film from three pictures built once as static fields, which Figure places in room
 * coordinates. The city is the backdrop and sets the limits, 180 to 450 across and 36 to 116 down;
 * monster, plane and glow are listed after it so that they appear in front.
 */
namespace BrakmorTolvin.Art;

/// <summary>What the Cinema shows: a city, a friendly monster and a brave little plane.</summary>
internal static class CinemaFilm
{
    private static readonly Picture s_city = Recipes.Picture("film.city", new(0, 0, 270, 80), brush =>
        brush.Inside(Block(0, 0, 270, 80), () =>
    {
        brush.Fade(Block(0, 0, 270, 80, 0), 0, 80, 0x3FA8F0, 0xFFE0A0);
        brush.Flat(Circle(216, 24, 14), 0xFFF6D0);
        for (int i = 0; i < 15; i++)
        {
            // A house is 60 tall from here and so runs past the lower edge at 80, while house 13
            // spans 256 to 273 and passes the right one at 270; Inside trims both.
            float top = 34 + Scatter.Of(i) * 24;
            brush.Flat(Block(i * 20 - 4, top, 17, 60, 2), 0x6A5AB8);
            brush.Flat(Block(i * 20, top + 6, 4, 5, 1), 0xFFE784);
            brush.Flat(Block(i * 20 + 6, top + 14, 4, 5, 1), 0xFFE784, .8f);
        }
    }));

    private static readonly Picture s_monster = Recipes.Picture("film.monster", new(-42, -62, 42, 18), brush =>
    {
        for (int i = 0; i < 4; i++)
        {
            brush.Solid($"M{-22 + i * 13} -40 l5 -13 l7 12Z", 0xFFB52E, 1.8f);
        }
        // Painted after the spikes to cover their feet. The body goes on to y 24 although the box
        // ends at 18: with the monster at y 97 that is 115, just within the city's lower edge.
        brush.Solid("M-30 24 C-40 -20 -30 -46 0 -46 C30 -46 40 -20 30 24Z", 0x5CC24A, 2.2f);
        brush.Eye(-9, -26, 7, .3f);
        brush.Eye(10, -26, 7, .3f);
        brush.Flat("M-18 -12 Q0 -6 20 -13 Q18 6 0 6 Q-16 5 -18 -12Z", 0x5A1030);
        brush.Flat("M-14 -11 l5 7 l5 -6 l5 6 l5 -6 l5 6 l4 -7", White);
    }, 1.4f);

    private static readonly Picture s_plane = Recipes.Picture("film.plane", new(-18, -9, 16, 9), brush =>
    {
        brush.Solid("M-14 -4 H8 Q15 0 8 4 H-10Z", 0xF25F4C, 1.6f);
        brush.Solid(Block(-6, -6, 10, 3, 1), 0xFFF0DC, 1.2f);
    }, 1.4f);

    /// <summary>
    /// Turn and sideways sway of the monster share speed 1.3, so it leans as it walks; the plane's
    /// turn and height share 2.2.
    /// </summary>
    public static Joint Figure() => Joint.Group(
        new Joint(s_city, new Stance(180, 36)),
        new Joint(s_monster, time => new(290 + Wave(time, 1.3f, 10), 97 - MathF.Abs(Wave(time, 2.6f, 4)), Wave(time, 1.3f, 2.5f))),
        new Joint(s_plane, time => new(380 + Wave(time, 1.1f, 34), 58 + Wave(time, 2.2f, 9), Wave(time, 2.2f, 12))),
        Lights.Glow(315, 76, 210, 84, 0xBFE8FF, time => .34f + Wave(time, 13, .06f)));
}
