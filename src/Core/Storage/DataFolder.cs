namespace BrakmorTolvin.Core;

/// <summary>The one folder that holds everything the game keeps on this machine, private to the user.</summary>
public static class DataFolder
{
    private const UnixFileMode USER_ONLY = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private static string? s_path;

    /// <summary>
    /// Set once, before any store is used. Setting or first asking creates the folder; a folder that can't be
    /// created is reported by whoever first writes to it.
    /// </summary>
    public static string Path
    {
        get => s_path ??= Create(Default);
        set => s_path = Create(value);
    }

    // $XDG_DATA_HOME or ~/.local/share; %LOCALAPPDATA% on Windows.
    private static string Default => System.IO.Path.Combine(
        Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "BrakmorTolvin");

    private static string Create(string path)
    {
        path = System.IO.Path.GetFullPath(path);
        try
        {
            if (OperatingSystem.IsWindows())
            {
                Directory.CreateDirectory(path);
            }
            else
            {
                Directory.CreateDirectory(path, USER_ONLY);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(LogID.CORE, "The data folder {0} can't be created: {1}", path, e.Message);
        }

        return path;
    }
}
