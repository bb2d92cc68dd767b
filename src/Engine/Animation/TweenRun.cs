/*
 * Advances the tweens under way once per frame and uses finished runs again. Start lists a run,
 * RunAll steps the listed ones, Step passes the eased progress to Apply, and End wakes whoever
 * waits. An ended run stays listed until RunAll's second pass removes it and hands it to Recycle.
 * The shared lists have no locks, so calls must not overlap between threads.
 */
namespace BrakmorTolvin.Engine;

/// <summary>The working part of a <see cref="Tween"/>. It is used again for later ones, told apart by their tickets.</summary>
internal abstract class TweenRun
{
    private static readonly List<TweenRun> s_running = [];

    private EngineObject? m_owner;
    private Func<float, float> m_ease = null!;
    private float m_seconds;
    private float m_elapsed;
    private int m_startFrame;
    private bool m_isUnscaled;
    private bool m_isRunning;

    public event Action? Ended;

    public int Ticket { get; private set; }

    public static void RunAll()
    {
        // Tweens that begin now have their first step in the next frame.
        int count = s_running.Count;
        // The second bound matters when a callback calls Clear and the list shrinks during the
        // pass.
        for (int index = 0; index < count && index < s_running.Count; index++)
        {
            s_running[index].Step();
        }

        // Going backwards, RemoveAt shifts only entries already visited. Recycling waits until
        // here so that a run can't be started anew while its old entry is still listed.
        for (int index = s_running.Count - 1; index >= 0; index--)
        {
            TweenRun run = s_running[index];
            if (!run.m_isRunning)
            {
                s_running.RemoveAt(index);
                run.Recycle();
            }
        }
    }

    public static void Clear() => s_running.Clear();

    /// <summary>The tween is over for its users; the run is free for another one after the frame's steps.</summary>
    public void End()
    {
        // The ticket changes before the continuations run, so they already see the old Tween as
        // completed.
        Ticket++;
        m_isRunning = false;
        m_owner = null;
        Action? ended = Ended;
        Ended = null;
        try
        {
            ended?.Invoke();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Tween");
        }
    }

    protected void Start(EngineObject? owner, float seconds, Func<float, float> ease, bool isUnscaled)
    {
        m_isRunning = true;
        m_owner = owner;
        m_seconds = seconds;
        m_ease = ease;
        m_isUnscaled = isUnscaled;
        m_elapsed = 0;
        m_startFrame = Time.FrameCount;
        s_running.Add(this);
    }

    protected abstract void Apply(float progress);

    protected abstract void Recycle();

    private void Step()
    {
        if (!m_isRunning || m_startFrame == Time.FrameCount)
        {
            return;
        }

        if (m_owner is { IsDestroyed: true })
        {
            End();
            return;
        }

        m_elapsed += m_isUnscaled ? Time.UnscaledDelta : Time.Delta;
        // Apply may stop its own tween, which raises the ticket; the comparison below then keeps
        // End from running twice.
        int ticket = Ticket;
        try
        {
            // The last step bypasses the easing and passes exactly 1: with 0.5 seconds, 0.48
            // elapsed and a delta of 0.03 give 0.51.
            Apply(m_elapsed >= m_seconds ? 1 : m_ease(m_elapsed / m_seconds));
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Tween");
            // Counts as finished, so a failing tween ends now instead of failing again each frame.
            m_elapsed = m_seconds;
        }

        if (m_elapsed >= m_seconds && ticket == Ticket)
        {
            End();
        }
    }
}

internal sealed class TweenRun<TState> : TweenRun
{
    /// <summary>
    /// Each TState has its own stack, so a spare run always fits the state.
    /// </summary>
    private static readonly Stack<TweenRun<TState>> s_spare = [];

    private TState m_state = default!;
    private Action<TState, float> m_apply = null!;

    public static TweenRun Start(
        EngineObject? owner, TState state, float seconds, Action<TState, float> apply, Func<float, float> ease, bool isUnscaled)
    {
        TweenRun<TState> run = s_spare.TryPop(out TweenRun<TState>? spare) ? spare : new TweenRun<TState>();
        run.m_state = state;
        run.m_apply = apply;
        run.Start(owner, seconds, ease, isUnscaled);
        return run;
    }

    protected override void Apply(float progress) => m_apply(m_state, progress);

    protected override void Recycle()
    {
        // A waiting spare must not keep the old state's objects alive.
        m_state = default!;
        s_spare.Push(this);
    }
}
