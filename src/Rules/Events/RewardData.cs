namespace BrakmorTolvin.Rules;

/// <summary>A kind of reward that events give.</summary>
public sealed class RewardData : DatabaseEntry
{
    public enum Reward
    {
        None = 0,
        Gold = 1,
        Oddballs = 2,
        Token = 3,
    }

    public Reward RewardType { get; init; }

    /// <summary>The text that names the reward, with a place for how much it is.</summary>
    public required string LocalisationId { get; init; }
}

public sealed class RewardDatabase(IReadOnlyList<RewardData> list) : Database<RewardData>(nameof(RewardDatabase), list)
{
    /// <summary>The game's own.</summary>
    public static RewardDatabase Packed { get; } = new(
    [
        new() { ID = "Gold", RewardType = RewardData.Reward.Gold, LocalisationId = "Event_Reward_Gold" },
        new() { ID = "Oddballs", RewardType = RewardData.Reward.Oddballs, LocalisationId = "Event_Reward_Oddballs" },
        new() { ID = "Token", RewardType = RewardData.Reward.Token, LocalisationId = "Event_Reward_Token" },
    ]);
}
