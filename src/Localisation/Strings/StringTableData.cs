namespace BrakmorTolvin.Localisation;

/// <summary>One text of a string table, with its {0} placeholders.</summary>
public readonly record struct StringTableEntry(string Key, string Value);

/// <summary>
/// All texts of one language, read from a text file: a line for each text, its key, a tab, the text. "\n" in a text is
/// a line break; lines that start with "#" are comments.
/// </summary>
public sealed class StringTableData
{
    public List<StringTableEntry> Strings { get; } = [];

    public static StringTableData Parse(string file)
    {
        var table = new StringTableData();
        foreach (string line in TextLines.Read(file))
        {
            int tab = line.IndexOf('\t');
            string key = tab < 0 ? line : line[..tab];
            string value = tab < 0 ? "" : line[(tab + 1)..].Replace("\\n", "\n", StringComparison.Ordinal);
            table.Strings.Add(new StringTableEntry(key, value));
        }

        return table;
    }
}
