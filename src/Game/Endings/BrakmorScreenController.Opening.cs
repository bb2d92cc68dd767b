/*
 * Prepares the screen each time it opens, locks the button while it moves, and keeps NUFEvent in
 * step with the tutorials. Starting CauseBrakmor or BrakmorIntro sets that flag; the end of
 * BrakmorIntro, an opening after its completion, or a game state from the server clears it. The
 * flag then decides which path the button's methods and the animator take.
 */
namespace BrakmorTolvin.Game;

/// <content>Opening and closing, and the tutorials that use the screen.</content>
public sealed partial class BrakmorScreenController
{
    private void OnEnterAnimationStart()
    {
        m_isOpen = true;
        m_isButtonEnabled = false;
        CurrentState = State.RedButtonClosed;
        // Must come before the animator is given NUFEvent below, or it would enter with the
        // story's value.
        if (Tutorials.IsComplete(TutorialType.BrakmorIntro))
        {
            NUFEvent = false;
            CataclysmCharacterController.NukeAllCharacters();
        }

        if (Tutorials.IsInProgress(TutorialType.CauseBrakmor))
        {
            CataclysmCharacterController.SpawnCharacters();
        }

        Animator.Set(BrakmorScreenAnimation.NufEvent, NUFEvent);
        ShowNodes();
        RefreshData();
    }

    private void OnEnterAnimationEnd()
    {
        m_isButtonEnabled = true;
        if (Tutorials.IsComplete(TutorialType.UnlockBrakmor))
        {
            Tutorials.StartTutorial(TutorialType.UseBrakmor);
        }
    }

    private void OnReopenAnimationEnd()
    {
        m_isButtonEnabled = true;
        if (CurrentState == State.RedButtonOpen)
        {
            ResetScreen();
        }
    }

    private void OnExitAnimationStart()
    {
        m_isButtonEnabled = false;
        CataclysmDataManager.Instance.OnCataclysmComplete();
    }

    private void ShowNodes()
    {
        // The two pairs differ during BrakmorIntro: the tutorial nodes still show, but the
        // background is already that of the later world.
        bool isStory = Tutorials.IsInProgress(TutorialType.CauseBrakmor);
        Show(TutorialNodes, NonTutorialNodes, isStory || Tutorials.IsInProgress(TutorialType.BrakmorIntro));
        Show(TutorialBackgroundNodes, NonTutorialBackgroundNodes, isStory);
    }

    private static void Show(SceneObject[] nodes, SceneObject[] others, bool isOn)
    {
        Array.ForEach(nodes, node => node.Active = isOn);
        Array.ForEach(others, node => node.Active = !isOn);
    }

    /// <summary>
    /// The or-assignment only ever sets the flag, so an unrelated tutorial that starts meanwhile
    /// can't clear it.
    /// </summary>
    private void OnTutorialStarted(Tutorial tutorial) =>
        NUFEvent |= tutorial.Type is TutorialType.CauseBrakmor or TutorialType.BrakmorIntro;

    /// <summary>The first press is made for the newcomer.</summary>
    private void OnTutorialWaiting(Tutorial tutorial)
    {
        if (tutorial.Type == TutorialType.CauseBrakmor)
        {
            // Forced to closed so that the simulated click lifts the cover; from RedButtonOpen the
            // same click would detonate.
            CurrentState = State.RedButtonClosed;
            OnRedButtonClicked();
            Hand.Active = true;
        }
    }

    private void OnTutorialEnded(Tutorial tutorial)
    {
        if (tutorial.Type == TutorialType.BrakmorIntro)
        {
            Popup.ClosePopup();
            NUFEvent = false;
        }
    }

    /// <summary>The player goes on with a game from elsewhere, which is past the story.</summary>
    private void OnRefreshGameStateFromServer()
    {
        // Stopping the sound also forgets its voice, so a pending wait for the regret music finds
        // another voice and plays nothing.
        m_sounds.StopFilm();
        EndFilm();
        Animator.Play(BrakmorScreenAnimation.Setup);
        CurrentState = State.RedButtonClosed;
        UnblockInput();
        Popup.ClosePopup();
        NUFEvent = false;
    }
}
