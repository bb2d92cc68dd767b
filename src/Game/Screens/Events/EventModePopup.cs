/*
 * Opens the event screen and keeps it up to date. Show records the view, opens the popup, fills it
 * through Refresh and, the first time, reveals the rows one by one. While enabled, the screen
 * listens for changes of currency, language and perks; the first two refresh everything, the last
 * just the tokens. OnDisabled must mirror OnEnabled, or each opening would add another set of
 * handlers.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The screen of an event: what the player has gathered, and the rewards for it.</summary>
public sealed class EventModePopup : SingletonInstance<EventModePopup>
{
    private const double SecondsBetweenRows = .15;

    /// <summary>
    /// Spares rebuilding the scene when the same event is refreshed, as happens with each change of
    /// currency.
    /// </summary>
    private EventData? m_staged;

    public Popup Popup { get; set; } = null!;

    /// <summary>Holds the scene of the event that was shown last.</summary>
    public SceneObject Stage { get; set; } = null!;

    public Label TitleText { get; set; } = null!;

    public Sprite CurrencyIcon { get; set; } = null!;

    public RollingNumber CurrencyOwned { get; set; } = null!;

    /// <summary>Says where to get more.</summary>
    public SceneObject Hint { get; set; } = null!;

    public EventModeTokenContainer Tokens { get; set; } = null!;

    public IReadOnlyList<EventModeRewardPopulator> Populators { get; set; } = [];

    private static EventModeManager Events => EventModeManager.Instance;

    public void Show()
    {
        // Neither a missing event nor an old one opens the screen.
        if (Events.ActiveEventIgnoreExpiration is not { IsOldEvent: false })
        {
            return;
        }

        // Has to be read before NoteView records this view, or the first visit couldn't be told
        // from later ones.
        bool isFirst = Events.ActiveEventProgressData.ViewCount == 0;
        Events.IsScreenOpen = true;
        Events.NoteView();
        Popup.OpenPopup();
        Refresh();
        if (isFirst)
        {
            RevealRows().Forget();
        }
    }

    public void Refresh()
    {
        if (Events.ActiveEventIgnoreExpiration is not { } active)
        {
            return;
        }

        var look = EventLook.Of(active);
        if (m_staged != active)
        {
            m_staged = active;
            EventModeLayout.FillStage(Stage, look);
            CurrencyIcon.Picture = Icons.Picture(look.CurrencyIcon, EventModeLayout.CurrencySize);
        }

        TitleText.SetText(active.LocalisationId);
        CurrencyOwned.Show(Events.ActiveEventProgressData.CurrencyCount);
        Hint.Active = !Events.IsCompleted;
        for (int row = 0; row < Populators.Count; row++)
        {
            // Rows without a reward are switched off and not populated, as their index would lie
            // beyond the end of Rewards.
            Populators[row].Object.Active = row < active.Rewards.Count;
            if (row < active.Rewards.Count)
            {
                Populators[row].Populate(active, row);
            }
        }

        Tokens.Refresh();
    }

    protected override void OnEnabled()
    {
        TolvinGameController.Instance.EventCurrencyChangedEvent += Refresh;
        LocalisationManager.OnLanguageChangedEvent += Refresh;
        Events.PerksManager.OnPerkChanged += OnPerkChanged;
    }

    /// <summary>However the screen goes, the event goes on.</summary>
    protected override void OnDisabled()
    {
        TolvinGameController.Instance.EventCurrencyChangedEvent -= Refresh;
        LocalisationManager.OnLanguageChangedEvent -= Refresh;
        Events.PerksManager.OnPerkChanged -= OnPerkChanged;
        Events.IsScreenOpen = false;
    }

    private void OnPerkChanged(int environment, int room) => Tokens.Refresh();

    /// <summary>The first time, the player sees one reward after the other.</summary>
    private async Task RevealRows()
    {
        // Input stays blocked until the last row has started to grow; the finally block gives it
        // back even if a step fails, so the player isn't locked out.
        TolvinUIController.Instance.BlockInput();
        try
        {
            // Shrinks all rows before the first wait, so that none is seen at full size ahead of
            // its turn.
            foreach (EventModeRewardPopulator row in Populators)
            {
                row.Object.Scale = System.Numerics.Vector2.Zero;
            }

            foreach (EventModeRewardPopulator row in Populators)
            {
                await Wait.RealSeconds(SecondsBetweenRows);
                // Not awaited, so the rows overlap: each grows for .35 s while the next starts
                // after .15 s. Six rows have all started after about .9 s.
                _ = row.Object.ScaleTo(1, .35f, Ease.OutBack);
            }
        }
        finally
        {
            TolvinUIController.Instance.UnblockInput();
        }
    }
}
