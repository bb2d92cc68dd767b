namespace BrakmorTolvin.Game;

/// <summary>Keeps the player from the screen's own controls while a state of its animation lasts.</summary>
public sealed class BrakmorScreenBehaviour : Component
{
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

    private void OnStateEnter()
    {
        if (DisableInputOnEnter)
        {
            Get<BrakmorScreenController>()?.InputShield.Interactable = false;
        }
    }

    private void OnStateExit()
    {
        if (EnableInputOnExit)
        {
            Get<BrakmorScreenController>()?.InputShield.Interactable = true;
        }
    }
}
