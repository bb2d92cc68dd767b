namespace BrakmorTolvin.Game;

/// <summary>A track of music with a sound source of its own. It fades in and out, and remembers where it was stopped.</summary>
public sealed class AudioPlayingEvent
{
    private float m_fade = 1;
    private float m_fadeTime;
    private bool m_stopAfterFade;
    private bool m_isEndAnnounced;

    public AudioPlayingEvent(SceneObject home, MusicTrackType type, AudioEvent music, SoundClip clip)
    {
        (TrackType, Event) = (type, music);
        Source = home.Add<SoundSource>(source => (source.Clip, source.Group, source.IsLoop) = (clip, SoundGroup.Music, music.Loop));
        EndTime = clip.Length;
    }

    /// <summary>The track has come to its end by itself.</summary>
    public event Action<AudioPlayingEvent>? AudioClipFinished;

    /// <summary>The track is about to end. It fades out only when somebody wants to know.</summary>
    public event Action<AudioPlayingEvent>? AudioClipFadingOut;

    public enum PlayState
    {
        Stopped,
        Playing,
        FadingIn,
        FadingOut,
    }

    public MusicTrackType TrackType { get; }

    public AudioEvent Event { get; }

    public SoundSource Source { get; }

    public PlayState State { get; private set; }

    public bool IsPlaying => State != PlayState.Stopped;

    /// <summary>Other music has to wait for the end of this track.</summary>
    public bool MustPlayTillFinished { get; private set; }

    /// <summary>Seconds of the track that were played; after a stop, where it can go on.</summary>
    public float PlayTime { get; private set; }

    public float EndTime { get; }

    public float FadeLength => Event.FadeOut?.Length ?? 0;

    /// <summary>The track is so near its end that a fade would last until then.</summary>
    public bool IsFadingOut => PlayTime >= EndTime - FadeLength;

    /// <param name="continuePrevious">Goes on where the track was, if that isn't its end.</param>
    public void Play(bool continuePrevious, bool mustPlayUntilFinished)
    {
        MustPlayTillFinished = mustPlayUntilFinished;
        if (continuePrevious && State is PlayState.Playing or PlayState.FadingIn)
        {
            return;
        }

        m_isEndAnnounced = false;
        if (!continuePrevious || !IsPlaying)
        {
            PlayTime = continuePrevious && !IsFadingOut ? PlayTime : 0;
            Source.Stop();
            Source.Time = PlayTime;
            Source.Play();
        }

        StartFadeIn();
    }

    public void Stop(bool immediate)
    {
        if (!IsPlaying)
        {
            return;
        }

        if (!immediate && Event.FadeOut is not null)
        {
            StartFadeOut(true);
            return;
        }

        MustPlayTillFinished = false;
        State = PlayState.Stopped;
        Source.Stop();
        if (PlayTime >= EndTime)
        {
            AudioClipFinished?.Invoke(this);
        }
    }

    /// <summary>Fades in from silence, or from wherever a fade has left the volume.</summary>
    public void StartFadeIn()
    {
        if (Event.FadeIn is not { } curve)
        {
            State = PlayState.Playing;
            SetFade(1);
        }
        else if (State != PlayState.FadingIn)
        {
            m_fadeTime = IsPlaying ? m_fade * curve.Length : 0;
            State = PlayState.FadingIn;
            SetFade(curve.At(m_fadeTime));
        }
    }

    public void StartFadeOut(bool stopAfterFade)
    {
        m_stopAfterFade = stopAfterFade;
        if (Event.FadeOut is not null && State is PlayState.Playing or PlayState.FadingIn)
        {
            m_fadeTime = FadeLength * (1 - m_fade);
            State = PlayState.FadingOut;
            MustPlayTillFinished = false;
        }
    }

    /// <summary>Called in every frame.</summary>
    public void Update()
    {
        if (!IsPlaying)
        {
            return;
        }

        if (!Source.IsPlaying)
        {
            PlayTime = EndTime;
            Stop(true);
            return;
        }

        // The source's own time: a track that is still being rendered has not begun.
        PlayTime = Source.Time;
        if (State == PlayState.FadingIn)
        {
            Fade(Event.FadeIn!);
        }
        else if (State == PlayState.FadingOut)
        {
            Fade(Event.FadeOut!);
        }

        if (!m_isEndAnnounced && IsPlaying && IsFadingOut && FadeLength > 0 && AudioClipFadingOut is not null)
        {
            m_isEndAnnounced = true;
            StartFadeOut(true);
            AudioClipFadingOut(this);
        }
    }

    private void Fade(Curve curve)
    {
        m_fadeTime += Time.Delta;
        SetFade(curve.At(m_fadeTime));
        if (m_fadeTime < curve.Length)
        {
            return;
        }

        if (State == PlayState.FadingOut && m_stopAfterFade)
        {
            Stop(true);
        }
        else
        {
            State = PlayState.Playing;
        }
    }

    private void SetFade(float fade)
    {
        m_fade = fade;
        Source.Volume = fade * Event.Volume;
    }
}
