using System.Buffers.Binary;
using System.Security.Cryptography;

namespace BrakmorTolvin.Core;

/// <summary>
/// The journal file, all numbers little-endian: 'K' 'V' and a 16-bit version, then records back to back. A record is
/// '&amp;', the count of values, the command's name, its key and its arguments as values, '@' and 8 random bytes, '#'
/// and an HMAC-SHA1 over all that and the record's place in the file, and a line feed. A text value is '$', a length
/// and UTF-8; any other is '%', a length, the type code and the datum. Counts and lengths take 7 bits a byte.
/// </summary>
internal static class JournalFormat
{
    public const short Version = 1;
    public const int HEADER_SIZE = 4;
    public const int SALT_SIZE = 8;

    /// <summary>A journal is read into memory whole. Only one that is never compacted comes near this.</summary>
    public const int MAX_LENGTH = 1 << 28;

    public const int HASH_SIZE = HMACSHA1.HashSizeInBytes;

    public const byte RECORD = (byte)'&';
    public const byte TEXT = (byte)'$';
    public const byte TYPED = (byte)'%';
    public const byte SALT = (byte)'@';
    public const byte HASH = (byte)'#';
    public const byte END = (byte)'\n';

    public static ReadOnlySpan<byte> Header => [(byte)'K', (byte)'V', (byte)Version, 0];

    /// <summary>The hash of a record's bytes up to the salt's last, at the given place in the file.</summary>
    public static void Hash(IncrementalHash hmac, ReadOnlySpan<byte> record, int number, Span<byte> hash)
    {
        Span<byte> place = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(place, number);
        hmac.AppendData(record);
        hmac.AppendData(place);
        hmac.GetHashAndReset(hash);
    }
}
