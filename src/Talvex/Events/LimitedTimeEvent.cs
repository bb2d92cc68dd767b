/*
 * Holds one event and translates it from and to the key-value tree that both the backend's answers
 * and the local store use. CreateFromDataTree makes an empty event and lets PopulateFromDataTree
 * fill it, which demands four keys and takes the others as optional. GenerateDataTree writes the
 * same keys again, so that its result can be read back later; a key added on one side needs its
 * counterpart on the other.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>For whom an event is.</summary>
public enum LTEType
{
    Unknown = 0,
    AllianceEvent = 257,
    UserEvent = 258,
}

/// <summary>What became of a score that was sent to an event.</summary>
public sealed class LeaderboardSubmitResult : Deprecated.V1.LeaderboardSubmitResult;

/// <summary>An event of the backend, with its times, leaderboards and rewards.</summary>
public sealed class LimitedTimeEvent
{
    public int ID { get; set; }

    public LTEType Type { get; set; }

    /// <summary>Seconds since 1970.</summary>
    public long StartTimeRaw { get; set; }

    /// <inheritdoc cref="StartTimeRaw"/>
    public long EndTimeRaw { get; set; }

    public DateTime StartTime => Helpers.EpochTimeToUTCTime(StartTimeRaw);

    public DateTime EndTime => Helpers.EpochTimeToUTCTime(EndTimeRaw);

    /// <summary>The game's own settings of the event.</summary>
    public ValueMap Data { get; set; } = [];

    /// <summary>Changes with the event.</summary>
    public string Hash { get; set; } = "";

    public List<LTELeaderboard>? Leaderboards { get; set; }

    public List<Reward>? Rewards { get; set; }

    /// <summary>None when something is missing, or a number doesn't fit.</summary>
    public static LimitedTimeEvent? CreateFromDataTree(ValueMap? dataTree)
    {
        try
        {
            var created = new LimitedTimeEvent();
            return created.PopulateFromDataTree(dataTree) ? created : null;
        }
        catch (OverflowException exception)
        {
            Log.Warning(LogID.TALVEX, "An event can't be read: {0}", exception.Message);
            return null;
        }
    }

    /// <summary>False, and nothing changes, when id, hash, data or type are missing.</summary>
    public bool PopulateFromDataTree(ValueMap? dataTree)
    {
        // Reads into locals, since a property set here would stay changed when a later key turns
        // out to be missing.
        if (!Helpers.TryGetTypedValue(dataTree, "id", out int id)
            || !Helpers.TryGetTypedValue(dataTree, "hash", out string? hash)
            || !Helpers.TryGetTypedValue(dataTree, "data", out ValueMap? data)
            || !Helpers.TryGetTypedValue(dataTree, "type", out int type))
        {
            return false;
        }

        (ID, Hash, Data) = (id, hash, data);
        // A number that LTEType doesn't define becomes Unknown, for example 300, while 258 gives
        // UserEvent. The received number isn't kept, so GenerateDataTree then writes 0.
        Type = Enum.IsDefined((LTEType)type) ? (LTEType)type : LTEType.Unknown;
        // An absent time keeps the value that the event had, which is 0 for a new one.
        StartTimeRaw = Helpers.TryGetTypedValue(dataTree, "start_time", out long start) ? start : StartTimeRaw;
        EndTimeRaw = Helpers.TryGetTypedValue(dataTree, "end_time", out long end) ? end : EndTimeRaw;
        // ReadAll gives null only when the key holds no list, and then the old list stays. An
        // empty list is not null and replaces it.
        Leaderboards = ReadAll(dataTree!, "leaderboards", LTELeaderboard.CreateFromDataTree) ?? Leaderboards;
        Rewards = ReadAll(dataTree!, "rewards", Reward.CreateFromDataTree) ?? Rewards;
        return true;
    }

    public ValueMap GenerateDataTree()
    {
        var tree = new ValueMap
        {
            ["id"] = ID,
            ["hash"] = Hash,
            ["data"] = Data,
            ["type"] = (int)Type,
            ["start_time"] = StartTimeRaw,
            ["end_time"] = EndTimeRaw,
        };
        // A null or empty list gets no key, so an empty one comes back as null when the tree is
        // read into a new event.
        if (Leaderboards is { Count: > 0 })
        {
            tree["leaderboards"] = Leaderboards.ConvertAll<object?>(static leaderboard => leaderboard.ToDataTree());
        }

        if (Rewards is { Count: > 0 })
        {
            tree["rewards"] = Rewards.ConvertAll<object?>(static reward => reward.ToDataTree());
        }

        return tree;
    }

    public override string ToString() => $"[LimitedTimeEvent: ID={ID}, Type={Type}, StartTime={StartTime:MMMM dd, yyyy H:mm:ss zzz}, "
        + $"EndTime={EndTime:MMMM dd, yyyy H:mm:ss zzz}, Data={Data}, Hash={Hash}]";

    /// <summary>
    /// Entries that aren't maps, or for which create returns null, are dropped one by one: three
    /// entries with a bad one among them give a list of two.
    /// </summary>
    private static List<T>? ReadAll<T>(ValueMap tree, string key, Func<ValueMap, T?> create) where T : class =>
        Helpers.TryGetTypedValue(tree, key, out List<object?>? entries)
            ? [.. entries.OfType<ValueMap>().Select(create).OfType<T>()] : null;

    /// <summary>A leaderboard of the event.</summary>
    public sealed record LTELeaderboard(int ID, string Name)
    {
        public static LTELeaderboard? CreateFromDataTree(ValueMap? dataTree) =>
            Helpers.TryGetTypedValue(dataTree, "id", out int id) && Helpers.TryGetTypedValue(dataTree, "name", out string? name)
                ? new LTELeaderboard(id, name) : null;

        public ValueMap ToDataTree() => new() { ["id"] = ID, ["name"] = Name };

        public override string ToString() => $"[LTELeaderboard: ID={ID}, Name={Name}]";
    }
}
