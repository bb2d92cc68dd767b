namespace BrakmorTolvin.Art;

/// <summary>Groups of moving lights and particles. Each is one joint whose pieces run by themselves.</summary>
public static class Effects
{
    private const float RayLength = 900;
    private const int RayCount = 14;

    private static readonly Picture s_ray = Recipes.Light("ray", new(-56, -RayLength, 56, 0), brush =>
        brush.Veil(Polygon(new(0, 0), new(-50, -RayLength), new(50, -RayLength)), new(0, 0), new(0, -820), White, .34f, 0), .5f);

    private static readonly uint[] s_snips = [0xFFD23F, 0xFF6FB5, 0x58D8E8, 0x8FE35C, 0xB78BFF];

    private static readonly Picture s_snip = Recipes.Picture("confetti", new(-8, -6, 8, 6), brush =>
        brush.Flat(Block(-7, -4, 14, 8, 2), White), 1.4f);

    /// <summary>Slowly turning sun rays around 0, 0.</summary>
    public static Joint Rays(float length, uint colour, float strength = 1) =>
        Group(RayCount, i => new Joint(s_ray, time =>
            new(0, 0, i * 360f / RayCount + (float)(time * 6 % 360), 1, length / RayLength, strength))
        { Tint = colour });

    /// <summary>Sparkles that come and go in an area. Keep them on pictures: over text they read as dirt.</summary>
    /// <param name="first">Areas side by side that count from different numbers don't sparkle in step.</param>
    public static Joint Sparkles(Box area, int count, uint colour = 0xFFF4B0, float largest = 1.6f, int first = 0) => Group(count, index =>
    {
        int i = first + index;
        float x = area.Left + Scatter.Of(i * 9 + 1) * area.Width;
        float y = area.Top + Scatter.Of(i * 4 + 2) * area.Height;
        float size = Scatter.Between(i, .375f, 1) * largest;
        return Lights.Glint(colour, time => Stance.Sized(x, y, size * Swell(Loop(time, 2.2f, Scatter.Of(i * 5 + 3)))));
    });

    /// <summary>Steam that rises from x, y.</summary>
    public static Joint Steam(float x, float y, int count = 5, uint colour = White, float strength = .5f, float height = 46) =>
        Group(count, i =>
        Lights.Puff(colour, time =>
        {
            float rise = Loop(time, 2.2f, i / (float)count);
            return Stance.Sized(x + MathF.Sin(rise * 5 + i) * 5, y - rise * height, .35f + rise * .8f, 0, strength * Swell(rise));
        }));

    /// <summary>A welding flame at 0, 0 with sparks that fall.</summary>
    public static Joint Sparks(int count = 12, uint colour = 0xFFE87A) => Joint.Group(
        Lights.Glow(0, 0, 34, 34, 0x9FE8FF, time => .6f + MathF.Abs(Wave(time, 31, .4f))),
        Lights.Glow(0, 0, 10, White),
        Group(count, i =>
        {
            (float sin, float cos) = MathF.SinCos(Scatter.Of(i) * MathF.Tau);
            return Lights.Dot(colour, time =>
            {
                float flight = Loop(time, .5f, i / (float)count);
                return Stance.Sized(cos * flight * 28, sin * flight * 18 + flight * flight * 22, 2.2f * (1 - flight));
            });
        }));

    /// <summary>Paper snips that tumble down an area.</summary>
    public static Joint Confetti(Box area, int count) => Group(count, i =>
    {
        float home = area.Left + Scatter.Of(i * 3 + 2) * area.Width;
        float seconds = Scatter.Between(i, 5, 9);
        return Snip(i, time =>
        {
            float fall = Loop(time, seconds, Scatter.Of(i * 7 + 1));
            float flip = .35f + .65f * MathF.Abs(Wave(time, 3, 1, i));
            return new(home + Wave(time, 1.5f, 16, i), area.Top + fall * area.Height, (float)((i * 47 + time * 80) % 360), 1, flip,
                MathF.Min(1, (1 - fall) * 4));
        });
    });

    /// <summary>A piece of coloured paper.</summary>
    internal static Joint Snip(int colour, Func<double, Stance> motion) => new(s_snip, motion) { Tint = s_snips[colour % s_snips.Length] };

    /// <summary>Pollen or embers that drift up through a room.</summary>
    public static Joint Motes(int count, uint colour) => Group(count, i =>
    {
        float home = 56 + Scatter.Of(i * 3) * 510;
        return Lights.Glow(3.4f + Scatter.Of(i) * 3, colour, time =>
        {
            float rise = Loop(time, 5 + Scatter.Of(i) * 4, Scatter.Of(i * 7));
            return (home + Wave(time, 1, 6, i), 140 - rise * 100, .9f * Swell(rise));
        });
    });

    /// <summary>Light and cone of a ceiling lamp that has seen better days.</summary>
    public static Joint LampLight(float x, float y, uint colour, float width = 175)
    {
        return Joint.Group(
            Lights.Cone(x, y, width, 118, colour, time => .5f * Flicker(time)),
            Lights.Glow(x, y + 2, 38, 38, colour, time => .55f * Flicker(time)));

        // Every dozen seconds it stutters, and burns steadily in between.
        float Flicker(double time) => Loop(time, 12, x * .37f) < .04f ? .8f + Wave(time, 40, .2f) : 1;
    }

    public static Joint Group(int count, Func<int, Joint> piece) => Joint.Group([.. Enumerable.Range(0, count).Select(piece)]);
}
