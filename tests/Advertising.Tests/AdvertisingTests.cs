/*
 * Tests how the Advertising component chooses among its providers, passes on what it knows of the
 * player, and follows an advert from request to reward. Start puts a component with the given
 * providers into a scene, and the tests then talk to it through the static members of Advertising.
 * Provider and FailingProvider stand in for whole providers, while Service and FullService sit one
 * level lower, behind IronSourceProvider. That provider finds its service in a static property, so
 * a test that sets it clears it again in a finally block.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Adverts.Tests;

public sealed class AdvertisingTests : PlatformTest
{
    [Fact]
    public void The_first_ready_video_is_taken_whatever_fails_before_it()
    {
        var busy = new Provider { Answer = CacheAdResponse.RequestStillInProgress, Video = new() { State = Video.AdState.Showing } };
        var ready = new Provider { Answer = CacheAdResponse.AdAlreadyCached, Video = new() { State = Video.AdState.Ready } };
        // The order matters: the search has to get past a provider that throws and one whose video
        // is already showing before it reaches the ready one.
        Start(new FailingProvider(), busy, ready);
        Advertising.StartSession();
        Assert.Same(ready.Video, Advertising.GetVideo("x"));
        // The busy provider answers RequestStillInProgress first, yet the better answer of the
        // later one wins.
        Assert.Equal(CacheAdResponse.AdAlreadyCached, Advertising.CacheVideo("x"));
        // None of these providers overrides anything for an offerwall, so there is none to show.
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
        // Hiding and showing the game before the session starts must leave no trace: the next
        // assertion still finds nothing but "initialise".
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        Assert.Equal(["initialise"], provider.Calls);
        Advertising.StartSession();
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        // User and consent were set before the session but reach the provider just ahead of the
        // first "start". The later "end" and "start" come from hiding and showing the game.
        Assert.Equal(["initialise", "user 42", "consent False", "start", "end", "start"], provider.Calls);
    }

    /// <summary>
    /// Each course names a way for Service to behave: it plays to the end, is closed early, returns
    /// false from Show, throws from Show, or has no advert to give. The last three never start and
    /// must leave the video Invalid.
    /// </summary>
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
            // A video can be shown once; the second call must fail even if the first one
            // succeeded.
            Assert.False(video.Show());
            service.End();
            // The repeated end checks that a service reporting twice pays out once, so rewards
            // stays at 1 for "rewarded".
            service.End();
            Assert.Equal((end, isRewarded), (video.State, video.AwardUser));
            Assert.Equal(isRewarded ? 1 : 0, rewards);
            // A video that is over, whether Finished or Invalid, is replaced by a new object at
            // the next request.
            Assert.NotSame(video, Advertising.GetVideo("x"));
        }
        finally
        {
            IronSourceProvider.Service = null;
        }
    }

    [Fact]
    public void A_service_hears_of_the_player_first_and_serves_all_it_has()
    {
        var service = new FullService();
        IronSourceProvider.Service = service;
        try
        {
            Start(new IronSourceProvider());
            Advertising.SetUserId("42");
            Advertising.SetConsentedToPersonalisedAds(false);
            Advertising.SetDoNotSell(true);
            Advertising.StartSession();
            // The service must know the player's identity and choices before it resumes, so the
            // order of this list is part of the test.
            Assert.Equal(["user 42", "consent False", "forbidden True", "resume"], service.Calls);

            (string, string, int)? reward = null;
            Advertising.RewardedVideoRewarded += (placement, name, amount) => reward = (placement, name, amount);
            // FullService knows the placement "x" alone, so this request falls back to the default
            // placement, under which the reward is then reported. The reward is there as soon as
            // Show returns, because the service ends the advert inside the call.
            Advertising.GetVideo("unknown")!.Show();
            Assert.Equal((IronSourceProvider.DEFAULT_PLACEMENT_VIDEO, "Gems", 3), reward);
            Video waiting = Advertising.GetVideo("x")!;
            // The video was fetched while adverts were available; losing them afterwards must make
            // its Show fail.
            service.Lose();
            Assert.False(waiting.Show());

            // The service is not ready yet, so the first call sends a request and the second finds
            // it still open.
            Assert.Equal(CacheAdResponse.SendingRequest, Advertising.CacheInterstitial("x"));
            Assert.Equal(CacheAdResponse.RequestStillInProgress, Advertising.CacheInterstitial("x"));
            service.IsReady = true;
            Interstitial interstitial = Advertising.GetInterstitial("x")!;
            Assert.True(interstitial.Show());
            // While one interstitial is on screen no other is handed out, although the service
            // still says it is ready. Once Ended has run, a new one can be had.
            Assert.Null(Advertising.GetInterstitial("x"));
            service.Ended!();
            Assert.Equal((Interstitial.AdState.Finished, true), (interstitial.State, interstitial.Clicked));
            Assert.NotNull(Advertising.GetInterstitial("x"));

            // The service reports the banner as shown during Load, so its state is Showing by the
            // time LoadBanner returns.
            Banner banner = Advertising.LoadBanner(Banner.AdPosition.Top, Banner.AdSize.Size_320x50)!;
            Assert.Equal(Banner.AdState.Showing, banner.State);
            banner.Destroy();
            Assert.Null(Advertising.GetExistingBanner());
            Assert.Contains("Interstitial: x - state:Finished, adNetwork:Maker", CrashLabels.Describe());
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
        // The lambda is static and captures nothing, so any garbage found comes from the question
        // itself. Provider has no video here, which sends the search on to the second provider.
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
        // Calling the stored callback plays the part of the tester who lets the advert end with a
        // reward.
        screens.Finished!(true);
        Assert.True(video.AwardUser);
        // The fake provider hands out the same object again, so it must have cleared the old
        // award; otherwise the next showing would begin as already rewarded.
        Assert.Same(video, Advertising.GetVideo("x"));
        Assert.False(video.AwardUser);

        List<(int, int)> credits = [];
        Advertising.OfferwallAdCredited += (added, total) => credits.Add((added, total));
        Assert.True(Advertising.ShowOfferwall());
        Advertising.GetOfferwall()!.Credits += 150;
        Advertising.SpendOfferCredits(50);
        Advertising.LoadOfferCredits();
        // Each pair is the change and the new total: 0 + 150 = 150, then 150 - 50 = 100. Loading
        // adds nothing but still reports the total, as (0, 100).
        Assert.Equal([(150, 150), (-50, 100), (0, 100)], credits);
    }

    /// <summary>
    /// Sets the providers in the callback of Add, in the order given, which is the order in which
    /// they are asked. Without arguments the list is empty.
    /// </summary>
    private static void Start(params AdvertisingProvider[] providers) =>
        new SceneObject("Advertising").Add<Advertising>(adverts => adverts.Providers = [.. providers]);

    /// <summary>
    /// Records the calls it receives and gives the same prepared answers for every placement. Video
    /// is null unless a test sets it.
    /// </summary>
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

    /// <summary>
    /// Plays both the service and its single advert, so the test holds the very object that the
    /// video uses.
    /// </summary>
    private sealed class Service(string course) : IVideoAdverts, IVideoAdvert
    {
        private Action<bool>? m_ended;

        public bool HasStarted => course is "rewarded" or "closed";

        public bool IsVideoAvailable(string placement) => true;

        public void CacheVideo(string placement) { }

        public IVideoAdvert? GetVideo(string placement) => course == "gone" ? null : this;

        public bool Show(Action<bool> ended)
        {
            // The callback is kept before the outcome is decided, so End also reports to a video
            // whose Show was refused or threw. Such a late report must change nothing.
            m_ended = ended;
            return course == "broken" ? throw new InvalidOperationException() : HasStarted;
        }

        public void End() => m_ended?.Invoke(course == "rewarded");
    }

    /// <summary>Has every kind of advert.</summary>
    private sealed class FullService : IVideoAdverts, IVideoAdvert, IInterstitialAdverts, IBannerAdverts, IBannerAdvert
    {
        public event Action<bool>? AvailabilityChanged;

        public List<string> Calls { get; } = [];

        public string AdNetwork => "Maker";

        public (string Name, int Amount) Reward => ("Gems", 3);

        public bool IsReady { get; set; }

        public Action? Ended { get; private set; }

        /// <summary>
        /// Throws if nobody has subscribed, so the test also proves that the provider listens.
        /// </summary>
        public void Lose() => AvailabilityChanged!(false);

        public void SetUser(string id) => Calls.Add("user " + id);

        public void SetConsent(bool isGiven) => Calls.Add($"consent {isGiven}");

        public void SetDoNotSell(bool isForbidden) => Calls.Add($"forbidden {isForbidden}");

        public void Resume() => Calls.Add("resume");

        public bool HasPlacement(string placement) => placement == "x";

        public bool IsVideoAvailable(string placement) => true;

        public void CacheVideo(string placement) { }

        public IVideoAdvert GetVideo(string placement) => this;

        public bool Show(Action<bool> ended)
        {
            ended(true);
            return true;
        }

        /// <summary>
        /// Implemented explicitly because the class already has a property of the same name,
        /// through which the test sets the answer.
        /// </summary>
        bool IInterstitialAdverts.IsReady(string placement) => IsReady;

        /// <summary>
        /// Leaves the ready callback uncalled, which keeps the request open until the test sets
        /// IsReady.
        /// </summary>
        public void Load(string placement, Action ready) { }

        public bool Show(string placement, Action clicked, Action ended)
        {
            clicked();
            // Unlike the video, the interstitial stays open until the test calls Ended, so its
            // state can be checked in between.
            Ended = ended;
            return true;
        }

        public IBannerAdvert Load(Banner.AdPosition position, Banner.AdSize size, string placement, Action<bool> shown)
        {
            shown(true);
            return this;
        }

        public void Show() { }

        public void Hide() { }

        public void Destroy() { }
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
