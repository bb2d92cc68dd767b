using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Adverts.Tests;

public sealed class AdvertisingTests : PlatformTest
{
    [Fact]
    public void The_first_ready_video_is_taken_whatever_fails_before_it()
    {
        var busy = new Provider { Answer = CacheAdResponse.RequestStillInProgress, Video = new() { State = Video.AdState.Showing } };
        var ready = new Provider { Answer = CacheAdResponse.AdAlreadyCached, Video = new() { State = Video.AdState.Ready } };
        Start(new FailingProvider(), busy, ready);
        Advertising.StartSession();
        Assert.Same(ready.Video, Advertising.GetVideo("x"));
        Assert.Equal(CacheAdResponse.AdAlreadyCached, Advertising.CacheVideo("x"));
        Assert.False(Advertising.ShowOfferwall());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Providers_learn_of_user_and_consent_before_they_start()
    {
        var provider = new Provider();
        Start(provider);
        Advertising.SetUserId("42");
        Advertising.SetConsentedToPersonalisedAds(false);
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        Assert.Equal(["initialise"], provider.Calls);
        Advertising.StartSession();
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        Assert.Equal(["initialise", "user 42", "consent False", "start", "end", "start"], provider.Calls);
    }

    [Theory]
    [InlineData("rewarded", Video.AdState.Finished, true)]
    [InlineData("closed", Video.AdState.Finished, false)]
    [InlineData("refused", Video.AdState.Invalid, false)]
    [InlineData("broken", Video.AdState.Invalid, false)]
    [InlineData("gone", Video.AdState.Invalid, false)]
    public void A_video_is_over_however_it_goes(string course, Video.AdState end, bool isRewarded)
    {
        var service = new Service(course);
        IronSourceProvider.Service = service;
        try
        {
            Start(new IronSourceProvider());
            int rewards = 0;
            Advertising.RewardedVideoRewarded += (_, _, _) => rewards++;
            Video video = Advertising.GetVideo("x")!;
            Assert.Equal(service.HasStarted, video.Show());
            Assert.False(video.Show());
            service.End();
            service.End();
            Assert.Equal((end, isRewarded), (video.State, video.AwardUser));
            Assert.Equal(isRewarded ? 1 : 0, rewards);
            Assert.NotSame(video, Advertising.GetVideo("x"));
        }
        finally
        {
            IronSourceProvider.Service = null;
        }
    }

    [Fact]
    public void Asking_for_a_video_in_every_frame_costs_nothing()
    {
        Start(new Provider(), new IronSourceProvider());
        Garbage.AssertNone(static () => Advertising.IsVideoAvailable("x"));
    }

    [Fact]
    public void A_tester_decides_how_fake_adverts_end()
    {
        Preferences.Open(null);
        var screens = new Screens();
        Start();
        Advertising.Instance.Prefer(new FakeProvider(screens));
        Video video = Advertising.GetVideo("x")!;
        video.Show();
        Assert.InRange(screens.Seconds, 20, 29);
        screens.Finished!(true);
        Assert.True(video.AwardUser);
        Assert.Same(video, Advertising.GetVideo("x"));
        Assert.False(video.AwardUser);

        List<(int, int)> credits = [];
        Advertising.OfferwallAdCredited += (added, total) => credits.Add((added, total));
        Assert.True(Advertising.ShowOfferwall());
        Advertising.GetOfferwall()!.Credits += 150;
        Advertising.SpendOfferCredits(50);
        Advertising.LoadOfferCredits();
        Assert.Equal([(150, 150), (-50, 100), (0, 100)], credits);
    }

    private static void Start(params AdvertisingProvider[] providers) =>
        new SceneObject("Advertising").Add<Advertising>(adverts => adverts.Providers = [.. providers]);

    private sealed class Provider : AdvertisingProvider
    {
        public List<string> Calls { get; } = [];

        public CacheAdResponse Answer { get; init; }

        public Video? Video { get; init; }

        public override void Initialise() => Calls.Add("initialise");

        public override void StartSession() => Calls.Add("start");

        public override void EndSession() => Calls.Add("end");

        public override void SetUserId(string userId) => Calls.Add("user " + userId);

        public override void SetConsentedToPersonalisedAds(bool consented) => Calls.Add($"consent {consented}");

        public override CacheAdResponse CacheVideo(string placementId) => Answer;

        public override Video? GetVideo(string placementId) => Video;
    }

    private sealed class FailingProvider : AdvertisingProvider
    {
        public override void Initialise() => throw new InvalidOperationException();

        public override void StartSession() => throw new InvalidOperationException();

        public override CacheAdResponse CacheVideo(string placementId) => throw new InvalidOperationException();

        public override Video GetVideo(string placementId) => throw new InvalidOperationException();
    }

    private sealed class Service(string course) : IVideoAdverts, IVideoAdvert
    {
        private Action<bool>? m_ended;

        public bool HasStarted => course is "rewarded" or "closed";

        public bool IsVideoAvailable(string placement) => true;

        public void CacheVideo(string placement) { }

        public IVideoAdvert? GetVideo(string placement) => course == "gone" ? null : this;

        public bool Show(Action<bool> ended)
        {
            m_ended = ended;
            return course == "broken" ? throw new InvalidOperationException() : HasStarted;
        }

        public void End() => m_ended?.Invoke(course == "rewarded");
    }

    private sealed class Screens : IFakeAdScreens
    {
        public int Seconds { get; private set; }

        public Action<bool>? Finished { get; private set; }

        public void ShowAd(string header, int seconds, Action<bool> finished) => (Seconds, Finished) = (seconds, finished);

        public void ShowBanner(Banner banner) { }

        public void HideBanner() { }

        public void ShowOfferwall(Offerwall offerwall, Action closed) { }
    }
}
