/*
 * Keeps the figures of one journal load in static state and reports what doesn't add up.
 * JournalContent.Load calls ResetStats and, when the journal file is there, SetRead. AddReadKey
 * and WentPastFailurePoint count commands after that. FinishedLoadingJournal needs only SetRead's
 * figures, FinishedReadingCommands the counts as well. The other Log methods report at once, from
 * their arguments alone.
 */
namespace BrakmorTolvin.Core;

/// <summary>Tells the log, and a host that wants to know, what went wrong while the journal was read or compacted.</summary>
public static class DebugJournal
{
    internal static readonly int JournalCategory = ConsoleLog.CreateCategory("Journal");

    private static ACustomExceptionLogging? s_exceptionLogging;
    private static JournalReadEndState s_endState;
    private static string s_lastReadKey = "";
    private static int s_handled;
    private static int s_notHandled;

    /// <summary>How often reading went on behind damage.</summary>
    public static int AfterPotentialFailurePoint { get; private set; }

    /// <summary>The changes read before the damage; all when there is none.</summary>
    public static int PreFailReadCount { get; private set; }

    /// <summary>The changes saved from behind the damage.</summary>
    public static int PostFailReadCount { get; private set; }

    /// <summary>The length of the journal file; -1 when there was none.</summary>
    public static long BytesToReadFromFile { get; private set; } = -1;

    /// <summary>The end of the last record before any damage.</summary>
    public static long BytesThatWereReadFromFile { get; private set; } = -1;

    /// <summary>The file is read whole, so the buffer's figures are the file's.</summary>
    public static long BytesToReadFromBuffer => BytesToReadFromFile;

    /// <inheritdoc cref="BytesToReadFromBuffer"/>
    public static long BytesThatWereReadFromBuffer => BytesThatWereReadFromFile;

    /// <summary>Whether the compacted state at the file's beginning was there to its end.</summary>
    public static bool SawTotalCompactedData { get; private set; }

    /// <summary>Whether the file began with a compacted state.</summary>
    public static bool ContainsFinishedCompacting { get; private set; }

    /// <summary>
    /// Holds for a missing file too: both lengths are still -1 then, so it isn't reported as half
    /// read.
    /// </summary>
    private static bool HasReadAll => BytesThatWereReadFromFile == BytesToReadFromFile;

    private static string Progress
    {
        get
        {
            string read = $"{BytesThatWereReadFromFile}/{BytesToReadFromFile}";
            return $"{read} from journalRead {read} from buffer";
        }
    }

    /// <summary>Has all reports go to the receiver as well, or to none.</summary>
    public static void SetCustomExceptionLogging(ACustomExceptionLogging? receiver) => s_exceptionLogging = receiver;

    /// <summary>
    /// A missing journal file leaves these values as they are, since SetRead isn't called, and they
    /// pass the checks of both Finished methods. The receiver stays set.
    /// </summary>
    public static void ResetStats()
    {
        (AfterPotentialFailurePoint, PreFailReadCount, PostFailReadCount, s_handled, s_notHandled) = (0, 0, 0, 0, 0);
        (BytesToReadFromFile, BytesThatWereReadFromFile) = (-1, -1);
        (SawTotalCompactedData, ContainsFinishedCompacting) = (false, false);
        (s_endState, s_lastReadKey) = (JournalReadEndState.FileNotFound, "");
    }

    /// <summary>
    /// Takes the figures of the reader that stops at the first damage. Salvaging uses readers of
    /// its own, so what it saves doesn't show in these lengths.
    /// </summary>
    internal static void SetRead(JournalReader reader, int length, bool sawMarker, bool sawEndMarker)
    {
        (BytesToReadFromFile, BytesThatWereReadFromFile, s_endState) = (length, reader.ValidLength, reader.EndState);
        (ContainsFinishedCompacting, SawTotalCompactedData) = (sawMarker, sawEndMarker);
    }

    internal static void WentPastFailurePoint() => AfterPotentialFailurePoint++;

    /// <summary>
    /// WentPastFailurePoint has to be called before the first command behind the damage, since its
    /// count picks the counter here. Five commands with one such call after the third give 3 before
    /// and 2 behind.
    /// </summary>
    internal static void AddReadKey(string key, bool isHandled)
    {
        s_lastReadKey = key;
        _ = isHandled ? s_handled++ : s_notHandled++;
        _ = AfterPotentialFailurePoint == 0 ? PreFailReadCount++ : PostFailReadCount++;
    }

