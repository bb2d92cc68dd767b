/*
 * Pins the text helpers by small examples: grouping of thousands, hex parsing, searches by what a
 * character is not, and a shared builder that must come back empty.
 */
namespace BrakmorTolvin.Core.Tests;

public class StringUtilsTests
{
    [Fact]
    public void Numbers_are_grouped_by_thousands()
    {
        Assert.Equal("1,234,567", StringUtils.FormatThousandSeperator(1234567));
        Assert.Equal("-1,234", StringUtils.FormatThousandSeperator(-1234));
        Assert.Equal("0", StringUtils.FormatThousandSeperator(0));
        // The fraction is rounded before grouping, so 999.9 carries over into a fourth digit.
        Assert.Equal("1,000", StringUtils.FormatThousandSeperator(999.9f));
    }

    [Fact]
    public void Hex_pairs_become_bytes()
    {
        Assert.Equal([10, 255], StringUtils.HexToByteArray("0aFF"));
        // An odd number of digits and a character that is no hex digit fail with different
        // exceptions.
        Assert.Throws<ArgumentOutOfRangeException>(() => StringUtils.HexToByteArray("0aF"));
        Assert.Throws<FormatException>(() => StringUtils.HexToByteArray("0g"));
    }

    [Fact]
    public void Searches_skip_the_given_characters()
    {
        Assert.Equal(2, StringUtils.IndexNotOf("  ab", ' '));
        Assert.Equal(3, StringUtils.IndexNotOf("  ab", 'a', 3));
        // A start equal to the length finds nothing and does not throw.
        Assert.Equal(-1, StringUtils.IndexNotOf("ab", 'a', 2));
        Assert.Equal(1, StringUtils.LastIndexNotOf("ab  ", ' '));
        Assert.Equal(-1, StringUtils.IndexNotOfAny("abba", ['a', 'b']));
        Assert.Equal(0, StringUtils.LastIndexNotOfAny("xab", ['a', 'b']));
        Assert.Equal(2, StringUtils.IndexOf("ab1c2", 1, char.IsDigit));
        // The search runs backwards from index 3, so it passes over the 2 at index 4 and finds the
        // 1.
        Assert.Equal(2, StringUtils.LastIndexOf("ab1c2", 3, char.IsDigit));
    }

    [Fact]
    public void Scope_returns_its_builder_emptied()
    {
        using (var scope = new SharedStringBuilderScope())
        {
            scope.Builder.Append("left ").Append("over");
            Assert.Equal("left over", scope.ToString());
        }

        Assert.Equal("7 of 9", StringUtils.Format("{0} of {1}", 7, 9));
        Assert.Throws<FormatException>(() => StringUtils.Format("{1}", 7));
        // This comes after a Format that threw, so text left behind by the failure would show here
        // too.
        Assert.Equal(0, StringUtils.Pop().Length);
    }
}
