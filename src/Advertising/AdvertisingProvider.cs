namespace BrakmorTolvin.Adverts;

/// <summary>Brings the adverts of one source. It overrides what that source has; anything else isn't served.</summary>
public abstract class AdvertisingProvider : DataAsset
{
    public event Action? InterstitialReady;

    public event Action<bool>? VideoReady;

    public event RewardedVideoRewardedDelegate? RewardedVideoRewarded;

    public event Action? OfferwallOpened;

    public event Action? OfferwallClosed;

    /// <summary>The arguments are the new credits and the total.</summary>
    public event Action<int, int>? OfferwallAdCredited;

    /// <summary>Called once, before anything else.</summary>
    public virtual void Initialise() { }

    /// <summary>Starts the source, or lets it go on after <see cref="EndSession"/>. Both may come at any time and again.</summary>
    public virtual void StartSession() { }

    public virtual void EndSession() { }

    public virtual void SetUserId(string userId) { }

    public virtual void SetConsentedToPersonalisedAds(bool consented) { }

    public virtual void SetDoNotSell(bool doNotSell) { }

    public virtual string GetVersion() => "";

    /// <summary>Opens the source's own screen for testers.</summary>
    /// <returns>Whether it has one.</returns>
    public virtual bool LaunchTestSuite() => false;

    public virtual bool IsAdUnitEnabled(AdUnit adUnit) => false;

    /// <summary>The banner that there is, or else a new one.</summary>
    public virtual Banner? LoadBanner(Banner.AdPosition position, Banner.AdSize size, string placementId) => null;

    public virtual Banner? GetExistingBanner() => null;

    public virtual CacheAdResponse CacheInterstitial(string placementId) => CacheAdResponse.NotSupported;

    public virtual bool IsInterstitialReady(string placementId) => false;

    public virtual Interstitial? GetInterstitial(string placementId) => null;

    public virtual bool CanRequestVideos() => IsAdUnitEnabled(AdUnit.RewardedVideo);

    public virtual CacheAdResponse CacheVideo(string placementId) => CacheAdResponse.NotSupported;

    public virtual bool IsVideoAvailable(string placementId) => false;

    public virtual Video? GetVideo(string placementId) => null;

    public virtual bool IsOfferwallAvailable(string placementId = "") => false;

    public virtual Offerwall? GetOfferwall(string placementId = "") => null;

    protected void OnInterstitialReady() => InterstitialReady?.Invoke();

    protected void OnVideoReady(bool isReady) => VideoReady?.Invoke(isReady);

    protected void OnRewardedVideoRewarded(string placementId, string rewardId, int amount) =>
        RewardedVideoRewarded?.Invoke(placementId, rewardId, amount);

    protected void OnOfferwallOpened() => OfferwallOpened?.Invoke();

    protected void OnOfferwallClosed() => OfferwallClosed?.Invoke();

    protected void OnOfferwallAdCredited(int credits, int totalCredits) => OfferwallAdCredited?.Invoke(credits, totalCredits);
}

/// <summary>Tells of a reward that a source has granted.</summary>
public delegate void RewardedVideoRewardedDelegate(string placementId, string rewardId, int amount);
