namespace BrakmorTolvin.Game;

/// <summary>Writes the time that is left like a clock: "1:42:18" or "0:42".</summary>
internal static class Countdown
{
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
