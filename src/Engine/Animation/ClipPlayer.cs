namespace BrakmorTolvin.Engine;

/// <summary>
/// Plays clips by name on its object, one at a time. A clip goes on from the time that its state holds, which is 0 again once the
/// clip has ended, was stopped or gave way to another one. Switching the object off stops it.
/// </summary>
[ExecutionOrder(AnimationOrder)]
public sealed class ClipPlayer : Component
{
    /// <summary>After the game's own frame steps, so that what they start shows in the same frame.</summary>
    internal const int AnimationOrder = 1000;

    private readonly List<Clip> m_clips = [];

    /// <summary>In the clips' order, made when first asked for.</summary>
    [NotStored]
    private readonly List<ClipState> m_states = [];

    [NotStored]
    private ClipState? m_current;

    [NotStored]
    private int m_plays;

    private Clip? m_main;

    /// <summary>The clip that plays when none is named.</summary>
    public Clip? Main
    {
        get => m_main;
        set
        {
            m_main = value;
            if (value is not null)
            {
                Add(value);
            }
        }
    }

    /// <summary>Plays the main clip whenever the object is switched on.</summary>
    public bool PlaysOnEnable { get; set; }

    /// <summary>Follows real time instead of game time.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Hears the events of the clips.</summary>
    [field: NotStored]
    public Listeners Events { get; } = new();

    /// <summary>Hears, by a clip's name, that it played to its end.</summary>
    [field: NotStored]
    public Listeners Finished { get; } = new();

    public bool IsPlaying => m_current is not null;

    /// <summary>The states of all clips.</summary>
    public IReadOnlyList<ClipState> States
    {
        get
        {
            while (m_states.Count < m_clips.Count)
            {
                m_states.Add(new ClipState(m_clips[m_states.Count], Object));
            }

            return m_states;
        }
    }

    /// <summary>The state of a clip by its name, or null when the player doesn't have the clip.</summary>
    public ClipState? this[string name] => m_clips.FindIndex(clip => clip.Name == name) is >= 0 and int index ? States[index] : null;

    /// <summary>Adds a clip; it takes the place of another one of its name.</summary>
    public void Add(Clip clip)
    {
        int index = m_clips.FindIndex(old => old.Name == clip.Name);
        if (index < 0)
        {
            m_clips.Add(clip);
        }
        else if (m_clips[index] != clip)
        {
            Stop(clip.Name);
            m_clips[index] = clip;
            if (index < m_states.Count)
            {
                m_states[index] = new ClipState(clip, Object);
            }
        }
    }

    /// <summary>Plays the main clip.</summary>
    public bool Play() => Main is not null && Play(Main.Name);

    /// <summary>False when the player doesn't have the clip. One that plays already goes on undisturbed.</summary>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Blends from what is on show to a clip.</summary>
    public bool CrossFade(string name, float seconds = 0.3f)
    {
        ClipState? state = this[name];
        if (state is null)
        {
            return false;
        }

        if (state != m_current)
        {
            Stop();
            m_current = state;
            m_plays++;
            state.Begin(seconds);
        }

        return true;
    }

    /// <summary>Plays a clip from its beginning until it ends or is interrupted.</summary>
    public Task PlayAsync(string name)
    {
        Stop(name);
        if (!Play(name))
        {
            return Task.CompletedTask;
        }

        int play = m_plays;
        return Wait.Until(() => play != m_plays || !IsPlaying || IsDestroyed);
    }

    public bool IsPlayingClip(string name) => m_current?.Clip.Name == name;

    public void Stop()
    {
        m_current?.End();
        m_current = null;
    }

    public void Stop(string name)
    {
        if (IsPlayingClip(name))
        {
            Stop();
        }
    }

    /// <summary>Sets a clip back to its beginning; it plays on from there if it plays.</summary>
    public void Rewind(string name)
    {
        if (this[name] is { } state)
        {
            state.Time = 0;
        }
    }

    /// <summary>Shows a clip as it is at a time, without playing it.</summary>
    public void Sample(string name, float time) => this[name]?.Sample(time);

    protected internal override void OnEnabled()
    {
        if (PlaysOnEnable)
        {
            Play();
        }
    }

    protected internal override void OnFrame()
    {
        if (m_current is not { } state || !state.Advance(IsUnscaled ? Time.UnscaledDelta : Time.Delta, Events, this))
        {
            return;
        }

        Stop();
        Finished.Raise(state.Clip.Name, this);
    }

    protected internal override void OnDisabled() => Stop();
}
