/*
 * Times the saving of a 60 kB profile, then the first access to a store of sixteen such profiles,
 * and ends with the JSON figures. Run has two roles. Without a folder from FreshProcess it fills a
 * temporary store and asks nine child processes to open it; with one it is such a child, which
 * measures the opening, answers with a line and returns.
 */
using System.Diagnostics;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Benchmarks;

/// <summary>What it costs to keep the player's profile.</summary>
internal static class CoreFigures
{
    private const int Saves = 60;
    private const int Starts = 9;

    public static void Run()
    {
        if (FreshProcess.Folder is { } folder)
        {
            Figures.Answer(MeasureOpening(folder).ToString());
            return;
        }

        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        Figures.AtMost("Saving a profile of 60 kB", MeasureSaving(JsonFigures.MakeTree(60_000)), "ms", 1);

        for (int key = 0; key < 16; key++)
        {
            KeyValueStorage.SetValue($"Profile {key}", JSON.Serialise(JsonFigures.MakeTree(60_000)));
        }

        // The children use this same folder, so the store is closed before the first one starts.
        KeyValueStorage.Close();
        double[] spent =
        [
            .. Enumerable.Range(0, Starts).Select(static _ => double.Parse(FreshProcess.Ask("core", DataFolder.Path).Line)).Order(),
        ];
        Figures.AtMost("Opening a store of 1 MB in a new process", spent[Starts / 2], "ms", 50);
        Directory.Delete(DataFolder.Path, true);

        JsonFigures.Run();
    }

    private static double MeasureSaving(object profile)
    {
        double[] spent = new double[Saves];
        // Rounds -60 to -1 only warm up, and those from 0 on are kept.
        for (int save = -Saves; save < Saves; save++)
        {
            // As in the game, a save's background work is over when the next one comes.
            Thread.Sleep(30);
            long start = Stopwatch.GetTimestamp();
            KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
            KeyValueStorage.TempForceSave();
            if (save >= 0)
            {
                spent[save] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }

        Array.Sort(spent);
        return spent[Saves / 2];
    }

    private static double MeasureOpening(string folder)
    {
        DataFolder.Path = folder;
        long start = Stopwatch.GetTimestamp();
        // The result is dropped: the cost of this first access is what counts.
        KeyValueStorage.Contains("SavedState");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
