namespace BrakmorTolvin.Rules;

public static partial class TolvinHelpers
{
    /// <summary>Takes the decimals out of a written amount when both are zero, and gives the new length.</summary>
    public static int StripZeros(Span<char> text)
    {
        const string Zeros = "00";
        string separator = Culture.NumberFormat.NumberDecimalSeparator;
        int start = text.IndexOf(separator);
        int end = start + separator.Length + Zeros.Length;
        if (start < 0 || end > text.Length || !text[(end - Zeros.Length)..end].SequenceEqual(Zeros))
        {
            return text.Length;
        }

        text[end..].CopyTo(text[start..]);
        return text.Length - (end - start);
    }
}
