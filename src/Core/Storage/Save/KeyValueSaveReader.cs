using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>Reads the records that a <see cref="KeyValueSaveWriter"/> wrote. A cut record header is an error.</summary>
public sealed class KeyValueSaveReader(Stream stream) : IDisposable
{
    private readonly BinaryReader m_reader = new(stream, Encoding.UTF8);

    private long Left => stream.Length - stream.Position;

    /// <summary>Reads the next record; false at the end. An unreadable hash is given as none.</summary>
    public bool ReadChunk(out Hash128? hash, out uint chunkId, out byte[] data)
    {
        (hash, chunkId, data) = (null, 0, []);
        if (Left == 0)
        {
            return false;
        }

        ReadHeader(out chunkId, out hash, out int length);
        data = m_reader.ReadBytes((int)Math.Min(length, Left));
        return true;
    }

    /// <summary>Finds the first record of the chunk from here on.</summary>
    public bool PeekChunk(uint chunkId, out Hash128? hash, out byte[] data)
    {
        while (Left > 0)
        {
            ReadHeader(out uint id, out hash, out int length);
            length = (int)Math.Min(length, Left);
            if (id == chunkId)
            {
                data = m_reader.ReadBytes(length);
                return true;
            }

            stream.Seek(length, SeekOrigin.Current);
        }

        (hash, data) = (null, []);
        return false;
    }

    public void Dispose() => m_reader.Dispose();

    private void ReadHeader(out uint chunkId, out Hash128? hash, out int length)
    {
        chunkId = m_reader.ReadUInt32();
        hash = Hash128.TryParse(m_reader.ReadString(), out Hash128 parsed) ? parsed : null;
        length = m_reader.ReadInt32();
        if (length < 0)
        {
            throw new InvalidDataException($"Chunk {chunkId} has a length of {length}.");
        }
    }
}
