namespace BrakmorTolvin.UI;

internal static class ReadingDirection
{
    /// <summary>True when a text has Hebrew, Arabic or Thai letters. All others look the same without the bidirectional pass.</summary>
    public static bool NeedsBidi(ReadOnlySpan<char> text)
    {
        foreach (char character in text)
        {
            if (character is >= '\u0590' and <= '\u08FF' or >= '\u0E00' and <= '\u0E7F' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC')
            {
                return true;
            }
        }

        return false;
    }
}
