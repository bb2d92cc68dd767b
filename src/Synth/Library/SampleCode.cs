namespace BrakmorTolvin.Synth;

/// <summary>
/// Packs samples into a quarter of their size. Each run of 64 is told as small steps away from what the samples before lead to expect;
/// a byte ahead of them says how large the steps are and which expectation served best.
/// </summary>
internal static class SampleCode
{
    public const int RunSamples = 64;
    public const int RunBytes = 1 + RunSamples / 2;

    private const int MostSteps = 7;
    private const int Guesses = 4;

    private static readonly float[] s_sizes = [.. Enumerable.Range(0, 256 / Guesses).Select(static size => MathF.Pow(2, size / 4f))];

    /// <summary>The samples before a run, as the reader will know them.</summary>
    public record struct Past(int Last, int Second, int Third);

    public static void Write(ReadOnlySpan<short> samples, Span<byte> code, ref Past past)
    {
        (int guess, int reach) = Choose(samples, past);
        int size = 0;
        while (size < s_sizes.Length - 1 && s_sizes[size] * (MostSteps + 0.5f) < reach)
        {
            size++;
        }

        code[0] = (byte)(size * Guesses + guess);
        float scale = 1 / s_sizes[size];
        for (int index = 0; index < RunSamples; index++)
        {
            int steps = (int)Math.Clamp(MathF.Round((samples[index] - Expect(guess, past)) * scale), -MostSteps, MostSteps);
            int half = (steps & 15) << (index % 2 * 4);
            code[1 + index / 2] = (byte)(index % 2 == 0 ? half : code[1 + index / 2] | half);
            Advance(ref past, guess, steps, s_sizes[size]);
        }
    }

    public static void Read(ReadOnlySpan<byte> code, Span<short> samples, int stride, ref Past past)
    {
        int guess = code[0] % Guesses;
        float size = s_sizes[code[0] / Guesses];
        for (int index = 0; index < RunSamples; index++)
        {
            int steps = (sbyte)(code[1 + index / 2] << (index % 2 == 0 ? 4 : 0)) >> 4;
            Advance(ref past, guess, steps, size);
            samples[index * stride] = (short)past.Last;
        }
    }

    private static (int Guess, int Reach) Choose(ReadOnlySpan<short> samples, Past past)
    {
        Span<int> reach = stackalloc int[Guesses];
        foreach (short sample in samples)
        {
            for (int guess = 0; guess < Guesses; guess++)
            {
                reach[guess] = Math.Max(reach[guess], Math.Abs(sample - Expect(guess, past)));
            }

            past = new Past(sample, past.Last, past.Second);
        }

        int best = 0;
        for (int guess = 1; guess < Guesses; guess++)
        {
            best = reach[guess] < reach[best] ? guess : best;
        }

        return (best, reach[best]);
    }

    /// <summary>Silence, a level, a slope, or a curve goes on.</summary>
    private static int Expect(int guess, Past past) => guess switch
    {
        0 => 0,
        1 => past.Last,
        2 => 2 * past.Last - past.Second,
        _ => 3 * (past.Last - past.Second) + past.Third,
    };

    private static void Advance(ref Past past, int guess, int steps, float size)
    {
        int next = Math.Clamp(Expect(guess, past) + (int)MathF.Round(steps * size), short.MinValue, short.MaxValue);
        past = new Past(next, past.Last, past.Second);
    }
}
