namespace BrakmorTolvin.Game;

/// <summary>
/// The shortest way to a sound, from anywhere: <c>TolvinSound.close.Play(.2f)</c>. It gives the source that plays, or none when effects
/// are off.
/// </summary>
public static class WorldSounds
{
    private const float CritterVolume = .075f;

    public static SoundSource? Play(this TolvinSound sound, float volume = CritterVolume, bool isLoop = false)
    {
        SoundSource? source = SoundManager.Exists ? SoundManager.Instance.PlaySoundType(sound, volume) : null;
        source?.IsLoop = isLoop;
        return source;
    }

    /// <summary>Ends a loop.</summary>
    public static void Stop(this TolvinSound sound)
    {
        if (SoundManager.Exists)
        {
            SoundManager.Instance.StopSound(sound);
        }
    }

    /// <summary>Plays one of the takes of a sound by its name.</summary>
    /// <param name="isShowcase">A big moment, which takes over a source that plays it already.</param>
    public static SoundSource? Play(string name, float volume, bool isShowcase = false) =>
        SoundManager.Exists ? SoundManager.Instance.PlayNamed(name, volume, isShowcase, isShowcase) : null;
}
