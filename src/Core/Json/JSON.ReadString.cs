using System.Globalization;
using System.Text;
using System.Text.Unicode;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private ref partial struct StringIterator
    {
        /// <summary>Reads from behind the opening quote; the end of the text also ends the string.</summary>
        public string ReadString()
        {
            var rest = Rest;
            var length = rest.IndexOfAny((byte)'"', (byte)'\\');
            if (length < 0 || rest[length] != '"' || !Utf8.IsValid(rest[..length]))
            {
                return ReadStringByCharacter();
            }

            m_currentIndex += length + 1;
            return Encoding.UTF8.GetString(rest[..length]);
        }

        public string ReadKey() => ReadString();

        private string ReadStringByCharacter()
        {
            using var scope = new SharedStringBuilderScope();
            var builder = scope.Builder;
            while (true)
            {
                var next = Read();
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
            var escape = Read();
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
                    var digits = Rest[..Math.Min(4, Rest.Length)];
                    if (digits.Length < 4 || !ushort.TryParse(
                        digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var unit))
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
            var following = lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : 3;
            var codePoint = lead & (0x3F >> following);
            for (var i = 0; i < following; i++)
            {
                var next = Read();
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
                builder.Append((char)(0xD800 + ((codePoint - 0x10000) >> 10)));
                builder.Append((char)(0xDC00 + (codePoint & 0x3FF)));
            }

            return true;
        }
    }
}
