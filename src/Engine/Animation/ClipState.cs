namespace BrakmorTolvin.Engine;

/// <summary>Where a certain object stands in one of its clips. Time and speed may be changed at any moment.</summary>
public sealed class ClipState
{
    private readonly SceneObject m_root;
    private readonly object?[] m_targets;
    private float m_time;
    private float m_fadeSeconds;
    private float m_faded;
    private int m_startFrame;
    private int m_changes;

    internal ClipState(Clip clip, SceneObject root)
    {
        Clip = clip;
        m_root = root;
        m_targets = new object?[clip.Tracks.Count];
    }

    public Clip Clip { get; }

    public float Length => Clip.Length;

    /// <summary>Seconds since the clip's beginning. Events up to a time that is set here are passed over.</summary>
    public float Time
    {
        get => m_time;
        set
        {
            m_time = value;
            m_changes++;
        }
    }

    /// <summary>From 0 at the beginning to 1 at the end.</summary>
    public float NormalisedTime
    {
        get => Length > 0 ? m_time / Length : 1;
        set => Time = value * Length;
    }

    /// <summary>How fast the clip plays forwards; 0 holds it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Starts from the time set, and takes over from what is on show within some seconds.</summary>
    internal void Begin(float fadeSeconds)
    {
        m_changes++;
        m_startFrame = Engine.Time.FrameCount;
        m_fadeSeconds = fadeSeconds;
        m_faded = 0;
        FindTargets();
        if (fadeSeconds <= 0)
        {
            Apply(m_time, 1);
        }
    }

    /// <summary>Shows the clip as it is at a time, whether it plays or not.</summary>
    internal void Sample(float time)
    {
        FindTargets();
        Apply(time, 1);
    }

    /// <summary>
    /// Plays on and raises the events on the way. True when the clip got to its end; false also when a listener has changed the
    /// clip's course.
    /// </summary>
    internal bool Advance(float seconds, Listeners listeners, Component source)
    {
        if (m_startFrame == Engine.Time.FrameCount)
        {
            seconds = 0;
        }

        float from = m_time;
        float to = from + seconds * Speed;
        bool isAtEnd = to > from && to >= Length;
        int rounds = isAtEnd && Clip.IsLoop ? (int)(to / Length) : 0;
        m_time = rounds > 0 ? MathF.Max(to - rounds * Length, 0) : MathF.Min(to, MathF.Max(Length, from));
        Apply(m_time, AdvanceFade(seconds));

        int changes = m_changes;
        for (; rounds > 0; rounds--)
        {
            Raise(from, float.PositiveInfinity, changes, listeners, source);
            from = 0;
        }

        bool isOver = isAtEnd && !Clip.IsLoop;
        Raise(from, isOver ? float.PositiveInfinity : m_time, changes, listeners, source);
        return isOver && changes == m_changes;
    }

    /// <summary>Ends the play and goes back to the beginning; the object keeps the look that it has.</summary>
    internal void End() => Time = 0;

    private void Apply(float time, float share)
    {
        IReadOnlyList<Track> tracks = Clip.Tracks;
        for (int index = 0; index < m_targets.Length; index++)
        {
            if (m_targets[index] is { } target and not EngineObject { IsDestroyed: true })
            {
                tracks[index].Apply(target, time, share);
            }
        }
    }

    private void FindTargets()
    {
        for (int index = 0; index < m_targets.Length; index++)
        {
            m_targets[index] = Clip.Tracks[index].Find(m_root);
        }
    }

    private void Raise(float from, float to, int changes, Listeners listeners, Component source)
    {
        IReadOnlyList<ClipEvent> events = Clip.Events;
        for (int index = 0; index < events.Count && changes == m_changes; index++)
        {
            if (events[index].Time >= from && events[index].Time < to)
            {
                listeners.Raise(events[index].Name, source);
            }
        }
    }

    /// <summary>The share of the way still to go, from what is on show, that this frame covers: all in all an even fade.</summary>
    private float AdvanceFade(float seconds)
    {
        if (m_faded >= m_fadeSeconds)
        {
            return 1;
        }

        float left = m_fadeSeconds - m_faded;
        m_faded += seconds;
        return MathF.Min(seconds / left, 1);
    }
}
