namespace BrakmorTolvin.Synth;

/// <summary>The overtones of a sustained tone, and the wave that they add up to.</summary>
internal static class WaveShape
{
    /// <summary>One more sample stands at the end, the first again.</summary>
    public const int Samples = 2048;

    private const int MostHarmonics = 64;

    private static readonly float[] s_sine =
        [.. Enumerable.Range(0, Samples).Select(static index => (float)Math.Sin(Math.Tau * index / Samples))];

    /// <summary>Where the mouth lets the voice through, in Hz.</summary>
    private static readonly Dictionary<string, (float First, float Second, float Third)> s_vowels = new()
    {
        ["a"] = (800, 1200, 2800),
        ["e"] = (430, 1800, 2600),
        ["i"] = (300, 2200, 3000),
        ["o"] = (460, 820, 2700),
        ["u"] = (320, 680, 2400),
    };

    public static bool IsKnown(string shape) => s_vowels.ContainsKey(shape) || shape is "sine" or "saw" or "square" or "soft" or "organ";

    /// <param name="cutoff">The frequency from which on overtones fade.</param>
    /// <param name="size">Of the mouth that forms a vowel; 1 is a grown person's.</param>
    public static float[] Build(string shape, float frequency, float cutoff, float size)
    {
        float[] wave = new float[Samples + 1];
        int harmonics = Math.Clamp((int)(16000 / frequency), 1, MostHarmonics);
        float power = 0;
        for (int harmonic = 1; harmonic <= harmonics; harmonic++)
        {
            float distance = harmonic * frequency / cutoff;
            float amplitude = GetAmplitude(shape, harmonic, frequency * size) / (1 + distance * distance);
            power += amplitude * amplitude;
            if (MathF.Abs(amplitude) > 0.0005f)
            {
                for (int index = 0; index < Samples; index++)
                {
                    wave[index] += amplitude * s_sine[index * harmonic % Samples];
                }
            }
        }

        // All shapes are equally loud.
        float scale = 0.7f / MathF.Sqrt(power);
        for (int index = 0; index < Samples; index++)
        {
            wave[index] *= scale;
        }

        wave[Samples] = wave[0];
        return wave;
    }

    private static float GetAmplitude(string shape, int harmonic, float frequency) => shape switch
    {
        "sine" => harmonic == 1 ? 1 : 0,
        "saw" => 1f / harmonic,
        "square" => harmonic % 2 == 1 ? 1f / harmonic : 0,
        "soft" => 1f / (harmonic * harmonic),
        "organ" => harmonic switch { 1 => 1, 2 => 0.6f, 3 => 0.35f, 4 => 0.25f, 8 => 0.1f, _ => 0 },
        _ => GetVoice(s_vowels[shape], harmonic, harmonic * frequency),
    };

    private static float GetVoice((float First, float Second, float Third) vowel, int harmonic, float frequency) =>
        (Resonate(vowel.First, frequency) + 0.5f * Resonate(vowel.Second, frequency) + 0.2f * Resonate(vowel.Third, frequency) + 0.02f)
        / MathF.Sqrt(harmonic);

    private static float Resonate(float formant, float frequency)
    {
        float distance = (frequency - formant) / (60 + formant * 0.08f);
        return 1 / (1 + distance * distance);
    }
}
