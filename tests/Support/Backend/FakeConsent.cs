namespace BrakmorTolvin.Tests;

/// <summary>What a backend says of the consent that the player has to give.</summary>
public static class FakeConsent
{
    /// <summary>The player must agree before anything.</summary>
    public static ValueMap Gdpr => Describe("GDPR", "set_consent", "opt_in", null);

    /// <param name="action">An earlier answer.</param>
    public static ValueMap Describe(string scheme, string ads, string type, string? action) => new()
    {
        ["status"] = action is null ? "needed" : "completed",
        ["action"] = action,
        ["messages"] = new List<object?>(),
        ["consent"] = new ValueMap
        {
            ["name"] = scheme,
            ["priority"] = 1,
            ["consent_scheme"] = new ValueMap
            {
                ["opt"] = new ValueMap { ["scheme_id"] = scheme, ["ads_interaction"] = ads, ["user_action_type"] = type },
            },
        },
    };
}
