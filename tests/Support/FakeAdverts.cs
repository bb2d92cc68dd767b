/*
 * Offers a video for every placement and is itself that video, so one instance plays both roles.
 */
namespace BrakmorTolvin.Tests;

/// <summary>Videos of five seconds.</summary>
public sealed class FakeAdverts : IVideoAdverts, IVideoAdvert
{
    public bool IsRewarding { get; init; } = true;

    public bool IsVideoAvailable(string placement) => true;

    public void CacheVideo(string placement) { }

    public IVideoAdvert GetVideo(string placement) => this;

    public bool Show(Action<bool> ended)
    {
        // Returns before the video is over; the outcome comes only through the callback.
        Play(ended).Forget();
        return true;
    }

    private async Task Play(Action<bool> ended)
    {
        await Wait.RealSeconds(5);
        ended(IsRewarding);
    }
}
