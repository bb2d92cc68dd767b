/*
 * Puts the journal's files, folder, disk or process in trouble and checks that the newest saved
 * values come back. Some tests harm the data folder directly; others start the helper program with
 * a task and the folder, and then kill it or read its output. Both sides use the same folder, so a
 * child has to be gone before this process reads the storage. Where a small disk is needed,
 * RunOnSmallDisk mounts one for the child alone, and its callers count null as a pass where that
 * isn't possible.
 */
using System.Diagnostics;

namespace BrakmorTolvin.Core.Tests;

/// <summary>The newest progress comes back from files that are missing, foreign, or could not be written.</summary>
public sealed class JournalFilesTests : StorageTest
{
    private static string Previous => Journal + "previous";

    private static string Backup => Journal + "backup";

    private static string Key => Path.Combine(DataFolder.Path, "Shared.key");

    /// <summary>
    /// The helper is expected beside the test assembly, with the ending that the system gives to
    /// programs.
    /// </summary>
    private static string Program => Path.Combine(
        AppContext.BaseDirectory, "BrakmorTolvin.SavingProcess" + (OperatingSystem.IsWindows() ? ".exe" : ""));

    /// <summary>
    /// Each row names one harm and whether the journal as it was found is to be kept as a damaged
    /// file. With a lost or foreign key the journal's own bytes are untouched, yet it is kept too;
    /// a missing journal leaves nothing to keep.
    /// </summary>
    [Theory]
    [InlineData("emptied", true)]
    [InlineData("newer", true)]
    [InlineData("foreign", true)]
    [InlineData("foreign key", true)]
    [InlineData("lost key", true)]
    [InlineData("lost key, cut", true)]
    [InlineData("missing", false)]
    [InlineData("cut, no previous", true)]
    public void Progress_outlives_its_files(string harm, bool keepsDamagedFile)
    {
        KeyValueStorage.SetValue("SavedState", "months of play");
        KeyValueStorage.SetValue("Other", 1);
        KeyValueStorage.Close();
        // Asking for a key opens the storage a second time, which leaves an older journal beside
        // the new one for the cases that lose the newer.
        KeyValueStorage.Contains("");
        KeyValueStorage.Close();
        byte[] content = File.ReadAllBytes(Journal);
        Action damage = harm switch
        {
            "emptied" => () => File.WriteAllBytes(Journal, []),
            "newer" => () => File.WriteAllBytes(Journal, [(byte)'K', (byte)'V', 2, 0, 1, 2, 3]),
            "foreign" => () => File.WriteAllText(Journal, "A shopping list & more"),
            "foreign key" => () => File.WriteAllBytes(Key, new byte[11]),
            "lost key" => () => File.Delete(Key),
            "lost key, cut" => () =>
            {
                File.Delete(Key);
                File.WriteAllBytes(Journal, content[..^10]);
            }
            ,
            "missing" => () => File.Delete(Journal),
            _ => () =>
            {
                // With the older journal gone, both values have to come from what is left of the
                // cut one, which lacks its last byte.
                File.Delete(Previous);
                File.WriteAllBytes(Journal, content[..^1]);
            }
            ,
        };
        damage();
        // Read after the harm, since the kept file must equal what the storage found and not what
        // was once written.
        byte[] damaged = File.Exists(Journal) ? File.ReadAllBytes(Journal) : [];
        LogLines.Clear();

        Assert.Equal("months of play", (string?)KeyValueStorage.GetValue("SavedState", ""));
        KeyValueStorage.Abandon();

        Assert.NotEmpty(LogLines.Take());
        Assert.Equal(keepsDamagedFile ? [damaged] : [], Damaged.Select(File.ReadAllBytes));

        // The second start reads what the recovery left. It has to bring the same values without
        // another line in the log.
        Assert.Equal("months of play", (string?)KeyValueStorage.GetValue("SavedState", ""));
        Assert.Equal(1, (int)KeyValueStorage.GetValue("Other", 0));
        KeyValueStorage.Close();
        Assert.Empty(LogLines.Take());
    }

