using System.Collections;

namespace BrakmorTolvin.Core;

/// <summary>A routine that goes on until someone, on any thread, completes it. The game itself doesn't use it.</summary>
public class AsyncOperation : IEnumerator
{
    private readonly IEnumerator m_runner;
    private bool m_isComplete;

    public AsyncOperation() => m_runner = Wait();

    public bool IsComplete => m_isComplete;

    public virtual object? Current => m_runner.Current;

    public virtual bool MoveNext() => m_runner.MoveNext();

    public virtual void Reset()
    {
    }

    public AsyncOperation Complete()
    {
        // All that was done before has to be seen by whoever sees the flag.
        Interlocked.MemoryBarrier();
        m_isComplete = true;
        return this;
    }

    protected virtual IEnumerator Wait()
    {
        while (!m_isComplete)
        {
            yield return null;
        }
    }
}

/// <summary>An operation with a result.</summary>
public class AsyncOperation<T> : AsyncOperation
{
    private T? m_data;

    public T? Data => m_data;

    public virtual AsyncOperation<T> CompleteWithData(T data)
    {
        m_data = data;
        Complete();
        return this;
    }
}
