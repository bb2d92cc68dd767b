/*
 * Fetches and hands out interstitials if the Service has them. CacheInterstitial asks for one, at
 * most once in five seconds, and GetInterstitial wraps it once the service says that it is ready.
 */
namespace BrakmorTolvin.Adverts;

/// <content>Adverts between two screens, one at a time. The game itself doesn't use them.</content>
public sealed partial class IronSourceProvider
{
    private const double RATE_LIMIT_SECONDS = 5;

    private IronSourceInterstitial? m_interstitial;
    /// <summary>
    /// Negative infinity lets the first request through at any time.
    /// </summary>
    private double m_interstitialLastCacheTime = double.NegativeInfinity;

    public override bool IsInterstitialReady(string placementId) => (Service as IInterstitialAdverts)?.IsReady(placementId) == true;

    public override CacheAdResponse CacheInterstitial(string placementId)
    {
        if (placementId.Length == 0 || Service is not IInterstitialAdverts service)
        {
            return CacheAdResponse.NotSupported;
        }

        if (service.IsReady(placementId))
        {
            return CacheAdResponse.AdAlreadyCached;
        }

        // One limit holds for all placements: after a request at 100 s, others are turned away
        // until 105 s.
        if (Time.UnscaledNow < m_interstitialLastCacheTime + RATE_LIMIT_SECONDS)
        {
            return CacheAdResponse.RequestStillInProgress;
        }

        m_interstitialLastCacheTime = Time.UnscaledNow;
        service.Load(placementId, OnInterstitialReady);
        return CacheAdResponse.SendingRequest;
    }

    public override Interstitial? GetInterstitial(string placementId)
    {
        if (m_interstitial?.State == Interstitial.AdState.Showing || !IsInterstitialReady(placementId))
        {
            return null;
        }

        // A finished or failed advert is replaced, as is a ready one of another placement. A
        // missing one counts as not ready, so PlacementId isn't read from null.
        if (m_interstitial?.State != Interstitial.AdState.Ready || m_interstitial.PlacementId != placementId)
        {
            m_interstitial = new IronSourceInterstitial((IInterstitialAdverts)Service!, placementId);
        }

        return m_interstitial;
    }
}
