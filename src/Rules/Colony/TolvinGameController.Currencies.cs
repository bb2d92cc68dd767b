namespace BrakmorTolvin.Rules;

/// <content>Cash, gold and the currency of the running event.</content>
public sealed partial class TolvinGameController
{
    /// <summary>The cash with which every run begins.</summary>
    public const double StartingCashAmount = 4;

    /// <summary>A smaller part of the total than this isn't worth easing.</summary>
    private const double LeastEasedPart = 1 / 1000.0;

    private double m_currentCashTotal = StartingCashAmount;

    /// <summary>Gives the new total.</summary>
    public event Action<double>? GoldChangedEvent;

    public event Action? EventCurrencyChangedEvent;

    /// <summary>What the player sees and can spend.</summary>
    public double CurrentCashTotal
    {
        get => m_currentCashTotal;
        private set
        {
            m_currentCashTotal = value;
            MaxCashUserSeenPreviously = Math.Max(MaxCashUserSeenPreviously, value);
        }
    }

    /// <summary>All cash, with what hasn't been eased into <see cref="CurrentCashTotal"/> yet.</summary>
    public double CurrentCashLerpTotal { get; private set; } = StartingCashAmount;

    /// <summary>Cash earned since the last end of the world.</summary>
    public double CurrentSessionCashTotal { get; private set; } = StartingCashAmount;

    public double LifeTimeEarnings { get; private set; }

    public double MaxCashUserSeenPreviously { get; private set; } = StartingCashAmount;

    public double CurrentGoldTotal { get; private set; }

    /// <summary>The currency of the running event, whose manager sets and saves it.</summary>
    public int EventCurrency { get; set; }

    /// <summary>Adds income. While some room pays continuously the spendable cash glides up to the new total.</summary>
    /// <param name="welcomeBackCash">Adds it at once in any case.</param>
    public void AddCash(double value, bool welcomeBackCash = false)
    {
        if (!(value > 0) || m_isResetting)
        {
            return;
        }

        CurrentCashLerpTotal = Amounts.Finite(CurrentCashLerpTotal + value);
        CurrentSessionCashTotal = Amounts.Finite(CurrentSessionCashTotal + value);
        LifeTimeEarnings = Amounts.Finite(LifeTimeEarnings + value);
        if (welcomeBackCash || !CurrencyGeneratorManager.Instance.IsAnyGameSuperSpeed)
        {
            CurrentCashTotal = Amounts.Finite(CurrentCashTotal + value);
        }
    }

    /// <summary>Pays a price, or changes nothing when there is too little cash.</summary>
    public bool RemoveCash(double value)
    {
        if (!(value >= 0 && value <= CurrentCashTotal))
        {
            return false;
        }

        CurrentCashTotal -= value;
        CurrentCashLerpTotal = Math.Max(CurrentCashLerpTotal - value, CurrentCashTotal);
        return true;
    }

    public void AddGold(double value)
    {
        if (double.IsFinite(value))
        {
            m_lineage.NoteDeed();
            SetGold(CurrentGoldTotal + value);
        }
    }

    /// <summary>Pays a price in gold, or changes nothing when there is too little.</summary>
    public bool RemoveGold(double value)
    {
        if (!(value >= 0 && value <= CurrentGoldTotal))
        {
            return false;
        }

        SetGold(CurrentGoldTotal - value);
        return true;
    }

    /// <summary>Adds event currency, or spends it when negative.</summary>
    public void AddEventCurrency(int amount)
    {
        EventCurrency = (int)Math.Clamp((long)EventCurrency + amount, 0, int.MaxValue);
        EventCurrencyChangedEvent?.Invoke();
    }

    private void SetGold(double value)
    {
        CurrentGoldTotal = Math.Max(Amounts.Finite(value), 0);
        GoldChangedEvent?.Invoke(CurrentGoldTotal);
    }

    private void SetCash(double value)
    {
        CurrentCashLerpTotal = value;
        CurrentCashTotal = value;
    }

    private void EaseCash()
    {
        double rest = CurrentCashLerpTotal - CurrentCashTotal;
        if (rest == 0)
        {
            return;
        }

        double step = rest * Math.Min(Time.UnscaledDelta, 1);
        CurrentCashTotal = Math.Abs(step) < CurrentCashTotal * LeastEasedPart ? CurrentCashLerpTotal : CurrentCashTotal + step;
    }
}
