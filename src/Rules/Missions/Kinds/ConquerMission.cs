/*
 * Waits for the purchase of one chosen environment. The type looks for environments never bought
 * whose price is near the player's highest cash, and draws one of them as the mission's Sector.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>To buy an environment for the first time.</summary>
public sealed class ConquerMission : Mission
{
    public ConquerMission() => SaveChoice("Sector", 1, NumEnvironments - 1, () => Sector, sector => Sector = sector);

    public int Sector { get; set; }

    public override string GetTitle() => $"Conquer_the_World!_{Sector}_Name";

    public override string GetDescription() => $"Conquer_the_World!_{Sector}_Desc";

    protected override void Listen() => TolvinGameController.Instance.SectorPurchased += OnSectorPurchased;

    protected override void StopListening() => TolvinGameController.Instance.SectorPurchased -= OnSectorPurchased;

    /// <summary>
    /// Measured by the cash held now, so the share can fall again when the player spends.
    /// </summary>
    protected override float MeasureShare() =>
        (float)(TolvinGameController.Instance.CurrentCashTotal / CurrencyGeneratorManager.Instance.GeneratorLists[Sector].Price);

    private void OnSectorPurchased(int sector)
    {
        if (sector == Sector)
        {
            SetCompleted();
        }
    }
}

/// <summary>For environments whose price the player has come near to.</summary>
public sealed class ConquerType() : MissionType<ConquerMission>(MissionCategory.TUTORIAL)
{
    private const double NearPart = .666666;

    public override bool IsAvailable()
    {
        // Starts at 1, which leaves out the first environment.
        for (int sector = 1; sector < NumEnvironments; sector++)
        {
            if (IsInReach(sector))
            {
                return true;
            }
        }

        return false;
    }

    protected override int Draw(ConquerMission mission)
    {
        // Uses the same test as IsAvailable, so the list has an entry whenever that has just
        // returned true.
        mission.Sector = Pick<int>([.. Enumerable.Range(1, NumEnvironments - 1).Where(IsInReach)]);
        return 5;
    }

    /// <summary>
    /// Compares the most cash seen earlier, not the current sum: a price of 900 needs a little
    /// under 600.
    /// </summary>
    private static bool IsInReach(int sector) =>
        CurrencyGeneratorManager.Instance.GeneratorLists[sector] is { EverPurchased: false } environment
        && TolvinGameController.Instance.MaxCashUserSeenPreviously > environment.Price * NearPart;
}
