namespace BrakmorTolvin.Game;

// The bar with the player's cash, and the buttons that open the screens.
public sealed partial class TolvinUIController
{
    private double m_previousCashTotal = double.NaN;

    public RollingNumber? mainCashLabel { get; set; }

    /// <summary>Plays when cash was spent.</summary>
    public ClipPlayer? cashAnimation { get; set; }

    public BuyMultiplierButton? buyMultiplierButton { get; set; }

    public CasinoUISelector? arrowSelector { get; set; }

    /// <summary>The launchers, in the order of <see cref="HudScreen"/>.</summary>
    public IReadOnlyList<PopupLauncher> Buttons { get; set; } = [];

    public void OpenBrakmorPopup() => Buttons[(int)HudScreen.Brakmor].OpenPopup();

    /// <summary>Opens the store at its gold, or says that it isn't open yet. Who is in it already is taken there too.</summary>
    public void OpenIAPStore()
    {
        QVToggle store = Buttons[(int)HudScreen.Store].Button!;
        if (store.Interactable)
        {
            store.IsOn = true;
            IAPStoreController.Instance.SwitchToIAPStore();
        }
        else
        {
            store.Get<LauncherLock>()?.Explain();
        }
    }

    /// <summary>Opens the upgrades at what gold buys.</summary>
    public void OpenBoostsStore()
    {
        AdBoostManager.Instance.ForceGoToBoost = true;
        Buttons[(int)HudScreen.Upgrades].OpenPopup();
    }

    /// <summary>Switches the controls on that the player has come to know.</summary>
    public void RefreshButtons()
    {
        TutorialManager tutorials = TutorialManager.Instance;
        SetUsable(HudScreen.Settings, tutorials.IsComplete(TutorialType.BrakmorIntro));
        SetUsable(HudScreen.Wheel, tutorials.IsUnlocked(Unlockable.PressureGaugeScreen));
        SetUsable(HudScreen.Upgrades, tutorials.IsUnlocked(Unlockable.UpgradesScreen));
        SetUsable(HudScreen.Brakmor, tutorials.IsUnlocked(Unlockable.BrakmorScreen));
        SetUsable(HudScreen.Store, tutorials.IsUnlocked(Unlockable.ShopScreen));
        bool mayTravel = tutorials.IsUnlocked(Unlockable.Enviroments);
        arrowSelector?.Object.Active = mayTravel;
        SwipeGesture.SwipeEnabled = mayTravel;
        buyMultiplierButton?.SetMultiBuyButtonInteractable(tutorials.IsUnlocked(Unlockable.MultiBuyButton));
        arrowSelector?.CheckForSpaceBaseCTA();
        arrowSelector?.RefreshMissionButton();

        void SetUsable(HudScreen screen, bool isUnlocked) => Buttons[(int)screen].Button!.Interactable = isUnlocked;
    }

    /// <summary>After the end of the world: the player starts small again, which is no purchase.</summary>
    public void Reset()
    {
        buyMultiplierButton?.ResetState();
        arrowSelector?.ResetToStartingPosition();
        m_previousCashTotal = TolvinGameController.Instance.CurrentCashTotal;
    }

    protected override void OnStarted()
    {
        if (Buttons.Count == 0)
        {
            return;
        }

        TutorialManager.Instance.OnTutorialStarted += _ => RefreshButtons();
        TutorialManager.Instance.OnTutorialEnded += OnTutorialEnded;
        TolvinGameController.Instance.ProfileLoaded += RefreshButtons;
        TolvinGameController.Instance.GameDataReset += Reset;
        RefreshButtons();
    }

    protected override void OnFrame()
    {
        if (mainCashLabel is null)
        {
            return;
        }

        double cash = TolvinGameController.Instance.CurrentCashTotal;
        mainCashLabel.Show(cash);
        if (m_previousCashTotal > cash)
        {
            cashAnimation?.Stop();
            cashAnimation?.Play();
        }

        m_previousCashTotal = cash;
    }

    private void OnTutorialEnded(Tutorial tutorial)
    {
        RefreshButtons();
        HudScreen? screen = tutorial.Type switch
        {
            TutorialType.UnlockPressureGauge => HudScreen.Wheel,
            TutorialType.UnlockUpgrades => HudScreen.Upgrades,
            TutorialType.UnlockShop => HudScreen.Store,
            TutorialType.UnlockBrakmor => HudScreen.Brakmor,
            _ => null,
        };
        if (screen is { } unlocked)
        {
            // Who has pressed it already needs no call.
            QVToggle button = Buttons[(int)unlocked].Button!;
            button.CallToActionEnabled = !button.IsOn;
        }
        else if (tutorial.Type == TutorialType.MultiBuyButton)
        {
            buyMultiplierButton?.SetMultiBuyButtonHighlighted();
        }
    }
}

/// <summary>The screens that the main screen's buttons open.</summary>
public enum HudScreen
{
    Settings,
    Wheel,
    Upgrades,
    Brakmor,
    Store,
}
