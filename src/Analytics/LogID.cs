namespace BrakmorTolvin.Telemetry;

/// <summary>The log categories of analytics. No attribute of an event is ever written there.</summary>
[LogCategoryHolder]
internal static class LogID
{
    [LogCategory]
    public static readonly int ANALYTICS = ConsoleLog.CreateCategory("Analytics");

    [LogCategory]
    public static readonly int APPSFLYER = ConsoleLog.CreateCategory("QV_AppsFlyer");
}
