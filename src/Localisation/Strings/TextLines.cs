namespace BrakmorTolvin.Localisation;

internal static class TextLines
{
    /// <summary>The lines that say something: no comments, no empty lines.</summary>
    public static IEnumerable<string> Read(string file) =>
        file.Split('\n').Select(line => line.TrimEnd('\r')).Where(line => line.Length > 0 && line[0] != '#');
}
