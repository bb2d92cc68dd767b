using MessagePack;
using MessagePack.Resolvers;

namespace BrakmorTolvin.Core;

/// <summary>
/// Turns a chunk of the library save store into bytes and back: MessagePack, in compressed blocks from 64 bytes on.
/// </summary>
internal static class KVSSerializer
{
    private static readonly MessagePackSerializerOptions s_options = new MessagePackSerializerOptions(
            CompositeResolver.Create(KVSDictionaryFormatter.Instance))
        .WithCompression(MessagePackCompression.Lz4BlockArray)
        .WithSecurity(MessagePackSecurity.UntrustedData.WithMaximumObjectGraphDepth(KVSDictionaryFormatter.MAX_DEPTH));

    public static byte[] Serialize(KVSDictionary value) => MessagePackSerializer.Serialize(value, s_options);

    public static KVSDictionary Deserialize(byte[] bytes) =>
        MessagePackSerializer.Deserialize<KVSDictionary?>(bytes, s_options) ?? new KVSDictionary();
}
