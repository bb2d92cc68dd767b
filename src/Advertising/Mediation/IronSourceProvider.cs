namespace BrakmorTolvin.Adverts;

/// <summary>
/// Brings rewarded videos from the <see cref="Service"/>. It has no advert without a reward: no banner, no interstitial, no offerwall.
/// </summary>
public sealed class IronSourceProvider : AdvertisingProvider
{
    public const string DEFAULT_PLACEMENT_VIDEO = "DefaultRewardedVideo";

    private readonly Dictionary<string, IronSourceVideo> m_activeVideos = new(StringComparer.OrdinalIgnoreCase);
    private bool m_isVideoAvailable;

    /// <summary>Where the videos come from; nowhere by default.</summary>
    public static IVideoAdverts? Service { get; set; }

    public override bool IsAdUnitEnabled(AdUnit adUnit) => adUnit == AdUnit.RewardedVideo;

    public override bool IsVideoAvailable(string placementId) => Service?.IsVideoAvailable(placementId) == true;

    public override CacheAdResponse CacheVideo(string placementId)
    {
        Service?.CacheVideo(placementId);
        bool isAvailable = IsVideoAvailable(placementId);
        if (isAvailable != m_isVideoAvailable)
        {
            m_isVideoAvailable = isAvailable;
            OnVideoReady(isAvailable);
        }

        return isAvailable ? CacheAdResponse.AdAlreadyCached : CacheAdResponse.RequestStillInProgress;
    }

    public override Video? GetVideo(string placementId)
    {
        if (!IsVideoAvailable(placementId))
        {
            return null;
        }

        if (m_activeVideos.TryGetValue(placementId, out IronSourceVideo? video) && video.State is Video.AdState.Ready or Video.AdState.Showing)
        {
            return video;
        }

        return m_activeVideos[placementId] = new IronSourceVideo(this, placementId);
    }

    /// <returns>Whether the video has started. One that hasn't is invalid, and nobody waits for it.</returns>
    internal bool ShowVideo(IronSourceVideo video)
    {
        try
        {
            if (Service?.GetVideo(video.PlacementId)?.Show(isRewarded => End(video, isRewarded)) == true)
            {
                return true;
            }
        }
        catch (Exception exception)
        {
            Log.Error(LogID.IRON_SOURCE, "The video broke off at its start: {0}", exception.Message);
        }

        video.State = Video.AdState.Invalid;
        return false;
    }

    private void End(IronSourceVideo video, bool isRewarded)
    {
        if (video.State != Video.AdState.Showing)
        {
            return;
        }

        video.State = Video.AdState.Shown;
        video.Skipped(!isRewarded);
        if (isRewarded)
        {
            OnRewardedVideoRewarded(video.PlacementId, "", 1);
        }
    }
}
