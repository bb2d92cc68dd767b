namespace BrakmorTolvin.Rules;

/// <summary>Arithmetic of amounts.</summary>
public static class Mathd
{
    public static double Abs(double d) => d < 0 ? -d : d;

    /// <summary>The second one when either is no number.</summary>
    public static double Max(double a, double b) => a > b ? a : b;

    public static double Square(double x) => x * x;

    public static double Lerp(double from, double to, double t) => from + (to - from) * Clamp(t, 0, 1);

    /// <summary>Unlike the platform's, it takes limits in the wrong order.</summary>
    public static double Clamp(double value, double min, double max) => value < min ? min : value <= max ? value : max;

    public static bool Approximately(double a, double b) => Abs(a - b) < float.Epsilon;
}
