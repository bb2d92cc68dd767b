namespace BrakmorTolvin.Rules;

/// <summary>
/// The game data that comes with the program: a file of tab-separated cells for each table, with the columns' names in its first line.
/// </summary>
public static class PackedGameData
{
    /// <summary>Reads the tables; tests have their own.</summary>
    public static Func<GameTables> Load { get; set; } = ReadFiles;

    /// <exception cref="IOException">The files are missing.</exception>
    public static GameTables ReadFiles() => Directory.EnumerateFiles(Path.Combine(Resources.Folder, "data"), "*.tsv")
        .ToDictionary(static file => Path.GetFileNameWithoutExtension(file), static file => ReadTable(File.ReadAllText(file)));

    /// <summary>Cells stay texts, which all readers of game data take for numbers as well. An empty cell is a missing one.</summary>
    private static GameTable ReadTable(string text)
    {
        var reader = new TSVFileReader(text, hasTitleRow: true);
        return [.. reader.Data.Select(cells => reader.ColumnHeaders!.Zip(cells)
            .Where(static cell => cell.Second.Length > 0)
            .ToDictionary(static cell => cell.First, static object? (cell) => cell.Second))];
    }
}
