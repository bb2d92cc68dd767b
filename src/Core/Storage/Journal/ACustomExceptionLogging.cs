namespace BrakmorTolvin.Core;

/// <summary>
/// Hears what was suspicious about the journal when it was read or compacted. A host gives one to
/// <see cref="DebugJournal.SetCustomExceptionLogging"/>. The game itself doesn't use it.
/// </summary>
public abstract class ACustomExceptionLogging
{
    /// <param name="stackTrace">That of the place which reports.</param>
    public abstract void LogCustomException(CustomExceptionType type, string info, string stackTrace);
}

/// <summary>What was suspicious about the journal.</summary>
public enum CustomExceptionType
{
    LoadCompactedFailed = 0,
    WentPastJournalFailurePoint = 1,
    CompactionMovedBackupFailed = 2,
    CompactionFailed = 3,
    ReadCommandsFinishedEarly = 4,
    RestoredFromPrevious = 5,
    ReadCommandsEndStateFailure = 6,
}
