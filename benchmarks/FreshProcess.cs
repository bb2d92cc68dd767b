using System.Diagnostics;

namespace BrakmorTolvin.Benchmarks;

/// <summary>Measures what happens once in a process in one of its own: this program again, which answers with a line.</summary>
internal static class FreshProcess
{
    /// <summary>The data folder that this process was given, or null when it is the one that a person has started.</summary>
    public static string? Folder => Environment.GetCommandLineArgs() is [_, _, var folder] ? folder : null;

    /// <summary>Has a process do something, and returns the line and the milliseconds from its start to that line.</summary>
    public static (string Line, double Spent) Ask(string group, string folder)
    {
        long start = Stopwatch.GetTimestamp();
        var program = new ProcessStartInfo(Environment.ProcessPath!, [group, folder]) { RedirectStandardOutput = true };
        using Process asked = Process.Start(program)!;
        string? line = asked.StandardOutput.ReadLine();
        double spent = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        asked.WaitForExit();
        return (line ?? throw new InvalidOperationException($"The process for \"{group}\" ended without an answer."), spent);
    }
}
