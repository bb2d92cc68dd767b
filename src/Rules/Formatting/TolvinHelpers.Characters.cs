namespace BrakmorTolvin.Rules;

public static partial class TolvinHelpers
{
    /// <summary>Writes a whole number with all its digits.</summary>
    public static int WriteCount(double value, Span<char> target) => Write(target, value, 0);

    /// <summary>Writes what <see cref="PrettyPrintDouble"/> gives, without making a string.</summary>
    public static int WriteDouble(double value, Span<char> target, int precision, bool shortSuffix)
    {
        int length = WriteNumber(target, value, precision, shortSuffix, out string suffix);
        if (suffix.Length == 0 || length + 1 + suffix.Length > target.Length)
        {
            return length;
        }

        target[length] = ' ';
        suffix.CopyTo(target[(length + 1)..]);
        return length + 1 + suffix.Length;
    }

    /// <summary>Writes a countdown such as "00:18" or "1:05:00".</summary>
    public static int WriteCountdown(double seconds, Span<char> target)
    {
        long whole = (long)Math.Clamp(seconds, 0, TimeSpan.FromDays(36500).TotalSeconds);
        (long hours, long minutes, long rest) = (whole / 3600, whole / 60 % 60, whole % 60);
        int length;
        bool fits = hours > 0
            ? target.TryWrite($"{hours}:{minutes:00}:{rest:00}", out length)
            : target.TryWrite($"{minutes:00}:{rest:00}", out length);
        return fits ? length : 0;
    }
}
