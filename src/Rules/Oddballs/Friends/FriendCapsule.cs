namespace BrakmorTolvin.Rules;

/// <summary>A tank on the space base. A friend's one fills up until a certain hour of the day.</summary>
public sealed class FriendCapsule
{
    public const long Nobody = -1;

    /// <summary>The friend's number at the game's service.</summary>
    public long TalvexID { get; internal set; } = Nobody;

    /// <summary>When the tank is full, in universal time.</summary>
    public DateTime NextRecharge { get; internal set; }

    /// <summary>From 0 to 1.</summary>
    public float PercentageFilled { get; internal set; }

    public CapsuleStatus State { get; internal set; }

    public bool IsTaken => TalvexID != Nobody;
}

/// <summary>What can be seen of a friend's tank.</summary>
public enum CapsuleStatus
{
    Empty,
    Filling,
    Full,
}
