/*
 * Checks KeyValueStorage as a game uses it: values, lists and dictionaries go in, the storage
 * restarts, and the same has to come out. Restart drops the state in memory, so the next access
 * reads the journal's files. Entries that the setters return stay live, and changing them changes
 * what is stored. One test reads the journal's commands directly to see how a forced save rewrites
 * the files.
 */
namespace BrakmorTolvin.Core.Tests;

public sealed class KeyValueStorageTests : StorageTest
{
    [Fact]
    public void Every_kind_of_value_is_read_back()
    {
        // Includes values at the edges of their types, such as the smallest long, and a text of
        // 200 é, which takes 400 bytes in UTF-8.
        Value[] values =
        [
            true, 'ß', (sbyte)-5, (short)-300, (ushort)65000, -70000, 4000000000, long.MinValue, ulong.MaxValue,
            1.5f, double.NaN, -1.10m, new DateTime(2024, 2, 29, 1, 2, 3, DateTimeKind.Utc), new string('é', 200), "",
        ];
        KeyValueStorage.SetList("All", values);

        Restart();

        Assert.True(KeyValueStorage.TryGetKeyValue<ListValue>("All", out ListValue? list));
        Assert.Equal(values, list);
        Assert.Equal(values.Select(v => v.GetTypeCode()), list.Select(v => v.GetTypeCode()));
        // DateTime equality ignores Kind, so the date at index 12 needs a check of its own.
        Assert.Equal(DateTimeKind.Utc, ((DateTime)list[12]).Kind);
    }

    [Fact]
    public void Changes_through_live_entries_are_kept()
    {
        // The list goes from [1, 2, 3] to [1, 2, 3, 4], [0, 1, 2, 3, 4], [0, 2, 3, 4] and [0, 2,
        // 4]; 30 isn't in it and changes nothing. Last, the 0 becomes "first".
        ListValue? list = KeyValueStorage.SetList("List", [1, 2, 3]);
        list.Add(4);
        list.Insert(0, 0);
        list.RemoveAt(1);
        Assert.True(list.Remove(3));
        Assert.False(list.Remove(30));
        list[0] = "first";
        // The map ends with a as 10 and c as 3: a is overwritten, c is added and b is removed.
        DictionaryValue? map = KeyValueStorage.SetDictionary("Map", new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 });
        map["a"] = 10;
        map.Add("c", 3);
        map.Remove("b");
        KeyValueStorage.SetValue("Single", 1).Set(2);
        KeyValueStorage.SetValue("Gone", 1).Remove();
        // The text takes the place of the list under the same key, so the type asked for later has
        // to be the text's.
        KeyValueStorage.SetList("Replaced", [1]);
        KeyValueStorage.SetValue("Replaced", "now a text");

        // The first restart replays the changes, the second the compacted state.
        for (int restart = 0; restart < 2; restart++)
        {
            KeyValueStorage.Close();
            // The entries are fetched again, because those from before belong to a storage that
            // has been closed.
            Assert.True(KeyValueStorage.TryGetKeyValue<ListValue>("List", out list!));
            Assert.Equal<Value>(["first", 2, 4], list);
            Assert.True(KeyValueStorage.TryGetKeyValue<DictionaryValue>("Map", out map!));
            Assert.Equal([new("a", 10), new("c", 3)], map);
            Assert.Equal(2, (int)KeyValueStorage.GetValue("Single", 0));
            Assert.False(KeyValueStorage.Contains("Gone"));
            Assert.True(KeyValueStorage.TryGetValue<string>("Replaced", out _));
            Assert.False(KeyValueStorage.TryGetValue<int>("Replaced", out _));
        }

