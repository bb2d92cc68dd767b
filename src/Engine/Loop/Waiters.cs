namespace BrakmorTolvin.Engine;

/// <summary>Tasks that wait for a moment of the main loop, looked at once a frame in the order in which they began to wait.</summary>
internal sealed class Waiters
{
    private readonly List<Waiter> m_waiting = [];

    public static Waiters Frame { get; } = new();

    public static Waiters EndOfFrame { get; } = new();

    public static void Clear()
    {
        Frame.m_waiting.Clear();
        EndOfFrame.m_waiting.Clear();
    }

    public Task Add(Func<bool> isDue, CancellationToken cancellation)
    {
        var waiter = new Waiter(isDue, cancellation);
        m_waiting.Add(waiter);
        return waiter.Task;
    }

    public void Run()
    {
        // Waits that begin now are first looked at in the next frame.
        int count = m_waiting.Count;
        int kept = 0;
        for (int index = 0; index < count && index < m_waiting.Count; index++)
        {
            Waiter waiter = m_waiting[index];
            if (!waiter.TryEnd())
            {
                m_waiting[kept++] = waiter;
            }
        }

        if (kept < count && m_waiting.Count >= count)
        {
            m_waiting.RemoveRange(kept, count - kept);
        }
    }

    private sealed class Waiter(Func<bool> isDue, CancellationToken cancellation) : TaskCompletionSource
    {
        public bool TryEnd()
        {
            if (cancellation.IsCancellationRequested)
            {
                SetCanceled(cancellation);
                return true;
            }

            try
            {
                if (!isDue())
                {
                    return false;
                }
            }
            catch (Exception exception)
            {
                SetException(exception);
                return true;
            }

            SetResult();
            return true;
        }
    }
}
