using BrakmorTolvin.Engine;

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
        string path = Path.Combine(DataFolder.Path, "lock");
        try
        {
            FileSwap.Insist(() =>
                s_file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0));
            return true;
        }
        catch (IOException e) when (SafeFile.IsHeldByAnother(e))
        {
            return false;
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            // Nothing can be written here, so there is nothing to protect, and the game can still be played.
            Log.Warning(LogID.CORE, "The data folder can't be locked: {0}", e.Message);
            return true;
        }
    }

    public static void Release()
    {
        s_file?.Dispose();
        s_file = null;
    }
}
