using System.Numerics;

namespace BrakmorTolvin.Game.Tests;

/// <summary>Plays the game as a player does: by pressing what is on the screen.</summary>
public abstract class PlayedScreen : IDisposable
{
    private readonly PlayedGame m_game;
    private readonly SynchronizationContext? m_context;

    /// <inheritdoc cref="PlayedGame"/>
    protected PlayedScreen(bool isGuided = false)
    {
        m_game = new PlayedGame(hasScreens: true, isGuided: isGuided);
        m_context = SynchronizationContext.Current;
        m_game.Play(1);
    }

    protected PlayedGame Game
    {
        get
        {
            // The test framework has put its own in place of the main loop's since the constructor ran.
            SynchronizationContext.SetSynchronizationContext(m_context);
            return m_game;
        }
    }

    protected static Sector Sector => Sector.Instance;

    protected static TolvinUIController Controls => TolvinUIController.Instance;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Room Place(int room) => Sector.Builder.Rooms[room];

    protected void Press(Component item)
    {
        Vector2 place = item.Object.Rect!.WorldBox.Centre;
        Feed(place, true);
        Feed(place, false);
    }

    protected void Feed(Vector2 place, bool isDown, double seconds = 1 / 64.0)
    {
        Pointer.Feed(new PointerInput(place, isDown));
        Game.RunFrame(seconds);
    }

    protected void Drag(Vector2 from, Vector2 way)
    {
        for (int step = 0; step <= 8; step++)
        {
            Feed(from + way * step / 8, true);
        }

        Feed(from + way, false);
    }

    /// <summary>Presses escape.</summary>
    protected void GoBack()
    {
        Keyboard.Feed(new KeyEvent(Key.Escape));
        Game.RunFrame();
    }
}
