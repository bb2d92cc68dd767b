/*
 * Runs one row of the missions popup. Populate takes the slot and shows either the card or the
 * waiting state, then OnFrame keeps the progress or the countdown current. A click on the button
 * collects the mission and plays a clip, after which the row is populated again from its slot.
 * While that clip runs, m_collectAnimPlaying keeps the card and the waiting state both visible,
 * even if the slot is already empty.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows a slot: its mission with the progress as it happens, or how long the next one takes to come.</summary>
public sealed class MissionPopulator : Component
{
    private const int GoldBars = 12;
    private const float Volume = .3f;

    private bool m_collectAnimPlaying;

    private MissionSlot? m_slot;
    /// <summary>
    /// The share last given to the bar. -1 can't be a share, so it makes ShowProgress set the bar
    /// at once instead of sliding it.
    /// </summary>
    private float m_shownShare = -1;

    public Label TitleText { get; set; } = null!;

    public Label DescriptionText { get; set; } = null!;

    public Label GoldRewardText { get; set; } = null!;

    public SceneObject Tile { get; set; } = null!;

    public ProgressBar Progress { get; set; } = null!;

    public Label TimeText { get; set; } = null!;

    /// <summary>What is there only while the player has to wait.</summary>
    public SceneObject Waiting { get; set; } = null!;

    public ClipPlayer MissionAnimation { get; set; } = null!;

    public QVButton CollectButton { get; set; } = null!;

    public Label CollectText { get; set; } = null!;

    /// <summary>What is there only when the mission is complete.</summary>
    public SceneObject Ready { get; set; } = null!;

    /// <summary>The light around a complete mission.</summary>
    public SceneObject Halo { get; set; } = null!;

    /// <summary>Confetti, while the mission is being collected.</summary>
    public SceneObject Party { get; set; } = null!;

    /// <summary>What is there only until the mission is complete.</summary>
    public SceneObject Reward { get; set; } = null!;

    public SceneObject ActiveState { get; set; } = null!;

    public SceneObject InactiveState { get; set; } = null!;

    public void Populate(MissionSlot? slot)
    {
        m_slot = slot;
        if (slot is null)
        {
            Log.Error(0, "Null mission slot");
        }
        else if (slot.Mission is { } mission)
        {
            PopulateActive(mission);
        }
        else if (!m_collectAnimPlaying)
        {
            ActiveState.Active = Halo.Active = false;
            InactiveState.Active = true;
        }
    }

    public void CollectOnClick()
    {
        // An empty slot, an unfinished mission and one already collected all end here, before any
        // sound or gold.
        if (m_slot?.Mission is not { Complete: true, Collected: false } mission)
        {
            return;
        }

        TolvinSound.piggyBankAddGold.Play(Volume);
        TolvinSound.celebration.Play(Volume);
        // The waiting state is switched on now, so that it is there when the card has shrunk away.
        InactiveState.Active = Party.Active = true;
        Halo.Active = false;
        CollectButton.ReadyEnabled = false;
        // Has to come before Collect. If collecting raises MissionsChanged, Populate runs within
        // that call and would hide the card before its clip.
        m_collectAnimPlaying = true;
        mission.Collect();
        GoldFlights.Instance.Launch(Tile, mission.GoldReward, GoldBars);
        MissionPopup.Instance.Mascot.Play();
        FinishCollecting().Forget();
    }

    protected override void OnEnabled()
    {
        // The row may have been disabled in the middle of a clip, so it is put back to rest.
        Party.Active = false;
        MissionAnimation.Play(MissionClips.Default.Name);
    }

    /// <summary>
    /// Tells FinishCollecting, which may still be waiting for its clip, to leave the row alone.
    /// </summary>
    protected override void OnDisabled() => m_collectAnimPlaying = false;

    protected override void OnFrame()
    {
        if (m_slot?.Mission is { } mission)
        {
            ShowProgress(mission);
        }
        else if (m_slot is { } slot)
        {
            double seconds = slot.TimeToNext;
            Waiting.Active = seconds > 0;
            Span<char> text = stackalloc char[32];
            // Rounds up, so that .2 seconds still read as 1 and zero appears only when the time is
            // over.
            TimeText.SetText(text[..Countdown.Write(text, Math.Ceiling(seconds), keepsWidth: true)]);
        }
    }

    private async Task FinishCollecting()
    {
        await MissionAnimation.PlayAsync(MissionClips.Collect.Name);
        if (m_collectAnimPlaying)
        {
            m_collectAnimPlaying = Party.Active = false;
            MissionAnimation.Play(MissionClips.Default.Name);
            // Reads the slot anew, so a mission that came during the clip is shown, and otherwise
            // the waiting state alone.
            Populate(m_slot);
        }
    }

    private void PopulateActive(Mission mission)
    {
        ActiveState.Active = true;
        InactiveState.Active = m_collectAnimPlaying;
        TitleText.Text = LocalisationManager.Instance.TranslateWithParameter(mission.GetTitle(), mission.GetTitleParam());
        DescriptionText.Text = LocalisationManager.Instance.TranslateWithParameter(mission.GetDescription(), mission.GetDescriptionParam());
        GoldRewardText.Text = LocalisationManager.DetailsInUse.Fill("{0}", [mission.GoldReward]);
        var look = MissionLook.Of(mission);
        Tile.ShowOnTile(look.Icon, look.Colour);
        Ready.Active = Halo.Active = mission.Complete;
        Reward.Active = !mission.Complete;
        ActiveState.Fill(Panels.Card(mission.Complete ? Theme.ReadyCard : Colours.White, MissionsLayout.CardRadius));
        Progress.Paint(mission.Complete ? Theme.DoneBar : Theme.LevelBar);
        CollectButton.Interactable = mission is { Complete: true, Collected: false };
        CollectButton.ReadyEnabled = CollectButton.Interactable;
        CollectText.Text = $"{LocalisationManager.Instance.Translate("Welcome_Back_Collect")} {GoldRewardText.Text}";
        // Makes the call below set the bar outright and write its text, even if this mission has
        // the same share as the last.
        m_shownShare = -1;
        ShowProgress(mission);
        if (mission.NewMission)
        {
            // Cleared at once, so that populating the row again doesn't repeat the entrance.
            mission.NewMission = false;
            MissionAnimation.Play(MissionClips.New.Name);
        }
    }

    /// <summary>What isn't counted in steps shows how near the player is. Who has the money still has to spend it.</summary>
    private void ShowProgress(Mission mission)
    {
        // Uncounted missions are rounded down to whole percents and held at .99 until they are
        // complete: .637 gives .63, and .998 gives .99. It also keeps the bar and its text from
        // changing for less than a percent.
        float share = mission is CountingMission || mission.Complete
            ? mission.Share
            : MathF.Min(MathF.Floor(mission.Share * 100) / 100, .99f);
        if (share == m_shownShare)
        {
            return;
        }

        if (m_shownShare < 0)
        {
            Progress.Amount = share;
        }
        else
        {
            Progress.SlideTo(share);
        }

        m_shownShare = share;
        // Counted missions, and others at 0 or 1, use the mission's own words. In between, .63
        // reads 63%.
        Progress.Label.Text = mission is CountingMission || share is 0 or 1 ? mission.GetProgress() : $"{share * 100:0}%";
    }
}
