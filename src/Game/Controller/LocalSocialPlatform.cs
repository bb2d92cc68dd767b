/*
 * Stores each achievement's percentage under a prefixed key in KeyValueStorage, and needs no
 * sign-in.
 */
namespace BrakmorTolvin.Game;

/// <summary>Keeps the achievements with the player's progress on this machine.</summary>
public sealed class LocalSocialPlatform : ISocialPlatform
{
    private const string KeyStart = "Achievement_";

    public bool IsAuthenticated => true;

    public Task<bool> Authenticate() => Task.FromResult(true);

    /// <summary>From 0 to 100.</summary>
    public static double GetProgress(string achievement) =>
        KeyValueStorage.TryGetValue(KeyStart + achievement, out double percent) ? percent : 0;

    public void ReportProgress(string achievement, double percent)
    {
        // Progress only rises: after 60, a report of 40 or 60 writes and logs nothing. An
        // achievement without an entry counts as 0, so reporting 0 creates none.
        if (percent > GetProgress(achievement))
        {
            KeyValueStorage.SetValue(KeyStart + achievement, percent);
            Log.Info(GameLog.SOCIAL_PLATFORM, "Reporting achievement {0}: {1}%", achievement, percent);
        }
    }
}
