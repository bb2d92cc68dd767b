/*
 * Turns the JSON text into tables that are found by name. Parse checks the outer form and hands
 * each pattern to ReadRows, which takes the first row as the columns' names and lets ReadRecord
 * pair the later rows with them. A wrong form throws, so the caller gets no half-read set of
 * tables.
 */
using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Reads the text with all tunable numbers: {"results": [{"name": table, "pattern": [[column, ...], [value, ...], ...]}, ...]}.
/// </summary>
public static class GameDataDocument
{
    /// <exception cref="FormatException">The text has another form.</exception>
    public static GameTables Parse(string json)
    {
        GameTables tables = [];
        List<object?> results = (JSON.Deserialise(json) as ValueMap)?.GetValueOrDefault("results") as List<object?>
            ?? throw new FormatException("The game data has no tables.");
        foreach (object? result in results)
        {
            if (result is not ValueMap table || table.GetValueOrDefault("pattern") is not List<object?> pattern)
            {
                throw new FormatException("The game data holds something that is no table.");
            }

            // An empty pattern lacks even the row of names, so its table is left out and readers
            // find it missing.
            if (pattern.Count > 0 && !tables.TryAdd(table.GetText("name"), ReadRows(pattern)))
            {
                throw new FormatException($"The game data has two tables \"{table.GetText("name")}\".");
            }
        }

        return tables;
    }

    private static GameTable ReadRows(List<object?> pattern)
    {
        string[] columns = [.. ReadRow(pattern[0]).Select(static header => Convert.ToString(header, CultureInfo.InvariantCulture) ?? "")];
        return [.. pattern.Skip(1).Select(row => ReadRecord(columns, ReadRow(row)))];
    }

    private static ValueMap ReadRecord(string[] columns, List<object?> row)
    {
        if (row.Count > columns.Length)
        {
            Log.Warning(GameLog.GAME_DATA, "Mismatched header count for row. Data: {0}", string.Join(", ", row));
        }

        ValueMap record = [];
        // A short row leaves its last columns out of the record, so that a reader's default
        // applies. Values beyond the names share one key, where the last one stays.
        for (int index = 0; index < row.Count; index++)
        {
            record[index < columns.Length ? columns[index] : ""] = row[index];
        }

        return record;
    }

    private static List<object?> ReadRow(object? row) =>
        row as List<object?> ?? throw new FormatException("A table of the game data has a row that is no list.");
}
