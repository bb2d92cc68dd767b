/*
 * Reads small tables from text, once with a header line and once without, by row and column, by
 * column name, and through calls that each take the next cell.
 */
using System.Numerics;

namespace BrakmorTolvin.Rules.Tests;

public sealed class TSVFileReaderTests
{
    [Fact]
    public void Reads_cells_by_place_by_name_and_in_turn()
    {
        var reader = new TSVFileReader("Name\tSize\r\nbig one \t 5 \r\n\r\n\t1,2\tTRUE\r\n", true);
        // The blank line is no row, and the last row may have three cells under two headings.
        Assert.Equal((2, 2, 3), (reader.NumRows, reader.NumColumns, reader.GetRowColumnCount(1)));
        Assert.Equal(("big one ", "5"), (reader.GetString(0, 0), reader.GetString(0, "Size")));
        Assert.Equal("", reader.GetString(0, "Weight"));
        Assert.Equal("big one ", reader.GetString());
        Assert.Equal(5, reader.GetInt());
        // Looking does not move on: GetFloat reads the same empty cell as 0.
        Assert.True(reader.IsEmpty());
        Assert.Equal(0, reader.GetFloat());
        Assert.Equal(new Vector3(1, 2, 0), reader.GetVector3());
        Assert.True(reader.GetBool());
    }

    [Fact]
    public void Missing_parts_keep_their_defaults()
    {
        var reader = new TSVFileReader("0.5\n1,x\nDivide", false);
        Assert.Equal(new Vector4(0.5f, 1, 1, 1), reader.GetColour());
        // In "1,x" the unreadable y becomes 0, while w keeps its 1.
        Assert.Equal(new Quaternion(1, 0, 0, 1), reader.GetQuaternion());
        Assert.Equal(ConsoleKey.Divide, reader.GetEnum<ConsoleKey>());
    }
}
