namespace BrakmorTolvin.Core;

/// <summary>
/// Keeps objects for reuse on the main thread. Give each element back exactly once: the pool doesn't check.
/// </summary>
public sealed class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    where T : class, new()
{
    private const int InitialRoom = 10;
    private const int MaximumIdle = 10000;

    private readonly Stack<T> m_idle = new(InitialRoom);

    /// <summary>Elements on loan and idle ones, without those from before the last <see cref="Clear"/>.</summary>
    public int CountAll { get; private set; }

    public int CountInactive => m_idle.Count;

    public int CountActive => CountAll - CountInactive;

    public T Get()
    {
        if (!m_idle.TryPop(out T? element))
        {
            element = new T();
            CountAll++;
        }

        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        actionOnRelease?.Invoke(element);
        if (m_idle.Count < MaximumIdle)
        {
            m_idle.Push(element);
        }
        else
        {
            CountAll--;
        }
    }

    public void Clear()
    {
        m_idle.Clear();
        CountAll = 0;
    }
}
