/*
 * Fills one row of the event screen and handles its collect button. Populate remembers the event
 * and the index, sets the texts and the tile, and leaves to ShowState what depends on the
 * progress. Button_Collect reads the remembered pair, books the reward with EventModeManager and
 * refreshes the whole popup, which leads back to Populate for each row in use.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;
using static BrakmorTolvin.Rules.EventModeManager;

namespace BrakmorTolvin.Game;

/// <summary>Shows a reward of an event: what it is, what it takes, and whether it can be collected.</summary>
public sealed class EventModeRewardPopulator : Component
{
    private const int GoldBars = 10;
    private const float Volume = .3f;

    private int m_index;
    private EventData? m_event;

    public SceneObject Card { get; set; } = null!;

    public SceneObject Tile { get; set; } = null!;

    public Label DescriptionText { get; set; } = null!;

    public Label EffectText { get; set; } = null!;

    public Label CurrencyRequiredText { get; set; } = null!;

    public SceneObject CurrencyContainer { get; set; } = null!;

    public Label MissingText { get; set; } = null!;

    public QVButton CollectButton { get; set; } = null!;

    public SceneObject TickContainer { get; set; } = null!;

    /// <summary>
    /// A token is named after its event, and its quantity is added from 2 upwards: one token gives
    /// the bare name, three give the name and the quantity text. Other rewards have the quantity
    /// within their own text. EventIntroController uses this too, with the quantities of equal
    /// rewards summed.
    /// </summary>
    public static string Describe(EventData eventData, RewardData? type, int quantity) => type?.RewardType == RewardData.Reward.Token
        ? LocalisationManager.Instance.Translate($"{eventData.LocalisationId}_Token")
            + (quantity > 1 ? " " + LocalisationManager.Instance.TranslateWithParameter("Event_Token_Quantity", quantity) : "")
        : LocalisationManager.Instance.TranslateWithParameter(type?.LocalisationId ?? "", quantity);

    /// <summary>
    /// The index must lie within Rewards, and ShowState relies on the event being set first.
    /// </summary>
    public void Populate(EventData eventData, int index)
    {
        (m_event, m_index) = (eventData, index);
        EventData.RewardConfig reward = eventData.Rewards[index];
        RewardData.Reward type = reward.RewardData?.RewardType ?? RewardData.Reward.None;
        (Icon icon, uint colour) = EventLook.Of(eventData).OfReward(type);
        Tile.ShowOnTile(icon, colour);
        bool isToken = type == RewardData.Reward.Token;
        DescriptionText.Text = Describe(eventData, reward.RewardData, reward.Quantity);
        EffectText.Text = isToken ? EventModeTokenContainer.DescribeEffect(eventData, 1) : "";
        // Switched off rather than just left empty, so that the layout centres the description
        // alone.
        EffectText.Object.Active = isToken;
        CurrencyRequiredText.Text = LocalisationManager.DetailsInUse.Fill("{0}", [reward.CurrencyRequired]);
        ShowState();
    }

    public void Button_Collect()
    {
        // Asks for the state again at the moment of the tap, so a second tap on a reward already
        // collected does nothing.
        if (m_event is not { } active || EventModeManager.Instance.GetRewardState(m_index) != RewardState.PendingCollection)
        {
            return;
        }

        EventData.RewardConfig reward = active.Rewards[m_index];
        // Booked before the sound and the flight of gold, so that the refresh below already finds
        // the new state.
        EventModeManager.Instance.CollectedReward(m_index);
        switch (reward.RewardData?.RewardType)
        {
            case RewardData.Reward.Gold:
                TolvinSound.piggyBankAddGold.Play(Volume);
                GoldFlights.Instance.Launch(Tile, reward.Quantity, GoldBars);
                break;
            case RewardData.Reward.Oddballs:
                TolvinSound.spaceBaseGatchaCreate.Play(Volume);
                break;
            default:
                TolvinSound.celebration.Play(Volume);
                break;
        }

        EventModePopup.Instance.Refresh();
        // Starts slightly enlarged and settles back to normal size within .4 s.
        Card.Scale = new(1.06f);
        Card.ScaleTo(1, .4f, Ease.OutBack);
    }

    private void ShowState()
    {
        RewardState state = EventModeManager.Instance.GetRewardState(m_index);
        // With 50 required and 30 gathered, 20 are missing. Once enough is gathered this may be
        // zero or less, but the text is hidden then, as it shows just in the state NotReady.
        int missing = m_event!.Rewards[m_index].CurrencyRequired - EventModeManager.Instance.ActiveEventProgressData.CurrencyCount;
        CurrencyContainer.Fill(Pills.Pill(state == RewardState.NotReady ? Theme.Plum : Theme.Blue, CurrencyContainer.Rect!.Height));
        Card.Fill(Panels.Card(state switch
        {
            RewardState.PendingCollection => Theme.ReadyCard,
            RewardState.Collected => EventModeLayout.CollectedCard,
            _ => Colours.White,
        }));
        MissingText.Object.Active = state == RewardState.NotReady;
        MissingText.Text = LocalisationManager.Instance.TranslateWithParameter("Event_To_Go", missing);
        TickContainer.Active = state == RewardState.Collected;
        // One condition decides whether the button is seen, can be pressed and calls for
        // attention, so the three can't drift apart.
        CollectButton.Object.Active = CollectButton.Interactable = state == RewardState.PendingCollection;
        CollectButton.ReadyEnabled = CollectButton.Interactable;
    }
}
