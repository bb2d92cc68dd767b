using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>How the saved profile writes dates: as local time like 07/04/2025 18:05:09.</summary>
public static class ProfileDates
{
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

    /// <summary>The date less a time, as far as dates go back.</summary>
    public static DateTime Earlier(DateTime date, TimeSpan time) => date - DateTime.MinValue > time ? date - time : DateTime.MinValue;
}
