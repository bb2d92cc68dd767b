namespace BrakmorTolvin.Rules;

/// <summary>Hands each table of the game data to the manager that owns it.</summary>
public sealed class GameDataOwners
{
    /// <summary>The order in which the tables are handed out. The rooms' tables can't be done without.</summary>
    private static readonly (string Name, bool IsEssential)[] s_tables =
    [
        ("Settings", false),
        ("Fairie", false),
        ("Casinos", true),
        ("EnvironmentRarityMultipliers", false),
        ("Games", true),
        ("GameLevels", true),
        ("Upgrades", false),
        ("Investors", false),
        ("NewestShop", false),
        ("CoinCloner", false),
        ("Tutorial", false),
        ("FriendCapsule", false),
        ("PiggybankData", false),
        ("IncidentsData", false),
        ("RavozorData", false),
        ("RavozorSettings", false),
        ("FTO", false),
        ("Brakmordog", false),
    ];

    private readonly Dictionary<string, Action<GameTable>> m_owners = [];

    /// <summary>
    /// Names the owner of a table. It gets the table before the player's progress is restored; it takes all of it, or throws a
    /// <see cref="FormatException"/> and changes nothing.
    /// </summary>
    public void Register(string table, Action<GameTable> owner)
    {
        if (!s_tables.Any(known => known.Name == table))
        {
            throw new ArgumentException($"No game data has a table \"{table}\".");
        }

        m_owners.Add(table, owner);
    }

    /// <summary>Hands the tables out. In place of one that is bad, or missing and needed, the game's own comes.</summary>
    /// <exception cref="FormatException">A table that the game can't do without is bad in both.</exception>
    public void SetData(GameTables tables, Lazy<GameTables> packed)
    {
        foreach ((string name, bool isEssential) in s_tables)
        {
            if (!m_owners.TryGetValue(name, out Action<GameTable>? owner) || (!isEssential && !tables.ContainsKey(name)))
            {
                continue;
            }

            if (TryGive(owner, name, tables) || (packed.Value != tables && TryGive(owner, name, packed.Value)))
            {
                continue;
            }

            if (isEssential)
            {
                throw new FormatException($"The game data has no usable table \"{name}\".");
            }
        }
    }

    private static bool TryGive(Action<GameTable> owner, string name, GameTables tables)
    {
        try
        {
            owner(tables.GetValueOrDefault(name) ?? throw new FormatException("It is missing."));
            return true;
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.GAME_DATA, "Table \"{0}\" can't be used: {1}", name, exception.Message);
            return false;
        }
    }
}
