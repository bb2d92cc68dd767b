namespace BrakmorTolvin.Game;

/// <summary>
/// The screen around the game. Here is what all popups and timed sequences share: the input shield, the way back and the main screen.
/// </summary>
[ExecutionOrder(-90)]
public sealed partial class TolvinUIController : SingletonInstance<TolvinUIController>
{
    private int m_freezes;

    /// <summary>Lies over everything but what may be pressed at any time.</summary>
    public InputShield? InputShield { get; set; }

    /// <summary>Moves the main screen out of the way.</summary>
    public MainScreenAnimation? MainScreenAnimation { get; set; }

    /// <summary>The part of the game that stands still under an open popup: drawing it is most of the work of a frame.</summary>
    public FrozenView? GameView { get; set; }

    public bool IsInputBlocked => InputShield is { IsUp: true };

    /// <summary>Keeps the player's taps from the game until they are unblocked as many times.</summary>
    public void BlockInput() => InputShield?.Block();

    public void UnblockInput() => InputShield?.Unblock();

    internal void FreezeGame()
    {
        m_freezes++;
        GameView?.IsFrozen = true;
    }

    internal void ThawGame()
    {
        m_freezes--;
        GameView?.IsFrozen = m_freezes > 0;
    }
}
