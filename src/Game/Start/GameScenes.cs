/*
 * Hands Scenes a builder for each of the two scenes and, when one is loaded, puts together its
 * objects and components. The bootstrap builder sets up what has to exist before the game, then
 * creates the loader and hooks work into its steps with During. The loader later loads the game
 * scene on top of the bootstrap one, unless a TolvinGameController is there already. That scene
 * hangs the game's rules on a single object.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Composes the scenes: the one that starts the game, and the game itself.</summary>
public static class GameScenes
{
    public const string Bootstrap = "Bootstrap";
    public const string Game = "Game";

    public static void Register()
    {
        // A platform that was set before this call is kept; the local one only fills the gap.
        TolvinGameController.SocialPlatform ??= new LocalSocialPlatform();
        Scenes.Register(Bootstrap, static () => ComposeBootstrap());
        Scenes.Register(Game, ComposeGame);
        AlertView.CreatePlatform = static () => new GameAlertView();
        WebView.CreatePlatform = static setup => new GameWebView(setup);
    }

    internal static GameLoader ComposeBootstrap()
    {
        new SceneObject("LogInitializer").Add<AutoConsoleLogInitializer>();

        new SceneObject("DeepLinks").Add<DeepLinkManager>();

        // Counts this start.
        _ = SessionManager.Instance;
        // The store has to be there before the loader, whose catalogue step asks for
        // StoreManager.Instance.
        ComposeStore();
        // The loader lets a frame pass before it looks for work, so everything hooked in here is
        // in time. Work runs when its step comes, whatever the order of these calls; only pieces
        // for the same step run one after the other as they were added, so push registration comes
        // before the sounds.
        return new SceneObject("GameLoader").Add<GameLoader>(static loader =>
        {
            BackendStart.Compose(loader);
            QVConsentManager.Compose(loader);
            // The loader reaches this work only after the controller has been initialised, so a
            // failed attempt that is tried again doesn't run it twice.
            loader.During(GameLoaderState.TolvinGameControllerStep, static () =>
            {
                QVNotificationManager.Instance.Initialise();
                return Task.CompletedTask;
            });
            loader.During(GameLoaderState.GameLoaded, static () =>
            {
                QVNotificationManager.Instance.RegisterForPushNotifications();
                return Task.CompletedTask;
            });
            // The task returned is already complete, so the start doesn't wait for anything the
            // update leaves running.
            loader.During(GameLoaderState.LoadProductCatalogueStep, static () =>
            {
                StoreManager.Instance.UpdateCatalogue(true);
                return Task.CompletedTask;
            });
            // This step comes after TolvinGameControllerStep, so the loader sets no time limit and
            // waits until the task ends.
            loader.During(GameLoaderState.CloudStep, static () => CloudSaveManager.Instance.MeetOthers());
            loader.During(GameLoaderState.GameLoaded, SoundBank.Load);
        });
    }

    internal static void ComposeGame()
    {
        OutsideServices.Compose();
        new SceneObject("ObjectPools").Add<ObjectPoolManager>();
        var rules = new SceneObject("Rules");
        rules.Add<TolvinGameController>();
        rules.Add<CloudSaveManager>();
        rules.Add<SettingsManager>();
        rules.Add<CurrencyGeneratorManager>();
        rules.Add<InvestorManager>();
        rules.Add<UpgradesManager>();
        rules.Add<ShopManager>();
        rules.Add<PurchaseRewards>();
        rules.Add<PiggybankManager>();
        rules.Add<FirstTimeOffer>();
        rules.Add<DogCompanionManager>();
        rules.Add<AdBoostManager>();
        rules.Add<TutorialManager>();
        rules.Add<AdvertisingManager>();
        rules.Add<AdBoostVideoCacher>();
        rules.Add<WelcomeBackController>();
        rules.Add<EventModeManager>();
        rules.Add<IncidentsManager>();
        rules.Add<SoundManager>();
        rules.Add<MusicManager>();
        rules.Add<DeviceMusicChangeHandler>();
        rules.Add<PurchaseSounds>();
        rules.Add<CataclysmDataManager>();
        rules.Add<FairieManager>();
        rules.Add<RavozorManager>();
        rules.Add<RavozorPerksManager>();
        rules.Add<DogIAPController>();
        rules.Add<RavozorSocialManager>();
        rules.Add<FriendCapsuleManager>();
        rules.Add<PresentViews>();
        // The setup function runs before the component's OnCreated, so the definitions are in
        // place by then.
        rules.Add<CharacterPool>(static pool => pool.Definitions = Inhabitants.CreateAll());
        rules.Add<EvolutionManager>(static manager => manager.Proportions = Inhabitants.Evolution);
        rules.Add<MissionManager>();
        rules.Add<TolvinAnalytics>();
        rules.Add<GameReports>();
        rules.Add<QVInboxHandler>();
        rules.Add<SpecialEnemyMessageHandler>(static handler => handler.IsKnown = PresentLayout.IsVisitor);
    }

    /// <summary>It is there before the game and stays with the program.</summary>
    private static void ComposeStore()
    {
        var store = new SceneObject("Store");
        store.Add<StoreManager>();
        store.Add<PurchaseManager>();
        store.Add<QVPurchaseFlowHandler>();
    }
}
