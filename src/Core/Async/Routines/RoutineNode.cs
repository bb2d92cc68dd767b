/*
 * Holds the state of one routine between the scheduler's steps: its enumerator, its links in the
 * scheduler's list and what it waits for. Get hands out a node with one reference, which the
 * scheduler gives back when it takes the node off its list, and a waiting node holds another. The
 * last Release disposes the enumerator, clears the state and returns the node to the pool.
 */
using System.Collections;

namespace BrakmorTolvin.Core;

/// <summary>
/// A running routine of a <see cref="RoutineScheduler"/>. Nodes are used again, so keep a reference while you look at one.
/// </summary>
public sealed class RoutineNode
{
    /// <summary>
    /// Negative, because the scheduler reads values from 0 up as a frame or time to wait for.
    /// </summary>
    internal const int NOT_WAITING = -1;

    private static readonly ObjectPool<RoutineNode> s_objectPool = new(null, null);

    private RoutineNode? m_waitForRoutine;
    private int m_refCount = 1;

    public bool Finished { get; internal set; }

    /// <summary>The routine was stopped from outside.</summary>
    public bool Interrupted { get; internal set; }

    internal RoutineNode? ListPrevious { get; set; }

    internal RoutineNode? ListNext { get; set; }

    internal IEnumerator? Fiber { get; private set; }

    internal int WaitForFrame { get; set; } = NOT_WAITING;

    internal float WaitForTime { get; set; } = NOT_WAITING;

    internal Action? Callback { get; set; }

    internal RoutineNode? WaitForRoutine
    {
        get => m_waitForRoutine;
        set
        {
            RoutineNode? before = m_waitForRoutine;
            m_waitForRoutine = null;
            before?.Release();
            // No reference is taken, as that node is already back in the pool; 1 makes the waiter
            // due at an update whose frame is 1 or later.
            if (value is { m_refCount: 0 })
            {
                // It has ended within its first step.
                WaitForFrame = 1;
                return;
            }

            value?.AddReference();
            m_waitForRoutine = value;
        }
    }

    public static RoutineNode Get(IEnumerator fiber)
    {
        RoutineNode node = s_objectPool.Get();
        node.Fiber = fiber;
        node.m_refCount = 1;
        return node;
    }

    public void AddReference() => m_refCount++;

    public void Release()
    {
        m_refCount--;
        if (m_refCount != 0)
        {
            return;
        }

        (Fiber as IDisposable)?.Dispose();
        ListPrevious = null;
        ListNext = null;
        Fiber = null;
        Callback = null;
        Finished = false;
        Interrupted = false;
        // The setter also gives back the reference to the awaited node, which may release that one
        // in turn.
        WaitForRoutine = null;
        WaitForFrame = NOT_WAITING;
        WaitForTime = NOT_WAITING;
        s_objectPool.Release(this);
    }
}
