/*
 * Adds up the gold reported by GoldFromPest until the target is reached; the type draws how much
 * to ask for.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To find gold in presents.</summary>
public sealed class GoldenPestMission() : CountingMission("m_requiredGold", "m_gotGold")
{
    public override string GetTitle() => "Golden_Pest_Name";

    public override string GetDescription() => "Golden_Pest_Desc";

    protected override void Listen() => FairieManager.Instance.GoldFromPest += OnGoldFromPest;

    protected override void StopListening() => FairieManager.Instance.GoldFromPest -= OnGoldFromPest;

    /// <summary>
    /// The cast drops fractions, so 2.7 gold adds 2.
    /// </summary>
    private void OnGoldFromPest(double gold) => Add((int)gold);
}

public sealed class GoldenPestType() : MissionType<GoldenPestMission>(MissionCategory.PEST)
{
    public override bool IsAvailable() =>
        TutorialManager.Instance.IsComplete(TutorialType.Presents1) && TutorialManager.Instance.IsUnlocked(Unlockable.PresentsWithGold);

    /// <summary>
    /// The target is one more than the reward in each pair: finding 3 gold pays 2.
    /// </summary>
    protected override int Draw(GoldenPestMission mission)
    {
        (mission.Target, int gold) = Pick((2, 1), (3, 2), (4, 3));
        return gold;
    }
}
