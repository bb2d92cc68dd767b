using System.Buffers;
using System.Globalization;
using static System.Buffers.Binary.BinaryPrimitives;

namespace BrakmorTolvin.Core;

/// <summary>A 128-bit hash as four words; its text is the 16 bytes in order, as 32 lower-case hex digits.</summary>
public readonly record struct Hash128(uint W0, uint W1, uint W2, uint W3)
{
    public static bool TryParse(string text, out Hash128 hash)
    {
        Span<byte> bytes = stackalloc byte[16];
        bool parsed = text.Length == 32
            && Convert.FromHexString(text, bytes, out _, out _) == OperationStatus.Done;
        hash = parsed ? HashUtils.ByteArrayToHash128(bytes) : default;
        return parsed;
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{ReverseEndianness(W0):x8}{ReverseEndianness(W1):x8}{ReverseEndianness(W2):x8}{ReverseEndianness(W3):x8}");
}

/// <summary>Makes hashes of raw digests.</summary>
public static class HashUtils
{
    /// <summary>The first 16 bytes as four little-endian words.</summary>
    public static Hash128 ByteArrayToHash128(ReadOnlySpan<byte> buffer) => new(
        ReadUInt32LittleEndian(buffer),
        ReadUInt32LittleEndian(buffer[4..]),
        ReadUInt32LittleEndian(buffer[8..]),
        ReadUInt32LittleEndian(buffer[12..]));
}
