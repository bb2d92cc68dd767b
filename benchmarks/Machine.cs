using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Benchmarks;

/// <summary>
/// How fast this machine is at the moment. Limits of time are written for a usual one; a slower or busy one gets as much more time as it
/// takes for a piece of work that never changes.
/// </summary>
internal static class Machine
{
    private const int Rounds = 50;

    /// <summary>Like a frame, the work is for several cores and done when the last of them is.</summary>
    private const int Parts = 8;

    /// <summary>Milliseconds that the work takes on a usual machine of eight cores.</summary>
    private const double UsualTime = 0.9;

    private static readonly uint[] s_values = [.. Enumerable.Range(0, 1 << 20).Select(static index => (uint)index * 2654435761)];
    private static readonly uint[] s_results = new uint[Parts];

    /// <summary>1 for a machine of usual speed and any faster one, 2 for one that takes twice as long.</summary>
    public static double Slowness => Math.Max(1, Figures.Time(Rounds, static () => Parallel.For(0, Parts, Work)) / UsualTime);

    /// <summary>Computes, and reads all over the memory. Compiled at once, since code that gets faster meanwhile measures nothing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Work(int part)
    {
        uint[] values = s_values;
        uint found = (uint)part;
        for (int step = 0; step < 100_000; step++)
        {
            found = found * 1664525 + values[(found >> 8) & (values.Length - 1)];
        }

        s_results[part] = found;
    }
}
