namespace BrakmorTolvin.Art;

/// <summary>Soft lights and shadows that are stretched and tinted where they are needed.</summary>
public static class Lights
{
    private const float GlowRadius = 64;

    private static readonly Picture s_glow = Recipes.Light("glow", new(-64, -64, 64, 64), brush =>
        brush.Radial(Block(-64, -64, 128, 128, 0), 0, 0, GlowRadius,
            [Skia(White, .9f), Skia(White, .42f), Skia(White, .13f), Skia(White, 0)], [0, .25f, .57f, .87f]));

    private static readonly Picture s_cone = Recipes.Light("cone", new(-64, -12, 64, 128), brush =>
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var fade = SKShader.CreateLinearGradient(new(0, 0), new(0, 122), [Skia(White, .75f), Skia(White, 0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, MaskFilter = soft, Shader = fade };
        brush.Canvas.DrawPath(Quad(-12, 2, 12, 2, 50, 128, -50, 128).Path, paint);
    });

    private static readonly Picture s_dot = Recipes.Picture("dot", new(-10, -10, 10, 10), brush => brush.Flat(Circle(0, 0, 8), White));

    private static readonly Picture s_shadow = Recipes.Picture("shadow", new(-40, -40, 40, 40), brush => brush.Halo(0, 0, 38, Night));

    private static readonly Picture s_puff = Recipes.Picture("puff", new(-16, -16, 16, 16), brush => brush.Halo(0, 0, 15, White, .9f));

    private static readonly Picture s_glint = Recipes.Light("glint", new(-16, -16, 16, 16), brush =>
        brush.Flat(Star(0, 0, 15, 2.4f, 4), White), 1.5f);

    private static readonly Picture s_bubble = Recipes.Picture("bubble", new(-15, -15, 15, 15), brush =>
    {
        brush.Radial(Circle(0, 0, 12), 0, 0, 12, [Skia(White, .06f), Skia(0xE8FAFF, .75f)], null);
        brush.Line(Circle(0, 0, 12), White, 1.4f, .9f);
        brush.Flat(Oval(-4.5f, -5, 3, 2.2f), White);
    });

    public static Joint Glow(float x, float y, float radius, uint colour, float strength = 1) =>
        Glow(x, y, radius, radius, colour, strength);

    public static Joint Glow(float x, float y, float radiusX, float radiusY, uint colour, float strength) =>
        new(s_glow, new Stance(x, y, 0, radiusX / GlowRadius, radiusY / GlowRadius, strength)) { Tint = colour };

    /// <summary>A glow whose strength changes with time.</summary>
    public static Joint Glow(float x, float y, float radiusX, float radiusY, uint colour, Func<double, float> strength) =>
        new(s_glow, time => new(x, y, 0, radiusX / GlowRadius, radiusY / GlowRadius, strength(time))) { Tint = colour };

    /// <summary>A glow that follows a path.</summary>
    public static Joint Glow(float radius, uint colour, Func<double, (float X, float Y, float Strength)> path) => new(s_glow, time =>
    {
        (float x, float y, float strength) = path(time);
        return Stance.Sized(x, y, radius / GlowRadius, 0, strength);
    })
    { Tint = colour };

    /// <summary>Light that falls from a lamp at x, y.</summary>
    public static Joint Cone(float x, float y, float width, float height, uint colour, Func<double, float> strength) =>
        new(s_cone, time => new(x, y, 0, width / 128, height / 128, strength(time))) { Tint = colour };

    /// <summary>The soft shadow under something that stands at x, y.</summary>
    public static Joint Shadow(float x, float y, float radiusX, float radiusY, float strength = .45f) =>
        new(s_shadow, new Stance(x, y, 0, radiusX / 32, radiusY / 32, strength));

    /// <summary>A small round spot; the placement's scale is its radius in units.</summary>
    public static Joint Dot(uint colour, Func<double, Stance> motion) => Unit(s_dot, 8, colour, motion);

    /// <summary>A puff of steam or smoke; the placement's scale is 1 for a radius of 15.</summary>
    public static Joint Puff(uint colour, Func<double, Stance> motion) => new(s_puff, motion) { Tint = colour };

    /// <summary>A four-pointed sparkle; the placement's scale is 1 for a radius of 15.</summary>
    public static Joint Glint(uint colour, Func<double, Stance> motion) => new(s_glint, motion) { Tint = colour };

    /// <summary>A soap bubble or air bubble; the placement's scale is 1 for a radius of 12.</summary>
    public static Joint Bubble(Func<double, Stance> motion) => new(s_bubble, motion);

    private static Joint Unit(Picture picture, float radius, uint colour, Func<double, Stance> motion) => new(picture, time =>
    {
        Stance place = motion(time);
        return place with { ScaleX = place.ScaleX / radius, ScaleY = place.ScaleY / radius };
    })
    { Tint = colour };
}
