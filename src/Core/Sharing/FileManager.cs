using System.ComponentModel;
using System.Diagnostics;

namespace BrakmorTolvin.Core;

/// <summary>Shows the player's files in the system's own file manager.</summary>
public static class FileManager
{
    /// <summary>Opens the folder of a file.</summary>
    public static Action<string> Show { get; set; } = ShowBySystem;

    private static void ShowBySystem(string path)
    {
        // The path goes out as one argument: no shell reads it.
        ProcessStartInfo start = OperatingSystem.IsWindows() ? new ProcessStartInfo("explorer.exe", $"/select,\"{path}\"")
            : OperatingSystem.IsMacOS() ? new ProcessStartInfo("open", ["-R", path])
            : new ProcessStartInfo("xdg-open", [Path.GetDirectoryName(path)!]);
        try
        {
            Process.Start(start)?.Dispose();
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Error(LogID.PLATFORM, "The folder can't be opened: {0}", exception.Message);
        }
    }
}
