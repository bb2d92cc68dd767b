namespace BrakmorTolvin.Core;

/// <summary>Lends empty lists to any thread and keeps a bounded number of idle ones.</summary>
public sealed class ConcurrentListPool<T>(int capacity)
{
    private readonly ConcurrentRingBuffer<List<T>> m_pool = new(capacity);

    public List<T> Get() => m_pool.TryDequeue(out List<T>? list) ? list : [];

    public void Release(List<T> toRelease)
    {
        toRelease.Clear();
        m_pool.TryEnqueue(toRelease);
    }
}
