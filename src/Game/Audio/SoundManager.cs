namespace BrakmorTolvin.Game;

/// <summary>
/// Plays the short sounds. It keeps their sources for the next ones, and adds one only when all are busy. Every call gives the source
/// that plays, or none when there is nothing to hear.
/// </summary>
public sealed class SoundManager : SingletonInstance<SoundManager>
{
    /// <summary>More of the same at a time only gets louder. The next one takes the place of the oldest, so that every click is heard.</summary>
    private const int MostEqual = 4;

    private readonly List<SoundSource> m_sources = [];
    private readonly IReadOnlyList<SoundClip>[] m_takes = [.. Enum.GetValues<TolvinSound>().Select(static _ => Array.Empty<SoundClip>())];
    private SoundBank? m_bank;

    /// <summary>Receives the clips, and plays from now on.</summary>
    public void Open(SoundBank bank)
    {
        m_bank = bank;
        foreach (TolvinSound sound in Enum.GetValues<TolvinSound>())
        {
            m_takes[(int)sound] = bank.Takes(SoundList.NameOf(sound));
        }
    }

    /// <summary>Plays one of an effect's takes.</summary>
    /// <param name="isShowcase">A big moment, apart from the everyday effects.</param>
    /// <param name="overridePrevious">Starts the clip again, if it is playing, in place of a second one.</param>
    public SoundSource? PlaySoundType(TolvinSound sound, float volume, bool isShowcase = false, bool overridePrevious = false) =>
        PlayAny(m_takes[(int)sound], volume, isShowcase, overridePrevious);

    /// <summary>The same for a sound of the rooms, incidents and visitors, which have names only.</summary>
    public SoundSource? PlayNamed(string name, float volume, bool isShowcase = false, bool overridePrevious = false) =>
        m_bank is null ? null : PlayAny(m_bank.Takes(name), volume, isShowcase, overridePrevious);

    /// <summary>Plays a certain take of a sound, counted from 0.</summary>
    public SoundSource? PlayTake(string name, int take, float volume) => PlaySound(m_bank?.Takes(name).ElementAtOrDefault(take), volume);

    public SoundSource? PlaySound(SoundClip? clip, float volume, bool isShowcase = false, bool overridePrevious = false) =>
        clip is null ? null : Play(clip, null, volume, isShowcase, overridePrevious);

    /// <summary>The first take of an effect.</summary>
    public SoundClip? GetSoundClip(TolvinSound sound) => m_takes[(int)sound] is [SoundClip first, ..] ? first : null;

    /// <summary>Stops the first source that plays an effect.</summary>
    public void StopSound(TolvinSound sound)
    {
        foreach (SoundClip clip in m_takes[(int)sound])
        {
            if (FindPlaying(clip) is { } source)
            {
                source.Stop();
                return;
            }
        }
    }

    /// <summary>Stops all effects.</summary>
    public void ClearSounds() => m_sources.ForEach(static source => source.Stop());

    protected override void OnStarted() => AdvertisingManager.Instance.OnVideoPlaying += isPlaying =>
    {
        if (isPlaying)
        {
            ClearSounds();
        }
    };

    private SoundSource? PlayAny(IReadOnlyList<SoundClip> takes, float volume, bool isShowcase, bool overridePrevious) =>
        takes.Count == 0 ? null : Play(takes[RandomSource.Shared.Next(takes.Count)], takes, volume, isShowcase, overridePrevious);

    /// <param name="takes">All clips that sound like this one, if it isn't the only one.</param>
    private SoundSource? Play(SoundClip clip, IReadOnlyList<SoundClip>? takes, float volume, bool isShowcase, bool overridePrevious)
    {
        if (!AudioSettings.IsOn(AudioSelection.Sound))
        {
            return null;
        }

        SoundSource? previous = overridePrevious ? FindPlaying(clip) : null;
        SoundSource? surplus = previous is null ? FindSurplus(clip, takes) : null;
        if (surplus is { Time: 0 })
        {
            // It has yet to be heard, so it stands for this one too.
            return surplus;
        }

        SoundSource source = previous ?? surplus ?? TakeSource();
        source.Group = isShowcase ? SoundGroup.ShowcaseEffects : SoundGroup.Effects;
        (source.Clip, source.Volume, source.Pitch, source.IsLoop) = (clip, volume, 1, false);
        source.Play();
        return source;
    }

    /// <summary>The oldest of the equal sounds, once there are as many as may be. A loop is left to whoever started it.</summary>
    private SoundSource? FindSurplus(SoundClip clip, IReadOnlyList<SoundClip>? takes)
    {
        int count = 0;
        SoundSource? oldest = null;
        foreach (SoundSource source in m_sources)
        {
            if (source.IsPlaying && !source.IsLoop && (source.Clip == clip || takes?.Contains(source.Clip) == true))
            {
                count++;
                oldest = oldest is null || source.Time > oldest.Time ? source : oldest;
            }
        }

        return count < MostEqual ? null : oldest;
    }

    private SoundSource? FindPlaying(SoundClip clip)
    {
        foreach (SoundSource source in m_sources)
        {
            if (source.IsPlaying && source.Clip == clip)
            {
                return source;
            }
        }

        return null;
    }

    private SoundSource TakeSource()
    {
        foreach (SoundSource source in m_sources)
        {
            if (!source.IsPlaying)
            {
                return source;
            }
        }

        SoundSource added = Object.Add<SoundSource>();
        m_sources.Add(added);
        return added;
    }
}
