namespace BrakmorTolvin.Rules;

/// <summary>One item of the shop's table, and what buying it brings.</summary>
public sealed class ShopObjectController(ValueMap row)
{
    public const string InvestorClaim = "InvestorClaim";
    public const string TimeWarp7 = "TimeWarp7";
    public const string Multiplier3x = "Multiplier3x";
    public const string Wheel4x = "Wheel4x";
    private const double SecondsInWeek = 604800;

    private readonly double m_price = row.GetAmount("Cost");

    public string ObjectId { get; } = row.GetText("ObjectId");

    public CashType CashType { get; } = row.GetEnum<CashType>("CashType");

    /// <summary>The coin cloner gets dearer with each one that the player has.</summary>
    public double Price => ObjectId == Multiplier3x ? ShopManager.Instance.GetCoinClonerCost() : m_price;

    /// <summary>What the item's description tells.</summary>
    public double Amount => ObjectId == Multiplier3x ? ShopManager.Instance.NextCoinClonerMultiplier : 0;

    /// <summary>The mutants or the cash that the item brings at once; 0 for what brings neither.</summary>
    public double Gain => ObjectId switch
    {
        InvestorClaim => InvestorManager.Instance.WholeGain,
        TimeWarp7 => WeeksEarnings,
        _ => 0,
    };

    /// <summary>The game knows the item, and the player doesn't have it for good.</summary>
    public bool IsOffered => ObjectId switch
    {
        InvestorClaim or TimeWarp7 => true,
        Multiplier3x => ShopManager.Instance.IsCoinClonerForSale,
        Wheel4x => !TolvinGameController.Instance.HasBought4xWheel,
        _ => false,
    };

    /// <summary>Nothing is missing but gold.</summary>
    public bool LacksGold => IsOffered && BringsSomething && CashType == CashType.Gold && !IsPurchaseable;

    /// <summary>The player can pay for it, and gets something.</summary>
    public bool IsPurchaseable => IsOffered && BringsSomething && CashType switch
    {
        CashType.Money => Price <= TolvinGameController.Instance.CurrentCashTotal,
        CashType.Gold => Price <= TolvinGameController.Instance.CurrentGoldTotal,
        _ => false,
    };

    /// <summary>Worth its gold right now: a handful of mutants isn't.</summary>
    public bool IsRecommended => IsPurchaseable && (ObjectId != InvestorClaim || InvestorManager.Instance.IsNewWorldWorthwhile);

    private bool BringsSomething => ObjectId switch
    {
        InvestorClaim => InvestorManager.Instance.InvestorsGainedOnRestart >= 1,
        TimeWarp7 => CurrencyGeneratorManager.Instance.TotalValuePerSecond() > 0,
        Wheel4x => TutorialManager.Instance.IsUnlocked(Unlockable.PressureGaugeScreen),
        _ => true,
    };

    /// <summary>Pays and then grants the item; false, at no cost, when it can't be bought.</summary>
    public bool OnPurchase()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        Action? grant = ObjectId switch
        {
            InvestorClaim => controller.InvestorsClaimed,
            TimeWarp7 => SkipWeek,
            Multiplier3x => ShopManager.Instance.MultiplierPurchased,
            Wheel4x => GetBetterWheel,
            _ => null,
        };
        double price = Price;
        if (grant is null || !IsPurchaseable || !PurchaseReceipt())
        {
            return false;
        }

        grant();
        controller.SaveAction();
        ShopManager.Instance.RaiseItemBought(this, price);
        return true;
    }

    private static double WeeksEarnings => TolvinGameController.Instance.EarningsInTimePeriod(SecondsInWeek)
        * AdBoostManager.Instance.GetTimeAheadFactor(SecondsInWeek);

    /// <summary>The same message as after a time away tells what the week has brought.</summary>
    private static void SkipWeek()
    {
        double earnings = WeeksEarnings;
        TolvinGameController.Instance.AddCash(earnings, true);
        WelcomeBackController.Instance.Show(SecondsInWeek, earnings, true);
    }

    private static void GetBetterWheel()
    {
        TolvinGameController.Instance.HasBought4xWheel = true;
        AdBoostManager.Instance.OnBoosterPurchased();
    }

    private bool PurchaseReceipt() => CashType switch
    {
        CashType.Money => TolvinGameController.Instance.RemoveCash(Price),
        CashType.Gold => TolvinGameController.Instance.RemoveGold(Price),
        _ => false,
    };
}
