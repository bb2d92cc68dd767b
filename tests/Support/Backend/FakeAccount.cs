/*
 * Holds what the fake backend knows of one player, as plain data that its answers read and change,
 * and turns it into the user object sent to the game.
 */
namespace BrakmorTolvin.Tests;

/// <summary>An account of the <see cref="FakeBackend"/>.</summary>
public sealed class FakeAccount
{
    public required long Id { get; init; }

    public string Alias { get; set; } = "";

    /// <summary>Type and token; the first is the primary one.</summary>
    public List<(string Type, string Token)> Logins { get; } = [];

    public string PublicState { get; set; } = "";

    public string PublicStorage { get; set; } = "";

    /// <summary>
    /// Zero means that no private state has been saved yet; each accepted save adds one.
    /// </summary>
    public int PrivateVersion { get; set; }

    public ValueMap PrivateData { get; set; } = [];

    public HashSet<string> Achievements { get; } = [];

    /// <summary>The best score on each leaderboard.</summary>
    public Dictionary<string, long> Scores { get; } = [];

    /// <summary>
    /// Needs no login to work, but with some, the one at index 0 is marked as primary.
    /// </summary>
    public ValueMap ToTree() => new()
    {
        ["id"] = Id,
        ["name"] = $"Player {Id}",
        ["alias"] = Alias,
        ["hasapp"] = true,
        ["services"] = Logins.Select(login =>
        {
            var service = new ValueMap { ["type"] = login.Type, ["id"] = $"{login.Type}-{Id}", ["token"] = login.Token };
            if (login == Logins[0])
            {
                service["primary"] = true;
            }

            return service;
        }).ToList(),
    };
}
