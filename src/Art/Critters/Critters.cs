namespace BrakmorTolvin.Art;

/// <summary>The ordinary thieves, and the visitors who come for more.</summary>
public static class Critters
{
    public static IReadOnlyList<Critter> All { get; } = [new Rat(), new Vulture(), new Cockroach()];

    public static IReadOnlyList<Critter> Visitors { get; } = [new Mimic(), new SackGnome()];
}
