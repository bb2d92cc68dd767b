namespace BrakmorTolvin.Game;

/// <summary>What the kinds of incidents look and sound like, and what they do to the surroundings.</summary>
/// <param name="resources">By the id of the kind.</param>
public sealed class IncidentsResourceLibrary(IReadOnlyDictionary<string, IncidentsResource> resources)
{
    /// <summary>Makes the traces that incidents leave on what has grown over a room, for each environment.</summary>
    public IReadOnlyList<Func<SceneObject, SceneObject>> EnvironmentOverlay { get; init; } = [];

    /// <summary>For an unknown id, such as one of a later version's profile, any kind serves.</summary>
    public IncidentsResource GetResource(string incidentId) => resources.GetValueOrDefault(incidentId) ?? resources.Values.First();

    public Func<SceneObject, SceneObject>? GetEnvironmentOverlay(int environment) =>
        environment >= 0 && environment < EnvironmentOverlay.Count ? EnvironmentOverlay[environment] : null;
}
