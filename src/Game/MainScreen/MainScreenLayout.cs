/*
 * Builds the object tree of the main screen once, from code, and wires its parts together. Compose
 * puts the places and the controls side by side under one content object, then hangs the popups on
 * a separate layer. TolvinUIController is the shared meeting point: early steps store the view,
 * the arrow selector and the launchers in it, and later ones read them. The order of calls
 * therefore matters, both for these references and for names that are looked up in the tree.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the main screen: the world with its places, and the controls around it.</summary>
public static class MainScreenLayout
{
    private const float FarAway = -2600;

    public static void Compose()
    {
        SceneObject popups = ScreenLayers.Compose();
        // The object returned by ScreenLayers.Compose must already carry the controller, whose
        // properties the following steps fill.
        TolvinUIController controller = popups.Get<TolvinUIController>()!;
        SceneObject view = Canvas.Create("Game").AddRect("View");
        controller.GameView = view.Add<FrozenView>();
        SceneObject screen = view.AddRect("MainScreen");
        SceneObject content = screen.AddRect("Content");
        controller.MainScreenAnimation = screen.Add<MainScreenAnimation>(animation =>
            (animation.Content, animation.Distance) = (content, FarAway));

        SceneObject places = content.AddRect("Places");
        SceneObject hud = content.AddRect("Hud");
        SceneObject top = hud.Column("Top");
        // The rectangle has no width or height; the garland is drawn to the width of the page
        // instead.
        top.AddRect("Garland", 0, 98, 0, 0).Add<EventDecorationView>(static view =>
            view.Draw = static season => EventDecorations.Garland(season, Theme.Page.Width));
        SceneObject sign = HudLayout.ComposeSign(top);
        (ItemScrollAnimation carousel, Sector sector) = ComposePlaces(places, sign);
        HudLayout.Compose(top, controller);
        EventModeLayout.ComposeButton(top);
        WalletLayout.Compose(controller);
        // Must come before the home button and the launchers, which both read arrowSelector from
        // the controller.
        controller.arrowSelector = TravelLayout.Compose(top, carousel);
        // LeaveSpaceBase is bound to the selector that exists at this moment; replacing
        // arrowSelector later wouldn't redirect it.
        HomeButton home = sign.Add<HomeButton>(home =>
            (home.scroll, home.LeaveSpaceBase) = (sector.ScrollRect, controller.arrowSelector.ShiftRight));
        ComposeLaunchers(hud, top, controller, home);
        // Finds the dock by its name under hud, so the launchers have to be composed first, and
        // renaming that object breaks the lower signs.
        RoomSignLayout.Compose(top, hud.Find("Dock")!, sector);

        // Prizes rise in front of the world's name.
        sector.PresentParticlesContainer = hud.AddRect("PresentEffects");
        NoteLayout.Compose(hud);
        hud.Add<ForceTouchableManager>();
        ComposeRarityBanner(popups);
        BrakmorScreenLayout.Compose(popups);
        DroneOfferLayout.Compose(popups);
        VisitorCardLayout.Compose(popups);
        UpgradesLayout.Compose(popups);
        MissionsLayout.Compose(popups);
        EventModeLayout.Compose(popups);
        EventIntroLayout.Compose(popups);
        InboxLayout.Compose(popups);
        SavedGamesLayout.Compose(popups);
        WheelLayout.Compose(popups);
        PiggybankLayout.Compose(popups);
        SettingsLayout.Compose(popups);
        CreditsLayout.Compose(popups);
        AchievementsLayout.Compose(popups);
        WelcomeBackLayout.Compose(popups);
        RavozorUICollectionLayout.Compose(popups);
        OddballCardLayout.Compose(popups);
        OddballCardLayout.ComposeResult(popups);
        FriendComparePopup.Compose(popups);
        SpaceBaseLayout.Compose(carousel.SpaceBase, sign);
        ShareLayout.Compose(popups);
        popups.Add<QVPurchaseManager>();
        popups.Add<PiggybankOffer>();
        popups.Add<IAPStoreCustomisationDownloader>();
        StoreLayout.Compose(popups);
        PurchaseLayout.Compose(popups);
        TutorialLayout.Compose(controller);
    }

    /// <summary>
    /// Makes the environment and the space base siblings, with the carousel on their common parent,
    /// so that it can move between the two. The clip player on that parent serves as the carousel's
    /// ScreenAnimation.
    /// </summary>
    private static (ItemScrollAnimation Carousel, Sector Sector) ComposePlaces(SceneObject places, SceneObject sign)
    {
        SceneObject environment = places.AddRect("Environment");
        SceneObject space = places.AddRect("SpaceBase");
        Sector sector = WorldLayout.Compose(environment, sign);
        places.Add<ScreenSlide>();
        ClipPlayer player = places.Add<ClipPlayer>();
        ItemScrollAnimation carousel = places.Add<ItemScrollAnimation>(carousel =>
        {
            (carousel.ScreenAnimation, carousel.Environment, carousel.SpaceBase) = (player, environment, space);
            // The sector is initialised whenever the carousel reports a shown place, not by this
            // method.
            carousel.PlaceShown += sector.Initialise;
        });
        return (carousel, sector);
    }

    private static void ComposeLaunchers(SceneObject hud, SceneObject top, TolvinUIController controller, HomeButton home)
    {
        (Dictionary<HudScreen, PopupLauncher> launchers, QVToggle missions) = DockLayout.Compose(hud, controller.arrowSelector!, home);
        // Settings sits in the top column instead of the dock, so its launcher is built here and
        // then entered in the dock's dictionary.
        SceneObject gear = top.AddRect("Settings", Theme.Hud.Settings);
        QVToggle settings = gear.LauncherToggle(Theme.Purple);
        settings.Face!.Object.AddRect("Middle", static rect => rect.Centre(0, 0)).Icon(0, 0, 42, Icon.Gear);
        launchers[HudScreen.Settings] = DockLayout.Connect(settings, PopupNames.Settings);
        // Lists the launchers in the order of the enum's values, whatever order the dictionary
        // has. A HudScreen value without a launcher throws here, so a new one needs its entry
        // before this line.
        controller.Buttons = [.. Enum.GetValues<HudScreen>().Select(screen => launchers[screen])];
        home.Launchers = controller.Buttons;
        controller.arrowSelector!.MascotMissionsButton = missions;
        foreach ((HudScreen screen, PopupLauncher launcher) in launchers)
        {
            launcher.Object.Add<GameStateTrigger>(trigger => trigger.State = StateOf(screen));
        }
    }

    /// <summary>
    /// Screens without an arm of their own share GameState.IAP; a new screen that needs another
    /// state must be added here.
    /// </summary>
    private static GameState StateOf(HudScreen screen) => screen switch
    {
        HudScreen.Settings => GameState.Settings,
        HudScreen.Wheel => GameState.Wheel,
        HudScreen.Upgrades => GameState.Perks,
        HudScreen.Brakmor => GameState.Brakmor,
        _ => GameState.IAP,
    };

    private static void ComposeRarityBanner(SceneObject popups)
    {
        SceneObject banner = popups.AddRect("EnvironmentRarityPopup", static rect => rect.Centre(460, 250, 0, -60));
        SceneObject card = banner.AddRect("Banner").Fill(Panels.Card(Theme.Plum, Theme.Radius.Popup, throwsShadow: true));
        card.Add<FadeGroup>();
        card.Figure(230, 90, Effects.Rays(190, 0xFFE9B0, .6f));
        Sprite trophy = card.AddRect("Trophy", 230, 90, 0, 0).Add<Sprite>();
        UI.Label text = card.Text(20, 176, 420, 50, "", new TextStyle(30, Theme.GoldOnDark).Centred);
        // Registers the clip under its own name, by which EnvironmentRarityPopup plays it and
        // hears that it has finished.
        ClipPlayer player = card.Add<ClipPlayer>(static player => player.Add(EnvironmentRarityPopup.Banner));
        // The popup component sits on the outer object, while the player, and with it
        // Container.Object, is the card. Hiding the card after the clip thus leaves the component
        // itself active.
        banner.Add<EnvironmentRarityPopup>(popup => (popup.Container, popup.Trophy, popup.BonusText) = (player, trophy, text));
        // Stays hidden until the popup's Show activates it, after the delay.
        card.Active = false;
    }
}
