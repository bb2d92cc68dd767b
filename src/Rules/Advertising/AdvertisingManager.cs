namespace BrakmorTolvin.Rules;

/// <summary>Shows rewarded videos, for the whole game one at a time.</summary>
public sealed class AdvertisingManager : SingletonInstance<AdvertisingManager>
{
    private const string Placement = IronSourceProvider.DEFAULT_PLACEMENT_VIDEO;
    private const double MostSecondsToCache = 15;
    private const double MostSecondsForReward = 10;

    /// <summary>
    /// Lets the picture of a broken-off video go before the game answers. A reward never waits: the player may be closing the window.
    /// </summary>
    private const double SecondsAfterVideo = 0.4;

    /// <summary>The search for a video is over; tells whether there is one.</summary>
    public event Action<bool>? OnVideoReady;

    /// <summary>A video begins (true) or has ended; music and tutorials hold back meanwhile.</summary>
    public event Action<bool>? OnVideoPlaying;

    /// <summary>A video has earned its reward.</summary>
    public event Action? OnVideoRewarded;

    /// <summary>Where the videos come from; nowhere by default.</summary>
    public static IVideoAdverts? Adverts
    {
        get => IronSourceProvider.Service;
        set => IronSourceProvider.Service = value;
    }

    public bool VideoAvailable => Advertising.IsVideoAvailable(Placement);

    public bool IsCachingVideo { get; private set; }

    public bool VideoPlaying { get; private set; }

    /// <summary>Looks for a video and ends with <see cref="OnVideoReady"/>.</summary>
    public async Task CacheVideo()
    {
        if (IsCachingVideo)
        {
            return;
        }

        IsCachingVideo = true;
        try
        {
            await Wait.Until(static () => Advertising.IsInitialised);
            Advertising.CacheVideo(Placement);
            double end = Time.UnscaledNow + MostSecondsToCache;
            await Wait.Until(() => VideoAvailable || Time.UnscaledNow >= end);
        }
        finally
        {
            IsCachingVideo = false;
        }

        OnVideoReady?.Invoke(VideoAvailable);
    }

    /// <summary>Shows a video and tells whether it has earned its reward; no video, no reward.</summary>
    public async Task<bool> ShowVideo()
    {
        if (VideoPlaying || Advertising.GetVideo(Placement) is not { } video || !video.Show())
        {
            Log.Info(GameLog.ADVERTISING, "Failed to show video");
            return false;
        }

        SetPlaying(true);
        try
        {
            await Wait.Until(() => video.State != Video.AdState.Showing);
            double end = Time.UnscaledNow + MostSecondsForReward;
            await Wait.Until(() => video.RewardUserState != Video.RewardState.Undetermined
                || video.State == Video.AdState.Invalid || Time.UnscaledNow >= end);
            if (!video.AwardUser)
            {
                await Wait.RealSeconds(SecondsAfterVideo);
            }
        }
        finally
        {
            SetPlaying(false);
        }

        if (video.AwardUser)
        {
            OnVideoRewarded?.Invoke();
        }

        return video.AwardUser;
    }

    private void SetPlaying(bool isPlaying)
    {
        VideoPlaying = isPlaying;
        OnVideoPlaying?.Invoke(isPlaying);
    }
}
