namespace BrakmorTolvin.Rules;

/// <summary>The names under which achievements are kept.</summary>
public static class AchievementIds
{
    public const string FirstBrakmor = "first_brakmor";

    /// <summary>Ends of the world, and the achievement for each number.</summary>
    public static (int Resets, string Id)[] OfResets { get; } = [(10, "brakmor_10"), (20, "brakmor_20"), (30, "brakmor_30")];

    /// <summary>Lifetime earnings, and the achievement for each amount.</summary>
    public static (double Earnings, string Id)[] OfEarnings { get; } =
        [(1e24, "profit_septillion"), (1e57, "profit_octodecillion"), (1e90, "profit_novemvigintillion"),
            (1e111, "profit_sextrigintillion")];

    public static (int Pests, string Id)[] OfPests { get; } = [(200, "pests_200"), (2000, "pests_2000"), (10000, "pests_10000")];

    /// <summary>Incidents that the player has ended, and the achievement for each number.</summary>
    public static (int Incidents, string Id)[] OfIncidents { get; } =
        [
            (IncidentsManager.INCIDENTS10, "incidents_10"),
            (IncidentsManager.INCIDENTS100, "incidents_100"),
            (IncidentsManager.INCIDENTS1000, "incidents_1000"),
        ];

    public static (int Spins, string Id)[] OfSpins { get; } = [(10, "wheel_spins_10"), (100, "wheel_spins_100")];

    /// <summary>Spins that have won three times the income.</summary>
    public static (int Spins, string Id)[] OfTriples { get; } = [(10, "wheel_triples_10")];

    /// <summary>Spins that have won four times the income.</summary>
    public static (int Spins, string Id)[] OfQuadruples { get; } = [(10, "wheel_quadruples_10")];

    /// <summary>Different oddballs that the player has met, and the achievement for each number.</summary>
    public static (int Oddballs, string Id)[] OfOddballs { get; } =
        [.. Enumerable.Range(1, 6).Select(static tens => (tens * 10, $"oddballs_{tens * 10}"))];

    /// <summary>All rooms of an environment have come so far.</summary>
    public static string OfRooms(Rarity rarity) => $"rooms_{rarity.ToString().ToLowerInvariant()}";

    public static string OfEnvironment(int index) => $"environment_{index + 1}";
}
