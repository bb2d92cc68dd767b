namespace BrakmorTolvin.Rules;

/// <summary>A piece of the game's content that other content, saved progress and messages name by its id.</summary>
public abstract class DatabaseEntry
{
    /// <summary>Unique within its database.</summary>
    public required string ID { get; init; }
}
