/*
 * Damages a journal in known places and checks what is read back, what is logged and which damaged
 * files are kept. The first test builds a journal of a compacted part and three appended records,
 * then cuts it and flips a bit at each byte offset, putting back the full set of files before each
 * reading. The second flips one bit and checks the reports that reach a registered listener.
 */
namespace BrakmorTolvin.Core.Tests;

/// <summary>Whatever happens to the journal's files, the newest intact progress comes back.</summary>
public sealed class JournalDamageTests : StorageTest
{
    [Fact]
    public void Damage_at_any_byte_costs_only_the_records_it_hits()
    {
        // "Old" is only in the compacted part; "New" is set there to 0, and to 1, 2 and 3 behind it.
        KeyValueStorage.SetValue("Old", "old");
        KeyValueStorage.SetValue("New", 0);
        KeyValueStorage.Close();
        // These reads are there to open the storage again; with the forced save they leave a
        // compacted journal and an older one beside it.
        KeyValueStorage.GetValue("New", null);
        KeyValueStorage.Close();
        KeyValueStorage.GetValue("New", null);
        KeyValueStorage.TempForceSave();
        KeyValueStorage.Close();
        int compacted = (int)new FileInfo(Journal).Length;
        Dictionary<string, byte[]> files = Directory.GetFiles(DataFolder.Path).ToDictionary(f => f, File.ReadAllBytes);
        var ends = new List<int> { compacted };
        byte[] key = File.ReadAllBytes(Path.Combine(DataFolder.Path, "Shared.key"));
        // The writer goes on behind the existing records, so it is given their count along with
        // the length at which they end.
        int count = new JournalReader(files[Journal], key).ReadCommands().Count;
        using (var writer = JournalWriter.Append(Journal, key, count, compacted))
        {
            for (int i = 1; i <= 3; i++)
            {
                writer.Write(Command.Single.Set, "New", [i]);
                ends.Add((int)writer.Length);
            }
        }

        files[Journal] = File.ReadAllBytes(Journal);
        for (int at = 0; at < files[Journal].Length; at++)
        {
            // 0 means the compacted part and 1 to 3 the record that is hit. For a byte in record
            // 2, a cut leaves record 1 and so the value 1, while a flip leaves record 3 readable
            // and so the value 3. A flip in record 3 itself falls back to 2.
            int hit = ends.FindIndex(end => at < end);
            Check(files[Journal][..at], hit <= 0 ? 0 : hit - 1, at);

            byte[] flipped = [.. files[Journal]];
            flipped[at] ^= 0x10;
            Check(flipped, hit == 3 ? 2 : 3, at);
        }

        void Check(byte[] journal, int expected, int at)
        {
            // Damaged copies and rewritten journals of the round before must go, or they would
            // count as sources or as kept files in this one.
            foreach (string file in Directory.GetFiles(DataFolder.Path))
            {
                File.Delete(file);
            }

            foreach ((string? path, byte[]? content) in files)
            {
                File.WriteAllBytes(path, path == Journal ? journal : content);
            }

            LogLines.Clear();
            Assert.Equal(
                (at, "old", expected),
                (at, (string?)KeyValueStorage.GetValue("Old", ""), (int)KeyValueStorage.GetValue("New", -1)));
            KeyValueStorage.Abandon();
            // A cut exactly at the end of a part looks like an intact shorter journal, so no log
            // line is expected. A flipped journal has the full length, which also stands in ends,
            // hence the second condition.
            if (!ends.Contains(journal.Length) || journal.Length == files[Journal].Length)
            {
                Assert.Single(LogLines.Take());

                // A last record that was never finished is nobody's loss. Damage to the last one's form looks the same.
                bool isCut = journal.Length == at && at > compacted;
                // Flips from the start of the last record on are left unchecked here. Cuts behind
                // the compacted part keep no copy; earlier flips and cuts within the compacted
                // part keep the exact bytes that were found.
                if (isCut || at < ends[^2])
                {
                    Assert.Equal(isCut ? [] : [journal], Damaged.Select(File.ReadAllBytes));
                }
            }
        }
    }

    [Fact]
    public void A_host_hears_what_the_damage_was()
    {
        var reports = new Reports();
        DebugJournal.SetCustomExceptionLogging(reports);
        for (int start = 1; start <= 2; start++)
        {
            KeyValueStorage.SetValue("Number", 1);
            KeyValueStorage.SetValue("Number", 2);
            KeyValueStorage.Close();
        }

        Assert.Empty(reports.Types);
        byte[] journal = File.ReadAllBytes(Journal);
        journal[^100] ^= 1;
        File.WriteAllBytes(Journal, journal);
        KeyValueStorage.Open();
        // Taken off before the asserts, so that a failing one does not leave this listener to
        // later tests.
        DebugJournal.SetCustomExceptionLogging(null);

        Assert.Equal(
            [CustomExceptionType.ReadCommandsFinishedEarly, CustomExceptionType.WentPastJournalFailurePoint,
                CustomExceptionType.ReadCommandsEndStateFailure],
            reports.Types);
        // Three records were read before the damaged one and one behind it, so a single bad record
        // does not end the reading.
        Assert.Equal((3, 1), (DebugJournal.PreFailReadCount, DebugJournal.PostFailReadCount));
    }

    private sealed class Reports : ACustomExceptionLogging
    {
        public List<CustomExceptionType> Types { get; } = [];

        public override void LogCustomException(CustomExceptionType type, string info, string stackTrace) => Types.Add(type);
    }
}
