namespace BrakmorTolvin.Game;

/// <summary>A kind of incident.</summary>
public sealed class IncidentData : DatabaseEntry
{
    /// <summary>It comes with an event and never by itself.</summary>
    public bool IsEventOnly { get; init; }

    /// <summary>What the player sees of it; without that it can't come.</summary>
    public IncidentsResource? ResourceObject { get; init; }
}

/// <summary>All kinds of incidents.</summary>
public sealed class IncidentDatabase(IReadOnlyList<IncidentData> list) : Database<IncidentData>(nameof(IncidentDatabase), list)
{
    /// <summary>The running event's kind with the event's chance, else any that needs no event.</summary>
    public override IncidentData? GetRandom()
    {
        EventData? active = EventModeManager.Instance.ActiveEvent;
        IncidentData? special = active?.IncidentData;
        return special is { ResourceObject: not null } && active!.IncidentSpawnChance > Random.Next(100)
            ? special
            : Pick(this.Where(entry => !entry.IsEventOnly && entry != special).ToArray());
    }
}
