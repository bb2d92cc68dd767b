namespace BrakmorTolvin.Core;

/// <summary>How this build logs its categories, where that differs from the defaults in code.</summary>
public sealed class LogConfigCollection : DataAsset
{
    public LogLevel m_defaultLogLevel = LogLevel.NoVerbose;
    public List<ConsoleLogConfig> m_allConfigs = [];

    public LogLevel DefaultLogLevel => m_defaultLogLevel;

    public IReadOnlyList<ConsoleLogConfig> AllConfigs => m_allConfigs;
}
