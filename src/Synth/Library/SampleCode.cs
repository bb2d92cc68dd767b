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

    /// <summary>
    /// What is expected next: silence, the same level, the same slope, or the same curve. The bolder the guess, the more it is thrown off
    /// by what was lost in the samples before, and the more steps have to be kept free for that.
    /// </summary>
    private static readonly (int Last, int Second, int Third, float FreeSteps)[] s_guesses =
        [(0, 0, 0, 7.4f), (1, 0, 0, 6.9f), (2, -1, 0, 5.9f), (3, -3, 1, 3.9f)];

    private static readonly int[] s_sizes = [.. Enumerable.Range(0, 64).Select(static size => (int)MathF.Ceiling(MathF.Pow(2, size / 4f)))];

    /// <summary>The samples before a run, as the reader will know them.</summary>
    public record struct Past(int Last, int Second, int Third);

    public static void Write(ReadOnlySpan<short> samples, Span<byte> code, ref Past past)
    {
        (int guess, float need) = Choose(samples, past);
        int size = Math.Clamp((int)MathF.Ceiling(MathF.Log2(MathF.Max(need, 1)) * 4), 0, s_sizes.Length - 1);
        code[0] = (byte)(size * s_guesses.Length + guess);
        float scale = 1f / s_sizes[size];
        for (int index = 0; index < RunSamples; index += 2)
        {
            int first = WriteStep(samples[index], guess, size, scale, ref past);
            int second = WriteStep(samples[index + 1], guess, size, scale, ref past);
            code[1 + index / 2] = (byte)((first & 15) | (second << 4));
        }
    }

    public static void Read(ReadOnlySpan<byte> code, Span<short> samples, int stride, ref Past past)
    {
        int guess = code[0] % s_guesses.Length;
        int size = code[0] / s_guesses.Length;
        for (int index = 0; index < RunSamples; index++)
        {
            int steps = (sbyte)(code[1 + index / 2] << (index % 2 == 0 ? 4 : 0)) >> 4;
            Advance(Expect(guess, past), steps, size, ref past);
            samples[index * stride] = (short)past.Last;
        }
    }

    private static int WriteStep(short sample, int guess, int size, float scale, ref Past past)
    {
        int expected = Expect(guess, past);
        int steps = Math.Clamp((int)MathF.Round((sample - expected) * scale), -MostSteps, MostSteps);
        Advance(expected, steps, size, ref past);
        return steps;
    }

    /// <summary>Finds the guess that gets by with the smallest steps, and their size.</summary>
    private static (int Guess, float Need) Choose(ReadOnlySpan<short> samples, Past past)
    {
        int slope = past.Last - past.Second;
        int curve = slope - (past.Second - past.Third);
        int last = past.Last;
        (int level, int change, int bend, int twist) reach = default;
        foreach (short sample in samples)
        {
            int nextSlope = sample - last;
            int nextCurve = nextSlope - slope;
            reach.level = Math.Max(reach.level, Math.Abs((int)sample));
            reach.change = Math.Max(reach.change, Math.Abs(nextSlope));
            reach.bend = Math.Max(reach.bend, Math.Abs(nextCurve));
            reach.twist = Math.Max(reach.twist, Math.Abs(nextCurve - curve));
            (last, slope, curve) = (sample, nextSlope, nextCurve);
        }

        ReadOnlySpan<int> reaches = [reach.level, reach.change, reach.bend, reach.twist];
        (int Guess, float Need) best = (0, float.MaxValue);
        for (int guess = 0; guess < reaches.Length; guess++)
        {
            float need = reaches[guess] / s_guesses[guess].FreeSteps;
            best = need < best.Need ? (guess, need) : best;
        }

        return best;
    }

    private static int Expect(int guess, Past past)
    {
        ref readonly (int Last, int Second, int Third, float) weights = ref s_guesses[guess];
        return weights.Last * past.Last + weights.Second * past.Second + weights.Third * past.Third;
    }

    private static void Advance(int expected, int steps, int size, ref Past past)
    {
        int next = Math.Clamp(expected + steps * s_sizes[size], short.MinValue, short.MaxValue);
        past = new Past(next, past.Last, past.Second);
    }
}
