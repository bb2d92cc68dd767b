/*
 * Carries the red button through its states: the first press opens the cover, the second starts
 * the cataclysm, and OnButtonSequenceComplete returns it to closed. OnRedButtonClicked decides by
 * CurrentState alone; after the second press, events that OnCreated registered with the animator
 * start the film, refresh the numbers and clean up. NUFEvent splits the way: the story run swaps
 * the background and sells no shares, while an ordinary run prepares the reward and sells them
 * before a film is chosen.
 */
namespace BrakmorTolvin.Game;

/// <content>From the first press to the new world.</content>
public sealed partial class BrakmorScreenController
{
    public void OnRedButtonClicked()
    {
        // The flag is off while the screen enters or leaves and once the film runs. In the
        // Cataclysm state neither branch below matches, so a third press does nothing.
        if (!m_isButtonEnabled)
        {
            return;
        }

        if (CurrentState == State.RedButtonClosed)
        {
            OpenCover();
        }
        else if (CurrentState == State.RedButtonOpen)
        {
            Detonate();
        }
    }

    /// <summary>The film shows nothing but light for a moment.</summary>
    public void SwapEnvironments()
    {
        if (NUFEvent)
        {
            Show(TutorialBackgroundNodes, NonTutorialBackgroundNodes, false);
            CataclysmCharacterController.NukeAllCharacters();
            RefreshData();
        }
    }

    public void OnBrakmorAnimationComplete() => Animator.SetTrigger(BrakmorScreenAnimation.CataclysmComplete);

    private void OpenCover()
    {
        CurrentState = State.RedButtonOpen;
        // A reset still pending from an earlier closing could otherwise shut the cover that is
        // just being lifted.
        Animator.ResetTrigger(BrakmorScreenAnimation.ResetScreen);
        Animator.SetTrigger(BrakmorScreenAnimation.Press1);
        m_sounds.OpenCover();
        if (IsGainSmall)
        {
            Tutorials.StartTutorial(TutorialType.NotEnoughHumans);
        }
    }

    private void Detonate()
    {
        // Set first, because OnFrame stops its regular refreshes in this state and the old gain
        // stays on the card until OnMutantsApplied.
        CurrentState = State.Cataclysm;
        Hand.Active = false;

        // From here on the animation leads through to the end, and gives the input back there, whatever fails on the way.
        Animator.SetTrigger(BrakmorScreenAnimation.Press2);
        BlockInput();
        m_sounds.Press();
        CataclysmDataManager scenarios = CataclysmDataManager.Instance;
        if (NUFEvent)
        {
            // Whoever leaves during the film doesn't have to press again.
            Tutorials.StopTutorial(TutorialType.CauseBrakmor);
            CurrentBrakmor = scenarios.CataclysmNUF;
        }
        else
        {
            // The card shows what is paid, not what it was a moment ago.
            RefreshData();
            Reward.Prepare();
            TolvinGameController.Instance.SharesSold();
            CurrentBrakmor = scenarios.GetRandomLoadedBrakmor();
        }

        if (!CurrentBrakmor.IsLoaded)
        {
            Log.Warning(GameLog.ECONOMY, "Brakmor not Loaded... Loading Now");
            CurrentBrakmor.Load();
        }

        CurrentBrakmor.CurrentUsageState = UsageState.InUse;
    }

    private void OnRedButtonClosed()
    {
        // Also runs when a profile is loaded, so it must leave a cataclysm under way and the
        // story's open cover alone.
        if (!NUFEvent && CurrentState == State.RedButtonOpen)
        {
            CurrentState = State.RedButtonClosed;
            ResetScreen();
        }
    }

    private void OnBrakmorCataclysmStart()
    {
        m_isButtonEnabled = false;
        m_sounds.PlayFilm(CurrentBrakmor!, !NUFEvent);
        m_film = CataclysmEffect.Create(CataclysmLocator, CurrentBrakmor!, this);
        // With a count of 1 the film can't be hurried, with 2 it can.
        HurryArea.Active = !NUFEvent && TolvinGameController.Instance.LifeTimeResets > 1;
    }

    private void OnMutantsApplied()
    {
        if (!NUFEvent)
        {
            RefreshData();
        }
    }

    private void OnButtonSequenceComplete()
    {
        HurryArea.Active = false;
        // Undoes the tripled pace of Hurry, which would otherwise carry over to the animator's
        // next states.
        SetPace(1);
        CurrentState = State.RedButtonClosed;
        if (NUFEvent)
        {
            Tutorials.StartTutorial(TutorialType.BrakmorIntro);
        }
    }

    private void ResetScreen()
    {
        Animator.SetTrigger(BrakmorScreenAnimation.ResetScreen);
        m_sounds.StopAlarm();
    }

    private void EndFilm()
    {
        SetPace(1);
        m_film = null;
        // The copy keeps the loop steady while Destroy takes children away.
        foreach (SceneObject film in CataclysmLocator.Children.ToArray())
        {
            film.Destroy();
        }
    }
}
