namespace BrakmorTolvin.Notifications;

/// <summary>A reminder that the game may send to a player who is away. It is asked anew whenever the player leaves.</summary>
public abstract class ANotification
{
    public abstract bool ShouldShow { get; }

    public abstract DateTime NotificationTimeUTC { get; }

    public abstract int NotificationId { get; }

    /// <summary>Reminders of one group, from 0 up, take each other's place where the system can do that.</summary>
    public virtual int NotificationGroup => -1;

    public virtual string NotificationChannel => "default";

    public virtual string Icon => LocalNotification.DefaultIcon;

    public abstract string Title { get; }

    public abstract string Body { get; }

    /// <summary>What in the game it leads to.</summary>
    public virtual string? DeepLink => null;

    /// <summary>Called before the reminder is asked for anything.</summary>
    public virtual void Prepare() { }
}
