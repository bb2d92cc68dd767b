namespace BrakmorTolvin.Game;

/// <summary>Hangs a padlock on a launcher whose screen isn't open yet. A tap makes it wobble, and a bubble says why.</summary>
public sealed class LauncherLock : Component
{
    private QVToggle m_toggle = null!;

    public SceneObject Padlock { get; set; } = null!;

    public void Explain()
    {
        Object.Refuse();
        Note.Instance.Show(Object, "Hud_Locked");
    }

    protected override void OnStarted()
    {
        m_toggle = Get<QVToggle>()!;
        m_toggle.Clicked += () =>
        {
            if (!m_toggle.Interactable)
            {
                Explain();
            }
        };
    }

    protected override void OnFrame()
    {
        bool isLocked = !m_toggle.Interactable;
        if (Padlock.Active != isLocked)
        {
            Padlock.Active = isLocked;
        }
    }
}
