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
    /// <summary>The first command that stood behind damage; -1 when there is no damage.</summary>
    public int FailurePoint { get; private init; } = -1;

    /// <exception cref="IOException">A file is there and can't be read now. It must not be taken for damaged or missing.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public static JournalContent Load(string path, string previous, byte[] key)
    {
        DebugJournal.ResetStats();
        if (SafeFile.Read(path) is not { } data)
        {
            if (SafeFile.Read(previous) is not { } left)
            {
                return new([], false, 0, 0, null);
            }

            DebugJournal.LogJournalLoadedFromPrevious();
            return new(Salvage(left, key, out _), false, 0, 0, null);
        }

        var reader = new JournalReader(data, key);
        List<Command> commands = reader.ReadCommands();
        bool sawMarker = commands.Exists(static command => command.Key == Journal.JournalFinishedCompaction);
        bool sawEndMarker = commands.Exists(
            static command => command is { Key: Journal.JournalFinishedCompaction, Arguments: [{ Data: true }] });
        DebugJournal.SetRead(reader, data.Length, sawMarker, sawEndMarker);
        if (sawEndMarker && !reader.IsDamaged)
        {
            return new(commands, true, reader.CommandNumber, reader.ValidLength, null);
        }

        List<Command> survivors = Salvage(data, key, out (int CommandNumber, long Length) end);
        if (sawEndMarker && reader.IsCut && survivors.Count == commands.Count)
        {
            DebugJournal.LogJournalCut(reader, data.Length);
            return new(commands, true, reader.CommandNumber, reader.ValidLength, null);
        }

        int failurePoint = commands.Count;
        string damaged = DamagedFiles.NameFor(path);
        DebugJournal.LogJournalDamaged(reader, data.Length, sawEndMarker, Path.GetFileName(damaged));

        // What survives of the journal is newer than "previous", which ends with the state that the journal's
        // compacted part began with.
        if (!sawEndMarker && SafeFile.Read(previous) is { } older)
        {
            List<Command> before = Salvage(older, key, out _);
            survivors.InsertRange(0, before);
            failurePoint += before.Count;
        }

        return new(survivors, false, end.CommandNumber, end.Length, damaged) { FailurePoint = failurePoint };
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
}
