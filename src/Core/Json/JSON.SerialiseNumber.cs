/*
 * Writes doubles and floats in one fixed layout. The framework first formats the number, which
 * settles its shortest digits; SerialiseShortest then splits that text into bare digits and the
 * power of ten of the first one, and SerialiseDigits lays them out with or without an exponent.
 * Doubles in the range where both layouts agree skip this and go straight to the builder.
 */
using System.Globalization;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private partial struct Serialiser
    {
        /// <summary>
        /// Leaves room for the longest double: -2.2250738585072014E-308 has 24 characters.
        /// </summary>
        private const int LongestNumber = 32;
        /// <summary>
        /// The two limits match the range in SerialiseDouble, from 1e-4 to below 1e15, and must
        /// change together with it.
        /// </summary>
        private const int LowestDecimalExponent = -4;
        private const int HighestDecimalExponent = 14;

        private void SerialiseDouble(double number)
        {
            // Zero and NaN fail this test as well and take the longer way, where -0 loses its
            // sign.
            if (Math.Abs(number) is >= 1e-4 and < 1e15)
            {
                // The framework lays out this range in the same way.
                m_stringBuilder.AddNumber(number);
                return;
            }

            Span<byte> text = stackalloc byte[LongestNumber];
            number.TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
            SerialiseShortest(text[..length]);
        }

        private void SerialiseFloat(float number)
        {
            // Formatted as a float, since 0.1f converted to double would come out as
            // 0.10000000149011612.
            Span<byte> text = stackalloc byte[LongestNumber];
            number.TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
            SerialiseShortest(text[..length]);
        }

        /// <summary>
        /// Lays out the digits of a number anew: 1E-5 in place of 1E-05, 1E+15 in place of 1000000000000000, 0 in
        /// place of -0.
        /// </summary>
        private void SerialiseShortest(ReadOnlySpan<byte> text)
        {
            // Infinity, -Infinity and NaN have no digits to lay out and stay bare words, which
            // ReadNumber understands.
            if (text[^1] is (byte)'y' or (byte)'N')
            {
                m_stringBuilder.AddString(text);
                return;
            }

            bool negative = text[0] == '-';
            int mark = text.IndexOf((byte)'E');
            ReadOnlySpan<byte> mantissa = text[(negative ? 1 : 0)..(mark < 0 ? text.Length : mark)];
            int point = mantissa.IndexOf((byte)'.');
            Span<byte> buffer = stackalloc byte[LongestNumber];
            int count = 0;
            foreach (byte digit in mantissa)
            {
                if (digit != '.')
                {
                    buffer[count++] = digit;
                }
            }

            // Only zeros means the number is 0; returning here, before the sign is written, is
            // what drops the minus of -0.
            int leadingZeros = buffer[..count].IndexOfAnyExcept((byte)'0');
            if (leadingZeros < 0)
            {
                m_stringBuilder.AddCharacter((byte)'0');
                return;
            }

            // For 1.25E-07 this is 1 - 1 - 0 - 7 = -7. For 0.00012 the digits are 000012 with 4
            // leading zeros, so it is 1 - 1 - 4 = -4.
            int exponent = (point < 0 ? mantissa.Length : point) - 1 - leadingZeros
                + (mark < 0 ? 0 : int.Parse(text[(mark + 1)..], NumberStyles.AllowLeadingSign));
            if (negative)
            {
                m_stringBuilder.AddCharacter((byte)'-');
            }

            SerialiseDigits(buffer[leadingZeros..count].TrimEnd((byte)'0'), exponent);
        }

        /// <param name="digits">Without zeros at either end.</param>
        /// <param name="exponent">The power of ten of the first digit.</param>
        private void SerialiseDigits(ReadOnlySpan<byte> digits, int exponent)
        {
            // With the digits 125, an exponent of -7 gives 1.25E-7, -2 gives 0.0125 and 1 gives
            // 12.5.
            if (exponent is < LowestDecimalExponent or > HighestDecimalExponent)
            {
                SerialiseWithPoint(digits, 1);
                m_stringBuilder.AddString(exponent < 0 ? "E-"u8 : "E+"u8);
                m_stringBuilder.AddNumber(Math.Abs(exponent));
            }
            else if (exponent < 0)
            {
                m_stringBuilder.AddString("0."u8);
                m_stringBuilder.AddPadding((byte)'0', -exponent - 1);
                m_stringBuilder.AddString(digits);
            }
            else
            {
                SerialiseWithPoint(digits, exponent + 1);
            }
        }

        private void SerialiseWithPoint(ReadOnlySpan<byte> digits, int integerDigits)
        {
            // No fraction is left, so the zeros trimmed earlier come back: 1500 arrives as 15 with
            // 4 integer digits.
            if (digits.Length <= integerDigits)
            {
                m_stringBuilder.AddString(digits);
                m_stringBuilder.AddPadding((byte)'0', integerDigits - digits.Length);
                return;
            }

            m_stringBuilder.AddString(digits[..integerDigits]);
            m_stringBuilder.AddCharacter((byte)'.');
            m_stringBuilder.AddString(digits[integerDigits..]);
        }
    }
}
