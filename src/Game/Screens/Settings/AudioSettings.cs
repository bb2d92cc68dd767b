namespace BrakmorTolvin.Game;

public enum AudioSelection
{
    Sound,
    Music,
}

/// <summary>Whether the player wants to hear effects and music on this machine.</summary>
public static class AudioSettings
{
    public static bool IsOn(AudioSelection audio) => Preferences.GetInt(KeyOf(audio), 1) == 1;

    public static void Toggle(AudioSelection audio)
    {
        Preferences.SetInt(KeyOf(audio), IsOn(audio) ? 0 : 1);
        Preferences.Save();
        Apply();
    }

    /// <summary>Silences what the player has switched off. Called once at the start.</summary>
    public static void Apply()
    {
        SoundGroup.Effects.IsMuted = SoundGroup.ShowcaseEffects.IsMuted = !IsOn(AudioSelection.Sound);
        SoundGroup.Music.IsMuted = !IsOn(AudioSelection.Music) || (MusicManager.Exists && MusicManager.Instance.IsPausedForDeviceMusic);
    }

    private static string KeyOf(AudioSelection audio) => audio == AudioSelection.Sound ? "SoundSetting" : "MusicSetting";
}
