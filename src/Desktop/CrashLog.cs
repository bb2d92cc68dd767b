using BrakmorTolvin.Core;

namespace BrakmorTolvin.Desktop;

/// <summary>Keeps the last crash in a file, so that the player has something to send.</summary>
internal static class CrashLog
{
    /// <summary>Returns the sentence for the player.</summary>
    public static string Write(Exception exception)
    {
        string file = Path.Combine(DataFolder.Path, "crash.log");
        try
        {
            File.WriteAllText(file, $"{DateTime.UtcNow:u} {Environment.OSVersion} .NET {Environment.Version}\n{CrashLabels.Describe()}{exception}\n");
            return $"Brakmor Tolvin had to stop. What happened is written in {file}";
        }
        catch (Exception other) when (other is IOException or UnauthorizedAccessException)
        {
            return $"Brakmor Tolvin had to stop: {exception}";
        }
    }
}
