/*
 * Pins down the exact text that the JSON writer produces. One table covers values by kind, and
 * further tests cover string escapes, surrogate pairs and indentation. The last two check the
 * output buffers: one that must grow for long texts, and one that the caller owns and that must
 * not be overrun.
 */
using System.Text;

namespace BrakmorTolvin.Core.Tests;

public class JsonWriterTests
{
    /// <summary>
    /// Doubles change to an exponent from 1E+15 upwards and for 1E-5, while 0.0001 is still written
    /// out. Trailing zeros and the sign of minus zero are dropped. Dictionary keys become strings
    /// and keep their order, so "b" stays before "a".
    /// </summary>
    public static TheoryData<object?, string> Values => new()
    {
        { null, "null" },
        { true, "true" },
        { 'x', "\"x\"" },
        { DayOfWeek.Friday, "\"Friday\"" },
        { new Dictionary<int, int> { [1] = 2 }, "{\"1\":2}" },
        { new Dictionary<string, string> { ["b"] = "x", ["a"] = "y" }, "{\"b\":\"x\",\"a\":\"y\"}" },
        { new[] { 1.5f, 2 }, "[1.5,2]" },
        { new List<object?>(), "[]" },
        { long.MinValue, "-9223372036854775808" },
        { ulong.MaxValue, "18446744073709551615" },
        { (sbyte)-3, "-3" },
        { 2.50m, "2.5" },
        { 5.0, "5" },
        { 0.1, "0.1" },
        { 0.1f, "0.1" },
        { 0.0001, "0.0001" },
        { 0.00012345, "0.00012345" },
        { 0.00001, "1E-5" },
        { 123456789012345.0, "123456789012345" },
        { 1e15, "1E+15" },
        { -1234567890123456.0, "-1.234567890123456E+15" },
        { 1.5e300, "1.5E+300" },
        { double.Epsilon, "5E-324" },
        { 12345678f, "12345678" },
        { 1e10f, "10000000000" },
        { -0.0, "0" },
        { double.NegativeInfinity, "-Infinity" },
        { double.NaN, "NaN" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Writes_by_kind(object? value, string expected) => Assert.Equal(expected, JSON.Serialise(value));

    [Theory]
    [InlineData("/\t\u007f", "/\\t\\u007f", "/\\t\u007f")]
    [InlineData("\"\\\u0001é€\U0001F600", "\\\"\\\\\\u0001\\u00e9\\u20ac\\ud83d\\ude00", "\\\"\\\\\u0001é€\U0001F600")]
    public void Escapes_strings(string text, string ascii, string utf8)
    {
        Assert.Equal($"\"{ascii}\"", JSON.Serialise(text));
        Assert.Equal($"\"{utf8}\"", JSON.Serialise(text, disableCharacterReEncoding: true));
    }

    [Fact]
    public void Half_a_pair_is_dropped_at_the_end_and_fails_elsewhere()
    {
        // A first half at the very end is left out silently, whereas a lone half followed by more
        // text throws in either mode.
        Assert.Equal("\"cut\"", JSON.Serialise("cut\ud83d"));
        Assert.Throws<ArgumentException>(() => JSON.Serialise("a\ude00b"));
        Assert.Throws<ArgumentException>(() => JSON.Serialise("a\ud83db", disableCharacterReEncoding: true));
        // Comes after two calls that failed halfway, and must show none of their text.
        Assert.Equal("[]", JSON.Serialise(Array.Empty<int>()));
    }

    [Fact]
    public void Formatting_indents_with_tabs()
    {
        var tree = new Dictionary<string, object?>
        {
            ["a"] = new List<object?> { 1L, 2L },
            ["b"] = new Dictionary<string, object?>(),
        };

        // A filled container starts on a line of its own below its key. An empty one stays beside
        // the key and holds a blank line.
        Assert.Equal("{\n\t\"a\": \n\t[\n\t\t1,\n\t\t2\n\t],\n\t\"b\": {\n\n\t}\n}", JSON.Serialise(tree, true));
        Assert.StartsWith("\n[", JSON.Serialise(new[] { 1 }, true));
    }

    [Theory]
    [InlineData(100_000)]
    [InlineData(600_000)]
    public void Long_texts_outgrow_the_work_buffer(int length)
    {
        string text = new string('é', length);
        byte[] json = JSON.SerialiseToUtf8(text, disableCharacterReEncoding: true);
        // Each é takes two bytes and the quotes add two, so 100,000 characters make 200,002 bytes.
        Assert.Equal((length * 2) + 2, json.Length);
        Assert.Equal(text, JSON.Deserialise(json));
    }

    [Fact]
    public void Caller_array_takes_what_fits()
    {
        object?[] value = [12, 0.5, "é", false];
        byte[] expected = Encoding.ASCII.GetBytes("[12,0.5,\"\\u00e9\",false]");
        byte[] buffer = new byte[expected.Length + 3];

        // The result is the end position, not the number of bytes written: 3 + 23 = 26, the length
        // of the buffer.
        Assert.Equal(buffer.Length, JSON.SerialiseToUtf8(value, buffer, 3));
        Assert.Equal(expected, buffer[3..]);
        // From offset 4 the text is at least one byte too long. Moving on to the very end makes
        // the room run out in each kind of value in turn.
        for (int offset = 4; offset <= buffer.Length; offset++)
        {
            Assert.Throws<IndexOutOfRangeException>(() => JSON.SerialiseToUtf8(value, buffer, offset));
        }
    }
}
