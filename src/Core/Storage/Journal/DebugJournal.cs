namespace BrakmorTolvin.Core;

/// <summary>Writes to the log what went wrong while the journal was read or compacted.</summary>
internal static class DebugJournal
{
    public static readonly int JournalCategory = ConsoleLog.CreateCategory("Journal");

    public static void LogJournalLoadedFromPrevious() =>
        Log.Warning(JournalCategory, "Journal file was missing, restoring from previous");

    public static void LogJournalDamaged(JournalReader reader, int length, bool sawEndMarker, string kept)
    {
        const string MESSAGE = "The journal was damaged ({0}, sound up to byte {1} of {2}, {3}): the newest progress"
            + " was restored from it and its siblings, and the damaged file kept as {4}";
        string markers = sawEndMarker ? "did see both compaction markers" : "failed to see compaction markers.";
        Log.Warning(JournalCategory, MESSAGE, reader.EndState, reader.ValidLength, length, markers, kept);
    }

    public static void LogJournalSavingCompactingFailed(string label, int written, int toWrite, Exception e)
    {
        const string MESSAGE =
            "{0} Writing to backup failed, compaction did not occur{1}/{2}valuesHas exception: {3} {4}";
        Log.Error(JournalCategory, MESSAGE, label, written, toWrite, e.Message, e.StackTrace);
    }

    public static void LogJournalSavingCompactingBackupMoveFailure(string label, Exception e) => Log.Error(
        JournalCategory, "{0} Moving backup failed, the journal stays as it was. Has exception: {1}", label, e.Message);
}
