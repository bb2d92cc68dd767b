namespace BrakmorTolvin.Game;

/// <summary>Does what the scene has written down for the beginning and the end of a state of the animator on its object.</summary>
public class AnimatorStateEvent : Component
{
    public string State { get; set; } = "";

    public IReadOnlyList<Action> OnEnter { get; set; } = [];

    public IReadOnlyList<Action> OnExit { get; set; } = [];

    protected override void OnCreated()
    {
        Get<Animator>()?.Entered.Add(State, () => Run(OnEnter));
        Get<Animator>()?.Exited.Add(State, () => Run(OnExit));
    }

    private static void Run(IReadOnlyList<Action> actions)
    {
        foreach (Action action in actions)
        {
            action();
        }
    }
}
