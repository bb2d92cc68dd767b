/*
 * Checks that an opening popup ends the dog's footsteps but not an effect played after it. The dog
 * is claimed and given a present to run after, since the steps are looked for while it is chasing.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class DogSoundTests : IDisposable
{
    private readonly HeardGame m_heard = new(hasScreens: true);

    public void Dispose() => m_heard.Dispose();

    [Fact]
    public void Steps_end_when_a_popup_opens_and_leave_its_sounds_alone()
    {
        DogCompanionManager.Instance.Claim();
        m_heard.Game.Buy(0);
        FairieManager.Instance.SpawnPresent(0, null, null, 0, false);
        // Small steps stop the wait close to the start of the chase.
        m_heard.Game.Until(static () => DogIAPController.Instance.State == DogState.Chasing, 1 / 64.0);
        Assert.Contains("dogWalk", m_heard.Effects, StringComparison.Ordinal);
        PiggybankPopup.Instance.OpenModalPopup();
        m_heard.Game.RunFrame();
        TolvinSound.celebration.Play();
        m_heard.Game.RunFrame();
        Assert.DoesNotContain("dogWalk", m_heard.Effects, StringComparison.Ordinal);
        Assert.Contains("celebration", m_heard.Effects, StringComparison.Ordinal);
    }
}
