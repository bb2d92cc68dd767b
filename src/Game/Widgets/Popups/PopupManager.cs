namespace BrakmorTolvin.Game;

/// <summary>Finds the popups of the scene by the names of their objects.</summary>
[ExecutionOrder(-90)]
public sealed class PopupManager : SingletonInstance<PopupManager>
{
    /// <summary>The popup of a launcher is closing, whoever closed it: a moment for offers.</summary>
    public event Action? ScreenClosed;

    public List<Popup?> Popups { get; init; } = [];

    public bool IsAnyOpen => Popups.Exists(static popup => popup is { IsOpen: true });

    /// <summary>A window or screen is open, and not only somebody speaking about the game.</summary>
    public bool IsGameCovered => Popups.Exists(static popup => popup is { IsOpen: true, LeavesGameAlive: false });

    /// <summary>There is something to turn by a swipe: the game's places, or the pages of what is open.</summary>
    public bool AllowsSwipes => !Popups.Exists(static popup => popup is { IsOpen: true, HasPages: false });

    /// <summary>Nothing of the main screen is in sight.</summary>
    public bool IsWindowFilled => Popups.Exists(static popup => popup is { FillsWindow: true, Object.Active: true });

    /// <summary>The first popup of a name.</summary>
    public Popup? Get(string name)
    {
        for (int index = 0; index < Popups.Count; index++)
        {
            if (!Popups[index].IsAlive())
            {
                Log.Error(0, "Missing pop at index " + index);
            }
            else if (Popups[index]!.Object.Name == name)
            {
                return Popups[index];
            }
        }

        return null;
    }

    internal void RaiseScreenClosed() => ScreenClosed?.Invoke();
}
