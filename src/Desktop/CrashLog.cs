using BrakmorTolvin.Core;

namespace BrakmorTolvin.Desktop;

/// <summary>Keeps the last crash in a file, so that the player has something to send.</summary>
internal static class CrashLog
{
    /// <summary>Returns what to tell the player.</summary>
    public static StopException Write(Exception exception)
    {
        string file = Path.Combine(DataFolder.Path, "crash.log");
        try
        {
            File.WriteAllText(file, $"{DateTime.UtcNow:u} {Environment.OSVersion} .NET {Environment.Version}\n{CrashLabels.Describe()}{exception}\n");
            return new StopException($"Brakmor Tolvin had to stop. What happened is written in {file}", "Dialog_Crashed", file);
        }
        catch (Exception other) when (other is IOException or UnauthorizedAccessException)
        {
            return new StopException($"Brakmor Tolvin had to stop: {exception}", "Dialog_Saving_Failed_Message", DataFolder.Path);
        }
    }
}
