namespace BrakmorTolvin.Game;

/// <summary>
/// The shortest way to a sound, from anywhere: <c>TolvinSound.close.Play(.2f)</c>. It gives the sound under way, which does
/// nothing once it is over or when effects are off.
/// </summary>
public static class WorldSounds
{
    private const float CritterVolume = .075f;

    public static Voice Play(this TolvinSound sound, float volume = CritterVolume, bool isLoop = false) =>
        Hold(SoundManager.Exists ? SoundManager.Instance.PlaySoundType(sound, volume) : null, isLoop);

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
    public static Voice Play(string name, float volume, bool isShowcase = false, bool isLoop = false) =>
        Hold(SoundManager.Exists ? SoundManager.Instance.PlayNamed(name, volume, isShowcase, isShowcase) : null, isLoop);

    /// <summary>The source itself soon plays something else.</summary>
    private static Voice Hold(SoundSource? source, bool isLoop)
    {
        source?.IsLoop = isLoop;
        return source?.Voice ?? default;
    }
}
