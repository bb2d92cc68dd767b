/*
 * Plays a visit of the drone from the tap to what the player gets for it. Come spawns a drone,
 * OnTapPrize leads to the IviPopup, and the choice made there decides between a video and later.
 * FakeAdverts stands in for real adverts and says whether a watched video is rewarded.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class DroneTests : IDisposable
{
    private readonly PlayedGame m_game = new(hasScreens: true);

    private static FairieManager Critters => FairieManager.Instance;

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_watched_video_multiplies_income_for_a_minute()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        CurrencyGenerator room = m_game.Buy(0);
        IVIPresent drone = Come();
        ValueMap record = new() { ["Type"] = nameof(BleepBorpBoomMission) };
        // The mission has to be in its slot before the video, so that NumReady can count it as
        // done further down.
        MissionManager.Instance.FromDictionary(new() { ["Slot1"] = new ValueMap { ["Mission"] = record } });
        drone.OnTapPrize();
        // The second tap must change nothing: the drone is still idle, and one pest is counted in
        // the end.
        drone.OnTapPrize();
        Assert.Equal(IVIPresent.IVIState.Idle, drone.State);
        IviPopup.Instance.WatchVideoClick();
        m_game.Play(4.5);
        // Income is still 10 here and fifteen times as much a second later, so the reward comes
        // between 4.5 and 5.5 seconds after the click.
        Assert.Equal(10, room.ModifiedValue);
        m_game.Play(1);
        Assert.Equal(150, room.ModifiedValue);
        Assert.Equal(IVIPresent.IVIState.Done, drone.State);
        Assert.Equal(1, m_game.Controller.PestsSquished);
        Assert.Equal(1, MissionManager.Instance.NumReady);
        Assert.False(Critters.ShouldSpawnDroneIVI());

        // The boost is the player's, whatever happens to the game.
        m_game.Kill(TimeSpan.FromSeconds(20));
        Assert.Equal(150, m_game.Room(0).ModifiedValue);
        Assert.Equal(1, m_game.Controller.PestsSquished);
        // These 45 seconds alone would not end a boost of a minute; with the 20 given to Kill they
        // do.
        m_game.Play(45);
        Assert.Equal(10, m_game.Room(0).ModifiedValue);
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
        // A video without a reward still counts the drone as squished, a postponed one doesn't.
        Assert.Equal(isLater ? 0 : 1, m_game.Controller.PestsSquished);
        Assert.False(TolvinUIController.Instance.IsInputBlocked);
    }

    private static IVIPresent Come()
    {
        Critters.SpawnPresent(0, Critters.IviTemplate, null, 0, false);
        return (IVIPresent)Critters.Presents[^1];
    }
}
