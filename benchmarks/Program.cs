using System.Diagnostics;
using System.Globalization;
using BrakmorTolvin.Benchmarks;
using BrakmorTolvin.Rules;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

// Measured is the whole game, not its first minutes.
TutorialManager.IsGuiding = false;

(string Name, Action Run)[] groups =
[
    ("engine", EngineFigures.Run),
    ("core", CoreFigures.Run),
    ("text", TextFigures.Run),
    ("widgets", WidgetFigures.Run),
    ("economy", EconomyFigures.Run),
    ("world", WorldFigures.Run),
    ("life", LifeFigures.Run),
    ("longplay", LongPlayFigures.Run),
    ("sound", SoundFigures.Run),
];

// Each group has a process of its own, so that none leaves the next a warm cache or a closed window.
if (args.Length == 0)
{
    List<string> failed = [];
    foreach ((string name, _) in groups)
    {
        using var measured = Process.Start(Environment.ProcessPath!, name);
        measured.WaitForExit();
        if (measured.ExitCode != 0)
        {
            failed.Add(name);
        }
    }

    if (failed.Count > 0)
    {
        Console.Error.WriteLine($"Short or aborted: {string.Join(", ", failed)}.");
    }

    return failed.Count > 0 ? 1 : 0;
}

Action? run = groups.FirstOrDefault(group => group.Name == args[0]).Run;
if (run is null)
{
    Console.Error.WriteLine($"There is no group \"{args[0]}\"; there are {string.Join(", ", groups.Select(static group => group.Name))}.");
    return 2;
}

Figures.SilenceOthers();
run();
return Figures.AreKept ? 0 : 1;
