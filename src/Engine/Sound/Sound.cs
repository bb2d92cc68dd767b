namespace BrakmorTolvin.Engine;

/// <summary>Plays clips. Without a device everything runs its course in silence, so that the game behaves the same.</summary>
public static class Sound
{
    private static SoundMixer s_mixer = new();
    private static ISoundDevice? s_device;

    /// <summary>Takes over the device that all sound goes to.</summary>
    public static void Open(ISoundDevice device)
    {
        s_device?.Dispose();
        s_device = null;
        if (device.Start(s_mixer))
        {
            s_device = device;
        }
        else
        {
            device.Dispose();
        }
    }

    /// <summary>Plays a clip at once. When far too many sounds are under way the new one is left out.</summary>
    /// <param name="start">The position in seconds to begin at.</param>
    public static Voice Play(
        SoundClip clip, SoundGroup group, float volume = 1, float pitch = 1, float pan = 0, bool isLoop = false, float start = 0)
    {
        clip.Prepare();
        return s_mixer.TakeVoice() is { } run ? run.Start(clip, group, volume, pitch, pan, isLoop, start) : default;
    }

    internal static void PassFrame()
    {
        if (s_device is null && !MainLoop.IsPaused)
        {
            s_mixer.Skip(Time.UnscaledDelta);
        }
    }

    internal static void Reset()
    {
        s_device?.Dispose();
        s_device = null;
        s_mixer = new SoundMixer();
        SoundGroup.ResetAll();
    }
}
