namespace BrakmorTolvin.Rules;

/// <summary>Where rewarded videos come from.</summary>
public interface IVideoAdverts
{
    bool IsVideoAvailable(string placement);

    /// <summary>Begins to fetch a video.</summary>
    void CacheVideo(string placement);

    IVideoAdvert? GetVideo(string placement);
}

/// <summary>A video that is ready to be watched.</summary>
public interface IVideoAdvert
{
    bool IsShowing { get; }

    /// <summary>The video was closed or broke off, and no reward will follow.</summary>
    bool IsInvalid { get; }

    /// <summary>The player has earned the reward; this may come a little after the end.</summary>
    bool AwardUser { get; }

    /// <returns>Whether the video has started.</returns>
    bool Show();
}
