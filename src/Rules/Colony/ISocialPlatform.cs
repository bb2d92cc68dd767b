namespace BrakmorTolvin.Rules;

/// <summary>The service that signs the player in and shows achievements.</summary>
public interface ISocialPlatform
{
    bool IsAuthenticated { get; }

    Task<bool> Authenticate();

    void ReportProgress(string achievement, double percent);

    /// <summary>Opens the screen with the player's achievements.</summary>
    void ShowAchievements();
}
