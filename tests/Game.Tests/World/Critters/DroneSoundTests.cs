/*
 * Listens to the game's effects before and after the removal of a drone that was spawned one
 * second into an advert video, and expects its flying sound to end with it.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class DroneSoundTests : IDisposable
{
    private readonly HeardGame m_heard = new(hasScreens: true);

    public void Dispose() => m_heard.Dispose();

    [Fact]
    public void A_drone_that_comes_during_a_video_falls_silent_when_it_goes()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        m_heard.Game.Buy(0);
        AdvertisingManager.Instance.ShowVideo().Forget();
        m_heard.Game.Play(1);
        FairieManager critters = FairieManager.Instance;
        critters.SpawnPresent(0, critters.IviTemplate, null, 0, false);
        m_heard.Game.Play(8);
        // Without this check the last one would also pass for a drone that was never heard.
        Assert.Contains("droneFlying", m_heard.Effects, StringComparison.Ordinal);
        critters.Presents[^1].KillNoAnimation();
        m_heard.Game.Play(1);
        Assert.DoesNotContain("droneFlying", m_heard.Effects, StringComparison.Ordinal);
    }
}
