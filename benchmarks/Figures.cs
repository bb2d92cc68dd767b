using System.Diagnostics;

namespace BrakmorTolvin.Benchmarks;

/// <summary>Prints what was measured, a line each, beside the limit that it has to keep.</summary>
internal static class Figures
{
    private static readonly TextWriter s_output = Console.Out;

    /// <summary>Whether every figure so far has kept its limit.</summary>
    public static bool AreKept { get; private set; } = true;

    /// <summary>Keeps what the game itself has to say out of the table. Its errors are still heard.</summary>
    public static void SilenceOthers()
    {
        s_output.Flush();
        Console.SetOut(TextWriter.Null);
    }

    /// <summary>Tells a line to the process that has started this one.</summary>
    public static void Answer(string line) => s_output.WriteLine(line);

    /// <summary>A limit of time is that of a usual machine, and wider on a slower one.</summary>
    public static void AtMost(string name, double value, string unit, double limit)
    {
        limit *= unit is "s" or "ms" or "us" && value > limit ? Machine.Slowness : 1;
        Print(name, value, unit, $"at most {limit:0.##}", value <= limit);
    }

    /// <inheritdoc cref="AtMost"/>
    public static void AtLeast(string name, double value, string unit, double limit)
    {
        limit /= unit == "fps" && value < limit ? Machine.Slowness : 1;
        Print(name, value, unit, $"at least {limit:0.##}", value >= limit);
    }

    /// <summary>The median time of one call in milliseconds, after some calls to warm up.</summary>
    public static double Time(int calls, Action action)
    {
        double[] spent = new double[calls];
        for (int call = -calls; call < calls; call++)
        {
            long start = Stopwatch.GetTimestamp();
            action();
            if (call >= 0)
            {
                spent[call] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }

        Array.Sort(spent);
        return spent[calls / 2];
    }

    private static void Print(string name, double value, string unit, string limit, bool isKept)
    {
        AreKept &= isKept;
        s_output.WriteLine($"{name,-44} {value,10:0.##} {unit,-6} {limit,-15} {(isKept ? "ok" : "short")}");
    }
}
