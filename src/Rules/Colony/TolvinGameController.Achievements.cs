namespace BrakmorTolvin.Rules;

/// <content>Sign-in to the platform's games service, and its achievements.</content>
public sealed partial class TolvinGameController
{
    private const string RequestedSignIn = "GPG_RequestedSignIn";
    private const string HasSignedIn = "GPG_HasSignedIn";
    private const double SecondsBetweenChecks = 30;

    public event Action? SocialSignInBeganEvent;

    public event Action<bool>? SocialSignInCompletedEvent;

    public static ISocialPlatform SocialPlatform { get; set; } = null!;

    /// <summary>Signs the player in and tells whether that worked.</summary>
    public async Task<bool> DoSocialSignIn()
    {
        SocialSignInBeganEvent?.Invoke();
        bool success = await SocialPlatform.Authenticate();
        Preferences.SetInt(RequestedSignIn, 1);
        if (success)
        {
            Preferences.SetInt(HasSignedIn, 1);
            WatchForSignOut().Forget();
        }

        SocialSignInCompletedEvent?.Invoke(success);
        return success;
    }

    public void ReportAchievement(string identifier, double percentComplete) => SocialPlatform.ReportProgress(identifier, percentComplete);

    /// <summary>Reports each of the achievements for which the player has come far enough.</summary>
    public void ReportAchievements<T>(T reached, (T Needed, string Id)[] achievements) where T : IComparable<T>
    {
        foreach ((T needed, string id) in achievements)
        {
            if (reached.CompareTo(needed) >= 0)
            {
                ReportAchievement(id, 100);
            }
        }
    }

    /// <summary>After every present that has paid.</summary>
    public void ReportPestAchievement() => ReportAchievements(PestsSquished, AchievementIds.OfPests);

    /// <summary>Looks at the lifetime earnings again and again.</summary>
    public async Task CheckLifetimeEarningsForAchievements()
    {
        while (!IsDestroyed)
        {
            await Wait.RealSeconds(SecondsBetweenChecks);
            ReportAchievements(LifeTimeEarnings, AchievementIds.OfEarnings);
        }
    }

    /// <summary>A player who once declined isn't asked again at the start.</summary>
    private void StartSocialPlatformLogin()
    {
        if (Preferences.GetInt(RequestedSignIn) != 1 || Preferences.GetInt(HasSignedIn) == 1)
        {
            DoSocialSignIn().Forget();
        }
    }

    private async Task WatchForSignOut()
    {
        await Wait.Until(static () => !SocialPlatform.IsAuthenticated);
        Log.Info(GameLog.SOCIAL_PLATFORM, "User has signed out");
        Preferences.SetInt(RequestedSignIn, 0);
        Preferences.SetInt(HasSignedIn, 0);
    }
}
