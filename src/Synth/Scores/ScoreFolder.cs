/*
 * Finds score files by name and turns one into playable takes. The constructor fills m_paths,
 * which Read uses to load the orchestra, the score and whatever they are like; SheetReader makes a
 * sheet of the text and Arranger plays it out.
 */
namespace BrakmorTolvin.Synth;

/// <summary>The score files of the game, and one more that describes the instruments for all of them.</summary>
internal sealed class ScoreFolder
{
    private const string Ending = ".score";

    private readonly Dictionary<string, string> m_paths = [];

    public ScoreFolder(string assets)
    {
        m_paths["orchestra"] = Path.Combine(assets, "orchestra" + Ending);
        Effects = Find(Path.Combine(assets, "sounds"));
        Tracks = Find(Path.Combine(assets, "music"));
    }

    public string[] Effects { get; }

    public string[] Tracks { get; }

    public string GetPath(string name) => m_paths[name];

    /// <summary>Gives the takes of a sound, and all text that they depend on.</summary>
    public Score[] Read(string name, out string text)
    {
        string read = "";
        Sheet sheet = SheetReader.Read(name, name =>
        {
            string part = File.ReadAllText(m_paths.GetValueOrDefault(name) ?? throw new ScoreException($"there is no score \"{name}\""));
            // Gathers every file in the order it is loaded, so a change to the orchestra changes
            // the text of all scores.
            read += part;
            return part;
        });
        text = read;
        try
        {
            return Arranger.Arrange(sheet);
        }
        catch (ScoreException exception)
        {
            throw new ScoreException(name, exception);
        }
    }

    private string[] Find(string folder)
    {
        string[] paths = Directory.GetFiles(folder, "*" + Ending, SearchOption.AllDirectories);
        Array.Sort(paths, StringComparer.Ordinal);
        foreach (string path in paths)
        {
            // Names must differ across both folders and their subfolders, and from "orchestra", as
            // Add throws on a known key.
            m_paths.Add(Path.GetFileNameWithoutExtension(path), path);
        }

        return [.. paths.Select(static path => Path.GetFileNameWithoutExtension(path))];
    }
}
