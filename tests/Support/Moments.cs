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

    private void Keep()
    {
        string folder = DataFolder.Path + "-" + m_folders.Count;
        Copy(DataFolder.Path, folder);
        m_folders.Add(folder);
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from))
        {
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        }
    }
}
