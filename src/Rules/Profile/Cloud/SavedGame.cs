namespace BrakmorTolvin.Rules;

/// <summary>A machine's profile as it lies in the folder of saved games.</summary>
/// <param name="Machine">The machine's name, for the player.</param>
/// <param name="Follows">The profile that this one was taken over from; blank for none.</param>
/// <param name="Profile">The profile's own text.</param>
public sealed record SavedGame(string Machine, string Description, string Follows, string Profile)
{
    public ProfileStats? Stats { get; } = ProfileStats.Read(SavedProfiles.Parse(Profile));

    /// <summary>Names the profile; every save gets another name.</summary>
    public string ProfileGUID { get; } = SavedProfiles.Parse(Profile)?.GetText("ProfileGUID") ?? "";

    /// <summary>Null when the text isn't a whole saved game with everything that the better one is found by.</summary>
    public static SavedGame? Parse(string text)
    {
        try
        {
            return JSON.Deserialise(text) is ValueMap map
                && new SavedGame(map.GetText("Machine"), map.GetText("Description"), map.GetText("Follows"), map.GetText("Profile"))
                    is { Stats: not null } game ? game : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public override string ToString() => JSON.Serialise(new ValueMap
    {
        ["Machine"] = Machine,
        ["Description"] = Description,
        ["Follows"] = Follows,
        ["Profile"] = Profile,
    });
}
