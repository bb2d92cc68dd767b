/*
 * Measures the game's rules with no window: the start, the rooms' income in a frame, a save and a
 * simulated week. The order matters, since MeasureStart leaves the main loop running and the game
 * loaded, and the rooms bought next are those that the frame figures advance. Only when the loop
 * has stopped and the save is abandoned does the week get a folder of its own.
 */
using System.Diagnostics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Benchmarks;

/// <summary>The game's rules without a window: start, frame, save, and a whole week.</summary>
internal static class EconomyFigures
{
    public static void Run()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        Figures.AtMost("Rules ready to play, with compiling", MeasureStart(), "ms", 1000);

        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        foreach (CurrencyGenerator room in rooms.Generators)
        {
            // Each room's price is added just before its purchase, whatever the earlier ones have
            // left.
            TolvinGameController.Instance.AddCash(room.Price, true);
            room.Purchase();
        }

        const int Frames = 1000;
        double spent = Figures.Time(Frames, () => rooms.AddTime(1 / 60.0));
        Figures.AtMost("A frame of all 60 rooms", spent * 1000, "us", 20);

        // Counts all 1000 calls together, so one allocation on this thread breaks the limit of 0.
        // The timed calls above have warmed the code up.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < Frames; frame++)
        {
            rooms.AddTime(1 / 60.0);
        }

        Figures.AtMost("Memory allocated in it", GC.GetAllocatedBytesForCurrentThread() - before, "bytes", 0);
        Figures.AtMost("Saving the profile", Figures.Time(200, static () => TolvinGameController.Instance.SaveData(false)), "ms", 2);

        MainLoop.Quit();
        MainLoop.Stop();
        DefaultSave.Abandon();
        Directory.Delete(DataFolder.Path, true);

        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        Figures.AtMost("A week of play", MeasureWeek(), "s", 2);
        Directory.Delete(DataFolder.Path, true);
    }

    private static double MeasureStart()
    {
        long start = Stopwatch.GetTimestamp();
        MainLoop.Start();
        GameScenes.Register();
        Scenes.Load(GameScenes.Bootstrap);
        while (GameLoader.Instance.LoadState != GameLoaderState.GameLoaded)
        {
            MainLoop.RunFrame();
            MainLoop.EndFrame();
        }

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static double MeasureWeek()
    {
        long start = Stopwatch.GetTimestamp();
        using var game = new SimulatedGame();
        // The time is taken before the game is disposed, so its clean-up is not counted.
        Routine.Follow(game, 7, new Person().Act);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
