/*
 * Holds a save as one byte array, where null means that there is none, and replaces the array when
 * a write is committed.
 */
namespace BrakmorTolvin.Core;

/// <summary>A save in memory, without a backup.</summary>
public sealed class KeyValueSaveMemoryStream(string name, byte[]? data = null) : IKeyValueSaveFileStream
{
    private byte[]? m_data = data;

    public bool Exists => m_data is not null;

    public bool BackupExists => false;

    public KeyValueSaveReader OpenRead() =>
        new(new MemoryStream(m_data ?? throw new FileNotFoundException($"{name} is empty."), writable: false));

    /// <summary>
    /// KeyValueSave asks BackupExists before it calls this.
    /// </summary>
    public KeyValueSaveReader OpenBackupRead() => throw new NotSupportedException();

    public KeyValueSaveWriter OpenWrite()
    {
        var stream = new MemoryStream();
        // The bytes reach m_data on commit alone, so a write given up earlier leaves the former
        // save in place.
        return new KeyValueSaveWriter(stream, () => m_data = stream.ToArray(), stream.Dispose);
    }

    public void KeepDamaged(bool alsoInPlace)
    {
    }

    public void DeleteFile() => m_data = null;

    public override string ToString() => name;
}
