/*
 * Supplies the winter scene, which EventStages also uses for any season it does not name. It has a
 * still backdrop, falling snow for its air, and a group for the horizon with its own fir and
 * snowman. PaintFir serves both the backdrop and the small picture, at different sizes. Snow is
 * worked out from the time alone, so flakes need no updating between frames.
 */
namespace BrakmorTolvin.Art;

/// <summary>Snow, fir trees and somebody made of three snowballs.</summary>
internal static class WinterFeast
{
    private static readonly Picture s_snowman = Recipes.Picture("event.snowman", new(-44, -94, 46, 8), static brush =>
    {
        brush.Solid(Oval(0, -20, 27, 23), 0xF4FBFF, 2.6f, .8f, .3f);
        brush.Solid(Circle(0, -52, 18), White, 2.6f, .8f, .3f);
        brush.Tube("M-24 -30 L-38 -44 M24 -30 L40 -48", 0x8A5230, 4, 3);
        // The scarf hides the join between body and head, which overlap from y -43 to -34, so it
        // has to come after both.
        brush.Solid("M-18 -42 Q0 -32 18 -42 L18 -34 Q0 -24 -18 -34Z M8 -34 L18 -14 L10 -12 L3 -32Z", 0xF0344A, 2.2f);
        brush.Solid(Block(-18, -68, 36, 6, 3), 0x3A3060, 2.2f);
        brush.Solid(Block(-11, -88, 22, 21, 3), 0x4A3E78, 2.2f);
        brush.Flat(Circle(-6, -55, 2.6f), 0x2A1C40);
        brush.Flat(Circle(6, -55, 2.6f), 0x2A1C40);
        brush.Solid("M0 -52 L17 -47 L0 -46Z", 0xFF9A3A, 1.8f);
    }, 1.5f);

    private static readonly Picture s_fir = Recipes.Picture("event.fir", new(-46, -128, 46, 8), static brush =>
        PaintFir(brush, 0, 2, .84f), 1.5f);

    public static Picture Stage { get; } = EventStages.Make("snow", [0x0E1C5A, 0x2450A8, 0x5AA8E0], static brush =>
    {
        EventStages.PaintStars(brush, 40);
        brush.Soft("M-20 120 C120 30 260 150 420 70 S640 60 680 20 V70 C560 120 470 110 380 140 S140 110 -20 180Z", 0x7AF8C8, 16, .5f);
        brush.Solid("M-20 250 L70 150 L140 226 L230 130 L330 250 L430 160 L520 236 L600 140 L680 240 V400 H-20Z", 0x5A86D0, 3, .4f, .5f);
        // The caps repeat the tips of three peaks from the line above, at 70 150, 230 130 and 600
        // 140. Whoever moves a peak has to move its cap too.
        brush.Flat("M70 150 L102 185 L84 196 L70 184 L54 198 L38 186Z M230 130 L270 178 L248 194 L230 176 L208 196 L188 178Z "
            + "M600 140 L634 186 L614 196 L600 180 L582 198 L566 182Z", White, .9f);
        brush.Solid("M-20 300 Q160 250 330 292 T680 280 V420 H-20Z", 0xC8E4FF, 3, .8f, .3f);
        PaintFir(brush, 62, 330, 1.12f);
        PaintFir(brush, 590, 326, 1.2f);
        PaintFir(brush, 140, 306, .62f);
        PaintFir(brush, 508, 304, .66f);
        brush.Solid("M-20 340 Q200 312 360 338 T680 334 V420 H-20Z", 0xF2FAFF, 3, .9f, .3f);
    });

    public static Joint Air() => Snow(new Box(0, -10, EventStages.Width, EventStages.Height), 60);

    /// <summary>
    /// The snow is last in the group, so that it falls in front of the fir and the snowman.
    /// </summary>
    public static Joint OnHorizon() => Joint.Group(
        new Joint(s_fir, new Stance(180, 2)),
        Effects.Sparkles(new Box(148, -100, 212, -20), 5),
        new Joint(s_snowman, Stance.Sized(124, 8, .74f)),
        Snow(new Box(-500, -190, 1220, 6), 110));

    /// <summary>Flakes that drift down an area.</summary>
    private static Joint Snow(Box area, int count) => Effects.Group(count, i =>
    {
        // Column, duration and size are fixed once for each flake. Only the function below runs
        // again as time passes, so a flake keeps its character from one fall to the next.
        float home = area.Left + Scatter.Of(i * 3 + 2) * area.Width;
        float seconds = Scatter.Between(i, 6, 12);
        float size = Scatter.Between(i * 5, 1.4f, 3.6f);
        return Lights.Dot(White, time =>
        {
            float fall = Loop(time, seconds, Scatter.Of(i * 7 + 1));
            // A flake sways 14 to either side of its column. Its opacity is .9 until five sixths
            // of the fall and then drops to 0, so it does not vanish abruptly at the bottom: at a
            // fall of .95 it is .05 * 6 * .9 = .27.
            return Stance.Sized(home + Wave(time, .9f, 14, i), area.Top + fall * area.Height, size, 0, MathF.Min(1, (1 - fall) * 6) * .9f);
        });
    });

    private static void PaintFir(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Solid(Block(-7, -14, 14, 18, 3), 0x8A5230, 2.6f);
        // The tiers go from the lowest and widest to the highest, so that an upper one hangs over
        // the tip of the one below: the middle tier's corners are at -100 + 54 = -46, beneath the
        // lowest tip at -66.
        foreach ((float top, float half) in (ReadOnlySpan<(float, float)>)[(-66, 46), (-100, 36), (-130, 25)])
        {
            // The invariant culture keeps the decimal point. With a comma, 27.6 would turn into
            // "27,6", which a path reads as two numbers.
            brush.Solid(Symmetric(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                $"M-1 {top} L{half} {top + 54} Q{half * .6f} {top + 62} {half * .45f} {top + 54} Q{half * .2f} {top + 64} -1 {top + 57}Z")),
                0x2E9A6A, 2.6f, .8f);
            brush.Flat(Symmetric(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                $"M-1 {top} L{half * .46f} {top + 25} Q{half * .2f} {top + 19} -1 {top + 27}Z")), White, .92f);
        }

        uint[] lights = [0xFFD23F, 0xFF5A78, 0x6AE8FF];
        for (int i = 0; i < 9; i++)
        {
            // The division is between integers, so i / 3 gives the row 0, 1 or 2 and y is -22, -56
            // or -90. The spread shrinks with the tree, 26, 19, 12, and the middle light hangs 4
            // lower. Light 7, for example, is at 0, -86, and light 8 at 12, -90.
            float row = -22 - i / 3 * 34;
            brush.Solid(Circle((i % 3 - 1) * (26 - i / 3 * 7), row + (i % 3 == 1 ? 4 : 0), 4.4f), lights[i % 3], 1.6f);
        }

        brush.Solid(Star(0, -132, 13, 6), 0xFFE05A, 2.2f);
    }, size);
}
