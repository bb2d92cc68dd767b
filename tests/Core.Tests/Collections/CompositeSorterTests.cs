/*
 * Checks that a sorter asks its comparers in turn until one tells two elements apart.
 */
namespace BrakmorTolvin.Core.Tests;

public class CompositeSorterTests
{
    [Fact]
    public void Later_comparers_break_ties()
    {
        var byLength = Comparer<string>.Create((x, y) => x.Length.CompareTo(y.Length));
        var sorter = new CompositeSorter<string>(byLength, StringComparer.Ordinal);
        Assert.Equal(["b", "ab", "ac"], new[] { "ac", "ab", "b" }.Order(sorter));
        // With no comparers, any two elements count as equal.
        Assert.Equal(0, new CompositeSorter<string>().Compare("a", "b"));
    }
}
