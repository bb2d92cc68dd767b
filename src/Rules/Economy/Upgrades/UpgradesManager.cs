namespace BrakmorTolvin.Rules;

/// <summary>The upgrades that are bought with cash, each once in a run.</summary>
public sealed class UpgradesManager : SingletonInstance<UpgradesManager>
{
    private readonly List<QVListItem> m_purchasedCache = [];

    /// <summary>The player has bought a single upgrade.</summary>
    public event Action<QVListItem>? OnUpgradePurchased;

    /// <summary>The player has bought these upgrades at once. The list is filled anew by the next purchase.</summary>
    public event Action<IReadOnlyList<QVListItem>>? OnUpgradePurchaseFromUI;

    public UpgradeList Upgrades { get; } = new();

    /// <summary>The most upgrades that were ever owned at once.</summary>
    public int MaxUpgradesPrevious { get; private set; }

    public bool HasPurchasedAllUpgrades => Upgrades.IsAllBought;

    /// <summary>Something can be bought, with a little cash left over.</summary>
    public bool CanPurchaseUpgrade()
    {
        double cash = TolvinGameController.Instance.CurrentCashTotal;
        for (int index = 0; index < Upgrades.Count; index++)
        {
            if (!Upgrades[index].IsPurchased && Upgrades[index].Price < cash)
            {
                return true;
            }
        }

        return false;
    }

    public QVListItem? GetUpgrade(string objectId) => Upgrades.Find(objectId);

    public bool Purchase(QVListItem upgrade)
    {
        if (upgrade.IsPurchased || !TolvinGameController.Instance.RemoveCash(upgrade.Price))
        {
            return false;
        }

        Apply(upgrade, false);
        OnUpgradePurchased?.Invoke(upgrade);
        m_purchasedCache.Clear();
        m_purchasedCache.Add(upgrade);
        FinishPurchase();
        return true;
    }

    /// <summary>Buys everything that the cash allows, from the top of the list down.</summary>
    /// <returns>What was bought, in a list that the next call fills anew.</returns>
    public IReadOnlyList<QVListItem> PurchaseAllAvailableUpgrades()
    {
        m_purchasedCache.Clear();
        foreach (QVListItem upgrade in Upgrades)
        {
            if (!upgrade.IsPurchased && TolvinGameController.Instance.RemoveCash(upgrade.Price))
            {
                Apply(upgrade, true);
                m_purchasedCache.Add(upgrade);
            }
        }

        if (m_purchasedCache.Count > 0)
        {
            CurrencyGeneratorManager.Instance.Refresh();
            FinishPurchase();
        }

        return m_purchasedCache;
    }

    public void Reset() => Upgrades.Reset();

    public ValueMap ToDictionary() => new()
    {
        ["RegularUpgrades"] = Upgrades.ToDictionary(),
        ["MaxUpgradesPrevious"] = MaxUpgradesPrevious,
    };

    public void FromDictionary(ValueMap data)
    {
        MaxUpgradesPrevious = data.GetInt("MaxUpgradesPrevious");
        Upgrades.FromDictionary(
            data.GetMap("RegularUpgrades") ?? [],
            static upgrade => TolvinGameController.Instance.UpgradePurchased(upgrade, true, false));
        MaxUpgradesPrevious = Math.Max(MaxUpgradesPrevious, Upgrades.NumPurchased);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.GameData.Register("Upgrades", Upgrades.Setup);
        TolvinGameController.Instance.Profile.Register("UpgradeData", ToDictionary, FromDictionary);
    }

    private void Apply(QVListItem upgrade, bool bulkBuy)
    {
        Upgrades.MarkPurchased(upgrade);
        TolvinGameController.Instance.UpgradePurchased(upgrade, false, bulkBuy);
        MaxUpgradesPrevious = Math.Max(MaxUpgradesPrevious, Upgrades.NumPurchased);
    }

    private void FinishPurchase()
    {
        OnUpgradePurchaseFromUI?.Invoke(m_purchasedCache);
        TolvinGameController.Instance.SaveAction();
    }
}
