/*
 * Passes each call on to one platform object, which the singleton creates with itself and disposes
 * of with itself. Reminders and push messages both go through it, so cancelling here takes back
 * the scheduled ones of both.
 */
namespace BrakmorTolvin.Notifications;

/// <summary>The notifications of this machine. They stay silent until the program sets a platform.</summary>
public sealed class LocalNotifications : SimpleSingleton<LocalNotifications>
{
    /// <summary>
    /// CreatePlatform is read once per instance; setting it later doesn't change an instance that
    /// exists.
    /// </summary>
    private readonly ILocalNotificationsPlatform m_localNotifications = CreatePlatform();

    /// <summary>The program sets it before the first use.</summary>
    public static Func<ILocalNotificationsPlatform> CreatePlatform { get; set; } = static () => new SilentNotifications();

    public bool HasPermission => m_localNotifications.HasPermission;

    public Task<PermissionState> RequestPermission() => m_localNotifications.RequestPermission();

    public void CancelAllNotifications() => m_localNotifications.CancelAllNotifications();

    public void ScheduleNotification(LocalNotification notification) => m_localNotifications.ScheduleNotification(notification);

    public override void Dispose()
    {
        m_localNotifications.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Answers Denied at once, so whoever awaits the request goes on, and push registration doesn't
    /// start by itself.
    /// </summary>
    private sealed class SilentNotifications : ILocalNotificationsPlatform
    {
        public bool HasPermission => false;

        public Task<PermissionState> RequestPermission() => Task.FromResult(PermissionState.Denied);

        public void CancelAllNotifications() { }

        public void ScheduleNotification(LocalNotification notification) { }

        public void Dispose() { }
    }
}
