namespace BrakmorTolvin.Core;

/// <summary>Converts between dates and seconds since 1970.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTime EpochTimeStamp = DateTime.UnixEpoch;

    /// <summary>Whole seconds; a local time counts as if it were UTC.</summary>
    public static long ToEpochTimestamp(this DateTime time) => (time.Ticks - EpochTimeStamp.Ticks) / TimeSpan.TicksPerSecond;

    public static DateTime ToDateTime(this long timestamp) => EpochTimeStamp.AddSeconds(timestamp);
}
