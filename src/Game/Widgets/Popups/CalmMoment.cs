namespace BrakmorTolvin.Game;

/// <summary>
/// When something may open by itself: on the main screen, with the player in the middle of nothing and the raccoon silent for a while.
/// </summary>
internal static class CalmMoment
{
    private const double SecondsWithoutPress = 2.5;

    /// <summary>After that it belongs to another moment.</summary>
    private const double Patience = 40;

    /// <returns>False when the player was busy all the time, or something else has opened.</returns>
    public static async Task<bool> Come()
    {
        double calmSince = Time.Now;
        double end = Time.Now + Patience;
        await Wait.Until(() =>
        {
            if (!IsFree || Pointer.Wheel != default)
            {
                calmSince = Time.Now;
            }

            return IsCalm() || Time.Now >= end;
        });

        // Of several that have waited, only the first may open.
        return IsCalm() && IsFree;

        bool IsCalm() => Time.Now - calmSince >= SecondsWithoutPress;
    }

    private static bool IsFree => TutorialManager.Instance is { IsResting: false, Stage.IsPlayerFree: true };
}
