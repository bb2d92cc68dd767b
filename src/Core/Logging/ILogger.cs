namespace BrakmorTolvin.Core;

/// <summary>Takes the messages of a category.</summary>
public interface ILogger
{
    void Initialize(ILogConfig config);

    bool CanLog(LogLevel level);

    /// <summary>
    /// Writes a message. Without arguments the text is taken as it is, with arguments it is a composite format.
    /// </summary>
    void Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args);
}
