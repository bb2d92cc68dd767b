/*
 * Adds one for each OnIncidentEnded event, whatever the incident or its prize; the type offers
 * this once the UnlockSpace tutorial is complete.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To end incidents.</summary>
public sealed class IncidentalMission() : CountingMission("m_toGet", "m_got")
{
    public override string GetTitle() => Target > 1 ? "Incidental_2_Name" : "Incidental_3_Name";

    public override string GetDescription() => Target > 1 ? "Incidental_2_Desc" : "Incidental_3_Desc";

    protected override void Listen() => IncidentsManager.Instance.OnIncidentEnded += IncidentEnded;

    protected override void StopListening() => IncidentsManager.Instance.OnIncidentEnded -= IncidentEnded;

    private void IncidentEnded(Incident incident, Prize prize, string prizeText) => Add();
}

public sealed class IncidentalType() : MissionType<IncidentalMission>(MissionCategory.TAPPING)
{
    public override bool IsAvailable() => TutorialManager.Instance.IsComplete(TutorialType.UnlockSpace);

    /// <summary>
    /// Gold grows more slowly than the target: 5 incidents pay 2, 20 pay 5.
    /// </summary>
    protected override int Draw(IncidentalMission mission)
    {
        (mission.Target, int gold) = Pick((1, 1), (2, 1), (5, 2), (10, 3), (20, 5));
        return gold;
    }
}
