namespace BrakmorTolvin.Art;

/// <summary>Rhythms for movements. All are pure functions of the time in seconds.</summary>
public static class Timing
{
    /// <summary>Runs from 0 to 1 in the given seconds and starts again.</summary>
    public static float Loop(double time, float seconds, float offset = 0)
    {
        double turns = time / seconds + offset;
        return (float)(turns - Math.Floor(turns));
    }

    public static float Wave(double time, float speed, float size = 1, float offset = 0) => (float)Math.Sin(time * speed + offset) * size;

    /// <summary>Goes from 0 to 1 between two moments, gently at both.</summary>
    public static float Ramp(double time, float from, float to)
    {
        float way = Rush(time, from, to);
        return way * way * (3 - 2 * way);
    }

    /// <summary>Goes evenly from 0 to 1 between two moments.</summary>
    public static float Rush(double time, float from, float to) => (float)Math.Clamp((time - from) / (to - from), 0, 1);

    /// <summary>Moves evenly from 0 to a distance and back.</summary>
    public static float Swing(double way, float distance) => (float)Math.Abs(way % (distance * 2) - distance);

    /// <summary>0 at both ends of a loop and 1 in its middle.</summary>
    public static float Swell(float progress) => MathF.Sin(progress * MathF.PI);
}