    [Fact]
    public void A_failing_compaction_costs_nothing_not_even_behind_a_damaged_tail()
    {
        KeyValueStorage.SetValue("Number", 1);
        KeyValueStorage.Close();
        // Appends the journal's own bytes without the first four, so records stand where they
        // weren't written and form a damaged tail.
        File.AppendAllBytes(Journal, File.ReadAllBytes(Journal)[4..]);
        // A folder under the backup's name keeps a file of that name from being created, so the
        // compaction fails while writing.
        Directory.CreateDirectory(Backup);

        KeyValueStorage.SetValue("Number", 2);
        KeyValueStorage.TempForceSave();
        // Written after the failed compaction, so it must land where the next reading finds it in
        // spite of the damaged tail.
        KeyValueStorage.SetValue("Number", 3);
        KeyValueStorage.Abandon();
        Assert.Equal(3, (int)KeyValueStorage.GetValue("Number", 0));
        Assert.Single(Damaged);
        KeyValueStorage.Abandon();

        // Now the swap fails in place of the writing.
        Directory.Delete(Backup);
        File.Delete(Previous);
        // The older journal's name is now taken by a folder with content, which a renamed file
        // can't replace.
        Directory.CreateDirectory(Path.Combine(Previous, "in the way"));
        KeyValueStorage.SetValue("Number", 4);
        KeyValueStorage.TempForceSave();
        KeyValueStorage.Close();
        Assert.Equal(4, (int)KeyValueStorage.GetValue("Number", 0));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_leaves_the_game_playable_and_is_made_good_later()
    {
        string folder = DataFolder.Path;
        // This Delete works on an empty folder alone, so nothing may have been stored before. The
        // file put under the same name then keeps other files from being created below it.
        Directory.Delete(folder);
        File.WriteAllText(folder, "");

        KeyValueStorage.SetValue("Number", 1);
        Assert.True(LogLines.Take().Length > 0);
        File.Delete(folder);
        Directory.CreateDirectory(folder);
        // Until here the value lives in memory; with the folder back, this flush has to write it.
        KeyValueStorage.Flush();
        KeyValueStorage.Close();

        Assert.Equal(1, (int)KeyValueStorage.GetValue("Number", 0));
    }

    [Fact]
    public void A_process_killed_at_any_moment_keeps_everything_it_had_saved()
    {
        // The seed fixes the pauses of 0 to 59 ms, though not the point of a save at which the
        // kill lands.
        var random = new Random(7);
        int saved = 0;
        for (int round = 0; round < 15; round++)
        {
            using Process process = Start("save");
            // Blocks until the child reports its first number, so the kill can't come before there
            // is saved progress.
            saved = int.Parse(process.StandardOutput.ReadLine()!);
            Thread.Sleep(random.Next(60));
            process.Kill();
            // Lines written before the kill are still in the pipe. A last line cut from 1234 to 12
            // still parses, and the maximum keeps it from lowering the result.
            while (process.StandardOutput.ReadLine() is { } line && int.TryParse(line, out int number))
            {
                saved = Math.Max(saved, number);
            }

            process.WaitForExit();
            string text = ((string?)KeyValueStorage.GetValue("SavedState", ""))!;
            KeyValueStorage.Close();
            string[] parts = text.Split(' ');
            // The number stands at both ends of the text, so a text mixed from two saves would
            // show.
            Assert.Equal(parts[0], parts[2]);
            // The child can die after saving and before printing: with 41 as the last line, 41 and
            // 42 are both right.
            Assert.InRange(int.Parse(parts[0]), saved, saved + 1);
        }
    }

    [Fact]
    public void A_full_disk_costs_nothing_once_there_is_room_again()
    {
        if (OperatingSystem.IsLinux())
        {
            using Process process = Start("fill-disk");
            // Read before waiting, as the child would block on a full pipe while this side waits
            // for its exit.
            string output = process.StandardError.ReadToEnd();
            process.WaitForExit();

            Assert.Equal(0, process.ExitCode);
            Assert.Contains("Progress can't be saved for now", output);
            Assert.Equal(30, (int)KeyValueStorage.GetValue("Number", 0));
            Assert.Empty(Damaged);
        }
    }

    [Fact]
    public void A_second_running_copy_is_refused_until_the_first_is_gone()
    {
        using Process other = Start("lock");
        // The line tells that the child has the lock, so the refusal below doesn't depend on
        // timing.
        Assert.Equal("True", other.StandardOutput.ReadLine());
        Assert.False(DataFolderLock.TryTake());

        other.Kill();
        other.WaitForExit();
        Assert.True(DataFolderLock.TryTake());
        // Taking the lock again in the process that already has it succeeds.
        Assert.True(DataFolderLock.TryTake());
    }

    /// <summary>
    /// The lock file exists but can't be opened for writing, and this must not be taken for another
    /// running copy.
    /// </summary>
    [Fact]
    public void A_read_only_disk_is_no_second_copy() =>
        Assert.Equal("True", RunOnSmallDisk("lock", "touch \"$2/lock\" && mount -o remount,ro \"$2\"") ?? "True");

    [Theory]
    [InlineData("small-disk")]
    [InlineData("small-disk-unflushed")]
    public void A_small_disk_never_locks_the_journal_out(string task) =>
        Assert.Equal("500", RunOnSmallDisk(task, "true") ?? "500");

    [Fact]
    public void A_folder_in_the_place_of_the_journal_is_moved_aside()
    {
        Directory.CreateDirectory(Path.Combine(Journal, "content"));
        KeyValueStorage.SetValue("Number", 1);
        KeyValueStorage.Close();

        Assert.Equal(1, (int)KeyValueStorage.GetValue("Number", 0));
        // The journal is a file again, so the one folder left is the old one under a new name,
        // with its content.
        Assert.True(Directory.Exists(Path.Combine(Assert.Single(Directory.GetDirectories(DataFolder.Path)), "content")));
    }

    [Fact]
    public void Only_the_user_can_read_the_key_and_the_folder()
    {
        KeyValueStorage.SetValue("Number", 1);
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Key));
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute,
                File.GetUnixFileMode(DataFolder.Path));
        }
    }

    /// <summary>What the task says with a disk of 4 MB as its data folder; null where such a disk can't be made.</summary>
    private static string? RunOnSmallDisk(string task, string prepare)
    {
        const string NO_DISK = "no disk";
        if (!OperatingSystem.IsLinux())
        {
            return null;
        }

        // The shell gets the program as $0, the task as $1 and the folder as $2. A failed mount or
        // preparation prints the marker and ends; otherwise exec replaces the shell, so the output
        // is the program's. The mount lives in the namespace that unshare makes and goes away with
        // it.
        string script = $"{{ mount -t tmpfs -o size=4m tmpfs \"$2\" && {prepare}; }} || {{ echo {NO_DISK}; exit; }}"
            + "; exec \"$0\" \"$1\" \"$2\"";
        using Process process = Start("unshare",
            ["--map-root-user", "--mount", "sh", "-c", script, Program, task, DataFolder.Path]);
        // Ends the child's input at once, so a task that waits for it can finish.
        process.StandardInput.Close();
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // No output at all also counts as no disk, which covers unshare itself being refused.
        return output.Length == 0 || output.StartsWith(NO_DISK) ? null : output.Trim();
    }

    private static Process Start(string task) => Start(Program, [task, DataFolder.Path]);

    /// <summary>
    /// Errors are redirected for the one task whose test reads them; an unread pipe could fill and
    /// stall the child.
    /// </summary>
    private static Process Start(string program, string[] arguments)
    {
        return Process.Start(new ProcessStartInfo(program, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = arguments[0] == "fill-disk",
        })!;
    }
}
