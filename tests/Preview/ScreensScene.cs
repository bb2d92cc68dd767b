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
        foreach (string name in (string[])[PopupNames.Upgrades, PopupNames.Wheel, PopupNames.Piggybank, PopupNames.Store,
            PopupNames.Settings, PopupNames.Achievements, PopupNames.Credits])
        {
            Scenes.Register(name, () => Open(name).Forget());
        }

        Scenes.Register("Gold", static () => ShowGold().Forget());
        Scenes.Register("Sale", static () => ShowSale().Forget());
        Scenes.Register("WelcomeBack", static () => Welcome().Forget());
        Scenes.Register("Missions", static () => ShowMissions().Forget());
        Scenes.Register("MissionFeast", static () => CollectMission().Forget());
    }

    /// <summary>A finished mission, one that goes on, and one that was collected and will be followed by another.</summary>
    private static async Task ShowMissions()
    {
        await Open(PopupNames.Missions);
        MissionManager missions = MissionManager.Instance;
        await Wait.Until(() => missions.GetMissionSlot(2)!.Mission is not null);
        missions.GetMissionSlot(0)!.Mission!.Skip();
        missions.GetMissionSlot(2)!.Mission!.Skip();
        missions.GetMissionSlot(2)!.Mission!.Collect();
    }

    private static async Task CollectMission()
    {
        await ShowMissions();
        await Wait.Seconds(1);
        MissionPopup.Instance.Populators[0].CollectOnClick();
    }

    private static async Task ShowGold()
    {
        await Open(PopupNames.Store);
        IAPStoreController.Instance.SwitchToIAPStore();
    }

    /// <summary>For a player who has the dog and has taken gold before.</summary>
    private static async Task ShowSale()
    {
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

    private static async Task Open(string name)
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("preview").FullName;
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        TolvinGameController.Instance.AddCash(2500, true);
        TolvinGameController.Instance.AddGold(35);
        InvestorManager.Instance.AddSharesBonus(386);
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
        PiggybankPopup.Instance.SetOffer("$4.99", PiggybankManager.Instance.Claim);
    }
}
