using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Writes the records of a save: the chunk's id, the hash of its payload as text, the payload's length and the payload.
/// </summary>
public sealed class KeyValueSaveWriter(Stream stream, Action commit, Action close) : IDisposable
{
    private readonly BinaryWriter m_writer = new(stream, Encoding.UTF8, leaveOpen: true);

    public void WriteChunk(Hash128 hash, byte[] data, uint chunkId)
    {
        m_writer.Write(chunkId);
        m_writer.Write(hash.ToString());
        m_writer.Write(data.Length);
        m_writer.Write(data);
    }

    /// <summary>Says that the save is complete; without it, closing leaves the former one.</summary>
    public void Commit() => commit();

    public void Dispose() => close();
}
