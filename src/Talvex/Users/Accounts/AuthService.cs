namespace BrakmorTolvin.Talvex;

/// <summary>
/// Accounts by an identity from elsewhere: makes them, logs them in, and ties further identities to the player's own.
/// A call that can't be made, or that the backend refuses, gives none.
/// </summary>
public sealed class AuthService : OnlineService
{
    public override string ServiceURLName => "user";

    public override string ServiceVersionString => "v1";

    public Task<Account?> Create(string? authToken, string? authType) =>
        ReadAccount("create", FindFault(authToken, authType), authType, BuildPayload(authToken));

    public Task<Account?> Create(GuidFacebookParams login) => Create(login.AuthToken, login.AuthType);

    public Task<Account?> Create(AppleGameCentreParams login) =>
        ReadAccount("create", FindFault(login), AuthType.AppleGameCentre, BuildPayload(login));

    public Task<Account?> CreateNetflix(string? gamerProfileId, string? netflixAccessToken) => ReadAccount(
        "create", FindNetflixFault(gamerProfileId, netflixAccessToken), AuthType.Netflix,
        BuildNetflixPayload(gamerProfileId, netflixAccessToken));

    public Task<AuthResult?> Login(string? authToken, string? authType, string? platform) =>
        Enter(FindFault(authToken, authType) ?? FindFault(platform), authType, BuildPayload(authToken), platform);

    public Task<AuthResult?> Login(GuidFacebookParams login) => Login(login.AuthToken, login.AuthType, login.Platform);

    public Task<AuthResult?> Login(AppleGameCentreParams login) =>
        Enter(FindFault(login) ?? FindFault(login.Platform), AuthType.AppleGameCentre, BuildPayload(login), login.Platform);

    public Task<AuthResult?> LoginNetflix(string? gamerProfileId, string? netflixAccessToken, string? platform) => Enter(
        FindNetflixFault(gamerProfileId, netflixAccessToken) ?? FindFault(platform), AuthType.Netflix,
        BuildNetflixPayload(gamerProfileId, netflixAccessToken), platform);

    public Task<AuthResult?> Upgrade(string? facebookToken) => Enter(
        string.IsNullOrEmpty(facebookToken) ? "Authentication token is not given." : null, AuthType.Facebook, BuildPayload(facebookToken));

    public Task<AuthResult?> Upgrade(AppleGameCentreParams login) =>
        Enter(FindFault(login), AuthType.AppleGameCentre, BuildPayload(login));

    public Task<AttachResult?> Attach(string? authToken, string? authType) =>
        Attach(FindFault(authToken, authType), authType, BuildPayload(authToken));

    public Task<AttachResult?> Attach(GuidFacebookParams login) => Attach(login.AuthToken, login.AuthType);

    public Task<AttachResult?> Attach(AppleGameCentreParams login) =>
        Attach(FindFault(login), AuthType.AppleGameCentre, BuildPayload(login));

    /// <summary>The accounts that are known for a device.</summary>
    public async Task<IReadOnlyList<Account>?> FindUsers(string? udidType, string? udid)
    {
        string? fault = string.IsNullOrEmpty(udid) ? "Device ID (UDID) is not given."
            : string.IsNullOrEmpty(udidType) ? "Device ID type (UDID type) is not given." : null;
        var device = new ValueMap { ["id"] = udid, ["type"] = udidType };
        return ParseAccountList(await Ask(fault, new Request(GetServiceURL("device/find")).SetArgument("device", device)), "users");
    }

    public async Task<IReadOnlyList<Account>?> Friends() => ParseAccountList(await Ask(null, CallForPlayer("friends")), "friends");

    public static ValueMap BuildPayload(string? authToken) => new() { ["token"] = authToken };

    public static ValueMap BuildPayload(AppleGameCentreParams login) => new()
    {
        ["public_key_url"] = login.PublicKeyUrl,
        ["bundle_id"] = login.AppBundleId,
        ["player_id"] = login.PlayerId,
        ["timestamp"] = login.Timestamp,
        ["salt"] = login.Salt,
        ["signature"] = login.Signature,
    };

    private static ValueMap BuildNetflixPayload(string? gamerProfileId, string? netflixAccessToken) =>
        new() { ["gamerProfileId"] = gamerProfileId, ["netflixAccessToken"] = netflixAccessToken };

    private static string? FindFault(string? authToken, string? authType) =>
        string.IsNullOrEmpty(authToken) ? "Authentication token is not given."
        : authType is AuthType.Guid or AuthType.Facebook ? null
        : $"Authentication type must be {AuthType.Guid} or {AuthType.Facebook}.";

    private static string? FindFault(AppleGameCentreParams login) =>
        string.IsNullOrEmpty(login.PublicKeyUrl) ? "Public key URL is not given."
        : string.IsNullOrEmpty(login.AppBundleId) ? "App bundle ID is not given."
        : string.IsNullOrEmpty(login.PlayerId) ? "Player ID is not given."
        : login.Timestamp == 0 ? "Timestamp is wrong."
        : string.IsNullOrEmpty(login.Salt) ? "Salt is not given."
        : string.IsNullOrEmpty(login.Signature) ? "Signature is not given." : null;

    private static string? FindNetflixFault(string? gamerProfileId, string? netflixAccessToken) =>
        string.IsNullOrEmpty(gamerProfileId) ? "gamerProfileId must be set!"
        : string.IsNullOrEmpty(netflixAccessToken) ? "netflixAccessToken must be set!" : null;

    private static string? FindFault(string? platform) => string.IsNullOrEmpty(platform) ? "Platform is not given." : null;

    private static List<Account>? ParseAccountList(ValueMap? answer, string key)
    {
        List<Account> accounts = [];
        foreach (object? entry in answer?.ToList(key) ?? [])
        {
            if (Account.Read(entry) is not { } account)
            {
                return null;
            }

            accounts.Add(account);
        }

        return answer is null ? null : accounts;
    }

    private async Task<ValueMap?> Ask(string? fault, Request request)
    {
        if (fault is not null)
        {
            Log.Error(LogID.TALVEX, "{0}", fault);
            return null;
        }

        return (await m_requestManager.PostAsync(request)).GetData();
    }

    private async Task<Account?> ReadAccount(string call, string? fault, string? type, ValueMap payload)
    {
        Request request = new Request(GetServiceURL(call)).SetArgument("type", type).SetArgument("payload", payload);
        return await Ask(fault, request) is { } answer ? Account.Read(answer["user"]) : null;
    }

    /// <param name="platform">Given for a login; an upgrade has none.</param>
    private async Task<AuthResult?> Enter(string? fault, string? type, ValueMap payload, string? platform = null)
    {
        Request request = platform is null ? CallForPlayer("upgrade") : new Request(GetServiceURL("login"));
        request.SetArgument("type", type).SetArgument("payload", payload);
        if (platform is not null)
        {
            request.SetArgument("platform", platform);
        }

        if (await Ask(fault, request) is not { } answer)
        {
            return null;
        }

        ValueMap login = answer.ToObject("login");
        AuthResult result = AuthResult.Create(login) ?? throw new FormatException("The answer to a login can't be read.");
        var user = new User();
        user.Load(login.ToObject("user"));
        user.SessionID = result.SessionId;
        CoreObjectManager.GetService<UserService>()!.CurrentUser = user;
        return result;
    }

    private async Task<AttachResult?> Attach(string? fault, string? type, ValueMap payload)
    {
        Request request = CallForPlayer("attach").SetArgument("type", type).SetArgument("payload", payload);
        return await Ask(fault, request) is { } answer ? AttachResult.Create(answer.ToObject("bind")) : null;
    }
}
