using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Benchmarks;

/// <summary>The memory of a game in which somebody clicks at random for long, in all screens and worlds, faster than real time.</summary>
internal static class LongPlayFigures
{
    private const int Minutes = 10;
    private const int ClicksPerMinute = 140;
    private const int ClicksPerClosing = 16;
    private const int FramesPerClick = 5;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        DataFolder.Path = folder;

        // Clicks also come to buttons that save a picture or open a page.
        Environment.SetEnvironmentVariable("HOME", folder);
        Browser.Launch = static _ => true;
        var clock = new PlayedClock();
        Time.Clock = clock;
        using (var window = new GameWindow(720, 1280))
        {
            MainLoop.Start();
            Composer.Compose();
            Scenes.Load(GameScenes.Bootstrap);
            while (GameLoader.Instance.LoadState != GameLoaderState.GameLoaded)
            {
                Pass(0.02);
            }

            // "longplay 40" plays for as many minutes, and tells the memory after each.
            bool isTold = int.TryParse(FreshProcess.Folder, out int wanted);
            var random = new Random(5);
            List<double> memory = [];
            for (int minute = 1; minute <= (isTold ? wanted : Minutes); minute++)
            {
                Play(random, Pass);
                memory.Add(Environment.WorkingSet / 1e6);
                if (isTold)
                {
                    Figures.Answer($"{minute,3} min {memory[^1]:0} MB");
                }
            }

            // Some minutes open far more than others, and give it back in the next.
            memory.Sort();
            Figures.AtMost("Memory in the usual minute of long clicking", memory[memory.Count / 2], "MB", 450);
            MainLoop.Quit();
            MainLoop.Stop();

            void Pass(double seconds)
            {
                clock.Advance(TimeSpan.FromSeconds(seconds));
                window.RunFrame();
            }
        }

        Directory.Delete(folder, true);
    }

    private static void Play(Random random, Action<double> pass)
    {
        Enrich();
        for (int click = 0; click < ClicksPerMinute; click++)
        {
            // Not by the escape key, which with nothing open asks whether to quit.
            if (click % ClicksPerClosing == 0)
            {
                PopupManager.Instance.Popups.FindLast(static popup => popup is { IsOpen: true })?.ClosePopup();
            }

            // Another language, or the full screen, would be another measurement.
            if (PopupManager.Instance.Get(PopupNames.Settings) is { IsOpen: true } settings)
            {
                settings.ClosePopup();
            }

            Vector2 place = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
            Pointer.Feed(new PointerInput(place, false, default));
            Pointer.Feed(new PointerInput(place, true, default));
            Pointer.Feed(new PointerInput(place, false, default));
            for (int frame = 0; frame < FramesPerClick; frame++)
            {
                pass(60.0 / ClicksPerMinute / FramesPerClick);
            }
        }
    }

    /// <summary>Keeps all worlds open and all rooms running, also after an end of the world.</summary>
    private static void Enrich()
    {
        foreach (CurrencyGeneratorList environment in CurrencyGeneratorManager.Instance.GeneratorLists)
        {
            if (!environment.IsPurchased)
            {
                environment.DebugUnlock();
            }
        }

        foreach (CurrencyGenerator room in CurrencyGeneratorManager.Instance.Generators)
        {
            TolvinGameController.Instance.AddCash(room.Price, true);
            if (!room.IsPurchased)
            {
                room.Purchase();
            }
        }
    }
}
