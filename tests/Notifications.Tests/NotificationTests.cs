/*
 * Drives a notification manager and the desktop platform by a clock that the tests move by hand,
 * and records what is shown as badge number, title and link. The nested Reminders manager takes
 * its notifications from the static list s_reminders, because its singleton base creates it and a
 * test cannot hand it anything. The constructor empties that list and sets the platform factory
 * before a test first touches Reminders.Instance.
 */
namespace BrakmorTolvin.Notifications.Tests;

public sealed class NotificationTests : PlatformTest
{
    private static readonly List<Reminder> s_reminders = [];
    private readonly List<string> m_shown = [];

    public NotificationTests()
    {
        Preferences.Open(null);
        s_reminders.Clear();
        // Trim removes the space that is left at the end when a notification has no link.
        LocalNotifications.CreatePlatform = () => new LocalNotificationsPlatform_Desktop(
            notification => m_shown.Add($"{notification.BadgeNumber} {notification.Title} {notification.DeepLink}".Trim())) { HasPermission = true };
    }

    [Fact]
    public void Reminders_come_in_order_while_the_player_is_away_and_never_otherwise()
    {
        // Only "just" and "soon" may appear. The lower limit lies between 12 and 13 seconds,
        // "late" falls after the two hours of absence, and the others are past, unwanted or throw
        // when asked for their time.
        s_reminders.AddRange(
        [
            new("late", 3 * 3600), new("soon", 3600) { Link = "no link" }, new("too soon", 12), new("past", -5),
            new("unwanted", 1800) { IsWanted = false }, new("broken", 1800) { IsBroken = true }, new("just", 13) { Link = "game://x/" },
        ]);
        Reminders.Instance.Initialise();
        // A second call must not schedule anything twice.
        Reminders.Instance.Initialise();
        Clock.Advance(TimeSpan.FromSeconds(1));
        // Counts the offsets from the moment of hiding; without this the second that has just
        // passed would push "just" down to 12 seconds.
        s_reminders.ForEach(static reminder => reminder.Base = Time.UtcNow);
        Assert.Empty(m_shown);

        MainLoop.SetHidden(true);
        Clock.Advance(TimeSpan.FromHours(2));
        // Badges count up by due time, 13 seconds before 3600, and "no link" is dropped because it
        // is not a usable address.
        Assert.Equal(["1 just game://x/", "2 soon"], m_shown);
        MainLoop.SetHidden(false);
        // The clock is now four hours on, past the three of "late", which stays silent because the
        // player is back.
        Clock.Advance(TimeSpan.FromHours(2));
        Assert.Equal(2, m_shown.Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public async Task The_permission_and_the_registration_are_remembered()
    {
        LocalNotifications.CreatePlatform = static () => new LocalNotificationsPlatform_Desktop { HasPermission = false };
        Assert.False(Reminders.Instance.HasAskedForNotifications);
        Assert.False(await Reminders.Instance.RequestPermissionForNotifications());
        // Having asked is remembered even though the answer was no.
        Assert.True(Reminders.Instance.HasAskedForNotifications);
        Reminders.Instance.RegisterDeviceForPushNotifications();
        // The registration is not awaited, so it gets two frames before the restart.
        RunFrames(2);
        Restart();
        Assert.True(Reminders.Instance.HasAskedForNotifications);
        Assert.True(Reminders.Instance.HasRegisteredForPushNotifications);
    }

    [Fact]
    public void The_desktop_gets_title_and_message_as_plain_text()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        string folder = Directory.CreateDirectory(Path.Combine(DataFolder.Path, "bin")).FullName;
        string output = Path.Combine(folder, "output");
        string command = Path.Combine(folder, "notify-send");
        // Writes each argument followed by a bar, and renames the file only when it is complete,
        // so the wait below cannot see half an output.
        File.WriteAllText(command, $"#!/bin/sh\nprintf '%s|' \"$@\" > '{output}.part'\nmv '{output}.part' '{output}'\n");
        File.SetUnixFileMode(command, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string? path = Environment.GetEnvironmentVariable("PATH");
        // Put first, so that this script is found before an installed notify-send.
        Environment.SetEnvironmentVariable("PATH", folder + ":" + path);
        try
        {
            using var desktop = new LocalNotificationsPlatform_Desktop();
            desktop.ScheduleNotification(new(1, "--help $(id)", "Gold & <b>more</b>") { ScheduledTime = Time.UtcNow });
            Clock.Advance(TimeSpan.FromSeconds(1));
            Assert.True(SpinWait.SpinUntil(() => File.Exists(output), 5000));
            // The "--" ends the options, so a title that begins with dashes stays text. No shell
            // expands $(id), and the markup in the message arrives escaped.
            Assert.EndsWith("|--|--help $(id)|Gold &amp; &lt;b&gt;more&lt;/b&gt;|", File.ReadAllText(output));
        }
        finally
        {
            // The variable belongs to the whole process, so other tests would inherit it.
            Environment.SetEnvironmentVariable("PATH", path);
        }
    }

    private sealed class Reminders : NotificationManager<Reminders>
    {
        protected override void PopulateNotifications() => m_allNotifications.AddRange(s_reminders);
    }

    private sealed class Reminder(string title, double seconds) : ANotification
    {
        public DateTime Base { get; set; } = Time.UtcNow;

        public bool IsBroken { get; init; }

        public override bool ShouldShow => IsWanted;

        public bool IsWanted { get; init; } = true;

        public override DateTime NotificationTimeUTC => IsBroken ? throw new InvalidOperationException() : Base.AddSeconds(seconds);

        /// <summary>
        /// The same id for all, and still the test expects two of them to be shown.
        /// </summary>
        public override int NotificationId => 1;

        public override string Title => title;

        public override string Body => "";

        public override string? DeepLink => Link;

        public string? Link { get; init; }
    }
}
