namespace BrakmorTolvin.Engine;

/// <summary>
/// A place in a scene that plays one clip at a time, with settings that also act on the clip under way. It falls silent when its
/// object is switched off.
/// </summary>
public sealed class SoundSource : Component
{
    private SoundClip? m_clip;
    private float m_volume = 1;
    private float m_pitch = 1;
    private float m_pan;
    private bool m_isLoop;
    private bool m_isMuted;

    [NotStored]
    private Voice m_voice;

    [NotStored]
    private bool m_isPaused;

    [NotStored]
    private float m_start;

    /// <summary>Another clip ends the one under way.</summary>
    public SoundClip? Clip
    {
        get => m_clip;
        set
        {
            if (m_clip != value)
            {
                Stop();
                m_clip = value;
            }
        }
    }

    /// <summary>Which volume the source follows besides its own. Counts from the next play on.</summary>
    public SoundGroup Group { get; set; } = SoundGroup.Effects;

    /// <summary>A factor; 1 leaves the clip as it is.</summary>
    public float Volume
    {
        get => m_volume;
        set
        {
            m_volume = value;
            RefreshVolume();
        }
    }

    /// <summary>From -1, all left, to 1, all right.</summary>
    public float Pan
    {
        get => m_pan;
        set
        {
            m_pan = value;
            RefreshVolume();
        }
    }

    /// <summary>Lets the clip run on in silence.</summary>
    public bool IsMuted
    {
        get => m_isMuted;
        set
        {
            m_isMuted = value;
            RefreshVolume();
        }
    }

    /// <summary>2 plays at double speed, an octave higher.</summary>
    public float Pitch
    {
        get => m_pitch;
        set
        {
            m_pitch = value;
            m_voice.SetPitch(value);
        }
    }

    public bool IsLoop
    {
        get => m_isLoop;
        set
        {
            m_isLoop = value;
            m_voice.SetLoop(value);
        }
    }

    /// <summary>What was begun last. Whoever holds it never touches what a shared source plays later.</summary>
    public Voice Voice => m_voice;

    public bool IsPlaying => m_voice.IsRunning && !m_isPaused;

    /// <summary>The position in seconds. Set on a silent source, it is where the next play begins.</summary>
    public float Time
    {
        get => m_voice.IsRunning ? m_voice.Time : m_start;
        set
        {
            m_start = value;
            if (m_voice.IsRunning)
            {
                bool isPaused = m_isPaused;
                Play();
                SetPause(isPaused);
            }
        }
    }

    private float HeardVolume => m_isMuted ? 0 : m_volume;

    /// <summary>Plays the clip from its beginning, or from the time that was set.</summary>
    public void Play()
    {
        m_voice.Stop();
        m_isPaused = false;
        if (m_clip is not null && IsActiveAndEnabled)
        {
            m_voice = Sound.Play(m_clip, Group, HeardVolume, m_pitch, m_pan, m_isLoop, m_start);
        }

        m_start = 0;
    }

    /// <summary>Plays the clip until it ends or is stopped.</summary>
    public Task PlayAsync()
    {
        Play();
        Voice voice = m_voice;
        return Wait.Until(() => !voice.IsRunning);
    }

    /// <summary>Plays another clip beside the source's own; it can't be stopped.</summary>
    public void PlayOneShot(SoundClip clip, float volume = 1, float pitch = 1)
    {
        if (IsActiveAndEnabled)
        {
            Sound.Play(clip, Group, volume * HeardVolume, pitch * m_pitch, m_pan);
        }
    }

    public void Stop()
    {
        m_voice.Stop();
        m_isPaused = false;
        m_start = 0;
    }

    public void Pause() => SetPause(true);

    public void Resume() => SetPause(false);

    protected internal override void OnDisabled() => Stop();

    private void SetPause(bool isPaused)
    {
        m_isPaused = isPaused;
        m_voice.SetPause(isPaused);
    }

    private void RefreshVolume() => m_voice.SetVolume(HeardVolume, m_pan);
}
