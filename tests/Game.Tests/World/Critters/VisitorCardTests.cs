/*
 * Follows a visitor from the tap to the web page he advertises: the card shows the address first,
 * and only OnConfirmClicked hands it to Browser.Launch.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class VisitorCardTests : IDisposable
{
    private readonly PlayedGame m_game = new(hasScreens: true);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void His_card_opens_a_page_only_when_the_player_agrees()
    {
        List<Uri> opened = [];
        // Keeps the addresses in a list, so no page opens during the test and the launches can be
        // counted.
        Browser.Launch = url =>
        {
            opened.Add(url);
            return true;
        };
        m_game.Buy(0);
        VisitorData visitor = new()
        {
            Figure = "char_visitor_mimic",
            PopupText = "Misc_Ok",
            PopupURL = "https://games.example.com/new?from=game",
        };
        FairieManager.Instance.SpawnPresent(0, new PresentTemplate(visitor.Figure, visitor), null, 0, false);
        FairieManager.Instance.Presents[^1].OnTapPrize();

        m_game.Play(2);
        SpecialEnemyPopup card = SpecialEnemyPopup.Instance;
        Assert.True(card.Popup.Object.ActiveInHierarchy);
        Assert.Equal("https://games.example.com/new?from=game", card.Address.Text);
        Assert.Empty(opened);
        card.OnConfirmClicked();
        // Single fails on a second launch as well as on none.
        Assert.Equal("https://games.example.com/new?from=game", Assert.Single(opened).AbsoluteUri);
    }
}
