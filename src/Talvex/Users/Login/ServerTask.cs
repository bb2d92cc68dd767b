namespace BrakmorTolvin.Talvex;

/// <summary>A step of a flow such as a login. Its outcome decides which one follows.</summary>
public abstract class ServerTask
{
    /// <summary>How far the step is.</summary>
    public enum State
    {
        Inactive = 0,
        Active = 1,
        Success = 2,
        Failure = 3,
    }

    public State CurrentState { get; protected set; }

    public ServerTask? OnSuccess { get; set; }

    public ServerTask? OnFailure { get; set; }

    public virtual void Start(ServerTaskMachine machine) => CurrentState = State.Active;

    public virtual void Update(ServerTaskMachine machine) { }

    /// <summary>Here a step leaves in the machine what later ones need.</summary>
    public virtual void Finish(ServerTaskMachine machine) => CurrentState = State.Inactive;

    /// <summary>Works on while frames go by. A step that breaks down has failed: a flow always ends.</summary>
    protected async Task Run(Func<Task<bool>> work)
    {
        CurrentState = State.Active;
        try
        {
            CurrentState = await work() ? State.Success : State.Failure;
        }
        catch (Exception exception)
        {
            Log.Warning(LogID.TALVEX, "{0} broke down: {1}", GetType().Name, exception.Message);
            CurrentState = State.Failure;
        }
    }
}
