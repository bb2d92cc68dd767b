/*
 * Reads strings and keys, starting behind the opening quote. ReadString decodes a string in one go
 * when it has no escapes and is valid UTF-8, and otherwise hands it to ReadStringByCharacter,
 * which goes byte by byte with the help of ReadEscape and ReadSequence. ReadKey first looks into a
 * static table of keys met before and falls back to ReadString. The fast paths move m_currentIndex
 * only once they have succeeded, so that a fallback starts again at the first byte.
 */
using System.Globalization;
using System.Text;
using System.Text.Unicode;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private ref partial struct StringIterator
    {
        private const int KnownKeys = 512;
        /// <summary>
        /// The closing quote must lie within this many bytes, so the longest key that is shared has
        /// 31.
        /// </summary>
        private const int LongestKnownKey = 32;

        private static readonly string?[] s_knownKeys = new string?[KnownKeys];

        /// <summary>Reads from behind the opening quote; the end of the text also ends the string.</summary>
        public string ReadString()
        {
            ReadOnlySpan<byte> rest = Rest;
            int length = rest.IndexOfAny((byte)'"', (byte)'\\');
            // Reached when a backslash comes before the quote, or when neither is found.
            if (length < 0 || rest[length] != '"')
            {
                return ReadStringByCharacter();
            }

            ReadOnlySpan<byte> text = rest[..length];
            bool ascii = Ascii.IsValid(text);
            if (!ascii && !Utf8.IsValid(text))
            {
                return ReadStringByCharacter();
            }

            m_currentIndex += length + 1;
            // ASCII bytes equal their Latin-1 characters, so they can be widened without decoding.
            return ascii ? Encoding.Latin1.GetString(text) : Encoding.UTF8.GetString(text);
        }

        /// <summary>As <see cref="ReadString"/>, but the same few keys of all objects share one string each.</summary>
        public string ReadKey()
        {
            ReadOnlySpan<byte> rest = Rest;
            int length = rest[..Math.Min(rest.Length, LongestKnownKey)].IndexOf((byte)'"');
            // Also sends the empty key to ReadString, since the hash below needs a last byte.
            if (length <= 0)
            {
                return ReadString();
            }

            // Hashes only the first, last and middle byte and the length. For id that is 105 * 31
            // + 100 * 7 + 100 * 3 + 2 = 4257, which gives slot 161. Keys such as size and saze
            // share a slot and displace each other, so the full comparison below decides.
            int slot = ((rest[0] * 31) + (rest[length - 1] * 7) + (rest[length / 2] * 3) + length) % KnownKeys;
            // The slot is read once into known, so the string compared is the one returned even if
            // the slot is replaced meanwhile.
            if (s_knownKeys[slot] is { } known && Ascii.Equals(rest[..length], known))
            {
                m_currentIndex += length + 1;
                return known;
            }

            string key = ReadString();
            // A key of another length held an escape or a multi-byte character, as é takes two
            // bytes. Its raw bytes could never match it in a later lookup, so it would only take
            // up the slot.
            if (key.Length == length)
            {
                s_knownKeys[slot] = key;
            }

            return key;
        }

        private string ReadStringByCharacter()
        {
            using var scope = new SharedStringBuilderScope();
            StringBuilder builder = scope.Builder;
            while (true)
            {
                byte next = Read();
                switch (next)
                {
                    case (byte)'"' or End:
                        return builder.ToString();
                    case (byte)'\\':
                        if (!ReadEscape(builder))
                        {
                            return builder.ToString();
                        }

                        break;
                    // ASCII bytes, and bytes from 0x80 to 0xBF that follow no lead, become the
                    // character of the same number.
                    case < 0xC0:
                        builder.Append((char)next);
                        break;
                    default:
                        if (!ReadSequence(next, builder))
                        {
                            return builder.ToString();
                        }

                        break;
                }
            }
        }

        /// <summary>False at the end of the text. An unknown escape is dropped.</summary>
        private bool ReadEscape(StringBuilder builder)
        {
            byte escape = Read();
            switch (escape)
            {
                case End:
                    return false;
                case (byte)'"' or (byte)'\\' or (byte)'/':
                    builder.Append((char)escape);
                    break;
                case (byte)'b':
                    builder.Append('\b');
                    break;
                case (byte)'f':
                    builder.Append('\f');
                    break;
                case (byte)'n':
                    builder.Append('\n');
                    break;
                case (byte)'r':
                    builder.Append('\r');
                    break;
                case (byte)'t':
                    builder.Append('\t');
                    break;
                case (byte)'u':
                    ReadOnlySpan<byte> digits = Rest[..Math.Min(4, Rest.Length)];
                    if (digits.Length < 4 || !ushort.TryParse(
                        digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort unit))
                    {
                        throw new FormatException("A \\u escape needs four hexadecimal digits.");
                    }

                    m_currentIndex += 4;
                    builder.Append((char)unit);
                    break;
            }

            return true;
        }

        /// <summary>
        /// Decodes a sequence of two to four bytes without examining the top bits of those that follow the lead.
        /// False when the text ends inside it.
        /// </summary>
        private bool ReadSequence(byte lead, StringBuilder builder)
        {
            int following = lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : 3;
            // Strips the length bits of the lead: the mask is 0x1F, 0x0F or 0x07 for one, two or
            // three following bytes. For é, 0xC3 leaves 3, and 0xA9 then gives 3 * 64 + 0x29 =
            // 0xE9.
            int codePoint = lead & (0x3F >> following);
            for (int i = 0; i < following; i++)
            {
                byte next = Read();
                if (next == End)
                {
                    return false;
                }

                codePoint = (codePoint << 6) | (next & 0x3F);
            }

            if (following < 3)
            {
                builder.Append((char)codePoint);
            }
            else
            {
                // Code points from four bytes need a surrogate pair: U+1F600 less 0x10000 is
                // 0xF600, whose upper bits 0x3D give 0xD83D.
                builder.Append((char)(0xD800 + ((codePoint - 0x10000) >> 10)));
                // No subtraction is needed, as the low ten bits of 0x10000 are zero: 0x1F600
                // leaves 0x200, which gives 0xDE00.
                builder.Append((char)(0xDC00 + (codePoint & 0x3FF)));
            }

            return true;
        }
    }
}
