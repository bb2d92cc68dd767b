using BrakmorTolvin.Notifications;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The raccoon with his speech bubble. A press anywhere goes on, and who presses the very thing that he points at has understood.
/// </summary>
public sealed class TutorialPopupController : Component, ITutorialStage
{
    private const float Volume = .35f;

    /// <summary>Seconds without a press that show that the player has noticed him, and the most that he waits for them.</summary>
    private const double Pause = .5;
    private const double Patience = 2;

    private double m_lastPress;

    private Action? m_done;

    private int m_speeches;

    private bool m_isWaiting;

    public Popup Popup { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>The raccoon in each of his moods.</summary>
    public IReadOnlyList<SceneObject> ExpressionStates { get; set; } = [];

    /// <summary>Says that a press goes on.</summary>
    public SceneObject TapToContinueVisual { get; set; } = null!;

    public Spotlight Spotlight { get; set; } = null!;

    /// <summary>Holds raccoon and bubble.</summary>
    public CanvasRect Speaker { get; set; } = null!;

    /// <summary>Seconds in which a press still means what was there before.</summary>
    public double TapToContinueDelay { get; set; } = .4;

    /// <summary>The same when he comes, which may be in the middle of a purchase.</summary>
    public double SurpriseDelay { get; set; } = .8;

    public bool IsTaken => m_isWaiting || Popup.IsOpen || Popup.Closing;

    public bool IsPlayerFree =>
        GameLoader.Exists && GameLoader.Instance.LoadState >= GameLoaderState.WelcomeBackStep && TolvinGameController.Instance.GoodToGo
        && TolvinGameController.Instance.MainState == GameMainState.Earth
        && !Pointer.IsDown && !TolvinUIController.Instance.IsInputBlocked && !PopupManager.Instance.IsAnyOpen;

    private static TutorialManager Tutorials => TutorialManager.Instance;

    /// <summary>Not every system lets the game call the player.</summary>
    public bool Has(TutorialType type) => type != TutorialType.EnableNotifications || LocalNotifications.Instance.HasPermission;

    public void Show(TutorialPart? part, Action? done = null)
    {
        m_speeches++;
        if (part is not null)
        {
            Speak(part, done, m_speeches).Forget();
        }
        else if (Popup.Object.Active)
        {
            m_done = done;
            Popup.ClosePopup();
        }
        else
        {
            done?.Invoke();
        }
    }

    protected override void OnCreated()
    {
        Tutorials.Stage = this;
        Tutorials.OnTutorialStarted += static tutorial =>
        {
            if (tutorial.Type is TutorialType.CauseBrakmor or TutorialType.BrakmorIntro
                && TolvinGameController.Instance.State != GameState.Brakmor)
            {
                TolvinUIController.Instance.OpenBrakmorPopup();
            }
        };
        TolvinUIController.Instance.arrowSelector!.SpaceBaseVisited += static isThere =>
        {
            if (isThere)
            {
                WelcomeToSpace().Forget();
            }
        };
        Popup.OnEnterAnimationEnd += () => OnArrived(SurpriseDelay);
        Popup.OnReopenAnimationStart += HideTapToContinue;
        Popup.OnReopenAnimationEnd += () => OnArrived(TapToContinueDelay);
        Popup.OnExitAnimationStart += HideTapToContinue;
        Popup.OnExitAnimationEnd += Finish;
        Spotlight.Clicked += Tutorials.OnTutorialButtonClicked;
    }

    protected override void OnFrame()
    {
        if (Pointer.WasPressed)
        {
            m_lastPress = Time.Now;
        }

        if (Popup.IsOpen && Spotlight.IsTargetClicked)
        {
            Tutorials.SkipText();
        }
    }

    /// <summary>The way there may have begun with a press on what he points at, and he comes once both have arrived.</summary>
    private static async Task WelcomeToSpace()
    {
        ItemScrollAnimation places = TolvinUIController.Instance.arrowSelector!.ScrollingContent;
        await Wait.Until(() => !places.ScreenAnimation.IsPlaying && Tutorials is { CurrentTutorial: null, Stage.IsTaken: false });
        if (places.CurrentIndex == ItemScrollAnimation.SpaceBaseIndex)
        {
            Tutorials.StartTutorial(TutorialType.GoToSpace);
        }
    }

    private async Task Speak(TutorialPart part, Action? done, int speech)
    {
        if (part.AnimationDelay > 0)
        {
            m_isWaiting = true;
            TolvinUIController.Instance.BlockInput();
            await Wait.Seconds(part.AnimationDelay);
            TolvinUIController.Instance.UnblockInput();
            m_isWaiting = false;
        }

        if (speech != m_speeches)
        {
            return;
        }

        m_done = done;
        Text.SetText(part.TextKey);
        for (int index = 0; index < ExpressionStates.Count; index++)
        {
            ExpressionStates[index].Active = index == (int)part.FacialExpression;
        }

        if (Tutorials.CurrentTutorial is { Type: TutorialType.UpgradeRoom1 or TutorialType.UpgradeRoom2 or TutorialType.Presents1 })
        {
            // It is about the first rooms, or the critter that walks above them.
            Sector.Instance.ScrollRect.StopMovement();
            Sector.Instance.ScrollRect.VerticalNormalizedPosition = 1;
        }

        Spotlight.Target = Tutorials.CurrentTutorial is { } tutorial ? TutorialTargets.Find(tutorial) : null;
        Popup.OpenPopup();
        Spotlight.Refresh();
        TutorialLayout.MakeRoom(Speaker, Spotlight.Target);
        TolvinSound.nufPopup.Play(Volume);
    }

    private void OnArrived(double delay)
    {
        Finish();
        ShowTapToContinue(m_speeches, delay).Forget();
    }

    private async Task ShowTapToContinue(int speech, double delay)
    {
        await Wait.Seconds(delay);
        double latest = Time.Now + Patience;
        await Wait.Until(() => Time.Now >= latest || Time.Now - m_lastPress >= Pause);
        if (speech == m_speeches && Popup.IsOpen)
        {
            TapToContinueVisual.Active = Spotlight.Interactable = true;
        }
    }

    private void HideTapToContinue() => TapToContinueVisual.Active = Spotlight.Interactable = false;

    private void Finish()
    {
        Action? done = m_done;
        m_done = null;
        done?.Invoke();
    }
}
