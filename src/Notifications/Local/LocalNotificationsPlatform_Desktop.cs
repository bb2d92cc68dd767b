using System.ComponentModel;
using System.Diagnostics;

namespace BrakmorTolvin.Notifications;

/// <summary>
/// Sends the desktop's ordinary notifications where "notify-send" is installed. It can only do so while the program runs: a closed game
/// doesn't speak up.
/// </summary>
public sealed class LocalNotificationsPlatform_Desktop : ILocalNotificationsPlatform
{
    private const string Command = "notify-send";

    /// <summary>No timer runs for much longer.</summary>
    private static readonly TimeSpan s_longestWait = TimeSpan.FromDays(45);

    private readonly List<ITimer> m_scheduled = [];
    private readonly string m_appName = Parameters.AppName;
    private readonly Action<LocalNotification> m_show;

    /// <param name="show">Shows a notification now, on any thread; the system does so when none is given.</param>
    public LocalNotificationsPlatform_Desktop(Action<LocalNotification>? show = null) => m_show = show ?? ShowBySystem;

    public bool HasPermission { get; init; } = OperatingSystem.IsLinux() && IsInstalled();

    public Task<PermissionState> RequestPermission() =>
        Task.FromResult(HasPermission ? PermissionState.Granted : PermissionState.Denied);

    public void CancelAllNotifications()
    {
        m_scheduled.ForEach(static timer => timer.Dispose());
        m_scheduled.Clear();
    }

    public void ScheduleNotification(LocalNotification notification)
    {
        TimeSpan wait = notification.ScheduledTime - Time.UtcNow;
        if (HasPermission && wait < s_longestWait)
        {
            m_scheduled.Add(Time.Clock.CreateTimer(
                _ => m_show(notification), null, wait > TimeSpan.Zero ? wait : TimeSpan.Zero, Timeout.InfiniteTimeSpan));
        }
    }

    public void Dispose() => CancelAllNotifications();

    private static bool IsInstalled() => (Environment.GetEnvironmentVariable("PATH") ?? "")
        .Split(Path.PathSeparator, StringSplitOptions.RemoveEmptyEntries)
        .Any(static folder => File.Exists(Path.Combine(folder, Command)));

    private void ShowBySystem(LocalNotification notification)
    {
        // The desktop reads the message as markup, but not the title.
        string message = notification.Message.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");
        string[] arguments = ["--app-name", m_appName, "--", notification.Title, message];
        try
        {
            Process.Start(new ProcessStartInfo(Command, arguments) { RedirectStandardError = true })?.Dispose();
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Warning(LogID.NOTIFICATIONS, "The desktop takes no notification: {0}", exception.Message);
        }
    }
}
