namespace BrakmorTolvin.Rules;

/// <content>Prices and purchases.</content>
public sealed partial class CurrencyGenerator
{
    private double m_storedPrice;

    /// <summary>The price of as many units as the player buys at once.</summary>
    public double Price { get; private set; }

    /// <summary>The price of a single unit, however many the player buys at once.</summary>
    public double PriceOfOne => m_isPurchased ? Amounts.Finite(CurrentBasePrice * Inflation) : CurrentBasePrice;

    public bool IsOneAffordable => PriceOfOne <= TolvinGameController.Instance.CurrentCashTotal;

    /// <summary>What the unit bought last has cost; the first unit's price before any purchase.</summary>
    public double CurrentBasePrice { get; private set; }

    /// <summary>Quotes the price of the next units.</summary>
    public void RefreshPrice(int amount)
    {
        m_storedPrice = CurrentBasePrice;
        double sum = 0;
        for (int unit = 0; unit < amount; unit++)
        {
            if (unit > 0 || m_isPurchased)
            {
                m_storedPrice = Amounts.Finite(m_storedPrice * Inflation);
            }

            sum += m_storedPrice;
        }

        Price = Amounts.Finite(sum);
    }

    public void OnPurchaseMultiplierChanged(int amount)
    {
        RefreshPrice(amount);
        FireOnDataChangedEvent();
    }

    /// <summary>Buys the room with its first units.</summary>
    public bool Purchase() => !m_isPurchased && TolvinGameController.Instance.RemoveCash(Price) && Unlock();

    /// <summary>Buys further units. The running cycle goes on unless a level is gained.</summary>
    public bool PurchaseMore()
    {
        if (!m_isPurchased || !TolvinGameController.Instance.RemoveCash(Price))
        {
            return false;
        }

        AddUnits(false);
        TutorialManager tutorials = TutorialManager.Instance;
        if (!tutorials.IsComplete(TutorialType.SilverRoom) && manager.CountCurrencyGeneratorOfRarity(Rarity.Silver, 0, true) > 2)
        {
            tutorials.SilverRoomTutorialCondition = true;
        }

        return true;
    }

    /// <summary>Buys a single unit, however many the player buys at once.</summary>
    public bool PurchaseOne()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        int usual = controller.PurchaseMulitplier;
        controller.PurchaseMulitplier = 1;
        try
        {
            return m_isPurchased ? PurchaseMore() : Purchase();
        }
        finally
        {
            controller.PurchaseMulitplier = usual;
        }
    }

    /// <summary>Buys the room without paying.</summary>
    public void DebugUnlock()
    {
        if (!m_isPurchased)
        {
            Unlock();
        }
    }

    private bool Unlock()
    {
        IsPurchased = true;
        m_isActive = true;
        m_waitTimer = 0;
        AddUnits(true);
        return true;
    }

    private void AddUnits(bool isUnlocked)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        int amount = controller.PurchaseMulitplier;
        double previousCount = CurrentCount;
        m_currentCount += amount;
        CurrentBasePrice = m_storedPrice;
        controller.LifeTimeUpgrades += amount;
        RefreshPrice(amount);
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
