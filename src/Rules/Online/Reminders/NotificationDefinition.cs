using BrakmorTolvin.Localisation;
using BrakmorTolvin.Notifications;

namespace BrakmorTolvin.Rules;

/// <summary>What a reminder is about; the number is the notification's own.</summary>
public enum NotificationType
{
    NONE = 0,
    AdBoostReminder = 1,
    MissionReminder = 2,
    Day1Reminder = 3,
    Day3Reminder = 4,
    Day7Reminder = 5,
    Day14Reminder = 6,
}

/// <summary>A reminder for a player who has agreed to be called.</summary>
/// <param name="texts">How the keys of its texts begin.</param>
/// <param name="hasAlternate">Half of the time it says something else.</param>
public sealed class NotificationDefinition(NotificationType type, string texts, bool hasAlternate = false) : ANotification
{
    private const int FirstHour = 8;
    private const int NumHours = 3;
    private const int NumMinutes = 30;

    public override bool ShouldShow => TutorialManager.Instance.IsComplete(TutorialType.EnableNotifications) && type switch
    {
        NotificationType.AdBoostReminder => AdBoostManager.Instance.BoostTimeRemaining > 0,
        NotificationType.MissionReminder => MissionManager.Instance.GetLastNewMissionTime(out _),
        _ => true,
    };

    public override DateTime NotificationTimeUTC => type switch
    {
        NotificationType.AdBoostReminder => AdBoostManager.Instance.EndingStamp,
        NotificationType.MissionReminder when MissionManager.Instance.GetLastNewMissionTime(out DateTime time) => time,
        NotificationType.Day1Reminder => MorningIn(1),
        NotificationType.Day3Reminder => MorningIn(3),
        NotificationType.Day7Reminder => MorningIn(7),
        NotificationType.Day14Reminder => MorningIn(14),
        _ => Time.UtcNow.AddYears(1),
    };

    public override int NotificationId => (int)type;

    public override string Title => LocalisationManager.Instance.Translate(texts + "_Title");

    public override string Body => LocalisationManager.Instance.Translate(
        texts + (hasAlternate && RandomSource.Shared.Next(2) == 0 ? "_Message_Alternate" : "_Message"));

    private static DateTime MorningIn(int days) => ProfileDates.ToUtc(ProfileDates.ToLocal(Time.UtcNow).Date
        .AddDays(days)
        .AddHours(FirstHour + RandomSource.Shared.Next(NumHours))
        .AddMinutes(RandomSource.Shared.Next(NumMinutes)));
}
