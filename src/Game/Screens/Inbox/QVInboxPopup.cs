using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows what a message brings. It is paid when the player has closed the popup.</summary>
public sealed class QVInboxPopup : Component
{
    private const string DefaultTitleText = "Inbox_Default_Title";
    private const string DefaultMessageText = "Inbox_Default_Message";
    private const float Volume = .3f;

    private readonly SemaphoreSlim m_turns = new(1);

    public Popup Popup { get; set; } = null!;

    public Label TitleText { get; set; } = null!;

    public Label MessageText { get; set; } = null!;

    public Label SoftCurrencyText { get; set; } = null!;

    public Label PremiumCurrencyText { get; set; } = null!;

    public Label MutantText { get; set; } = null!;

    /// <summary>The rows with the three amounts, in the same order.</summary>
    public IReadOnlyList<SceneObject> CurrencyContainers { get; set; } = [];

    public SceneObject IAPContainer { get; set; } = null!;

    /// <summary>Stands for an oddball, which shows itself afterwards.</summary>
    public SceneObject Capsule { get; set; } = null!;

    /// <summary>Ends when the player has closed the popup. Rewards wait for each other, and for whatever screen is open.</summary>
    public async Task ShowModalPopup(InboxReward reward)
    {
        await m_turns.WaitAsync();
        try
        {
            await Wait.Until(static () => !PopupManager.Instance.IsAnyOpen && TolvinGameController.Instance.State == GameState.Main);
            Populate(reward);
            Popup.OpenPopup();
            TolvinSound.celebration.Play(Volume);
            await Wait.Until(() => !Popup.IsOpen);
        }
        finally
        {
            m_turns.Release();
        }
    }

    protected override void OnCreated()
    {
        QVInboxHandler.Instance.ShowReward = ShowModalPopup;
        QVInboxHandler.Instance.ShowRavozor = static oddball =>
            PopupManager.Instance.Get(PopupNames.Oddball)?.Get<RavozorUIIndividualPopup>()?.OpenPopup(oddball);
    }

    /// <summary>A message brings the key of one of the game's texts, or its own words.</summary>
    private static string Read(string text, string otherwise) =>
        LocalisationManager.Instance.TryTranslate(text.Length > 0 ? text : otherwise, out string? known) ? known! : text;

    private void Populate(InboxReward reward)
    {
        TitleText.Text = Read(reward.Title, DefaultTitleText);
        MessageText.Text = Read(reward.Text, DefaultMessageText);
        SoftCurrencyText.Text = TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(reward.Cash, 2, false);
        PremiumCurrencyText.Text = LocalisationManager.DetailsInUse.Fill("{0}", [reward.Gold]);
        MutantText.Text = TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(reward.Mutants, 2, false);
        (CurrencyContainers[0].Active, CurrencyContainers[1].Active, CurrencyContainers[2].Active) =
            (reward.Cash > 0, reward.Gold > 0, reward.Mutants > 0);
        IAPContainer.Active = reward.Product == MessageIAPReward.DogCompanion;
        Capsule.Active = reward.IsEmpty;
    }
}
