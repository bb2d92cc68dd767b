/*
 * Covers the adverts that pay nothing: interstitials and one banner. Each works only if the
 * Service also implements the matching interface; otherwise the answers are false, NotSupported or
 * null. An interstitial is first cached and then fetched by GetInterstitial, while a banner is
 * loaded and kept until it is destroyed.
 */
namespace BrakmorTolvin.Adverts;

/// <content>Adverts without a reward. The game itself doesn't use them.</content>
public sealed partial class IronSourceProvider
{
    public const string DEFAULT_PLACEMENT_BANNER = "DefaultBanner";

    private const double RATE_LIMIT_SECONDS = 5;

    private IronSourceInterstitial? m_interstitial;
    private IronSourceBanner? m_banner;
    private double m_interstitialLastCacheTime = double.NegativeInfinity;

    public override bool IsInterstitialReady(string placementId) => (Service as IInterstitialAdverts)?.IsReady(placementId) == true;

    public override CacheAdResponse CacheInterstitial(string placementId)
    {
        if (placementId.Length == 0 || Service is not IInterstitialAdverts service)
        {
            return CacheAdResponse.NotSupported;
        }

        // Asked before the time limit, so a ready advert is reported even within five seconds of
        // the last request.
        if (service.IsReady(placementId))
        {
            return CacheAdResponse.AdAlreadyCached;
        }

        if (Time.UnscaledNow < m_interstitialLastCacheTime + RATE_LIMIT_SECONDS)
        {
            return CacheAdResponse.RequestStillInProgress;
        }

        // Noted only when a request is really sent, so calls that were turned away don't prolong
        // the wait.
        m_interstitialLastCacheTime = Time.UnscaledNow;
        service.Load(placementId, OnInterstitialReady);
        return CacheAdResponse.SendingRequest;
    }

    /// <summary>There is one at a time.</summary>
    public override Interstitial? GetInterstitial(string placementId)
    {
        // Nothing is handed out while an advert runs, whatever the placement, so m_interstitial
        // keeps pointing to the running one.
        if (m_interstitial?.State == Interstitial.AdState.Showing || !IsInterstitialReady(placementId))
        {
            return null;
        }

        if (m_interstitial?.State != Interstitial.AdState.Ready || m_interstitial.PlacementId != placementId)
        {
            // The cast holds because IsInterstitialReady is true only for a Service of this type.
            m_interstitial = new IronSourceInterstitial((IInterstitialAdverts)Service!, placementId);
        }

        return m_interstitial;
    }

    public override Banner? LoadBanner(Banner.AdPosition position, Banner.AdSize size, string placementId)
    {
        if (m_banner is null && Service is IBannerAdverts service)
        {
            // An empty placement falls back to the default; any other name goes to the service
            // unchecked.
            var banner = new IronSourceBanner(service, position, size, placementId.Length > 0 ? placementId : DEFAULT_PLACEMENT_BANNER);
            if (banner.Exists)
            {
                m_banner = banner;
                // Frees the place for the next LoadBanner, which would otherwise return the
                // destroyed banner.
                banner.OnDestroyed += _ => m_banner = null;
            }
        }

        return m_banner;
    }

    public override Banner? GetExistingBanner() => m_banner;
}
