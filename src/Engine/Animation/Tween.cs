using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A change under way that needs no clip: a slide, a fade, a number counting up. Await it to go on when it has ended; it ends
/// early when it is stopped or when the object that it belongs to is destroyed.
/// </summary>
public readonly struct Tween : ICriticalNotifyCompletion
{
    private readonly TweenRun? m_run;
    private readonly int m_ticket;

    private Tween(TweenRun run)
    {
        m_run = run;
        m_ticket = run.Ticket;
    }

    public bool IsRunning => m_run is not null && m_run.Ticket == m_ticket;

    public bool IsCompleted => !IsRunning;

    /// <summary>
    /// Calls <paramref name="apply"/> with the eased progress from 0 to 1, at once and in every frame. All that it needs travels in
    /// <paramref name="state"/>, so that a static function serves and nothing is allocated.
    /// </summary>
    public static Tween Run<TState>(
        EngineObject? owner, TState state, float seconds, Action<TState, float> apply, Func<float, float>? ease = null,
            bool isUnscaled = false)
    {
        if (seconds <= 0)
        {
            apply(state, 1);
            return default;
        }

        apply(state, 0);
        return new Tween(TweenRun<TState>.Start(owner, state, seconds, apply, ease ?? Ease.Smooth, isUnscaled));
    }

    /// <summary>Leaves everything as it is now. Whoever awaits the change goes on.</summary>
    public void Stop()
    {
        if (IsRunning)
        {
            m_run!.End();
        }
    }

    public Tween GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

    public void UnsafeOnCompleted(Action continuation)
    {
        if (IsRunning)
        {
            m_run!.Ended += continuation;
        }
        else
        {
            continuation();
        }
    }
}
