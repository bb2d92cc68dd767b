namespace BrakmorTolvin.Adverts;

/// <summary>The service that has the videos. The game's own shows short films.</summary>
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
    /// <param name="ended">Called when the video is over, however that came, with whether it has earned its reward.</param>
    /// <returns>Whether the video has started.</returns>
    bool Show(Action<bool> ended);
}
