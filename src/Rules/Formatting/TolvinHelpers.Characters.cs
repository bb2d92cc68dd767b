namespace BrakmorTolvin.Rules;

public static partial class TolvinHelpers
{
    /// <summary>Writes a whole number with all its digits.</summary>
    public static int WriteCount(double value, Span<char> target) => Write(target, value, 0);

    /// <summary>The same as a text.</summary>
    public static string DescribeCount(double value)
    {
        Span<char> text = stackalloc char[MostCharacters];
        return text[..WriteCount(value, text)].ToString();
    }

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
}
