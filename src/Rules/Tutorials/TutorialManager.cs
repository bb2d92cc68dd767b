namespace BrakmorTolvin.Rules;

/// <summary>Knows which tutorials the player has been through. So far there is none to start, and all count as complete.</summary>
public sealed class TutorialManager : SingletonInstance<TutorialManager>
{
    private readonly HashSet<TutorialType> m_complete = [.. Enum.GetValues<TutorialType>()];

    private readonly HashSet<Unlockable> m_unlockables = [.. Enum.GetValues<Unlockable>()];

    public event Action<Tutorial>? OnTutorialStarted;

    /// <summary>The tutorial has said its piece, and it is the player's turn.</summary>
    public event Action<Tutorial>? OnTutorialWaiting;

    public event Action<Tutorial>? OnTutorialEnded;

    public Tutorial? CurrentTutorial { get; private set; }

    /// <summary>Enough silver rooms for the tutorial about them.</summary>
    public bool SilverRoomTutorialCondition { get; set; }

    public bool IsComplete(TutorialType type) => m_complete.Contains(type);

    /// <summary>The player has got as far as this part of the game.</summary>
    public bool IsUnlocked(Unlockable unlockable) => m_unlockables.Contains(unlockable);

    public bool IsInProgress(TutorialType type) => CurrentTutorial?.Type == type;

    /// <summary>Starts a tutorial, unless another is running or it has been seen.</summary>
    public bool StartTutorial(TutorialType type)
    {
        if (CurrentTutorial is not null || IsComplete(type))
        {
            return false;
        }

        CurrentTutorial = new Tutorial(type);
        OnTutorialStarted?.Invoke(CurrentTutorial);
        return true;
    }

    /// <summary>Leaves the next step of the running tutorial to the player.</summary>
    public void WaitForPlayer()
    {
        if (CurrentTutorial is { } tutorial)
        {
            OnTutorialWaiting?.Invoke(tutorial);
        }
    }

    public void StopTutorial(TutorialType type)
    {
        if (CurrentTutorial is not { } tutorial || tutorial.Type != type)
        {
            return;
        }

        CurrentTutorial = null;
        m_complete.Add(type);
        OnTutorialEnded?.Invoke(tutorial);
    }

    /// <summary>Makes the player a newcomer who hasn't seen a tutorial.</summary>
    public void Forget(params ReadOnlySpan<TutorialType> types)
    {
        foreach (TutorialType type in types)
        {
            m_complete.Remove(type);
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
}

/// <summary>A tutorial that is running.</summary>
public sealed record Tutorial(TutorialType Type);
