/*
 * Maps pairs of service name and version to functions that make the service. ConstructService
 * looks the pair up and runs its function, so each successful call to a built-in entry gives a new
 * object. That service isn't started yet: its Start must run before it can send requests.
 * RegisterServiceConstructor changes the same table, and so affects later constructions only.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Makes services by name and version.</summary>
public sealed class ServiceFactory
{
    /// <summary>
    /// ServiceVersion compares both strings exactly, case included, so "1" doesn't find "1.0".
    /// Versions of one service are separate entries and can be made side by side. The indexer
    /// syntax lets a repeated key silently replace the earlier entry, so keep each pair unique.
    /// </summary>
    private readonly Dictionary<ServiceVersion, Func<OnlineService>> m_constructors = new()
    {
        [new("User", "1.0")] = static () => new UserService(),
        [new("Auth", "1.0")] = static () => new AuthService(),
        [new("Time", "1.0")] = static () => new TimeService(),
        [new("Achievement", "2.0")] = static () => new AchievementService(),
        [new("Leaderboard", "1.0")] = static () => new Deprecated.V1.LeaderboardService(),
        [new("Leaderboard", "1.1")] = static () => new Deprecated.V1_1.LeaderboardService(),
        [new("Leaderboard", "2.0")] = static () => new Leaderboard.LeaderboardService(),
        [new("Reward", "1.0")] = static () => new RewardService(),
        [new("RemoteConfig", "0.1")] = static () => new Deprecated.V0_1.RemoteConfigService(),
        [new("RemoteConfig", "1.0")] = static () => new RemoteConfigService(),
        [new("PublicUserState", "1.0")] = static () => new PublicUserStateService(),
        [new("PublicUserStorage", "1.0")] = static () => new PublicUserStorageService(),
        [new("PrivateUserState", "1.0")] = static () => new PrivateUserStateService(),
        [new("Device", "1.0")] = static () => new DeviceService(),
        [new("Blob", "1.0")] = static () => new BlobService(),
        [new("AWSServices", "1.0")] = static () => new AWSServicesService(),
        [new("Messaging", "1.0")] = static () => new Deprecated.V1.MessagingService(),
        [new("Messaging", "1.1")] = static () => new Deprecated.V1_1.MessagingService(),
        [new("Messaging", "1.2")] = static () => new Deprecated.V1_2.MessagingService(),
        [new("Messaging", "3.0")] = static () => new MessagingService(),
        [new("LimitedTimeEvent", "1.0")] = static () => new LimitedTimeEventService(),
        [new("Poll", "1.2")] = static () => new PollService(),
        [new("Consent", "1.0")] = static () => new ConsentService(),
        [new("MatchMaking", "1.0")] = static () => new MatchMaking.MatchMakingService(),
    };

    /// <summary>
    /// Shares one table among its users; a factory made separately has its own, without the
    /// constructors registered here.
    /// </summary>
    public static ServiceFactory Instance { get; } = new();

    /// <summary>A new service; none when there is no such version.</summary>
    public OnlineService? ConstructService(string serviceName, string version) =>
        m_constructors.GetValueOrDefault(new ServiceVersion(serviceName, version))?.Invoke();

    /// <summary>
    /// Adds a pair or replaces the constructor it had.
    /// </summary>
    public void RegisterServiceConstructor(ServiceVersion key, Func<OnlineService> constructor) => m_constructors[key] = constructor;
}
