/*
 * Checks a table for integer indexes that lie in runs with gaps between them. It is filled through
 * a populator scope and read after that scope is disposed.
 */
namespace BrakmorTolvin.Core.Tests;

public class StaticCompactGapArrayTests
{
    [Fact]
    public void Runs_are_found_and_gaps_are_missed()
    {
        // Holds negative indexes, a gap of one at -1, wide gaps and a run of a single index.
        int[] indexes = [-3, -2, 0, 1, 2, 3, 4, 20, 21, 900];
        var table = new StaticCompactGapArray<string>();
        Assert.False(table.TryGetValue(0, out _));

        using (StaticCompactGapArray<string>.PopulatorScope scope = table.GetPopulatorScope())
        {
            Array.ForEach(indexes, index => scope.AddItem(index, $"at {index}"));
        }

        for (int index = -5; index < 905; index++)
        {
            Assert.Equal(indexes.Contains(index), table.TryGetValue(index, out string? item));
            Assert.Equal(indexes.Contains(index) ? $"at {index}" : null, item);
        }

        Assert.Throws<IndexOutOfRangeException>(() => table[5]);
        // A scope that adds nothing leaves the table empty, so filling replaces the old content.
        table.GetPopulatorScope().Dispose();
        Assert.False(table.TryGetValue(0, out _));
    }
}
