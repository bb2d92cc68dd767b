namespace BrakmorTolvin.Adverts;

/// <summary>The kinds of advert.</summary>
[Flags]
public enum AdUnit
{
    Interstitial = 1,
    RewardedVideo = 2,
    OfferWall = 4,
    Banner = 8,
}

/// <summary>What came of asking for an advert.</summary>
public enum CacheAdResponse
{
    SendingRequest = 0,
    RequestStillInProgress = 1,
    AdAlreadyCached = 2,
    NotSupported = 3,
}
