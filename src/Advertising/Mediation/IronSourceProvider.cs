namespace BrakmorTolvin.Adverts;

/// <summary>
/// Brings the adverts of the <see cref="Service"/>: rewarded videos, and interstitials and a banner where it has those too. There is no
/// offerwall.
/// </summary>
public sealed partial class IronSourceProvider : AdvertisingProvider
{
    /// <summary>Where the adverts come from; nowhere by default. The program sets it before the start.</summary>
    public static IVideoAdverts? Service { get; set; }

    public override void Initialise() => Service?.AvailabilityChanged += OnAvailabilityChanged;

    public override void StartSession() => Service?.Resume();

    public override void EndSession() => Service?.Pause();

    public override void SetUserId(string userId) => Service?.SetUser(userId);

    public override void SetConsentedToPersonalisedAds(bool consented) => Service?.SetConsent(consented);

    public override void SetDoNotSell(bool doNotSell) => Service?.SetDoNotSell(doNotSell);

    public override string GetVersion() => Service?.Version ?? "";

    public override bool LaunchTestSuite() => Service?.OpenTestSuite() == true;

    public override bool IsAdUnitEnabled(AdUnit adUnit) => adUnit switch
    {
        AdUnit.RewardedVideo => true,
        AdUnit.Interstitial => Service is IInterstitialAdverts,
        AdUnit.Banner => Service is IBannerAdverts,
        _ => false,
    };

    /// <summary>Whatever a service does at the start of an advert, the game goes on.</summary>
    internal static bool TryStart(Func<bool> show)
    {
        try
        {
            return show();
        }
        catch (Exception exception)
        {
            Log.Error(LogID.IRON_SOURCE, "The advert broke off at its start: {0}", exception.Message);
            return false;
        }
    }

    /// <summary>A crash report tells what was last seen of each kind of advert, and whose it was.</summary>
    internal static void Report(AdUnit kind, string placement, Enum state, string network) =>
        CrashLabels.Set(kind.ToString(), $"{placement} - state:{state}, adNetwork:{(network.Length > 0 ? network : "null")}");
}
