/*
 * Creates the six incidents once and shares the same instances, in this order, through a read-only
 * list.
 */
namespace BrakmorTolvin.Art;

/// <summary>All incidents.</summary>
public static class Incidents
{
    public static IReadOnlyList<IncidentArt> All { get; } =
    [
        new FireIncident(),
        new JungleIncident(),
        new SpiderIncident(),
        new SlimeIncident(),
        new GhostIncident(),
        new FrostIncident(),
    ];
}
