/*
 * Pins how a byte array grows and when two ranges count as equal.
 */
namespace BrakmorTolvin.Core.Tests;

public class ByteArrayUtilsTests
{
    [Theory]
    [InlineData(-1, 15, 15)]
    [InlineData(15, 20, 256)]
    [InlineData(300, 301, 600)]
    [InlineData(300, 700, 700)]
    [InlineData(300, 300, 300)]
    public void Capacity_at_least_doubles(int length, int needed, int expected)
    {
        // A length of -1 stands for null. From 300 bytes, a need of 301 gives the doubled 600,
        // while a need of 700 exceeds that and is met exactly.
        byte[]? bytes = length < 0 ? null : new byte[length];
        ByteArrayUtils.EnsureCapacity(ref bytes, needed - 5, 5);
        Assert.Equal(expected, bytes!.Length);
    }

    [Fact]
    public void Ranges_compare_by_content()
    {
        byte[] xs = [0, 1, 2, 3];
        Assert.True(ByteArrayUtils.Equals(xs, 1, 2, [1, 2]));
        Assert.False(ByteArrayUtils.Equals(xs, 1, 2, [1, 3]));
        // Empty ranges are equal even at offset 4, just past the end.
        Assert.True(ByteArrayUtils.Equals(xs, 4, 0, xs, 1, 0));
        Assert.False(ByteArrayUtils.Equals(null, 0, 0, xs, 0, 0));
    }
}
