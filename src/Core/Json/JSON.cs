using System.Buffers;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Reads and writes JSON as UTF-8. A value is null, a bool, a long, a double, a string, a
/// <c>List&lt;object?&gt;</c> or a <c>Dictionary&lt;string, object?&gt;</c> in the order of the text; the writer takes
/// further lists, dictionaries and scalars.
/// </summary>
public static partial class JSON
{
    /// <summary>
    /// The first value of the text; what follows it is ignored. A malformed object or array reads as null, and only
    /// a bad \u escape throws a <see cref="FormatException"/>.
    /// </summary>
    public static object? Deserialise(byte[]? utf8JsonString) =>
        utf8JsonString is null ? null : Parser.Parse(utf8JsonString);

    /// <inheritdoc cref="Deserialise(byte[])"/>
    public static object? Deserialise(byte[]? utf8JsonString, int offset, int count) =>
        utf8JsonString is null ? null : Parser.Parse(utf8JsonString.AsSpan(offset, count));

    /// <inheritdoc cref="Deserialise(byte[])"/>
    public static object? Deserialise(string? jsonString)
    {
        if (jsonString is null)
        {
            return null;
        }

        byte[] buffer = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(jsonString.Length));
        try
        {
            return Parser.Parse(buffer.AsSpan(0, Encoding.UTF8.GetBytes(jsonString, buffer)));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <summary>
    /// The JSON of the value. Text outside printable ASCII is escaped unless
    /// <paramref name="disableCharacterReEncoding"/> asks for plain UTF-8.
    /// </summary>
    public static byte[] SerialiseToUtf8(
        object? obj, bool applyFormatting = false, bool disableCharacterReEncoding = false)
    {
        using var serialiser = new Serialiser(applyFormatting, disableCharacterReEncoding);
        serialiser.SerialiseValue(obj);
        return serialiser.Written.ToArray();
    }

    /// <summary>
    /// Writes into the caller's array, which never grows, and returns the position behind the last byte.
    /// </summary>
    public static int SerialiseToUtf8(
        object? obj, byte[] buffer, int offset = 0, bool applyFormatting = false,
        bool disableCharacterReEncoding = false)
    {
        using var serialiser = new Serialiser(applyFormatting, disableCharacterReEncoding, buffer, offset);
        serialiser.SerialiseValue(obj);
        return serialiser.Written.Length;
    }

    /// <inheritdoc cref="SerialiseToUtf8(object, bool, bool)"/>
    public static string Serialise(object? obj, bool applyFormatting = false, bool disableCharacterReEncoding = false)
    {
        using var serialiser = new Serialiser(applyFormatting, disableCharacterReEncoding);
        serialiser.SerialiseValue(obj);
        return Encoding.UTF8.GetString(serialiser.Written);
    }
}
