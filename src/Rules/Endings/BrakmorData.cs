namespace BrakmorTolvin.Rules;

/// <summary>One way for the world to end, and when it may come. Its film is found by its id.</summary>
public sealed class BrakmorData : DatabaseEntry
{
    /// <summary>Only a timed event brings it.</summary>
    public bool IsEventOnly { get; init; }

    /// <summary>So many worlds have to end first.</summary>
    public int MinNumResetsRequired { get; init; }
}
