namespace BrakmorTolvin.Rules;

/// <content>
/// Amounts that the player has, gets and pays. All are rounded down, so that nothing is promised that doesn't come, and show cents only
/// where these matter.
/// </content>
public static partial class TolvinHelpers
{
    private const double LeastWithoutCents = 1000;
    private const double LeastWithWord = 1e6;

    /// <summary>Makes up for what is lost by writing an exact amount, such as 0.29, as a double.</summary>
    private const double Inexactness = 1e-7;

    /// <summary>Writes an amount without making a string, for numbers that change all the time.</summary>
    public static int WriteAmount(double value, Span<char> target, bool shortSuffix = true)
    {
        double shown = RoundDown(value, out int precision);
        return WriteDouble(shown, target, precision, shortSuffix);
    }

    /// <summary>The same as a text, in which whole amounts have no decimals. No line breaks between a number and its word.</summary>
    public static string DescribeAmount(double value, bool shortSuffix = true)
    {
        double shown = RoundDown(value, out int precision);
        return PrettyPrintDoubleWithLabelStrippingZeros(shown, precision, shortSuffix).Replace(' ', '\u00a0');
    }

    /// <summary>Rounds an amount of three digits before the point down to a whole one, for places without room for more.</summary>
    public static double DropDecimals(double value)
    {
        double word = value < LeastWithWord || !double.IsFinite(value) ? 1 : Math.Pow(10, FindUnit(value) + 2);
        return value / word >= 100 ? Math.Floor(value / word + Inexactness) * word : value;
    }

    /// <param name="precision">The decimals to write where a number has no word.</param>
    private static double RoundDown(double value, out int precision)
    {
        precision = value > LargestWithWord || (value < LeastWithoutCents && value - Math.Floor(value + Inexactness) > Inexactness) ? 2 : 0;
        if (!double.IsFinite(value) || value <= 0)
        {
            return value;
        }

        double unit = value < LeastWithWord ? Math.Pow(10, -precision) : Math.Pow(10, FindUnit(value));
        return Math.Floor(value / unit + Inexactness) * unit;
    }

    /// <summary>The power of ten of the last digit that a large number shows.</summary>
    private static int FindUnit(double value)
    {
        int exponent = (int)Math.Floor(Math.Log10(value));
        exponent -= Math.Pow(10, exponent) > value ? 1 : 0;
        return (value > LargestWithWord ? exponent : exponent / 3 * 3) - 2;
    }
}
