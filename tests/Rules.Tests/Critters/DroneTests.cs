/*
 * Checks when the drone may come, what its extra multiplier pays during an absence, and that it
 * leaves unwatched. The first test changes one condition at a time and asks ShouldSpawnDroneIVI
 * again, so its steps build on each other. The others need a single room for income.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class DroneTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    private static FairieManager Critters => FairieManager.Instance;

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void It_comes_only_to_a_player_who_can_use_it()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        BuyFiveRooms();
        // Five rooms are not enough before the first reset, and the reset takes the rooms away, so
        // they are bought twice.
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
    public void A_boost_that_ends_while_the_player_is_away_is_paid_for_its_time()
    {
        m_game.Buy(0);
        double cash = m_game.Cash;
        Boosts.SetExtraMultiplier(11, 60);
        m_game.Restart(TimeSpan.FromSeconds(100));
        Assert.Equal(1, Boosts.ExtraMultiplier);
        // The room earns 1 a second: 60 seconds at 11 and the remaining 40 at 1 make 700, give or
        // take 15.
        Assert.Equal(60 * 11 + 40, m_game.Cash - cash, 15.0);
    }

    [Fact]
    public void It_flies_off_when_there_is_nothing_to_watch()
    {
        m_game.Buy(0);
        IVIPresent drone = Come();
        m_game.Play(20);
        Assert.False(drone.IsAlive);
        // A drone that leaves untapped does not count as squished.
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
