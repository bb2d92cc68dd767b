/*
 * Checks which offers a player sees and that offerwall credits are paid once. Arrange turns a
 * store page into one line, the hero before the colon and the other places after it, so that a
 * whole page is compared at once. Generosity stands in for the ad screens and answers at once, so
 * no test has to wait.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules.Tests;

public sealed class OfferTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_store_arranges_what_the_player_can_use()
    {
        Assert.Equal("Dog: FirstOffer XSmall Small Medium Large", Arrange());
        DogCompanionManager.Instance.Claim();
        Assert.Equal("XLarge: FirstOffer XSmall Small Medium Large", Arrange());
        // Having bought gold removes FirstOffer, and the enabled piggybank takes the place of the
        // hero. With an event offer it moves to the front of the other places and XLarge is the
        // hero again.
        m_game.Controller.HasBoughtGold = true;
        PiggybankManager.Instance.IsEnabledForAll = true;
        Assert.Equal("piggybank: XSmall Small Medium Large XLarge", Arrange());
        Assert.Equal("XLarge: piggybank XSmall Small Medium Large", Arrange(hasEventOffer: true));
    }

    [Fact]
    public void A_first_pack_is_offered_now_and_then_to_players_who_have_none()
    {
        Assert.False(FirstTimeOffer.Instance.TryUse());
        m_game.Controller.SharesSold();
        m_game.Controller.SharesSold();
        Assert.True(FirstTimeOffer.Instance.TryUse());
        // The offer rests for more than 47 and at most 49 hours after its use. The refused try in
        // between does not start the wait anew, or the one two hours later would fail too.
        m_game.Restart(TimeSpan.FromHours(47));
        Assert.False(FirstTimeOffer.Instance.TryUse());
        m_game.Restart(TimeSpan.FromHours(2));
        Assert.True(FirstTimeOffer.Instance.TryUse());
        m_game.Restart(TimeSpan.FromDays(3));
        // Three days are long enough for another offer, so the refusal comes from the gold bought.
        m_game.Controller.HasBoughtGold = true;
        Assert.False(FirstTimeOffer.Instance.TryUse());
    }

    [Fact]
    public void Credits_of_an_offerwall_are_paid_once()
    {
        Advertising.Instance.Prefer(new FakeProvider(new Generosity()));
        Advertising.ShowOfferwall();
        Assert.Equal(30, m_game.Controller.CurrentGoldTotal);
        m_game.Kill();
        OfferwallCredit credit = PurchaseRewards.Instance.Offerwall;
        // The same total of 30 is reported again after the kill. What has been paid must have been
        // saved by then, or the gold would rise to 60.
        credit.OfferwallAdCredited(0, 30);
        credit.AwardOfferwallCredit();
        Assert.Equal(30, m_game.Controller.CurrentGoldTotal);
    }

    private static string Arrange(bool hasEventOffer = false)
    {
        var page = StorePage.Arrange(StoreManager.Instance.Catalogue, hasEventOffer);
        return $"{page.Hero!.Identifier}: {string.Join(" ", page.Places.Select(static product => product.Identifier))}";
    }

    /// <summary>An offerwall that gives 30 gold and closes.</summary>
    private sealed class Generosity : IFakeAdScreens
    {
        public void ShowAd(string header, int seconds, Action<bool> finished) => finished(true);

        public void ShowBanner(Banner banner) { }

        public void HideBanner() { }

        public void ShowOfferwall(Offerwall offerwall, Action closed)
        {
            // The credits are raised before closed is called, so they are there for whoever reacts
            // to the closing.
            offerwall.Credits += 30;
            closed();
        }
    }
}
