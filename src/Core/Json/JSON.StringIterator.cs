using System.Buffers;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    /// <summary>The cursor over the bytes of a text: finds tokens and reads the scalars in place.</summary>
    private ref partial struct StringIterator(ReadOnlySpan<byte> data)
    {
        /// <summary>Stands for the end of the text, which a byte of this value also is.</summary>
        private const byte End = 0xFF;

        private static readonly SearchValues<byte> s_delimiters = SearchValues.Create("\t\n\r \",:[]{}"u8);

        private readonly ReadOnlySpan<byte> m_data = data;
        private int m_currentIndex;

        // The last word that was looked up, which several numbers can lie in, and its last sign of a fraction.
        private int m_wordEnd;
        private int m_wordMark;

        public readonly bool AtEnd => m_currentIndex >= m_data.Length;

        private readonly ReadOnlySpan<byte> Rest => m_data[m_currentIndex..];

        public TOKEN NextToken()
        {
            byte next;
            do
            {
                next = Read();
            }
            while (next is (byte)' ' or (byte)'\n' or (byte)'\r' or (byte)'\t');

            switch (next)
            {
                case (byte)'"':
                    return TOKEN.STRING;
                case (byte)',':
                    return TOKEN.COMMA;
                case (byte)':':
                    return TOKEN.COLON;
                case (byte)'{':
                    return TOKEN.CURLY_OPEN;
                case (byte)'}':
                    return TOKEN.CURLY_CLOSE;
                case (byte)'[':
                    return TOKEN.SQUARED_OPEN;
                case (byte)']':
                    return TOKEN.SQUARED_CLOSE;
                case End:
                    return TOKEN.NONE;
                case (byte)'-' or (>= (byte)'0' and <= (byte)'9'):
                    m_currentIndex--;
                    return TOKEN.NUMBER;
                default:
                    m_currentIndex--;
                    return ReadWord();
            }
        }

        private byte Read() => m_currentIndex < m_data.Length ? m_data[m_currentIndex++] : End;

        private TOKEN ReadWord()
        {
            ReadOnlySpan<byte> word = Word();
            if (IsSpecialNumber(word))
            {
                return TOKEN.NUMBER;
            }

            m_currentIndex += word.Length;
            return word.SequenceEqual("false"u8) ? TOKEN.FALSE
                : word.SequenceEqual("true"u8) ? TOKEN.TRUE
                : word.SequenceEqual("null"u8) ? TOKEN.NULL
                : TOKEN.NONE;
        }

        /// <summary>The bytes up to the next delimiter.</summary>
        private ReadOnlySpan<byte> Word()
        {
            if (m_currentIndex >= m_wordEnd)
            {
                int length = Rest.IndexOfAny(s_delimiters);
                m_wordEnd = length < 0 ? m_data.Length : m_currentIndex + length;
                m_wordMark = m_currentIndex + m_data[m_currentIndex..m_wordEnd].LastIndexOfAny(".eE"u8);
            }

            return m_data[m_currentIndex..m_wordEnd];
        }
    }
}
