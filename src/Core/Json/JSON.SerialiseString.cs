/*
 * Writes a string in quotes, copying runs of plain characters whole and stopping only at those
 * that need treatment. SerialiseString finds the next such character by one of two search sets,
 * depending on m_reEncodeCharacters, and SerialiseSpecial writes it and reports how many chars it
 * used. With re-encoding the output is pure ASCII; without it, other characters go out as UTF-8.
 */
using System.Buffers;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private partial struct Serialiser
    {
        private static readonly SearchValues<char> s_printableAscii = SearchValues.Create(
            [.. Enumerable.Range(' ', '~' - ' ' + 1).Select(c => (char)c).Where(c => c is not '"' and not '\\')]);

        /// <summary>
        /// Surrogates are included so that a run never carries half a pair and each pair gets
        /// checked.
        /// </summary>
        private static readonly SearchValues<char> s_escapedOrSurrogate = SearchValues.Create(
            [.. "\"\\\b\t\n\f\r", .. Enumerable.Range(0xD800, 0x800).Select(c => (char)c)]);

        private void SerialiseString(ReadOnlySpan<char> text)
        {
            m_stringBuilder.AddCharacter((byte)'"');
            while (!text.IsEmpty)
            {
                int plain = m_reEncodeCharacters
                    ? text.IndexOfAnyExcept(s_printableAscii)
                    : text.IndexOfAny(s_escapedOrSurrogate);
                if (plain < 0)
                {
                    m_stringBuilder.AddStringSlow(text);
                    break;
                }

                if (plain > 0)
                {
                    m_stringBuilder.AddStringSlow(text[..plain]);
                }

                // Moves past the plain run and the 1 or 2 chars just treated, so the loop always
                // advances.
                text = text[(plain + SerialiseSpecial(text[plain..]))..];
            }

            m_stringBuilder.AddCharacter((byte)'"');
        }

        /// <summary>Writes the first character, which can't stand as it is, and returns its length.</summary>
        private int SerialiseSpecial(ReadOnlySpan<char> text)
        {
            char first = text[0];
            ReadOnlySpan<byte> escape = first switch
            {
                '"' => "\\\""u8,
                '\\' => "\\\\"u8,
                '\b' => "\\b"u8,
                '\t' => "\\t"u8,
                '\n' => "\\n"u8,
                '\f' => "\\f"u8,
                '\r' => "\\r"u8,
                _ => [],
            };
            if (!escape.IsEmpty)
            {
                m_stringBuilder.AddString(escape);
                return 1;
            }

            // Only re-encoding leads here, as the other search stops at nothing but the escapes
            // above and surrogates.
            if (!char.IsSurrogate(first))
            {
                SerialiseUnit(first);
                return 1;
            }

            if (text.Length == 1)
            {
                // Half a character at the end is what is left of a text that was cut to a length.
                return 1;
            }

            if (!char.IsSurrogatePair(first, text[1]))
            {
                throw new ArgumentException("The text holds half a surrogate pair.");
            }

            if (m_reEncodeCharacters)
            {
                // Both halves are escaped on their own, and ReadEscape puts them together again by
                // appending them in turn.
                SerialiseUnit(first);
                SerialiseUnit(text[1]);
            }
            else
            {
                m_stringBuilder.AddCharacter((uint)char.ConvertToUtf32(first, text[1]));
            }

            return 2;
        }

        private void SerialiseUnit(char unit)
        {
            ReadOnlySpan<byte> digits = "0123456789abcdef"u8;
            m_stringBuilder.AddString(
            [
                (byte)'\\', (byte)'u',
                digits[unit >> 12], digits[(unit >> 8) & 0xF], digits[(unit >> 4) & 0xF], digits[unit & 0xF],
            ]);
        }
    }
}
