namespace BrakmorTolvin.Rules;

/// <summary>
/// The investors, whom the end of the world pays and who raise all income for good. They also buy upgrades that last one run.
/// </summary>
public sealed partial class InvestorManager : SingletonInstance<InvestorManager>
{
    /// <summary>An upgrade is offered once the player has this many times its price.</summary>
    public const int UnlockFactor = 4;

    private double m_currentInvestorTotal;
    private double m_lifeTimeInvestorsEarned;
    private double m_investorsGainedOnRestart;

    public event Action? OnCurrentInvestorTotalChanged;

    public event Action? OnLifeTimeInvestorsChanged;

    /// <summary>The next end of the world would pay another number of investors.</summary>
    public event Action? OnHumansChanged;

    /// <summary>The player has bought an upgrade.</summary>
    public event Action<QVListItem>? PurchaseMade;

    public UpgradeList Upgrades { get; } = new();

    /// <summary>What the player has and can spend.</summary>
    public double CurrentInvestorTotal
    {
        get => m_currentInvestorTotal;
        private set => Set(ref m_currentInvestorTotal, value, OnCurrentInvestorTotalChanged);
    }

    public double LifeTimeInvestorsEarned
    {
        get => m_lifeTimeInvestorsEarned;
        private set => Set(ref m_lifeTimeInvestorsEarned, value, OnLifeTimeInvestorsChanged);
    }

    /// <summary>What the next end of the world pays.</summary>
    public double InvestorsGainedOnRestart
    {
        get => m_investorsGainedOnRestart;
        private set
        {
            MaximumHumans = Math.Max(MaximumHumans, value);
            Set(ref m_investorsGainedOnRestart, value, OnHumansChanged);
        }
    }

    /// <summary>The most investors that an end of the world would ever have paid.</summary>
    public double MaximumHumans { get; private set; }

    /// <summary>Upgrades bought in this run.</summary>
    public int MutantPerks => Upgrades.NumPurchased;

    public int MaximumMutantPerks { get; private set; }

    /// <summary>Per cent of income that each investor adds.</summary>
    public double Bonus { get; set; } = 2;

    public double LifeTimeEarningsAtLastReset { get; private set; }

    public double LifeTimeInvestorsAtLastReset { get; private set; }

    /// <summary>Per cent that all investors together add to every room's payout.</summary>
    public double InvestorModifier => Amounts.Finite(m_currentInvestorTotal * Bonus);

    /// <summary>Per cent that the next end of the world would add.</summary>
    public double InvestorRestartPercent => Amounts.Finite(m_investorsGainedOnRestart * Bonus);

    /// <summary>Pays the predicted investors.</summary>
    public void AwardInvestors()
    {
        AddSharesBonus(m_investorsGainedOnRestart);
        InvestorsGainedOnRestart = 0;
        m_roomsPaid = Math.Max(m_roomsPaid, CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked);
        LifeTimeEarningsAtLastReset = TolvinGameController.Instance.LifeTimeEarnings;
        LifeTimeInvestorsAtLastReset = m_lifeTimeInvestorsEarned;
    }

    /// <summary>Adds investors that the player was given.</summary>
    public void AddSharesBonus(double shares)
    {
        if (shares > 0)
        {
            CurrentInvestorTotal += shares;
            LifeTimeInvestorsEarned += shares;
        }
    }

    /// <summary>Pays a price in investors, or changes nothing when there are too few.</summary>
    public bool RemoveInvestors(double value)
    {
        if (!(value >= 0 && value <= m_currentInvestorTotal))
        {
            return false;
        }

        CurrentInvestorTotal -= value;
        return true;
    }

    public bool IsUnlocked(QVListItem upgrade) => m_currentInvestorTotal >= upgrade.Price * UnlockFactor;

    /// <summary>Per cent of all income that the upgrade's price brings now.</summary>
    public double GetIncomeLoss(QVListItem upgrade) => upgrade.Price * Bonus / (100 + InvestorModifier) * 100;

    public bool Purchase(QVListItem upgrade)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        if (upgrade.IsPurchased || !IsUnlocked(upgrade) || !RemoveInvestors(upgrade.Price))
        {
            return false;
        }

        Upgrades.MarkPurchased(upgrade);
        MaximumMutantPerks = Math.Max(MaximumMutantPerks, MutantPerks);
        controller.UpgradePurchased(upgrade, false, false);
        controller.EverGotMutantPerk = true;
        PurchaseMade?.Invoke(upgrade);
        controller.SaveAction();
        return true;
    }

    /// <summary>Raises what each investor brings.</summary>
    public void UpgradeInvestorBonus(QVListItem upgrade)
    {
        Bonus = Amounts.Finite(Bonus + upgrade.Reward);
        CurrencyGeneratorManager.Instance.Refresh();
    }

    /// <summary>The end of a run: the upgrades go, the investors stay.</summary>
    public void Reset()
    {
        Upgrades.Reset();
        Bonus = SettingsManager.Instance.StartingInvestorBonus;
    }

    /// <summary>Loses all investors.</summary>
    public void HardReset()
    {
        Reset();
        CurrentInvestorTotal = 0;
        LifeTimeInvestorsEarned = 0;
        InvestorsGainedOnRestart = 0;
        MaximumHumans = 0;
        MaximumMutantPerks = 0;
        m_roomsPaid = 0;
        LifeTimeEarningsAtLastReset = 0;
        LifeTimeInvestorsAtLastReset = 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.GameData.Register("Investors", Upgrades.Setup);
        TolvinGameController.Instance.Profile.Register("InvestorData", ToDictionary, FromDictionary);
    }

    protected override void OnFrame()
    {
        if (TolvinGameController.Instance.IsEarning)
        {
            CalculateNewInvestors();
        }
    }

    private static void Set(ref double field, double value, Action? changed)
    {
        value = Math.Max(Amounts.Finite(value), 0);
        if (field != value)
        {
            field = value;
            changed?.Invoke();
        }
    }
}
