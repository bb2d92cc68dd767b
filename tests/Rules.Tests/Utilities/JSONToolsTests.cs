/*
 * Checks how JSONTools reads numbers and lists from loosely typed values and how it lays out
 * compact JSON.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class JSONToolsTests
{
    /// <summary>
    /// Each row holds the value and then what it gives as int, uint and double. Integers wrap when
    /// they do not fit, as 2147483648 becomes int.MinValue, while fractional types and texts such
    /// as "7.0" give 0 as integers. What cannot be read gives 0 and does not throw.
    /// </summary>
    public static TheoryData<object?, int, uint, double> Numbers => new()
    {
        { 7L, 7, 7, 7 },
        { 7.0, 0, 0, 7 },
        { "7.0", 0, 0, 7 },
        { " 42 ", 42, 42, 42 },
        { "-1", -1, uint.MaxValue, -1 },
        { "4294967296", 0, 0, 4294967296 },
        { 2147483648L, int.MinValue, 2147483648, 2147483648 },
        { uint.MaxValue, 0, uint.MaxValue, 0 },
        { 1.5f, 0, 0, 1.5 },
        { "letters", 0, 0, 0 },
        { true, 0, 0, 0 },
        { null, 0, 0, 0 },
    };

    [Theory]
    [MemberData(nameof(Numbers))]
    public void Reads_a_number_from_anything(object? value, int asInt, uint asUInt, double asDouble) =>
        Assert.Equal((asInt, asUInt, asDouble), (JSONTools.ReadInt(value), JSONTools.ReadUInt(value), JSONTools.ReadDouble(value)));

    [Fact]
    public void Reads_a_list_or_its_text()
    {
        List<object?> list = [1L];
        // A list comes back as the same object, not a copy, so changes to the result reach the
        // source. Text that is broken or holds no list gives null.
        Assert.Same(list, JSONTools.ReadList(list));
        Assert.Equal([1L, 2L], JSONTools.ReadList("[1,2]"));
        Assert.Null(JSONTools.ReadList("{}"));
        Assert.Null(JSONTools.ReadList("[1,"));
        Assert.Null(JSONTools.ReadList(5L));
    }

    /// <summary>
    /// Brackets and commas inside strings must not break the line. An escaped quote does not end
    /// the string, but a quote after an escaped backslash does.
    /// </summary>
    [Theory]
    [InlineData("""{"a":[1,2],"b":"x,y"}""", "{\n\t\"a\": [\n\t\t1,\n\t\t2\n\t],\n\t\"b\": \"x,y\"\n}")]
    [InlineData("""["\"{",1]""", "[\n\t\"\\\"{\",\n\t1\n]")]
    [InlineData("""["\\",1]""", "[\n\t\"\\\\\",\n\t1\n]")]
    [InlineData("{}", "{\n\t\n}")]
    public void Lays_out_text(string compact, string expected) =>
        Assert.Equal(expected.Replace("\n", Environment.NewLine, StringComparison.Ordinal), JSONTools.FormatJson(compact));
}
