using Microsoft.Extensions.Time.Testing;

namespace BrakmorTolvin.Tests;

/// <summary>Runs the engine without a window, on a clock that the test turns.</summary>
public abstract class EngineTest : IDisposable
{
    private readonly SynchronizationContext? m_mainThread;

    protected EngineTest()
    {
        Time.Clock = Clock;
        Faults.Handler = (exception, _) => Errors.Add(exception);
        MainLoop.Start();
        m_mainThread = SynchronizationContext.Current;
    }

    protected FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero));

    protected List<Exception> Errors { get; } = [];

    public virtual void Dispose()
    {
        MainLoop.Stop();
        Faults.Handler = null;
        Time.Clock = TimeProvider.System;
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The test runner has put its own context in the way since the constructor ran, and waits for ever for what is started in that. Only
    /// after this does what a test starts go on in frames.
    /// </summary>
    protected void TakeThread() => SynchronizationContext.SetSynchronizationContext(m_mainThread);

    protected void RunFrame(double seconds = 1 / 64.0)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        MainLoop.RunFrame();
        MainLoop.EndFrame();
    }

    protected void RunFrames(int count, double seconds = 1 / 64.0)
    {
        for (int frame = 0; frame < count; frame++)
        {
            RunFrame(seconds);
        }
    }
}
