using BrakmorTolvin.Localisation;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>
/// How long a present takes to come: whole days at first, a clock at the end. Either is short enough for a small bar in every language.
/// </summary>
public static class PresentTimer
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;
    private const int LongestClock = 2 * Day;

    /// <summary>0 when it is there.</summary>
    public static long GetSecondsLeft(StoreProduct product)
    {
        double seconds = StoreManager.Instance.IAPManager.SecondsUntil(product);
        int step = seconds > LongestClock ? Hour : 1;
        return (long)Math.Ceiling(seconds / step) * step;
    }

    public static string Write(long seconds)
    {
        if (seconds > LongestClock)
        {
            return TimeSpanFormatter.UnixTimeSpanToFormattedString((seconds + Day - 1) / Day * Day, keepZeros: false);
        }

        Span<char> text = stackalloc char[16];
        return text[..Countdown.Write(text, seconds)].ToString();
    }
}
