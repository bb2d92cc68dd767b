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
            Unlock(TolvinGameController.Instance.PurchaseMulitplier);
        }
    }

    private bool Buy(int amount)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        RefreshPrice(amount);
        if (!controller.RemoveCash(Price))
        {
            RefreshPrice(controller.PurchaseMulitplier);
            return false;
        }

        if (!m_isPurchased)
        {
            Unlock(amount);
            return true;
        }

        AddUnits(amount, false);
        TutorialManager tutorials = TutorialManager.Instance;
        if (!tutorials.IsComplete(TutorialType.SilverRoom) && manager.CountCurrencyGeneratorOfRarity(Rarity.Silver, 0, true) > 2)
        {
            tutorials.SilverRoomTutorialCondition = true;
        }

        return true;
    }

    private void Unlock(int amount)
    {
        IsPurchased = true;
        m_isActive = true;
        m_waitTimer = 0;
        AddUnits(amount, true);
    }

    private void AddUnits(int amount, bool isUnlocked)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        double previousCount = CurrentCount;
        m_currentCount += amount;
        CurrentBasePrice = m_storedPrice;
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
