
namespace BrakmorTolvin.Tests;

/// <summary>
/// Game data with numbers for mental arithmetic: room n (from 0) costs 4 x 10^n, and one unit pays 10 every 10 seconds. 10 units
/// are the first level. Incidents don't come by themselves.
/// </summary>
public static class PlainGameData
{
    public static string Text => JSON.Serialise(Tables());

    /// <summary>The data with a table changed.</summary>
    public static string With(string table, Action<List<object?>> change)
    {
        ValueMap document = Tables();
        var tables = (List<object?>)document["results"]!;
        change((List<object?>)tables.Cast<ValueMap>().Single(entry => (string)entry["name"]! == table)["pattern"]!);
        return JSON.Serialise(document);
    }

    public static string Without(string table)
    {
        ValueMap document = Tables();
        ((List<object?>)document["results"]!).RemoveAll(entry => (string)((ValueMap)entry!)["name"]! == table);
        return JSON.Serialise(document);
    }

    /// <summary>The data with one of the game's own tables.</summary>
    public static string WithPacked(string table)
    {
        ValueMap document = Tables();
        GameTable rows = PackedGameData.ReadFiles()[table];
        object?[] columns = [.. rows[0].Keys];
        ((List<object?>)document["results"]!).Add(Table(table, columns,
            [.. rows.Select(row => columns.Select(column => row.GetValueOrDefault((string)column!)).ToArray())]));
        return JSON.Serialise(document);
    }

    private static ValueMap Tables() => new()
    {
        ["results"] = new List<object?>
        {
            Table("Settings", ["Setting", "Value"], ["INITIAL_SHARE_BONUS", 2], ["WELCOME_BACK_VIDEO_COOLDOWN", 10800]),
            Table(
                "Casinos",
                ["ObjectId", "Cost"],
                [.. Enumerable.Range(1, 6).Select(static number => new object?[] { $"Location{number}", Math.Pow(1000, number - 1) })]),
            Table(
                "EnvironmentRarityMultipliers",
                ["Rarity", "TotalMultiplier", "DeltaMultiplier"],
                ["Bronze", 1, 1],
                ["Silver", 2, 2],
                ["Gold", 6, 3],
                ["Platinum", 24, 4]),
            Table(
                "Games",
                ["ObjectId", "StartingPrice", "StartingTime", "StartingValue", "Inflation", "Games", "UnlockSound", "locationId"],
                [.. Enumerable.Range(0, 60).Select(Room)]),
            Table(
                "GameLevels",
                ["Level", "Xp", "NextXp", "Bonus", "Type", "StarCount", "Image"],
                [0, 0, 10, 0, "None", 0, "progressbarbronze"],
                [1, 10, 25, 3, "Profit", 0, "progressbarsilver"],
                [2, 25, 50, 2, "Speed", 1, "progressbargold"],
                [3, 50, 0, 0, "None", 2, "progressbarplatinum"]),
            Table(
                "Upgrades",
                ["ObjectId", "Game", "Amount", "Description", "Type", "Cost", "CashType", "PiggybankGold"],
                ["Profit100", "Slots", 100, "+{0}%", "Profit", 100, "Money", 0],
                ["Faster", "Slots", 1, "", "Speed", 200, "Money", 0],
                ["FiveMore", "Slots", 5, "", "Game", 300, "Money", 0],
                ["AllProfit", "All", 50, "", "Profit", 1000, "Money", 1]),
            Table(
                "Investors",
                ["ObjectId", "Game", "Amount", "Type", "Cost", "CashType"],
                ["BetterInvestors", "All", 1, "Investor", 10, "Investor"],
                ["InvestorProfit", "All", 100, "Profit", 20, "Investor"]),
            Table(
                "IncidentsData",
                ["Key", "Value"],
                ["MinSpawnTime", 1000000],
                ["MaxSpawnTime", 1000000],
                ["MinHealth", 20],
                ["MaxHealth", 20],
                ["CoinProportion", 100],
                ["MutantProportion", 0],
                ["GoldProportion", 0]),
            Table("Fairie", ["Fairie", "Value"], ["CashPrizePercent", 100], ["SharePrizePercent", 0], ["GoldPrizePercent", 0],
                ["CashGranted", 2]),
            Table("CoinCloner", ["NumMultipliers", "Cost"], [3, 100], [0, 50], [10, 250]),
        },
    };

    private static object?[] Room(int index) =>
    [
        $"Game{index % 10 + 1}",
        4 * Math.Pow(10, index % 10),
        10,
        10,
        1.07,
        ((TopicType)(index % 10)).ToString(),
        "selection",
        $"Location{index / 10 + 1}",
    ];

    private static ValueMap Table(string name, object?[] columns, params object?[][] rows) => new()
    {
        ["name"] = name,
        ["pattern"] = new List<object?> { columns.ToList() }.Concat(rows.Select(static row => row.ToList())).ToList(),
    };
}
