/*
 * Covers the question for consent: the answer reaches the backend, decides about personalised
 * adverts and outlives a restart, and a long text scrolls. In the first test the answer comes from
 * a task started during the game's start, which waits for the popup to appear.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class ConsentPopupTests
{
    [Theory]
    [InlineData(true, "opt_in")]
    [InlineData(false, "rejected")]
    public void The_player_answers_once_and_the_game_begins(bool isYes, string reported)
    {
        using var backend = new FakeBackend { Consent = FakeConsent.Gdpr };
        backend.Connect();
        int questions = 0;
        using var game = new PlayedGame(_ => Answer().Forget());
        game.Until(() => backend.Consent.GetValueOrDefault("action") as string == reported);
        Assert.Equal(isYes, ConsentManager.Instance.CanShowPersonalisedAds);
        game.Restart();
        // The start callback runs at the restart too, so another Answer is waiting by then. A
        // second popup would raise the count to 2.
        Assert.Equal(1, questions);
        Assert.Equal(isYes, ConsentManager.Instance.CanShowPersonalisedAds);

        async Task Answer()
        {
            await Wait.Until(static () => Scenes.FindAll<ConsentPopup>().Count > 0);
            questions++;
            ConsentPopup popup = Scenes.FindAll<ConsentPopup>()[0];
            (isYes ? (Action)popup.Button_Yes : popup.Button_No)();
        }
    }

    [Fact]
    public void A_long_text_scrolls_within_the_window()
    {
        using var game = new PlayedGame();
        game.TakeThread();
        // Fifty repeats make 550 characters, which fit without a scroll view; the 5500 further
        // down do not.
        ConsentPopup.Ask(new ConsentContext("GDPR", new string('m', 50).Replace("m", "many words "), "")).Forget();
        Assert.Empty(Scenes.FindAll<SproingyScrollRect>());
        Scenes.FindAll<ConsentPopup>()[0].Button_No();
        // Gives the first popup time to go before the second one is asked for.
        game.Play(2);

        ConsentPopup.Ask(new ConsentContext("GDPR", new string('m', 500).Replace("m", "many words "), "")).Forget();
        game.Play(1);
        SproingyScrollRect list = Assert.Single(Scenes.FindAll<SproingyScrollRect>());
        Assert.True(list.Content!.Height > list.ViewRect.Height * 2);
        Assert.True(list.Object.Rect!.Height <= 420);
    }
}
