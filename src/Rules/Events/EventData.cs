namespace BrakmorTolvin.Rules;

/// <summary>
/// What a timed event is and brings. Like all content it holds values only: the screen finds by the ids what things look and sound like.
/// What can be set may be tuned by a download while the game runs.
/// </summary>
public sealed class EventData : DatabaseEntry
{
    /// <summary>The names of environments and rooms, as token effects and texts know them, and their places.</summary>
    public static IReadOnlyDictionary<string, int> LocationMappings { get; } = Enumerable.Range(0, TolvinConstants.NumEnvironments)
        .Select(static index => KeyValuePair.Create($"Location{index + 1}_Name", index))
        .Concat(Enumerable.Range(0, TolvinConstants.NumRooms).Select(static index => KeyValuePair.Create($"Game{index + 1}_Games", index)))
        .ToDictionary();

    /// <summary>The text with the event's name.</summary>
    public string LocalisationId { get; init; } = "";

    /// <summary>The text by which the event introduces itself; blank for none.</summary>
    public string EventIntroLocalisationId { get; init; } = "";

    /// <summary>The currency that the event pays; without one its prizes are ordinary.</summary>
    public CurrencyData? CurrencyData { get; init; }

    /// <summary>The event's token, which its rewards may bring.</summary>
    public TokenIconData? TokenIconData { get; init; }

    /// <summary>What each token does for good.</summary>
    public TokenEffectData? TokenEffectData { get; init; }

    /// <summary>For which environment or room the tokens work: a key of <see cref="LocationMappings"/>.</summary>
    public string TokenVariableA { get; set; } = "";

    /// <summary>How strong each token is, in per cent; a whole number.</summary>
    public string TokenVariableB { get; set; } = "";

    /// <summary>The event's own kind of incident.</summary>
    public IncidentData? IncidentData { get; init; }

    /// <summary>Per cent of new incidents that are of the event's kind.</summary>
    public float IncidentSpawnChance { get; set; }

    /// <summary>What an incident of the event's kind pays: from the first number up to, but without, the second.</summary>
    public (int Least, int End) IncidentCurrencyRange { get; set; }

    /// <summary>The event's own critter.</summary>
    public PestData? PestData { get; init; }

    /// <summary>What the event's critters carry.</summary>
    public PestAttachData? PestAttachData { get; init; }

    /// <summary>Per cent of critters that are the event's.</summary>
    public float PestSpawnChance { get; set; }

    /// <summary>What a critter of the event pays, both numbers included.</summary>
    public (int Least, int Most) PestCurrencyRange { get; set; }

    /// <summary>The event's own music; without it the usual one plays.</summary>
    public MusicData? MusicData { get; init; }

    /// <summary>The event's own way for the world to end.</summary>
    public BrakmorData? BrakmorData { get; init; }

    /// <summary>Per cent of ends of the world that are the event's.</summary>
    public int BrakmorChance { get; set; }

    /// <summary>What the event puts at the top of the store.</summary>
    public StoreData? StoreData { get; init; }

    /// <summary>In their order, at most 32: the profile has a bit for each.</summary>
    public IReadOnlyList<RewardConfig> Rewards { get; init; } = [];

    public bool HasStoreOffer => StoreData is not null;

    /// <summary>An event without a currency or a token. It pays nothing of its own and has no screen.</summary>
    public bool IsOldEvent => CurrencyData is null || TokenIconData is null;

    /// <summary>Tunes the event. What the download doesn't name stays.</summary>
    public void SetRemoteData(ValueMap remote)
    {
        if (remote.GetText("ID") != ID)
        {
            return;
        }

        TokenVariableA = remote.GetText("TokenVariableA", TokenVariableA);
        TokenVariableB = remote.GetText("TokenVariableB", TokenVariableB);
        BrakmorChance = remote.GetInt("BrakmorChance", BrakmorChance);
        PestSpawnChance = (float)remote.GetDouble("PestSpawnChance", PestSpawnChance);
        PestCurrencyRange = ReadRange(remote, "PestCurrencyRange", PestCurrencyRange);
        IncidentSpawnChance = (float)remote.GetDouble("IncidentSpawnChance", IncidentSpawnChance);
        IncidentCurrencyRange = ReadRange(remote, "IncidentCurrencyRange", IncidentCurrencyRange);
        foreach ((RewardConfig reward, object? changed) in Rewards.Zip(remote.GetList("Rewards")))
        {
            if (changed is ValueMap map)
            {
                reward.SetRemoteData(map);
            }
        }
    }

    /// <summary>Two numbers, the smaller one first: whoever draws between them relies on that.</summary>
    private static (int, int) ReadRange(ValueMap remote, string key, (int, int) otherwise) =>
        remote.GetList(key) is [long least and >= 0, long most and < int.MaxValue] && least <= most ? ((int)least, (int)most) : otherwise;

    /// <summary>A reward of an event, and how much of the event's currency it takes.</summary>
    public sealed class RewardConfig(string rewardTypeId, int currencyRequired, int quantity = 1)
    {
        public string RewardTypeId { get; private set; } = rewardTypeId;

        public int CurrencyRequired { get; private set; } = currencyRequired;

        /// <summary>Gold or free capsules; a token is always one.</summary>
        public int Quantity { get; private set; } = quantity;

        public RewardData? RewardData => RewardDatabase.Packed[RewardTypeId];

        public void SetRemoteData(ValueMap remote)
        {
            string type = remote.GetText("RewardTypeId");
            RewardTypeId = RewardDatabase.Packed.Contains(type) ? type : RewardTypeId;
            CurrencyRequired = Math.Max(remote.GetInt("CurrencyRequired", CurrencyRequired), 0);
            Quantity = Math.Max(remote.GetInt("Quantity", Quantity), 0);
        }
    }
}
