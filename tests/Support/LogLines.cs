/*
 * Gathers messages of six log categories in one static list, which Take hands over and empties.
 * The static constructor hooks in at the first use of the class, so earlier lines are missed.
 */
namespace BrakmorTolvin.Tests;

/// <summary>Keeps the warnings and errors of the game's log, and the console quiet.</summary>
public sealed class LogLines : ILogger
{
    private static readonly ConsoleLogConfig s_silence = new("", false, LogLevel.None, false, true);
    private static readonly List<string> s_lines = [];

    static LogLines()
    {
        foreach (int category in (int[])[GameLog.GAME_DATA, GameLog.GAME_LOADER, GameLog.SAVE_DATA, GameLog.ECONOMY,
            GameLog.SOCIAL_PLATFORM, GameLog.ADVERTISING])
        {
            Array.ForEach(Log.LoggersOf(category), static logger => logger.Initialize(s_silence));
            // The empty Initialize ignores the silent config, so CanLog still accepts warnings.
            Log.AddLogger(new LogLines(), s_silence, category);
        }
    }

    /// <summary>The lines since the last call.</summary>
    public static string[] Take()
    {
        string[] lines = [.. s_lines];
        s_lines.Clear();
        return lines;
    }

    public void Initialize(ILogConfig config) { }

    public bool CanLog(LogLevel level) => level >= LogLevel.Warning;

    /// <summary>
    /// Without arguments the message stays unformatted, as string.Format would throw on a lone
    /// brace.
    /// </summary>
    void ILogger.Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args) =>
        s_lines.Add(args.IsEmpty ? message : string.Format(null, message, args));
}
