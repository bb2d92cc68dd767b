namespace BrakmorTolvin.Game;

/// <summary>
/// Keeps the player from the screen's own controls while a state of its animation lasts, and then until the player has stopped clicking:
/// what comes next may be the end of the world.
/// </summary>
public sealed class BrakmorScreenBehaviour : Component
{
    private const double SecondsWithoutPress = .5;

    private double m_lastPress;

    private bool m_isEnabling;

    public IReadOnlyList<string> States { get; set; } = [];

    public bool DisableInputOnEnter { get; set; } = true;

    public bool EnableInputOnExit { get; set; } = true;

    protected override void OnCreated()
    {
        foreach (string state in States)
        {
            Get<Animator>()!.Entered.Add(state, OnStateEnter);
            Get<Animator>()!.Exited.Add(state, OnStateExit);
        }
    }

    protected override void OnFrame()
    {
        if (Pointer.IsDown || Pointer.WasPressed || Pointer.WasReleased)
        {
            m_lastPress = Time.UnscaledNow;
        }

        // A newcomer has nothing to lose.
        if (m_isEnabling && Get<BrakmorScreenController>() is { } screen
            && (screen.NUFEvent || Time.UnscaledNow - m_lastPress >= SecondsWithoutPress))
        {
            m_isEnabling = false;
            screen.InputShield.Interactable = true;
        }
    }

    private void OnStateEnter()
    {
        if (DisableInputOnEnter)
        {
            m_isEnabling = false;
            Get<BrakmorScreenController>()?.InputShield.Interactable = false;
        }
    }

    private void OnStateExit() => m_isEnabling |= EnableInputOnExit;
}
