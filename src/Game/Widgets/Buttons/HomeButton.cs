namespace BrakmorTolvin.Game;

/// <summary>Closes every open screen and goes back to the top of the complex, from the space base down to it.</summary>
public sealed class HomeButton : Component
{
    /// <summary>The toggle of the drone's offer.</summary>
    public QVToggle? AdBoostIviButton { get; set; }

    public IReadOnlyList<PopupLauncher> Launchers { get; set; } = [];

    public SproingyScrollRect? scroll { get; set; }

    /// <summary>Leads from the space base to the first environment.</summary>
    public Action? LeaveSpaceBase { get; set; }

    public void OnHomePressed()
    {
        SwitchOff(AdBoostIviButton);
        foreach (PopupLauncher launcher in Launchers)
        {
            SwitchOff(launcher.Button);
        }

        if (TolvinGameController.Exists && TolvinGameController.Instance.MainState == GameMainState.SpaceBase)
        {
            LeaveSpaceBase?.Invoke();
        }
        else
        {
            scroll?.GlideTo(1);
        }
    }

    protected override void OnCreated() => Get<Button>()?.Clicked += OnHomePressed;

    private static void SwitchOff(QVToggle? toggle)
    {
        if (toggle is { IsOn: true })
        {
            toggle.OnPointerClick();
        }
    }
}
