namespace BrakmorTolvin.Game;

/// <summary>Gives the input back, which the end of the world has blocked, when a state of the animation begins or ends.</summary>
public sealed class BrakmorSequenceBehaviour : Component
{
    public IReadOnlyList<string> States { get; set; } = [];

    public bool UnblockInputOnEnter { get; set; }

    public bool UnblockInputOnExit { get; set; }

    protected override void OnCreated()
    {
        foreach (string state in States)
        {
            Get<Animator>()!.Entered.Add(state, () => Unblock(UnblockInputOnEnter));
            Get<Animator>()!.Exited.Add(state, () => Unblock(UnblockInputOnExit));
        }
    }

    private void Unblock(bool isWanted)
    {
        if (isWanted)
        {
            Get<BrakmorScreenController>()?.UnblockInput();
        }
    }
}
