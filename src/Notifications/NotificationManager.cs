namespace BrakmorTolvin.Notifications;

/// <summary>
/// Schedules the game's reminders when the player leaves, and takes all of them back when the player returns. The game derives its own
/// from it, fills <see cref="m_allNotifications"/> and calls <see cref="Initialise"/> at its start.
/// </summary>
public abstract class NotificationManager<T> : SimpleSingleton<T> where T : NotificationManager<T>, new()
{
    private const string HAS_ASKED_KEY = "Notifications.HasAsked";
    private const string HAS_PERMISSION_KEY = "Notifications.HasPermission";
    private const string HAS_REGISTERED_KEY = "Notifications.HasRegistered";

    protected readonly List<ANotification> m_allNotifications = [];

    protected NotificationManager()
    {
        PushNotifications.Instance.DeviceRegistered += OnDeviceRegistered;
        PushNotifications.Instance.DeviceRegistrationError += OnDeviceRegistrationError;
    }

    /// <summary>The argument is the push token, which is a secret.</summary>
    public event Action<string>? DeviceRegistered;

    /// <summary>The argument tells what went wrong.</summary>
    public event Action<string>? DeviceRegistrationError;

    /// <summary>The system lets the game send reminders.</summary>
    public bool HasPermissionForNotifications => LocalNotifications.Instance.HasPermission;

    public bool HasAskedForNotifications => HasPermissionForNotifications || DefaultSave.Instance.GetBool(HAS_ASKED_KEY);

    public bool HasRegisteredForPushNotifications => DefaultSave.Instance.GetBool(HAS_REGISTERED_KEY);

    /// <summary>In minutes. What is due sooner isn't worth a reminder.</summary>
    protected virtual double MinNotificationDelay => 0.2;

    public void Initialise()
    {
        LocalNotifications.Instance.CancelAllNotifications();
        Application.ApplicationQuit -= ScheduleAll;
        Application.ApplicationQuit += ScheduleAll;
        Application.ApplicationPaused -= OnAppPaused;
        Application.ApplicationPaused += OnAppPaused;
        m_allNotifications.Clear();
        PopulateNotifications();
    }

    /// <summary>Asks for the permission to send reminders, and tells whether the game has it.</summary>
    public async Task<bool> RequestPermissionForNotifications()
    {
        bool isGranted = await LocalNotifications.Instance.RequestPermission() == PermissionState.Granted;
        DefaultSave.Instance.SetBool(HAS_PERMISSION_KEY, isGranted);
        DefaultSave.Instance.SetBool(HAS_ASKED_KEY, true);
        DefaultSave.Instance.Save();
        return isGranted;
    }

    public void RegisterDeviceForPushNotifications() => PushNotifications.Instance.RegisterDevice();

    public override void Dispose()
    {
        if (PushNotifications.Exists)
        {
            PushNotifications.Instance.DeviceRegistered -= OnDeviceRegistered;
            PushNotifications.Instance.DeviceRegistrationError -= OnDeviceRegistrationError;
        }

        base.Dispose();
    }

    /// <summary>Adds the game's reminders to <see cref="m_allNotifications"/>.</summary>
    protected abstract void PopulateNotifications();

    /// <summary>A link that can't be read costs the link, not the reminder.</summary>
    private static Uri? ReadLink(string? address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? link) ? link : null;

    private static LocalNotification Describe(ANotification reminder) => new(reminder.NotificationId, reminder.Title, reminder.Body)
    {
        ScheduledTime = reminder.NotificationTimeUTC,
        Icon = reminder.Icon,
        Group = reminder.NotificationGroup,
        Channel = reminder.NotificationChannel,
        DeepLink = ReadLink(reminder.DeepLink),
    };

    private void OnAppPaused(bool isPaused)
    {
        if (isPaused)
        {
            ScheduleAll();
        }
        else
        {
            LocalNotifications.Instance.CancelAllNotifications();
        }
    }

    private void ScheduleAll()
    {
        List<LocalNotification> due = [];
        foreach (ANotification reminder in m_allNotifications)
        {
            try
            {
                reminder.Prepare();
                if (reminder.ShouldShow && IsWorthIt(reminder))
                {
                    due.Add(Describe(reminder));
                }
            }
            catch (Exception exception)
            {
                Log.Error(LogID.NOTIFICATIONS, "Notification {0} is left out: {1}", reminder.GetType().Name, exception.Message);
            }
        }

        LocalNotifications.Instance.CancelAllNotifications();
        int badge = 0;
        foreach (LocalNotification notification in due.OrderBy(static item => item.ScheduledTime))
        {
            LocalNotifications.Instance.ScheduleNotification(notification with { BadgeNumber = ++badge });
        }
    }

    private bool IsWorthIt(ANotification reminder) =>
        (reminder.NotificationTimeUTC - Time.UtcNow).TotalMinutes > MinNotificationDelay;

    private static void SetRegistered(bool isRegistered)
    {
        DefaultSave.Instance.SetBool(HAS_REGISTERED_KEY, isRegistered);
        DefaultSave.Instance.Save();
    }

    private void OnDeviceRegistered(string token)
    {
        SetRegistered(true);
        DeviceRegistered?.Invoke(token);
    }

    private void OnDeviceRegistrationError(string message)
    {
        SetRegistered(false);
        DeviceRegistrationError?.Invoke(message);
    }
}
