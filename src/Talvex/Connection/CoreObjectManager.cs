namespace BrakmorTolvin.Talvex;

/// <summary>Where services and game find the backend. All of it is empty in a game without one.</summary>
public static class CoreObjectManager
{
    public static ARequestManager<Error>? ServerConnection { get; set; }

    public static IOnlineServiceManager? ServiceManager { get; set; }

    /// <summary>The device's push messages, set by whoever receives them.</summary>
    public static IPushMessages? PushMessages { get; set; }

    public static T? GetService<T>() where T : OnlineService => ServiceManager?.GetService<T>();
}

/// <summary>The services of the backend, found by their class.</summary>
public interface IOnlineServiceManager
{
    T? GetService<T>() where T : OnlineService;

    void AddService<T>(T service) where T : OnlineService;
}
