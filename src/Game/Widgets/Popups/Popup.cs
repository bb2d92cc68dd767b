namespace BrakmorTolvin.Game;

/// <summary>
/// A dialog or screen that opens and closes with an animation. It is switched off while closed; the input shield is up while it
/// moves. A call during a movement ends that movement first, so that none is left over.
/// </summary>
public sealed partial class Popup : Component
{
    private bool m_isOpen;

    public event Action? OnEnterAnimationStart;

    public event Action? OnEnterAnimationEnd;

    public event Action? OnExitAnimationStart;

    public event Action? OnExitAnimationEnd;

    public event Action? OnReopenAnimationStart;

    public event Action? OnReopenAnimationEnd;

    /// <summary>Plays states that are named below, when there is one. Each must lead on to another state.</summary>
    public Animator? Animator { get; set; }

    /// <summary>Otherwise plays clips of these names.</summary>
    public ClipPlayer? Animation { get; set; }

    /// <summary>Empty for a popup that is simply there.</summary>
    public string OnEnterAnimation { get; set; } = "";

    public string OnExitAnimation { get; set; } = "";

    public string OnReopenAnimation { get; set; } = "";

    /// <summary>The popup fills the screen, so the main screen makes way.</summary>
    public bool HideMainScreen { get; set; } = true;

    /// <summary>The popup is a place of its own, with all numbers that belong there: it covers the player's money as well.</summary>
    public bool FillsWindow { get; set; }

    /// <summary>The game behind the popup is to be watched, or even touched, and goes on.</summary>
    public bool LeavesGameAlive { get; set; }

    /// <summary>Swipes turn the popup's own pages, while nothing else is open.</summary>
    public bool HasPages { get; set; }

    /// <summary>On its way out.</summary>
    public bool Closing => m_movement == Movement.Exit;

    /// <summary>Open, and not on its way out.</summary>
    public bool IsOpen => m_isOpen && !Closing;

    /// <summary>Opens the popup in front of all others, or shows it anew when it is open already.</summary>
    public void OpenPopup()
    {
        SwipeController.GlobalSwipeEnabled = false;
        if (Closing)
        {
            End();
            TakeScreen();
        }
        else
        {
            Complete();
        }

        if (m_isOpen)
        {
            Begin(Movement.Reopen, OnReopenAnimationStart, OnReopenAnimation);
            return;
        }

        m_isOpen = true;
        Object.Active = true;
        TakeScreen();
        Object.SiblingIndex = int.MaxValue;
        PaintAhead();
        Begin(Movement.Enter, OnEnterAnimationStart, OnEnterAnimation);
    }

    public void ClosePopup()
    {
        // What hears of the end of a movement may close the popup itself.
        if (!Closing)
        {
            Complete();
        }

        if (IsOpen)
        {
            GiveScreenBack();
            Begin(Movement.Exit, OnExitAnimationStart, OnExitAnimation);
        }

        AllowSwipes();
    }

    protected override void OnCreated()
    {
        if (PopupManager.Exists)
        {
            PopupManager.Instance.Popups.Add(this);
        }

        ListenFor(OnEnterAnimation, Movement.Enter);
        ListenFor(OnReopenAnimation, Movement.Reopen);
        ListenFor(OnExitAnimation, Movement.Exit);
    }

    /// <summary>Scenes leave their popups on, so that everything in them wakes.</summary>
    protected override void OnStarted()
    {
        if (!m_isOpen)
        {
            Object.Active = false;
        }
    }

    /// <summary>A popup that others switch off is closed, whatever it was doing.</summary>
    protected override void OnDisabled()
    {
        if (m_isOpen)
        {
            Complete();
            GiveScreenBack();
            m_isOpen = false;
            Object.Active = false;
            AllowSwipes();
        }
    }

    protected override void OnDestroyed()
    {
        if (PopupManager.Exists)
        {
            PopupManager.Instance.Popups.Remove(this);
        }
    }
}
