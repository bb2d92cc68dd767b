namespace BrakmorTolvin.Rules;

/// <summary>A kind of incident. What the player sees and hears of it is found by its id.</summary>
public sealed class IncidentData : DatabaseEntry
{
    /// <summary>It comes with an event and never by itself.</summary>
    public bool IsEventOnly { get; init; }
}

/// <summary>All kinds of incidents.</summary>
public sealed class IncidentDatabase(IReadOnlyList<IncidentData> list) : Database<IncidentData>(nameof(IncidentDatabase), list)
{
    /// <summary>The game's own.</summary>
    public static IncidentDatabase Packed { get; } = new(
    [
        new() { ID = "Incident_Fire" },
        new() { ID = "Incident_Jungle" },
        new() { ID = "Incident_Spider" },
        new() { ID = "Incident_Slime" },
        new() { ID = "Incident_Ghosts" },
        new() { ID = "Incident_Frost" },
    ]);

    /// <summary>The running event's kind with the event's chance, else any that needs no event.</summary>
    public override IncidentData? GetRandom()
    {
        EventData? active = EventModeManager.Instance.ActiveEvent;
        IncidentData? special = active?.IncidentData;
        return special is not null && active!.IncidentSpawnChance > Random.Next(100)
            ? special
            : Pick(this.Where(entry => !entry.IsEventOnly && entry.ID != special?.ID).ToArray());
    }
}
