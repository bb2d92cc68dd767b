namespace BrakmorTolvin.Core;

/// <summary>A part of a save that is written as one record.</summary>
public interface IKVSChunk : IKVSTrackModifications
{
    /// <summary>The payload; unless forced, that of an unchanged chunk is the one last read or written.</summary>
    byte[] ToBytes(bool forceReserialize);

    void Load(byte[] data);
}

/// <summary>A chunk that holds a <see cref="KVSDictionary"/>.</summary>
public sealed class KVSChunk : IKVSChunk
{
    private byte[]? m_lastSerialized;

    public KVSDictionary Data { get; private set; } = new();

    public bool IsModified
    {
        get => Data.IsModified;
        set => Data.IsModified = value;
    }

    public byte[] ToBytes(bool forceReserialize)
    {
        if (m_lastSerialized is null || forceReserialize || IsModified)
        {
            m_lastSerialized = KVSSerializer.Serialize(Data);
            IsModified = false;
        }

        return m_lastSerialized;
    }

    public void Load(byte[] data)
    {
        Data = KVSSerializer.Deserialize(data);
        m_lastSerialized = data;
    }
}

/// <summary>A chunk of a caller's own class. Until somebody asks for it, its bytes stay as they were read.</summary>
public sealed class KVSCustomChunk : IKVSChunk
{
    private IKVSChunk? m_customParser;
    private byte[]? m_loadedBytes;

    public bool IsModified
    {
        get => m_customParser?.IsModified ?? false;
        set
        {
            if (m_customParser is not null)
            {
                m_customParser.IsModified = value;
            }
        }
    }

    public byte[] ToBytes(bool forceReserialize) =>
        m_customParser?.ToBytes(forceReserialize) ?? m_loadedBytes ?? [];

    public void Load(byte[] data)
    {
        m_loadedBytes = data;
        m_customParser?.Load(data);
    }

    public T Parse<T>()
        where T : IKVSChunk, new()
    {
        if (m_customParser is null)
        {
            var parser = new T();
            if (m_loadedBytes is not null)
            {
                parser.Load(m_loadedBytes);
            }

            m_customParser = parser;
        }

        return m_customParser is T present ? present : throw new KVSTypeException(typeof(T), m_customParser.GetType());
    }
}
