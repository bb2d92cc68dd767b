using System.Globalization;
using System.Numerics;

namespace BrakmorTolvin.Rules;

/// <summary>
/// A table read from lines of cells with tabs between them; blank lines don't count. Cells are read by their place, or one after the other.
/// </summary>
public sealed class TSVFileReader
{
    public TSVFileReader(string text, bool hasTitleRow)
    {
        string[] lines = text.Replace('\r', ' ').Split('\n');
        HasTitleRow = hasTitleRow;
        ColumnHeaders = hasTitleRow && !string.IsNullOrWhiteSpace(lines[0]) ? ReadCells(lines[0]) : null;
        Data = [.. lines.Skip(hasTitleRow ? 1 : 0).Where(static line => !string.IsNullOrWhiteSpace(line)).Select(ReadCells)];
    }

    public string[][] Data { get; set; }

    public string[]? ColumnHeaders { get; set; }

    public bool HasTitleRow { get; set; }

    public int CurrentRow { get; set; }

    public int CurrentColumn { get; set; }

    public int NumRows => Data.Length;

    public int NumColumns => Data.Length > 0 ? Data[0].Length : 0;

    public void Reset() => (CurrentRow, CurrentColumn) = (0, 0);

    public int GetRowColumnCount(int row) => Data[row].Length;

    public string GetString(int row, int column) => Data[row][column];

    public string GetString(int row, string columnName)
    {
        int column = ColumnHeaders is null ? -1 : Array.LastIndexOf(ColumnHeaders, columnName);
        if (column >= 0)
        {
            return Data[row][column];
        }

        Log.Warning(LogID.CORE, "Invalid column name specified: {0}", columnName);
        return "";
    }

    /// <summary>The next cell, as with all reads below; after a row's last cell comes the first one of the next row.</summary>
    public string GetString()
    {
        string cell = Data[CurrentRow][CurrentColumn];
        CurrentColumn++;
        if (CurrentColumn >= Data[CurrentRow].Length)
        {
            CurrentColumn = 0;
            CurrentRow++;
        }

        return cell;
    }

    public int GetInt() => ParseInt(GetString());

    public int GetInt(int row, int col) => ParseInt(GetString(row, col));

    public float GetFloat() => ParseFloat(GetString());

    public bool GetBool() => GetString() is var cell && (cell == "1" || cell.Equals("true", StringComparison.OrdinalIgnoreCase));

    /// <summary>Numbers with commas between them; a missing one is 0.</summary>
    public Vector3 GetVector3() => new(GetParts([0, 0, 0]));

    public Quaternion GetQuaternion() => new Vector4(GetParts([0, 0, 0, 1])).AsQuaternion();

    /// <summary>Red, green, blue and alpha from 0 to 1; a missing one is 1.</summary>
    public Vector4 GetColour() => new(GetParts([1, 1, 1, 1]));

    /// <exception cref="ArgumentException">The cell names no value of the enumeration.</exception>
    public T GetEnum<T>() where T : struct, Enum => Enum.Parse<T>(GetString());

    /// <summary>Whether the next cell holds nothing; it stays the next one.</summary>
    public bool IsEmpty() => Data[CurrentRow][CurrentColumn].Length == 0;

    /// <summary>Only the last cell loses the blanks around it, and with them what a line's end left.</summary>
    private static string[] ReadCells(string line)
    {
        string[] cells = line.Split('\t');
        cells[^1] = cells[^1].Trim();
        return cells;
    }

    private static int ParseInt(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : 0;

    private static float ParseFloat(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double value) ? (float)value : 0;

    private float[] GetParts(float[] parts)
    {
        string[] texts = GetString().Split(',');
        for (int index = 0; index < Math.Min(texts.Length, parts.Length); index++)
        {
            parts[index] = ParseFloat(texts[index]);
        }

        return parts;
    }
}
