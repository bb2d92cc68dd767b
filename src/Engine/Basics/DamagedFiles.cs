using System.Globalization;

namespace BrakmorTolvin.Engine;

/// <summary>What is damaged is kept beside the file that takes its place, the newest three of each.</summary>
public static class DamagedFiles
{
    private const int MostKept = 3;

    /// <summary>A free name beside <paramref name="path"/> for its damaged content.</summary>
    public static string NameFor(string path)
    {
        string time = DateTime.UtcNow.ToString("yyyyMMdd-HHmmss-fffffff", CultureInfo.InvariantCulture);
        string name = $"{path}.damaged-{time}";
        while (File.Exists(name))
        {
            name += "x";
        }

        return name;
    }

    /// <summary>Deletes all but the newest damaged files beside <paramref name="path"/>.</summary>
    public static void Prune(string path)
    {
        try
        {
            string[] files = Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + ".damaged-*");
            Array.Sort(files, StringComparer.Ordinal);
            foreach (string old in files.SkipLast(MostKept))
            {
                File.Delete(old);
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Those that stay do no harm.
        }
    }
}
