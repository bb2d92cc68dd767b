using System.Numerics;

namespace BrakmorTolvin.Synth;

/// <summary>One layer of one note while it sounds.</summary>
internal abstract class Tone(float level, Envelope envelope, float length)
{
    /// <summary>Sample frames that are computed at a time. Everything begins on a multiple of eight.</summary>
    public const int BlockFrames = 256;

    private Envelope m_envelope = envelope;
    private int m_delay;
    private int m_left = (int)(length * SoundMixer.Rate);

    /// <summary>Frames of the first block that pass before the tone begins.</summary>
    public int Delay { set => m_delay = value; }

    /// <summary>Adds the next samples. False when the tone has died away.</summary>
    public bool Add(Span<float> output)
    {
        output = output[m_delay..];
        m_delay = 0;
        Span<float> samples = stackalloc float[BlockFrames];
        samples = samples[..output.Length];
        Fill(samples);
        m_envelope.Apply(samples);
        Mix(samples, output, level);
        m_left -= output.Length;
        return m_left > 0;
    }

    public static void Mix(ReadOnlySpan<float> samples, Span<float> output, float level)
    {
        int index = 0;
        for (; index <= samples.Length - Vector<float>.Count; index += Vector<float>.Count)
        {
            (new Vector<float>(output[index..]) + new Vector<float>(samples[index..]) * level).CopyTo(output[index..]);
        }

        for (; index < samples.Length; index++)
        {
            output[index] += samples[index] * level;
        }
    }

    protected abstract void Fill(Span<float> samples);
}
