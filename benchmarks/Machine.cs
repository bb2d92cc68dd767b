using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Benchmarks;

/// <summary>
/// How fast this machine is at the moment. Limits of time are written for a usual one; a slower or busy one gets as much more time as it
/// takes for a piece of work that never changes.
/// </summary>
internal static class Machine
{
    private const int Rounds = 50;

    /// <summary>A software driver draws with all of them.</summary>
    private const double UsualCores = 8;

    /// <summary>Milliseconds that the work takes on a usual machine.</summary>
    private const double UsualTime = 0.8;

    private static readonly uint[] s_values = [.. Enumerable.Range(0, 1 << 20).Select(static index => (uint)index * 2654435761)];
    private static uint s_result;

    /// <summary>1 for a usual machine and any faster one, 2 for one that takes twice as long.</summary>
    public static double Slowness =>
        Math.Max(1, Figures.Time(Rounds, Work) / UsualTime) * Math.Max(1, UsualCores / Environment.ProcessorCount);

    /// <summary>Computes, and reads all over the memory. Compiled at once, since code that gets faster meanwhile measures nothing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Work()
    {
        uint[] values = s_values;
        uint found = s_result;
        for (int step = 0; step < 100_000; step++)
        {
            found = found * 1664525 + values[(found >> 8) & (values.Length - 1)];
        }

        s_result = found;
    }
}
