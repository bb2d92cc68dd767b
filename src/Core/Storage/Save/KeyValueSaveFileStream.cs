/*
 * Keeps a save on disk, in paths that all derive from one file path. Reading works on a copy of
 * the bytes in memory, while writing goes through an AtomicSaveBinary, whose Commit and Dispose
 * become the writer's own. A damaged file is set aside under a name from DamagedFiles.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A save in a ".sav" file, with a ".bak" sibling that holds the save before.</summary>
public sealed class KeyValueSaveFileStream(string fileName, string basePath) : IKeyValueSaveFileStream
{
    public const string EXTENSION = ".sav";

    private readonly string m_filePath = Path.Combine(basePath, fileName + EXTENSION);

    public KeyValueSaveFileStream(string fileName)
        : this(fileName, DataFolder.Path)
    {
    }

    public bool Exists => File.Exists(m_filePath);

    public bool BackupExists => File.Exists(Backup);

    private string Backup => m_filePath + ".bak";

    public KeyValueSaveReader OpenRead() => Open(m_filePath);

    public KeyValueSaveReader OpenBackupRead() => Open(Backup);

    public KeyValueSaveWriter OpenWrite()
    {
        var save = new AtomicSaveBinary(m_filePath);
        return new KeyValueSaveWriter(save.BinaryStream, save.Commit, save.Dispose);
    }

    public void KeepDamaged(bool alsoInPlace)
    {
        string damaged = DamagedFiles.NameFor(m_filePath);
        if (alsoInPlace)
        {
            // The copy leaves the save where it is, while the move below empties its path, so
            // Exists is false until the next save is committed. Both throw if the new name is
            // taken.
            File.Copy(m_filePath, damaged);
        }
        else
        {
            File.Move(m_filePath, damaged);
        }

        DamagedFiles.Prune(m_filePath);
    }

    public void DeleteFile()
    {
        File.Delete(m_filePath);
        File.Delete(Backup);
        File.Delete(m_filePath + ".tmp");
    }

    public override string ToString() => m_filePath;

    /// <summary>
    /// A null from SafeFile.Read becomes an exception here, so the reader has bytes to work on.
    /// </summary>
    private static KeyValueSaveReader Open(string path) =>
        new(new MemoryStream(SafeFile.Read(path) ?? throw new FileNotFoundException("The save is gone.", path), writable: false));
}
