using BrakmorTolvin.Localisation;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>How long a present takes to come, as exact as the player reads it.</summary>
public static class PresentTimer
{
    private const int Day = 86400;
    private const int Hour = 3600;

    /// <summary>0 when it is there.</summary>
    public static long GetSecondsLeft(StoreProduct product)
    {
        double seconds = StoreManager.Instance.IAPManager.SecondsUntil(product);
        int step = seconds switch
        {
            > Day => Hour,
            > Hour => 60,
            _ => 1,
        };
        return (long)Math.Ceiling(seconds / step) * step;
    }

    public static string Write(long seconds) => TimeSpanFormatter.UnixTimeSpanToFormattedString(seconds, keepZeros: false);
}
