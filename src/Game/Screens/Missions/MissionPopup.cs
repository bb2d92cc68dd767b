/*
 * Keeps the rows of the missions popup in step with MissionManager. While it is enabled, a change
 * of the missions or of the language runs PopulateMissions over all rows again.
 */
using System.Globalization;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The screen with the player's missions. What is on it counts as seen.</summary>
public sealed class MissionPopup : SingletonInstance<MissionPopup>
{
    public Popup Popup { get; set; } = null!;

    public Label MissionsCompletedText { get; set; } = null!;

    /// <summary>One for each slot.</summary>
    public IReadOnlyList<MissionPopulator> Populators { get; set; } = [];

    /// <summary>Jumps when a mission is collected.</summary>
    public ClipPlayer Mascot { get; set; } = null!;

    public void LaunchPopup() => Popup.OpenPopup();

    public void OnCloseClicked() => Popup.ClosePopup();

    public void PopulateMissions()
    {
        MissionManager missions = MissionManager.Instance;
        // Clearing the flag raises MissionsChanged, which calls this method again with the flag
        // down. That inner call fills the rows, so this one stops.
        if (missions.DoCTA)
        {
            // Comes back here.
            missions.DoCTA = false;
            return;
        }

        for (int row = 0; row < Populators.Count; row++)
        {
            // The row's index is also the slot's, so the rows have to stay in the order in which
            // MissionsLayout made them.
            Populators[row].Populate(missions.GetMissionSlot(row));
        }

        MissionsCompletedText.Text =
            LocalisationManager.Instance.TranslateWithParameter("Mascot_missions_completed", missions.MissionsCompleted);
    }

    protected override void OnEnabled()
    {
        MissionManager.Instance.MissionsChanged += PopulateMissions;
        LocalisationManager.OnLanguageChangedEvent += PopulateMissions;
        // Has to follow the subscriptions, because with DoCTA set the rows are filled only through
        // the event.
        PopulateMissions();
    }

    protected override void OnDisabled()
    {
        MissionManager.Instance.MissionsChanged -= PopulateMissions;
        LocalisationManager.OnLanguageChangedEvent -= PopulateMissions;
    }
}
