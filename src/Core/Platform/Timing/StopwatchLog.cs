using System.Diagnostics;

namespace BrakmorTolvin.Core;

/// <summary>Logs how long the block took in which it stands.</summary>
public sealed class StopwatchLog(string name, int logID) : IDisposable
{
    private readonly Stopwatch m_stopwatch = Stopwatch.StartNew();

    public StopwatchLog(string name)
        : this(name, LogID.CORE)
    {
    }

    public void Dispose()
    {
        m_stopwatch.Stop();
        Log.Verbose(logID, "{0} took {1}s", name, m_stopwatch.Elapsed.TotalSeconds);
    }
}
