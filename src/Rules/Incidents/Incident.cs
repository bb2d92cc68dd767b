using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>Something has taken over a room, which earns nothing until the player has tapped it away.</summary>
public sealed class Incident(int environment, int room, string incidentId, int health)
{
    /// <summary>A saved incident lasts for at least so many taps.</summary>
    private const int LeastSavedHealth = 16;

    public enum State
    {
        Created,

        /// <summary>The player has seen it.</summary>
        Started,

        /// <summary>The prize was paid, and the end is being shown.</summary>
        Ended,
    }

    public State CurrentState { get; private set; }

    /// <summary>From 0 to 5.</summary>
    public int Environment { get; } = environment;

    /// <summary>From 0 to 9.</summary>
    public int Room { get; } = room;

    /// <summary>Names its kind. A later version's profile may name one that this version doesn't know.</summary>
    public string IncidentId { get; } = incidentId;

    /// <summary>Taps that it takes in all.</summary>
    public int MaxHealth { get; } = health;

    /// <summary>Taps that it still takes.</summary>
    public int Health { get; private set; } = health;

    public CurrencyGenerator CurrencyGenerator => CurrencyGeneratorManager.Instance.GetGenerator(Environment, Room);

    public void StartIncident()
    {
        if (CurrentState == State.Created)
        {
            CurrentState = State.Started;
        }
    }

    /// <summary>Counts a tap. The last one pays the prize, and all of it is saved at once.</summary>
    public void OnIncidentTapped()
    {
        if (CurrentState != State.Started)
        {
            return;
        }

        Health--;
        if (Health <= 0)
        {
            IncidentsManager.Instance.EndIncident(this);
        }

        TolvinGameController.Instance.SaveAction();
    }

    public ValueMap ToDictionary() => new()
    {
        ["Environment"] = Environment,
        ["Room"] = Room,
        ["ResourceName"] = IncidentId,
        ["Health"] = Health,
        ["MaxHealth"] = MaxHealth,
    };

    /// <summary>None when a value is missing, or the room isn't owned any more.</summary>
    public static Incident? FromDictionary(object? saved)
    {
        if (saved is not ValueMap map || !TryRead(map, "Environment", out int environment) || !TryRead(map, "Room", out int room)
            || !map.ContainsKey("Health") || !map.ContainsKey("MaxHealth") || !map.ContainsKey("ResourceName")
            || room is < 0 or >= TolvinConstants.NumRooms
            || CurrencyGeneratorManager.Instance.GetGeneratorList(environment) is not { IsPurchased: true } list
                || !list.GetGenerator(room).IsPurchased)
        {
            return null;
        }

        TryRead(map, "MaxHealth", out int maxHealth);
        TryRead(map, "Health", out int health);
        maxHealth = Math.Max(maxHealth, LeastSavedHealth);
        return new Incident(environment, room, map.GetText("ResourceName"), maxHealth) { Health = Math.Clamp(health, 1, maxHealth) };
    }

    /// <summary>From here on nobody can end it a second time.</summary>
    internal void MarkEnded() => CurrentState = State.Ended;

    private static bool TryRead(ValueMap map, string key, out int value) =>
        int.TryParse(map.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
