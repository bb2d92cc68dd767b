using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Puts the profile of this machine beside a better one from elsewhere, and lets the player choose.</summary>
public sealed class CloudConflictResolutionPopup : Component
{
    public Popup Popup { get; set; } = null!;

    public ProfileUI LocalProfile { get; set; } = null!;

    public ProfileUI ServerProfile { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>True for the one from elsewhere; null when the popup was closed without a choice.</summary>
    public bool? ChoosesServer { get; private set; }

    /// <param name="reason">The text that says why the player is asked; none when they have asked themselves.</param>
    /// <returns>Whether the player goes on with the profile from elsewhere.</returns>
    public async Task<bool> ShowModalPopup(string local, SavedGame server, string? reason = null)
    {
        string question = LocalisationManager.Instance.Translate("CloudSave_Choose_Colony");
        Text.Text = reason is null ? question : $"{LocalisationManager.Instance.Translate(reason)}\n{question}";
        // The start of the game asks as well, and the loading picture lies over everything.
        GameLoader.Instance.Reveal();
        ChoosesServer = null;
        LocalProfile.Set(local, LocalisationManager.Instance.Translate("CloudSave_This_Machine"));
        ServerProfile.Set(server.Profile, server.Machine);
        Popup.OpenPopup();
        await Wait.Until(() => !Popup.IsOpen);
        return ChoosesServer == true;
    }

    public void ChooseLocal() => Choose(false);

    public void ChooseServer() => Choose(true);

    protected override void OnCreated() =>
        CloudSaveManager.Instance.AskPlayer = (local, server) => ShowModalPopup(local, server, "CloudSave_Conflict_Text");

    private void Choose(bool server)
    {
        Log.Info(GameLog.SAVE_DATA, "[CloudSave] ResolveConflict - {0} chosen", server ? "Server" : "Local");
        ChoosesServer = server;
        Popup.ClosePopup();
    }
}

/// <summary>What a profile is worth, for somebody who has to choose one.</summary>
public sealed record ProfileUI(Label Name, Label SoftCurrencyText, Label PremiumCurrencyText, Label MutantText, Label LastSavedAtText)
{
    public void Set(string profile, string name)
    {
        ValueMap values = JSON.Deserialise(profile) as ValueMap ?? [];
        Name.Text = name;
        SoftCurrencyText.Text = TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(values.GetDouble("LifeTimeEarnings"), 2, true);
        PremiumCurrencyText.Text = LocalisationManager.DetailsInUse.Fill("{0}", [(long)values.GetDouble("CurrentGoldTotal")]);
        MutantText.Text = TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(
            values.GetMap("InvestorData")?.GetDouble("LifeTimeInvestorsEarned") ?? 0, 0, true);
        LastSavedAtText.Text = ProfileDates.FromSeconds(values.GetDouble("TimeStampUtc")) is { } saved
            ? DateFormatter.ToFormatedDate(ProfileDates.ToLocal(saved))
            : "-";
    }
}
