/*
 * Gives each test a new folder under a random name and removes it afterwards. Classes in one xUnit
 * collection do not run in parallel, which the static path and stores need.
 */
namespace BrakmorTolvin.Core.Tests;

/// <summary>Gives every test a data folder of its own, and "restarts" of the game on it.</summary>
[Collection("Data folder")]
public abstract class StorageTest : IDisposable
{
    protected StorageTest()
    {
        DataFolder.Path = Path.Combine(Path.GetTempPath(), "stores-" + Guid.NewGuid().ToString("N"));
        LogLines.Clear();
    }

    protected static string Journal => Path.Combine(DataFolder.Path, "Shared.storage");

    protected static string CoreSave => Path.Combine(DataFolder.Path, "CoreSave.sav");

    protected static string[] Damaged => Directory.GetFiles(DataFolder.Path, "*.damaged-*");

    public void Dispose()
    {
        // The stores and the lock are let go before their folder is deleted. Directory.Delete
        // throws if the folder does not exist.
        KeyValueStorage.Abandon();
        DefaultSave.Abandon();
        DataFolderLock.Release();
        Directory.Delete(DataFolder.Path, recursive: true);
        GC.SuppressFinalize(this);
    }
}
