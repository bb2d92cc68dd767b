using BrakmorTolvin.Engine;
using Microsoft.Win32.SafeHandles;

namespace BrakmorTolvin.Core;

/// <summary>
/// The journal store's files. Every change is handed to the operating system at once, in the caller's thread; a
/// compaction, which writes the whole state anew and then takes the journal's place, runs in the background. The
/// journal is whole at any moment, so the process may end wherever it likes.
/// </summary>
internal sealed class Journal
{
    /// <summary>Set to false at the start of a compacted state and to true at its end.</summary>
    public const string JournalFinishedCompaction = "JournalWasCompactedKey";

    /// <summary>Two dozen purchases. A journal that went on growing could fill a small disk, where no compacted one fits beside it.</summary>
    private const long MAX_GROWTH = 1 << 19;

    private readonly string m_path;
    private readonly string m_backup;
    private readonly string m_previous;
    private readonly byte[] m_key;
    private readonly Lock m_gate = new();

    private JournalWriter? m_writer;
    private int m_commandNumber;
    private long m_length;
    private long m_longFrom = MAX_GROWTH;

    // The changes since the running compaction took its state; null when none runs.
    private List<Command>? m_sinceCompaction;
    private Task m_compaction = Task.CompletedTask;
    private volatile bool m_isBehind;

    // Whether the file alone holds all that was ever saved, so that its predecessor can be spared.
    private bool m_isWhole;
    private bool m_isAbandoned;

    public Journal(string path, byte[] key)
    {
        m_path = path;
        m_backup = path + "backup";
        m_previous = path + "previous";
        m_key = key;
    }

    /// <summary>Whether the file lacks a change because a write failed. The next compaction makes it good.</summary>
    public bool IsBehind => m_isBehind;

    public JournalContent Load()
    {
        MoveFolderAside();
        return JournalContent.Load(m_path, m_previous, m_key);
    }

    /// <summary>Opens the journal for appending to what was loaded from it, and compacts it.</summary>
    public void Open(JournalContent content, IEnumerable<KeyValue> entries)
    {
        m_commandNumber = content.CommandNumber;
        m_length = content.Length;
        m_isWhole = content.IsWhole;
        if (content.IsWhole)
        {
            OpenWriter();
            Compact(entries, "During Init");
            return;
        }

        // The file can't be built upon, so its successor must stand before the first change.
        if (!WriteCompacted(ToState(entries), "During Init", content.Damaged ?? m_previous))
        {
            m_isBehind = true;
            if (m_length >= 0 && (content.Damaged is null || TryCopy(content.Damaged)))
            {
                OpenWriter();
            }
        }

        DamagedFiles.Prune(m_path);
    }

    public void AddCommand(string name, string key, ReadOnlySpan<Value> arguments)
    {
        lock (m_gate)
        {
            m_sinceCompaction?.Add(new Command(name, key, arguments.ToArray()));
            try
            {
                m_writer?.Write(name, key, arguments);
            }
            catch (Exception e) when (SafeFile.IsFileError(e))
            {
                ReportBehind(e);
            }
        }
    }

    /// <summary>Starts a compaction; one that already runs takes in every change made until it ends.</summary>
    public void Compact(IEnumerable<KeyValue> entries, string label)
    {
        lock (m_gate)
        {
            if (m_sinceCompaction is not null)
            {
                return;
            }

            m_sinceCompaction = [];

            // Should it fail, the next one doesn't follow at once.
            m_longFrom = (m_writer?.Length ?? m_length) + MAX_GROWTH;
        }

        List<Command> state = ToState(entries);
        m_compaction = m_compaction.ContinueWith(
            _ => WriteCompacted(state, label, m_previous), TaskScheduler.Default);
    }

    /// <summary>Compacts a journal that has become long. Who changes it faster than that waits for the last compaction.</summary>
    public void CompactWhenLong(IEnumerable<KeyValue> entries)
    {
        if (m_writer is { } writer && writer.Length > Volatile.Read(ref m_longFrom))
        {
            m_compaction.Wait();
            Compact(entries, "Long");
        }
    }

    /// <summary>Waits until everything is on the storage device, and closes the file.</summary>
    public void Close()
    {
        m_compaction.Wait();
        try
        {
            m_writer?.Sync();
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            ReportBehind(e);
        }

        CloseWriter();
    }

    /// <summary>Stops as a killed process would: a running compaction no longer takes the journal's place.</summary>
    public void Abandon()
    {
        lock (m_gate)
        {
            m_isAbandoned = true;
            CloseWriter();
        }

        m_compaction.Wait();
    }

    private static List<Command> ToState(IEnumerable<KeyValue> entries) =>
        [.. entries.Select(e => e.ToCommand())];

