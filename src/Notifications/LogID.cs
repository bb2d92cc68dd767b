namespace BrakmorTolvin.Notifications;

/// <summary>The log category of reminders and push messages. No push token is ever written there.</summary>
[LogCategoryHolder]
internal static class LogID
{
    [LogCategory]
    public static readonly int NOTIFICATIONS = ConsoleLog.CreateCategory("Notifications");
}
