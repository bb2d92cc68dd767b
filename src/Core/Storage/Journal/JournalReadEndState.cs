namespace BrakmorTolvin.Core;

/// <summary>Why reading a journal stopped. <see cref="Unknown"/>: in the middle of a record.</summary>
internal enum JournalReadEndState
{
    Unknown = 0,
    Success = 1,
    WrongVersion = 2,
    FileNotFound = 3,
    FailedAtMarker = 4,
    FailedHashMarker = 5,
    FailedNewLineMarker = 6,
    FailedInvalidHash = 7,
    EndBreak = 8,
}
