/*
 * Brings the game's page to its fullest state and measures its frames, first quiet and then once
 * for each kind of incident in the database. Run loads the game by running frames, and only then
 * touches the managers, buys everything and builds the page. For each kind, Strike puts in the
 * incident and SendCritters the visitors, before Measure waits for the pictures and hands over to
 * FrameFigures.
 */
using System.Diagnostics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;
using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace BrakmorTolvin.Benchmarks;

/// <summary>The busiest page there is: all rooms owned and platinum, an incident in the first, five critters and the drone.</summary>
internal static class LifeFigures
{
    private const int Frames = 60;

    public static void Run()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        using (var window = new GameWindow(720, 1280))
        {
            MainLoop.Start();
            Composer.Compose();
            Scenes.Load(GameScenes.Bootstrap);
            RunUntil(window, static () => GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
            AdvertisingManager.Adverts = new FakeAdverts();
            BuyEverything();
            // So long a wait keeps critters from coming by themselves while the quiet page is
            // measured.
            FairieManager.Instance.SpawnParams.InitialWaitTime = float.MaxValue;
            Sector.Instance.Initialise(0);
            Measure(window, "Quiet page");
            foreach (IncidentData kind in IncidentsManager.Instance.Database)
            {
                Strike(kind);
                SendCritters();
                Measure(window, kind.ID.Replace('_', ' '));
            }

            MainLoop.Quit();
            MainLoop.Stop();
        }

        Directory.Delete(DataFolder.Path, true);
    }

    private static void BuyEverything()
    {
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        foreach (CurrencyGeneratorList environment in rooms.GeneratorLists)
        {
            environment.DebugUnlock();
        }

        // Set before the loop, since PurchaseMore takes no count of its own and the price is read
        // after it.
        TolvinGameController.Instance.PurchaseMulitplier = 50;
        foreach (CurrencyGenerator room in rooms.Generators)
        {
            TolvinGameController.Instance.AddCash(room.Price, true);
            room.PurchaseMore();
        }
    }

    private static void Strike(IncidentData kind)
    {
        // The incident goes in as saved data: a single one, in the first room of the first
        // environment, with full health of 20 out of 20.
        IncidentsManager.Instance.FromDictionary(new ValueMap
        {
            ["Incidents"] = new List<object?>
            {
                new ValueMap { ["Environment"] = 0, ["Room"] = 0, ["ResourceName"] = kind.ID, ["Health"] = 20, ["MaxHealth"] = 20 },
            },
        });
        // Initialises the page again now that the incident is in place.
        Sector.Instance.Initialise(0);
    }

    private static void SendCritters()
    {
        FairieManager critters = FairieManager.Instance;
        critters.EnableFairieSpawning(false);
        // Set before anything is sent, so that the visitors outlast all frames that are measured.
        critters.SpawnParams.AliveTime = float.MaxValue;
        for (int critter = 0; critter < 5; critter++)
        {
            // The remainder lets a short database serve five critters: with three pests the
            // indices are 0, 1, 2, 0, 1.
            critters.SpawnPresent(0, critters.PestDatabase[critter % critters.PestDatabase.Count].Variations[0], null, 0, false);
        }

        critters.SpawnPresent(0, critters.IviTemplate, null, 0, false);
    }

    private static void Measure(GameWindow window, string name)
    {
        long start = Stopwatch.GetTimestamp();
        PictureForesight foresight = Sector.Instance.Get<PictureForesight>()!;
        // Nothing may be waiting yet in the very first frames, so two seconds have to pass as well
        // before an empty queue counts as ready.
        RunUntil(window, () => Atlas.Waiting == 0 && !foresight.IsBusy && Stopwatch.GetElapsedTime(start).TotalSeconds > 2);

        FrameFigures.Measure(window, name, Frames);
    }

    private static void RunUntil(GameWindow window, Func<bool> isReady)
    {
        while (!isReady())
        {
            window.RunFrame();
        }
    }
}
