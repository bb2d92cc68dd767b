/*
 * Builds UTF-8 text by appending at an offset that moves forward with each call. The append
 * methods first try the space left, and only a failed attempt goes to MakeRoom, which swaps in a
 * larger pooled array or throws for a caller's array. The struct is mutable, so a copy has its own
 * offset and may keep an array that was already returned.
 */
using System.Buffers;
using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Appends UTF-8 to a pooled buffer, which grows as needed, or to an array of the caller. That one stays, and a text
/// too long for it ends in an <see cref="IndexOutOfRangeException"/>.
/// </summary>
internal struct UTF8StringBuilder : IDisposable
{
    /// <summary>
    /// Room for one number in its default invariant format; long.MinValue, for example, takes 20
    /// bytes.
    /// </summary>
    private const int LongestNumber = 32;

    private readonly bool m_autoResizeBuffer;
    private byte[] m_buffer;
    private int m_offset;

    public UTF8StringBuilder(int capacity)
    {
        m_buffer = ArrayPool<byte>.Shared.Rent(capacity);
        m_autoResizeBuffer = true;
    }

    public UTF8StringBuilder(byte[] buffer, int position)
    {
        m_buffer = buffer;
        m_offset = position;
    }

    /// <summary>
    /// Starts at index 0 even when writing began at a later position, so its length is the position
    /// behind the last byte. The span is stale once the buffer grows or is disposed.
    /// </summary>
    public readonly ReadOnlySpan<byte> Written => m_buffer.AsSpan(0, m_offset);

    public readonly void Dispose()
    {
        if (m_autoResizeBuffer)
        {
            ArrayPool<byte>.Shared.Return(m_buffer);
        }
    }

    public void AddCharacter(byte character)
    {
        if (m_offset == m_buffer.Length)
        {
            MakeRoom(1);
        }

        m_buffer[m_offset++] = character;
    }

    /// <summary>
    /// A surrogate or a value above 0x10FFFF makes Rune throw. 0x20AC becomes the three bytes E2 82
    /// AC.
    /// </summary>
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
        // A failed attempt may leave partial bytes, but the offset hasn't moved, so they are
        // overwritten.
        if (!Encoding.UTF8.TryGetBytes(text, m_buffer.AsSpan(m_offset), out int written))
        {
            MakeRoom(Encoding.UTF8.GetByteCount(text));
            written = Encoding.UTF8.GetBytes(text, m_buffer.AsSpan(m_offset));
        }

        m_offset += written;
    }

    public void AddNumber<T>(T number)
        where T : IUtf8SpanFormattable
    {
        if (number.TryFormat(m_buffer.AsSpan(m_offset), out int written, default, NumberFormatInfo.InvariantInfo))
        {
            m_offset += written;
            return;
        }

        Span<byte> text = stackalloc byte[LongestNumber];
        number.TryFormat(text, out written, default, NumberFormatInfo.InvariantInfo);
        AddString(text[..written]);
    }

    private void MakeRoom(int length)
    {
        if (!m_autoResizeBuffer)
        {
            throw new IndexOutOfRangeException("The JSON is longer than the array for it.");
        }

        // At offset 250 of 256, 10 more bytes rent at least 512, while 600 more rent at least 850.
        byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(m_offset + length, m_buffer.Length * 2));
        Written.CopyTo(larger);
        // Returned only after the copy, since Written reads from the old array.
        ArrayPool<byte>.Shared.Return(m_buffer);
        m_buffer = larger;
    }
}
