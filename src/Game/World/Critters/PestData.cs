namespace BrakmorTolvin.Game;

/// <summary>A present that can be made any number of times.</summary>
/// <param name="Name">Names the object, and the kind for those who count.</param>
/// <param name="Create">Makes one below an object, asleep.</param>
public sealed record PresentTemplate(string Name, Func<SceneObject, FairiePresent> Create);

/// <summary>A kind of critter, in one or more looks.</summary>
public sealed class PestData : DatabaseEntry
{
    public IReadOnlyList<PresentTemplate> Variations { get; init; } = [];
}

/// <summary>All kinds of critters.</summary>
public sealed class PestDatabase(IReadOnlyList<PestData> list, IReadOnlyList<PestData> defaultSet) : Database<PestData>(nameof(PestDatabase), list)
{
    /// <summary>Carries what an event hangs on it.</summary>
    public const string Carrier = "Pest_Rat";

    /// <summary>One of those that need no event.</summary>
    public PestData? GetRandomFromDefaultSet() => Pick(defaultSet);
}
