namespace BrakmorTolvin.Rules;

/// <summary>What the gold shop sells: its items, and the coin cloner, which multiplies all income for good.</summary>
public sealed class ShopManager : SingletonInstance<ShopManager>
{
    /// <summary>What each coin cloner adds to the multiplier.</summary>
    public const double CoinClonerMultiplierBase = 2;

    private const double OldCoinClonerMultiplierBase = 3;

    /// <summary>The coin cloner multiplies by another number.</summary>
    public event Action? onMultiplierChanged;

    public event Action? CoinClonerPurchased;

    /// <summary>An item was bought; gives what was paid.</summary>
    public event Action<ShopObjectController, double>? ItemBought;

    public double CoinClonerMultiplier { get; private set; } = 1;

    public int NumCoinCloners { get; private set; }

    /// <summary>In the order of the game data.</summary>
    public IReadOnlyList<ShopObjectController> Items { get; private set; } = [];

    public IReadOnlyList<CoinClonerCost> CoinClonerCosts { get; private set; } = [];

    /// <summary>Without a price the coin cloner isn't sold.</summary>
    public bool IsCoinClonerForSale => CoinClonerCosts.Count > 0;

    /// <summary>What all income is multiplied by once the player has one more.</summary>
    public double NextCoinClonerMultiplier =>
        CoinClonerMultiplier <= 1 ? CoinClonerMultiplierBase : CoinClonerMultiplier + CoinClonerMultiplierBase;

    /// <summary>The price of the next one in gold; more than anybody has when it isn't for sale.</summary>
    public int GetCoinClonerCost()
    {
        int tier = 0;
        while (tier + 1 < CoinClonerCosts.Count && CoinClonerCosts[tier + 1].NumCoinCloners <= NumCoinCloners)
        {
            tier++;
        }

        return IsCoinClonerForSale ? CoinClonerCosts[tier].Cost : int.MaxValue;
    }

    /// <summary>Adds a coin cloner that the player has paid.</summary>
    public void MultiplierPurchased()
    {
        NumCoinCloners++;
        SetMultiplier(NextCoinClonerMultiplier);
        CoinClonerPurchased?.Invoke();
    }

    /// <summary>After a hard reset the price is that of the second coin cloner.</summary>
    public void Reset()
    {
        NumCoinCloners = 1;
        SetMultiplier(1);
    }

    public void Setup(GameTable records) => Items = [.. records.Select(static row => new ShopObjectController(row))];

    public void SetupCoinCloner(GameTable records)
    {
        CoinClonerCost[] tiers =
        [
            .. records
                .Select(static row => new CoinClonerCost(row.GetInt("NumMultipliers", -1), row.GetInt("Cost")))
                .Where(static tier => tier.NumCoinCloners >= 0)
                .OrderBy(static tier => tier.NumCoinCloners),
        ];
        CoinClonerCosts = tiers.All(static tier => tier.Cost > 0) ? tiers : throw new FormatException("A coin cloner would cost nothing.");
    }

    public ValueMap ToDictionary() => new()
    {
        ["CoinClonerMultiplier"] = CoinClonerMultiplier,
        ["NumCoinCloners"] = NumCoinCloners,
    };

    public void FromDictionary(ValueMap data)
    {
        // Older profiles counted purchases, and each was worth more.
        double oldPurchases = Math.Clamp(data.GetDouble("MultipliersPurchased"), 0, int.MaxValue);
        bool isOld = data.ContainsKey("MultipliersPurchased");
        NumCoinCloners = isOld ? (int)oldPurchases : Math.Max(data.GetInt("NumCoinCloners"), 0);
        SetMultiplier(isOld ? oldPurchases * OldCoinClonerMultiplierBase : data.GetDouble("CoinClonerMultiplier", 1));
    }

    internal void RaiseItemBought(ShopObjectController item, double price) => ItemBought?.Invoke(item, price);

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("NewestShop", Setup);
        controller.GameData.Register("CoinCloner", SetupCoinCloner);
        controller.Profile.Register("ShopData", ToDictionary, FromDictionary);
    }

    private void SetMultiplier(double value)
    {
        CoinClonerMultiplier = Math.Max(Amounts.Finite(value), 1);
        CurrencyGeneratorManager.Instance.Refresh();
        onMultiplierChanged?.Invoke();
    }
}
