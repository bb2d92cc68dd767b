namespace BrakmorTolvin.Rules;

/// <summary>
/// The boosts that multiply all income for a while: that of the wheel, and the drone's, which takes its place while it runs. Their ends
/// are kept in universal time, so that neither a sleep nor a journey changes them.
/// </summary>
public sealed partial class AdBoostManager : SingletonInstance<AdBoostManager>
{
    private const double SecondsInHour = 3600;

    private bool m_hadMoreThanHour;

    /// <summary>Raised for every new boost, also when it multiplies by as much as the one before.</summary>
    public event Action? onMultiplierChanged;

    /// <summary>The player has made the wheel's boost last longer.</summary>
    public event Action? Extended;

    /// <summary>The wheel's boost has just come down to an hour, or has ended earlier than that.</summary>
    public event Action? OnTimerTickedUnderAnHour;

    /// <summary>What the wheel's boost multiplies all income by; 1 while none runs.</summary>
    public int CurrentMultiplier
    {
        get;
        private set
        {
            field = Math.Max(value, 1);
            CurrencyGeneratorManager.Instance.Refresh();
            onMultiplierChanged?.Invoke();
        }
    } = 1;

    /// <summary>When the wheel's boost ends, in universal time.</summary>
    public DateTime EndingStamp { get; private set; }

    public bool InProgress => CurrentMultiplier > 1;

    public double BoostTimeRemaining => InProgress ? Math.Max((EndingStamp - Time.UtcNow).TotalSeconds, 0) : 0;

    public int IncomeMultiplier => ExtraInProgress ? ExtraMultiplier : CurrentMultiplier;

    /// <summary>How long <see cref="IncomeMultiplier"/> stays what it is; 0 when no boost runs.</summary>
    public double SecondsOfMultiplier => ExtraInProgress ? ExtraBoostTimeRemaining : BoostTimeRemaining;

    /// <summary>The wheel's boost has room for another extension.</summary>
    public bool CanExtend
    {
        get
        {
            SettingsManager settings = SettingsManager.Instance;
            return InProgress && BoostTimeRemaining <= settings.maxTimeRemainingAllowed - settings.StandardExtensionTime;
        }
    }

    /// <summary>It is time to go to the wheel: nothing runs, or not for long.</summary>
    public bool CallsForAttention => !ExtraInProgress && BoostTimeRemaining < SettingsManager.Instance.TimeRemainingTriggerCTA;

    /// <summary>The upgrades open with what gold buys.</summary>
    public bool ForceGoToBoost { get; set; }

    /// <summary>The player was away to watch an advert, and needs no welcome.</summary>
    public bool ShowedAd { get; set; }

    /// <summary>Begins a boost, or changes the running one, which ends when it would have ended.</summary>
    public void SetMultiplier(int multiplier)
    {
        Begin(multiplier, Time.UtcNow);
        SaveBoost();
    }

    /// <summary>Lets the boost last longer. One that ended while the player watched the video for this begins again.</summary>
    public void ExtendTimer()
    {
        if (!InProgress)
        {
            EndingStamp = Time.UtcNow;
            CurrentMultiplier = PreviousMultiplier;
        }

        EndingStamp = EndingStamp.AddSeconds(SettingsManager.Instance.StandardExtensionTime);
        Extended?.Invoke();
        SaveBoost();
    }

    /// <summary>Ends the wheel's boost.</summary>
    public void ProgressComplete()
    {
        PreviousMultiplier = CurrentMultiplier;
        EndingStamp = default;
        CurrentMultiplier = 1;
    }

    /// <summary>For developers: the wheel's boost ends earlier.</summary>
    public void DebugShorten(double seconds)
    {
        if (InProgress)
        {
            EndingStamp = EndingStamp.AddSeconds(-seconds);
        }
    }

    /// <summary>The player has bought the better wheel, which adds one to a boost that runs as well.</summary>
    public void OnBoosterPurchased()
    {
        if (InProgress)
        {
            SetMultiplier(CurrentMultiplier + 1);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        var values = new SavedValues();
        values.Count("CurrentMultiplier", () => CurrentMultiplier, multiplier => CurrentMultiplier = multiplier);
        values.Moment("EndStamp", 7, () => EndingStamp, moment => EndingStamp = moment);
        values.Flag("HasSpunWheelOnce", () => HasSpunWheelOnce, flag => HasSpunWheelOnce = flag);
        values.Count("ExtraMultiplier", () => ExtraMultiplier, multiplier => ExtraMultiplier = multiplier);
        values.Moment("ExtraEndStamp", 8, () => ExtraEndingStamp, moment => ExtraEndingStamp = moment);
        values.Count("TimesTripleGot", () => TimesTripleGot, count => TimesTripleGot = count);
        values.Count("TimesQuadGot", () => TimesQuadGot, count => TimesQuadGot = count);
        values.Count("TimesSpun", () => TimesSpun, count => TimesSpun = count);
        values.Count("SpinsSinceBest", () => SpinsSinceBest, count => SpinsSinceBest = count);
        values.Count("SpinResult", () => m_spinResult, result => m_spinResult = result);
        controller.Profile.Register("BoostData", values.Save, values.Load);
        controller.HardReset += Reset;
    }

    protected override void OnStarted() => FairieManager.Instance.DroneIVIParams.MultiplierBonusChanged += OnRavozorPerkChanged;

    /// <summary>Boosts that end while nobody plays are left to <see cref="ReloadData"/>, which has their part of that time paid.</summary>
    protected override void OnFrame()
    {
        if (!TolvinGameController.Instance.IsEarning)
        {
            return;
        }

        if (InProgress && Time.UtcNow > EndingStamp)
        {
            ProgressComplete();
        }

        if (ExtraInProgress && Time.UtcNow > ExtraEndingStamp)
        {
            ExtraProgressComplete();
        }

        bool hasMoreThanHour = BoostTimeRemaining > SecondsInHour;
        if (m_hadMoreThanHour && !hasMoreThanHour)
        {
            OnTimerTickedUnderAnHour?.Invoke();
        }

        m_hadMoreThanHour = hasMoreThanHour;
    }

    private static void SaveBoost()
    {
        TolvinGameController.Instance.SaveAction();
        TutorialManager.Instance.StartTutorial(TutorialType.EnableNotifications);
    }

    private void Begin(int multiplier, DateTime start)
    {
        if (!InProgress)
        {
            EndingStamp = start.AddMinutes(SettingsManager.Instance.AdBoostExpirationMinutes);
        }

        CurrentMultiplier = multiplier;
    }

    private void Reset()
    {
        HasSpunWheelOnce = false;
        SpinsSinceBest = 0;
        m_spinResult = 0;
        ProgressComplete();
        ExtraProgressComplete();
    }
}
