namespace BrakmorTolvin.Tests;

/// <summary>
/// What the disk holds at moments within a step of the game, such as the middle of a payment. Later the game starts from each of them,
/// as if the process had been killed just then.
/// </summary>
public sealed class Moments(PlayedGame game) : IDisposable
{
    private readonly List<string> m_folders = [];

    /// <summary>Keeps this moment, and the one after it in which some listener has saved.</summary>
    public void Note()
    {
        Keep();
        game.Controller.SaveData(false);
        Keep();
    }

    /// <summary>Reads the state of the game that starts from each moment.</summary>
    public List<T> Replay<T>(Func<T> read)
    {
        List<T> states = [];
        foreach (string folder in m_folders)
        {
            game.KillAndChange(() =>
            {
                Directory.Delete(DataFolder.Path, true);
                Copy(folder, DataFolder.Path);
            });
            states.Add(read());
        }

        return states;
    }

    public void Dispose() => m_folders.ForEach(static folder => Directory.Delete(folder, true));

    /// <summary>The journal is written anew in the background, and a moment is one in which nothing changes while it is copied.</summary>
    private void Keep()
    {
        string folder = DataFolder.Path + "-" + m_folders.Count;
        m_folders.Add(folder);
        string before;
        do
        {
            before = Describe(DataFolder.Path);
            if (Directory.Exists(folder))
            {
                Directory.Delete(folder, true);
            }
        }
        while (!TryCopy(DataFolder.Path, folder) || Describe(DataFolder.Path) != before);
    }

    private static string Describe(string folder) => string.Join("|", new DirectoryInfo(folder).GetFiles()
        .OrderBy(static file => file.Name, StringComparer.Ordinal)
        .Select(static file => file.Exists ? $"{file.Name} {file.Length} {file.LastWriteTimeUtc.Ticks}" : ""));

    private static bool TryCopy(string from, string to)
    {
        try
        {
            Copy(from, to);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from))
        {
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        }
    }
}
