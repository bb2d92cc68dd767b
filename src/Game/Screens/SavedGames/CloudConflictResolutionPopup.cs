using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Puts the profile of this machine beside a better one from elsewhere, and lets the player choose.</summary>
public sealed class CloudConflictResolutionPopup : Component
{
    private const double SecondsUntilWaiting = .5;

    public Popup Popup { get; set; } = null!;

    public ProfileUI LocalProfile { get; set; } = null!;

    public ProfileUI ServerProfile { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>True for the one from elsewhere; null when the popup was closed without a choice.</summary>
    public bool? ChoosesServer { get; private set; }

    /// <param name="reason">The text that says why the player is asked; none when they have asked themselves.</param>
    /// <returns>Whether the player goes on with the profile from elsewhere.</returns>
    public async Task<bool> ShowModalPopup(SavedGame local, SavedGame server, string? reason = null)
    {
        string question = LocalisationManager.Instance.Translate("CloudSave_Choose_Colony");
        Text.Text = reason is null ? question : $"{LocalisationManager.Instance.Translate(reason)}\n{question}";
        // The start of the game asks as well, and the loading picture lies over everything.
        GameLoader.Instance.Reveal();
        ChoosesServer = null;
        LocalProfile.Set(local, LocalisationManager.Instance.Translate("CloudSave_This_Machine"));
        ServerProfile.Set(server, server.Machine);
        Popup.OpenPopup();
        await Wait.Until(() => !Popup.IsOpen);
        return ChoosesServer == true;
    }

    public void ChooseLocal() => Choose(false);

    public void ChooseServer() => Choose(true);

    protected override void OnCreated() =>
        CloudSaveManager.Instance.AskPlayer = async (local, server) =>
        {
            bool choosesServer = await ShowModalPopup(local, server, server.Stats! > local.Stats! ? "CloudSave_Conflict_Text" : null);
            WaitForStart().Forget();
            return choosesServer;
        };

    /// <summary>
    /// The start goes on when the folder has taken the other colony, which may be slow. Nothing is saved before that, so nobody plays.
    /// </summary>
    private async Task WaitForStart()
    {
        Task going = Wait.Until(() => GameLoader.Instance.LoadState != GameLoaderState.CloudStep || Popup.IsOpen);
        if (await Task.WhenAny(going, Wait.RealSeconds(SecondsUntilWaiting)) != going)
        {
            MessagePopup.ShowLoadingScreen();
            await going;
            MessagePopup.CloseLoadingScreen();
        }
    }

    private void Choose(bool server)
    {
        Log.Info(GameLog.SAVE_DATA, "[CloudSave] ResolveConflict - {0} chosen", server ? "Server" : "Local");
        ChoosesServer = server;
        Popup.ClosePopup();
    }
}

/// <summary>What a profile is worth, for somebody who has to choose one.</summary>
/// <param name="Cover">The furthest world that the colony has reached.</param>
public sealed record ProfileUI(
    Sprite Cover, Label Name, Label SoftCurrencyText, Label PremiumCurrencyText, Label MutantText,
    Label TimePlayedText, Label LastSavedAtText)
{
    public const float CoverSize = 92;

    public void Set(SavedGame game, string name)
    {
        Cover.Picture = Icons.Picture(Icon.Burrow + game.Environment, CoverSize);
        Name.Text = name;
        SoftCurrencyText.Text = TolvinHelpers.DescribeAmount(game.Stats!.LifetimeEarnings);
        PremiumCurrencyText.Text = LocalisationManager.DetailsInUse.Fill("{0}", [(long)game.Gold]);
        MutantText.Text = TolvinHelpers.DescribeAmount(InvestorManager.Count(game.Stats.LifetimeMutants));
        TimePlayedText.Text = game.TimePlayed is { } played ? Countdown.Describe(played.TotalSeconds) : "-";
        LastSavedAtText.Text = game.Saved == default ? "-" : DateFormatter.ToFormatedDate(ProfileDates.ToLocal(game.Saved));
    }
}
