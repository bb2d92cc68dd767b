using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>The game at the end of the world: "Brakmor" shows the red button, "Brakmor.wave" presses it and gives the wave.</summary>
internal static class BrakmorScene
{
    /// <summary>When the button goes down.</summary>
    private const double SecondsUntilPress = 2;

    public static void Register()
    {
        Scenes.Register("Brakmor", static () => Compose(null));
        Scenes.Register("Brakmor.armed", static () => Compose(""));
        foreach (BrakmorData scenario in new BrakmorDatabase())
        {
            Scenes.Register("Brakmor." + scenario.ID, () => Compose(scenario.ID));
        }
    }

    private static void Compose(string? scenario)
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("preview").FullName;
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        Play(scenario).Forget();
    }

    private static async Task Play(string? scenario)
    {
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        TolvinGameController.Instance.AddCash(1.24e15, true);
        InvestorManager.Instance.AddSharesBonus(386);
        InvestorManager.Instance.CalculateNewInvestors();
        Popup popup = PopupManager.Instance.Get(PopupNames.Brakmor)!;
        popup.OpenPopup();
        if (scenario is null)
        {
            return;
        }

        double start = Time.Now;
        await Wait.Seconds(1);
        BrakmorScreenController screen = popup.Get<BrakmorScreenController>()!;
        screen.OnRedButtonClicked();
        if (scenario.Length > 0)
        {
            await Wait.Until(() => Time.Now >= start + SecondsUntilPress);
            CataclysmDataManager scenarios = CataclysmDataManager.Instance;
            scenarios.InsertEventBrakmor(new EventData { ID = scenario, BrakmorData = scenarios.CataclysmDatabase[scenario], BrakmorChance = 100 });
            screen.OnRedButtonClicked();
        }
    }
}
