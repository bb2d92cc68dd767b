using System.Runtime.InteropServices;

namespace BrakmorTolvin.Synth;

/// <summary>
/// How the loudness of a tone runs: it rises evenly, falls to the level at which it is held, and dies away once the note ends. Falls
/// take the given seconds to come down by 60 dB. Without a release the note rings on as it likes.
/// </summary>
internal readonly record struct EnvelopeShape(float Attack, float Decay, float Sustain, float Release)
{
    /// <summary>Seconds until nothing is left of a note that is held for some time.</summary>
    public float GetLength(float held)
    {
        float released = Release > 0 ? held + Release : float.PositiveInfinity;
        float decayed = Sustain > 0 ? float.PositiveInfinity : Attack + Decay;
        return MathF.Min(released, decayed);
    }
}

/// <summary>Gives a tone its loudness, sample by sample.</summary>
[StructLayout(LayoutKind.Auto)]
internal struct Envelope(EnvelopeShape shape, float held)
{
    private const float Rate = SoundMixer.Rate;

    private readonly float m_rise = 1 / MathF.Max(shape.Attack * Rate, 1);
    private readonly float m_decay = GetFall(shape.Decay);
    private readonly float m_release = GetFall(shape.Release);
    private int m_held = shape.Release > 0 ? (int)(held * Rate) : int.MaxValue;
    private bool m_isRising = true;
    private float m_value;

    /// <summary>The factor by which a sound falls with each sample when it takes some seconds for 60 dB.</summary>
    public static float GetFall(float seconds) => seconds > 0 ? MathF.Exp(-6.9078f / (seconds * Rate)) : 0;

    public void Apply(Span<float> samples)
    {
        int held = Math.Min(m_held, samples.Length);
        m_held -= held;
        int index = 0;
        for (; index < held && m_isRising; index++)
        {
            m_value += m_rise;
            samples[index] *= m_value;
            m_isRising = m_value < 1;
        }

        if (shape.Sustain < 1 || m_value < 1)
        {
            for (; index < held; index++)
            {
                m_value = shape.Sustain + (m_value - shape.Sustain) * m_decay;
                samples[index] *= m_value;
            }
        }

        for (index = held; index < samples.Length; index++)
        {
            m_value *= m_release;
            samples[index] *= m_value;
        }
    }
}
