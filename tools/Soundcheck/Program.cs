/*
 * Renders the scores in assets, or those named, and prints a row of measurements for each, with a
 * mark where one is out of bounds. Main makes a Take of each score in a file and hands it to
 * Print; the goal comes from the folder that the file lies in. Options add lists of clashes and
 * parts, save sound and spectrum, or have Tune rewrite the level in the file. Tuning doesn't read
 * the file again, so the rows still show the old level.
 */
using System.Globalization;

namespace BrakmorTolvin.Soundcheck;

/// <summary>
/// Measures the game's sounds: soundcheck [--tune] [--clashes] [--parts] [--out FOLDER] [NAME...]. What each option does stands in
/// assets/scores.md.
/// </summary>
internal static class Program
{
    private const double MusicLoudness = -20;

    /// <summary>Effects stand in a folder for each group.</summary>
    private static readonly Dictionary<string, double> s_loudness = new()
    {
        ["interface"] = -17,
        ["voices"] = -16,
        ["world"] = -16,
        ["rewards"] = -15,
        ["spectacle"] = -14,
        ["music"] = MusicLoudness,
    };

    private static int Main(string[] arguments)
    {
        // Tune parses and writes levels with the current culture, and a decimal comma would end up
        // in the scores.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        bool isTuning = arguments.Contains("--tune");
        string? output = arguments.SkipWhile(static word => word != "--out").Skip(1).FirstOrDefault();
        // The folder after --out has no dash either, so it is left out by its value: --out wav
        // coin leaves coin.
        string[] names = [.. arguments.Where(word => !word.StartsWith('-') && word != output)];
        string assets = Path.Combine(FindRoot(), "assets");
        var scores = new ScoreFolder(assets);
        TimeSpan time = default;
        Console.WriteLine($"{"",-34}{"seconds",8}{"LUFS",8}{"off",6}{"peak",7}{"seam",6}{"  low mid high",16}{"ms",7}");
        foreach (string name in scores.Effects.Concat(scores.Tracks).Where(name => names.Length == 0 || names.Contains(name)))
        {
            string group = Path.GetFileName(Path.GetDirectoryName(scores.GetPath(name)))!;
            // A group without an entry ends the run with an exception, so a new folder of effects
            // needs a goal first.
            double goal = s_loudness[group];
            Score[] read = scores.Read(name, out _);
            // A file can hold several scores: the first keeps the plain name, the next ones get 2,
            // 3 and so on.
            Take[] takes = [.. read.Select((score, index) => new Take($"{name}{(index > 0 ? index + 1 : "")}", score, group == "music"))];
            if (isTuning)
            {
                // The file gets one change for all its scores, worked out from their average.
                Tune(scores.GetPath(name), goal - takes.Average(static take => take.Loudness));
            }

            if (arguments.Contains("--clashes"))
            {
                Array.ForEach(read, Clashes.Print);
            }

            if (arguments.Contains("--parts"))
            {
                Array.ForEach(read, PrintParts);
            }

            foreach (Take take in takes)
            {
                time += take.RenderTime;
                Print(take, group, goal);
                if (output is not null)
                {
                    Directory.CreateDirectory(output);
                    take.Save(Path.Combine(output, take.Name + ".wav"));
                    Spectrum.Draw(take.Left, Path.Combine(output, take.Name + ".png"));
                }
            }
        }

        Console.WriteLine($"Rendered in {time.TotalSeconds:0.0} s.");
        return 0;
    }

    private static void Print(Take take, string group, double goal)
    {
        (double low, double middle, double high) = Spectrum.Measure(take.Left);
        double off = take.Loudness - goal;
        // Music may be off by 1 and effects by 3: when 1.5 too quiet, music gets the mark for it
        // and an effect doesn't.
        string complaint = Math.Abs(off) > (group == "music" ? 1 : 3) || take.Peak > -1 || take.Seam > 1.5 ? "  !" : "";
        Console.WriteLine($"{group + "/" + take.Name,-34}{take.Seconds,8:0.00}{take.Loudness,8:0.0}{off,6:0.0}{take.Peak,7:0.0}{take.Seam,6:0.00}"
            + $"{low * 100,6:0}{middle * 100,5:0}{high * 100,5:0}{take.RenderTime.TotalMilliseconds,7:0}{complaint}");
    }

    /// <summary>How loud each player is where it plays, the loudest first: the tune should lead.</summary>
    private static void PrintParts(Score score)
    {
        // Each part is rendered alone, from a copy of the score that has just its notes, so score
        // itself stays as it is.
        IEnumerable<(double Loudness, string Name)> parts =
            from notes in score.Notes.GroupBy(static note => note.Part)
            let take = new Take(notes.Key.Instrument.Name, score with { Notes = [.. notes] }, isMusic: true)
            orderby take.Loudness descending
            select (take.Loudness, take.Name);
        Console.WriteLine("    " + string.Join(", ", parts.Select(static part => $"{part.Name} {part.Loudness:0}")));
    }

    /// <summary>A score without a level gets one ahead of its music, after what it takes over from another.</summary>
    private static void Tune(string path, double change)
    {
        List<string> lines = [.. File.ReadAllLines(path)];
        int at = lines.FindIndex(static line => line.StartsWith("level ", StringComparison.Ordinal));
        if (at < 0)
        {
            // Passes over empty lines, comments and what begins with "like "; the file needs some
            // other line, or Insert gets -1 and throws.
            at = lines.FindIndex(static line => line.Length > 0 && line[0] != '#' && !line.StartsWith("like ", StringComparison.Ordinal));
            lines.Insert(at, "level 0");
        }

        // 6 is the length of "level ". The change adds to the old level: -3 with a goal of -16 and
        // a measured -18.5 gives -3 + 2.5 = -0.5.
        lines[at] = $"level {double.Parse(lines[at][6..]) + change:0.0}";
        File.WriteAllLines(path, lines);
    }

    private static string FindRoot()
    {
        string folder = Environment.CurrentDirectory;
        // Climbs from the current folder; at the root GetDirectoryName gives null, which ends the
        // search with the exception.
        while (!Directory.Exists(Path.Combine(folder, "assets", "sounds")))
        {
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("Run this inside the game's folder.");
        }

        return folder;
    }
}
