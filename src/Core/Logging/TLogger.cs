namespace BrakmorTolvin.Core;

/// <summary>Base of the loggers that are set up by a configuration of their own class.</summary>
public abstract class TLogger<T> : ILogger
    where T : class, ILogConfig
{
    private T? m_config;

    public T Config => m_config ?? throw new InvalidOperationException("The logger has no configuration yet.");

    public virtual void Initialize(ILogConfig config) => m_config = (T)config;

    public bool CanLog(LogLevel level) => (level & Config.EnabledLogLevels) != 0;

    public abstract void Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args);
}
