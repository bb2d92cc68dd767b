namespace BrakmorTolvin.Game;

/// <summary>What a button of the main screen can be ready for.</summary>
public enum ReadyTypes
{
    AdBoost,
    RoomUpgrades,
    Mutants,
    GoldBoosts,
}

/// <summary>Lets a launcher swell while there is something to get on its screen.</summary>
public sealed class HUDButtonReadyState : Component
{
    private const float SecondsBetweenRefreshes = .5f;

    /// <summary>Waiting mutants are worth a new world from this share of those that the player has.</summary>
    private const double WorthwhileShare = .25;

    private float m_timer;

    public ReadyTypes ReadyType { get; set; }

    public void Refresh()
    {
        QVToggle button = Get<QVToggle>()!;
        button.ReadyEnabled = button.Interactable && IsReady();
    }

    protected override void OnStarted() => UpgradesManager.Instance.OnUpgradePurchased += _ => m_timer = SecondsBetweenRefreshes;

    protected override void OnFrame()
    {
        if (!TolvinGameController.Instance.GoodToGo)
        {
            return;
        }

        m_timer += Time.Delta;
        if (m_timer >= SecondsBetweenRefreshes)
        {
            m_timer = 0;
            Refresh();
        }
    }

    private bool IsReady() => ReadyType switch
    {
        ReadyTypes.AdBoost => AdBoostManager.Instance.CurrentMultiplier == 1 && AdvertisingManager.Instance.VideoAvailable,
        ReadyTypes.RoomUpgrades => CanBuy(UpgradesManager.Instance.Upgrades, TolvinGameController.Instance.CurrentCashTotal, 1),
        ReadyTypes.Mutants => IsNewWorldWorthwhile() || CanBuy(InvestorManager.Instance.Upgrades, InvestorManager.Instance.CurrentInvestorTotal, InvestorManager.UnlockFactor),
        ReadyTypes.GoldBoosts => CanBuyBoost(),
        _ => false,
    };

    private static bool IsNewWorldWorthwhile()
    {
        InvestorManager investors = InvestorManager.Instance;
        return investors.InvestorsGainedOnRestart >= Math.Max(1, WorthwhileShare * investors.CurrentInvestorTotal);
    }

    private static bool CanBuy(UpgradeList upgrades, double money, double factor)
    {
        for (int index = 0; index < upgrades.Count; index++)
        {
            if (!upgrades[index].IsPurchased && upgrades[index].Price * factor <= money)
            {
                return true;
            }
        }

        return false;
    }

    private static bool CanBuyBoost()
    {
        IReadOnlyList<ShopObjectController> items = ShopManager.Instance.Items;
        for (int index = 0; index < items.Count; index++)
        {
            if (items[index].IsPurchaseable)
            {
                return true;
            }
        }

        return false;
    }
}
