namespace BrakmorTolvin.Engine;

/// <summary>
/// Judges what the machine's clock shows, which may be anything: its battery is empty, somebody has mistyped the year, or tried out
/// another. From it comes a time that never goes back and counts every stretch once, so that whoever waits for a moment or is paid for a
/// stretch needs no care of his own.
/// </summary>
/// <remarks>
/// A clock that shows a moment soon after the last one is right. Any other is doubted, and time is counted without it. When that has
/// gone on for a while, the clock is wrong but runs, and its steps count again.
/// </remarks>
public sealed class ClockJudge(TimeProvider clock)
{
    /// <summary>Nobody stays away from a game for longer, but clocks go wrong by decades.</summary>
    private static readonly TimeSpan s_longestAbsence = TimeSpan.FromDays(3650);

    /// <summary>By less than this clocks are put right all the time, and waiting for it harms nobody.</summary>
    private static readonly TimeSpan s_smallStep = TimeSpan.FromMinutes(1);

    private static readonly TimeSpan s_longestDoubt = TimeSpan.FromHours(1);

    private readonly Lock m_lock = new();
    private long m_timestamp = clock.GetTimestamp();
    private ClockRecord m_record = ClockRecord.Begin(clock.GetUtcNow().UtcDateTime);

    /// <summary>For stretches of time and moments to come.</summary>
    public DateTime Now => Look().Record.Now;

    /// <summary>The day on the calendar, by which seasons go. It follows a clock that is put right, also back.</summary>
    public DateTime Date
    {
        get
        {
            (ClockRecord record, DateTime shown) = Look();
            bool isDoubted = shown > record.Now && record.Correction == default;
            return shown < record.Begun || isDoubted ? record.Now : shown;
        }
    }

    /// <summary>What has to be kept with whatever is paid by this time. Setting it goes on from there.</summary>
    public ClockRecord Record
    {
        get => Look().Record;
        set
        {
            lock (m_lock)
            {
                m_record = value;
            }
        }
    }

    private static bool IsLikely(TimeSpan ahead) => ahead > -s_smallStep && ahead < s_longestAbsence;

    private (ClockRecord Record, DateTime Shown) Look()
    {
        lock (m_lock)
        {
            long timestamp = clock.GetTimestamp();
            TimeSpan passed = clock.GetElapsedTime(m_timestamp, timestamp);
            m_timestamp = timestamp;
            DateTime shown = clock.GetUtcNow().UtcDateTime;
            m_record = Judge(m_record, shown, passed);
            return (m_record, shown);
        }
    }

    private static ClockRecord Judge(ClockRecord last, DateTime shown, TimeSpan passed)
    {
        TimeSpan ahead = shown - last.Now;
        TimeSpan correction = IsLikely(ahead) ? default : last.Correction;
        ahead += correction;
        if (IsLikely(ahead))
        {
            return last with { Now = ahead > default(TimeSpan) ? last.Now + ahead : last.Now, Correction = correction, Doubted = default };
        }

        DateTime now = last.Now + passed;
        TimeSpan doubted = last.Doubted + passed;
        return last with { Now = now, Correction = doubted < s_longestDoubt ? default : now - shown, Doubted = doubted };
    }
}

/// <summary>All that <see cref="ClockJudge"/> knows.</summary>
/// <param name="Begun">No clock is right that shows less.</param>
/// <param name="Correction">What has to be added to a clock that is wrong and runs.</param>
/// <param name="Doubted">For how long time has been counted without the clock.</param>
public readonly record struct ClockRecord(DateTime Now, DateTime Begun, TimeSpan Correction, TimeSpan Doubted)
{
    public static ClockRecord Begin(DateTime now) => new(now, now, default, default);
}
