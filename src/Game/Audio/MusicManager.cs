namespace BrakmorTolvin.Game;

/// <summary>
/// Plays one piece of music at a time: an album, or a single track for a screen or an incident. Whatever gives way fades out, and goes
/// on from there when its turn comes again.
/// </summary>
public sealed partial class MusicManager : SingletonInstance<MusicManager>
{
    private readonly Dictionary<MusicAlbumType, MusicAlbum> m_albums = [];
    private readonly Dictionary<MusicTrackType, AudioPlayingEvent> m_tracks = [];
    private readonly List<AudioPlayingEvent> m_all = [];
    private SoundBank? m_bank;
    private AudioPlayingEvent? m_currentlyPlaying;
    private MusicAlbum? m_currentAlbum;

    // The latest request that came while a track had to be played to its end.
    private Action? m_queued;

    /// <summary>The loudness of all music, from 0 to 1.</summary>
    public float MasterVolume => SoundGroup.Music.Volume;

    public void FadeMusic(float targetVolume, float duration) => SoundGroup.Music.FadeTo(targetVolume, duration);

    /// <param name="continuePrevious">Goes on where the track was last stopped.</param>
    /// <param name="mustPlayUntilFinished">All other music waits for its end.</param>
    public void PlayMusic(MusicTrackType trackType, bool continuePrevious, bool mustPlayUntilFinished)
    {
        if (m_bank is null)
        {
            return;
        }

        if (!m_tracks.TryGetValue(trackType, out AudioPlayingEvent? track))
        {
            Log.Warning(0, "{0} does not exist.", trackType);
            return;
        }

        if (m_currentlyPlaying is { MustPlayTillFinished: true })
        {
            m_queued = () => PlayMusic(trackType, continuePrevious, false);
            return;
        }

        m_queued = null;
        StopAlbum(false);
        if (track != m_currentlyPlaying)
        {
            m_currentlyPlaying?.Stop(false);
            m_currentlyPlaying = track;
        }

        track.Play(continuePrevious, mustPlayUntilFinished);
    }

    /// <summary>Stops everything until the next request.</summary>
    public void StopMusic(bool immediate)
    {
        StopAlbum(immediate);
        m_currentlyPlaying?.Stop(immediate);
        m_currentlyPlaying = null;
    }

    /// <summary>Receives the clips, and plays from now on.</summary>
    public void Open(SoundBank bank)
    {
        m_bank = bank;
        foreach ((MusicAlbumType album, MusicTrackType[] tracks) in MusicList.Albums)
        {
            AddAlbum(album, tracks.Select(static track => new MusicTrackBinding(track, track.ToString())));
        }

        foreach ((MusicTrackType type, string sample) in MusicList.Loops)
        {
            AddTrack(type, MusicList.Track(sample, isLoop: true));
        }

        foreach (MusicTrackType type in MusicList.Codas)
        {
            AddTrack(type, MusicList.Track(type.ToString()));
        }

        PickMusic();
    }

    private void PlayMusicAlbum(MusicAlbumType albumType, bool resumeTrack)
    {
        if (m_currentlyPlaying is { MustPlayTillFinished: true })
        {
            m_queued = () => PlayMusicAlbum(albumType, resumeTrack);
            return;
        }

        m_queued = null;
        m_currentlyPlaying?.Stop(false);
        m_currentlyPlaying = null;
        if (m_currentAlbum?.Type != albumType)
        {
            StopAlbum(false);
            m_currentAlbum = m_albums.GetValueOrDefault(albumType);
        }
        else if (m_currentAlbum.State is AudioPlayingEvent.PlayState.Playing or AudioPlayingEvent.PlayState.FadingIn)
        {
            return;
        }

        m_currentAlbum?.Play(resumeTrack);
    }

    private void StopAlbum(bool immediate)
    {
        m_currentAlbum?.Stop(immediate);
        m_currentAlbum = null;
    }

    private void AddAlbum(MusicAlbumType type, IEnumerable<MusicTrackBinding> bindings) =>
        m_albums[type] = new MusicAlbum(type, [.. bindings
            .Select(binding => AddTrack(binding.TrackType, MusicList.Track(binding.AudioEvent)))
            .OfType<AudioPlayingEvent>()]);

    /// <summary>The track that is there already, if any; none without a clip.</summary>
    private AudioPlayingEvent? AddTrack(MusicTrackType type, AudioEvent music)
    {
        if (!m_tracks.TryGetValue(type, out AudioPlayingEvent? track) && m_bank!.Track(music.Sample) is { } clip)
        {
            track = m_tracks[type] = new AudioPlayingEvent(Object, type, music, clip);
            track.AudioClipFinished += OnAudioClipFinished;
            m_all.Add(track);
        }

        return track;
    }

    private void OnAudioClipFinished(AudioPlayingEvent track)
    {
        if (m_queued is { } next)
        {
            next();
        }
        else if (track == m_currentAlbum?.CurrentTrack)
        {
            m_currentAlbum.SkipTrack();
        }
        else if (track == m_currentlyPlaying)
        {
            PickMusic();
        }
    }
}
