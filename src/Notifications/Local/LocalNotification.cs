namespace BrakmorTolvin.Notifications;

/// <summary>A notification that is ready for the system.</summary>
public sealed record LocalNotification(int Identifier, string Title, string Message)
{
    public const string DefaultIcon = "notification_icon";

    /// <summary>In UTC. A time that has passed means at once.</summary>
    public DateTime ScheduledTime { get; init; }

    /// <summary>Its place among those that are scheduled, from 1.</summary>
    public int BadgeNumber { get; init; }

    public string Icon { get; init; } = DefaultIcon;

    public string Channel { get; init; } = "default";

    /// <summary>-1 for none.</summary>
    public int Group { get; init; } = -1;

    public Uri? DeepLink { get; init; }
}
