/*
 * Plays a tone from ready-made waves of one cycle, read at the speed that the pitch asks for.
 * Start takes from a cache the wave that the note begins with and the one it ends with, both built
 * by WaveShape, and hands them to a WaveTone. Fill works out pitch, loudness and the blend of the
 * two once for 32 samples, and Play reads the waves, once or, when detuned, twice. Tones share the
 * waves and only read them, while phases and time belong to each tone.
 */
using System.Collections.Concurrent;

namespace BrakmorTolvin.Synth;

/// <summary>
/// A sustained tone: blown, bowed, sung or electric. "wave saw cutoff 500 to 2400 over .08" opens like a horn; "wave u into a over .1"
/// says "wa".
/// </summary>
internal sealed class WaveLayer : Layer
{
    /// <summary>
    /// Keyed by the exact frequency, on which the overtones of a wave depend; entries stay for the
    /// life of the layer.
    /// </summary>
    private readonly ConcurrentDictionary<float, (float[] Start, float[] End)> m_waves = new();
    private readonly EnvelopeShape m_envelope;
    private readonly string m_shape;
    private readonly string m_endShape;
    private readonly float m_cutoff;
    private readonly float m_endCutoff;
    private readonly float m_size;
    private readonly float m_morphTime;
    private readonly float m_glide;
    private readonly float m_glideTime;
    private readonly float m_vibrato;
    private readonly float m_vibratoRate;
    private readonly float m_tremolo;
    private readonly float m_detune;

    public WaveLayer(string shape, LayerSettings settings)
        : base(settings)
    {
        m_shape = shape;
        m_endShape = settings.Take("into", shape);
        m_cutoff = settings.Take("cutoff", 20000);
        // Falls back on the cutoff just read, so this has to come after it.
        m_endCutoff = settings.Take("to", m_cutoff);
        m_morphTime = settings.Take("over", 0.1f);
        m_size = settings.Take("size", 1);
        m_glide = settings.Take("glide", 0);
        m_glideTime = settings.Take("time", 0.05f);
        m_vibrato = settings.Take("vibrato", 0);
        m_tremolo = settings.Take("tremolo", 0);
        m_vibratoRate = settings.Take("rate", 5.5f);
        m_detune = settings.Take("detune", 0);
        m_envelope = new EnvelopeShape(
            settings.Take("attack", 0.01f), settings.Take("decay", 0.3f), settings.Take("sustain", 1), settings.Take("release", 0.12f));
        if (!WaveShape.IsKnown(m_shape) || !WaveShape.IsKnown(m_endShape))
        {
            throw new ScoreException($"there is no wave \"{m_shape}\" or \"{m_endShape}\"");
        }
    }

    public override float GetLength(Stroke stroke) => m_envelope.GetLength(stroke.Held);

    public override Tone Start(Stroke stroke)
    {
        float frequency = GetFrequency(stroke);
        (float[] start, float[] end) = m_waves.GetOrAdd(frequency, BuildWaves);
        return new WaveTone(this, frequency, start, end, stroke, Level * stroke.Volume, GetLength(stroke));
    }

    private (float[] Start, float[] End) BuildWaves(float frequency)
    {
        float[] start = WaveShape.Build(m_shape, frequency, m_cutoff, m_size);
        // A steady tone gets the same array twice, and WaveTone tells by this identity that there
        // is nothing to blend.
        bool isSteady = m_endShape == m_shape && m_endCutoff == m_cutoff;
        return (start, isSteady ? start : WaveShape.Build(m_endShape, frequency, m_endCutoff, m_size));
    }

    private sealed class WaveTone(
        WaveLayer layer, float frequency, float[] start, float[] end, Stroke stroke, float level, float length)
        : Tone(level, new Envelope(layer.m_envelope, stroke.Held), length)
    {
        private const int StepFrames = 32;
        private const float StepTime = (float)StepFrames / SoundMixer.Rate;
        /// <summary>
        /// The top 11 bits of the phase pick one of 2^11 = 2048 samples, so this must change along
        /// with WaveShape.Samples.
        /// </summary>
        private const int IndexBits = 11;
        private const int FractionBits = 32 - IndexBits;

        /// <summary>
        /// Detune is in cents and moves one voice up and the other down, so 10 sets them 20 cents
        /// apart.
        /// </summary>
        private readonly float m_detune = MathF.Pow(2, layer.m_detune / 1200);
        private float m_time;
        private float m_morph = start == end ? 0 : 1;
        private uint m_phase;
        private uint m_secondPhase = 0x60000000;

        protected override void Fill(Span<float> samples)
        {
            for (int from = 0; from < samples.Length; from += StepFrames)
            {
                Span<float> step = samples.Slice(from, Math.Min(StepFrames, samples.Length - from));
                float swing = MathF.Sin(MathF.Tau * layer.m_vibratoRate * m_time);
                // In semitones: a glide of -2 starts two below the note and has 0.74 left to go
                // after the glide time. The vibrato swells over the first 0.2 seconds.
                float bend = layer.m_glide * MathF.Exp(-m_time / layer.m_glideTime) + layer.m_vibrato * swing * MathF.Min(m_time * 5, 1);
                // A full cycle is 2^32 steps of phase, so the overflow of the uint wraps the wave
                // around by itself.
                float turn = frequency * (bend == 0 ? 1 : MathF.Pow(2, bend / 12)) * (4294967296f / SoundMixer.Rate);
                float loudness = 1 - layer.m_tremolo * (0.5f + 0.5f * swing);
                float morph = start == end ? 0 : MathF.Exp(-m_time / layer.m_morphTime);
                if (layer.m_detune == 0)
                {
                    Play(step, ref m_phase, (uint)turn, morph, loudness);
                }
                else
                {
                    Play(step, ref m_phase, (uint)(turn * m_detune), morph, loudness * 0.6f);
                    Play(step, ref m_secondPhase, (uint)(turn / m_detune), morph, loudness * 0.6f);
                }

                // Only now, as both voices must blend from the same old value.
                m_morph = morph;
                m_time += StepTime;
            }
        }

        private void Play(Span<float> samples, ref uint phase, uint turn, float morph, float loudness)
        {
            const float Fraction = 1f / (1 << FractionBits);
            float share = m_morph;
            float change = (morph - share) / StepFrames;
            for (int index = 0; index < samples.Length; index++)
            {
                // At the last index, 2047, the neighbour is the extra sample that repeats the
                // first.
                int at = (int)(phase >> FractionBits);
                float between = (phase & ((1 << FractionBits) - 1)) * Fraction;
                float sample = end[at] + (end[at + 1] - end[at]) * between;
                if (share > 0.001f)
                {
                    float early = start[at] + (start[at + 1] - start[at]) * between;
                    sample += (early - sample) * share;
                }

                // Added, not set, because a second voice may follow; the buffer has to come in
                // zeroed.
                samples[index] += sample * loudness;
                share += change;
                phase += turn;
            }
        }
    }
}
