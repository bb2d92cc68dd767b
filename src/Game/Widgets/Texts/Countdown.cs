using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Writes the time that is left like a clock, "1:42:18" or "0:42", for labels that change every second.</summary>
internal static class Countdown
{
    /// <summary>A round time in the player's language: "8h", and "0s" when none is left.</summary>
    public static string Describe(double seconds) => TimeSpanFormatter.UnixTimeSpanToFormattedString((long)seconds, keepZeros: seconds < 1);

    /// <param name="keepsWidth">Writes minutes below ten with two digits: "00:42".</param>
    /// <returns>The count of characters.</returns>
    public static int Write(Span<char> target, double seconds, bool keepsWidth = false)
    {
        long whole = (long)Math.Clamp(seconds, 0, TimeSpan.FromDays(36500).TotalSeconds);
        (long hours, long minutes, long rest) = (whole / 3600, whole / 60 % 60, whole % 60);
        int length;
        _ = hours > 0 ? target.TryWrite($"{hours}:{minutes:00}:{rest:00}", out length)
            : keepsWidth ? target.TryWrite($"{minutes:00}:{rest:00}", out length)
            : target.TryWrite($"{minutes}:{rest:00}", out length);
        return length;
    }
}
