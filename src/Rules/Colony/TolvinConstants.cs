namespace BrakmorTolvin.Rules;

/// <summary>The size of the complex.</summary>
public static class TolvinConstants
{
    /// <summary>Rooms in each environment.</summary>
    public const int NumRooms = 10;

    public const int NumEnvironments = 6;
}

/// <summary>The kind of a room; its number is the room's place in the environment. The names are those of the game data.</summary>
public enum TopicType
{
    Slots,
    Pachinko,
    Poker,
    Roulette,
    Keno,
    Baccarat,
    Holdem,
    BlackJack,
    Craps,
    SportsBook,
    Investor,

    /// <summary>Upgrades only: every kind of room.</summary>
    All,
}

/// <summary>What an upgrade or a room's level improves.</summary>
public enum UpgradeType
{
    None,
    Profit,
    Speed,

    /// <summary>The income that each investor brings.</summary>
    Investor,

    /// <summary>Extra units of a room.</summary>
    Game,
}

/// <summary>The currency of a price.</summary>
public enum CashType
{
    Money,
    Investor,
    Gold,
}

/// <summary>How far a room or an environment has come.</summary>
public enum Rarity
{
    Bronze,
    Silver,
    Gold,
    Platinum,

    /// <summary>The number of rarities.</summary>
    Count,
}

/// <summary>What a present pays.</summary>
public enum Prize
{
    Cash,
    Shares,
    Gold,
    Video,
    Event,
    None,
}
