namespace BrakmorTolvin.Game;

/// <summary>Hangs a padlock on a launcher whose screen isn't there. A tap makes it wobble, and a bubble says why.</summary>
public sealed class LauncherLock : Component
{
    public SceneObject Padlock { get; set; } = null!;

    protected override void OnStarted()
    {
        if (Get<PopupLauncher>()!.HasPopup)
        {
            Padlock.Active = false;
            return;
        }

        Get<QVToggle>()!.Clicked += () =>
        {
            Object.Refuse();
            Note.Instance.Show(Object, "Hud_Locked");
        };
    }
}
