using System.Security.Cryptography;

namespace BrakmorTolvin.Core;

/// <summary>
/// The libraries' own save store: typed values in numbered chunks, all held in memory and all written by
/// <see cref="Save"/>. It reads its file when it is made.
/// </summary>
public sealed partial class KeyValueSave
{
    public const ushort DEFAULT_CHUNK = 0;

    // A custom chunk's id is stored shifted, above those of the dictionary chunks.
    private const int CUSTOM_BITSHIFT = 16;
    private const uint CUSTOM_CHUNKS_START = 1 << CUSTOM_BITSHIFT;

    private readonly IKeyValueSaveFileStream m_fileStream;
    private readonly Dictionary<uint, IKVSChunk> m_chunks = [];
    private bool m_isModified;

    public KeyValueSave(IKeyValueSaveFileStream fileSystem)
    {
        m_fileStream = fileSystem;
        Load();
    }

    /// <summary>Raised after a save that failed; what it held is still unsaved.</summary>
    public event Action<KeyValueIOException>? WriteException;

    /// <summary>Raised after a load that met damage which no backup made good.</summary>
    public event Action<KVSChunkCorruptedException>? ReadException;

    public bool HasUnsavedModifications => m_isModified || m_chunks.Values.Any(chunk => chunk.IsModified);

    public void Save()
    {
        if (!HasUnsavedModifications)
        {
            Log.Warning(LogID.KVS, "Attempted to save with no local modifications, ignoring.");
            return;
        }

        // No file is without the default chunk, so a file that seems to be so is damaged.
        GetOrAdd(DEFAULT_CHUNK);

        // Taking a chunk's bytes clears its own flag, and the save may yet fail.
        m_isModified = true;
        try
        {
            SaveTo(m_fileStream);
            m_isModified = false;
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Error(LogID.KVS, "Exception when writing to disk! {0}", e.Message);
            WriteException?.Invoke(new(e, [.. m_chunks.Select(c => (c.Key, c.Value.ToBytes(false).Length))]));
        }
    }

    public void SaveTo(IKeyValueSaveFileStream stream)
    {
        using KeyValueSaveWriter writer = stream.OpenWrite();
        foreach ((uint id, IKVSChunk? chunk) in m_chunks)
        {
            byte[] data = chunk.ToBytes(false);
            writer.WriteChunk(GenerateHash(data), data, id);
        }

        writer.Commit();
    }

    public void Load(bool forceLoad = false)
    {
        if (HasUnsavedModifications && !forceLoad)
        {
            Log.Warning(LogID.KVS, "Attempted to load with local modifications! Did not load data!");
            return;
        }

        m_isModified = false;
        if (m_fileStream.Exists)
        {
            if ((TryRead(m_fileStream.OpenRead) ?? FindLoss()) is { } damage && !TryRestoreBackup(isDamaged: true))
            {
                ReadException?.Invoke(damage);
            }
        }
        else if (m_fileStream.BackupExists)
        {
            TryRestoreBackup(isDamaged: false);
        }
    }

    /// <summary>Adds another save's chunks to this one, in place of those with the same ids.</summary>
    public void LoadFrom(IKeyValueSaveFileStream stream)
    {
        if (TryRead(stream.OpenRead) is { } damage)
        {
            throw damage;
        }
    }

    public void EraseChunk(ushort chunk = DEFAULT_CHUNK, bool autoSave = false)
    {
        m_isModified |= m_chunks.Remove(chunk);
        if (autoSave)
        {
            Save();
        }
    }

    public void EraseAll(bool autoSave = false)
    {
        m_isModified |= m_chunks.Count > 0;
        m_chunks.Clear();
        if (autoSave)
        {
            Save();
        }
    }

    public void DeleteFile() => m_fileStream.DeleteFile();

