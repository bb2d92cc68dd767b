namespace BrakmorTolvin.Game;

/// <summary>Does what the buttons of the settings screen say.</summary>
public sealed class AboutController : Component
{
    // The service may never answer, and the player must not be locked out for that.
    private const int SignInSeconds = 30;

    /// <summary>Opens the choice of saved games, where there is a service that keeps them.</summary>
    public static Action? ShowSavedGames { get; set; }

    /// <summary>Each is there when what it opens is.</summary>
    public IReadOnlyList<(QVButton Button, Func<bool> IsAvailable)> LinkButtons { get; set; } = [];

    public IReadOnlyList<SceneObject> LinkRows { get; set; } = [];

    /// <summary>Has room for the rows that are there.</summary>
    public CanvasRect Window { get; set; } = null!;

    private static TolvinGameController Controller => TolvinGameController.Instance;

    public void OnRateClicked() => RateGamePopup.Instance.DoRateGame();

    public void OnSupportClicked() => Open(Links.CustomerSupport());

    public void OnMoreGamesClicked()
    {
        if (ViewHelpers.ShowErrorIfOffine())
        {
            return;
        }

        var page = new WebView("CrossClose");
        page.WebViewClosed += page.Dispose;
        page.Load(new Uri(Links.MoreGames()));
        page.Show();
    }

    public void ShowAcheivementsUI() =>
        WhenSignedIn("Dialog_SocialSignIn_GooglePlay", TolvinGameController.SocialPlatform.ShowAchievements).Forget();

    public void OnGooglePlaySavedGamesClicked() =>
        WhenSignedIn("Dialog_SocialSignIn_GooglePlay_CloudSave", static () => ShowSavedGames?.Invoke()).Forget();

    /// <summary>Opens the player's choices about data.</summary>
    public void OnPrivacyClicked() => ConsentManager.Instance.OpenManageConsentLink();

    public void OnResetClicked() =>
        MessagePopup.ShowWarning("Dialog_Hard_Reset_Message", "Dialog_Hard_Reset_Title", "Settings_Reset", Controller.HardResetGame);

    protected override void OnEnabled()
    {
        foreach ((QVButton button, Func<bool> isAvailable) in LinkButtons)
        {
            button.Object.Active = isAvailable();
        }

        int rows = 0;
        foreach (SceneObject row in LinkRows)
        {
            row.Active = row.Children.Any(static button => button.Active);
            rows += row.Active ? 1 : 0;
        }

        Window.SetHeight(SettingsLayout.HeightWith(rows));
    }

    private static void Open(string link)
    {
        if (!ViewHelpers.ShowErrorIfOffine())
        {
            Browser.Open(link);
        }
    }

    /// <summary>Asks the player to sign in first where that is needed.</summary>
    private static async Task WhenSignedIn(string error, Action show)
    {
        if (!TolvinGameController.SocialPlatform.IsAuthenticated && !await SignIn())
        {
            MessagePopup.ShowErrorMessage(error, "Dialog_SocialSignIn_Title");
            return;
        }

        show();
    }

    private static async Task<bool> SignIn()
    {
        TolvinUIController.Instance.BlockInput();
        try
        {
            return await Controller.DoSocialSignIn().WaitAsync(TimeSpan.FromSeconds(SignInSeconds), Time.Clock);
        }
        catch (TimeoutException)
        {
            return false;
        }
        finally
        {
            TolvinUIController.Instance.UnblockInput();
        }
    }
}
