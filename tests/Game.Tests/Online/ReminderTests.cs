/*
 * Checks which local notifications are scheduled when the game is hidden and that they are
 * withdrawn on return. A recording platform takes the place of the real one and keeps the
 * scheduled items in a list, which cancelling empties.
 */
using BrakmorTolvin.Notifications;

namespace BrakmorTolvin.Game.Tests;

public sealed class ReminderTests : IDisposable
{
    private readonly Platform m_platform = new();

    /// <summary>
    /// The factory is replaced before the test body creates its game. Dispose swaps in one whose
    /// platforms lack permission.
    /// </summary>
    public ReminderTests() => LocalNotifications.CreatePlatform = () => m_platform;

    public void Dispose() => LocalNotifications.CreatePlatform = static () => new Platform { HasPermission = false };

    [Fact]
    public void A_player_who_leaves_is_reminded_of_what_is_due_and_nothing_after_the_return()
    {
        using var game = new PlayedGame();
        AdBoostManager.Instance.SetMultiplier(2);
        DateTime end = AdBoostManager.Instance.EndingStamp;
        MainLoop.SetHidden(true);
        // Copied, because the platform's own list is emptied when the game is shown again.
        LocalNotification[] due = [.. m_platform.Scheduled];
        Assert.Equal(end, due.Single(static item => item.Identifier == (int)NotificationType.AdBoostReminder).ScheduledTime);
        foreach ((NotificationType type, int days) in (ReadOnlySpan<(NotificationType, int)>)
            [(NotificationType.Day1Reminder, 1), (NotificationType.Day3Reminder, 3), (NotificationType.Day14Reminder, 14)])
        {
            // Reminders are set by the player's local calendar day, not by multiples of 24 hours,
            // and fall between 8:00 and 10:29.
            DateTime time = ProfileDates.ToLocal(due.Single(item => item.Identifier == (int)type).ScheduledTime);
            Assert.Equal(Time.LocalNow.Date.AddDays(days), time.Date);
            Assert.InRange(time.TimeOfDay, new TimeSpan(8, 0, 0), new TimeSpan(10, 29, 0));
        }

        Assert.Equal(Time.UtcNow.AddDays(30), due.Max(static item => item.ScheduledTime));
        Assert.All(due, static item => Assert.DoesNotContain("#", item.Title + item.Message));
        MainLoop.SetHidden(false);
        Assert.Empty(m_platform.Scheduled);

        // Permission is still granted here, yet with this tutorial forgotten nothing may be
        // scheduled.
        TutorialManager.Instance.Forget(TutorialType.EnableNotifications);
        MainLoop.SetHidden(true);
        Assert.Empty(m_platform.Scheduled);
        MainLoop.SetHidden(false);
    }

    private sealed class Platform : ILocalNotificationsPlatform
    {
        public List<LocalNotification> Scheduled { get; } = [];

        public bool HasPermission { get; init; } = true;

        public Task<PermissionState> RequestPermission() =>
            Task.FromResult(HasPermission ? PermissionState.Granted : PermissionState.Denied);

        public void CancelAllNotifications() => Scheduled.Clear();

        public void ScheduleNotification(LocalNotification notification) => Scheduled.Add(notification);

        public void Dispose() => Scheduled.Clear();
    }
}
