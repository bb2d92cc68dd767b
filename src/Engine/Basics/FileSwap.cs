namespace BrakmorTolvin.Engine;

/// <summary>
/// Puts a finished file in the place of an older one. Windows refuses that while another program looks into either, as virus scanners and
/// synchronising programs do for a moment, so it is tried for a while there.
/// </summary>
public static class FileSwap
{
    private const int MostTries = 12;
    private const int Pause = 25;

    public static void Replace(string finished, string path) => Insist(() => File.Move(finished, path, overwrite: true));

    /// <summary>Reads a file that another program may be writing, or putting in place, right now.</summary>
    public static string ReadText(string path)
    {
        string text = "";
        Insist(() => text = File.ReadAllText(path));
        return text;
    }

    /// <summary>Repeats a step that may be refused for a moment. The last refusal is thrown.</summary>
    public static void Insist(Action step)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                step();
                return;
            }
            catch (Exception exception) when (
                tries < MostTries && OperatingSystem.IsWindows()
                && exception is (IOException and not FileNotFoundException) or UnauthorizedAccessException)
            {
                Thread.Sleep(Pause);
            }
        }
    }
}
