namespace BrakmorTolvin.Game;

/// <summary>Opens and closes one popup by its name. Its toggle shows whether that popup is open.</summary>
public class PopupLauncher : Component
{
    public string PopupName { get; set; } = "";

    public QVToggle? Button { get; set; }

    /// <summary>Popups that go together with this one.</summary>
    public IReadOnlyList<string> OtherPopsToClose { get; set; } = [];

    public Popup? GetPopup() => PopupManager.Instance.Get(PopupName);

    public Popup? OpenPopup()
    {
        Popup? popup = GetPopup();
        if (popup is not null)
        {
            Open(popup);
        }

        return popup;
    }

    public void OpenPopupNoReturn() => OpenPopup();

    public void TogglePopup() => ShowPopup(GetPopup() is not { IsOpen: true });

    public void ShowPopup(bool show)
    {
        if (GetPopup() is not { } popup)
        {
            return;
        }

        if (show)
        {
            Open(popup);
        }
        else
        {
            Close(popup);
        }
    }

    public void CloseOtherPops()
    {
        foreach (string name in OtherPopsToClose)
        {
            PopupManager.Instance.Get(name)?.ClosePopup();
        }
    }

    protected virtual void Open(Popup popup) => popup.OpenPopup();

    protected virtual void Close(Popup popup) => popup.ClosePopup();

    /// <summary>Most popups are closed by a button of their own, and what goes with that happens all the same.</summary>
    protected override void OnStarted()
    {
        if (GetPopup() is not { } popup)
        {
            return;
        }

        popup.OnExitAnimationStart += () =>
        {
            CloseOtherPops();
            PopupManager.Instance.RaiseScreenClosed();
        };
        if (Button is { } button)
        {
            popup.OnEnterAnimationStart += () => button.SetIsOnStateSilently(true);
            popup.OnExitAnimationStart += () => button.SetIsOnStateSilently(false);
            if (Get<GameStateTrigger>() is { } trigger)
            {
                popup.OnEnterAnimationStart += () => trigger.ToggleState(true);
                popup.OnExitAnimationStart += () => trigger.ToggleState(false);
            }
        }
    }
}
