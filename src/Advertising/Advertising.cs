/*
 * Spreads static calls over a list of providers and passes the providers' events on as static
 * events. Every question goes through one of four helpers: ForEach tells all, Any and First stop
 * at the first useful answer, and Cache asks all and keeps the best. These in turn use Try, which
 * turns an exception into an empty answer. User and consent settings can be given at any time;
 * they are kept in static fields and reach the providers when the first session starts, or at once
 * if it has started.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>
/// The way of the game to every advert. It asks its providers in their order; one that fails is logged and counts as one that has nothing.
/// </summary>
public sealed class Advertising : Singleton<Advertising>
{
    /// <summary>
    /// Null means that nothing has been said yet, which differs from a refusal, and then the
    /// providers aren't told. The values are static and outlive the component, so a new one hands
    /// them on in its first session.
    /// </summary>
    private static string? s_userId;
    private static bool? s_userConsentedToPersonalisedAds;
    private static bool? s_userSetDoNotSell;

    private bool m_isInitialised;

    public static event Action? InterstitialReady;

    public static event Action<bool>? VideoReady;

    public static event RewardedVideoRewardedDelegate? RewardedVideoRewarded;

    public static event Action? OfferwallOpened;

    public static event Action? OfferwallClosed;

    /// <summary>The arguments are the new credits and the total.</summary>
    public static event Action<int, int>? OfferwallAdCredited;

    /// <summary>Set while the component is added.</summary>
    public List<AdvertisingProvider> Providers { get; set; } = [];

    /// <summary>The providers have heard what the player consents to. Nobody asks them for anything earlier.</summary>
    public static bool IsInitialised => Exists && Instance.m_isInitialised;

    /// <summary>Starts all providers. The first time they are told before who plays and what the player consents to.</summary>
    public static void StartSession()
    {
        if (!IsInitialised)
        {
            // Must be set before the calls below: they pass a value on only if IsInitialised is
            // true, and would otherwise just store it again.
            Instance.m_isInitialised = true;
            if (s_userId is { } user)
            {
                SetUserId(user);
            }

            if (s_userConsentedToPersonalisedAds is { } consented)
            {
                SetConsentedToPersonalisedAds(consented);
            }

            if (s_userSetDoNotSell is { } doNotSell)
            {
                SetDoNotSell(doNotSell);
            }
        }

        // Comes last, so that a source knows the user and the consent before it starts. The 0
        // stands in for an argument that isn't needed.
        ForEach(0, static (provider, _) => provider.StartSession());
    }

    public static void EndSession() => ForEach(0, static (provider, _) => provider.EndSession());

    public static void SetUserId(string userId)
    {
        // Stored in either case; before the first session that is all that happens, and
        // StartSession passes it on.
        s_userId = userId;
        if (IsInitialised)
        {
            ForEach(userId, static (provider, id) => provider.SetUserId(id));
        }
    }

    public static void SetConsentedToPersonalisedAds(bool consented)
    {
        s_userConsentedToPersonalisedAds = consented;
        if (IsInitialised)
        {
            ForEach(consented, static (provider, value) => provider.SetConsentedToPersonalisedAds(value));
        }
    }

    public static void SetDoNotSell(bool doNotSell)
    {
        s_userSetDoNotSell = doNotSell;
        if (IsInitialised)
        {
            ForEach(doNotSell, static (provider, value) => provider.SetDoNotSell(value));
        }
    }

    public static bool IsAdUnitEnabled(AdUnit adUnit) => Any(adUnit, static (provider, unit) => provider.IsAdUnitEnabled(unit));

    public static Banner? LoadBanner(Banner.AdPosition position, Banner.AdSize size, string placementId = "") => First(
        (position, size, placementId), static (provider, wish) => provider.LoadBanner(wish.position, wish.size, wish.placementId));

    public static Banner? GetExistingBanner() => First(0, static (provider, _) => provider.GetExistingBanner());

    public static CacheAdResponse CacheInterstitial(string placementId = "") =>
        Cache(placementId, static (provider, placement) => provider.CacheInterstitial(placement));

    public static bool IsInterstitialReady(string placementId) =>
        Any(placementId, static (provider, placement) => provider.IsInterstitialReady(placement));

    /// <summary>
    /// An advert that isn't ready counts as none, so the search goes on. If the first provider's is
    /// still Loading and the second's is Ready, the second's is returned.
    /// </summary>
    public static Interstitial? GetInterstitial(string placementId) => First(placementId, static (provider, placement) =>
        provider.GetInterstitial(placement) is { State: Interstitial.AdState.Ready } advert ? advert : null);

    public static bool CanRequestVideos() => Any(0, static (provider, _) => provider.CanRequestVideos());

    public static CacheAdResponse CacheVideo(string placementId = "") =>
        Cache(placementId, static (provider, placement) => provider.CacheVideo(placement));

    public static bool IsVideoAvailable(string placementId) =>
        Any(placementId, static (provider, placement) => provider.IsVideoAvailable(placement));

    public static Video? GetVideo(string placementId) => First(placementId, static (provider, placement) =>
        provider.GetVideo(placement) is { State: Video.AdState.Ready } video ? video : null);

    /// <returns>Whether an offerwall has opened.</returns>
    public static bool ShowOfferwall(string placementId = "") => GetOfferwall(placementId)?.Show() == true;

    /// <summary>
    /// Unlike GetOfferwall, this reaches every provider and not just the first with an offerwall;
    /// those without one are passed over.
    /// </summary>
    public static void LoadOfferCredits(string placementId = "") =>
        ForEach(placementId, static (provider, placement) => provider.GetOfferwall(placement)?.LoadCredits());

    public static void SpendOfferCredits(int amount, string placementId = "") => ForEach(
        (amount, placementId), static (provider, wish) => provider.GetOfferwall(wish.placementId)?.SpendCredits(wish.amount));

    /// <summary>
    /// Takes the first offerwall there is, without asking whether it is available. ShowOfferwall
    /// relies on this and tries no other if that one doesn't open.
    /// </summary>
    public static Offerwall? GetOfferwall(string placementId = "") =>
        First(placementId, static (provider, placement) => provider.GetOfferwall(placement));

    public static bool IsOfferwallAvailable(string placementId = "") =>
        Any(placementId, static (provider, placement) => provider.IsOfferwallAvailable(placement));

    /// <summary>
    /// Follows the order of the list, so a preferred provider is found before an older one of the
    /// same type. Null if there is none.
    /// </summary>
    public static T? GetProvider<T>() where T : AdvertisingProvider => Instance.Providers.OfType<T>().FirstOrDefault();

    /// <summary>Puts a provider before all others while the game runs.</summary>
    public void Prefer(AdvertisingProvider provider)
    {
        // Connected first, so that the provider is initialised before the list offers it to any
        // caller. Not to be called from within a provider's answer: a List that changes while it
        // is walked throws on the next step.
        Connect(provider);
        Providers.Insert(0, provider);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Providers.ForEach(Connect);
    }

    protected override void OnPauseChanged(bool paused)
    {
        // Before the first session there is nothing to end, and coming back from a pause must not
        // start the sources ahead of the game's own call.
        if (!m_isInitialised)
        {
            return;
        }

        if (paused)
        {
            EndSession();
        }
        else
        {
            StartSession();
        }
    }

    /// <summary>
    /// Static events would keep their listeners beyond the life of the component, so they are
    /// emptied here.
    /// </summary>
    protected override void OnDestroyed()
    {
        (InterstitialReady, VideoReady, RewardedVideoRewarded) = (null, null, null);
        (OfferwallOpened, OfferwallClosed, OfferwallAdCredited) = (null, null, null);
        base.OnDestroyed();
    }

    /// <summary>
    /// Wires the events before Initialise, so that one raised during it is already passed on. The
    /// handlers look up the static event when they run and thus also reach listeners that came
    /// later. Call it once for a provider, or each of its events is passed on twice.
    /// </summary>
    private static void Connect(AdvertisingProvider provider)
    {
        provider.InterstitialReady += static () => InterstitialReady?.Invoke();
        provider.VideoReady += static isReady => VideoReady?.Invoke(isReady);
        provider.RewardedVideoRewarded += static (placement, reward, amount) => RewardedVideoRewarded?.Invoke(placement, reward, amount);
        provider.OfferwallOpened += static () => OfferwallOpened?.Invoke();
        provider.OfferwallClosed += static () => OfferwallClosed?.Invoke();
        provider.OfferwallAdCredited += static (credits, total) => OfferwallAdCredited?.Invoke(credits, total);
        // A provider that fails here is logged and the next ones are still connected. The result
        // true has no meaning; Try needs one.
        Try(provider, 0, static (provider, _) =>
        {
            provider.Initialise();
            return true;
        });
    }

    /// <summary>The best answer of all providers.</summary>
    private static CacheAdResponse Cache(string placement, Func<AdvertisingProvider, string, CacheAdResponse> ask)
    {
        // Every provider is asked, even after a good answer, so that each can begin to load.
        CacheAdResponse? best = null;
        foreach (AdvertisingProvider provider in Instance.Providers)
        {
            // The cast makes the result nullable, so a failure gives null. Without it, a failure
            // would give the enum's zero value, SendingRequest, which ranks best.
            CacheAdResponse? given = Try(
                provider, (placement, ask), static (provider, wish) => (CacheAdResponse?)wish.ask(provider, wish.placement));
            CacheAdResponse answer = given ?? CacheAdResponse.NotSupported;
            // The lower rank wins and a tie keeps the earlier answer. NotSupported,
            // AdAlreadyCached, SendingRequest have the ranks 3, 1, 0, so each replaces the one
            // before and SendingRequest is returned.
            best = best is { } other && Rank(other) <= Rank(answer) ? other : answer;
        }

        return best ?? CacheAdResponse.SendingRequest;
    }

    /// <summary>
    /// The order of preference differs from the enum's numbers, hence this table. A value it
    /// doesn't name ranks with NotSupported.
    /// </summary>
    private static int Rank(CacheAdResponse answer) => answer switch
    {
        CacheAdResponse.SendingRequest => 0,
        CacheAdResponse.AdAlreadyCached => 1,
        CacheAdResponse.RequestStillInProgress => 2,
        _ => 3,
    };

    /// <summary>
    /// The argument travels beside the action, so that callers can use static lambdas that capture
    /// nothing. Each provider has its own Try, so one that fails doesn't keep the rest from being
    /// told.
    /// </summary>
    private static void ForEach<TArgument>(TArgument argument, Action<AdvertisingProvider, TArgument> action)
    {
        foreach (AdvertisingProvider provider in Instance.Providers)
        {
            Try(provider, (argument, action), static (provider, task) =>
            {
                task.action(provider, task.argument);
                return true;
            });
        }
    }

    /// <summary>
    /// Providers after the first yes aren't asked. A failure counts as no, and so does an empty
    /// list.
    /// </summary>
    private static bool Any<TArgument>(TArgument argument, Func<AdvertisingProvider, TArgument, bool> ask)
    {
        foreach (AdvertisingProvider provider in Instance.Providers)
        {
            if (Try(provider, argument, ask))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Returns the first answer that isn't null; a provider that fails gives null and the search
    /// moves on.
    /// </summary>
    private static T? First<TArgument, T>(TArgument argument, Func<AdvertisingProvider, TArgument, T?> ask) where T : class
    {
        foreach (AdvertisingProvider provider in Instance.Providers)
        {
            if (Try(provider, argument, ask) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// The default that follows a failure depends on T: false for bool, null for classes and
    /// nullable values. The helpers above read it as "has nothing".
    /// </summary>
    private static T? Try<TArgument, T>(AdvertisingProvider provider, TArgument argument, Func<AdvertisingProvider, TArgument, T?> ask)
    {
        try
        {
            return ask(provider, argument);
        }
        catch (Exception exception)
        {
            Log.Error(LogID.ADVERTISING, "{0} failed: {1}", provider.GetType().Name, exception.Message);
            return default;
        }
    }
}
