namespace BrakmorTolvin.Core;

/// <summary>How serious a message is. A message carries one level, a logger enables any combination.</summary>
[Flags]
public enum LogLevel
{
    None = 0,
    Verbose = 1,
    Info = 2,
    Warning = 4,
    Error = 8,
    Exception = 16,
    NoVerbose = Info | Warning | Error | Exception,
    All = Verbose | NoVerbose,
}
