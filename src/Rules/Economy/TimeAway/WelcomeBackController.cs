namespace BrakmorTolvin.Rules;

/// <summary>
/// Tells a returning player what the rooms have earned meanwhile, and offers to multiply it for a video. A popup shows what stands
/// here and follows <see cref="Changed"/>.
/// </summary>
public sealed class WelcomeBackController : SingletonInstance<WelcomeBackController>
{
    /// <summary>Seconds away that are worth a word.</summary>
    public const double WELCOME_BACK_TIMEOUT = 180;

    /// <summary>Earnings that are worth a word.</summary>
    public const double WELCOME_BACK_MIN_CASH = 10;

    private bool m_isDoubled;
    private bool m_hasOffered;

    /// <summary>The message was opened, closed or filled anew.</summary>
    public event Action? Changed;

    /// <summary>The player sees the offer of a video (true) or takes it (false).</summary>
    public event Action<bool>? CallToAction;

    /// <summary>The video brought no reward, and the player should be told.</summary>
    public event Action? VideoInterrupted;

    public bool IsOpen { get; private set; }

    /// <summary>What the message says was earned.</summary>
    public double AmountEarned { get; private set; }

    public double TotalSeconds { get; private set; }

    /// <summary>The message shows days that were skipped for gold, not time away.</summary>
    public bool FromSkip { get; private set; }

    public bool DoingVideo { get; private set; }

    /// <summary>The message thanks for a video that was watched.</summary>
    public bool IsDoubled => m_isDoubled;

    /// <summary>The player may watch a video now.</summary>
    public bool IsVideoOffered =>
        IsOpen && !FromSkip && !m_isDoubled
        && Time.UtcNow >= TolvinGameController.Instance.WelcomeBackVideoNextAvailable
        && AdvertisingManager.Instance.VideoAvailable;

    /// <summary>Pays the time away, and opens the message when it was long enough.</summary>
    public void Show()
    {
        TimeAway away = TolvinGameController.Instance.PayTimeAway();
        if (DoingVideo)
        {
            return;
        }

        AdBoostManager boosts = AdBoostManager.Instance;
        TutorialManager tutorials = TutorialManager.Instance;
        bool isWorthIt = away is { Seconds: >= WELCOME_BACK_TIMEOUT, Earnings: >= WELCOME_BACK_MIN_CASH };
        bool isIntroduced = tutorials.CurrentTutorial is null
            && tutorials.IsComplete(TutorialType.CauseBrakmor) && tutorials.IsComplete(TutorialType.BrakmorIntro);
        if (isWorthIt && isIntroduced && !boosts.ShowedAd)
        {
            Show(away.Seconds, away.Earnings, false);
        }

        boosts.ShowedAd = false;
    }

    /// <summary>Opens the message about an amount that has been paid.</summary>
    public void Show(double totalSeconds, double amountEarned, bool fromSkip)
    {
        m_isDoubled = false;
        m_hasOffered = false;
        FromSkip = fromSkip;
        Open(totalSeconds, amountEarned);
    }

    public void Close()
    {
        if (IsOpen)
        {
            IsOpen = false;
            Changed?.Invoke();
        }
    }

    /// <summary>Closes the message and shows the video; when it was watched, the message returns with the greater amount.</summary>
    public async Task WatchVideo()
    {
        if (!IsVideoOffered)
        {
            return;
        }

        CallToAction?.Invoke(false);
        bool isRewarded;
        DoingVideo = true;
        try
        {
            Close();
            isRewarded = await AdvertisingManager.Instance.ShowVideo();
        }
        finally
        {
            DoingVideo = false;
        }

        if (!isRewarded)
        {
            VideoInterrupted?.Invoke();
            return;
        }

        TolvinGameController controller = TolvinGameController.Instance;
        int multiplier = DetermineRewardMultilier();
        controller.AddCash(AmountEarned * (multiplier - 1), true);
        controller.WelcomeBackVideoNextAvailable = Time.UtcNow.AddSeconds(SettingsManager.Instance.WelcomeBackVideoCooldown);
        m_isDoubled = true;
        Open(TotalSeconds, Amounts.Finite(AmountEarned * multiplier));
        controller.SaveAction();
    }

    /// <summary>What a video multiplies the earnings by; more for every environment.</summary>
    public int DetermineRewardMultilier() =>
        SettingsManager.Instance.GetReturnMultiplier(CurrencyGeneratorManager.Instance.GetPurchaseGeneratorLists().Count);

    protected override void OnCreated()
    {
        base.OnCreated();
        AdvertisingManager.Instance.OnVideoReady += _ => TellOffer();
    }

    private void Open(double totalSeconds, double amountEarned)
    {
        TotalSeconds = totalSeconds;
        AmountEarned = amountEarned;
        IsOpen = true;
        Changed?.Invoke();
        TellOffer();
    }

    /// <summary>A video may also become ready while the message is open.</summary>
    private void TellOffer()
    {
        if (!m_hasOffered && IsVideoOffered)
        {
            m_hasOffered = true;
            CallToAction?.Invoke(true);
        }
    }
}
