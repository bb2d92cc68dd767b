namespace BrakmorTolvin.Synth;

/// <summary>What a layer of an instrument is asked to play.</summary>
/// <param name="Held">Seconds until the key is let go.</param>
/// <param name="Volume">From 0 to 1; a harder stroke is also brighter.</param>
internal readonly record struct Stroke(float Pitch, float Held, float Volume, uint Seed);

/// <summary>One of the tones that make up the sound of an instrument.</summary>
internal abstract class Layer(LayerSettings settings)
{
    private readonly float m_tune = settings.Take("tune", 0);

    protected float Level { get; } = settings.Take("level", 1);

    /// <summary>Seconds that a note is heard.</summary>
    public abstract float GetLength(Stroke stroke);

    public abstract Tone Start(Stroke stroke);

    protected float GetFrequency(Stroke stroke) => Pitch.ToFrequency(stroke.Pitch + m_tune);
}
