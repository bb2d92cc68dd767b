/*
 * Plays one short event each in the loaded game, timed so that a picture taken after Start catches
 * it. Compose loads the game and hands a script to Play, which runs it once the loader is done.
 * Most scripts prepare money, rooms or a popup straight away and hold back the decisive step until
 * the clock reaches Start. If loading takes longer than that, the step follows at once.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Preview;

/// <summary>
/// Moments of the world: "Opening2" buys the second world, "Star" fills a room's bar, "Escape" lets critters get away, "Rescue" ends an
/// incident, "Spin" turns the wheel, and "Burst" breaks the piggy bank.
/// </summary>
internal static class MomentsScene
{
    /// <summary>When it happens.</summary>
    private const double Start = 4;

    public static void Register()
    {
        Scenes.Register("Star", static () => Compose(FillBar));
        Scenes.Register("Spin", static () => Compose(SpinWheel));
        Scenes.Register("Burst", static () => Compose(BreakPiggybank));
        Scenes.Register("Rescue", static () => Compose(EndIncident));
        Scenes.Register("Escape", static () => Compose(MissCritters));
        // The loop begins at 1 because the first world needs no opening, so the names begin with
        // "Opening2". Each lambda keeps its own copy of the page.
        for (int page = 1; page < TolvinConstants.NumEnvironments; page++)
        {
            int environment = page;
            Scenes.Register($"Opening{page + 1}", () => Compose(() => OpenWorld(environment)));
        }
    }

    private static void Compose(Func<Task> play)
    {
        GameScreens.Register();
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        Play(play).Forget();
    }

    private static async Task Play(Func<Task> play)
    {
        // Exists is asked first, so Instance is not touched before there is a loader.
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        await play();
    }

    private static async Task FillBar()
    {
        TolvinGameController.Instance.AddCash(1e6, true);
        CurrencyGenerator room = CurrencyGeneratorManager.Instance.GetGenerator(0, 0);
        room.Purchase();
        await Wait.Until(static () => Time.Now >= Start);
        // All purchases happen without a wait between them. The loop ends only if each one raises
        // the count, so the cash added above has to cover ten of them.
        while (room.CurrentCount < 10)
        {
            room.PurchaseMore();
        }
    }

    private static async Task SpinWheel()
    {
        Popup popup = PopupManager.Instance.Get(PopupNames.Wheel)!;
        popup.OpenPopup();
        await Wait.Until(static () => Time.Now >= Start);
        popup.Get<AdBoostController>()!.OnSpinClicked();
    }

    private static async Task BreakPiggybank()
    {
        // The gold goes in before the popup opens, so there is something to claim when the time
        // comes.
        PiggybankManager.Instance.AddGold(800);
        PiggybankPopup.Instance.OpenModalPopup();
        await Wait.Until(static () => Time.Now >= Start);
        PiggybankManager.Instance.Claim();
    }

    private static async Task MissCritters()
    {
        CurrencyGeneratorManager.Instance.GetGeneratorList(0)!.DebugUnlock();
        // The lifetime is cut before the spawning, so that these critters, which nobody taps, run
        // out of time by themselves.
        FairieManager.Instance.SpawnParams.AliveTime = 3;
        FairieManager.Instance.SpawnFairiesInSector(0, .5f);
        await Wait.Until(static () => Time.Now >= Start);
    }

    private static async Task EndIncident()
    {
        TolvinGameController.Instance.AddCash(1e4, true);
        CurrencyGeneratorManager.Instance.GetGenerator(0, 0).Purchase();
        await Wait.Seconds(1);
        IncidentsManager.Instance.InstantiateIncidents(1);
        await Wait.Until(static () => Time.Now >= Start);
        // Only room 0 has been bought, so the incident is looked for there.
        RoomIncident incident = Sector.Instance.Builder.Rooms[0].Get<RoomIncident>()!;
        // Taps until the incident is over, however much health it has, and not at all if it is no
        // longer active.
        while (incident.Active)
        {
            incident.OnTap();
        }
    }

    private static async Task OpenWorld(int environment)
    {
        // Every world before the wanted one is unlocked: "Opening3" has environment 2 and unlocks
        // 0 and 1.
        for (int earlier = 0; earlier < environment; earlier++)
        {
            CurrencyGeneratorManager.Instance.GetGeneratorList(earlier)!.DebugUnlock();
        }

        CurrencyGeneratorList world = CurrencyGeneratorManager.Instance.GetGeneratorList(environment)!;
        // Half as much again as the price, so the purchase can be paid with some cash left over.
        TolvinGameController.Instance.AddCash(world.Price * 1.5, true);
        // The sector must already show the new world, because the button clicked below belongs to
        // that sector's own UI.
        Sector.Instance.Initialise(environment);
        await Wait.Until(static () => Time.Now >= Start);
        Sector.Instance.SectorUI.OnPurchaseButtonClicked();
    }
}
