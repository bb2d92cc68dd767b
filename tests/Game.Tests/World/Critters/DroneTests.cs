namespace BrakmorTolvin.Game.Tests;

public sealed class DroneTests : IDisposable
{
    private readonly PlayedGame m_game = new(hasScreens: true);

    private static FairieManager Critters => FairieManager.Instance;

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void ItComesOnlyToAPlayerWhoCanUseIt()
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
    public void AWatchedVideoMultipliesIncomeForAMinute()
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
    public void ABoostThatEndsWhileThePlayerIsAwayIsPaidForItsTime()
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
    public void WithoutARewardIncomeStaysAsItIs(bool isLater)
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
    public void ItFliesOffWhenThereIsNothingToWatch()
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
