namespace BrakmorTolvin.Rules;

/// <summary>Calls a player who has been gone for a number of days, at the time of day at which they left.</summary>
public sealed class ReEngageDefinition(int daysGone, string texts) : NotificationData(texts)
{
    /// <summary>Beyond the numbers of <see cref="NotificationType"/>.</summary>
    private const int FirstId = 100;

    public override DateTime NotificationTimeUTC => Time.UtcNow.AddDays(daysGone);

    public override int NotificationId => FirstId + daysGone;
}
