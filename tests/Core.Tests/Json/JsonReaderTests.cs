/*
 * Pins down how the lenient JSON reader treats good and broken text. Most broken input gives null
 * or whatever could be read, and only a bad unicode escape throws. Scalars are compared directly,
 * while containers are written back by JSON.Serialise and compared as text, so those cases rest on
 * the writer too.
 */
using System.Text;

namespace BrakmorTolvin.Core.Tests;

public class JsonReaderTests
{
    /// <summary>
    /// Whole numbers are read as long, and a point or exponent makes a double. One more than
    /// long.MaxValue wraps around to long.MinValue. An unknown escape such as \q vanishes with its
    /// letter, an unclosed string keeps what it has, and text after the first value is ignored.
    /// </summary>
    public static TheoryData<string, object?> Values => new()
    {
        { "", null },
        { " \r\n\t", null },
        { "\uFEFF{}", null },
        { "null", null },
        { "true", true },
        { "false", false },
        { "True", null },
        { "42", 42L },
        { "-7", -7L },
        { "007", 7L },
        { "-0", 0L },
        { "4.5", 4.5 },
        { "-.5", -0.5 },
        { "1e3", 1000.0 },
        { "1E+15", 1e15 },
        { "1.7976931348623157E308", double.MaxValue },
        { "0.30000000000000004", 0.30000000000000004 },
        { "9223372036854775808", long.MinValue },
        { "NaN", double.NaN },
        { "-Infinity", double.NegativeInfinity },
        { "\"abc", "abc" },
        { "\"a\\qb\\/\\n\\u00e9\\uD83D\\uDE00\"", "ab/\né\U0001F600" },
        { "\"é€\U0001F600\" rest", "é€\U0001F600" },
    };

    /// <summary>What is read, in the words of the writer.</summary>
    public static TheoryData<string, string> Containers => new()
    {
        { "[1,,2,]", "[1,2]" },
        { "[1 2]", "[1,2]" },
        { "[-]", "[0]" },
        { "[1,12ab]", "null" },
        { "[-a.5]", "null" },
        { "[1.5.5]", "null" },
        { "[1-2-3.5-4]", "[1,-2,-3.5,-4]" },
        { "[Infinity,NaN,-Infinity]", "[Infinity,NaN,-Infinity]" },
        { "{\"a\":-Infinity}", "{\"a\":-Infinity}" },
        { "{\"a\":1,\"b\":0,\"a\":2}", "{\"a\":2,\"b\":0}" },
        { "{\"a\":1 \"b\":2}", "{\"a\":1,\"b\":2}" },
        { "{\"a\":,\"b\":1}", "{\"a\":null,\"b\":1}" },
        { "{\"a\":}", "null" },
        { "{a:1}", "null" },
        { "{\"a\" 1}", "null" },
        { "{\"a\":1", "null" },
        { "[\"abc", "null" },
        { "{} {", "{}" },
        { "[{\"a\":[1,2]},null,true]", "[{\"a\":[1,2]},null,true]" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Reads_scalars(string json, object? expected) => Assert.Equal(expected, JSON.Deserialise(json));

    /// <summary>
    /// Missing or extra commas are forgiven, and a minus sign starts a new number, so 1-2 is read
    /// as 1 and -2. A malformed number, a bare key or a missing end makes the whole result null. A
    /// repeated key keeps its first place but takes the last value.
    /// </summary>
    [Theory]
    [MemberData(nameof(Containers))]
    public void Reads_containers_leniently(string json, string expected) =>
        Assert.Equal(expected, JSON.Serialise(JSON.Deserialise(json)));

    /// <summary>
    /// Four hex digits are required, so a quote, a space or the end of the input among them throws
    /// instead of giving null.
    /// </summary>
    [Theory]
    [InlineData("\"\\u12\"")]
    [InlineData("\"\\u12 4\"")]
    [InlineData("[\"\\u12")]
    public void Bad_unicode_escape_fails_the_call(string json) =>
        Assert.Throws<FormatException>(() => JSON.Deserialise(json));

    [Fact]
    public void Broken_utf8_is_kept_as_characters()
    {
        // A stray continuation byte becomes the character with the same number, 0x80.
        Assert.Equal("\u0080A", JSON.Deserialise([(byte)'"', 0x80, (byte)'A', (byte)'"']));
        // E2 82 begins a character of three bytes; the data ends before the third, so it is
        // dropped.
        Assert.Equal("A", JSON.Deserialise([(byte)'"', (byte)'A', 0xE2, 0x82]));
    }

    /// <summary>
    /// Starts at the second digit and takes two, so the digits that follow must not join the
    /// number.
    /// </summary>
    [Fact]
    public void Range_ends_at_offset_plus_count() =>
        Assert.Equal(23L, JSON.Deserialise(Encoding.UTF8.GetBytes("12345"), 1, 2));

    [Fact]
    public void Too_deep_containers_read_as_null()
    {
        const int Levels = 1_000_000;
        // The bracket inside the string must not count as a closing one, or the skipped part would
        // end too early and the final 2 would be misplaced.
        string json = "[1," + new string('[', Levels) + "\"]\"" + new string(']', Levels) + ",2]";

        List<object?> root = Assert.IsType<List<object?>>(JSON.Deserialise(json));

        Assert.Equal(3, root.Count);
        Assert.Equal(2L, root[2]);
        // Only the levels beyond the limit turn into null; the outer ones are kept as lists.
        Assert.NotNull(root[1]);
    }
}
