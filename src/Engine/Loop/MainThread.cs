using System.Collections.Concurrent;

namespace BrakmorTolvin.Engine;

/// <summary>Brings continuations of awaited work, from any thread, back to the main thread.</summary>
internal sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> m_posted = new();
    private int m_threadId;

    public bool IsCurrent => Environment.CurrentManagedThreadId == m_threadId;

    public void TakeOver() => m_threadId = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback callback, object? state) => m_posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (!IsCurrent)
        {
            throw new NotSupportedException("Other threads may post to the main thread, never wait for it.");
        }

        callback(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    public void RunPosted()
    {
        // What a callback posts runs in the next frame, so that a chain of them can't hold up this one.
        for (int waiting = m_posted.Count; waiting > 0
            && m_posted.TryDequeue(out (SendOrPostCallback Callback, object? State) item); waiting--)
        {
            try
            {
                item.Callback(item.State);
            }
            catch (Exception exception)
            {
                Faults.Report(exception, "Main thread");
            }
        }
    }

    public void Clear() => m_posted.Clear();
}
