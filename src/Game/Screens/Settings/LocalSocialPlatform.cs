/*
 * Stands in for an online service by storing each achievement's highest percentage, and a running
 * count of the completed ones, in KeyValueStorage. Logging in therefore succeeds at once, and
 * showing the achievements means a message with the count.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Keeps the achievements with the player's progress on this machine.</summary>
public sealed class LocalSocialPlatform : ISocialPlatform
{
    private const string KeyStart = "Achievement_";
    /// <summary>
    /// Kept apart from the single achievements, so that the message needs no list of their names;
    /// without the underscore it cannot clash with a key made from KeyStart.
    /// </summary>
    private const string CountKey = "AchievementsReached";

    public bool IsAuthenticated => true;

    public Task<bool> Authenticate() => Task.FromResult(true);

    /// <summary>From 0 to 100.</summary>
    public static double GetProgress(string achievement) =>
        KeyValueStorage.TryGetValue(KeyStart + achievement, out double percent) ? percent : 0;

    public void ShowAchievements()
    {
        LocalisationManager texts = LocalisationManager.Instance;
        MessagePopup.Instance.Box.Show(() => new Message(
            texts.Translate("Settings_Achievements"),
            texts.TranslateWithParameter("Settings_Achievements_Reached", CountReached()),
            new Answer(texts.Translate("Misc_Ok"))));
    }

    public void ReportProgress(string achievement, double percent)
    {
        // Progress only rises. Reports of 40, 100 and 100 again store twice and count once, as the
        // last is not above what is stored.
        if (percent > GetProgress(achievement))
        {
            KeyValueStorage.SetValue(KeyStart + achievement, percent);
            KeyValueStorage.SetValue(CountKey, CountReached() + (percent >= 100 ? 1 : 0));
            Log.Info(GameLog.SOCIAL_PLATFORM, "Reporting achievement {0}: {1}%", achievement, percent);
        }
    }

    private static int CountReached() => KeyValueStorage.TryGetValue(CountKey, out int count) ? count : 0;
}
