using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Calls back whenever a new second of the clock has begun, for all counting texts at once.</summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    [NotStored]
    private readonly List<(object Context, Func<bool> Callback)> m_registeredTimers = [];
    [NotStored]
    private readonly List<(object Context, Func<bool> Callback)> m_due = [];
    [NotStored]
    private long m_lastSecond;

    /// <param name="context">Who wants it; each has one callback.</param>
    /// <param name="secondsTickUpdate">Answers false when it needs no more calls.</param>
    public void RegisterTimer(object context, Func<bool> secondsTickUpdate)
    {
        if (IndexOf(context) < 0)
        {
            m_registeredTimers.Add((context, secondsTickUpdate));
            m_lastSecond = Enabled && m_registeredTimers.Count > 1 ? m_lastSecond : Time.UtcNow.ToEpochTimestamp();
            Enabled = true;
        }
    }

    public void UnregisterTimer(object context)
    {
        if (IndexOf(context) is >= 0 and var index)
        {
            m_registeredTimers.FastEraseAt(index);
        }

        Enabled = m_registeredTimers.Count > 0;
    }

    protected override void OnFrame()
    {
        long second = Time.UtcNow.ToEpochTimestamp();
        if (second == m_lastSecond)
        {
            return;
        }

        // A callback may register and unregister others, and one that fails must not stop the rest.
        m_lastSecond = second;
        m_due.AddRange(m_registeredTimers);
        foreach ((object context, Func<bool> callback) in m_due)
        {
            if (IndexOf(context) >= 0 && !Call(callback))
            {
                UnregisterTimer(context);
            }
        }

        m_due.Clear();
    }

    private static bool Call(Func<bool> callback)
    {
        try
        {
            return callback();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Timer");
            return true;
        }
    }

    private int IndexOf(object context)
    {
        for (int index = 0; index < m_registeredTimers.Count; index++)
        {
            if (ReferenceEquals(m_registeredTimers[index].Context, context))
            {
                return index;
            }
        }

        return -1;
    }
}
