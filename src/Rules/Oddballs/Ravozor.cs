namespace BrakmorTolvin.Rules;

/// <summary>An oddball and how often the player has met it. Its number is its place in the game data, by which it is saved.</summary>
public sealed class Ravozor(int id)
{
    public int RavozorID { get; } = id;

    /// <summary>Who it is; none when this version of the game has no such character.</summary>
    public RavozorData? Data { get; internal set; }

    public int NumOwned { get; internal set; }

    public bool IsUnlocked => NumOwned > 0;

    public bool IsValid => Data is not null;

    /// <summary>Names it in the saved profile.</summary>
    public string Key { get; } = $"Ravozor{id}";
}
