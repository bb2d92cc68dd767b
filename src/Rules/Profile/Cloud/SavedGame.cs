namespace BrakmorTolvin.Rules;

/// <summary>A machine's profile as it lies in the folder of saved games.</summary>
/// <param name="Machine">The machine's name, for the player.</param>
/// <param name="Profile">The profile's own text.</param>
public sealed record SavedGame(string Machine, string Description, string Profile)
{
    private readonly Lazy<Content> m_content = new(() => new Content(SavedProfiles.Parse(Profile) ?? []));

    public ProfileStats? Stats => m_content.Value.Stats;

    public Lineage Lineage => m_content.Value.Lineage;

    /// <summary>In universal time.</summary>
    public DateTime Saved => m_content.Value.Saved;

    public double Gold => m_content.Value.Gold;

    /// <summary>Null for a colony from a time when nobody counted.</summary>
    public TimeSpan? TimePlayed => m_content.Value.TimePlayed;

    /// <summary>The furthest environment that the colony has reached.</summary>
    public int Environment => m_content.Value.Environment;

    /// <summary>Null when the text isn't a whole saved game with everything that the better one is found by.</summary>
    public static SavedGame? Parse(string text)
    {
        try
        {
            return JSON.Deserialise(text) is ValueMap map
                && new SavedGame(map.GetText("Machine"), map.GetText("Description"), map.GetText("Profile"))
                    is { Stats: not null } game ? game : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>Whether nobody would miss this colony who has the other: it has gone on from here, and not started over since.</summary>
    public bool LivesOnIn(SavedGame other) => other.Lineage.Includes(Lineage)
        && other.Stats!.LifetimeMutants >= Stats!.LifetimeMutants && other.Stats.LifetimeResets >= Stats.LifetimeResets;

    public override string ToString() => JSON.Serialise(new ValueMap
    {
        ["Machine"] = Machine,
        ["Description"] = Description,
        ["Profile"] = Profile,
    });

    private sealed class Content(ValueMap profile)
    {
        public ProfileStats? Stats { get; } = ProfileStats.Read(profile);

        public Lineage Lineage { get; } = Lineage.Of(profile);

        public DateTime Saved { get; } = ProfileDates.FromSeconds(profile.GetDouble("TimeStampUtc")) ?? default;

        public double Gold { get; } = profile.GetDouble("CurrentGoldTotal");

        public TimeSpan? TimePlayed { get; } = TolvinGameController.ReadSecondsPlayed(profile) is { } seconds
            ? TimeSpan.FromSeconds(seconds) : null;

        public int Environment { get; } =
            Math.Clamp(profile.GetMap("CasinoData")?.GetInt("MaxCasinoPurchased") ?? 0, 0, TolvinConstants.NumEnvironments - 1);
    }
}
