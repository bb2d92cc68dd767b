namespace BrakmorTolvin.Game;

/// <summary>Gives the button or toggle on its object a sound.</summary>
public sealed class TolvinButtonSound : Component
{
    private const float Volume = .15f;

    public TolvinSound sound { get; set; }

    /// <summary>The pitch changes by a random value of this range; with 0 and 0 it stays.</summary>
    public float PitchRandMin { get; set; }

    public float PitchRandMax { get; set; }

    public void PlaySound()
    {
        Voice voice = sound.Play(Volume);
        if (PitchRandMin != 0 || PitchRandMax != 0)
        {
            voice.SetPitch(1 + RandomSource.Shared.Next(PitchRandMin, PitchRandMax));
        }
    }

    public void PlaySoundWhenToggled(bool enabled)
    {
        if (enabled)
        {
            PlaySound();
        }
    }

    protected override void OnEnabled()
    {
        Get<Button>()?.Clicked += PlaySound;
        Get<Toggle>()?.Toggled += PlaySoundWhenToggled;
    }

    protected override void OnDisabled()
    {
        Get<Button>()?.Clicked -= PlaySound;
        Get<Toggle>()?.Toggled -= PlaySoundWhenToggled;
    }
}
