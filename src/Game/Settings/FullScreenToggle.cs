namespace BrakmorTolvin.Game;

/// <summary>Makes the toggle on its object the switch between window and full screen, which a key can change as well.</summary>
public sealed class FullScreenToggle : Component
{
    protected override void OnCreated() => Get<Toggle>()!.Toggled += static _ => Screen.ToggleFullScreen();

    protected override void OnEnabled()
    {
        Screen.FullScreenChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Screen.FullScreenChanged -= Refresh;

    private void Refresh() => Get<Toggle>()!.SetQuietly(Screen.IsFullScreen);
}
