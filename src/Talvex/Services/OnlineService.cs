namespace BrakmorTolvin.Talvex;

/// <summary>A group of calls of the backend.</summary>
public abstract class OnlineService
{
    protected ARequestManager<Error> m_requestManager = null!;

    /// <summary>None for services whose calls are whole paths.</summary>
    public virtual string? ServiceURLName => null;

    public virtual string? ServiceVersionString => null;

    /// <summary>Other services are there, but only those before this one in the list have started.</summary>
    public virtual void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager) =>
        m_requestManager = requestManager;

    public virtual void Stop() { }

    protected string GetServiceURL(string call) => ServiceURLName is null ? call : $"/{ServiceURLName}/{ServiceVersionString}/{call}";

    /// <summary>A call for the player who is logged in.</summary>
    protected Request CallForPlayer(string call) => new(GetServiceURL(call), Request.Options.RequireAuth);
}

/// <summary>A service that knows the player.</summary>
public abstract class PlayerService : OnlineService
{
    protected UserService? m_userService;

    protected bool IsPlayerLoggedIn => m_userService is { IsCurrentUserAuthenticated: true };

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        m_userService = serviceManager.GetService<UserService>();
    }
}
