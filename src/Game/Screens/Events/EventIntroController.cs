using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The raccoon introduces an event that the player hasn't looked at yet: first what it is about, then how events work. When one has ended,
/// he brings what was earned and not collected.
/// </summary>
public sealed class EventIntroController : SingletonInstance<EventIntroController>
{
    private const double TapToContinueDelay = .3;
    private const float Volume = .35f;

    private const int Farewell = 2;

    private int m_page;
    private bool m_isIntroducing;

    public Popup Popup { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public Label ButtonText { get; set; } = null!;

    public QVButton TapToContinueButton { get; set; } = null!;

    /// <summary>Shown with the first and with the second text.</summary>
    public IReadOnlyList<SceneObject> ExpressionStates { get; set; } = [];

    private static EventModeManager Events => EventModeManager.Instance;

    public static bool ShouldShow() => Events.ActiveEvent is { } active && !string.IsNullOrWhiteSpace(active.EventIntroLocalisationId)
        && Events.ActiveEventProgressData.ViewCount < 1;

    /// <summary>Opens when nobody else is talking, and ends as soon as it is open.</summary>
    public async Task Show()
    {
        if (m_isIntroducing)
        {
            return;
        }

        m_isIntroducing = true;
        try
        {
            await WaitForSilence();
        }
        finally
        {
            m_isIntroducing = false;
        }

        if (!ShouldShow() || Events.ActiveEvent is not { } active)
        {
            return;
        }

        Open(0, active.EventIntroLocalisationId);
        if (active.IsOldEvent)
        {
            Events.NoteView();
        }
    }

    public void OnTapped()
    {
        if (m_page == 0)
        {
            Turn(1, "Event_Generic_00_Desc");
            Popup.OpenPopup();
            return;
        }

        Popup.ClosePopup();
        if (m_page != Farewell)
        {
            EventModePopup.Instance.Show();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Events.EventChanged += OnEventChanged;
        Events.LeftoversGiven += OnLeftoversGiven;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Events.EventChanged -= OnEventChanged;
        Events.LeftoversGiven -= OnLeftoversGiven;
    }

    private static Task WaitForSilence() => Wait.Until(static () => TutorialManager.Instance.CurrentTutorial is null
        && !PopupManager.Instance.IsAnyOpen && TolvinGameController.Instance.State == GameState.Main);

    /// <summary>An event may begin at any time, also after the start of the game has asked for one.</summary>
    private void OnEventChanged(EventData? eventData)
    {
        if (ShouldShow())
        {
            Show().Forget();
        }
    }

    private void OnLeftoversGiven(EventData eventData, IReadOnlyList<EventData.RewardConfig> rewards) => TellOf(eventData, rewards).Forget();

    private async Task TellOf(EventData eventData, IReadOnlyList<EventData.RewardConfig> rewards)
    {
        await WaitForSilence();
        Open(Farewell, "Event_Leftovers", LocalisationManager.Instance.Translate(eventData.LocalisationId),
            string.Join(" + ", rewards.GroupBy(static reward => reward.RewardData).Select(rewards =>
                EventModeRewardPopulator.Describe(eventData, rewards.Key, rewards.Sum(static reward => reward.Quantity)))));
    }

    private void Open(int page, string key, params object[] values)
    {
        Turn(page, key, values);
        Popup.OpenPopup();
        TolvinSound.nufPopup.Play(Volume);
    }

    private void Turn(int page, string key, params object[] values)
    {
        m_page = page;
        Text.SetText(key, values);
        ButtonText.SetText(page == Farewell ? "Welcome_Back_Collect" : "Event_Intro_Next");
        for (int index = 0; index < ExpressionStates.Count; index++)
        {
            ExpressionStates[index].Active = index == page % ExpressionStates.Count;
        }

        // Whoever still taps at the game must not miss the text.
        TapToContinueButton.Interactable = false;
        LetContinue(page).Forget();
    }

    private async Task LetContinue(int page)
    {
        await Wait.RealSeconds(TapToContinueDelay);
        TapToContinueButton.Interactable |= m_page == page;
    }
}
