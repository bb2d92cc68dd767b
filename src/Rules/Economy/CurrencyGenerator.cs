namespace BrakmorTolvin.Rules;

/// <summary>
/// One room of one environment. Once bought it earns cash in cycles; more units make it richer and, level by level, faster.
/// </summary>
public sealed partial class CurrencyGenerator(CurrencyGeneratorManager manager, CurrencyGeneratorList generatorList, TopicType topic)
{
    /// <summary>Shorter cycles pay continuously.</summary>
    public const double SliderThreshold = 0.5;

    private const double ShortestCycle = 1e-50;

    private double m_currentCount;
    private double m_valueModifier = 1;
    private int m_speedSteps;
    private bool m_isPurchased;
    private bool m_isPurchaseable;
    private bool m_isActive = true;

    /// <summary>Price, payout or state may look different now.</summary>
    public event Action<CurrencyGenerator>? OnDataChanged;

    public event Action<CurrencyGenerator, PurchaseInfo>? OnPurchased;

    public event Action<CurrencyGenerator>? OnPurchaseableStateChanged;

    /// <summary>Gives the old and the new level, one step apart.</summary>
    public event Action<CurrencyGenerator, int, int>? OnLevelUp;

    /// <summary>Units that an upgrade gave have brought another metal. Gives the old and the new level.</summary>
    public event Action<GeneratorLevel, GeneratorLevel>? OnRarityUpgraded;

    public event Action<CurrencyGenerator>? OnDataReset;

    /// <summary>The room's name in the game data and in the saved profile, unique within its environment.</summary>
    public string ObjectId { get; private set; } = "";

    /// <summary>The key of the text that names the room.</summary>
    public string ItemName => ObjectId + "_Games";

    public TopicType ItemTopic { get; } = topic;

    public CurrencyGeneratorList GeneratorList { get; } = generatorList;

    public int GeneratorListIndex => GeneratorList.Index;

    /// <summary>The room's number in the figures that are counted of players' progress; not unique.</summary>
    public int Index => (int)ItemTopic + 6 * GeneratorListIndex;

    public TolvinSound OnPurchasedSound { get; private set; }

    public double StartingPrice { get; private set; }

    /// <summary>Seconds of a cycle without any speed-up.</summary>
    public double StartingTime { get; private set; } = 1;

    /// <summary>What one unit pays per cycle without any bonus.</summary>
    public double StartingValue { get; private set; }

    /// <summary>How much dearer each unit is than the one before.</summary>
    public double Inflation { get; private set; } = 1;

    /// <summary>What the collectible character that lives here adds; its manager keeps this up to date.</summary>
    public RoomPerk RavozorPerk { get; set; }

    /// <summary>What the running event adds; its manager keeps this up to date.</summary>
    public RoomPerk EventModePerk { get; set; }

    /// <summary>The room was bought in this or an earlier run.</summary>
    public bool EverPurchased { get; private set; }

    public GeneratorLevel CurrentLevel { get; private set; } = manager.GetLevel(0);

    public bool IsPurchased
    {
        get => m_isPurchased;
        private set
        {
            m_isPurchased = value;
            EverPurchased |= value;
        }
    }

    /// <summary>False while an incident stops the room: it pays nothing.</summary>
    public bool IsActive
    {
        get => m_isActive;
        set
        {
            if (m_isActive == value)
            {
                return;
            }

            m_isActive = value;
            FireOnDataChangedEvent();
        }
    }

    /// <summary>The player can afford <see cref="Price"/>.</summary>
    public bool IsPurchaseable
    {
        get => m_isPurchaseable;
        private set
        {
            if (m_isPurchaseable == value)
            {
                return;
            }

            m_isPurchaseable = value;
            OnPurchaseableStateChanged?.Invoke(this);
        }
    }

    /// <summary>All units, those that upgrades add included.</summary>
    public double CurrentCount =>
        m_isPurchased ? Math.Max(Amounts.Finite(m_currentCount + manager.GetMultiplier(ItemTopic, UpgradeType.Game)), 1) : 0;

    /// <summary>Seconds of a cycle.</summary>
    public double CurrentTimer =>
        Math.Max(Math.ScaleB(StartingTime, -m_speedSteps) / manager.GetMultiplier(ItemTopic, UpgradeType.Speed), ShortestCycle);

    public double CurrentValue => Amounts.Finite(StartingValue * CurrentCount);

