namespace BrakmorTolvin.Game;

/// <summary>Plays an effect at full volume when an animation has ended.</summary>
public sealed class AnimationSoundEvent : Component
{
    public TolvinSound sound { get; set; }

    public void OnAnimationComplete()
    {
        Log.Info(0, "OnAnimationComplete.");
        sound.Play(1);
    }
}
