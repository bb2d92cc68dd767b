/*
 * Measures play in spans: a span runs from BeginSpan to Pause, one or more spans make a session,
 * and finished sessions add up to the lifetime total. The constructor loads the stored figures,
 * but Pause and Resume do nothing until Boot, which begins a session when no id was stored and
 * otherwise leaves the choice to Resume. Pause closes the span and writes the figures to storage.
 * Wall clock times decide about timeouts and days, the frame clock about seconds played.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>
/// Counts how often, on how many days and how long the game is played. A player who is back within a minute goes on with the same session,
/// also when the program was closed meanwhile.
/// </summary>
public sealed class AnalyticsSession : ICommonSegmentationProvider
{
    public const int SESSION_TIMEOUT_SECONDS = 60;

    private readonly IAnalyticsStorage m_storage;
    private bool m_ready;
    private DateTime? m_overrideCohortDate;
    /// <summary>
    /// Seconds of the current session's closed spans; SecondsThisSession puts the running span on
    /// top.
    /// </summary>
    private long m_lastSessionPlayTime;
    /// <summary>
    /// Seconds of the sessions before the current one, whose own seconds OverallPlayTime adds.
    /// </summary>
    private long m_lastLifetimePlayTime;

    /// <summary>In the time of the frames, which stands still while the machine sleeps and which no clock change moves.</summary>
    private double? m_runningSince;

    public AnalyticsSession(IAnalyticsStorage storage)
    {
        m_storage = storage;
        RetrieveSessionStorage();
    }

    public event Action<State>? OnSessionStateChange;

    /// <summary>
    /// Leaving is told as Paused. Stopped comes only when the player returns too late, from Resume,
    /// and Started follows it.
    /// </summary>
    public enum State
    {
        Started = 0,
        Paused = 1,
        Resumed = 2,
        Stopped = 3,
    }

    /// <summary>When the player's first session began.</summary>
    public DateTime? CohortDate { get; private set; }

    public DateTime StartTime { get; private set; }

    /// <summary>When the player left; none while the session runs.</summary>
    public DateTime? StopTime { get; private set; }

    /// <summary>When the session last began or went on.</summary>
    public DateTime PreStartTime { get; private set; }

    public DateTime? LastActiveDay { get; private set; }

    public int TotalSessions { get; private set; }

    public int ActiveDays { get; private set; }

    public string SessionId { get; private set; } = "";

    /// <summary>A session has begun since the program was started.</summary>
    public bool HasColdBooted { get; private set; }

    public long SecondsThisSession => m_lastSessionPlayTime + (long)Math.Round(SecondsOfSpan);

    public long OverallPlayTime => m_lastLifetimePlayTime + SecondsThisSession;

    private static DateTime Now => Time.UtcNow;

    private double SecondsOfSpan => m_runningSince is { } start ? Time.UnscaledNow - start : 0;

    public void Boot(DateTime? overrideCohortDate = null)
    {
        if (m_ready)
        {
            return;
        }

        m_overrideCohortDate = overrideCohortDate;
        m_ready = true;
        if (SessionId.Length == 0)
        {
            NewSession();
        }
        else
        {
            Resume();
        }
    }

    public void Resume()
    {
        if (!m_ready || StopTime is not { } stop)
        {
            return;
        }

        // Exactly 60 seconds away still continues the session, 61 begin a new one. A clock set
        // back meanwhile can give a negative time, which continues it too.
        if (Now - stop <= TimeSpan.FromSeconds(SESSION_TIMEOUT_SECONDS))
        {
            BeginSpan();
            Tell(State.Resumed);
            return;
        }

        // NewSession sets the session's seconds to zero, so they go into the lifetime total first:
        // 500 and 120 end as 620 and 0.
        m_lastLifetimePlayTime += m_lastSessionPlayTime;
        Tell(State.Stopped);
        NewSession();
    }

    public void Pause()
    {
        if (!m_ready || m_runningSince is null)
        {
            return;
        }

        // A machine that sleeps tells so when it is awake again; the player left when the frames stopped.
        DateTime stop = PreStartTime.AddSeconds(SecondsOfSpan);
        // With a start at 10:00:00, 90 seconds of frames and a wake-up at 10:05:00, the stop is
        // 10:01:30. Now is the limit, so that a clock set back can't put the stop into the future.
        StopTime = stop < Now ? stop : Now;
        // Needs the span that still runs, so it must come before m_runningSince is cleared; after
        // that the span counts as 0 and its seconds would be lost.
        m_lastSessionPlayTime = SecondsThisSession;
        m_runningSince = null;
        Tell(State.Paused);
        SaveSessionStorage();
    }

    public void AttachCommonSegmentationParams(AnalyticEvent e)
    {
        if (!m_ready)
        {
            return;
        }

        e.Add(ParameterIDs.OverallIDs.OV_PLAY_TIME, OverallPlayTime);
        e.AddInt(ParameterIDs.OverallIDs.OV_SESSIONS, TotalSessions);
        e.AddInt(ParameterIDs.OverallIDs.OV_ACTIVE_DAYS, ActiveDays);
        e.AddString(
            ParameterIDs.OverallIDs.OV_COHORT, CohortDate?.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
    }

    private void NewSession()
    {
        StartTime = Now;
        SessionId = Guid.NewGuid().ToString();
        m_lastSessionPlayTime = 0;
        TotalSessions++;
        CohortDate ??= m_overrideCohortDate ?? Now;
        BeginSpan();
        HasColdBooted = true;
        Tell(State.Started);
    }

    private void BeginSpan()
    {
        PreStartTime = Now;
        StopTime = null;
        m_runningSince = Time.UnscaledNow;
        // Days are UTC dates and are compared only when a span begins, so play past midnight
        // counts the new day at the next span. An earlier date after a clock change adds nothing.
        if (LastActiveDay is null || Now.Date > LastActiveDay)
        {
            LastActiveDay = Now.Date;
            ActiveDays++;
        }
    }

    private void Tell(State state) => OnSessionStateChange?.Invoke(state);

    private void RetrieveSessionStorage()
    {
        if (SessionStorage.Parse(m_storage.GetString(SessionStorage.Key, null)) is not { } stored)
        {
            return;
        }

        SessionId = stored.SessionId!;
        StartTime = stored.StartTime.Date ?? Now;
        PreStartTime = stored.PreStartTime.Date ?? Now;
        // Resume returns at once without a stop time, and Boot would then leave the stored session
        // without a running span.
        StopTime = stored.StopTime.Date ?? PreStartTime;
        LastActiveDay = stored.LastActiveDay.Date;
        CohortDate = stored.CohortDate.Date;
        TotalSessions = stored.TotalSession;
        ActiveDays = stored.ActiveDays;
        m_lastSessionPlayTime = stored.SessionPlayDuration;
        m_lastLifetimePlayTime = stored.LifetimePlayDuration;
    }

    private void SaveSessionStorage()
    {
        var stored = new SessionStorage
        {
            StartTime = new(StartTime),
            StopTime = new(StopTime),
            PreStartTime = new(PreStartTime),
            LastActiveDay = new(LastActiveDay),
            CohortDate = new(CohortDate),
            SessionId = SessionId,
            SessionPlayDuration = m_lastSessionPlayTime,
            TotalSession = TotalSessions,
            ActiveDays = ActiveDays,
            LifetimePlayDuration = m_lastLifetimePlayTime,
        };
        m_storage.SetString(SessionStorage.Key, stored.ToString());
        m_storage.Flush();
    }
}
