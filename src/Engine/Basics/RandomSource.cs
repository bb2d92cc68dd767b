namespace BrakmorTolvin.Engine;

/// <summary>
/// Chance with a state that can be read and put back, so that a saved seed gives the same draw again. The game uses
/// <see cref="Shared"/>; a feature that must not disturb the others has its own.
/// </summary>
public sealed class RandomSource(ulong state)
{
    public static RandomSource Shared { get; set; } = new((ulong)Random.Shared.NextInt64());

    public ulong State { get; set; } = state;

    /// <summary>A whole number from <paramref name="least"/> up to, but without, <paramref name="end"/>.</summary>
    public int Next(int least, int end) => end <= least ? least : least + (int)(Next() % (ulong)((long)end - least));

    public int Next(int end) => Next(0, end);

    /// <summary>A number between two others, both of which can come up.</summary>
    public float Next(float least, float most) => least + (most - least) * (float)((Next() >> 40) / (double)0xFFFFFF);

    /// <summary>From 0 up to, but without, 1.</summary>
    public double NextDouble() => (Next() >> 11) * (1.0 / (1UL << 53));

    /// <summary>One step of the SplitMix64 sequence.</summary>
    private ulong Next()
    {
        State += 0x9E3779B97F4A7C15;
        ulong mixed = State;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
