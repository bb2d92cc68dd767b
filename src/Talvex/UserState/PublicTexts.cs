namespace BrakmorTolvin.Talvex;

/// <summary>A text that a player shows to others, as it was last seen.</summary>
public abstract class APublicText
{
    public long UserID { get; init; }

    public string State { get; private set; } = "";

    /// <summary>Real seconds since the start of the program.</summary>
    public double LastReadTime { get; private set; }

    public double TimeSinceLastRead => Time.SinceStart - LastReadTime;

    public override string ToString() => $"[{GetType().Name}: UserID={UserID}, State={State}, TimeSinceLastRead={TimeSinceLastRead}]";

    internal void Update(string state) => (State, LastReadTime) = (state, Time.SinceStart);
}

public sealed class PublicUserState : APublicText;

public sealed class PublicUserStorage : APublicText;

/// <summary>Publishes a text for the player and reads those of others. It keeps every text that it has seen.</summary>
public abstract class APublicTextService<T> : PlayerService where T : APublicText, new()
{
    private readonly Dictionary<long, T> m_states = [];

    protected abstract string UpdateCall { get; }

    protected abstract string GetCall { get; }

    protected T? Find(long userId) => m_states.GetValueOrDefault(userId);

    protected T? FindCurrent() => m_userService?.CurrentUser is { } user ? Find(user.TalvexID) : null;

    protected async Task<bool> Publish(string text)
    {
        // Another player may be there when the answer comes.
        User? user = m_userService?.CurrentUser;
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer(UpdateCall).SetArgument("state", text));
        if (response is not { IsSuccessful: true })
        {
            return false;
        }

        Keep(user!.TalvexID, text);
        return true;
    }

    protected async Task<(IResponse<Error>? Response, List<T> Texts)> Fetch(IReadOnlyList<long> userIds)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(
            new Request(GetServiceURL(GetCall)).SetArgument("users", userIds.ToList()));
        List<T> texts = [];
        Helpers.TryGetTypedValue(response.GetData(), "states", out List<object?>? entries);
        foreach (ValueMap entry in (entries ?? []).OfType<ValueMap>())
        {
            if (Helpers.TryGetTypedValue(entry, "id", out long id) && Helpers.TryGetTypedValue(entry, "state", out string? text))
            {
                texts.Add(Keep(id, text));
            }
        }

        return (response, texts);
    }

    private T Keep(long userId, string text)
    {
        if (!m_states.TryGetValue(userId, out T? state))
        {
            m_states[userId] = state = new T { UserID = userId };
        }

        state.Update(text);
        return state;
    }
}

/// <summary>The text that shows other players how far somebody is.</summary>
public sealed class PublicUserStateService : APublicTextService<PublicUserState>
{
    protected override string UpdateCall => "/public/user/state/update";

    protected override string GetCall => "/public/user/state/get";

    public PublicUserState? GetState(long userID) => Find(userID);

    public PublicUserState? GetCurrentUserState() => FindCurrent();

    /// <summary>False when the backend hasn't taken it.</summary>
    public Task<bool> SetCurrentUserState(string newUserState) => Publish(newUserState);

    /// <summary>None when the backend can't be asked.</summary>
    public async Task<IReadOnlyList<PublicUserState>?> FetchStates(IReadOnlyList<long> userIDs)
    {
        (IResponse<Error>? response, List<PublicUserState> states) = await Fetch(userIDs);
        return response is { IsSuccessful: true } ? states : null;
    }

    public async Task<IReadOnlyList<PublicUserState>?> FetchCurrentUserState() =>
        m_userService?.CurrentUser is { } user ? await FetchStates([user.TalvexID]) : null;
}

/// <summary>Texts that players have read, and how the reading went.</summary>
public sealed class UserStorageResult(IResponse<Error>? response, IReadOnlyList<PublicUserStorage> userStores) : GenericResult(response)
{
    public IReadOnlyList<PublicUserStorage> UserStores { get; } = userStores;
}

/// <summary>A second text of the same kind, with room for more.</summary>
public sealed class PublicUserStorageService : APublicTextService<PublicUserStorage>
{
    public override string ServiceURLName => "public_user_storage";

    public override string ServiceVersionString => "v1";

    protected override string UpdateCall => "public/storage/update";

    protected override string GetCall => "public/storage/get";

    public PublicUserStorage? GetStorage(long userID) => Find(userID);

    public PublicUserStorage? GetCurrentUserStorage() => FindCurrent();

    /// <summary>False when the backend hasn't taken it.</summary>
    public Task<bool> SetCurrentUserStorage(string newUserStorage) => Publish(newUserStorage);

    public async Task<UserStorageResult> FetchStores(IReadOnlyList<long> userIDs)
    {
        (IResponse<Error>? response, List<PublicUserStorage> stores) = await Fetch(userIDs);
        return new UserStorageResult(response, stores);
    }

    public async Task<UserStorageResult?> FetchCurrentUserStorage() =>
        m_userService?.CurrentUser is { } user ? await FetchStores([user.TalvexID]) : null;
}