    /// <summary>The custom chunk with an id from 1 up, as the class that reads and writes it.</summary>
    public T GetCustomChunk<T>(ushort customChunkId)
        where T : IKVSChunk, new() =>
        ((KVSCustomChunk)GetOrAdd((uint)customChunkId << CUSTOM_BITSHIFT)).Parse<T>();

    private static Hash128 GenerateHash(byte[] data) => HashUtils.ByteArrayToHash128(MD5.HashData(data));

    private IKVSChunk GetOrAdd(uint storedId)
    {
        if (storedId >= CUSTOM_CHUNKS_START)
        {
            storedId &= ~(CUSTOM_CHUNKS_START - 1);
        }

        if (!m_chunks.TryGetValue(storedId, out IKVSChunk? chunk))
        {
            chunk = storedId >= CUSTOM_CHUNKS_START ? new KVSCustomChunk() : new KVSChunk();
            m_chunks.Add(storedId, chunk);
        }

        return chunk;
    }

    /// <summary>
    /// Loads the records up to the first damaged one, and returns that damage. A file that can't be opened isn't damaged.
    /// </summary>
    private KVSChunkCorruptedException? TryRead(Func<KeyValueSaveReader> open)
    {
        uint id = 0;
        HashSet<uint> ids = [];
        using KeyValueSaveReader reader = open();
        try
        {
            while (reader.ReadChunk(out Hash128? hash, out id, out byte[]? data))
            {
                // The hash doesn't cover the id, but no save has one twice.
                if (hash != GenerateHash(data) || !ids.Add(id))
                {
                    return new(m_fileStream.ToString()!, id);
                }

                GetOrAdd(id).Load(data);
            }

            return null;
        }
        catch (Exception e)
        {
            return new(m_fileStream.ToString()!, id, e);
        }
    }

    /// <summary>An emptied file, or a default chunk under another's id: nothing is wrong with it but what it lacks.</summary>
    private KVSChunkCorruptedException? FindLoss()
    {
        if (m_chunks.ContainsKey(DEFAULT_CHUNK) || !m_fileStream.BackupExists)
        {
            return null;
        }

        using KeyValueSaveReader backup = m_fileStream.OpenBackupRead();
        try
        {
            bool isLost = backup.PeekChunk(DEFAULT_CHUNK, out Hash128? hash, out byte[]? data) && hash == GenerateHash(data);
            return isLost ? new(m_fileStream.ToString()!, DEFAULT_CHUNK) : null;
        }
        catch (Exception e) when (e is EndOfStreamException or InvalidDataException or FormatException)
        {
            return null;
        }
    }

    /// <summary>
    /// Loads the backup over what could be read, and saves the result. Without a sound backup the good chunks stay,
    /// and wait for the next save.
    /// </summary>
    private bool TryRestoreBackup(bool isDamaged)
    {
        Log.Warning(LogID.KVS, "Restoring backup!");
        if (m_fileStream.BackupExists && TryRead(m_fileStream.OpenBackupRead) is null)
        {
            m_isModified = true;
            if (!isDamaged || TryKeepDamaged(alsoInPlace: false))
            {
                Log.Info(LogID.KVS, "Backup restored, saving back to disk.");
                Save();
            }

            return true;
        }

        if (m_fileStream.BackupExists)
        {
            Log.Error(LogID.KVS, "Failed to restore backup file!");
        }
        else
        {
            Log.Error(LogID.KVS, "No backup exists! Failed to restore backup,");
        }

        if (isDamaged)
        {
            // Its good chunks are newer than those that the bad backup may have given.
            TryRead(m_fileStream.OpenRead);
            TryKeepDamaged(alsoInPlace: true);
        }

        m_isModified = m_chunks.Count > 0;
        return false;
    }

    private bool TryKeepDamaged(bool alsoInPlace)
    {
        try
        {
            m_fileStream.KeepDamaged(alsoInPlace);
            return true;
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Error(LogID.KVS, "The damaged save {0} can't be kept: {1}", m_fileStream, e.Message);
            return false;
        }
    }
}
