using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>The messages by which the game's own events start, every year on their dates, in a game that has no backend to send any.</summary>
public static class PackedEventMessages
{
    /// <summary>Rooms that a newcomer buys first, before the game has something special on top.</summary>
    private const int LeastUpgrades = 100;

    private static readonly (string EventId, int Month, int Day, int Days)[] s_calendar =
    [
        (PackedEvents.WinterFeast, 12, 12, 27),
        (PackedEvents.HauntedWeek, 10, 26, 7),
    ];

    /// <param name="today">In the player's own time.</param>
    public static IReadOnlyList<Message> Current(DateTime today)
    {
        if (TolvinGameController.Instance.LifeTimeUpgrades < LeastUpgrades)
        {
            return [];
        }

        List<Message> messages = [];
        foreach ((string id, int month, int day, int days) in s_calendar)
        {
            // A feast that began last year may go on.
            for (int year = today.Year - 1; year <= today.Year; year++)
            {
                DateTime start = new(year, month, day);
                if (today >= start && today < start.AddDays(days))
                {
                    messages.Add(Create(id, start, start.AddDays(days)));
                }
            }
        }

        return messages;
    }

    private static Message Create(string eventId, DateTime start, DateTime end) => Message.CreateFromDataTree(NoMarks.Instance, new()
    {
        ["guid"] = $"{eventId}-{start.Year}",
        ["type"] = 6L,
        ["starts"] = ProfileDates.ToUtc(start).ToEpochTimestamp(),
        ["expires"] = ProfileDates.ToUtc(end).ToEpochTimestamp(),
        ["data"] = new ValueMap { ["EventId"] = eventId },
        ["localisation"] = null,
    }, Message.MessageRecipientType.App, 0)!;

    /// <summary>Nobody needs to know that these were read.</summary>
    private sealed class NoMarks : IMessagingService
    {
        public static readonly NoMarks Instance = new();

        public Task<bool> MarkMessageRead(Message message) => Task.FromResult(true);

        public Task<bool> MarkMessageSeen(Message message) => Task.FromResult(true);

        public Task<bool> UpdateMessageMeta(Message message) => Task.FromResult(true);
    }
}
