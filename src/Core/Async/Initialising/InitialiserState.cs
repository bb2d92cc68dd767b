namespace BrakmorTolvin.Core;

/// <summary>How far the start of one member has come.</summary>
public enum InitState
{
    Uninitialised = 0,
    Initialising = 1,
    Initialised = 2,
}

/// <summary>How far a member of an initialiser is, what it waits for and who waits for it.</summary>
/// <param name="Name">The id of a callback or the class of a singleton.</param>
/// <param name="Singleton">Null for a callback.</param>
/// <param name="Dependencies">The classes of the singletons that have to start first.</param>
internal sealed record InitialiserState(
    string Name,
    object? Singleton,
    Type[] Dependencies,
    IReadOnlyList<string> DependentOnCallbacks,
    Func<Task<bool>> Initialise)
{
    public InitState InitState { get; set; }

    public List<InitialiserState> DependentStates { get; } = [];
}
