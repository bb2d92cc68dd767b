namespace BrakmorTolvin.Game;

/// <summary>Tracks that play one after another, over and over.</summary>
public sealed class MusicAlbum(MusicAlbumType type, IReadOnlyList<AudioPlayingEvent> tracks)
{
    private int m_currentTrackIndex;

    public MusicAlbumType Type => type;

    /// <summary>None on an empty album.</summary>
    public AudioPlayingEvent? CurrentTrack => m_currentTrackIndex < tracks.Count ? tracks[m_currentTrackIndex] : null;

    public AudioPlayingEvent.PlayState State => CurrentTrack?.State ?? AudioPlayingEvent.PlayState.Stopped;

    public AudioPlayingEvent this[int index] => tracks[index];

    public void Play(bool resumeTrack) => CurrentTrack?.Play(resumeTrack, false);

    public void Stop(bool immediate)
    {
        foreach (AudioPlayingEvent track in tracks)
        {
            track.Stop(immediate);
        }
    }

    /// <summary>Goes on to the next track.</summary>
    public void SkipTrack()
    {
        if (tracks.Count > 0)
        {
            CurrentTrack!.Stop(false);
            m_currentTrackIndex = (m_currentTrackIndex + 1) % tracks.Count;
            Play(false);
        }
    }

    /// <summary>Has the album go on with another track, where that one was last stopped. An album that is silent stays so.</summary>
    public void TurnTo(int index)
    {
        if (index == m_currentTrackIndex || index < 0 || index >= tracks.Count)
        {
            return;
        }

        bool isPlaying = State is AudioPlayingEvent.PlayState.Playing or AudioPlayingEvent.PlayState.FadingIn;
        CurrentTrack!.Stop(false);
        m_currentTrackIndex = index;
        if (isPlaying)
        {
            Play(true);
        }
    }

    public override string ToString() => $"{type} {m_currentTrackIndex}/{tracks.Count} {State}";
}
