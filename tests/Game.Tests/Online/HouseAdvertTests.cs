/*
 * Tests that a house film doubles the welcome-back earnings exactly once, whether it is watched to
 * its end or cut short by a restart. The constructor buys a room and spends an hour away, so that
 * the welcome popup is there to offer the film.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class HouseAdvertTests : PlayedScreen
{
    private const double SecondsOfFilm = 9.5;

    public HouseAdvertTests()
    {
        AdvertisingManager.Adverts = new HouseAdverts();
        Game.Buy(0);
        Game.Leave(TimeSpan.FromHours(1));
        Game.Play(1);
    }

    private static HouseFilmScreen Film => Scenes.FindAll<HouseFilmScreen>().Single();

    [Fact]
    public void A_watched_film_doubles_the_earnings_once()
    {
        double cash = Watch();
        // Going back during the film must not end it.
        GoBack();
        Game.Play(1);
        Assert.False(Film.IsOver);

        Game.Play(SecondsOfFilm);
        Press(Film.CloseButton);
        Game.Play(1);
        // The doubling adds 3600. The tolerance of 30 leaves room for what the room earns during
        // the seconds played.
        Assert.Equal(cash + 3600, Game.Cash, 30.0);
        Assert.True(Game.WelcomeBack.IsDoubled);
        Assert.False(Game.WelcomeBack.IsVideoOffered);
    }

    [Fact]
    public void Closing_the_window_during_a_film_pays_the_reward_once()
    {
        double cash = Watch();
        Game.Restart();
        Assert.Equal(cash + 3600, Game.Cash, 30.0);
        // A second restart must not pay the same reward again.
        Game.Restart();
        Assert.Equal(cash + 3600, Game.Cash, 30.0);
    }

    /// <summary>Gives the cash at the beginning of the film.</summary>
    private double Watch()
    {
        Press(Scenes.FindAll<WelcomeBackPopup>().Single().DoubleUpButton);
        Game.Play(1);
        return Game.Cash;
    }
}
