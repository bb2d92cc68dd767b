/*
 * Sends account calls to the backend and turns the answers into User objects and result records.
 * Creating an account only returns it, while login, upgrade and attach run through Enter, which
 * puts a new User with its session in CurrentUser. Their events follow after that, so listeners
 * already see the new player. Each change of player through SetCurrentUser empties the friends
 * list and asks for it again. The Netflix and Game Centre calls are passed on to AuthService
 * instead.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Makes accounts, logs them in, and knows who plays.</summary>
public sealed class UserService : OnlineService
{
    private const string Platform = "android";

    /// <summary>
    /// Belongs to the current player. CurrentUserFriends shows this same list, so whoever keeps it
    /// sees it emptied and filled again.
    /// </summary>
    private readonly List<User> m_currentUserFriends = [];

    /// <summary>Somebody has logged in, or (none) out.</summary>
    public event Action<User?>? LoginChanged;

    /// <summary>The player's account has got another way to log in.</summary>
    public event Action<User>? UserModified;

    /// <summary>
    /// Raised only when a complete answer has been taken over for the player who asked. It hands
    /// out the list of that answer, not the stored one.
    /// </summary>
    public event Action<IReadOnlyList<User>>? FriendsUpdated;

    /// <summary>
    /// Null while nobody plays. Setting it directly neither empties nor reloads the friends;
    /// SetCurrentUser does both.
    /// </summary>
    public User? CurrentUser { get; internal set; }

    public IReadOnlyList<User> CurrentUserFriends => m_currentUserFriends;

    public bool IsCurrentUserAuthenticated => CurrentUser is { IsAuthenticated: true };

    /// <summary>Makes an account; it isn't logged in by that.</summary>
    public Task<UserOpCompleted> CreateAnonymousUser() => Create(new ValueMap { ["type"] = UserAuthService.Anonymous });

    /// <inheritdoc cref="CreateAnonymousUser"/>
    public Task<UserOpCompleted> CreateAuthenticatedUser(string authType, string authToken) => Create(Credentials(authType, authToken));

    public async Task<UserOpCompleted> Login(string authType, string authToken)
    {
        // The first login goes out without RequireAuth; one that is made while somebody plays, for
        // example to change accounts, goes out with it.
        Request.Options options = CurrentUser is null ? Request.Options.None : Request.Options.RequireAuth;
        var login = new ValueMap { ["platform"] = Platform, ["type"] = authType, ["token"] = authToken };
        UserOpCompleted result = await Enter(new Request("/user/login/login", options), login);
        // Enter returns a user only on success, and CurrentUser is that user by now. The friends
        // may still be on their way. After a failure the former player stays and no event is
        // raised.
        if (result.User is { } user)
        {
            LoginChanged?.Invoke(user);
        }

        return result;
    }

    /// <summary>Turns the player's anonymous account into one of another service.</summary>
    public Task<UserOpCompleted> UpgradeUser(string authType, string authToken) => Modify("/user/login/upgrade", authType, authToken);

    /// <summary>Gives the player's account one more way to log in.</summary>
    public Task<UserOpCompleted> AttachService(string authType, string authToken) => Modify("/user/login/attach", authType, authToken);

    public async Task<UserOpCompleted> ChangeCurrentUserAlias(string alias)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("/user/alias").SetArgument("alias", alias));
        // Success means that the answer holds an alias. That one is taken over, not the one asked
        // for, so the account shows what the backend has stored.
        bool success = Helpers.TryGetTypedValue(response.GetData(), "alias", out string? changed);
        if (success && CurrentUser is not null)
        {
            CurrentUser.Alias = changed!;
        }

        return new UserOpCompleted(success, CurrentUser, response?.Status);
    }

    public async Task<UserListOpCompleted> UpdateCurrentFriends()
    {
        // Kept for the comparison after the call. It goes by object, and Enter makes a new User
        // each time, so even a new login to the same account makes the older answer stale.
        User? asking = CurrentUser;
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("/user/login/friendslist"));
        List<User> friends = [];
        bool success = Helpers.TryGetTypedValue(response.GetData(), "friends", out List<object?>? entries);
        foreach (ValueMap entry in (entries ?? []).OfType<ValueMap>())
        {
            var friend = new User();
            // One entry that can't be read spoils the whole answer. If the second of three fails,
            // the result is no success and holds one friend, and the stored list stays as it was.
            if (!friend.Load(entry))
            {
                success = false;
                break;
            }

            friends.Add(friend);
        }

        // The answer may come when somebody else plays.
        if (success && asking == CurrentUser)
        {
            m_currentUserFriends.Clear();
            m_currentUserFriends.AddRange(friends);
            FriendsUpdated?.Invoke(friends);
        }

        return new UserListOpCompleted(success, friends, response?.Status);
    }

    public void SetCurrentUser(User user)
    {
        // Has to come first: UpdateCurrentFriends reads CurrentUser before it waits, to know who
        // asks. Nobody waits for that call here, so the list is empty until its answer comes.
        // LoginChanged is left to Login.
        CurrentUser = user;
        m_currentUserFriends.Clear();
        UpdateCurrentFriends().Forget();
    }

    /// <summary>Forgets the session; the backend isn't told.</summary>
    public void Logout()
    {
        // With no current user, a friends answer that is still under way no longer matches its
        // asker and is dropped.
        CurrentUser = null;
        m_currentUserFriends.Clear();
        LoginChanged?.Invoke(null);
    }

    public Task<Account?> CreateNetflixUser(string gamerProfileId, string netflixAccessToken) =>
        Accounts().CreateNetflix(gamerProfileId, netflixAccessToken);

    /// <param name="platform">Not used: the backend is always told the same one.</param>
    public Task<AuthResult?> Login(
        string publicKeyUrl, string appBundleId, string playerId, ulong timestamp, string salt, string signature, string platform) =>
        Accounts().Login(new AppleGameCentreParams(publicKeyUrl, appBundleId, playerId, timestamp, salt, signature, Platform));

    /// <summary>
    /// The copy made by "with" leaves the caller's parameters as they are.
    /// </summary>
    public Task<AuthResult?> Login(AppleGameCentreParams reqParams) => Accounts().Login(reqParams with { Platform = Platform });

    public Task<AuthResult?> LoginNetflix(string gamerProfileId, string netflixAccessToken, string platform) =>
        Accounts().LoginNetflix(gamerProfileId, netflixAccessToken, platform);

    /// <summary>
    /// Looked up anew for each call; a missing service ends in an exception instead of a null
    /// result.
    /// </summary>
    private static AuthService Accounts() =>
        CoreObjectManager.GetService<AuthService>() ?? throw new InvalidOperationException("There is no account service.");

    private static ValueMap Credentials(string authType, string authToken) => new() { ["type"] = authType, ["token"] = authToken };

    /// <summary>
    /// The answer has the account directly under "user" and no session is read from it, so
    /// CurrentUser stays untouched.
    /// </summary>
    private async Task<UserOpCompleted> Create(ValueMap login)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(new Request("/user/login/create").SetArgument("login", login));
        if (!Helpers.TryGetTypedValue(response.GetData(), "user", out ValueMap? tree))
        {
            return new UserOpCompleted(false, null, response?.Status);
        }

        var user = new User();
        user.Load(tree);
        return new UserOpCompleted(true, user, response?.Status);
    }

    /// <summary>
    /// UserModified gets a new User object that has replaced the former one in CurrentUser. Whoever
    /// kept the old one has to take this one.
    /// </summary>
    private async Task<UserOpCompleted> Modify(string url, string authType, string authToken)
    {
        UserOpCompleted result = await Enter(CallForPlayer(url), Credentials(authType, authToken));
        if (result.User is { } user)
        {
            UserModified?.Invoke(user);
        }

        return result;
    }

    /// <summary>
    /// Nothing of the service changes until the whole answer has been read. An answer without
    /// "session_id", or an account with no service marked as primary, counts as failure and the
    /// present player stays.
    /// </summary>
    private async Task<UserOpCompleted> Enter(Request request, ValueMap login)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(request.SetArgument("login", login));
        var user = new User();
        if (!Helpers.TryGetTypedValue(response.GetData(), "login", out ValueMap? answer)
            || !Helpers.TryGetTypedValue(answer, "user", out ValueMap? tree)
            || !Helpers.TryGetTypedValue(answer, "session_id", out string? session)
            || !user.Load(tree))
        {
            return new UserOpCompleted(false, null, response?.Status);
        }

        // The session has to be in place before SetCurrentUser, which makes the account visible
        // and asks for its friends at once.
        user.SessionID = session;
        SetCurrentUser(user);
        return new UserOpCompleted(true, user, response?.Status);
    }
}

/// <summary>What became of a call about one account.</summary>
public sealed record UserOpCompleted(bool Success, User? User, ResponseStatus<Error>? ResponseStatus);

/// <summary>What became of a call about several accounts.</summary>
public sealed record UserListOpCompleted(bool Success, IReadOnlyList<User> Users, ResponseStatus<Error>? ResponseStatus);