    internal static void FinishedLoadingJournal()
    {
        // JournalContent.Load sets the first flag for the marker's key with any value, the second
        // only when the value is true. An end marker thus sets both, and this case is a state that
        // began but never ended.
        if (ContainsFinishedCompacting && !SawTotalCompactedData)
        {
            LogCustomException(CustomExceptionType.LoadCompactedFailed, "Profile contains starting compaction marker, but not ending");
        }

        if (!HasReadAll)
        {
            LogCustomException(CustomExceptionType.ReadCommandsFinishedEarly,
                $"Only read {Progress}{(SawTotalCompactedData ? " did see compaction markers" : " failed to see compaction markers")}");
        }
    }

    internal static void FinishedReadingCommands()
    {
        if (AfterPotentialFailurePoint > 0)
        {
            LogCustomException(CustomExceptionType.WentPastJournalFailurePoint, $"Fail count: {AfterPotentialFailurePoint}"
                + $". Number of commands read count pre/post first failure: {PreFailReadCount}/{PostFailReadCount}");
        }

        // The reader also ends with Success when no record mark is left in the rest of the file,
        // so the lengths must be compared as well. FileNotFound is what ResetStats left.
        if (!HasReadAll || ContainsFinishedCompacting != SawTotalCompactedData
            || s_endState is not (JournalReadEndState.Success or JournalReadEndState.FileNotFound))
        {
            LogCustomException(CustomExceptionType.ReadCommandsEndStateFailure, $"End state journal: {s_endState}Read {Progress}"
                + $"Last read key: {s_lastReadKey}ccount: {s_handled + s_notHandled} Handled: {s_handled} NoHandler: {s_notHandled}"
                + (ContainsFinishedCompacting ? " Has finished compacting key" : " No finished compacting key")
                + DescribeMarkers(SawTotalCompactedData));
        }
    }

    /// <summary>
    /// The figures are still those of a missing file here, which the Finished methods let pass, so
    /// the restoring has to be reported on its own.
    /// </summary>
    internal static void LogJournalLoadedFromPrevious()
    {
        const string MESSAGE = "Journal file was missing, restoring from previous";
        Log.Warning(JournalCategory, MESSAGE);
        LogCustomException(CustomExceptionType.RestoredFromPrevious, MESSAGE);
    }

    /// <summary>
    /// Doesn't call the receiver. The cut leaves the two lengths different, so
    /// FinishedLoadingJournal tells it.
    /// </summary>
    internal static void LogJournalCut(JournalReader reader, int length) => Log.Warning(
        JournalCategory, "The journal's last record was never finished: {0} of {1} bytes are sound", reader.ValidLength, length);

    internal static void LogJournalDamaged(JournalReader reader, int length, bool sawEndMarker, string kept)
    {
        const string MESSAGE = "The journal was damaged ({0}, sound up to byte {1} of {2},{3}): the newest progress"
            + " was restored from it and its siblings, and the damaged file kept as {4}";
        Log.Warning(JournalCategory, MESSAGE, reader.EndState, reader.ValidLength, length, DescribeMarkers(sawEndMarker), kept);
    }

    /// <summary>
    /// The count leaves out the two marker records. When it equals the total, every command was
    /// written and the failure came later, for instance while syncing.
    /// </summary>
    internal static void LogJournalSavingCompactingFailed(string label, int written, int toWrite, Exception e) => LogFailure(
        CustomExceptionType.CompactionFailed,
        $"{label} Writing to backup failed, compaction did not occur{written}/{toWrite}valuesHas exception: {e.Message} {e.StackTrace}");

    internal static void LogJournalSavingCompactingBackupMoveFailure(string label, Exception e) => LogFailure(
        CustomExceptionType.CompactionMovedBackupFailed,
        $"{label} Moving backup failed, the journal stays as it was. Has exception: {e.Message}");

    private static string DescribeMarkers(bool sawBoth) =>
        sawBoth ? " did see both compaction markers" : " failed to see compaction markers.";

    private static void LogFailure(CustomExceptionType type, string info)
    {
        // The text is passed as an argument, so braces in an exception's message aren't taken for
        // placeholders.
        Log.Error(JournalCategory, "{0}", info);
        LogCustomException(type, info);
    }

    /// <summary>
    /// Without a receiver the stack trace isn't even built. It shows the reporting call, not where
    /// an exception was thrown.
    /// </summary>
    private static void LogCustomException(CustomExceptionType type, string info) =>
        s_exceptionLogging?.LogCustomException(type, info, Environment.StackTrace);
}
