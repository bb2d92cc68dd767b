/*
 * Turns a KVSDictionary into MessagePack and back for KVSSerializer. Writing goes from
 * WriteContent to WriteValue for each nested value and back into WriteContent; reading mirrors it
 * with ReadContent, ReadValue, ReadDictionary and ReadList. The root has no type code, since both
 * sides know it is a dictionary, while nested values carry one. The codes in WriteValue and
 * ReadContent must agree, and changing one would make saves already written fail or be misread.
 * Both directions stop at MAX_DEPTH levels of containers.
 */
using System.Globalization;
using MessagePack;
using MessagePack.Formatters;

namespace BrakmorTolvin.Core;

/// <summary>
/// The bytes of a <see cref="KVSDictionary"/>. Every value is an array of two: its type's code, always written as a
/// 32-bit integer, and an array of its content, so that a later version can add to either.
/// </summary>
internal sealed class KVSDictionaryFormatter : IMessagePackFormatter<KVSDictionary?>
{
    /// <summary>
    /// KVSSerializer gives the reader the same limit, so the two must change together.
    /// </summary>
    public const int MAX_DEPTH = 256;

    public static readonly KVSDictionaryFormatter Instance = new();

    private const int DICTIONARY = 13;
    private const int LIST = 14;

    public void Serialize(ref MessagePackWriter writer, KVSDictionary? value, MessagePackSerializerOptions options)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }

        WriteContent(ref writer, value, 0);
    }

    /// <summary>
    /// The root is stored without a code, so DICTIONARY is supplied here. Nil gives null, which
    /// KVSSerializer turns into an empty dictionary.
    /// </summary>
    public KVSDictionary? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        (KVSDictionary?)ReadContent(ref reader, DICTIONARY, options);

    private static void WriteValue(ref MessagePackWriter writer, IKVSValue? value, int depth)
    {
        int code = value switch
        {
            KVSValueBool => 0,
            KVSValueByte => 1,
            KVSValueShort => 2,
            KVSValueUShort => 3,
            KVSValueInt => 4,
            KVSValueUInt => 5,
            KVSValueLong => 6,
            KVSValueULong => 7,
            KVSValueFloat => 8,
            KVSValueDouble => 9,
            KVSValueDecimal => 10,
            KVSValueString => 11,
            KVSValueDateTime => 12,
            KVSDictionary => DICTIONARY,
            KVSList => LIST,
            _ => -1,
        };
        // Null becomes nil rather than nothing: the map or list header has already counted the
        // entry, and leaving it out would shift all that follows.
        if (code < 0)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(2);
        // Write would pick the shortest form, while WriteInt32 takes five bytes even for code 0.
        writer.WriteInt32(code);
        WriteContent(ref writer, value!, depth);
    }

    private static void WriteContent(ref MessagePackWriter writer, IKVSValue value, int depth)
    {
        // A true under a key becomes [0, [true]]: the outer array comes from WriteValue, and this
        // one holds the value alone.
        writer.WriteArrayHeader(1);
        switch (value)
        {
            case KVSValueBool v:
                writer.Write(v.Value);
                break;
            case KVSValueByte v:
                writer.Write(v.Value);
                break;
            case KVSValueShort v:
                writer.Write(v.Value);
                break;
            case KVSValueUShort v:
                writer.Write(v.Value);
                break;
            case KVSValueInt v:
                writer.Write(v.Value);
                break;
            case KVSValueUInt v:
                writer.Write(v.Value);
                break;
            case KVSValueLong v:
                writer.Write(v.Value);
                break;
            case KVSValueULong v:
                writer.Write(v.Value);
                break;
            case KVSValueFloat v:
                writer.Write(v.Value);
                break;
            case KVSValueDouble v:
                writer.Write(v.Value);
                break;
            case KVSValueDecimal v:
                // Text keeps the digits and the scale, such as 1.50, and the invariant culture
                // keeps the decimal point the same under any user's settings.
                writer.Write(v.Value.ToString(CultureInfo.InvariantCulture));
                break;
            case KVSValueString v:
                writer.Write(v.Value);
                break;
            case KVSValueDateTime v:
                writer.Write(v.Value);
                break;
            case KVSDictionary dictionary:
                // Raised once per container, so siblings share a level. The root comes in with 0
                // and gets 1; the 256th level comes in with 255 and passes, the 257th with 256 and
                // throws.
                depth = Deeper(depth);
                writer.WriteMapHeader(dictionary.Values.Count);
                foreach ((string? key, IKVSValue? nested) in dictionary.Values)
                {
                    writer.Write(key);
                    WriteValue(ref writer, nested, depth);
                }

                break;
            case KVSList list:
                depth = Deeper(depth);
                writer.WriteArrayHeader(list.Values.Count);
                foreach (IKVSValue? nested in list.Values)
                {
                    WriteValue(ref writer, nested, depth);
                }

                break;
        }
    }

    // Deeper data could be written, but would not be read again.
    private static int Deeper(int depth) => depth < MAX_DEPTH
        ? depth + 1
        : throw new MessagePackSerializationException($"Data nested deeper than {MAX_DEPTH} levels can't be saved.");

    private static IKVSValue? ReadValue(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
        {
            return null;
        }

        return reader.ReadArrayHeader() == 2
            ? ReadContent(ref reader, reader.ReadInt32(), options)
            : throw new MessagePackSerializationException(
                "Invalid Union data was detected. Type:global::Corvane.Core.KVS.Data.IKVSValue");
    }

    private static IKVSValue? ReadContent(ref MessagePackReader reader, int code, MessagePackSerializerOptions options)
    {
        // The content of an unknown code is skipped whole, which leaves the reader at the next
        // entry; the key stays, with null as its value.
        if (code is < 0 or > LIST)
        {
            reader.Skip();
            return null;
        }

        if (reader.TryReadNil())
        {
            return null;
        }

        int count = reader.ReadArrayHeader();
        // An empty content array gives the type's default, and nothing more is read for it, as the
        // next token belongs to the following entry.
        bool some = count > 0;
        IKVSValue value = code switch
        {
            0 => new KVSValueBool { Value = some && reader.ReadBoolean() },
            1 => new KVSValueByte { Value = some ? reader.ReadByte() : default },
            2 => new KVSValueShort { Value = some ? reader.ReadInt16() : default },
            3 => new KVSValueUShort { Value = some ? reader.ReadUInt16() : default },
            4 => new KVSValueInt { Value = some ? reader.ReadInt32() : default },
            5 => new KVSValueUInt { Value = some ? reader.ReadUInt32() : default },
            6 => new KVSValueLong { Value = some ? reader.ReadInt64() : default },
            7 => new KVSValueULong { Value = some ? reader.ReadUInt64() : default },
            8 => new KVSValueFloat { Value = some ? reader.ReadSingle() : default },
            9 => new KVSValueDouble { Value = some ? reader.ReadDouble() : default },
            10 => new KVSValueDecimal { Value = some ? ReadDecimal(ref reader) : default },
            11 => new KVSValueString { Value = some ? reader.ReadString() : null },
            12 => new KVSValueDateTime { Value = some ? reader.ReadDateTime() : default },
            DICTIONARY => some ? ReadDictionary(ref reader, options) : new KVSDictionary(),
            _ => some ? ReadList(ref reader, options) : new KVSList(),
        };
        // Only the first element is understood. With a count of 3, two are skipped here, so that
        // the next value starts at the right place.
        for (int i = 1; i < count; i++)
        {
            reader.Skip();
        }

        return value;
    }

    /// <summary>
    /// The styles match what Serialize writes: an exponent or a thousands separator throws a
    /// FormatException.
    /// </summary>
    private static decimal ReadDecimal(ref MessagePackReader reader) => decimal.Parse(
        reader.ReadString()!,
        NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint,
        CultureInfo.InvariantCulture);

    private static KVSDictionary ReadDictionary(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var dictionary = new KVSDictionary();
        options.Security.DepthStep(ref reader);
        for (int left = reader.ReadMapHeader(); left > 0; left--)
        {
            // Going straight to Values leaves the dictionary unmodified after a load. Add throws
            // on a duplicate or null key, so such data fails instead of losing an entry.
            dictionary.Values.Add(reader.ReadString()!, ReadValue(ref reader, options));
        }

        reader.Depth--;
        return dictionary;
    }

    private static KVSList ReadList(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var list = new KVSList();
        options.Security.DepthStep(ref reader);
        // A nil in place of the array counts as an empty list.
        for (int left = reader.TryReadNil() ? 0 : reader.ReadArrayHeader(); left > 0; left--)
        {
            list.Values.Add(ReadValue(ref reader, options));
        }

        // Without this step back siblings would add up: a list of 300 empty lists would break the
        // limit of 256, though it is only two lists deep.
        reader.Depth--;
        return list;
    }
}
