using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Writes the time that is left like a clock, "1:42:18" or "0:42", for labels that change every second.</summary>
internal static class Countdown
{
    /// <summary>A round time in the player's language: "8h".</summary>
    public static string Describe(double seconds) => TimeSpanFormatter.UnixTimeSpanToFormattedString((long)seconds, keepZeros: false);

    /// <returns>The count of characters.</returns>
    public static int Write(Span<char> target, int seconds)
    {
        (int hours, int minutes, int rest) = (seconds / 3600, seconds / 60 % 60, seconds % 60);
        int length;
        _ = hours > 0 ? target.TryWrite($"{hours}:{minutes:00}:{rest:00}", out length)
            : target.TryWrite($"{minutes}:{rest:00}", out length);
        return length;
    }
}
