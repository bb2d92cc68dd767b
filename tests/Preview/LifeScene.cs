/*
 * Plays the loaded game with much going on in one environment. Register offers an incident scene
 * and a visitor scene for each environment, and a card scene on top. Compose loads the game and
 * adds a Director, which waits for the loader, unlocks the rooms, and then brings either incidents
 * or the special visitor before the critters come.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;
using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace BrakmorTolvin.Preview;

/// <summary>The whole game with everything happening at once: three incidents, critters and the drone; or a special visitor.</summary>
internal static class LifeScene
{
    public static void Register()
    {
        for (int page = 0; page < TolvinConstants.NumEnvironments; page++)
        {
            // The scenes are composed after the loop has ended, when the shared loop variable
            // already equals NumEnvironments, so each lambda needs its own copy. Names count from
            // 1 and environments from 0.
            int environment = page;
            Scenes.Register($"Incidents{page + 1}", () => Compose(environment, true));
            Scenes.Register($"Visitor{page + 1}", () => Compose(environment, false));
        }

        Scenes.Register("VisitorCard", static () => ShowCard().Forget());
    }

    private static async Task ShowCard()
    {
        Compose(0, false);
        // Compose returns without waiting for the game to load, so the popup is held back for
        // three seconds.
        await Wait.Seconds(3);
        SpecialEnemyPopup.Instance.LaunchPopup(new VisitorData
        {
            Figure = "char_visitor_mimic",
            PopupText = "Location2_Description",
            PopupURL = "https://games.example.com/a/rather/long/address/to/show?in=full",
        });
    }

    private static void Compose(int environment, bool hasIncidents)
    {
        GameScreens.Register();
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        AdvertisingManager.Adverts = new FakeAdverts();
        new SceneObject("Stage").Add<Director>(director => (director.Environment, director.HasIncidents) = (environment, hasIncidents));
    }

    private sealed class Director : Component
    {
        public int Environment { get; set; }

        public bool HasIncidents { get; set; }

        protected override void OnStarted() => Play().Forget();

        private async Task Play()
        {
            // The managers used below are touched only once the loader reports that the game is
            // there.
            await Wait.Until(static () => GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
            CurrencyGeneratorManager.Instance.GetGeneratorList(Environment)!.DebugUnlock();
            Sector.Instance.Initialise(Environment);
            FairieManager critters = FairieManager.Instance;
            if (HasIncidents)
            {
                Strike();
                critters.SpawnPresent(0, critters.IviTemplate, null, 0, false);
            }
            else
            {
                critters.DebugToggleAlwaysSpawnSpecialEnemy();
            }

            critters.SpawnFairiesInSector(Environment, 1.5f);
            await Wait.Seconds(5);
            // First throws when no present other than an IVIPresent is about after the five
            // seconds.
            critters.Presents.First(static present => present is not IVIPresent).OnTapPrize();
        }

        private void Strike()
        {
            IncidentDatabase kinds = IncidentsManager.Instance.Database;
            // The incidents go in the way saved ones would, as a dictionary. The kind moves on
            // with environment and room and wraps round: with four kinds, environment 3 gets kinds
            // 3, 0 and 1. Health falls from 20 to 15 to 10 out of 20, so the three rooms show
            // different stages.
            IncidentsManager.Instance.FromDictionary(new ValueMap
            {
                ["Incidents"] = Enumerable.Range(0, 3).Select(object? (room) => new ValueMap
                {
                    ["Environment"] = Environment,
                    ["Room"] = room,
                    ["ResourceName"] = kinds[(Environment + room) % kinds.Count].ID,
                    ["Health"] = 20 - room * 5,
                    ["MaxHealth"] = 20,
                }).ToList(),
            });
            // Announced after loading, so that whoever listens to the sector looks at the
            // incidents just put in.
            Sector.Instance.FireOnSectorChanged();
        }
    }
}
