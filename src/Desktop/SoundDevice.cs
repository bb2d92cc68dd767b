using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>Plays what the mixer makes on the system's standard loudspeaker.</summary>
internal sealed unsafe partial class SoundDevice : ISoundDevice
{
    /// <summary>The callback carries no data of its own, and the system's sound can only be opened once anyway.</summary>
    private static SoundMixer? s_mixer;

    private AudioStream m_stream;

    public bool Start(SoundMixer mixer)
    {
        SilenceSystemMessages();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            return false;
        }

        s_mixer = mixer;
        m_stream = Raylib.LoadAudioStream(SoundMixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(m_stream, &Fill);
        Raylib.PlayAudioStream(m_stream);
        return true;
    }

    public void Dispose()
    {
        if (Raylib.IsAudioDeviceReady())
        {
            Raylib.UnloadAudioStream(m_stream);
            Raylib.CloseAudioDevice();
        }

        s_mixer = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames) => s_mixer?.Mix(new Span<float>(samples, (int)frames * 2));

    /// <summary>On a Linux machine without a loudspeaker the system's library would fill the terminal with its search for one.</summary>
    private static void SilenceSystemMessages()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out _))
        {
            SetErrorHandler(&Ignore);
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
