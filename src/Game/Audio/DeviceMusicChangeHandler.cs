namespace BrakmorTolvin.Game;

/// <summary>Lets the game's music give way while the player listens to other music on this machine.</summary>
public sealed class DeviceMusicChangeHandler : Component
{
    /// <summary>What knows of the machine's music; whoever can hear it sets it before the game starts.</summary>
    public static IDeviceMusicChangeListener AudioListener { get; set; } = new DeviceMusicChangeListener_Stub();

    public void OnDeviceAudioChanged(string message)
    {
        Log.Info(0, "DeviceAudioChanged: {0}", message);
        MusicManager.Instance.PauseMusicForDeviceMusic(AudioListener.IsActive());
    }

    protected override void OnCreated() => AudioListener.RegisterAudioEventCallback(OnDeviceAudioChanged);
}

/// <summary>Hears when the machine plays music that isn't the game's.</summary>
public interface IDeviceMusicChangeListener
{
    /// <param name="receiver">Is told on the main loop when other music begins or ends; the text goes into the log.</param>
    void RegisterAudioEventCallback(Action<string> receiver);

    /// <summary>Other music plays.</summary>
    bool IsActive();
}

/// <summary>Hears nothing. No desktop tells a game what else is playing.</summary>
public sealed class DeviceMusicChangeListener_Stub : IDeviceMusicChangeListener
{
    public void RegisterAudioEventCallback(Action<string> receiver) { }

    public bool IsActive() => false;
}
