namespace BrakmorTolvin.Game;

/// <summary>All that is heard of the end of the world besides its screen's music.</summary>
public sealed class BrakmorSounds
{
    private const float AlarmVolume = .3f;
    private const float CoverVolume = .35f;
    private const float ButtonVolume = .35f;
    private const float SirenVolume = .28f;
    private const float FilmVolume = .3f;
    private const float CountVolume = .12f;
    private const float RewardVolume = .3f;

    /// <summary>The music after the film begins this long before its sound ends.</summary>
    private const float MusicOverlap = .1f;

    private Voice m_alarm;
    private Voice m_film;

    public void OpenCover()
    {
        StopAlarm();
        m_alarm = WorldSounds.Play(TolvinSound.alarm, AlarmVolume, isLoop: true);
        WorldSounds.Play(TolvinSound.redButtonCoverOpen, CoverVolume);
    }

    public void StopAlarm() => m_alarm.Stop();

    public void Press()
    {
        MusicManager.Instance.StopMusic(immediate: true);
        StopAlarm();
        WorldSounds.Play(TolvinSound.redButton, ButtonVolume);
        WorldSounds.Play(TolvinSound.siren, SirenVolume);
    }

    /// <summary>Plays a film's sound, and then, if wanted, the music of regret, unless the player has left by then.</summary>
    public void PlayFilm(CataclysmFilm scenario, bool withRegret)
    {
        SoundSource? source = SoundManager.Instance.PlaySoundType(scenario.Sound, FilmVolume, isShowcase: true);
        m_film = source?.Voice ?? default;
        if (withRegret && source?.Clip is { } clip)
        {
            PlayRegretMusicAfter(m_film, clip).Forget();
        }
    }

    /// <summary>A faster film sounds higher.</summary>
    public void SetFilmPace(float pace) => m_film.SetPitch(pace);

    public void StopFilm()
    {
        m_film.Stop();
        m_film = default;
    }

    /// <param name="progress">The higher, the further the reward has been counted.</param>
    public static void Count(float progress) => WorldSounds.Play(TolvinSound.levelUpSmall, CountVolume).SetPitch(1 + progress);

    public static void Celebrate()
    {
        WorldSounds.Play(TolvinSound.celebration, RewardVolume);
        WorldSounds.Play(TolvinSound.humanConvert, RewardVolume);
    }

    private async Task PlayRegretMusicAfter(Voice film, SoundClip clip)
    {
        // The film can be hurried on its way.
        await Wait.Until(() => !film.IsRunning || film.Time >= clip.Length - MusicOverlap);
        if (m_film == film)
        {
            MusicManager.Instance.PlayMusic(MusicTrackType.ButtonPost, false, true);
        }
    }
}
