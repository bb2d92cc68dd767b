namespace BrakmorTolvin.Talvex;

/// <summary>Gets a token from one service at which players can log in.</summary>
public abstract class AuthServiceHandler : Component
{
    /// <summary>The service says that a token is no longer good.</summary>
    public event Action<string>? AuthTokenInvalidated;

    public abstract string AuthServiceName { get; }

    /// <summary>The token; empty when there is none.</summary>
    /// <param name="presentUi">The player may be asked.</param>
    public abstract Task<string> AuthenticateUser(bool presentUi);

    protected void InvokeAuthInvalidated(string token) => AuthTokenInvalidated?.Invoke(token);
}

/// <summary>Serves the anonymous accounts, which need nobody's word.</summary>
public sealed class GUIDAuthHandler : AuthServiceHandler
{
    public override string AuthServiceName => UserAuthService.Anonymous;

    public override async Task<string> AuthenticateUser(bool presentUi)
    {
        await Wait.NextFrame();
        return "0";
    }
}

/// <summary>Knows the services at which players can log in, and logs out whoever's token is no longer good.</summary>
[SingletonFlags(CreationFlags.AllowAutomaticCreation | CreationFlags.AllowFindObjects)]
public sealed class AuthServiceManager : BaseSingleton<AuthServiceManager>
{
    /// <summary>The service and the token.</summary>
    public event Action<string, string>? AuthTokenInvalidated;

    public AuthServiceHandler[] AuthServiceHandlers { get; set; } = [];

    public AuthServiceHandler? GetAuthService(string serviceName) =>
        Array.Find(AuthServiceHandlers, handler => handler.AuthServiceName == serviceName);

    public void OnAuthInvalidated(string authServiceName, string authToken)
    {
        AuthTokenInvalidated?.Invoke(authServiceName, authToken);
        if (CoreObjectManager.GetService<UserService>() is { } users && users.CurrentUser?.PrimaryAuthService?.Type == authServiceName)
        {
            users.Logout();
        }
    }

    protected override void OnStarted()
    {
        foreach (AuthServiceHandler handler in AuthServiceHandlers)
        {
            handler.AuthTokenInvalidated += token => OnAuthInvalidated(handler.AuthServiceName, token);
        }
    }
}
