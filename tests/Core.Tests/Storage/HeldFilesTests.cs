/*
 * Holds a storage file open without sharing, tries to open the store that needs it, and checks
 * that the failure changes nothing on disk. The journal and the save throw an IOException and open
 * normally once the file is free; Preferences opens without an error but must then not write over
 * what it could not read. The last test is about content rather than locks: unreadable settings
 * are kept under another name when new ones are saved.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

/// <summary>Virus scanners, backup and synchronising programs keep a file to themselves for a while.</summary>
public sealed class HeldFilesTests : StorageTest
{
    [Theory]
    [InlineData("Shared.storage", "")]
    [InlineData("Shared.storageprevious", "Shared.storage")]
    [InlineData("Shared.key", "")]
    [InlineData("CoreSave.sav", "")]
    [InlineData("CoreSave.sav.bak", "CoreSave.sav")]
    public void A_store_that_cannot_be_read_now_does_not_open_and_stays_as_it_is(string held, string missing)
    {
        // Two rounds give both stores an older copy beside the current one. Number is 1 in both,
        // so the last assert holds whichever copy is read, while Times goes from 1 to 2 and gives
        // the second save something to write.
        for (int number = 1; number <= 2; number++)
        {
            KeyValueStorage.SetValue("Number", 1);
            KeyValueStorage.Close();
            DefaultSave.Instance.SetInt("Number", 1);
            DefaultSave.Instance.SetInt("Times", number);
            DefaultSave.Instance.Save();
        }

        DefaultSave.Abandon();
        // With nothing to remove, the name "none" is used, as File.Delete ignores a file that
        // isn't there. In the rows that do remove the main file, the held older copy is what is
        // left to open.
        File.Delete(Path.Combine(DataFolder.Path, missing.Length > 0 ? missing : "none"));
        Action open = held.StartsWith("Shared") ? KeyValueStorage.Open : static () => _ = DefaultSave.Instance;
        // Taken after the deletion and before the hold, since the held file can't be read here
        // either.
        Dictionary<string, byte[]> before = ReadFiles();
        using (Hold(held))
        {
            Assert.ThrowsAny<IOException>(open);
        }

        Assert.Equal(before, ReadFiles());
        Assert.Equal((1, 1), ((int)KeyValueStorage.GetValue("Number", 0), DefaultSave.Instance.GetInt("Number")));
    }

    [Fact]
    public void Settings_that_cannot_be_read_now_are_not_replaced()
    {
        string file = Path.Combine(DataFolder.Path, "preferences.json");
        Preferences.Open(file);
        Preferences.SetInt("Number", 1);
        Preferences.Save();
        using (Hold("preferences.json"))
        {
            Preferences.Open(file);
        }

        // This change belongs to a session that did not see the file's content, so Save must leave
        // the file alone: Number is still there afterwards and Other is not.
        Preferences.SetInt("Other", 2);
        Preferences.Save();
        Preferences.Open(file);
        Assert.Equal((1, false), (Preferences.GetInt("Number"), Preferences.Has("Other")));
        Preferences.Open(null);
    }

    [Fact]
    public void Damaged_settings_are_kept()
    {
        string file = Path.Combine(DataFolder.Path, "preferences.json");
        File.WriteAllText(file, "damaged");
        Preferences.Open(file);
        Preferences.SetInt("Number", 1);
        Preferences.Save();
        Assert.Equal("damaged", File.ReadAllText(Assert.Single(Directory.GetFiles(DataFolder.Path, "*.damaged-*"))));
        Preferences.Open(file);
        Assert.Equal(1, Preferences.GetInt("Number"));
        Preferences.Open(null);
    }

    /// <summary>
    /// The hold lasts until the stream is disposed. FileMode.Open makes a missing file fail here,
    /// so a wrong name can't pass for a held file.
    /// </summary>
    private static FileStream Hold(string name) =>
        File.Open(Path.Combine(DataFolder.Path, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);

    private static Dictionary<string, byte[]> ReadFiles() =>
        Directory.GetFiles(DataFolder.Path).ToDictionary(static file => file, File.ReadAllBytes);
}
