namespace BrakmorTolvin.Engine;

/// <summary>How a change spreads over its time: each function leads from 0 at 0 to 1 at 1.</summary>
public static class Ease
{
    public static float Linear(float t) => t;

    /// <summary>Keeps the old value until the very end.</summary>
    public static float Hold(float t) => t < 1 ? 0 : 1;

    /// <summary>Sets off gently and arrives gently.</summary>
    public static float Smooth(float t) => t * t * (3 - 2 * t);

    /// <summary>Sets off gently.</summary>
    public static float In(float t) => t * t * t;

    /// <summary>Arrives gently.</summary>
    public static float Out(float t) => 1 - In(1 - t);

    /// <summary>Draws back before it sets off.</summary>
    public static float InBack(float t) => t * t * (2.7f * t - 1.7f);

    /// <summary>Shoots past the goal and comes back.</summary>
    public static float OutBack(float t) => 1 - InBack(1 - t);

    /// <summary>Arrives like a plucked spring.</summary>
    public static float OutElastic(float t) =>
        t <= 0 ? 0 : t >= 1 ? 1 : 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * (MathF.Tau / 3));
}
