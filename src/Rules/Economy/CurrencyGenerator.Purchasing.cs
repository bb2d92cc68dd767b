namespace BrakmorTolvin.Rules;

/// <content>Prices and purchases.</content>
public sealed partial class CurrencyGenerator
{
    /// <summary>The price of as many units as the player buys at once.</summary>
    public double Price { get; private set; }

    /// <summary>The price of a single unit, however many the player buys at once.</summary>
    public double PriceOfOne => m_isPurchased ? Amounts.Finite(CurrentBasePrice * Inflation) : CurrentBasePrice;

    public bool IsOneAffordable => PriceOfOne <= TolvinGameController.Instance.CurrentCashTotal;

    /// <summary>What the unit bought last has cost; the first unit's price before any purchase.</summary>
    public double CurrentBasePrice { get; private set; }

    /// <summary>Quotes the price of the next units.</summary>
    public void RefreshPrice(int amount) => Price = Quote(amount).Sum;

    public void OnPurchaseMultiplierChanged(int amount)
    {
        RefreshPrice(amount);
        FireOnDataChangedEvent();
    }

    /// <summary>Buys the room with its first units.</summary>
    public bool Purchase() => !m_isPurchased && Buy(TolvinGameController.Instance.PurchaseMulitplier);

    /// <summary>Buys further units. The running cycle goes on unless a level is gained.</summary>
    public bool PurchaseMore() => m_isPurchased && Buy(TolvinGameController.Instance.PurchaseMulitplier);

    /// <summary>Buys a single unit, however many the player buys at once.</summary>
    public bool PurchaseOne() => Buy(1);

    /// <summary>Buys the room without paying.</summary>
    public void DebugUnlock()
    {
        if (!m_isPurchased)
        {
            int amount = TolvinGameController.Instance.PurchaseMulitplier;
            Unlock(amount, Quote(amount).Last);
        }
    }

    /// <summary>What the next units cost together, and the last of them alone.</summary>
    private (double Sum, double Last) Quote(int amount)
    {
        double last = CurrentBasePrice;
        double sum = 0;
        for (int unit = 0; unit < amount; unit++)
        {
            if (unit > 0 || m_isPurchased)
            {
                last = Amounts.Finite(last * Inflation);
            }

            sum += last;
        }

        return (Amounts.Finite(sum), last);
    }

    private bool Buy(int amount)
    {
        (double price, double lastPrice) = Quote(amount);
        if (!TolvinGameController.Instance.RemoveCash(price))
        {
            return false;
        }

        if (!m_isPurchased)
        {
            Unlock(amount, lastPrice);
            return true;
        }

        AddUnits(amount, lastPrice, false);
        TutorialManager tutorials = TutorialManager.Instance;
        if (!tutorials.IsComplete(TutorialType.SilverRoom) && manager.CountCurrencyGeneratorOfRarity(Rarity.Silver, 0, true) > 2)
        {
            tutorials.SilverRoomTutorialCondition = true;
        }

        return true;
    }

    private void Unlock(int amount, double lastPrice)
    {
        IsPurchased = true;
        m_isActive = true;
        m_waitTimer = 0;
        AddUnits(amount, lastPrice, true);
    }

    private void AddUnits(int amount, double lastPrice, bool isUnlocked)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        double previousCount = CurrentCount;
        m_currentCount += amount;
        CurrentBasePrice = lastPrice;
        controller.LifeTimeUpgrades += amount;
        RefreshPrice(controller.PurchaseMulitplier);
        GeneratorLevel previousLevel = RefreshGeneratorLevel(false);
        FireOnDataChangedEvent();
        var purchase = new PurchaseInfo(isUnlocked, amount, previousLevel, CurrentLevel, previousCount, CurrentCount);
        OnPurchased?.Invoke(this, purchase);
        manager.RaiseUnitsPurchased(this, purchase);
        GeneratorList.UpdateRarityBonus(false);
        controller.UpdateMaximumRoomRarity();
        if (isUnlocked)
        {
            manager.OnCurrencyGeneratorPurchased(this);
            InvestorManager.Instance.CalculateNewInvestors();
        }

        controller.SaveAction();
    }
}
