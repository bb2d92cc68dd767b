using BrakmorTolvin.Talvex;
using static BrakmorTolvin.Rules.TimedEvent;

namespace BrakmorTolvin.Rules;

/// <summary>
/// The messages by which the game's own events start, every year on their dates, in a game that has no backend to send any.
/// </summary>
public static class PackedEventMessages
{
    /// <summary>Rooms that a newcomer buys first, before the game has something special on top.</summary>
    private const int LeastUpgrades = 100;

    /// <summary>In the player's own time.</summary>
    private static readonly (string EventId, TimedEvent Season)[] s_calendar =
    [
        (PackedEvents.WinterFeast,
            new() { ID = TimedEventID.CHRISTMAS, startTimeInclusive = new(0, 12, 12), endTimeExclusive = new(0, 1, 8) }),
        (PackedEvents.HauntedWeek,
            new() { ID = TimedEventID.HALLOWEEN, startTimeInclusive = new(0, 10, 26), endTimeExclusive = new(0, 11, 2) }),
        (PackedEvents.LunarNewYear, new()
        {
            ID = TimedEventID.CHINESE_NEW_YEAR, startTimeInclusive = new(0, 1, 1), endTimeExclusive = new(0, 1, 15), isLunarTime = true,
        }),
        (PackedEvents.SummerFeast,
            new() { ID = TimedEventID.JULY_FOURTH, startTimeInclusive = new(0, 6, 27), endTimeExclusive = new(0, 7, 11) }),
    ];

    /// <summary>Those of today.</summary>
    public static IReadOnlyList<Message> Current()
    {
        if (TolvinGameController.Instance.LifeTimeUpgrades < LeastUpgrades)
        {
            return [];
        }

        List<Message> messages = [];
        foreach ((string id, TimedEvent season) in s_calendar)
        {
            if (season.GetOpenDays() is (DateTime start, DateTime end))
            {
                messages.Add(Create(id, start, end));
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
