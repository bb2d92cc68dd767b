using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Appends UTF-8 to a byte array. The array grows as needed, or stays the caller's own and then throws an
/// <see cref="IndexOutOfRangeException"/> when it is full.
/// </summary>
internal struct UTF8StringBuilder(byte[] buffer, int position, bool autoResizeBuffer = true)
{
    private const int LongestNumber = 32;

    private byte[] m_buffer = buffer;
    private int m_offset = position;

    public readonly bool AutoResizeBuffer => autoResizeBuffer;

    public readonly byte[] Buffer => m_buffer;

    public readonly ReadOnlySpan<byte> Written => m_buffer.AsSpan(0, m_offset);

    public void AddCharacter(byte character)
    {
        if (m_offset == m_buffer.Length)
        {
            MakeRoom(1);
        }

        m_buffer[m_offset++] = character;
    }

    public void AddCharacter(uint codePoint)
    {
        Span<byte> encoded = stackalloc byte[4];
        AddString(encoded[..new Rune(codePoint).EncodeToUtf8(encoded)]);
    }

    public void AddString(ReadOnlySpan<byte> text)
    {
        if (!text.TryCopyTo(m_buffer.AsSpan(m_offset)))
        {
            MakeRoom(text.Length);
            text.CopyTo(m_buffer.AsSpan(m_offset));
        }

        m_offset += text.Length;
    }

    public void AddPadding(byte character, int count)
    {
        for (; count > 0; count--)
        {
            AddCharacter(character);
        }
    }

    /// <summary>Appends the UTF-8 encoding of the text.</summary>
    public void AddStringSlow(ReadOnlySpan<char> text)
    {
        if (!Encoding.UTF8.TryGetBytes(text, m_buffer.AsSpan(m_offset), out var written))
        {
            MakeRoom(Encoding.UTF8.GetByteCount(text));
            written = Encoding.UTF8.GetBytes(text, m_buffer.AsSpan(m_offset));
        }

        m_offset += written;
    }

    public void AddNumber<T>(T number)
        where T : IUtf8SpanFormattable
    {
        if (number.TryFormat(m_buffer.AsSpan(m_offset), out var written, default, CultureInfo.InvariantCulture))
        {
            m_offset += written;
            return;
        }

        Span<byte> text = stackalloc byte[LongestNumber];
        number.TryFormat(text, out written, default, CultureInfo.InvariantCulture);
        AddString(text[..written]);
    }

    private void MakeRoom(int length)
    {
        if (!autoResizeBuffer)
        {
            throw new IndexOutOfRangeException("The JSON is longer than the array for it.");
        }

        ByteArrayUtils.EnsureCapacity(ref m_buffer!, m_offset, length);
    }
}
