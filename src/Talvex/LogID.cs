using System.Numerics;

namespace BrakmorTolvin.Talvex;

/// <summary>The log categories of the backend client. No token, session id or answer is ever written there.</summary>
[LogCategoryHolder]
public static class LogID
{
    [LogCategory]
    public static readonly int TALVEX = ConsoleLog.CreateCategory("Talvex", new Vector4(0, 1, 0.5f, 1));

    [LogCategory]
    public static readonly int SERVER_API = ConsoleLog.CreateCategory("SERVER_API");
}
