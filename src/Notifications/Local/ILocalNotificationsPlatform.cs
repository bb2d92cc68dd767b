namespace BrakmorTolvin.Notifications;

/// <summary>The system's own way to notify a player who looks at something else.</summary>
public interface ILocalNotificationsPlatform : IDisposable
{
    /// <summary>The system takes the game's notifications.</summary>
    bool HasPermission { get; }

    /// <summary>Asks the player where the system wants that, and answers in any case.</summary>
    Task<PermissionState> RequestPermission();

    void CancelAllNotifications();

    void ScheduleNotification(LocalNotification notification);
}

/// <summary>What the player has answered to the system.</summary>
public enum PermissionState
{
    Invalid = -1,
    Denied = 0,

    /// <summary>Only the system's settings can change it; another question wouldn't be shown.</summary>
    DeniedAndDontAskAgain = 1,

    Granted = 2,
}
