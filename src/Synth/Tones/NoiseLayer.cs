/*
 * Makes noise tones by running random samples through a filter whose frequency glides from a start
 * to an end. The layer reads its settings once, and Start gives each stroke a NoiseTone with its
 * own filter state, random state and glide. Tone.Add calls Fill, which sets the frequency anew
 * every 32 samples and leaves the samples between to Filter; envelope and level come afterwards in
 * Tone.
 */
namespace BrakmorTolvin.Synth;

/// <summary>
/// Filtered noise: breath, brushes, shakers, wind and bangs. "noise band 2000 to 400 over .3 decay .2" lets through what lies around a
/// frequency that glides; "low" and "high" let through what lies below or above. The frequency is that for the note C4.
/// </summary>
internal sealed class NoiseLayer(string kind, float frequency, LayerSettings settings) : Layer(settings)
{
    private readonly (float Low, float Band, float High) m_mix = kind switch
    {
        "low" => (1, 0, 0),
        "band" => (0, 1, 0),
        "high" => (0, 0, 1),
        _ => throw new ScoreException($"noise is low, band or high, not \"{kind}\""),
    };

    private readonly float m_start = frequency;
    private readonly float m_end = settings.Take("to", frequency);
    private readonly float m_time = settings.Take("over", 0.1f);
    /// <summary>
    /// A higher focus means less damping and so a narrower band: focus 4 gives 0.25.
    /// </summary>
    private readonly float m_damping = 1 / settings.Take("focus", 1);
    private readonly EnvelopeShape m_envelope = new(
        settings.Take("attack", 0.002f), settings.Take("decay", 0.1f), settings.Take("sustain", 0), settings.Take("release", 0.1f));

    public override float GetLength(Stroke stroke) => m_envelope.GetLength(stroke.Held);

    public override Tone Start(Stroke stroke)
    {
        float scale = GetFrequency(stroke) / Pitch.ToFrequency(Pitch.MiddleC);
        return new NoiseTone(this, scale, stroke, Level * stroke.Volume, GetLength(stroke));
    }

    private sealed class NoiseTone(NoiseLayer layer, float scale, Stroke stroke, float level, float length)
        : Tone(level, new Envelope(layer.m_envelope, stroke.Held), length)
    {
        private const int StepFrames = 32;

        /// <summary>
        /// The distance shrinks to 1/e in 0.4 of the glide time, so about 8 % of it is left when
        /// that time is over: at C4, 2000 to 400 has then come down to about 456 Hz.
        /// </summary>
        private readonly float m_approach = MathF.Exp(-StepFrames / (layer.m_time * 0.4f * SoundMixer.Rate));
        private readonly float m_end = MathF.Log(layer.m_end * scale);
        /// <summary>
        /// The pitch scale cancels out of this ratio, so only the end needs it.
        /// </summary>
        private float m_distance = MathF.Log(layer.m_start / layer.m_end);
        /// <summary>
        /// Never zero, as the shifts and XORs in Filter would turn zero into zero for good.
        /// </summary>
        private uint m_random = stroke.Seed * 2654435761 | 1;
        private float m_first;
        private float m_second;

        protected override void Fill(Span<float> samples)
        {
            for (int from = 0; from < samples.Length; from += StepFrames)
            {
                float frequency = MathF.Min(MathF.Exp(m_end + m_distance), 18000);
                m_distance *= m_approach;
                Filter(samples.Slice(from, Math.Min(StepFrames, samples.Length - from)), MathF.Tan(MathF.PI * frequency / SoundMixer.Rate));
            }
        }

        /// <summary>A state-variable filter: it stays calm while its frequency moves.</summary>
        private void Filter(Span<float> samples, float g)
        {
            float k = layer.m_damping;
            float a = 1 / (1 + g * (g + k));
            (float low, float band, float high) = layer.m_mix;
            for (int index = 0; index < samples.Length; index++)
            {
                m_random ^= m_random << 13;
                m_random ^= m_random >> 17;
                m_random ^= m_random << 5;
                // Read as signed, the bits give noise around zero, from -1 to 1.
                float noise = (int)m_random * (1 / 2147483648f);
                float toLow = noise - m_second;
                float bandOut = a * (m_first + g * toLow);
                float lowOut = m_second + g * bandOut;
                m_first = 2 * bandOut - m_first;
                m_second = 2 * lowOut - m_second;
                // The band peaks at 1 / k, so the factor k brings it back to 1 whatever the focus.
                samples[index] = low * lowOut + band * k * bandOut + high * (noise - k * bandOut - lowOut);
            }
        }
    }
}
