/*
 * Presents the result of a draw on the ordinary card and lets calling code await the player's
 * answer. The long OpenPopup resets Choice and Closed, picks texts and buttons for somebody new or
 * a duplicate, then calls the inherited OpenPopup to show the card. The two awaiting methods watch
 * that state: a click on the video button sets Choice, and the end of the exit animation sets
 * Closed. A video choice by itself leaves the popup open.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>What the player wants to do with what came out of the capsule.</summary>
public enum ClickChoice
{
    NONE,
    RECYCLE,
    SHARE,

    /// <summary>Watch a video and draw again.</summary>
    VIDEO,
}

/// <summary>Says who came out of the capsule, and what a duplicate is good for.</summary>
public sealed class RavozorUIResultPopup : RavozorUIIndividualPopup
{
    private const float SecondsUntilGreeting = .6f;

    private bool m_isDuplicate;

    public Label Title { get; set; } = null!;

    /// <summary>Explains what happens with a duplicate.</summary>
    public Label Duplicate { get; set; } = null!;

    /// <summary>Falls for somebody new.</summary>
    public SceneObject NewParticles { get; set; } = null!;

    public QVButton ShareButton { get; set; } = null!;

    public QVButton ActualVideoButton { get; set; } = null!;

    /// <summary>Accepts whoever it is.</summary>
    public QVButton ActualRecycleButton { get; set; } = null!;

    /// <summary>The popup is gone.</summary>
    public bool Closed { get; private set; } = true;

    public ClickChoice Choice { get; private set; }

    /// <summary>The new oddball that was shown last.</summary>
    public int RavozorIndex { get; private set; }

    public void OpenPopup(Ravozor oddball, bool isDuplicate, bool canRetry, bool videoAsDisabled)
    {
        // Choice and Closed are reset before the popup opens; a leftover VIDEO or a true Closed
        // would end the next wait at once.
        Choice = ClickChoice.NONE;
        Closed = false;
        m_isDuplicate = isDuplicate;
        Title.SetText(isDuplicate ? "Oddball_Duplicate_Title" : "Oddball_New_Title");
        ActualRecycleButton.Face!.Object.GetBelow<Label>(true)!.SetText(isDuplicate ? "Oddball_Duplicate_Button" : "Oddball_New_Button");
        ActualVideoButton.Face!.Object.GetBelow<Label>(true)!.SetText(videoAsDisabled ? "Oddball_Video_Failed" : "Oddball_Try_Again");
        ShareButton.Object.Active = !isDuplicate;
        // With videoAsDisabled the button is shown but can't be pressed, even for somebody new.
        // Otherwise it needs both a duplicate and canRetry.
        ActualVideoButton.Object.Active = videoAsDisabled || (isDuplicate && canRetry);
        SetVideoButtonInteractable(!videoAsDisabled);
        SetRecycleButtonInteractable(true);
        if (isDuplicate)
        {
            Duplicate.SetText(GetDuplicateText());
        }
        else
        {
            // A duplicate leaves the old index in place; the share button, which uses it, is
            // hidden then.
            RavozorIndex = oddball.RavozorID;
        }

        NewParticles.Active = Location.Object.Active = Perk.Object.Active = !isDuplicate;
        Duplicate.Object.Active = isDuplicate;
        OddballCardLayout.ArrangeAnswers(this);
        OpenPopup(oddball);
    }

    /// <summary>Ends with the choice, or when the player has accepted and the popup is gone.</summary>
    public async Task<ClickChoice> OpenPopupWaitForChoice(Ravozor oddball, bool isDuplicate, bool canRetry, bool videoAsDisabled)
    {
        OpenPopup(oddball, isDuplicate, canRetry, videoAsDisabled);
        // The result is NONE if the popup closes without a click on the video button. Sharing
        // doesn't set Choice, so the wait goes on after it.
        await Wait.Until(() => Closed || Choice != ClickChoice.NONE);
        return Choice;
    }

    public Task OpenModalPopup(Ravozor oddball, bool isDuplicate, bool canRetry, bool videoAsDisabled)
    {
        OpenPopup(oddball, isDuplicate, canRetry, videoAsDisabled);
        // Waits for Closed alone, so a video click doesn't end it.
        return Wait.Until(() => Closed);
    }

    public void SetVideoButtonInteractable(bool isOn) => ActualVideoButton.Interactable = isOn;

    public void SetRecycleButtonInteractable(bool isOn) => ActualRecycleButton.Interactable = isOn;

    public void OnVideoClicked() => Choice = ClickChoice.VIDEO;

    public void OnShareClicked() => SocialShareManager.Instance.DoNewOddballShare(RavozorIndex);

    /// <summary>
    /// The first arm that holds wins, so a full album gives the "All_Found" text even where the
    /// second test holds as well.
    /// </summary>
    public static string GetDuplicateText() => RavozorManager.Instance switch
    {
        var oddballs when oddballs.IsAllUnlocked() => "Oddball_Duplicate_All_Found",
        var oddballs when oddballs.IsAllUnlockedUpToEnvironment() => "Oddball_Duplicate_More_Worlds",
        _ => "Oddball_Duplicate_Text",
    };

    protected override void AddEvents()
    {
        base.AddEvents();
        Popup.OnEnterAnimationStart += () =>
        {
            if (!m_isDuplicate)
            {
                WorldSounds.Play("rewardOddballs", .3f);
            }
        };
        Popup.OnEnterAnimationEnd += () => Greet().Forget();
    }

    protected override void OnExitAnimationEnd()
    {
        // Set when the animation has ended, not at the click, so waiting code goes on once the
        // card has left.
        Closed = true;
        base.OnExitAnimationEnd();
    }

    private async Task Greet()
    {
        await Wait.Seconds(SecondsUntilGreeting);
        // The player may close the card during the .6 seconds, and a shadow has no rig; in both
        // cases no voice is played.
        if (!Closed && RavozorRig is { } rig && rig.IsAlive())
        {
            rig.Get<CharacterAudio>()!.PlayRandomClip();
        }
    }
}
