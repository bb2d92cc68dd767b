namespace BrakmorTolvin.Rules;

/// <summary>Single numbers that the game data can change.</summary>
public sealed class SettingsManager : SingletonInstance<SettingsManager>
{
    private readonly int[] m_returnMultipliers = [2, 3, 4, 5, 6, 7];

    /// <summary>How long a multiplier won on the wheel lasts.</summary>
    public int AdBoostExpirationMinutes { get; private set; } = 120;

    /// <summary>Seconds that a video adds to a running boost.</summary>
    public int StandardExtensionTime { get; private set; } = 7200;

    /// <summary>The most seconds to which a boost can be extended.</summary>
    public int maxTimeRemainingAllowed { get; private set; } = 28800;

    /// <summary>With fewer seconds left the boost calls for attention.</summary>
    public int TimeRemainingTriggerCTA { get; private set; } = 3600;

    /// <summary>Spins without the best multiplier after which it comes for certain.</summary>
    public int AttemptsUntilNextMultipierIsMax { get; private set; } = 5;

    /// <summary>Seconds from one welcome-back video to the next offer.</summary>
    public int WelcomeBackVideoCooldown { get; private set; } = 10800;

    /// <summary>Per cent of income that each investor adds at the start of a run.</summary>
    public double StartingInvestorBonus { get; private set; } = 2;

    /// <summary>How often game data from elsewhere is asked for. The game itself doesn't use it.</summary>
    public int ParseRefreshMinutes { get; private set; } = 10;

    /// <summary>Whether adverts may come from this network. The game itself doesn't use it, nor the next ones.</summary>
    public bool FlurryAdsEnabled { get; private set; } = true;

    public bool ChartboostAdsEnabled { get; private set; } = true;

    public bool AdColonyAdsEnabled { get; private set; } = true;

    /// <summary>Those of all other networks.</summary>
    public bool OtherAdsEnabled { get; private set; } = true;

    /// <summary>What the welcome-back video multiplies the earnings by, for a number of owned environments.</summary>
    public int GetReturnMultiplier(int environments) => m_returnMultipliers[Math.Clamp(environments, 1, m_returnMultipliers.Length) - 1];

    public void Setup(GameTable rows)
    {
        var table = new NumberTable("Setting");
        table.Whole("AD_BOOST_EXPIRATION_MIN", value => AdBoostExpirationMinutes = value);
        table.Whole("EXTEND_DURATION", value => StandardExtensionTime = value);
        table.Whole("MAX_SUPERCHARGER_TIME_REMAINING", value => maxTimeRemainingAllowed = value);
        table.Whole("CTA_SUPERCHARGER_UI_TIME_REMAINING", value => TimeRemainingTriggerCTA = value);
        table.Whole("ATTEMPTS_UNTIL_BEST_SUPERCHARGER_FORCED", value => AttemptsUntilNextMultipierIsMax = value);
        table.Whole("WELCOME_BACK_VIDEO_COOLDOWN", value => WelcomeBackVideoCooldown = value);
        table.Amount("INITIAL_SHARE_BONUS", value => InvestorManager.Instance.Bonus = StartingInvestorBonus = value);
        table.Whole("PARSE_REFRESH_MINUTES", value => ParseRefreshMinutes = value);
        table.Flag("FLURRY_ADS_ENABLED", value => FlurryAdsEnabled = value);
        table.Flag("CHARTBOOST_ADS_ENABLED", value => ChartboostAdsEnabled = value);
        table.Flag("ADCOLONY_ADS_ENABLED", value => AdColonyAdsEnabled = value);
        table.Flag("OTHER_ADS_ENABLED", value => OtherAdsEnabled = value);
        for (int index = 0; index < m_returnMultipliers.Length; index++)
        {
            int environment = index;
            table.Whole($"RETURN_IVI_MULTIPIER_{index + 1}_ENV_UNLOCKED", value => m_returnMultipliers[environment] = value, least: 1);
        }

        table.Read(rows);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.GameData.Register("Settings", Setup);
    }
}
