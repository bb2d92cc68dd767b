/*
 * Checks that travelling between environments changes the track. The game is built with its
 * screens, because the arrows that shift the view belong to them.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class TravelMusicTests : IDisposable
{
    private readonly HeardGame m_heard = new(hasScreens: true);

    public void Dispose() => m_heard.Dispose();

    [Fact]
    public void Each_environment_has_its_track()
    {
        CasinoUISelector arrows = TolvinUIController.Instance.arrowSelector!;
        Assert.Equal("Main0", m_heard.Music);
        Assert.Equal("Main1", After(arrows.ShiftRight));
        Assert.Equal("Wheel", After(() => m_heard.Controller.State = GameState.Wheel));
        // Back from the wheel the track of the current environment returns, Main1 here, and not
        // the first of the album.
        Assert.Equal("Main1", After(() => m_heard.Controller.State = GameState.Main));
        Assert.Equal("Main2", After(arrows.ShiftRight));
        Assert.Equal("Main1", After(arrows.ShiftLeft));
    }

    private string After(Action change)
    {
        change();
        m_heard.Game.Play(3);
        return m_heard.Music;
    }
}
