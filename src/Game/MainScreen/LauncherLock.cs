namespace BrakmorTolvin.Game;

/// <summary>Hangs a padlock on a launcher whose screen isn't open yet. A tap makes it wobble, and a bubble says why.</summary>
public sealed class LauncherLock : Component
{
    public SceneObject Padlock { get; set; } = null!;

    protected override void OnStarted()
    {
        QVToggle toggle = Get<QVToggle>()!;
        toggle.Clicked += () =>
        {
            if (!toggle.Interactable)
            {
                Object.Refuse();
                Note.Instance.Show(Object, "Hud_Locked");
            }
        };
    }

    protected override void OnFrame()
    {
        bool isLocked = !Get<QVToggle>()!.Interactable;
        if (Padlock.Active != isLocked)
        {
            Padlock.Active = isLocked;
        }
    }
}
