namespace BrakmorTolvin.Art;

/// <summary>
/// How somebody says hello: lands, makes a gesture and throws what they have. Afterwards they stand there as always.
/// </summary>
/// <param name="Gesture">The whole figure's movement, from 0 to 1.</param>
internal sealed record Manner(Func<float, Stance> Gesture, Treat Treat, uint Colour)
{
    private const float LandingSeconds = .35f;
    private const float GestureSeconds = 1.1f;
    private const int TreatCount = 9;

    // Around this point a figure turns over.
    private const float Middle = -50;

    public Joint Figure(Joint standing)
    {
        Picture treat = Treats.Picture(Treat, Colour);
        return Joint.Group(
            Effects.Group(TreatCount, i => new Joint(treat, time => Fly(i, Rush(time, .1f, Scatter.Between(i, 1, 1.5f))))),
            new Joint(null, Land, new Joint(null, time => Gesture(Rush(time, LandingSeconds, LandingSeconds + GestureSeconds)), standing)));
    }

    private static Stance Land(double time)
    {
        const float rebound = LandingSeconds * .55f;
        float impact = Swell(Rush(time, 0, rebound)) * .3f - Swell(Rush(time, rebound, LandingSeconds)) * .12f;
        return new(0, 0, 0, 1 + impact, 1 - impact);
    }

    /// <summary>Out of its back in a wide fan, slower and slower, and down.</summary>
    private static Stance Fly(int number, float way)
    {
        float side = number / (TreatCount - 1f) * 2 - 1;
        (float across, float up) = MathF.SinCos(side * 1.5f);
        float distance = (1 - (1 - way) * (1 - way)) * Scatter.Between(number + 3, 84, 112);
        return Stance.Sized(across * distance, Middle - up * distance + way * way * 36,
            way is > 0 and < 1 ? Scatter.Between(number, .8f, 1.35f) : 0, side * way * 260, MathF.Min(1, (1 - way) * 4));
    }

    public static Stance Hop(float way) => new(0, -MathF.Abs(MathF.Sin(way * MathF.PI * 2)) * 22);

    public static Stance Twirl(float way) => new(0, -Swell(way) * 8, 0, MathF.Cos(Smooth(way) * MathF.Tau * 2), 1);

    public static Stance Somersault(float way) => Around(Smooth(way) * 360, -Swell(way) * 46);

    public static Stance Bow(float way) => new(0, 0, Swell(way) * 20, 1, 1 - Swell(way) * .08f);

    public static Stance Swagger(float way) => new(MathF.Sin(way * MathF.Tau) * 10, 0, MathF.Sin(way * MathF.Tau * 2) * 9 * Swell(way));

    public static Stance Tremble(float way) => new(MathF.Sin(way * 70) * 3 * Swell(way), 0, MathF.Sin(way * 50) * 2 * Swell(way));

    public static Stance PuffUp(float way) => Stance.Sized(0, 0, 1 + Swell(way) * .2f);

    public static Stance Stretch(float way) => new(0, 0, 0, 1 - Swell(way) * .16f, 1 + Swell(way) * .22f);

    /// <summary>Falls flat on the side and is up again before anybody helps.</summary>
    public static Stance Topple(float way) => new(0, 0, 78 * (Ramp(way, 0, .35f) - Ramp(way, .65f, .85f)) - 8 * Swell(Rush(way, .85f, 1)));

    /// <summary>Needs a while to notice.</summary>
    public static Stance Late(float way) => new(0, 0, 0, 1, 1 + .05f * Swell(Rush(way, .8f, 1)));

    private static float Smooth(float way) => way * way * (3 - 2 * way);

    private static Stance Around(float turn, float y)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
        return new(Middle * sin, y + Middle - Middle * cos, turn);
    }
}
