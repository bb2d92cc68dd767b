/*
 * Pairs a kind of reminder with its due time and the condition for showing it. Boost and mission
 * reminders ask their managers at each read, while day reminders draw a random morning counted
 * from now. Texts and the player's consent come from the base class.
 */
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

/// <summary>Reminds of something that is due in the game, or that a day's earnings wait.</summary>
/// <inheritdoc cref="NotificationData"/>
public sealed class NotificationDefinition(NotificationType type, string texts, bool hasAlternate = false)
    : NotificationData(texts, hasAlternate)
{
    private const int FirstHour = 8;
    private const int NumHours = 3;
    private const int NumMinutes = 30;

    /// <summary>
    /// Consent is checked first; without it neither manager is asked.
    /// </summary>
    public override bool ShouldShow => base.ShouldShow && type switch
    {
        NotificationType.AdBoostReminder => AdBoostManager.Instance.BoostTimeRemaining > 0,
        NotificationType.MissionReminder => MissionManager.Instance.GetLastNewMissionTime(out _),
        _ => true,
    };

    /// <summary>
    /// Without a mission time the guard fails and the last arm gives a date a year ahead;
    /// ShouldShow is false then too.
    /// </summary>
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

    /// <summary>
    /// Stays below 100, where ReEngageDefinition starts counting.
    /// </summary>
    public override int NotificationId => (int)type;

    /// <summary>
    /// Counts local calendar days: from Monday 23:50, one day gives Tuesday between 08:00 and
    /// 10:29. Each call draws anew, so two reads can differ.
    /// </summary>
    private static DateTime MorningIn(int days) => ProfileDates.ToUtc(ProfileDates.ToLocal(Time.UtcNow).Date
        .AddDays(days)
        .AddHours(FirstHour + RandomSource.Shared.Next(NumHours))
        .AddMinutes(RandomSource.Shared.Next(NumMinutes)));
}
