/*
 * Adds up the upgrades bought through the interface, with a target scaled from the largest number
 * the player had earlier.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To buy upgrades with cash.</summary>
public sealed class PerkedUpMission() : CountingMission("m_toDo", "m_done")
{
    public override string GetTitle() => "Perked_Up_Name";

    public override string GetDescription() => "Perked_Up_Desc";

    protected override void Listen() => UpgradesManager.Instance.OnUpgradePurchaseFromUI += OnUpgradesPurchased;

    protected override void StopListening() => UpgradesManager.Instance.OnUpgradePurchaseFromUI -= OnUpgradesPurchased;

    /// <summary>
    /// One event can carry several upgrades: a list of 5 adds 5, not 1.
    /// </summary>
    private void OnUpgradesPurchased(IReadOnlyList<QVListItem> upgrades) => Add(upgrades.Count);
}

/// <summary>Asks for as many as the player has had at once, or more.</summary>
public sealed class PerkedUpType() : MissionType<PerkedUpMission>(MissionCategory.UNLOCK)
{
    public override bool IsAvailable() => UpgradesManager.Instance.MaxUpgradesPrevious > 1;

    /// <summary>
    /// Factor and gold are drawn together, so a higher demand pays more: an earlier maximum of 10
    /// and factor 1.5 ask for about 15 and pay 3.
    /// </summary>
    protected override int Draw(PerkedUpMission mission)
    {
        (double factor, int gold) = Pick((1, 1), (1.2, 2), (1.5, 3), (1.7, 4), (2.0, 5));
        mission.Target = Multiply(UpgradesManager.Instance.MaxUpgradesPrevious, factor);
        return gold;
    }
}
