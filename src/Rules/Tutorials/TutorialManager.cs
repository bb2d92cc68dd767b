namespace BrakmorTolvin.Rules;

/// <summary>
/// Explains the game to the player, one thing at a time and each when it first matters, and knows which parts of the game are open.
/// </summary>
public sealed partial class TutorialManager : SingletonInstance<TutorialManager>
{
    private readonly HashSet<Unlockable> m_unlockables = [];

    public TutorialManager() => SkipTutorial();

    /// <summary>The raccoon has begun to speak.</summary>
    public event Action<Tutorial>? OnTutorialStarted;

    /// <summary>The tutorial has said its piece, and it is the player's turn.</summary>
    public event Action<Tutorial>? OnTutorialWaiting;

    public event Action<Tutorial>? OnTutorialEnded;

    /// <summary>False for tools and tests that play a game in which all is open from the start.</summary>
    public static bool IsGuiding { get; set; } = true;

    public ITutorialStage? Stage { get; set; }

    public IReadOnlyList<Tutorial> Tutorials { get; } = TutorialCatalogue.Create();

    /// <summary>The one that speaks, waits for the player, or waits for its turn to speak.</summary>
    public Tutorial? CurrentTutorial { get; private set; }

    /// <summary>An event introduces itself, and tutorials hold back meanwhile.</summary>
    public bool EventInfo { get; set; }

    /// <summary>Enough silver rooms for the tutorial about them.</summary>
    public bool SilverRoomTutorialCondition { get; set; }

    public bool IsComplete(TutorialType type) => Find(type).Complete;

    /// <summary>The player has heard of it, or is just hearing.</summary>
    public bool IsKnown(TutorialType type) => IsComplete(type) || (CurrentTutorial is { InProgress: true } tutorial && tutorial.Type == type);

    /// <summary>The player has got as far as this part of the game, or is just hearing of it.</summary>
    public bool IsUnlocked(Unlockable unlockable) =>
        m_unlockables.Contains(unlockable) || (CurrentTutorial is { InProgress: true } tutorial && tutorial.Unlockables.Contains(unlockable));

    public bool IsInProgress(TutorialType type) => CurrentTutorial?.Type == type;

    /// <summary>Starts a tutorial, unless another is running, it has been seen, or it is too early for it.</summary>
    public bool StartTutorial(TutorialType type)
    {
        Tutorial tutorial = Find(type);
        if (CurrentTutorial is not null || tutorial.Complete || Stage is { IsTaken: true } || Stage?.Has(type) == false
            || !tutorial.PreRequisites.All(IsComplete))
        {
            return false;
        }

        CurrentTutorial = tutorial;
        StartWhenQuiet(tutorial).Forget();
        return true;
    }

    /// <summary>The player has done what a running tutorial asked for.</summary>
    public void StopTutorial(TutorialType type)
    {
        if (CurrentTutorial is { InProgress: true } tutorial && tutorial.Type == type)
        {
            Complete(tutorial);
        }
    }

    /// <summary>The player has read the text.</summary>
    public void OnTutorialButtonClicked()
    {
        if (CurrentTutorial is not { InProgress: true } tutorial)
        {
            return;
        }

        tutorial.CurrentPart++;
        if (tutorial.CurrentPart < tutorial.Parts.Count)
        {
            Stage?.Show(tutorial.Parts[tutorial.CurrentPart]);
        }
        else if (tutorial.CompletionTrigger == CompletionType.ViewAllText)
        {
            Complete(tutorial);
        }
        else
        {
            Stage?.Show(null, WaitForPlayer);
        }
    }

    /// <summary>The player knows what to do already: what is left to say stays unsaid.</summary>
    public void SkipText()
    {
        if (CurrentTutorial is { InProgress: true } tutorial)
        {
            tutorial.CurrentPart = Math.Max(tutorial.CurrentPart, tutorial.Parts.Count - 1);
            OnTutorialButtonClicked();
        }
    }

    /// <summary>Opens the whole game, as if the player had been through everything.</summary>
    public void SkipTutorial()
    {
        foreach (Tutorial tutorial in Tutorials)
        {
            ForceComplete(tutorial);
        }

        DebugUnlockAll();
    }

    /// <summary>Opens the whole game. What hasn't been explained will be.</summary>
    public void DebugUnlockAll() => m_unlockables.UnionWith(Enum.GetValues<Unlockable>());

    /// <summary>Makes the player a newcomer who hasn't seen a tutorial.</summary>
    public void Forget(params ReadOnlySpan<TutorialType> types)
    {
        foreach (TutorialType type in types)
        {
            Find(type).Complete = false;
        }
    }

    /// <summary>Closes parts of the game until the player has got there.</summary>
    public void Lock(params ReadOnlySpan<Unlockable> unlockables)
    {
        foreach (Unlockable unlockable in unlockables)
        {
            m_unlockables.Remove(unlockable);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (TolvinGameController.Exists)
        {
            TolvinGameController.Instance.Profile.Register("TutorialData", ToDictionary, Load, OnNewProfile);
            Rooms.UnitsPurchased += OnUnitsPurchased;
        }
    }

    private Tutorial Find(TutorialType type) => Tutorials[(int)type];

    private async Task StartWhenQuiet(Tutorial tutorial)
    {
        await Wait.Until(() => !EventInfo
            && !(WelcomeBackController.Exists && WelcomeBackController.Instance.IsOpen)
            && !(AdvertisingManager.Exists && AdvertisingManager.Instance.VideoPlaying));
        (tutorial.CurrentPart, tutorial.InProgress) = (0, true);
        if (tutorial.Type == TutorialType.Presents1)
        {
            FairieManager.Instance.SpawnPresent(0, null, null, 0, false);
        }

        Stage?.Show(tutorial.Parts[0]);
        Save();
        OnTutorialStarted?.Invoke(tutorial);
    }

    private void WaitForPlayer()
    {
        if (CurrentTutorial is { } tutorial)
        {
            OnTutorialWaiting?.Invoke(tutorial);
        }
    }

    private void Complete(Tutorial tutorial)
    {
        Stage?.Show(null);
        ForceComplete(tutorial);
        CurrentTutorial = null;
        m_secondsOfRest = tutorial.Type == TutorialType.BrakmorIntro ? SecondsAfterStory : SecondsBetweenTutorials;
        OnTutorialEnded?.Invoke(tutorial);
        Save();
    }

    private void ForceComplete(Tutorial tutorial)
    {
        (tutorial.Complete, tutorial.InProgress) = (true, false);
        m_unlockables.UnionWith(tutorial.Unlockables);
    }

    private static void Save()
    {
        if (TolvinGameController.Exists)
        {
            TolvinGameController.Instance.SaveAction();
        }
    }
}
