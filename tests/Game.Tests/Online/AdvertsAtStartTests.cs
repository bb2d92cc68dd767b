/*
 * Checks that an advert provider hears the answer about consent before its session starts, and is
 * asked for offers and videos at all. A recording provider notes each call by name, in order. The
 * start is held in the loader's cloud step for three real seconds, so a session begun too early
 * would show up first in that list.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class AdvertsAtStartTests
{
    [Fact]
    public void Adverts_and_offers_are_asked_for_once_the_player_has_answered_about_consent()
    {
        var provider = new Provider();
        using var game = new PlayedGame(_ =>
        {
            new SceneObject("Adverts").Add<Advertising>(adverts => adverts.Providers = [provider]);
            AdvertisingManager.Adverts = new FakeAdverts();

            // As long as a question for consent may take.
            GameLoader.Instance.During(GameLoaderState.CloudStep, () => Wait.RealSeconds(3));
        });
        game.Play(5);
        // Only the first two calls have a fixed order; offers and videos may follow in either.
        Assert.Equal(["consent", "start"], provider.Calls.Take(2));
        Assert.Contains("offers", provider.Calls);
        Assert.Contains("video", provider.Calls);
    }

    private sealed class Provider : AdvertisingProvider
    {
        public List<string> Calls { get; } = [];

        public override void StartSession() => Calls.Add("start");

        public override void SetConsentedToPersonalisedAds(bool consented) => Calls.Add("consent");

        public override CacheAdResponse CacheVideo(string placementId)
        {
            Calls.Add("video");
            return CacheAdResponse.SendingRequest;
        }

        /// <summary>
        /// Null means there is no offerwall to show; the request itself is what the test looks for.
        /// </summary>
        public override Offerwall? GetOfferwall(string placementId = "")
        {
            Calls.Add("offers");
            return null;
        }
    }
}
