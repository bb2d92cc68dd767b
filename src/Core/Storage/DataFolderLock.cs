namespace BrakmorTolvin.Core;

/// <summary>
/// Keeps a second running copy of the game off the same data folder, where the two would overwrite each other's
/// progress. The system lets go of the lock when the process ends, however it ends.
/// </summary>
public static class DataFolderLock
{
    private static FileStream? s_file;

    /// <summary>
    /// Takes the lock of <see cref="DataFolder.Path"/>; false when another process holds it. A process holds one
    /// lock: taking it again, also on another folder, lets go of the one before.
    /// </summary>
    public static bool TryTake()
    {
        Release();
        try
        {
            s_file = new FileStream(
                Path.Combine(DataFolder.Path, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 0);
            return true;
        }
        catch (UnauthorizedAccessException e)
        {
            // Nobody can write here, so there is nothing to protect, and the game can still be played.
            Log.Warning(LogID.CORE, "The data folder can't be locked: {0}", e.Message);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    public static void Release()
    {
        s_file?.Dispose();
        s_file = null;
    }
}
