namespace BrakmorTolvin.Game;

/// <summary>Plays an effect at a moment of an animation.</summary>
public sealed class AnimSoundEvent : Component
{
    public TolvinSound Sound { get; set; }

    public bool Looped { get; set; }

    public float Volume { get; set; } = .3f;

    public void PlaySound() => Sound.Play(Volume, Looped);
}
