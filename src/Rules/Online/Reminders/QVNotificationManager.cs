using BrakmorTolvin.Notifications;

namespace BrakmorTolvin.Rules;

/// <summary>The game's reminders. They are scheduled when the player leaves and taken back when the player returns.</summary>
public sealed class QVNotificationManager : NotificationManager<QVNotificationManager>
{
    /// <summary>A player who has agreed already, such as on another machine, is called on this one too.</summary>
    public void RegisterForPushNotifications()
    {
        if (TutorialManager.Instance.IsComplete(TutorialType.EnableNotifications))
        {
            RegisterForNotifications().Forget();
        }
    }

    /// <summary>The player wants to be called: asks the system for what is still missing.</summary>
    public async Task RegisterForNotifications()
    {
        bool isAllowed = HasAskedForNotifications ? HasPermissionForNotifications : await RequestPermissionForNotifications();
        if (isAllowed && !HasRegisteredForPushNotifications)
        {
            RegisterDeviceForPushNotifications();
        }
    }

    protected override void PopulateNotifications()
    {
        TutorialManager.Instance.OnTutorialEnded += tutorial =>
        {
            if (tutorial.Type == TutorialType.EnableNotifications)
            {
                RegisterForNotifications().Forget();
            }
        };
        m_allNotifications.AddRange(
        [
            new NotificationDefinition(NotificationType.AdBoostReminder, "Notification_AdBoost"),
            new NotificationDefinition(NotificationType.MissionReminder, "Notification_Mission"),
            new NotificationDefinition(NotificationType.Day1Reminder, "Notification_Day1", hasAlternate: true),
            new NotificationDefinition(NotificationType.Day3Reminder, "Notification_Day3"),
            new NotificationDefinition(NotificationType.Day7Reminder, "Notification_Day7"),
            new NotificationDefinition(NotificationType.Day14Reminder, "Notification_Day14"),
            new ReEngageDefinition(30, "Notification_Day7"),
        ]);
    }
}
