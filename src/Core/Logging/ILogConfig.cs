namespace BrakmorTolvin.Core;

/// <summary>How one category is logged.</summary>
public interface ILogConfig
{
    string CategoryName { get; }

    LogLevel EnabledLogLevels { get; }

    /// <summary>True for a default given in code, which a configuration from the assets replaces.</summary>
    bool PlaceHolder { get; }

    ILogConfig Clone();
}
