/*
 * Plays the game with adverts that have no video, then with one, and checks what the cacher
 * reports. Event counts add up over the whole test.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class VideoCacherTests
{
    [Fact]
    public void It_goes_on_trying_and_says_when_it_takes_long()
    {
        using var game = new PlayedGame();
        AdBoostVideoCacher cacher = AdBoostVideoCacher.Instance;
        (int ready, int failed) = (0, 0);
        cacher.OnVideoReadyEvent += () => ready++;
        cacher.OnVideoAttemptsMaxxedEvent += () => failed++;
        var adverts = new RareAdverts();
        AdvertisingManager.Adverts = adverts;
        game.Play(60);
        Assert.Equal((0, 0), (ready, failed));
        // After 300 in all it has given up once, and reported it once.
        game.Play(240);
        Assert.Equal((0, 1, true), (ready, failed, cacher.HasGivenUp));

        // Having given up does not end the attempts: a video that turns up later is found and
        // clears the flag.
        adverts.HasVideo = true;
        game.Play(30);
        Assert.Equal((1, 1, false), (ready, failed, cacher.HasGivenUp));
    }

    private sealed class RareAdverts : IVideoAdverts
    {
        public bool HasVideo { get; set; }

        public bool IsVideoAvailable(string placement) => HasVideo;

        public void CacheVideo(string placement) { }

        /// <summary>
        /// The test needs just the answer on availability, so no advert is handed out.
        /// </summary>
        public IVideoAdvert? GetVideo(string placement) => null;
    }
}
