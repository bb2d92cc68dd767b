namespace BrakmorTolvin.Core;

/// <summary>Where a save lives: a file with its backup, or memory. Its text form is its name.</summary>
public interface IKeyValueSaveFileStream
{
    bool Exists { get; }

    bool BackupExists { get; }

    KeyValueSaveReader OpenRead();

    KeyValueSaveReader OpenBackupRead();

    /// <summary>Opens a writer that replaces the content when it is closed after its commit.</summary>
    KeyValueSaveWriter OpenWrite();

    /// <summary>Keeps the damaged content under another name, and in its place too when asked.</summary>
    void KeepDamaged(bool alsoInPlace);

    void DeleteFile();
}
