/*
 * Registers preview scenes that start the real game and play it up to the red button or beyond.
 * Compose loads the bootstrap scene and starts Play without waiting for it; Play waits for the
 * loader, hands out cash and investors and opens the popup. The scenario steers how far it goes:
 * null stops at the open popup, an empty text after the first click, and any other text goes on to
 * the second.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>The game at the end of the world: "Brakmor" shows the red button, "Brakmor.wave" presses it and gives the wave.</summary>
internal static class BrakmorScene
{
    /// <summary>When the button goes down.</summary>
    private const double SecondsUntilPress = 2;

    private const double Cash = 1.24e15;

    /// <summary>For the longest numbers.</summary>
    private const double LateCash = 1e104;

    public static void Register()
    {
        Scenes.Register("Brakmor", static () => Compose(null));
        Scenes.Register("Brakmor.armed", static () => Compose(""));
        Scenes.Register("Brakmor.story", static () => Compose("story"));
        Scenes.Register("Brakmor.hurried", static () => Compose("wave", isHurried: true));
        Scenes.Register("Brakmor.late", static () => Compose("meteors", LateCash));
        // Each scenario in the database gets a scene under its own ID; the loop variable is new in
        // each round, so each lambda keeps its own.
        foreach (BrakmorData scenario in new BrakmorDatabase())
        {
            Scenes.Register("Brakmor." + scenario.ID, () => Compose(scenario.ID));
        }
    }

    private static void Compose(string? scenario, double cash = Cash, bool isHurried = false)
    {
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        Play(scenario, cash, isHurried).Forget();
    }

    private static async Task Play(string? scenario, double cash, bool isHurried)
    {
        // Exists is asked first, so that Instance is not touched before the loader is there.
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        if (isHurried)
        {
            // Only who has seen a world end can hurry.
            TolvinGameController.Instance.SharesSold();
        }

        TolvinGameController.Instance.AddCash(cash, true);
        // An exact comparison works here because the constant is passed through without
        // arithmetic.
        if (cash == LateCash)
        {
            foreach (CurrencyGeneratorList environment in CurrencyGeneratorManager.Instance.GeneratorLists)
            {
                environment.DebugUnlock();
            }
        }

        InvestorManager.Instance.AddSharesBonus(386);
        InvestorManager.Instance.CalculateNewInvestors();
        if (scenario == "story")
        {
            TutorialManager.Instance.Forget(TutorialType.CauseBrakmor, TutorialType.BrakmorIntro);
            TutorialManager.Instance.StartTutorial(TutorialType.CauseBrakmor);
        }

        Popup popup = PopupManager.Instance.Get(PopupNames.Brakmor)!;
        popup.OpenPopup();
        if (scenario is null)
        {
            return;
        }

        // Taken before the wait, so the second click comes two seconds after the popup opens and
        // not three.
        double start = Time.Now;
        await Wait.Seconds(1);
        BrakmorScreenController screen = popup.Get<BrakmorScreenController>()!;
        screen.OnRedButtonClicked();
        if (scenario.Length > 0)
        {
            await Wait.Until(() => Time.Now >= start + SecondsUntilPress);
            CataclysmDataManager scenarios = CataclysmDataManager.Instance;
            // A name that the database lacks inserts no event, and the click below goes ahead
            // without one.
            if (scenarios.CataclysmDatabase.TryGetValue(scenario, out BrakmorData? wanted))
            {
                scenarios.InsertEventBrakmor(new EventData { ID = scenario, BrakmorData = wanted, BrakmorChance = 100 });
            }

            screen.OnRedButtonClicked();
        }

        if (isHurried)
        {
            // The click only starts the scene; hurrying has to wait until its area is active.
            await Wait.Until(() => screen.HurryArea.Active);
            await Wait.Seconds(1);
            screen.Hurry();
        }
    }
}
