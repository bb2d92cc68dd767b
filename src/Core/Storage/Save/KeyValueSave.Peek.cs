/*
 * Reads a single chunk straight from a stream into a fresh object, without loading the other
 * chunks. Both public methods work out the stored id and hand it to Peek, which throws when the
 * chunk is absent or its hash doesn't match.
 */
namespace BrakmorTolvin.Core;

/// <content>Reading one chunk of a save without the rest.</content>
public sealed partial class KeyValueSave
{
    public static KVSDictionary PeekChunkFromFile(IKeyValueSaveFileStream stream, ushort chunk)
    {
        var found = new KVSChunk();
        found.Load(Peek(stream, chunk, chunk));
        return found.Data;
    }

    public static T PeekCustomChunkFromFile<T>(IKeyValueSaveFileStream stream, ushort chunk)
        where T : IKVSChunk, new()
    {
        var found = new T();
        // Shifted by 16 bits, custom chunk 1 is looked up as 65536 and can't meet dictionary chunk
        // 1.
        found.Load(Peek(stream, (uint)chunk << CUSTOM_BITSHIFT, chunk));
        return found;
    }

    private static byte[] Peek(IKeyValueSaveFileStream stream, uint storedId, ushort chunk)
    {
        using KeyValueSaveReader reader = stream.OpenRead();
        if (!reader.PeekChunk(storedId, out Hash128? hash, out byte[]? data))
        {
            throw new KVSChunkNotFoundException(stream.ToString()!, chunk);
        }

        // A hash that couldn't be parsed is null here, which equals no computed hash, so it counts
        // as corruption.
        return hash == GenerateHash(data) ? data : throw new KVSChunkCorruptedException(stream.ToString()!, chunk);
    }
}
