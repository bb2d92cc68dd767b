namespace BrakmorTolvin.Notifications;

/// <summary>The system's own way to notify a player who looks at something else.</summary>
public interface ILocalNotificationsPlatform : IDisposable
{
    /// <summary>The system takes the game's notifications.</summary>
    bool HasPermission { get; }

    /// <summary>Asks the player where the system wants that, and answers in any case.</summary>
    Task<bool> RequestPermission();

    void CancelAllNotifications();

    void ScheduleNotification(LocalNotification notification);
}
