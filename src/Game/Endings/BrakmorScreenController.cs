using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The screen with the red button. The first press lifts the glass, the second one ends the world: the new run has begun and is saved
/// before the film starts, so nothing that happens to the program from then on costs the player anything.
/// </summary>
public sealed partial class BrakmorScreenController : Component
{
    private readonly BrakmorSounds m_sounds = new();

    private bool m_isButtonEnabled;

    private bool m_isOpen;

    private bool m_isBlockingInput;

    public enum State
    {
        RedButtonClosed,
        RedButtonOpen,
        Cataclysm,
    }

    /// <summary>Shown while a newcomer ends the first world.</summary>
    public SceneObject[] TutorialNodes { get; set; } = [];

    /// <summary>Taps on the red button while a newcomer wonders what to do.</summary>
    public SceneObject Hand { get; set; } = null!;

    public SceneObject[] NonTutorialNodes { get; set; } = [];

    /// <summary>The first world, before its end.</summary>
    public SceneObject[] TutorialBackgroundNodes { get; set; } = [];

    public SceneObject[] NonTutorialBackgroundNodes { get; set; } = [];

    public CataclysmCharacters CataclysmCharacterController { get; set; } = null!;

    /// <summary>The film runs in it.</summary>
    public SceneObject CataclysmLocator { get; set; } = null!;

    public Popup Popup { get; set; } = null!;

    public Animator Animator { get; set; } = null!;

    /// <summary>Holds the screen's own controls.</summary>
    public CanvasGroup InputShield { get; set; } = null!;

    public BrakmorReward Reward { get; set; } = null!;

    /// <summary>The screen ends a newcomer's first world, which is part of the story and resets nothing.</summary>
    public bool NUFEvent { get; private set; }

    public State CurrentState { get; private set; }

    /// <summary>How the world is ending, or has ended last.</summary>
    public CataclysmFilm? CurrentBrakmor { get; private set; }

    private static TutorialManager Tutorials => TutorialManager.Instance;

    private static InvestorManager Investors => InvestorManager.Instance;

    private static bool IsGainSmall => !Investors.IsNewWorldWorthwhile;

    protected override void OnCreated()
    {
        Popup.OnEnterAnimationStart += OnEnterAnimationStart;
        Popup.OnEnterAnimationEnd += OnEnterAnimationEnd;
        Popup.OnReopenAnimationEnd += OnReopenAnimationEnd;
        Popup.OnExitAnimationStart += OnExitAnimationStart;
        Animator.Events.Add(nameof(OnRedButtonClosed), OnRedButtonClosed);
        Animator.Events.Add(nameof(OnBrakmorCataclysmStart), OnBrakmorCataclysmStart);
        Animator.Events.Add(nameof(OnMutantsApplied), OnMutantsApplied);
        Animator.Events.Add(nameof(OnButtonSequenceComplete), OnButtonSequenceComplete);
        Animator.Events.Add(nameof(EndFilm), EndFilm);
        Animator.Events.Add(nameof(BrakmorReward.CountUp), () => Reward.CountUp(Animator.Speed));
        Tutorials.OnTutorialStarted += OnTutorialStarted;
        Tutorials.OnTutorialWaiting += OnTutorialWaiting;
        Tutorials.OnTutorialEnded += OnTutorialEnded;
        TolvinGameController.Instance.RefreshGameStateFromServerEvent += OnRefreshGameStateFromServer;

        // Whoever was about to end one colony's world may have another colony now.
        TolvinGameController.Instance.ProfileLoaded += OnRedButtonClosed;
        NUFEvent = Tutorials.IsInProgress(TutorialType.CauseBrakmor);
    }

    protected override void OnFrame()
    {
        // While the world ends, the old gain leaves the screen with its card.
        m_sinceRefresh += Time.UnscaledDelta;
        if (CurrentState != State.Cataclysm && m_sinceRefresh >= SecondsBetweenRefreshes)
        {
            m_sinceRefresh = 0;
            RefreshData();
        }
    }

    /// <summary>Whatever switches the screen off, nothing of the end of the world goes on behind the game.</summary>
    protected override void OnDisabled()
    {
        if (!m_isOpen)
        {
            return;
        }

        m_isOpen = false;
        m_sounds.StopAlarm();
        m_sounds.StopFilm();
        EndFilm();
        HurryArea.Active = false;
        UnblockInput();
    }

    /// <summary>Gives the game back to the player. Safe to call more than once.</summary>
    internal void UnblockInput()
    {
        if (m_isBlockingInput)
        {
            m_isBlockingInput = false;
            TolvinUIController.Instance.UnblockInput();
        }
    }

    private void BlockInput()
    {
        m_isBlockingInput = true;
        TolvinUIController.Instance.BlockInput();
    }
}
