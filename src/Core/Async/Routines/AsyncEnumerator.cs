using System.Collections;

namespace BrakmorTolvin.Core;

/// <summary>An operation that is complete when a routine has ended.</summary>
public sealed class AsyncEnumerator : AsyncOperation
{
    private IEnumerator? m_enumerator;

    public void SetEnumerator(IEnumerator routine) => m_enumerator = routine;

    protected override IEnumerator Wait()
    {
        yield return m_enumerator;
        Complete();
    }
}

/// <summary>Runs a routine, once it is set, and then waits for the result that somebody gives.</summary>
public sealed class AsyncEnumerator<T> : AsyncOperation<T>
{
    private IEnumerator? m_enumerator;

    public void SetEnumerator(IEnumerator routine) => m_enumerator = routine;

    protected override IEnumerator Wait()
    {
        while (m_enumerator is null)
        {
            yield return null;
        }

        yield return m_enumerator;
        if (!IsComplete)
        {
            yield return base.Wait();
        }
    }
}
