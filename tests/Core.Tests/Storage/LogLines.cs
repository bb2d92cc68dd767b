/*
 * Collects warnings and errors, formatted with their arguments, in one static list that Take
 * empties as it reads, so a test sees only what was logged since the last Take or Clear.
 */
namespace BrakmorTolvin.Core.Tests;

/// <summary>Keeps what the stores say at level Warning and above.</summary>
internal sealed class LogLines : ILogger
{
    private static readonly List<string> s_lines = [];

    /// <summary>
    /// Runs at the first use of the class, so lines logged before that are not kept. One instance
    /// listens per category, and all of them fill the same list.
    /// </summary>
    static LogLines()
    {
        foreach (int category in (int[])[DebugJournal.JournalCategory, LogID.KVS])
        {
            Log.AddLogger(new LogLines(), new ConsoleLogConfig(), category);
        }
    }

    public static string[] Take()
    {
        lock (s_lines)
        {
            string[] lines = [.. s_lines];
            s_lines.Clear();
            return lines;
        }
    }

    public static void Clear() => Take();

    public void Initialize(ILogConfig config)
    {
    }

    public bool CanLog(LogLevel level) => level >= LogLevel.Warning;

    void ILogger.Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args)
    {
        lock (s_lines)
        {
            s_lines.Add(string.Format(null, message, args));
        }
    }
}
