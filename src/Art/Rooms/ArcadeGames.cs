/*
 * Fakes three arcade games as pure functions of time, with no score, input or stored state. Moving
 * parts that belong together stay together because they compute the same expression, such as
 * BallHeight.
 */
namespace BrakmorTolvin.Art;

/// <summary>Tiny games of a few dots and bars. Each fills a screen of 48 x 35 from 0, 0.</summary>
internal static class ArcadeGames
{
    /// <summary>
    /// Painted past its edges so that the border is solid too. It is white so that Tint can give it
    /// any colour.
    /// </summary>
    private static readonly Picture s_pixel = Recipes.Picture("pixel", new(0, 0, 8, 8), brush =>
        brush.Flat(Block(-1, -1, 10, 10, 0), White));

    public static Joint Paddles() => Joint.Group(
        Bar(3, 11, 0xFF8AC0, time => (6, BallHeight(time) - 3)),
        Bar(3, 11, 0x58E8F8, time => (39, BallHeight(time) - 6)),
        Lights.Dot(White, time => Stance.Sized(10 + Swing(time * 44, 27), BallHeight(time), 2.4f)));

    public static Joint Invaders() => Joint.Group(
        Effects.Group(8, i => Bar(6, 5, i < 4 ? 0xFF7AD0u : 0x8FFF9Au, time => (5 + i % 4 * 9 + Swing(time * 7, 8), 6 + i / 4 * 8))),
        Bar(8, 3, 0xFFE14D, time => (12 + Swing(time * 20, 24), 28)),
        Bar(1.6f, 4, White, time => (16 + Swing(time * 20, 24), 24 - Loop(time, .5f) * 16)));

    public static Joint Runner() => Joint.Group(
        Bar(40, 2, 0x8FE04A, _ => (4, 28)),
        Bar(4, 7, 0xFF5A5A, time => (42 - Loop(time, 1.3f) * 36, 21)),
        Bar(7, 8, 0xFFE14D, time => (12, 20 - MathF.Max(0, Wave(time, 4.8f)) * 12)),
        Lights.Dot(0xFFB52E, _ => Stance.Sized(36, 9, 3.6f)));

    private static float BallHeight(double time) => 6 + Swing(time * 31, 22);

    private static Joint Bar(float width, float height, uint colour, Func<double, (float X, float Y)> path) => new(s_pixel, time =>
    {
        (float x, float y) = path(time);
        // The picture is 8 x 8, so a bar 40 wide is scaled by 5.
        return new(x, y, 0, width / 8, height / 8);
    })
    { Tint = colour };
}
