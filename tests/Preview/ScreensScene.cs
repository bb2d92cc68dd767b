/*
 * Opens the game's screens with enough progress behind them to look lived in. Nearly every scene
 * starts with Open, which loads the game, hands out some cash, gold and shares, and opens a popup
 * by name. The event scenes build on each other: IntroduceEvent starts the event, StartEvent also
 * closes its introduction, and ShowEvent, CelebrateEvent and EndEvent go on from there. The other
 * methods add the state that their own screen needs.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Preview;

/// <summary>The screens that the main screen opens, for a player who has come some way.</summary>
internal static class ScreensScene
{
    public static void Register()
    {
        // Each name serves both as the scene's name and as the key of the popup.
        foreach (string name in (string[])[PopupNames.Upgrades, PopupNames.Wheel, PopupNames.Piggybank, PopupNames.Store,
            PopupNames.Settings, PopupNames.Achievements, PopupNames.Credits])
        {
            Scenes.Register(name, () => Open(name).Forget());
        }

        Scenes.Register("MasterPlan", static () => ShowMasterPlan().Forget());
        Scenes.Register("Gold", static () => ShowGold().Forget());
        Scenes.Register("Boosts", static () => ShowBoosts().Forget());
        Scenes.Register("Sale", static () => ShowSale().Forget());
        Scenes.Register("WelcomeBack", static () => Welcome().Forget());
        // Every event gets four scenes named after its ID. A foreach variable is new in each
        // round, so the lambdas can hold it without a copy.
        foreach (string id in PackedEvents.Create().Select(static feast => feast.ID))
        {
            Scenes.Register(id, () => ShowEvent(id).Forget());
            Scenes.Register(id + "Intro", () => IntroduceEvent(id).Forget());
            Scenes.Register(id + "World", () => CelebrateEvent(id).Forget());
            Scenes.Register(id + "Over", () => EndEvent(id).Forget());
        }

        Scenes.Register("Inbox", static () => ShowInbox().Forget());
        Scenes.Register("SavedGames", static () => ShowSavedGames().Forget());
        Scenes.Register("Conflict", static () => ShowConflict().Forget());
        Scenes.Register("SharePlaces", static () => ShowSharePlaces().Forget());
        Scenes.Register("Missions", static () => ShowMissions().Forget());
        Scenes.Register("MissionFeast", static () => CollectMission().Forget());
    }

    /// <summary>The upgrades of a colony of two months, and what they have put on the horizon.</summary>
    private static async Task ShowMasterPlan()
    {
        await Open(PopupNames.Upgrades);
        // The popup is already open here, so the money and the purchases arrive while it shows.
        TolvinGameController.Instance.AddCash(1e90, true);
        UpgradesManager.Instance.PurchaseAllAvailableUpgrades();
    }

    private static async Task ShowEvent(string id)
    {
        await StartEvent(id);
        EventModeManager events = EventModeManager.Instance;
        // Enough for the fourth reward, and for those before it if the rewards rise in price.
        // Collecting 0 and 2 then leaves 1 and 3 reached but not taken, so both states can be
        // seen.
        TolvinGameController.Instance.AddEventCurrency(events.ActiveEvent!.Rewards[3].CurrencyRequired);
        events.CollectedReward(0);
        events.CollectedReward(2);
        // The running event is in the database too, so it gets a token like the rest.
        foreach (EventData other in events.EventDatabase)
        {
            events.PerksManager.AddToken(other.ID);
        }

        // Shown last, when currency, rewards and tokens are all in place.
        EventModePopup.Instance.Show();
    }

    /// <summary>Nothing but the event's own critters and incidents comes to three rooms.</summary>
    private static async Task CelebrateEvent(string id)
    {
        await StartEvent(id);
        // The chances are raised before anything is spawned, as the calls below are the ones to
        // make use of them.
        EventData feast = EventModeManager.Instance.ActiveEvent!;
        (feast.PestSpawnChance, feast.IncidentSpawnChance) = (100, 100);
        // The rooms are bought from the cash that Open gave, and before the incidents, which need
        // rooms to happen in.
        for (int room = 0; room < 3; room++)
        {
            CurrencyGeneratorManager.Instance.GetGenerator(0, room).Purchase();
        }

        IncidentsManager.Instance.InstantiateIncidents(1);
        FairieManager.Instance.SpawnFairiesInSector(0, 1.5f);
    }

    private static async Task EndEvent(string id)
    {
        await StartEvent(id);
        TolvinGameController.Instance.AddEventCurrency(int.MaxValue);
        // An empty list of messages names no event any more, which ends the one that is running.
        EventModeManager.Instance.HandleEventMessages([]);
    }

    private static async Task StartEvent(string id)
    {
        await IntroduceEvent(id);
        PopupManager.Instance.Get(PopupNames.EventIntro)!.ClosePopup();
    }

    private static async Task IntroduceEvent(string id)
    {
        // Open always opens a popup, so the settings are opened and closed again to get the loaded
        // game with a clear main screen.
        await Open(PopupNames.Settings);
        PopupManager.Instance.Get(PopupNames.Settings)!.ClosePopup();
        EventModeManager events = EventModeManager.Instance;
        // The end is counted from the present time, so the event has five days left whenever the
        // scene is run.
        events.StartEvent(events.EventDatabase[id]!, id, Time.UtcNow.AddDays(5).ToEpochTimestamp());
    }

    private static async Task ShowInbox()
    {
        await Open(PopupNames.Settings);
        PopupManager.Instance.Get(PopupNames.Settings)!.ClosePopup();
        await QVInboxHandler.Instance.ShowReward(new InboxReward("", "", 2.5e9, 1150, 12));
    }

    private static async Task ShowSavedGames()
    {
        await Open(PopupNames.Settings);
        TolvinGameController.Instance.AddGold(1);
        // Writes the state that is read back as "SavedState" a few lines below; that read does not
        // allow for null.
        TolvinGameController.Instance.SaveData(false);
        // A new temporary folder for each run keeps the player's own saved games out of this.
        string folder = Directory.CreateTempSubdirectory("saved-games-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Holidays"));
        // The game in the folder is the player's own state under another name, and it has to be
        // there before the folder is chosen.
        await new SavedGamesFolder(folder, "").Keep(new SavedGame("attic-laptop", "", KeyValueStorage.GetValue("SavedState", null)!.ToString(null)));
        await CloudSaveManager.Instance.ChooseFolder(folder);
        AboutController.ShowSavedGames!();
    }

    private static async Task ShowConflict()
    {
        await Open(PopupNames.Settings);
        PopupManager.Instance.Get(PopupNames.Settings)!.ClosePopup();
        string profile = KeyValueStorage.GetValue("SavedState", null)!.ToString(null);
        // Both sides carry the same profile and differ only in name. AskPlayer must have been set
        // by the time the game is loaded.
        await CloudSaveManager.Instance.AskPlayer!(new SavedGame("", "", profile), new SavedGame("attic-laptop", "", profile));
    }

    /// <summary>A picture that can be posted.</summary>
    private static async Task ShowSharePlaces()
    {
        // The destinations are static, so they can be set before the game loads and are there when
        // the popup asks for them.
        SocialShareManager.Destinations = [new Place("Square"), new Place("Pen friends")];
        await Open(PopupNames.Settings);
        PopupManager.Instance.Get(PopupNames.Settings)!.ClosePopup();
        // One pixel of four bytes is enough of a picture for the popup.
        SocialShareManager.Instance.Popup.LaunchPopup(new Screenshot(1, 1, [90, 60, 160, 255]).ToPicture("share", 520));
    }

    /// <summary>A finished mission, one that goes on, and one that was collected and will be followed by another.</summary>
    private static async Task ShowMissions()
    {
        await Open(PopupNames.Missions);
        MissionManager missions = MissionManager.Instance;
        // The third slot may still be empty when the popup opens, and the lines below need its
        // mission.
        await Wait.Until(() => missions.GetMissionSlot(2)!.Mission is not null);
        missions.GetMissionSlot(0)!.Mission!.Skip();
        // Skipping finishes the mission, which has to come before collecting it. The second slot
        // is left alone and shows the mission that goes on.
        missions.GetMissionSlot(2)!.Mission!.Skip();
        missions.GetMissionSlot(2)!.Mission!.Collect();
    }

    private static async Task CollectMission()
    {
        await ShowMissions();
        await Wait.Seconds(1);
        // ShowMissions leaves the first slot finished but not collected, so this click has a
        // reward to take.
        MissionPopup.Instance.Populators[0].CollectOnClick();
    }

    private static async Task ShowGold()
    {
        await Open(PopupNames.Store);
        IAPStoreController.Instance.SwitchToIAPStore();
    }

    private static async Task ShowBoosts()
    {
        await Open(PopupNames.Store);
        // The room and the cash are in place before the boosts come into view.
        CurrencyGeneratorManager.Instance.GetGenerator(0, 0).Purchase();
        TolvinGameController.Instance.AddCash(7e17, true);
        IAPStoreController.Instance.SwitchToBoostsStore();
    }

    /// <summary>For a player who has the dog and has taken gold before.</summary>
    private static async Task ShowSale()
    {
        // The store is already showing its gold when the player's state and the sale change, so a
        // Refresh has to follow at the end.
        await ShowGold();
        TolvinGameController.Instance.HasBoughtGold = true;
        DogCompanionManager.Instance.Claim();
        PiggybankManager.Instance.IsEnabledForAll = true;
        PiggybankManager.Instance.AddGold(320);
        StoreManager.Instance.EnableSale(new SaleInformation
        {
            Name = "Sale50",
            Expires = Time.UtcNow.AddHours(31),
            ProductsIdentifiers = ["XSmall", "Small", "Medium", "Large", "XLarge"],
        });
        IAPStoreController.Instance.Refresh();
    }

    private static async Task Welcome()
    {
        await Open(PopupNames.Settings);
        PopupManager.Instance.Get(PopupNames.Settings)!.ClosePopup();
        WelcomeBackController.Instance.Show(27720, 38.6e12, false);
    }

    /// <summary>
    /// Loads the game and waits for it before touching a manager. The popup opens last, so that it
    /// finds the cash, gold and shares already there.
    /// </summary>
    private static async Task Open(string name)
    {
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        TolvinGameController.Instance.AddCash(2500, true);
        TolvinGameController.Instance.AddGold(35);
        InvestorManager.Instance.AddSharesBonus(386);
        // The piggy bank needs its gold and its offer before it is opened.
        if (name == PopupNames.Piggybank)
        {
            SaveGold();
        }

        PopupManager.Instance.Get(name)!.OpenPopup();
    }

    private static void SaveGold()
    {
        PiggybankManager.Instance.IsEnabledForAll = true;
        PiggybankManager.Instance.AddGold(704);
        // Claim is handed over as the offer's action, so accepting it pays out the gold directly.
        PiggybankPopup.Instance.SetOffer("$4.99", PiggybankManager.Instance.Claim);
    }

    private sealed record Place(string Name) : IShareDestination
    {
        /// <summary>
        /// Reports success at once without sending the picture anywhere.
        /// </summary>
        public Task<bool> Post(Screenshot picture, string text, string link) => Task.FromResult(true);
    }
}
