/*
 * Serves rewarded videos from the Service, with one IronSourceVideo kept per placement. CacheVideo
 * and the service's own event both pass news of availability to OnVideoReady. GetVideo hands out a
 * video, whose Show calls ShowVideo here, and the service's callback ends in End, which settles
 * the state before the reward is announced.
 */
namespace BrakmorTolvin.Adverts;

/// <content>Rewarded videos, the only adverts that the game shows.</content>
public sealed partial class IronSourceProvider
{
    public const string DEFAULT_PLACEMENT_VIDEO = "DefaultRewardedVideo";

    private readonly Dictionary<string, IronSourceVideo> m_activeVideos = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// The availability last announced, so that CacheVideo tells only of a change.
    /// </summary>
    private bool m_isVideoAvailable;

    public override bool IsVideoAvailable(string placementId) => Service?.IsVideoAvailable(GetPlacement(placementId)) == true;

    public override CacheAdResponse CacheVideo(string placementId)
    {
        // The service is asked again after the request, as a video may be there at once.
        Service?.CacheVideo(GetPlacement(placementId));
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

        string placement = GetPlacement(placementId);
        // A ready or running video is reused; one that is over or invalid is replaced under the
        // same key.
        if (m_activeVideos.TryGetValue(placement, out IronSourceVideo? video)
            && video.State is Video.AdState.Ready or Video.AdState.Showing)
        {
            return video;
        }

        return m_activeVideos[placement] = new IronSourceVideo(this, placement);
    }

    /// <returns>Whether the video has started. One that hasn't is invalid, and nobody waits for it.</returns>
    internal bool ShowVideo(IronSourceVideo video)
    {
        IVideoAdvert? advert = null;
        // The advert is captured so that End and the report can name its network. No service or no
        // advert gives null, which isn't true and so counts as a failed start.
        if (TryStart(() => (advert = Service?.GetVideo(video.PlacementId))?.Show(isRewarded => End(video, advert!, isRewarded)) == true))
        {
            Report(AdUnit.RewardedVideo, video.PlacementId, video.State, advert!.AdNetwork);
            return true;
        }

        video.State = Video.AdState.Invalid;
        return false;
    }

    /// <summary>
    /// An empty or unknown placement, or a missing service, gives the default, so that the lookups,
    /// the service and the reports share one name.
    /// </summary>
    private static string GetPlacement(string placementId) =>
        placementId.Length > 0 && Service?.HasPlacement(placementId) == true ? placementId : DEFAULT_PLACEMENT_VIDEO;

    private void End(IronSourceVideo video, IVideoAdvert advert, bool isRewarded)
    {
        // Only the first end of a running video counts, so a repeated callback can't pay the
        // reward twice.
        if (video.State != Video.AdState.Showing)
        {
            return;
        }

        video.State = Video.AdState.Shown;
        // IronSourceVideo reads as finished only when it is shown and its reward is decided, so
        // both are set before the report.
        video.Skipped(!isRewarded);
        Report(AdUnit.RewardedVideo, video.PlacementId, video.State, advert.AdNetwork);
        if (isRewarded)
        {
            OnRewardedVideoRewarded(video.PlacementId, advert.Reward.Name, advert.Reward.Amount);
        }
    }

    /// <summary>A video that runs isn't touched; one that was ready is none any more.</summary>
    private void OnAvailabilityChanged(bool isAvailable)
    {
        if (!isAvailable)
        {
            // Changing the state leaves the dictionary itself alone, so it can be done while going
            // through it.
            foreach (IronSourceVideo video in m_activeVideos.Values.Where(static video => video.State == Video.AdState.Ready))
            {
                video.State = Video.AdState.Invalid;
            }
        }

        // Kept in step here, so that the next CacheVideo doesn't announce the same news again.
        m_isVideoAvailable = isAvailable;
        OnVideoReady(isAvailable);
    }
}
