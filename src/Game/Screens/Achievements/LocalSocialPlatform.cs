/*
 * Stores a percentage per achievement in KeyValueStorage under a prefixed key and opens the
 * achievements popup on request. ReportProgress saves first and raises Reached afterwards, so a
 * listener that asks for the progress already gets the new value.
 */
namespace BrakmorTolvin.Game;

/// <summary>Keeps the achievements with the player's progress on this machine.</summary>
public sealed class LocalSocialPlatform : ISocialPlatform
{
    private const string KeyStart = "Achievement_";
    private const double Whole = 100;

    /// <summary>The player has just reached this achievement.</summary>
    public static event Action<string>? Reached;

    public bool IsAuthenticated => true;

    public static bool IsReached(string achievement) => GetProgress(achievement) >= Whole;

    /// <summary>From 0 to 100.</summary>
    public static double GetProgress(string achievement) =>
        KeyValueStorage.TryGetValue(KeyStart + achievement, out double percent) ? percent : 0;

    public Task<bool> Authenticate() => Task.FromResult(true);

    public void ShowAchievements() => PopupManager.Instance.Get(PopupNames.Achievements)?.OpenPopup();

    public void ReportProgress(string achievement, double percent)
    {
        // Progress never goes down. With 40 stored, a report of 30 is ignored and 100 is saved and
        // announced; a second 100 ends here, unannounced.
        if (percent <= GetProgress(achievement))
        {
            return;
        }

        KeyValueStorage.SetValue(KeyStart + achievement, percent);
        Log.Info(GameLog.SOCIAL_PLATFORM, "Reporting achievement {0}: {1}%", achievement, percent);
        if (percent >= Whole)
        {
            Reached?.Invoke(achievement);
        }
    }
}
