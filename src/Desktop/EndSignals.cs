using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Turns the system's wish that the program ends into an orderly end by the main loop. If that takes too long, the process
/// ends all the same.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5);

    private readonly PosixSignalRegistration[] m_signals;
    private Timer? m_last;

    public EndSignals() => m_signals =
    [
        PosixSignalRegistration.Create(PosixSignal.SIGTERM, Take),
        PosixSignalRegistration.Create(PosixSignal.SIGINT, Take),
        PosixSignalRegistration.Create(PosixSignal.SIGHUP, Take),
    ];

    public bool IsEndWanted { get; private set; }

    public void End() => IsEndWanted = true;

    /// <summary>Begins to count the time that the end may take.</summary>
    public void StartCountdown() => m_last ??= new Timer(static _ => Environment.Exit(1), null, s_patience, Timeout.InfiniteTimeSpan);

    public void Dispose()
    {
        foreach (PosixSignalRegistration signal in m_signals)
        {
            signal.Dispose();
        }

        m_last?.Dispose();
    }

    private void Take(PosixSignalContext context)
    {
        context.Cancel = true;
        IsEndWanted = true;
        StartCountdown();
    }
}