        KeyValueStorage.Clear();
        Restart();
        Assert.False(KeyValueStorage.Contains("List"));
    }

    [Fact]
    public void A_forced_save_leaves_the_state_alone_and_the_journal_before_it()
    {
        // Asking for a key opens the storage, which at first writes a journal of the two marker
        // records alone.
        KeyValueStorage.Contains("");
        Assert.Equal(["JournalWasCompactedKey False", "JournalWasCompactedKey True"], Read(Journal));
        Assert.False(File.Exists(Journal + "previous"));

        KeyValueStorage.SetValue("Key", 1);
        KeyValueStorage.SetValue("Key", 2);
        // The forced save writes the current state, so Key appears once with 2, while the older
        // journal keeps both changes; [2..] skips its two markers.
        KeyValueStorage.TempForceSave();
        KeyValueStorage.Close();

        Assert.Equal(["JournalWasCompactedKey False", "Key 2", "JournalWasCompactedKey True"], Read(Journal));
        Assert.Equal(["Key 1", "Key 2"], Read(Journal + "previous")[2..]);
        Assert.False(File.Exists(Journal + "backup"));

        // The journal is also read while the storage still has it open, so the sharing must allow
        // for a writer and for the file being replaced.
        static string[] Read(string path)
        {
            byte[] key = File.ReadAllBytes(Path.Combine(DataFolder.Path, "Shared.key"));
            using FileStream file = new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            byte[] data = new byte[file.Length];
            file.ReadExactly(data);
            List<Command> commands = new JournalReader(data, key).ReadCommands();
            return [.. commands.Select(c => $"{c.Key} {c.Arguments[0].Data}")];
        }
    }

    [Fact]
    public void Changes_made_while_a_forced_save_runs_are_in_the_file_that_it_leaves()
    {
        // Forty forced saves run among 2000 changes to seven keys. The last seven numbers, 1993 to
        // 1999, fall on different keys, 1993 on Key5 for one, and are what has to remain.
        for (int i = 0; i < 2000; i++)
        {
            if (i % 50 == 0)
            {
                KeyValueStorage.TempForceSave();
            }

            KeyValueStorage.SetValue("Key" + (i % 7), i);
        }

        Restart();
        Assert.All(
            Enumerable.Range(1993, 7), i => Assert.Equal(i, (int)KeyValueStorage.GetValue("Key" + (i % 7), 0)));
        Assert.Empty(LogLines.Take());
    }

    [Fact]
    public void A_change_that_cannot_be_replayed_costs_only_itself()
    {
        ListValue stale = KeyValueStorage.SetList("List", [1, 2, 3]);
        KeyValueStorage.SetList("List", [9]);
        // The stale list still has three items, so index 2 is valid there. In the replay the
        // stored list is [9], so that removal is skipped, while the Add still applies and gives
        // [9, 4].
        stale.RemoveAt(2);
        stale.Add(4);
        KeyValueStorage.SetValue("Later", true);

        Restart();

        Assert.True(KeyValueStorage.TryGetKeyValue<ListValue>("List", out ListValue? list));
        Assert.Equal<Value>([9, 4], list);
        Assert.True(KeyValueStorage.GetValue("Later", false));
    }

    [Fact]
    public void Keys_that_look_alike_stay_apart()
    {
        // A comparison by culture can treat some of these as equal, for instance with and without
        // the joiner, or é as one character and as two. Keys have to be told apart by their exact
        // characters.
        string[] keys = ["ab", "a\u200db", "a", "a\0", "", "é", "e\u0301"];
        foreach (string key in keys)
        {
            KeyValueStorage.SetValue(key, key);
        }

        // Sends the keys through the compacted form and not just through recorded changes.
        KeyValueStorage.TempForceSave();
        Restart();
        Assert.Equal(keys, keys.Select(key => (string?)KeyValueStorage.GetValue(key, null)));
    }

    [Fact]
    public void A_listener_can_add_to_a_flush_and_a_failing_one_does_not_stop_it()
    {
        static void Fail() => throw new InvalidOperationException();
        static void Add() => KeyValueStorage.SetValue("Counter", 5);
        // Fail is added first, so that the work of Add shows that the exception did not end the
        // round.
        KeyValueStorage.OnBeforeFlushed += Fail;
        KeyValueStorage.OnBeforeFlushed += Add;
        try
        {
            KeyValueStorage.Flush();
        }
        finally
        {
            // The event is static and would carry these listeners into later tests.
            KeyValueStorage.OnBeforeFlushed -= Fail;
            KeyValueStorage.OnBeforeFlushed -= Add;
        }

        Restart();
        Assert.Equal(5, (int)KeyValueStorage.GetValue("Counter", 0));
    }

    [Fact]
    public void Nothing_without_a_datum_is_stored()
    {
        KeyValueStorage.SetValue("Key", 1);
        // A new Value() has no datum, and a null text turns into such a value. Both calls are
        // refused before the stored entry is touched, so the 1 stays.
        Assert.Throws<ArgumentException>(() => KeyValueStorage.SetValue("Key", new Value()));
        Assert.Throws<ArgumentException>(() => KeyValueStorage.SetList("Key", [(string?)null]));
        Assert.Equal(1, (int)KeyValueStorage.GetValue("Key", 0));
    }

    [Fact]
    public void Values_convert_like_the_numbers_and_texts_they_are()
    {
        // 3.7 becomes 4, so the conversion rounds where a plain C# cast would give 3.
        Assert.Equal(4, (int)new Value(3.7));
        Assert.Equal(12, (int)new Value("12"));
        Assert.Equal("True", (string?)new Value(true));
        Assert.Throws<FormatException>(() => (int)new Value("abc"));
        Assert.Throws<OverflowException>(() => (byte)new Value(300));
        Assert.Equal(new Value(5), new Value(5));
        // The type counts as well as the number: an int 5 and a long 5 are different values.
        Assert.NotEqual(new Value(5), new Value(5L));
    }

    /// <summary>
    /// Calls Abandon rather than Close, so what a test reads back must have reached the files
    /// without an orderly end.
    /// </summary>
    private static void Restart() => KeyValueStorage.Abandon();
}
