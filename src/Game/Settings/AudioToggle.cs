namespace BrakmorTolvin.Game;

/// <summary>Makes the toggle on its object the switch for effects or for music.</summary>
public sealed class AudioToggle : Component
{
    public AudioSelection Audio { get; set; }

    protected override void OnCreated()
    {
        AudioSettings.Apply();
        Get<Toggle>()!.Toggled += _ => AudioSettings.Toggle(Audio);
    }

    protected override void OnEnabled() => Get<Toggle>()!.SetQuietly(AudioSettings.IsOn(Audio));
}
