using System.Collections;

namespace BrakmorTolvin.Core;

/// <summary>
/// Runs routines on the frames and the time that its owner gives it. A routine waits for what it yields: null for one frame, a whole number
/// of frames, a float of seconds, or another routine. The game itself doesn't use it: it waits with tasks.
/// </summary>
public sealed class RoutineScheduler
{
    private RoutineNode? m_first;
    private int m_currentFrame;
    private float m_currentTime;

    public bool HasRoutines => m_first is not null;

    /// <summary>Runs the routine's first step at once.</summary>
    /// <param name="callback">Called when the routine ends by itself.</param>
    public RoutineNode? StartRoutine(IEnumerator? fiber, Action? callback = null)
    {
        if (fiber is null)
        {
            return null;
        }

        var node = RoutineNode.Get(fiber);
        node.Callback = callback;
        node.ListNext = m_first;
        if (m_first is not null)
        {
            m_first.ListPrevious = node;
        }

        m_first = node;
        UpdateRoutine(node);
        return node;
    }

    /// <summary>Stops the routine and the one that it waits for.</summary>
    public void StopRoutine(RoutineNode node)
    {
        if (node.Fiber is null || node.Finished || node.Interrupted)
        {
            return;
        }

        if (node.WaitForRoutine is { } inner)
        {
            StopRoutine(inner);
        }

        node.Interrupted = true;
        Remove(node);
    }

    public void StopAllRoutines()
    {
        while (m_first is { } node)
        {
            node.Interrupted = true;
            Remove(node);
        }
    }

    public void UpdateAllRoutines(int frame, float time)
    {
        m_currentFrame = frame;
        m_currentTime = time;
        RoutineNode? next;
        for (RoutineNode? node = m_first; node is not null; node = next)
        {
            next = node.ListNext;
            if (IsDue(node))
            {
                node.WaitForFrame = RoutineNode.NOT_WAITING;
                node.WaitForTime = RoutineNode.NOT_WAITING;
                node.WaitForRoutine = null;
                UpdateRoutine(node);
            }
        }
    }

    private bool IsDue(RoutineNode node) =>
        (node.WaitForFrame >= 0 && node.WaitForFrame <= m_currentFrame)
        || (node.WaitForTime >= 0 && node.WaitForTime <= m_currentTime)
        || node.WaitForRoutine is { Finished: true } or { Interrupted: true };

    private void UpdateRoutine(RoutineNode node)
    {
        IEnumerator fiber = node.Fiber!;
        if (!fiber.MoveNext())
        {
            node.Finished = true;
            node.Callback?.Invoke();
            Remove(node);
            return;
        }

        switch (fiber.Current)
        {
            case null:
                node.WaitForFrame = m_currentFrame + 1;
                break;
            case int frames:
                node.WaitForFrame = Math.Max(0, m_currentFrame + frames);
                break;
            case float seconds:
                node.WaitForTime = Math.Max(0, m_currentTime + seconds);
                break;
            case RoutineNode other:
                node.WaitForRoutine = other;
                break;
            case IEnumerator inner:
                node.WaitForRoutine = StartRoutine(inner);
                break;
            case var other:
                throw new ArgumentException("RoutineScheduler: Unexpected routine yield type: " + other.GetType().FullName);
        }
    }

    private void Remove(RoutineNode node)
    {
        if (node == m_first)
        {
            m_first = node.ListNext;
        }

        if (node.ListPrevious is { } previous)
        {
            previous.ListNext = node.ListNext;
        }

        if (node.ListNext is { } next)
        {
            next.ListPrevious = node.ListPrevious;
        }

        node.Release();
    }
}
