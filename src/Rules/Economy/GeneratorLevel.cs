namespace BrakmorTolvin.Rules;

/// <summary>A step that a room reaches with enough units. Every step halves its cycle, and may bring a bonus and a new rarity.</summary>
public sealed class GeneratorLevel
{
    /// <summary>Counted from 0, the level of an empty room.</summary>
    public int Level { get; init; }

    /// <summary>The units at which the level is reached.</summary>
    public int XP { get; init; }

    /// <summary>The units at which the next level is reached; 0 on the last one.</summary>
    public int NextXP { get; init; }

    /// <summary>Counts from 2 on.</summary>
    public int Bonus { get; init; }

    /// <summary>
    /// <see cref="UpgradeType.Profit"/> multiplies the payout by the bonus, <see cref="UpgradeType.Speed"/> halves the cycle once more.
    /// </summary>
    public UpgradeType Type { get; init; }

    public int StarCount { get; init; }

    public Rarity Rarity { get; init; }

    /// <summary>What reaching the level multiplies the room's income by.</summary>
    public int IncomeFactor => Bonus > 1 && Type is UpgradeType.Profit ? 2 * Bonus : Bonus > 1 && Type is UpgradeType.Speed ? 4 : 2;

    public bool MaxLevel => NextXP == 0;

    /// <exception cref="FormatException">The rows are no levels from 0 on without a gap.</exception>
    public static GeneratorLevel[] ReadAll(GameTable table)
    {
        GeneratorLevel[] levels = [.. table.Select(Read).OrderBy(static level => level.Level)];
        bool isWhole = levels.Length > 0 && levels[0].XP <= 0 && levels[^1].MaxLevel
            && levels.Index().All(entry => entry.Item.Level == entry.Index)
            && levels.Zip(levels.Skip(1)).All(static pair => pair.Second.XP > pair.First.XP && pair.First.NextXP == pair.Second.XP);
        return isWhole ? levels : throw new FormatException("The levels have a gap.");
    }

    private static GeneratorLevel Read(ValueMap row) => new()
    {
        Level = row.GetInt("Level", -1),
        XP = row.GetInt("Xp"),
        NextXP = row.GetInt("NextXp"),
        Bonus = row.GetInt("Bonus"),
        Type = row.GetEnum<UpgradeType>("Type"),
        StarCount = row.GetInt("StarCount"),
        Rarity = row.GetText("Image") switch
        {
            "progressbarsilver" => Rarity.Silver,
            "progressbargold" => Rarity.Gold,
            "progressbarplatinum" => Rarity.Platinum,
            _ => Rarity.Bronze,
        },
    };
}
