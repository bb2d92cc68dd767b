/*
 * Turns the maps in the backend's answers into rewards and back, and sends the calls that create
 * and claim them. ClaimReward posts a guid, hands the answer's data to Reward.CreateFromDataTree
 * and returns the result with the response's status. That factory reads the rank fields itself and
 * leaves each entry of the item list to Item.CreateFromDataTree. RewardService must be started
 * before its calls, because Start supplies the request manager.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Something that the backend gives a player: by its id, or for a rank on a leaderboard.</summary>
public sealed class Reward
{
    private readonly List<Item> m_items = [];

    public IReadOnlyList<Item> Items => m_items;

    public int? MinRank { get; private set; }

    public int? MaxRank { get; private set; }

    public int? Partition { get; private set; }

    public string? GUID { get; private set; }

    public static Reward? CreateFromDataTree(ValueMap? dataTree)
    {
        if (dataTree is null)
        {
            return null;
        }

        var reward = new Reward
        {
            MinRank = Helpers.TryGetTypedValue(dataTree, "lb_min_rank", out int minimum) ? minimum : null,
            MaxRank = Helpers.TryGetTypedValue(dataTree, "lb_max_rank", out int maximum) ? maximum : null,
            Partition = Helpers.TryGetTypedValue(dataTree, "lb_partition", out int partition) ? partition : null,
            GUID = dataTree.GetValueOrDefault("guid") as string,
        };
        // A missing "items" field, or one that is no list, counts as an empty list. Entries that
        // are no maps are passed over, so two maps and a null give two items.
        foreach (ValueMap item in (dataTree.GetValueOrDefault("items") as List<object?> ?? []).OfType<ValueMap>())
        {
            reward.AddItem(item);
        }

        return reward;
    }

    public void AddItem(ValueMap dataTree) => m_items.Add(Item.CreateFromDataTree(dataTree));

    /// <summary>
    /// Leaves out the guid and each rank or partition that is null, but writes "items" even when
    /// empty. With only MinRank set to 1, the tree holds "lb_min_rank" and "items".
    /// </summary>
    public ValueMap ToDataTree()
    {
        ValueMap tree = [];
        foreach ((string key, int? value) in ((string, int?)[])
            [("lb_min_rank", MinRank), ("lb_max_rank", MaxRank), ("lb_partition", Partition)])
        {
            if (value is not null)
            {
                tree[key] = value;
            }
        }

        tree["items"] = m_items.ConvertAll<object?>(static item => item.ToDataTree());
        return tree;
    }

    /// <summary>One thing of a reward. The game knows what its type means.</summary>
    public sealed record Item(long Type, long Quantity, string? Data)
    {
        public static Item CreateFromDataTree(ValueMap dataTree)
        {
            // A missing or non-numeric field leaves 0 in its variable, so an incomplete item is
            // kept with zeros and doesn't fail the whole reward.
            Helpers.TryGetTypedValue(dataTree, "type", out long type);
            Helpers.TryGetTypedValue(dataTree, "amount", out long amount);
            return new Item(type, amount, dataTree.GetValueOrDefault("data") as string);
        }

        public ValueMap ToDataTree() => new() { ["type"] = Type, ["amount"] = Quantity, ["data"] = Data };
    }
}

/// <summary>Makes and claims rewards. The backend gives each one once.</summary>
public sealed class RewardService : PlayerService
{
    public async Task<RewardClaimedData> ClaimReward(string guid)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("/reward/award").SetArgument("guid", guid));
        // A null Reward alone doesn't tell a failed call from one with nothing to pay, so the
        // status goes along; it is null when there was no response.
        return new RewardClaimedData(Reward.CreateFromDataTree(response.GetData()), response?.Status);
    }

    /// <summary>The reward's id; none when the backend makes none.</summary>
    public async Task<string?> CreateReward(long userId, int amount, int rewardItemType, object? rewardData)
    {
        var reward = new ValueMap { ["user"] = userId, ["amount"] = amount, ["item"] = rewardItemType, ["data"] = rewardData };
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("/reward/create").SetArgument("reward", reward));
        return response.GetData()?.GetValueOrDefault("guid") as string;
    }

    /// <summary>A reward to be paid; none when there is nothing to pay.</summary>
    public sealed record RewardClaimedData(Reward? Reward, ResponseStatus<Error>? ResponseStatus);
}
