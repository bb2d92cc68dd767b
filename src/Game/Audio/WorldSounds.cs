namespace BrakmorTolvin.Game;

/// <summary>What critters, visitors and incidents ask of the sound and music players. Until those have signed up, it is quiet.</summary>
public static class WorldSounds
{
    private const float CritterVolume = .075f;

    /// <summary>Plays an effect at a volume, in a loop or once, and gives its source, or none when effects are off.</summary>
    public static Func<TolvinSound, float, bool, SoundSource?>? EffectPlayer { get; set; }

    /// <summary>Plays one of the takes of a sound by its name. The last argument asks for a big moment, which takes over a source that plays it already.</summary>
    public static Func<string, float, bool, SoundSource?>? NamedPlayer { get; set; }

    /// <summary>Picks the music for the environment on show: that of its incident, or the main theme.</summary>
    public static Action? MusicPicker { get; set; }

    public static SoundSource? Play(TolvinSound sound, float volume = CritterVolume, bool isLoop = false) => EffectPlayer?.Invoke(sound, volume, isLoop);

    public static SoundSource? Play(string name, float volume, bool isShowcase = false) => name == "" ? null : NamedPlayer?.Invoke(name, volume, isShowcase);
}
