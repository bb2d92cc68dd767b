namespace BrakmorTolvin.Adverts;

/// <summary>What is seen of the adverts of a <see cref="FakeProvider"/>.</summary>
public interface IFakeAdScreens
{
    /// <param name="finished">Called once, with whether the tester lets the advert succeed.</param>
    void ShowAd(string header, int seconds, Action<bool> finished);

    void ShowBanner(Banner banner);

    void HideBanner();

    void ShowOfferwall(Offerwall offerwall, Action closed);
}
