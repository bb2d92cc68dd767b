namespace BrakmorTolvin.Game;

/// <summary>Plays a track when its object appears or its button is pressed. The game itself doesn't use it.</summary>
public sealed class MusicTrigger : Component
{
    public enum Trigger
    {
        OnEnabled,
        OnButtonPressed,
    }

    public MusicTrackType Track { get; set; }

    public Trigger TriggerEvent { get; set; }

    /// <summary>Goes on where the track was last stopped.</summary>
    public bool Continue { get; set; }

    public void ButtonPress() => Fire(Trigger.OnButtonPressed);

    protected override void OnEnabled() => Fire(Trigger.OnEnabled);

    private void Fire(Trigger trigger)
    {
        if (trigger == TriggerEvent && MusicManager.Exists)
        {
            MusicManager.Instance.PlayMusic(Track, Continue, false);
        }
    }
}
