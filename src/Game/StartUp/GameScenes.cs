/*
 * Registers builders for the bootstrap scene and the game scene, which run when Scenes loads them.
 * The bootstrap scene is a loader alone, and the game scene is one object that carries the rules.
 * The loader loads the latter itself when it finds no TolvinGameController.
 */
namespace BrakmorTolvin.Game;

/// <summary>Composes the scenes: the one that starts the game, and the game itself.</summary>
public static class GameScenes
{
    public const string Bootstrap = "Bootstrap";
    public const string Game = "Game";

    public static void Register()
    {
        Scenes.Register(Bootstrap, static () => ComposeBootstrap());
        Scenes.Register(Game, ComposeGame);
        AlertView.CreatePlatform = static () => new GameAlertView();
        WebView.CreatePlatform = static setup => new GameWebView(setup);
    }

    /// <summary>
    /// The loader is returned so that a caller can hook in work or a loading screen before its
    /// first step runs.
    /// </summary>
    internal static GameLoader ComposeBootstrap() => new SceneObject("GameLoader").Add<GameLoader>();

    internal static void ComposeGame()
    {
        var rules = new SceneObject("Rules");
        rules.Add<TolvinGameController>();
        rules.Add<SettingsManager>();
        rules.Add<CurrencyGeneratorManager>();
        rules.Add<InvestorManager>();
        rules.Add<UpgradesManager>();
        rules.Add<ShopManager>();
        rules.Add<AdBoostManager>();
        rules.Add<TutorialManager>();
        rules.Add<AdvertisingManager>();
        rules.Add<WelcomeBackController>();
    }
}
