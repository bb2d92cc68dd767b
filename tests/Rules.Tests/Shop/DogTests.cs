/*
 * Checks that a claimed dog squishes pests only in its own sector and survives a hard reset; the
 * constructor buys room 0 for each test.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class DogTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public DogTests() => m_game.Buy(0);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_dog_catches_critters_and_stays_with_the_player()
    {
        // Playing without the dog first shows that nothing else squishes pests, so the count after
        // Claim is the dog's work.
        m_game.Play(600);
        Assert.Equal(0, m_game.Controller.PestsSquished);
        DogCompanionManager.Instance.Claim();
        m_game.Play(60);
        Assert.True(m_game.Controller.PestsSquished > 0);

        m_game.Restart();
        m_game.Controller.HardResetGame();
        Assert.True(DogCompanionManager.Instance.IsPuchased);
    }

    [Fact]
    public void The_dog_leaves_other_environments_alone()
    {
        DogCompanionManager.Instance.Claim();
        DogIAPController.Instance.SectorIndex = 3;
        m_game.Play(600);
        Assert.Equal(0, m_game.Controller.PestsSquished);
    }
}
