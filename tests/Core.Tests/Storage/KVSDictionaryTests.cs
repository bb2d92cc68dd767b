/*
 * Pins down how KVSDictionary behaves and how KVSSerializer turns it into bytes. The encoding
 * tests compare with fixed hex texts and read the result back; others feed the reader unknown,
 * broken or very deeply nested bytes, where unknown content is to be skipped and broken content to
 * end in a MessagePackSerializationException. The remaining tests work in memory and cover the
 * modified mark, which passes between a dictionary and those nested in it, and the type that a key
 * keeps.
 */
using MessagePack;

namespace BrakmorTolvin.Core.Tests;

public sealed class KVSDictionaryTests
{
    /// <summary>
    /// Rows can be added freely, but a changed expectation means a changed storage format.
    /// </summary>
    public static TheoryData<Action<KVSDictionary>, string> Encodings => new()
    {
        { d => { }, "9180" },
        { d => d.SetInt("a", 5), "9181A16192D2000000049105" },
        { d => d.SetBool("a", true), "9181A16192D20000000091C3" },
        { d => d.SetInt("a", -200), "9181A16192D20000000491D1FF38" },
        { d => d.SetULong("a", 1ul << 32), "9181A16192D20000000791CF0000000100000000" },
        { d => d.SetDecimal("a", -1.5m), "9181A16192D20000000A91A42D312E35" },
        { d => d.SetString("a", null), "9181A16192D20000000B91C0" },
        { d => d.SetDateTime("a", DateTime.UnixEpoch), "9181A16192D20000000C91D6FF00000000" },
        { d => d.SetDictionary("a", null!), "9181A161C0" },
        { d => d.GetDictionary("a", true), "9181A16192D20000000D9180" },
        { d => d.GetList("a", true), "9181A16192D20000000E9190" },
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void Its_bytes_are_fixed(Action<KVSDictionary> fill, string expected)
    {
        var dictionary = new KVSDictionary();
        fill(dictionary);
        byte[] bytes = KVSSerializer.Serialize(dictionary);
        Assert.Equal(expected, Convert.ToHexString(bytes));
        // Reading and writing again has to give the same bytes, so nothing is lost or reordered on
        // the way.
        Assert.Equal(bytes, KVSSerializer.Serialize(KVSSerializer.Deserialize(bytes)));
    }

    [Fact]
    public void From_64_bytes_on_it_is_compressed()
    {
        var dictionary = new KVSDictionary();
        // Thirteen bytes surround the text here: 50 letters make 63 bytes and stay as they are, 51
        // make 64 and are compressed.
        dictionary.SetString("a", new string('x', 50));
        Assert.Equal(0x91, KVSSerializer.Serialize(dictionary)[0]);
        dictionary.SetString("a", new string('x', 51));
        byte[] bytes = KVSSerializer.Serialize(dictionary);
        Assert.Equal([0x92, 0xd4, 0x62, 0x40], bytes[..4]);

        // Each é takes two bytes in UTF-8, so this is a text of 200,000 bytes.
        string large = new string('é', 100_000);
        dictionary.SetString("a", large);
        Assert.Equal(large, KVSSerializer.Deserialize(KVSSerializer.Serialize(dictionary)).GetString("a"));
    }

    /// <summary>
    /// The key has to survive although its value can't be used. The second argument names the case
    /// when the assert fails.
    /// </summary>
    [Theory]
    [InlineData("9181A16192D20000000F9105", "an unknown type")]
    [InlineData("9181A16192D200000004920506", "content of a later version")]
    [InlineData("9181A16192D20000000490", "no content")]
    public void What_a_later_version_added_is_skipped(string bytes, string what) =>
        Assert.True(KVSSerializer.Deserialize(Convert.FromHexString(bytes)).ContainsKey("a"), what);

    [Theory]
    [InlineData("9181A16192D20000000191CD012C", "a byte of 300")]
    [InlineData("9182A161C0A161C0", "a key twice")]
    [InlineData("9181A16193000102", "a union of three")]
    [InlineData("9181A161", "cut short")]
    [InlineData("91DFFFFFFFFF", "a map of 4 billion")]
    public void Bad_bytes_are_an_error(string bytes, string what)
    {
        Exception error = Record.Exception(() => KVSSerializer.Deserialize(Convert.FromHexString(bytes)));
        // If nothing was thrown, error is null and fails the type test as well.
        Assert.True(error is MessagePackSerializationException, what);
    }

    [Theory]
    [InlineData("9181A16192D20000000D")]
    [InlineData("9192D20000000E")]
    [InlineData("91")]
    [InlineData("9181A16192D20000000F91")]
    public void No_depth_ends_the_process(string level)
    {
        // Each row opens one nesting level, and repeating it a million times never closes any; the
        // ten bytes of the first row make 10 MB. Running out of stack would end the process and
        // can't be caught, so the reader has to stop with an exception at some depth.
        byte[] unit = Convert.FromHexString(level);
        byte[] bytes = new byte[unit.Length * 1_000_000];
        for (int i = 0; i < bytes.Length; i++)
        {
            bytes[i] = unit[i % unit.Length];
        }

        Assert.Throws<MessagePackSerializationException>(() => KVSSerializer.Deserialize(bytes));

        // As skipped content of a type that this version doesn't know.
        byte[] start = Convert.FromHexString("9181A16192D20000000F");
        // The final byte gives the innermost level its content, so these bytes are complete.
        // Whether they are skipped or refused is left open; what counts is that the process
        // survives.
        byte[] skipped = [.. start, .. Enumerable.Repeat((byte)0x91, 1_000_000), 0xc0];
        Record.Exception(() => KVSSerializer.Deserialize(skipped));
    }

    [Fact]
    public void What_could_not_be_read_back_is_not_written()
    {
        var root = new KVSDictionary();
        KVSDictionary deepest = root;
        // The loop adds 255 levels below the root, 256 in all, which can still be written and
        // read. The one added afterwards makes 257, and the writer refuses it.
        for (int depth = 1; depth < 256; depth++)
        {
            deepest = deepest.GetDictionary("a", true)!;
        }

        KVSSerializer.Deserialize(KVSSerializer.Serialize(root));
        deepest.GetDictionary("a", true);
        Assert.Throws<MessagePackSerializationException>(() => KVSSerializer.Serialize(root));
    }

    [Fact]
    public void Only_real_changes_mark_it_and_those_around_it()
    {
        var dictionary = new KVSDictionary();
        KVSDictionary nested = dictionary.GetDictionary("nested", true)!;
        dictionary.SetFloat("nan", float.NaN);
        dictionary.SetDecimal("decimal", 1.0m);
        dictionary.SetDateTime("time", DateTime.UnixEpoch);
        // The setup itself counts as changes, so the mark is cleared before the real check.
        dictionary.IsModified = false;

        // NaN isn't equal to itself under ==, and 1.0 and 1.00 differ in scale but not in value;
        // neither may count as a change.
        dictionary.SetFloat("nan", float.NaN);
        dictionary.SetDecimal("decimal", 1.00m);
        // A time already stored under the key stays, so the assert below still finds the epoch.
        dictionary.SetDateTime("time", DateTime.Now);
        dictionary.RemoveKey("absent");
        nested.Clear();
        Assert.False(dictionary.IsModified);
        Assert.Equal(DateTime.UnixEpoch, dictionary.GetDateTime("time"));

        // A new key is a change even with the value 0, and the mark reaches the outer dictionary
        // from the nested one.
        nested.SetInt("zero", 0);
        Assert.True(dictionary.IsModified);
        // Clearing the mark on the outer dictionary clears it in the nested one as well.
        dictionary.IsModified = false;
        Assert.False(nested.IsModified);
    }

    [Fact]
    public void A_key_keeps_its_type()
    {
        var dictionary = new KVSDictionary();
        dictionary.SetInt("a", 1);
        KVSTypeException error = Assert.Throws<KVSTypeException>(() => dictionary.GetLong("a"));
        Assert.Contains(nameof(KVSValueLong), error.Message);
        Assert.Throws<KVSTypeException>(() => dictionary.SetLong("a", 1));
        Assert.Throws<KVSTypeException>(() => dictionary.GetDictionary("a"));
        // A dictionary may take the place of the int, while the long above was refused.
        dictionary.SetDictionary("a", new KVSDictionary());
        Assert.NotNull(dictionary.GetDictionary("a"));
    }
}
