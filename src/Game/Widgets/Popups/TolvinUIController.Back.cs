namespace BrakmorTolvin.Game;

// The way back, which ends with the question whether to leave the game.
public sealed partial class TolvinUIController
{
    /// <summary>Long enough to see that the game saves.</summary>
    private const float SecondsToLeave = .35f;

    /// <summary>Seen while the game saves and ends.</summary>
    public SceneObject? QuitSpinner { get; set; }

    /// <summary>Closes what is open, from the top; with nothing open it asks whether to quit.</summary>
    public void OnBackButtonPressed()
    {
        if (PressBackButton())
        {
            return;
        }

        foreach (PopupLauncher launcher in Buttons)
        {
            if (launcher.Button is { IsOn: true } toggle)
            {
                toggle.OnPointerClick();
                return;
            }
        }

        MessagePopup.ShowMessage("Dialog_Quit_Game_Message", "Dialog_Quit_Game_Title", true, onYes: OnQuitConfirmed);
    }

    /// <summary>The game controller saves once more when the program ends, as it does when the window is closed.</summary>
    public void OnQuitConfirmed()
    {
        BlockInput();
        TolvinGameController.Instance.SaveAction();
        QuitSpinner?.Active = true;
        Leave().Forget();
    }

    protected override void OnEnabled()
    {
        // A dialog may be open since before there was a game.
        Scenes.FindAll<BackButtonController>().FindAll(static button => button.IsActiveAndEnabled).ForEach(AddBackButton);
        Keyboard.AddBackHandler(GoBack);
    }

    protected override void OnDisabled() => Keyboard.RemoveBackHandler(GoBack);

    /// <summary>The last picture stays in the window until the game has ended.</summary>
    private static async Task Leave()
    {
        await Wait.RealSeconds(SecondsToLeave);
        MainLoop.RequestQuit();
    }

    private bool GoBack()
    {
        if (IsInputBlocked)
        {
            PressBackButton(PriorityOverShield);
        }
        else
        {
            OnBackButtonPressed();
        }

        return true;
    }
}
