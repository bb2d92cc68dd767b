using System.Runtime.Intrinsics;

namespace BrakmorTolvin.Synth;

/// <summary>
/// Something struck that swings freely and dies away: a bar, a bell, a string. "ring 4 level .2 decay .3" sounds two octaves above the
/// note. High notes die away sooner than low ones, as in wood and metal.
/// </summary>
internal sealed class RingLayer(float ratio, LayerSettings settings) : Layer(settings)
{
    private readonly float m_decay = settings.Take("decay", 0.8f);
    private readonly EnvelopeShape m_envelope = new(settings.Take("attack", 0.002f), 0, 1, settings.Take("release", 0));

    public override float GetLength(Stroke stroke) => MathF.Min(GetDecay(stroke), m_envelope.GetLength(stroke.Held));

    public override Tone Start(Stroke stroke)
    {
        float softness = ratio > 1 ? MathF.Sqrt(stroke.Volume) : 1;
        return new RingTone(
            GetFrequency(stroke) * ratio,
            GetDecay(stroke),
            Level * stroke.Volume * softness,
            new Envelope(m_envelope, stroke.Held),
            GetLength(stroke));
    }

    private float GetDecay(Stroke stroke) => m_decay * MathF.Pow(2, (Pitch.MiddleC - stroke.Pitch) / 24);

    /// <summary>Eight samples in a row are turned on by eight steps at once, which costs next to nothing.</summary>
    private sealed class RingTone : Tone
    {
        private readonly float m_cosine;
        private readonly float m_sine;
        private Vector256<float> m_real;
        private Vector256<float> m_imaginary;

        public RingTone(float frequency, float decay, float level, Envelope envelope, float length)
            : base(frequency < SoundMixer.Rate * 0.4f ? level : 0, envelope, length)
        {
            double turn = Math.Tau * frequency / SoundMixer.Rate;
            double fall = Envelope.GetFall(decay);
            Span<float> real = stackalloc float[8];
            Span<float> imaginary = stackalloc float[8];
            for (int index = 0; index < 8; index++)
            {
                double size = Math.Pow(fall, index);
                real[index] = (float)(size * Math.Cos(turn * index));
                imaginary[index] = (float)(size * Math.Sin(turn * index));
            }

            m_real = Vector256.Create<float>(real);
            m_imaginary = Vector256.Create<float>(imaginary);
            m_cosine = (float)(Math.Pow(fall, 8) * Math.Cos(turn * 8));
            m_sine = (float)(Math.Pow(fall, 8) * Math.Sin(turn * 8));
        }

        protected override void Fill(Span<float> samples)
        {
            Vector256<float> real = m_real;
            Vector256<float> imaginary = m_imaginary;
            for (int index = 0; index < samples.Length; index += 8)
            {
                imaginary.CopyTo(samples[index..]);
                Vector256<float> next = real * m_cosine - imaginary * m_sine;
                imaginary = real * m_sine + imaginary * m_cosine;
                real = next;
            }

            m_real = real;
            m_imaginary = imaginary;
        }
    }
}
