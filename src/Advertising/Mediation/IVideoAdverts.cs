namespace BrakmorTolvin.Adverts;

/// <summary>The service that has the videos. The game's own shows short films.</summary>
public interface IVideoAdverts : IAdvertService
{
    /// <summary>A video has come (true), or there is none any more. A service that is only asked needn't tell.</summary>
    event Action<bool> AvailabilityChanged { add { } remove { } }

    /// <summary>An unknown placement is served as <see cref="IronSourceProvider.DEFAULT_PLACEMENT_VIDEO"/>.</summary>
    bool HasPlacement(string placement) => true;

    bool IsVideoAvailable(string placement);

    /// <summary>Begins to fetch a video.</summary>
    void CacheVideo(string placement);

    IVideoAdvert? GetVideo(string placement);
}

/// <summary>A video that is ready to be watched.</summary>
public interface IVideoAdvert
{
    /// <summary>Whose advert it is.</summary>
    string AdNetwork => "";

    /// <summary>What the service calls the reward, and how much of it there is. The game pays by its own rules.</summary>
    (string Name, int Amount) Reward => ("", 1);

    /// <param name="ended">Called when the video is over, however that came, with whether it has earned its reward.</param>
    /// <returns>Whether the video has started.</returns>
    bool Show(Action<bool> ended);
}
