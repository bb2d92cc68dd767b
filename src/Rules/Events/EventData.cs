namespace BrakmorTolvin.Rules;

/// <summary>
/// What a timed event brings into the rooms and among the critters. Like all content it holds values only: the screen finds by the ids
/// what things look and sound like.
/// </summary>
public sealed class EventData : DatabaseEntry
{
    /// <summary>The currency that the event pays; without one its prizes are ordinary.</summary>
    public CurrencyData? CurrencyData { get; init; }

    /// <summary>The event's own kind of incident.</summary>
    public IncidentData? IncidentData { get; init; }

    /// <summary>Per cent of new incidents that are of the event's kind.</summary>
    public float IncidentSpawnChance { get; init; }

    /// <summary>What an incident of the event's kind pays: from the first number up to, but without, the second.</summary>
    public (int Least, int End) IncidentCurrencyRange { get; init; }

    /// <summary>The event's own critter.</summary>
    public PestData? PestData { get; init; }

    /// <summary>What the event's critters carry.</summary>
    public PestAttachData? PestAttachData { get; init; }

    /// <summary>Per cent of critters that are the event's.</summary>
    public float PestSpawnChance { get; init; }

    /// <summary>What a critter of the event pays, both numbers included.</summary>
    public (int Least, int Most) PestCurrencyRange { get; init; }

    /// <summary>The event's own music; without it the usual one plays.</summary>
    public MusicData? MusicData { get; init; }

    /// <summary>The event's own way for the world to end.</summary>
    public BrakmorData? BrakmorData { get; init; }

    /// <summary>Per cent of ends of the world that are the event's.</summary>
    public int BrakmorChance { get; init; }

    /// <summary>The event puts a pack of gold at the top of the store.</summary>
    public bool HasStoreOffer { get; init; }

    /// <summary>The event rewards with tokens.</summary>
    public bool HasToken { get; init; }
}
