namespace BrakmorTolvin.Rules;

/// <summary>Who an oddball is, where it lives and how it helps.</summary>
public sealed record RavozorData
{
    /// <summary>The key of its name.</summary>
    public required string Name { get; init; }

    /// <summary>The key of the line that describes it.</summary>
    public required string Description { get; init; }

    public TopicType Room { get; init; }

    /// <summary>From 0 to 5.</summary>
    public int Environment { get; init; }

    /// <summary>Names its looks.</summary>
    public required string ResourcesName { get; init; }

    /// <summary>Its chance in the machine in proportion to the others.</summary>
    public int GatchaProportion { get; init; }

    public RavozorPerk PerkData { get; init; }

    /// <summary>How seldom the machine gives it.</summary>
    public Rarity Rarity => GatchaProportion switch
    {
        >= 10 => Rarity.Bronze,
        >= 6 => Rarity.Silver,
        >= 4 => Rarity.Gold,
        _ => Rarity.Platinum,
    };

    /// <exception cref="FormatException">The row names no place in the complex, or no known kind of help.</exception>
    public static RavozorData Read(ValueMap row)
    {
        int environment = row.GetInt("Environment");
        TopicType room = row.GetEnum("Room", TopicType.Slots);
        if (environment is < 0 or >= TolvinConstants.NumEnvironments || (int)room >= TolvinConstants.NumRooms)
        {
            throw new FormatException($"\"{row.GetText("Resource")}\" lives nowhere.");
        }

        return new RavozorData
        {
            Name = row.GetText("Name"),
            Description = row.GetText("Description"),
            Room = room,
            Environment = environment,
            ResourcesName = row.GetText("Resource"),
            GatchaProportion = Math.Max(row.GetInt("GatchaProportion"), 0),
            PerkData = new(row.GetEnum("PerkType", RavozorPerkType.GlobalRoomPerkBoost), (float)row.GetDouble("PerkParameter")),
        };
    }
}

/// <summary>How an oddball helps, and how much.</summary>
/// <param name="Parameter">A fraction; for the drone a whole number.</param>
public readonly record struct RavozorPerk(RavozorPerkType Type, float Parameter)
{
    public int Percent => (int)MathF.Round(Parameter * 100);

    public int Whole => (int)MathF.Round(Parameter);
}

/// <summary>The ways in which oddballs help. Their numbers are part of the keys of the texts.</summary>
public enum RavozorPerkType
{
    /// <summary>Profit upgrades of this kind of room do more, in all environments.</summary>
    GlobalRoomPerkBoost,

    /// <summary>Presents in its environment hold more mutants.</summary>
    MutantDropIncrease,

    CoinDropIncrease,

    /// <summary>Presents in its environment hold gold more often.</summary>
    GoldChanceIncrease,

    /// <summary>Its own room pays more.</summary>
    BaseOutputIncrease,

    /// <summary>The video drone multiplies by more.</summary>
    IVIDroneMultiplier,
}
