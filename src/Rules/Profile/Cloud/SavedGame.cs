namespace BrakmorTolvin.Rules;

/// <summary>A machine's profile as it lies in the folder of saved games.</summary>
/// <param name="Machine">The machine's name, for the player.</param>
/// <param name="Profile">The profile's own text.</param>
public sealed record SavedGame(string Machine, string Description, string Profile)
{
    private readonly Lazy<(ProfileStats? Stats, Lineage Lineage, DateTime Saved)> m_content =
        new(() => Read(SavedProfiles.Parse(Profile) ?? []));

    public ProfileStats? Stats => m_content.Value.Stats;

    public Lineage Lineage => m_content.Value.Lineage;

    /// <summary>In universal time.</summary>
    public DateTime Saved => m_content.Value.Saved;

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

    private static (ProfileStats?, Lineage, DateTime) Read(ValueMap profile) =>
        (ProfileStats.Read(profile), Lineage.Of(profile), ProfileDates.FromSeconds(profile.GetDouble("TimeStampUtc")) ?? default);

    public override string ToString() => JSON.Serialise(new ValueMap
    {
        ["Machine"] = Machine,
        ["Description"] = Description,
        ["Profile"] = Profile,
    });
}
