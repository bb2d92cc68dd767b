/*
 * Reads numbers for the parser straight from the UTF-8 bytes. ReadNumber adds up the digits itself
 * and returns a boxed long if that is all there is; a point or an exponent leads to ReadDouble,
 * which measures the number before parsing it. Each path moves m_currentIndex past only the bytes
 * it used, so junk behind a number is left for the next token.
 */
using System.Buffers.Text;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private ref partial struct StringIterator
    {
        /// <summary>
        /// The cast to long comes before the boxing, so that cached numbers unbox in the same way
        /// as all others.
        /// </summary>
        private static readonly object[] s_smallNumbers =
            [.. Enumerable.Range(0, 256).Select(n => (object)(long)n)];

        /// <summary>A long, wrapping around on overflow, or a double when the text has a point or an exponent.</summary>
        public object ReadNumber()
        {
            ReadOnlySpan<byte> rest = Rest;
            bool negative = rest[0] == '-';
            int index = negative ? 1 : 0;
            long value = 0L;
            // The subtraction is unsigned: bytes below '0' wrap to large values, so one comparison
            // checks both bounds.
            for (; index < rest.Length && rest[index] - (uint)'0' <= 9; index++)
            {
                value = (value * 10) + (rest[index] - '0');
            }

            if (index < rest.Length && rest[index] is not ((byte)',' or (byte)'}' or (byte)']'))
            {
                if (rest[index] == '.')
                {
                    return ReadDouble(rest);
                }

                ReadOnlySpan<byte> word = Word();
                if (IsSpecialNumber(word))
                {
                    m_currentIndex += word.Length;
                    return word[^1] == 'N' ? double.NaN : negative ? double.NegativeInfinity : double.PositiveInfinity;
                }

                if (m_wordMark >= m_currentIndex)
                {
                    return ReadDouble(word);
                }
            }

            m_currentIndex += index;
            // The digits 9223372036854775808 wrap to long.MinValue, which negation leaves as it
            // is, so the lowest long is read exactly. A wrapped value can be negative, hence the
            // lower bound before the cache is indexed.
            return negative ? -value : value < s_smallNumbers.Length && value >= 0 ? s_smallNumbers[value] : value;
        }

        private static bool IsSpecialNumber(ReadOnlySpan<byte> word) =>
            word.SequenceEqual("NaN"u8) || word.SequenceEqual("Infinity"u8) || word.SequenceEqual("-Infinity"u8);

        private static int SkipDigits(ReadOnlySpan<byte> text, int index)
        {
            while (index < text.Length && text[index] - (uint)'0' <= 9)
            {
                index++;
            }

            return index;
        }

        /// <summary>Reads the longest leading part of the word that is a number and leaves the rest.</summary>
        private double ReadDouble(ReadOnlySpan<byte> word)
        {
            int start = word[0] == '-' ? 1 : 0;
            int point = SkipDigits(word, start);
            int end = point < word.Length && word[point] == '.' ? SkipDigits(word, point + 1) : point;
            // The point isn't a digit. For -1.5e+3, start is 1, point 2 and end 4, which makes 2
            // digits; the exponent's digits then begin at 6, and the length is 7.
            int digits = end > point ? end - start - 1 : end - start;
            if (digits == 0)
            {
                // Only the sign is taken, so that the junk behind it ends the container.
                m_currentIndex++;
                return double.NaN;
            }

            int length = end;
            if (end < word.Length && (word[end] | 0x20) == 'e')
            {
                int exponent = end + 1 < word.Length && word[end + 1] is (byte)'+' or (byte)'-' ? end + 2 : end + 1;
                int exponentEnd = SkipDigits(word, exponent);
                // An e without digits behind it isn't taken: 1.5ex gives 1.5 and leaves ex.
                length = exponentEnd > exponent ? exponentEnd : end;
            }

            m_currentIndex += length;
            Utf8Parser.TryParse(word[..length], out double value, out _);
            return value;
        }
    }
}
