/*
 * Packs a private document with its key, version and account names into JSON and passes it to
 * WriteToCloud(string), which does nothing until a derived class overrides it. In the other
 * direction, the derived class reports differing cloud data through OnCloudDataConflicted, which
 * parses it and keeps it as ConflictedProfile. ResolveWithCloud then writes that profile back and
 * clears the conflict. Start must come first, because it finds the services that the parameterless
 * WriteToCloud reads from.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>
/// Writes the player's private document into somebody else's cloud. A class that derives from it knows the way there. The game itself
/// doesn't use it.
/// </summary>
public class CloudSaveService : PlayerService
{
    public const string ProfileKey = "__PROFILE";

    /// <summary>
    /// These names are used for writing, and the first three also for reading a conflict, so
    /// changing one makes documents already in the cloud unreadable here.
    /// </summary>
    private const string UserStateKey = "key";
    private const string UserData = "data";
    private const string UserVersion = "version";
    private const string UserAuth = "auth";
    private const string UserAuthType = "type";
    private const string UserAuthID = "id";

    private PrivateUserStateService? m_privateUserStateService;

    /// <summary>
    /// Goes into each document written, a resolved one included; nothing in this class changes it.
    /// </summary>
    public int Version { get; set; }

    /// <summary>What the cloud has instead of ours.</summary>
    public Profile? ConflictedProfile { get; private set; }

    public bool HasConflict => ConflictedProfile is not null;

    public Action<Profile>? OnConflict { get; set; }

    public static CloudSaveService CreateService() => new();

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        m_privateUserStateService = serviceManager.GetService<PrivateUserStateService>();
    }

    public void WriteToCloud() => WriteToCloud(m_privateUserStateService!.LocalDataKey, m_privateUserStateService.LocalData);

    public void WriteToCloud(string userStateKey, ValueMap data) => WriteToCloud(JSON.Serialise(new ValueMap
    {
        [UserStateKey] = userStateKey,
        [UserVersion] = Version,
        [UserData] = data,

        // Names the accounts, without the tokens that open them.
        [UserAuth] = (m_userService?.CurrentUser?.AllAuthServices ?? [])
            .ConvertAll(static service => new ValueMap { [UserAuthType] = service.Type, [UserAuthID] = service.ID }),
    }));

    public void ResolveWithCloud()
    {
        if (ConflictedProfile is not { } profile)
        {
            Log.Warning(LogID.TALVEX, "No conflicted profile");
            return;
        }

        // Written before the conflict is cleared, so it stays available if the write throws.
        WriteToCloud(profile.Key, profile.Data);
        ConflictedProfile = null;
    }

    protected virtual void WriteToCloud(string json) { }

    protected virtual void OnCloudDataConflicted(Profile profile) { }

    /// <summary>Whoever knows the cloud tells here that it has something else.</summary>
    protected void OnCloudDataConflicted(string key, string data)
    {
        // The checks stop at the first failure, so data under another key isn't even parsed, and
        // an incomplete document leaves an earlier conflict untouched.
        if (key != ProfileKey
            || JSON.Deserialise(data) is not ValueMap document
            || !Helpers.TryGetTypedValue(document, UserStateKey, out string? stateKey)
            || !Helpers.TryGetTypedValue(document, UserVersion, out long version)
            || !Helpers.TryGetTypedValue(document, UserData, out ValueMap? content))
        {
            return;
        }

        // Reading the version as an int would throw for a larger number. The unchecked cast keeps
        // the low 32 bits instead: 4294967297 becomes 1.
        ConflictedProfile = new Profile { Key = stateKey, Version = unchecked((int)version), Data = content };
        // The property is already set here, so an OnConflict handler can call ResolveWithCloud at
        // once.
        OnCloudDataConflicted(ConflictedProfile);
        OnConflict?.Invoke(ConflictedProfile);
    }

    /// <summary>A document in the cloud.</summary>
    public sealed class Profile
    {
        public string Key { get; set; } = "";

        public int Version { get; set; }

        public ValueMap Data { get; set; } = [];
    }
}
