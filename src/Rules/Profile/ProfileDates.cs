using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>
/// How the saved profile writes dates: as local time like 07/04/2025 18:05:09. The game itself reckons in universal time, because local
/// time jumps when the clocks change or the player travels.
/// </summary>
public static class ProfileDates
{
    private const double LastUnixSecond = 253402300799;

    public static string ToText(DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <param name="contextId">Tells in the log which date was bad.</param>
    public static DateTime ToDateTimeSafe(string value, DateTime fallback, int contextId)
    {
        if (DateTime.TryParse(value, CultureInfo.InvariantCulture, out DateTime date))
        {
            return date;
        }

        Log.Error(GameLog.SAVE_DATA, "\"{0}\" is no date. Context {1}.", value, contextId);
        return fallback;
    }

    /// <summary>A moment written as seconds since 1970, or null when that is none.</summary>
    public static DateTime? FromSeconds(double seconds) =>
        seconds is > 0 and < LastUnixSecond ? DateTime.UnixEpoch.AddSeconds(seconds) : null;

    public static double ToSeconds(DateTime moment) => (moment - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>None when there is no such span on the calendar.</summary>
    public static TimeSpan ToSpan(double seconds) => Math.Abs(seconds) < LastUnixSecond ? TimeSpan.FromSeconds(seconds) : default;

    public static DateTime ToLocal(DateTime moment) => TimeZoneInfo.ConvertTimeFromUtc(moment, Time.Clock.LocalTimeZone);

    /// <summary>A date at either end of the calendar has no neighbour in another time zone and stays as it is.</summary>
    public static DateTime ToUtc(DateTime date) => date switch
    {
        { Kind: DateTimeKind.Utc } => date,
        { Year: > 1 and < 9999 } => DateTime.SpecifyKind(date - Time.Clock.LocalTimeZone.GetUtcOffset(date), DateTimeKind.Utc),
        _ => DateTime.SpecifyKind(date, DateTimeKind.Utc),
    };
}
