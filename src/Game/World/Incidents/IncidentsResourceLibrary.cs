namespace BrakmorTolvin.Game;

/// <summary>The kinds of incidents, and what they do to the surroundings.</summary>
public sealed class IncidentsResourceLibrary
{
    public IncidentDatabase Database { get; init; } = new([]);

    /// <summary>Makes the traces that incidents leave on an environment's surface; for some environments there is none.</summary>
    public IReadOnlyList<Func<SceneObject, SceneObject>?> EnvironmentOverlay { get; init; } = [];

    /// <summary>For an unknown id, such as one of a later version's profile, any kind serves.</summary>
    public IncidentData? GetIncidentData(string incidentId)
    {
        Database.TryGetValue(incidentId, out IncidentData? data, allowFallback: true);
        return data;
    }

    public IncidentData? GetRandomIncidentData() => Database.GetRandom();

    public Func<SceneObject, SceneObject>? GetEnvironmentOverlay(int environment) =>
        environment >= 0 && environment < EnvironmentOverlay.Count ? EnvironmentOverlay[environment] : null;
}
