namespace BrakmorTolvin.Core;

/// <summary>The silent logger of every category that was never registered.</summary>
public sealed class EmptyLogger : ILogger
{
    public void Initialize(ILogConfig config)
    {
    }

    public bool CanLog(LogLevel level) => false;

    public void Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args)
    {
    }
}
