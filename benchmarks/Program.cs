using System.Diagnostics;
using System.Globalization;
using BrakmorTolvin.Benchmarks;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

(string Name, Action Run)[] groups =
[
    ("engine", EngineFigures.Run),
    ("core", CoreFigures.Run),
    ("text", TextFigures.Run),
    ("economy", EconomyFigures.Run),
    ("world", WorldFigures.Run),
    ("life", LifeFigures.Run),
    ("sound", SoundFigures.Run),
];

// Each group has a process of its own, so that none leaves the next a warm cache or a closed window.
if (args.Length == 0)
{
    foreach ((string name, _) in groups)
    {
        using var measured = Process.Start(Environment.ProcessPath!, name);
        measured.WaitForExit();
    }

    return 0;
}

Action? run = groups.FirstOrDefault(group => group.Name == args[0]).Run;
if (run is null)
{
    Console.Error.WriteLine($"There is no group \"{args[0]}\"; there are {string.Join(", ", groups.Select(static group => group.Name))}.");
    return 2;
}

Figures.SilenceOthers();
run();
return 0;
