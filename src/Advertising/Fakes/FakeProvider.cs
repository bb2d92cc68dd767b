/*
 * Hands out fake adverts for the kinds set in EnabledAdUnits, without any network. Videos,
 * interstitials and offerwalls are made at the first request for a placement and reused after
 * that, while there is one banner at a time. Videos and interstitials get a newly drawn length at
 * each request. A kind that is switched off yields null, or NotSupported when it is to be cached.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>Serves every kind of advert from screens on which a tester decides how it ends.</summary>
public sealed class FakeProvider(IFakeAdScreens screens) : AdvertisingProvider
{
    private readonly Dictionary<string, FakeVideo> m_videos = [];
    private readonly Dictionary<string, FakeInterstitial> m_interstitials = [];
    private readonly Dictionary<string, FakeOfferwall> m_offerwalls = [];
    private FakeBanner? m_banner;

    public AdUnit EnabledAdUnits { get; init; } = AdUnit.Interstitial | AdUnit.RewardedVideo | AdUnit.OfferWall | AdUnit.Banner;

    /// <summary>In whole seconds; the end of the range doesn't come up.</summary>
    public (int Least, int End) InterstitialDuration { get; init; } = (5, 10);

    /// <inheritdoc cref="InterstitialDuration"/>
    public (int Least, int End) VideoDuration { get; init; } = (20, 30);

    public override string GetVersion() => "1.0";

    /// <summary>
    /// A combination of kinds counts as enabled only if all of its flags are set.
    /// </summary>
    public override bool IsAdUnitEnabled(AdUnit adUnit) => EnabledAdUnits.HasFlag(adUnit);

    public override CacheAdResponse CacheInterstitial(string placementId) => Cached(AdUnit.Interstitial);

    public override bool IsInterstitialReady(string placementId) => IsAdUnitEnabled(AdUnit.Interstitial);

    public override Interstitial? GetInterstitial(string placementId)
    {
        FakeInterstitial? advert = Get(AdUnit.Interstitial, m_interstitials, placementId, id => new(screens) { PlacementId = id });
        // Preparing at each request makes a finished advert ready again, so one object per
        // placement is enough; one that is showing stays as it is.
        advert?.Prepare(Draw(InterstitialDuration));
        return advert;
    }

    public override CacheAdResponse CacheVideo(string placementId) => Cached(AdUnit.RewardedVideo);

    public override bool IsVideoAvailable(string placementId) => IsAdUnitEnabled(AdUnit.RewardedVideo);

    public override Video? GetVideo(string placementId)
    {
        FakeVideo? video = Get(AdUnit.RewardedVideo, m_videos, placementId, id => new(screens) { PlacementId = id });
        video?.Prepare(Draw(VideoDuration));
        return video;
    }

    public override Banner? LoadBanner(Banner.AdPosition position, Banner.AdSize size, string placementId)
    {
        // While a banner exists it is returned as it is, whatever position and size are asked for.
        if (IsAdUnitEnabled(AdUnit.Banner) && m_banner is null)
        {
            m_banner = new FakeBanner(position, size, screens);
            // Without this, a destroyed banner would be handed out again and no new one made.
            m_banner.OnDestroyed += _ => m_banner = null;
            m_banner.Show();
        }

        return m_banner;
    }

    public override Banner? GetExistingBanner() => m_banner;

    public override bool IsOfferwallAvailable(string placementId = "") => IsAdUnitEnabled(AdUnit.OfferWall);

    /// <summary>
    /// An empty placement becomes "default", so its credits are stored under "ow:default".
    /// </summary>
    public override Offerwall? GetOfferwall(string placementId = "") =>
        Get(AdUnit.OfferWall, m_offerwalls, placementId.Length > 0 ? placementId : "default", id => new(screens)
        {
            PlacementId = id,
            Opened = OnOfferwallOpened,
            Closed = OnOfferwallClosed,
            Credited = OnOfferwallAdCredited,
        });

    private static int Draw((int Least, int End) duration) => RandomSource.Shared.Next(duration.Least, duration.End);

    /// <summary>
    /// There is nothing to fetch, so an enabled kind is reported as cached at once.
    /// </summary>
    private CacheAdResponse Cached(AdUnit unit) => IsAdUnitEnabled(unit) ? CacheAdResponse.AdAlreadyCached : CacheAdResponse.NotSupported;

    /// <summary>
    /// The switch is checked before the lookup, so an advert made earlier isn't handed out for a
    /// disabled kind.
    /// </summary>
    private T? Get<T>(AdUnit unit, Dictionary<string, T> made, string placement, Func<string, T> make) where T : class =>
        !IsAdUnitEnabled(unit) ? null
        : made.TryGetValue(placement, out T? advert) ? advert
        : made[placement] = make(placement);
}