    /// <summary>What the levels reached multiply the payout by.</summary>
    public double ValueModifier => m_valueModifier;

    public double ValuePerSecond => Amounts.Finite(ModifiedValue / CurrentTimer);

    public bool IsSuperSpeed => m_isPurchased && CurrentTimer < SliderThreshold;

    /// <summary>The payout of one cycle with everything that multiplies it.</summary>
    public double ModifiedValue
    {
        get
        {
            if (!m_isActive)
            {
                return 0;
            }

            double value = m_valueModifier * ShopManager.Instance.CoinClonerMultiplier * AdBoostManager.Instance.IncomeMultiplier;
            double profit = manager.GetMultiplier(ItemTopic, UpgradeType.Profit);
            value *= 1 + profit / 100 * (1 + RavozorPerk.BonusUpgrade + EventModePerk.BonusUpgrade);
            value *= 1 + InvestorManager.Instance.InvestorModifier / 100;
            value *= 1 + RavozorPerk.BonusOutput + EventModePerk.BonusOutput;
            value *= CurrentValue * GeneratorList.EnvironmentRarityMultiplier;
            return Amounts.Finite(Math.Max(value, 1));
        }
    }

    /// <summary>Takes the room's constants from its row of the table "Games".</summary>
    public void SetData(ValueMap row)
    {
        ObjectId = row.GetText("ObjectId");
        StartingPrice = row.GetAmount("StartingPrice");
        StartingTime = Math.Max(row.GetAmount("StartingTime"), ShortestCycle);
        StartingValue = row.GetAmount("StartingValue");
        Inflation = Math.Max(row.GetAmount("Inflation"), 1);
        OnPurchasedSound = row.GetEnum("UnlockSound", TolvinSound.selection);
        if (!m_isPurchased)
        {
            CurrentBasePrice = StartingPrice;
        }

        RefreshPrice(TolvinGameController.Instance.PurchaseMulitplier);
        FireOnDataChangedEvent();
    }

    /// <summary>Back to the empty room of a new run.</summary>
    public void ResetData()
    {
        IsPurchased = false;
        m_isActive = true;
        m_currentCount = 0;
        m_waitTimer = 0;
        ForgetLevels();
        CurrentBasePrice = StartingPrice;
        RefreshPrice(TolvinGameController.Instance.PurchaseMulitplier);
        FireOnDataChangedEvent();
        OnDataReset?.Invoke(this);
    }

    public void FireOnDataChangedEvent() => OnDataChanged?.Invoke(this);

    /// <summary>
    /// Brings the level up to the units, with its bonuses; returns the level before. Silently: as when progress is loaded.
    /// </summary>
    public GeneratorLevel RefreshGeneratorLevel(bool silent)
    {
        GeneratorLevel previous = CurrentLevel;
        GeneratorLevel target = manager.GetLevelForCount(CurrentCount);
        if (target.Level <= previous.Level)
        {
            return previous;
        }

        for (int number = previous.Level + 1; number <= target.Level; number++)
        {
            Gain(manager.GetLevel(number));
        }

        if (silent)
        {
            return previous;
        }

        RestartCycle();
        FireOnDataChangedEvent();
        for (int number = previous.Level; number < target.Level; number++)
        {
            OnLevelUp?.Invoke(this, number, number + 1);
        }

        return previous;
    }

    /// <summary>After an upgrade: extra units may bring a level, and a faster cycle may be over already.</summary>
    public void OnUpgraded()
    {
        GeneratorLevel previous = RefreshGeneratorLevel(false);
        if (previous.Rarity != CurrentLevel.Rarity)
        {
            OnRarityUpgraded?.Invoke(previous, CurrentLevel);
        }

        RecalculateTimers();
    }

    private void Gain(GeneratorLevel level)
    {
        CurrentLevel = level;
        m_speedSteps++;
        if (level.Bonus < 2)
        {
            return;
        }

        if (level.Type == UpgradeType.Speed)
        {
            m_speedSteps++;
        }
        else if (level.Type == UpgradeType.Profit)
        {
            m_valueModifier = Amounts.Finite(m_valueModifier * level.Bonus);
        }
    }

    internal void ForgetLevels()
    {
        CurrentLevel = manager.GetLevel(0);
        m_speedSteps = 0;
        m_valueModifier = 1;
    }
}
