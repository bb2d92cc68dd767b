using System.Collections.Frozen;

namespace BrakmorTolvin.Rules;

/// <summary>A present that can come any number of times.</summary>
/// <param name="Name">Names its figure, and the kind for those who count.</param>
/// <param name="Visitor">Makes it a special visitor.</param>
public sealed record PresentTemplate(string Name, VisitorData? Visitor = null)
{
    /// <summary>
    /// What it wears in which environment while no event dresses it, named like an event's attachment. The game's own critters have none.
    /// </summary>
    public IReadOnlyDictionary<int, string> EnvironmentVisuals { get; init; } = FrozenDictionary<int, string>.Empty;

    /// <summary>It dresses for any environment, wherever it walks. Only for the last one does it have to be there.</summary>
    public bool SpawnEnvironmentVisualsAnywhere { get; init; }

    public string? PickVisual(int sector) => EnvironmentVisuals.GetValueOrDefault(
        SpawnEnvironmentVisualsAnywhere ? RandomSource.Shared.Next(TolvinConstants.NumEnvironments - 1) : sector);
}

/// <summary>A kind of critter, in one or more looks.</summary>
public sealed class PestData : DatabaseEntry
{
    public IReadOnlyList<PresentTemplate> Variations { get; init; } = [];
}

/// <summary>All kinds of critters.</summary>
public sealed class PestDatabase(IReadOnlyList<PestData> list, IReadOnlyList<PestData> defaultSet)
    : Database<PestData>(nameof(PestDatabase), list)
{
    /// <summary>Carries what an event hangs on it.</summary>
    public const string Carrier = "Pest_Rat";

    /// <summary>The game's own.</summary>
    public static PestDatabase Packed { get; } = CreatePacked();

    /// <summary>One of those that need no event.</summary>
    public PestData? GetRandomFromDefaultSet() => Pick(defaultSet);

    private static PestDatabase CreatePacked()
    {
        PestData[] pests =
        [
            new() { ID = Carrier, Variations = [new("char_present_rat")] },
            new() { ID = "Pest_Vulture", Variations = [new("char_present_vulture")] },
            new() { ID = "Pest_Cockroach", Variations = [new("char_present_cockroach")] },
        ];
        return new PestDatabase(pests, pests);
    }
}
