using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>What a button of the main screen can be ready for.</summary>
public enum ReadyTypes
{
    AdBoost,
    RoomUpgrades,
    Mutants,
    GoldBoosts,
    Missions,

    /// <summary>Something is paid and waits to be collected.</summary>
    Purchases,

    /// <summary>Gold has come together in the store. Its badge says so, and nobody is called.</summary>
    Presents,
}

/// <summary>Lets a launcher swell while there is something to get on its screen, and says on its badge how much.</summary>
public sealed class HUDButtonReadyState : Component
{
    private const float SecondsBetweenRefreshes = .5f;

    private float m_timer;

    public IReadOnlyList<ReadyTypes> Reasons { get; set; } = [];

    /// <summary>For screens on which things are bought.</summary>
    public Badge? Badge { get; set; }

    /// <summary>There is something to get right now, whatever the badge still says.</summary>
    public bool HasNews => Reasons.Any(static reason => Count(reason) > 0);

    public void Refresh()
    {
        QVToggle button = Get<QVToggle>()!;
        int news = 0;
        int calls = 0;
        for (int index = 0; index < Reasons.Count && button.Interactable; index++)
        {
            int count = Count(Reasons[index]);
            news += count;
            calls += Reasons[index] == ReadyTypes.Presents ? 0 : count;
        }

        button.ReadyEnabled = calls > 0;
        Badge?.Count = news;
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

    private static bool IsWheelReady => !AdBoostManager.Instance.HasSpunWheelOnce || AdvertisingManager.Instance.VideoAvailable;

    private static int Count(ReadyTypes reason) => reason switch
    {
        ReadyTypes.AdBoost => AdBoostManager.Instance.CallsForAttention && IsWheelReady ? 1 : 0,
        ReadyTypes.RoomUpgrades => CountUpgrades(),
        ReadyTypes.Mutants => InvestorManager.Instance.IsNewWorldWorthwhile ? 1 : 0,
        ReadyTypes.GoldBoosts => CountBoosts(),
        ReadyTypes.Missions => MissionManager.Instance.NumReady,
        ReadyTypes.Purchases => CountPurchases(),
        ReadyTypes.Presents => CountPresents(),
        _ => 0,
    };

    /// <summary>Those for mutants cost income, so nothing invites to them.</summary>
    private static int CountUpgrades()
    {
        UpgradeList upgrades = UpgradesManager.Instance.Upgrades;
        double cash = TolvinGameController.Instance.CurrentCashTotal;
        int count = 0;
        for (int index = 0; index < upgrades.Count; index++)
        {
            count += !upgrades[index].IsPurchased && upgrades[index].Price <= cash ? 1 : 0;
        }

        return count;
    }

    private static int CountPurchases()
    {
        int count = 0;
        IReadOnlyList<Transaction> purchases = PurchaseManager.Instance.PendingTransactions;
        for (int index = 0; index < purchases.Count; index++)
        {
            count += purchases[index].State == Transaction.TransactionState.PendingConsume
                && !QVPurchaseManager.Instance.IsActivePurchase(purchases[index]) ? 1 : 0;
        }

        return count;
    }

    private static int CountPresents()
    {
        int count = 0;
        List<StoreProduct> products = StoreManager.Instance.Catalogue.Products;
        for (int index = 0; index < products.Count; index++)
        {
            count += products[index] is { Category: PremiumCurrencyStoreProduct.Category, Enabled: true } pack
                && Presents.SecondsBetween(pack) > 0 && StoreManager.Instance.IAPManager.SecondsUntil(pack) <= 0
                && PurchaseManager.Instance.FindTransactionState(pack, false) == Transaction.TransactionState.None ? 1 : 0;
        }

        return count;
    }

    private static int CountBoosts()
    {
        int count = 0;
        IReadOnlyList<ShopObjectController> items = ShopManager.Instance.Items;
        for (int index = 0; index < items.Count; index++)
        {
            count += items[index].IsRecommended ? 1 : 0;
        }

        return count;
    }
}
