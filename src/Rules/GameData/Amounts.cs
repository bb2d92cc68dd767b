namespace BrakmorTolvin.Rules;

/// <summary>Keeps money and multipliers within the finite numbers, which are the only ones that can be saved.</summary>
public static class Amounts
{
    /// <summary>The number itself; the nearest finite one for an overflow, and 0 for what is no number.</summary>
    public static double Finite(double value) =>
        double.IsFinite(value) ? value : double.IsNaN(value) ? 0 : value > 0 ? double.MaxValue : double.MinValue;
}
