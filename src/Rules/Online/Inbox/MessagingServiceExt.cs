using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>What the game asks of messages beyond what the backend's library knows.</summary>
public static class MessagingServiceExt
{
    /// <summary>Seconds since 1970: the backend's time where there is one, which the player can't turn.</summary>
    public static long ServerTime =>
        CoreObjectManager.GetService<TimeService>()?.ComputedCurrentServerTimeRaw ?? Time.UtcDate.ToEpochTimestamp();

    public static bool IsExpired(this Message message) => ServerTime >= message.ExpiryTime;

    /// <summary>The message that starts first.</summary>
    public static Message GetOldestMessage(this IReadOnlyList<Message> messages) => messages.MinBy(static message => message.StartingTime)!;
}
