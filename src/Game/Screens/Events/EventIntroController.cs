using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The raccoon introduces an event that the player hasn't looked at yet: first what it is about, then how events work.</summary>
public sealed class EventIntroController : SingletonInstance<EventIntroController>
{
    private const double TapToContinueDelay = .3;
    private const float Volume = .35f;

    private int m_page;

    public Popup Popup { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public QVButton TapToContinueButton { get; set; } = null!;

    /// <summary>Shown with the first and with the second text.</summary>
    public IReadOnlyList<SceneObject> ExpressionStates { get; set; } = [];

    private static EventModeManager Events => EventModeManager.Instance;

    public static bool ShouldShow() => Events.ActiveEvent is { } active && !string.IsNullOrWhiteSpace(active.EventIntroLocalisationId)
        && Events.ActiveEventProgressData.ViewCount < 1;

    /// <summary>Opens when nobody else is talking, and ends as soon as it is open.</summary>
    public async Task Show()
    {
        await Wait.Until(static () => TutorialManager.Instance.CurrentTutorial is null && !PopupManager.Instance.IsAnyOpen);
        if (Events.ActiveEvent is not { } active)
        {
            return;
        }

        Turn(0, active.EventIntroLocalisationId);
        Popup.OpenPopup();
        TolvinSound.nufPopup.Play(Volume);
        if (active.IsOldEvent)
        {
            Events.ActiveEventProgressData.ViewCount++;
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
        EventModePopup.Instance.Show();
    }

    private void Turn(int page, string key)
    {
        m_page = page;
        Text.SetText(key);
        for (int index = 0; index < ExpressionStates.Count; index++)
        {
            ExpressionStates[index].Active = index == page;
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