    private bool WriteCompacted(List<Command> state, string label, string kept)
    {
        state.Sort((x, y) => KeyOrder.Compare(x.Key, y.Key));
        if (!TryReplace(state, label, kept))
        {
            return false;
        }

        try
        {
            // Syncs the changes that came last, and on common file systems the file's new name.
            SafeFile.Sync(m_path);
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            ReportBehind(e);
        }

        return true;
    }

    private bool TryReplace(List<Command> state, string label, string kept)
    {
        int written = 0;
        try
        {
            JournalWriter writer;
            try
            {
                writer = WriteState(state, ref written);
            }
            catch (IOException e) when (m_isWhole && SafeFile.IsDiskFull(e) && File.Exists(m_previous))
            {
                // The old changes in both files can take many times the room that the state needs. New ones wait, or
                // they would take what becomes free.
                lock (m_gate)
                {
                    File.Delete(m_previous);
                    return TryTakePlace(WriteState(state, ref written), label, kept);
                }
            }

            return TryTakePlace(writer, label, kept);
        }
        catch (Exception e)
        {
            lock (m_gate)
            {
                m_sinceCompaction = null;
            }

            DebugJournal.LogJournalSavingCompactingFailed(label, written, state.Count, e);
            DeleteBackup();
            return false;
        }
    }

    private JournalWriter WriteState(List<Command> state, ref int written)
    {
        written = 0;
        var writer = JournalWriter.Create(m_backup, m_key);
        try
        {
            writer.Write(Command.Single.Set, JournalFinishedCompaction, [false]);
            foreach (Command command in state)
            {
                writer.Write(command.Name, command.Key, command.Arguments);
                written++;
            }

            writer.Write(Command.Single.Set, JournalFinishedCompaction, [true]);
            writer.Sync();
            return writer;
        }
        catch
        {
            writer.Dispose();
            throw;
        }
    }

    /// <summary>Puts the compacted file, with the changes made in the meantime, in the journal's place.</summary>
    private bool TryTakePlace(JournalWriter compacted, string label, string kept)
    {
        // Deleting the old "previous" takes milliseconds, which a change made meanwhile would have to wait.
        using SafeFileHandle? replaced = SafeFile.HoldContent(kept);
        lock (m_gate)
        {
            using JournalWriter _ = compacted;
            List<Command> sinceCompaction = m_sinceCompaction ?? [];
            m_sinceCompaction = null;
            if (m_isAbandoned)
            {
                return false;
            }

            bool wasOpen = m_writer is not null;
            try
            {
                foreach (Command command in sinceCompaction)
                {
                    compacted.Write(command.Name, command.Key, command.Arguments);
                }

                compacted.Dispose();
                CloseWriter();
                SafeFile.Replace(m_backup, m_path, kept);
            }
            catch (Exception e)
            {
                DebugJournal.LogJournalSavingCompactingBackupMoveFailure(label, e);
                DeleteBackup();
                if (wasOpen && m_writer is null)
                {
                    OpenWriter();
                }

                return false;
            }

            m_commandNumber = compacted.CommandNumber;
            m_length = compacted.Length;
            m_longFrom = m_length + MAX_GROWTH;
            m_isWhole = true;
            m_isBehind = false;
            OpenWriter();
            return true;
        }
    }

    private void OpenWriter()
    {
        try
        {
            m_writer = JournalWriter.Append(m_path, m_key, m_commandNumber, m_length);
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            ReportBehind(e);
        }
    }

    private void CloseWriter()
    {
        if (m_writer is null)
        {
            return;
        }

        m_commandNumber = m_writer.CommandNumber;
        m_length = m_writer.Length;
        m_writer.Dispose();
        m_writer = null;
    }

    private void ReportBehind(Exception e)
    {
        lock (m_gate)
        {
            if (!m_isBehind)
            {
                m_isBehind = true;
                Log.Error(DebugJournal.JournalCategory, "Progress can't be saved for now: {0}", e.Message);
            }
        }
    }

    private void DeleteBackup()
    {
        try
        {
            File.Delete(m_backup);
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Info(DebugJournal.JournalCategory, "{0} stays: {1}", m_backup, e.Message);
        }
    }

    /// <summary>No file can take the place of a folder.</summary>
    private void MoveFolderAside()
    {
        try
        {
            if (Directory.Exists(m_path))
            {
                Directory.Move(m_path, DamagedFiles.NameFor(m_path));
            }
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Error(DebugJournal.JournalCategory, "The folder {0} is in the journal's place: {1}", m_path, e.Message);
        }
    }

    private bool TryCopy(string damaged)
    {
        try
        {
            File.Copy(m_path, damaged);
            return true;
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Error(DebugJournal.JournalCategory, "The damaged journal can't be copied: {0}", e.Message);
            return false;
        }
    }
}
