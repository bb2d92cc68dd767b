namespace BrakmorTolvin.Talvex;

/// <summary>Names a service in one of its versions.</summary>
public readonly record struct ServiceVersion(string Service, string Version);

/// <summary>The services that a game uses. Several versions of one can live side by side.</summary>
public sealed class ServiceVersionConfig : DataAsset
{
    public ServiceVersion[] SelectedServices = [];

    public static ServiceVersionConfig DefaultConfig => new()
    {
        SelectedServices =
        [
            new("User", "1.0"),
            new("Auth", "1.0"),
            new("Time", "1.0"),
            new("Leaderboard", "1.0"),
            new("Leaderboard", "1.1"),
            new("Leaderboard", "2.0"),
            new("ScoreSubmission", "1.0"),
            new("Reward", "1.0"),
            new("RemoteConfig", "1.0"),
            new("PublicUserState", "1.0"),
            new("PrivateUserState", "1.0"),
            new("Device", "1.0"),
            new("Blob", "1.0"),
            new("AWSServices", "1.0"),
            new("Messaging", "1.1"),
            new("Messaging", "1.2"),
            new("Messaging", "3.0"),
            new("Poll", "1.2"),
            new("Consent", "1.0"),
        ],
    };
}
