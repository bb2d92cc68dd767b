using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>
/// A bounded first-in first-out queue without locks between one producer and one consumer thread. The game itself doesn't use it.
/// </summary>
public sealed class LockFreeRingBuffer<T>
{
    private readonly int m_modMask;
    private readonly T[] m_buffer;
    private PaddedCell m_consumerCursor;
    private PaddedCell m_producerCursor;

    /// <param name="capacity">At least 1; rounded up to a power of two.</param>
    public LockFreeRingBuffer(int capacity)
    {
        m_buffer = new T[BitOperations.RoundUpToPowerOf2((uint)capacity)];
        m_modMask = m_buffer.Length - 1;
    }

    /// <summary>Waits while the buffer is full.</summary>
    public void Enqueue(T item)
    {
        while (!TryEnqueue(item))
        {
            Thread.SpinWait(1);
        }
    }

    public bool TryEnqueue(T item)
    {
        long position = m_producerCursor.Value;
        if (Volatile.Read(ref m_consumerCursor.Value) == position - m_buffer.Length)
        {
            return false;
        }

        m_buffer[position & m_modMask] = item;
        Volatile.Write(ref m_producerCursor.Value, position + 1);
        return true;
    }

    /// <summary>Waits while the buffer is empty.</summary>
    public T Dequeue()
    {
        T? item;
        while (!TryDequeue(out item))
        {
            Thread.SpinWait(1);
        }

        return item;
    }

    public bool TryDequeue([MaybeNullWhen(false)] out T obj)
    {
        long position = m_consumerCursor.Value;
        if (Volatile.Read(ref m_producerCursor.Value) == position)
        {
            obj = default;
            return false;
        }

        ref T slot = ref m_buffer[position & m_modMask];
        obj = slot;
        slot = default!;
        Volatile.Write(ref m_consumerCursor.Value, position + 1);
        return true;
    }

    /// <summary>Drops what was written and not yet read; for the consumer thread.</summary>
    public void Clear()
    {
        while (TryDequeue(out _))
        {
        }
    }
}
