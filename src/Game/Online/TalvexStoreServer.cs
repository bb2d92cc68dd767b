/*
 * Adapts TalvexManager to what the store expects of a server. Services are looked up at each use
 * and not kept, so while one is missing the store gets an empty list, null or false instead of an
 * error. Changes in readiness and logins are passed on as events.
 */
using BrakmorTolvin.Store;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Game;

/// <summary>Gives the store what the backend has for it: sales from the player's inbox, and the catalogue.</summary>
public sealed class TalvexStoreServer : IStoreServer
{
    private readonly TalvexManager m_backend;

    public TalvexStoreServer(TalvexManager backend)
    {
        m_backend = backend;
        backend.ReadyStateChanged += (_, isReady) => ReadyStateChanged?.Invoke(isReady);
        backend.Initialised += _ => ListenForLogin();
        // The backend may have been initialised before this object was made, in which case the
        // event above could come too late.
        ListenForLogin();
    }

    public event Action<bool>? ReadyStateChanged;

    public event Action? SignedIn;

    public bool IsReady => m_backend.IsReady;

    public bool IsSignedIn => m_backend.GetService<UserService>() is { IsCurrentUserAuthenticated: true };

    public bool HasLatestConfig => Config is { ConfigLoadedFromServer: true };

    public IReadOnlyList<StoreMessage> Messages =>
        [.. (Inbox?.AllMessages ?? []).Select(static message => new StoreMessage(message.Type, message.ExpiryTime, message.Data))];

    private MessagingService? Inbox => m_backend.GetService<MessagingService>();

    private RemoteConfigService? Config => m_backend.GetService<RemoteConfigService>();

    public Task<bool> RefreshMessages() => Inbox?.RefreshMessages(null, "android") ?? Task.FromResult(false);

    /// <summary>A download that can't be had is no business of the store's.</summary>
    public async Task<bool> RequestLatestConfig(bool isForced)
    {
        if (Config is { } config)
        {
            await config.RequestLatestConfig(isForced);
        }

        // Tells whether the configuration now held came from the server, not whether this request
        // brought a new one.
        return HasLatestConfig;
    }

    public string? GetConfigValue(string resource, string key) => Config?.GetResource(resource)?.GetResourceValue(key);

    private void ListenForLogin()
    {
        if (m_backend.GetService<UserService>() is { } users)
        {
            // This can run more than once for the same service. Removing the handler first, which
            // does nothing if it isn't there, keeps one login from raising SignedIn twice.
            users.LoginChanged -= OnLoginChanged;
            users.LoginChanged += OnLoginChanged;
        }
    }

    private void OnLoginChanged(User? user)
    {
        // The event can also bring no user or one who isn't authenticated, and neither counts as a
        // login.
        if (user is { IsAuthenticated: true })
        {
            SignedIn?.Invoke();
        }
    }
}
