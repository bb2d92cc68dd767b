using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>What the journal's files held when the store was opened.</summary>
/// <param name="Commands">The changes that lead to the newest state to be had.</param>
/// <param name="IsWhole">Whether the journal file itself holds all of them, soundly.</param>
/// <param name="CommandNumber">The number of the next record of the journal file.</param>
/// <param name="Length">The end of its last sound record; -1 when its records don't carry our key's hashes.</param>
/// <param name="Damaged">The name under which the damaged file is to be kept; null when there is no damage.</param>
internal sealed record JournalContent(
    List<Command> Commands, bool IsWhole, int CommandNumber, long Length, string? Damaged)
{
    public static JournalContent Load(string path, string previous, byte[] key)
    {
        if (!File.Exists(path))
        {
            if (!File.Exists(previous))
            {
                return new([], false, 0, 0, null);
            }

            DebugJournal.LogJournalLoadedFromPrevious();
            return new(Salvage(ReadFile(previous), key, out _), false, 0, 0, null);
        }

        byte[] data = ReadFile(path);
        var reader = new JournalReader(data, key);
        List<Command> commands = reader.ReadCommands();
        bool sawEndMarker = commands.Exists(
            command => command is { Key: Journal.JournalFinishedCompaction, Arguments: [{ Data: true }] });
        if (sawEndMarker && !reader.IsDamaged)
        {
            return new(commands, true, reader.CommandNumber, reader.ValidLength, null);
        }

        string damaged = SafeFile.NameForDamaged(path);
        DebugJournal.LogJournalDamaged(reader, data.Length, sawEndMarker, Path.GetFileName(damaged));

        // What survives of the journal is newer than "previous", which ends with the state that the journal's
        // compacted part began with.
        commands = Salvage(data, key, out (int CommandNumber, long Length) end);
        if (!sawEndMarker && File.Exists(previous))
        {
            commands.InsertRange(0, Salvage(ReadFile(previous), key, out _));
        }

        return new(commands, false, end.CommandNumber, end.Length, damaged);
    }

    /// <summary>All sound records. When none has our key's hash, the key was lost, and their form must do.</summary>
    private static List<Command> Salvage(byte[] data, byte[] key, out (int CommandNumber, long Length) end)
    {
        var reader = new JournalReader(data, key);
        List<Command> commands = reader.Salvage();
        end = (reader.CommandNumber, reader.ValidLength);
        if (end.CommandNumber > 0)
        {
            return commands;
        }

        commands = new JournalReader(data, key: null).Salvage();
        if (commands.Count > 0)
        {
            Log.Warning(DebugJournal.JournalCategory, "The journal's key was lost; its records are taken unchecked");
            end = (0, -1);
        }

        return commands;
    }

    /// <exception cref="IOException">Another program keeps the file to itself. What can't be read must not be taken for damaged, or it would be replaced.</exception>
    private static byte[] ReadFile(string path)
    {
        byte[] data = [];
        FileSwap.Insist(() =>
        {
            using var file = new FileStream(
                path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
            if (file.Length > 2L * JournalFormat.MAX_LENGTH)
            {
                Log.Error(DebugJournal.JournalCategory, "{0} is too large to be a journal", path);
                return;
            }

            data = new byte[file.Length];
            file.ReadExactly(data);
        });
        return data;
    }
}
