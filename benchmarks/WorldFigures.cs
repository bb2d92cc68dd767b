/*
 * Measures the whole game: its start, each environment with all rooms bought up, idling and the
 * memory of the process. Run plays two parts. In a process that was given a folder it opens the
 * game, answers and ends; otherwise it asks for such processes to time the loading screen, and
 * then takes the other figures in one window. The order matters, since buying needs the loaded
 * game and the environments are measured with the rooms that were bought.
 */
using System.Diagnostics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Benchmarks;

/// <summary>The main screen in a real window, with every room owned and of the highest rarity.</summary>
internal static class WorldFigures
{
    private const int Frames = 200;
    private const int Starts = 5;

    public static void Run()
    {
        if (FreshProcess.Folder is { } folder)
        {
            // Set before the game opens, so that it works in the folder it was given.
            DataFolder.Path = folder;
            using GameWindow opened = Opening.Run();
            Figures.Answer("shown");
            MainLoop.Stop();
            return;
        }

        MeasureLoadingScreen();
        // A new, empty folder keeps these purchases apart from any other saved game.
        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        using (var window = new GameWindow(720, 1280))
        {
            MeasureStart(window);
            BuyEverything();
            for (int environment = 0; environment < TolvinConstants.NumEnvironments; environment++)
            {
                Measure(window, environment);
            }

            FrameFigures.MeasureIdling(window);
            // Read after all environments have been shown and before the game quits, in millions
            // of bytes.
            Figures.AtMost("Memory of the process", Environment.WorkingSet / 1e6, "MB", 400);
            MainLoop.Quit();
            MainLoop.Stop();
        }

        // Comes after the block, when the loop has stopped and the window is disposed of.
        Directory.Delete(DataFolder.Path, true);
    }

    private static void MeasureLoadingScreen()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        // Sorted, so that the element at 5 / 2 = 2 is the median; a single slow or fast start
        // doesn't move the figure.
        double[] spent = [.. Enumerable.Range(0, Starts).Select(_ => FreshProcess.Ask("world", folder).Spent).Order()];
        Directory.Delete(folder, true);
        Figures.AtMost("Loading screen shown, from process start", spent[Starts / 2], "ms", 1000);
    }

    private static void MeasureStart(GameWindow window)
    {
        long start = Stopwatch.GetTimestamp();
        MainLoop.Start();
        Composer.Compose();
        Scenes.Load(GameScenes.Bootstrap);
        // Whole frames run until the loader reports the end, so the time includes them as well as
        // the loading.
        while (GameLoader.Instance.LoadState != GameLoaderState.GameLoaded)
        {
            window.RunFrame();
        }

        Figures.AtMost("Main screen ready, all its pictures painted", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 3000);
    }

    private static void BuyEverything()
    {
        foreach (CurrencyGeneratorList environment in CurrencyGeneratorManager.Instance.GeneratorLists)
        {
            environment.DebugUnlock();
        }

        TolvinGameController.Instance.PurchaseMulitplier = 50;
        foreach (CurrencyGenerator room in CurrencyGeneratorManager.Instance.Generators)
        {
            // The price is asked for on each pass, because a purchase changes the room, and just
            // that much cash is added before buying. A room that is already at Platinum or above
            // is left alone.
            while (room.CurrentLevel.Rarity < Rarity.Platinum)
            {
                TolvinGameController.Instance.AddCash(room.Price, true);
                room.PurchaseMore();
            }
        }
    }

    private static void Measure(GameWindow window, int environment)
    {
        Sector.Instance.Initialise(environment);
        PictureForesight foresight = Sector.Instance.Get<PictureForesight>()!;
        // Waits until the atlas and the foresight have nothing left to do, so that the work of
        // preparing pictures doesn't fall into the measured frames.
        while (Atlas.Waiting > 0 || foresight.IsBusy)
        {
            window.RunFrame();
        }

        string name = $"Environment {environment + 1}";
        FrameFigures.Measure(window, name, Frames);
        // Taken from the frame that the measurement above left behind.
        Figures.AtMost($"{name}, area of all pictures", Coverage.Of(Graphics.Frame), "windows", 7);
    }
}
