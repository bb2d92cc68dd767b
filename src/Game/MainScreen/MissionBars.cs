/*
 * Polls the mission slots each frame and touches a bar only when its mission or its rounded share
 * differs from what was last shown. A change within the same mission also makes the bar bounce,
 * and a complete one is announced.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Lets the player see on the missions' button how each mission gets on, and says when one is complete.</summary>
public sealed class MissionBars : Component
{
    private const float Volume = .2f;

    /// <summary>A smaller change can't be seen.</summary>
    private const int Steps = 25;

    /// <summary>
    /// Starts with no mission and share 0, so empty slots need no first drawing. Bars may not
    /// outnumber MAX_MISSIONS.
    /// </summary>
    private readonly (Mission? Mission, float Share)[] m_shown = new (Mission?, float)[MissionManager.MAX_MISSIONS];

    /// <summary>One for each slot.</summary>
    public IReadOnlyList<ProgressBar> Bars { get; set; } = [];

    protected override void OnFrame()
    {
        for (int slot = 0; slot < Bars.Count; slot++)
        {
            Mission? mission = MissionManager.Instance.GetMissionSlot(slot)!.Mission;
            // Rounds down to 25ths: a share of .5 gives 12.5, then 12, and is shown as .48. Only a
            // full share reaches 1.
            float share = mission is null ? 0 : MathF.Floor(mission.Share * Steps) / Steps;
            if (m_shown[slot] != (mission, share))
            {
                Show(Bars[slot], mission, share, mission == m_shown[slot].Mission);
                m_shown[slot] = (mission, share);
            }
        }
    }

    private void Show(ProgressBar bar, Mission? mission, float share, bool isSame)
    {
        bar.Paint(mission is { Complete: true } ? Theme.DoneBar : Theme.Amber);
        bar.SlideTo(share);
        // A mission that has just moved into the slot, or an emptied slot, gets its bar without
        // bounce or announcement.
        if (!isSame || mission is null)
        {
            return;
        }

        bar.Object.Scale = new(1.4f);
        bar.Object.ScaleTo(1, .4f, Ease.OutBack);
        if (mission.Complete)
        {
            Announce(mission);
        }
    }

    private void Announce(Mission mission)
    {
        TolvinSound.silverTrophy.Play(Volume);
        // The sound plays in any case, but the bubble is left out while a popup is open.
        if (!PopupManager.Instance.IsAnyOpen)
        {
            Note.Instance.Show(Object, "Missions_Note", LocalisationManager.Instance.Translate(mission.GetTitle()));
        }
    }
}
