namespace BrakmorTolvin.Art;

/// <summary>The worlds in the order in which the player reaches them.</summary>
public static class Worlds
{
    public static IReadOnlyList<Scenery> All { get; } = [new Burrow(), new Reef(), new Frost(), new Canopy(), new Forge(), new Stratos()];
}
