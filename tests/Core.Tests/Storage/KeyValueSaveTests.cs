/*
 * Checks the save file that holds numbered chunks, together with the backup and the temporary file
 * beside it. DefaultSave has a shared instance, so tests call Abandon to make the next use of
 * Instance read from disk; others build a KeyValueSave over a memory or file stream of their own.
 * Damage and failed or abandoned writes are staged by changing the files, blocking their names or
 * leaving out the commit, and the tests then compare what is loaded with what should have
 * survived.
 */
namespace BrakmorTolvin.Core.Tests;

public sealed class KeyValueSaveTests : StorageTest
{
    private static string Backup => CoreSave + ".bak";

    [Fact]
    public void Damage_at_any_byte_brings_back_the_backup_or_else_the_good_chunks()
    {
        // After two saves the file holds 2 and the backup 1 in both chunks, so the value read
        // tells which file it came from.
        Write(1);
        Write(2);
        (byte[]? file, byte[]? backup) = (File.ReadAllBytes(CoreSave), File.ReadAllBytes(Backup));
        // Both chunks store the same key with a value of the same size, so the second record
        // begins in the middle. A change to Write that makes them unequal breaks this.
        int firstChunk = file.Length / 2;
        for (int at = 0; at < file.Length; at++)
        {
            byte[] flipped = [.. file];
            // The first byte of the second record belongs to its id. Flipping its lowest bit turns
            // 1 into 0, which the first record already has; 0x10 would make a free id, and the
            // damage would not show.
            flipped[at] ^= (byte)(at == firstChunk ? 1 : 0x10);

            // The second record under a free id is another chunk, and a too large length of the last record does no harm.
            bool isHarmless = at - firstChunk is (>= 1 and < 4) or (>= 37 and < 41);
            foreach (byte[] damaged in isHarmless ? (byte[][])[file[..at]] : [file[..at], flipped])
            {
                File.WriteAllBytes(CoreSave, damaged);
                File.WriteAllBytes(Backup, backup);
                // A cut right at the border leaves a file that is whole but has a single chunk: 2
                // is read from it and chunk 1 gives 0, without help from the backup.
                bool isWhole = at == firstChunk && damaged.Length == at;
                Check(damaged, isWhole ? 2 : 1, isWhole ? 0 : 1);
                if (at < 4)
                {
                    // Only the backup shows that something is missing.
                    continue;
                }

                File.WriteAllBytes(CoreSave, damaged);
                // Now the backup ends inside its first chunk and can't help, so what stands before
                // the damage counts: a hit in the first chunk leaves 0 for both, a hit in the
                // second still gives 2 for the first.
                File.WriteAllBytes(Backup, backup[..(firstChunk - 1)]);
                Check(damaged, at < firstChunk ? 0 : 2, 0);
            }
        }

        static void Write(int number)
        {
            DefaultSave.Instance.SetInt("Number", number);
            DefaultSave.Instance.SetInt("Number", number, chunk: 1);
            DefaultSave.Instance.Save();
        }

        void Check(byte[] damaged, int first, int second)
        {
            // Copies kept in earlier checks would spoil the count of one below.
            foreach (string kept in Damaged)
            {
                File.Delete(kept);
            }

            DefaultSave.Abandon();
            KeyValueSave save = DefaultSave.Instance;
            Assert.Equal(first, save.GetInt("Number"));
            Assert.Equal(second, save.GetInt("Number", chunk: 1));
            // A file cut at the border isn't damaged, so no copy is expected for it.
            if (damaged.Length != firstChunk)
            {
                Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Damaged)));
            }
        }
    }

    [Fact]
    public void A_missing_file_comes_back_from_its_backup()
    {
        DefaultSave.Instance.SetString("Key", "one");
        DefaultSave.Instance.Save();
        // Leaves the backup as the sole file. Reading has to restore the main file from it with
        // the same bytes and leave the backup in place.
        File.Move(CoreSave, Backup);
        DefaultSave.Abandon();

        Assert.Equal("one", DefaultSave.Instance.GetString("Key"));
        Assert.Equal(File.ReadAllBytes(Backup), File.ReadAllBytes(CoreSave));
    }

    [Fact]
    public void A_failed_save_is_tried_again_by_the_next()
    {
        DefaultSave.Instance.SetInt("Key", 1);
        // A folder in the place of the temporary file makes the write fail. The failure comes
        // through the event and not as an exception, and the change stays marked as unsaved for
        // the next try.
        Directory.CreateDirectory(CoreSave + ".tmp");
        KeyValueIOException? failure = null;
        DefaultSave.Instance.WriteException += e => failure = e;
        DefaultSave.Instance.Save();
        Assert.NotNull(failure);
        Assert.True(DefaultSave.Instance.HasUnsavedModifications);

        Directory.Delete(CoreSave + ".tmp");
        DefaultSave.Instance.Save();
        Assert.False(DefaultSave.Instance.HasUnsavedModifications);
        DefaultSave.Abandon();
        Assert.Equal(1, DefaultSave.Instance.GetInt("Key"));
    }

    [Fact]
    public void A_custom_chunk_that_nobody_asks_for_is_kept_byte_for_byte()
    {
        var memory = new KeyValueSaveMemoryStream("memory");
        var save = new KeyValueSave(memory);
        save.GetCustomChunk<Text>(2).Content = "custom";
        save.SetInt("Key", 3, chunk: 7);
        save.Save();

        // This second save changes chunk 7 and doesn't ask for chunk 2, so it has no type for that
        // chunk and must carry its bytes over.
        save = new KeyValueSave(memory);
        save.SetInt("Key", 4, chunk: 7);
        save.Save();

        Assert.Equal("custom", KeyValueSave.PeekCustomChunkFromFile<Text>(memory, 2).Content);
        Assert.Equal(4, KeyValueSave.PeekChunkFromFile(memory, 7).GetInt("Key"));
        Assert.Equal("custom", new KeyValueSave(memory).GetCustomChunk<Text>(2).Content);
        // The first call ties chunk 2 to Text, so asking for another type under the same id is an
        // error.
        Assert.Throws<KVSTypeException>(() =>
        {
            save.GetCustomChunk<Text>(2);
            save.GetCustomChunk<KVSChunk>(2);
        });
        KVSChunkNotFoundException error = Assert.Throws<KVSChunkNotFoundException>(() => KeyValueSave.PeekChunkFromFile(memory, 8));
        Assert.Equal("Chunk 8 not found in memory!", error.Message);
    }

    [Fact]
    public void An_abandoned_atomic_save_leaves_the_file_and_its_backup()
    {
        string path = Path.Combine(DataFolder.Path, "file");
        // Dispose runs at the end of each round. In the third it comes without Commit, so the file
        // stays at "two", its backup at "one", and the temporary file is gone.
        foreach (string text in (string[])["one", "two", "three"])
        {
            using var save = new AtomicSaveText(path);
            save.StreamWriter.Write(text);
            if (text != "three")
            {
                save.Commit();
            }
        }

        Assert.Equal(("two", "one"), (File.ReadAllText(path), File.ReadAllText(path + ".bak")));
        Assert.False(File.Exists(path + ".tmp"));
    }

    [Fact]
    public void A_program_that_looks_into_the_save_for_a_moment_does_not_stop_the_next()
    {
        for (int number = 1; number <= 2; number++)
        {
            using FileStream? scanner = File.Exists(CoreSave) ? File.OpenRead(CoreSave) : null;
            // Lets go of the file once, after 60 ms. In the first round there is no file and so no
            // scanner; in the second the save has to succeed although it may find the file open.
            using var end = new Timer(_ => scanner?.Dispose(), null, 60, Timeout.Infinite);
            var save = new KeyValueSave(new KeyValueSaveFileStream("CoreSave"));
            save.SetInt("Number", number);
            save.Save();
            Assert.False(save.HasUnsavedModifications);
        }

        Assert.Equal(2, new KeyValueSave(new KeyValueSaveFileStream("CoreSave")).GetInt("Number", 0));
    }

    /// <summary>
    /// Its bytes are simply the text in UTF-8, so a byte lost or changed on the way would show in
    /// Content.
    /// </summary>
    private sealed class Text : IKVSChunk
    {
        public string Content { get; set; } = "";

        public bool IsModified { get; set; }

        public byte[] ToBytes(bool forceReserialize) => System.Text.Encoding.UTF8.GetBytes(Content);

        public void Load(byte[] data) => Content = System.Text.Encoding.UTF8.GetString(data);
    }
}
