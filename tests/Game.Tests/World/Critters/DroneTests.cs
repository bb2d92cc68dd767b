namespace BrakmorTolvin.Game.Tests;

public sealed class DroneTests : IDisposable
{
    private readonly PlayedGame m_game = new(hasScreens: true);

    private static FairieManager Critters => FairieManager.Instance;

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void It_comes_only_to_a_player_who_can_use_it()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        BuyFiveRooms();
        Assert.False(Critters.ShouldSpawnDroneIVI());
        m_game.Controller.SharesSold();
        Assert.False(Critters.ShouldSpawnDroneIVI());
        BuyFiveRooms();
        Assert.True(Critters.ShouldSpawnDroneIVI());

        IncidentsManager.Instance.InstantiateIncidents(1);
        Assert.False(Critters.ShouldSpawnDroneIVI());
        IncidentsManager.Instance.OnLifeTimeResetsChanged();
        m_game.Controller.IVIDroneNextSeen = Time.LocalNow.AddMinutes(1);
        Assert.False(Critters.ShouldSpawnDroneIVI());
        m_game.Controller.IVIDroneNextSeen = Time.LocalNow;
        Come();
        Assert.False(Critters.ShouldSpawnDroneIVI());
    }

    [Fact]
    public void A_watched_video_multiplies_income_for_a_minute()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        CurrencyGenerator room = m_game.Buy(0);
        IVIPresent drone = Come();
        drone.OnTapPrize();
        drone.OnTapPrize();
        Assert.Equal(IVIPresent.IVIState.Idle, drone.State);
        IviPopup.Instance.WatchVideoClick();
        m_game.Play(4.5);
        Assert.Equal(10, room.ModifiedValue);
        m_game.Play(1);
        Assert.Equal(150, room.ModifiedValue);
        Assert.Equal(IVIPresent.IVIState.Done, drone.State);
        Assert.Equal(1, m_game.Controller.PestsSquished);
        Assert.False(Critters.ShouldSpawnDroneIVI());

        // The boost is the player's, whatever happens to the game.
        m_game.Kill(TimeSpan.FromSeconds(20));
        Assert.Equal(150, m_game.Room(0).ModifiedValue);
        Assert.Equal(1, m_game.Controller.PestsSquished);
        m_game.Play(45);
        Assert.Equal(10, m_game.Room(0).ModifiedValue);
    }

    [Fact]
    public void A_boost_that_ends_while_the_player_is_away_is_paid_for_its_time()
    {
        m_game.Buy(0);
        double cash = m_game.Cash;
        Boosts.SetExtraMultiplier(11, 60);
        m_game.Restart(TimeSpan.FromSeconds(100));
        Assert.Equal(1, Boosts.ExtraMultiplier);
        Assert.Equal(60 * 11 + 40, m_game.Cash - cash, 15.0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_reward_income_stays_as_it_is(bool isLater)
    {
        AdvertisingManager.Adverts = new FakeAdverts { IsRewarding = false };
        m_game.Buy(0);
        IVIPresent drone = Come();
        drone.OnTapPrize();
        if (isLater)
        {
            IviPopup.Instance.OnLaterPressed();
        }
        else
        {
            IviPopup.Instance.WatchVideoClick();
        }

        m_game.Play(20);
        Assert.Equal(1, Boosts.ExtraMultiplier);
        Assert.False(drone.IsAlive);
        Assert.True(m_game.Controller.IVIDroneNextSeen > Time.LocalNow.AddHours(3));
        Assert.Equal(isLater ? 0 : 1, m_game.Controller.PestsSquished);
        Assert.False(TolvinUIController.Instance.IsInputBlocked);
    }

    [Fact]
    public void It_flies_off_when_there_is_nothing_to_watch()
    {
        m_game.Buy(0);
        IVIPresent drone = Come();
        m_game.Play(20);
        Assert.False(drone.IsAlive);
        Assert.True(drone.IsDestroyed);
        Assert.Equal(0, m_game.Controller.PestsSquished);
    }

    private static IVIPresent Come()
    {
        Critters.SpawnPresent(0, Critters.IviTemplate, null, 0, false);
        return (IVIPresent)Critters.Presents[^1];
    }

    private void BuyFiveRooms()
    {
        for (int room = 0; room < 5; room++)
        {
            m_game.Buy(room);
        }
    }
}
