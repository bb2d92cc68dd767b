using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>
/// A bounded first-in first-out queue without locks for any number of producer and consumer threads. The game itself doesn't use it.
/// </summary>
public sealed class ConcurrentRingBuffer<T>
{
    private readonly int m_modMask;
    private readonly Node[] m_buffer;
    private PaddedCell m_head;
    private PaddedCell m_tail;

    /// <param name="capacity">At least 1; rounded up to a power of two.</param>
    public ConcurrentRingBuffer(int capacity)
    {
        m_buffer = new Node[BitOperations.RoundUpToPowerOf2((uint)capacity)];
        m_modMask = m_buffer.Length - 1;
        for (int i = 0; i < m_buffer.Length; i++)
        {
            m_buffer[i].Head.Value = -1;
            m_buffer[i].Tail.Value = i;
        }
    }

    /// <summary>Waits while the buffer is full.</summary>
    public void Enqueue(T item)
    {
        while (!TryEnqueue(item))
        {
            Thread.SpinWait(1);
        }
    }

    /// <summary>False when the buffer is full, or when another thread just took the place.</summary>
    public bool TryEnqueue(T item)
    {
        while (true)
        {
            long position = Volatile.Read(ref m_tail.Value);
            ref Node node = ref m_buffer[position & m_modMask];
            if (Volatile.Read(ref node.Tail.Value) != position)
            {
                return false;
            }

            if (Interlocked.CompareExchange(ref m_tail.Value, position + 1, position) == position)
            {
                node.Data = item;
                Volatile.Write(ref node.Head.Value, position);
                return true;
            }
        }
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

    /// <summary>False when the buffer is empty, or when another thread just took the item.</summary>
    public bool TryDequeue([MaybeNullWhen(false)] out T item)
    {
        while (true)
        {
            long position = Volatile.Read(ref m_head.Value);
            ref Node node = ref m_buffer[position & m_modMask];
            if (Volatile.Read(ref node.Head.Value) != position)
            {
                item = default;
                return false;
            }

            if (Interlocked.CompareExchange(ref m_head.Value, position + 1, position) == position)
            {
                item = node.Data;
                node.Data = default!;
                Volatile.Write(ref node.Tail.Value, position + m_buffer.Length);
                return true;
            }
        }
    }

    /// <summary>Free for writing the position in <c>Tail</c>, filled for reading the one in <c>Head</c>.</summary>
    private struct Node
    {
        public PaddedCell Head;
        public PaddedCell Tail;
        public T Data;
    }
}
