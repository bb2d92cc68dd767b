/*
 * Counts PurchaseMade events of the investor manager, one per upgrade, up to a target taken from
 * the player's MaximumMutantPerks.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To buy upgrades with mutants.</summary>
public sealed class MakeMineMutantsMission() : CountingMission("m_toGet", "m_got")
{
    public override string GetTitle() => "Make_Mine_Mutants_Name";

    public override string GetDescription() => "Make_Mine_Mutants_Desc";

    protected override void Listen() => InvestorManager.Instance.PurchaseMade += OnPurchaseMade;

    protected override void StopListening() => InvestorManager.Instance.PurchaseMade -= OnPurchaseMade;

    private void OnPurchaseMade(QVListItem upgrade) => Add();
}

/// <summary>For players who could have bought one, and never did.</summary>
public sealed class MakeMineMutantsType() : MissionType<MakeMineMutantsMission>(MissionCategory.TUTORIAL)
{
    private const double MutantsNeeded = 300;

    /// <summary>
    /// A single mutant perk ever bought closes this for good, as long as that flag stays set;
    /// otherwise 300 mutants are enough.
    /// </summary>
    public override bool IsAvailable() =>
        !TolvinGameController.Instance.EverGotMutantPerk && InvestorManager.Instance.CurrentInvestorTotal >= MutantsNeeded;

    protected override int Draw(MakeMineMutantsMission mission)
    {
        // The factor changes only the target; the gold is 1 for all of them.
        mission.Target = Multiply(InvestorManager.Instance.MaximumMutantPerks, Pick(1, 1.2, 1.5, 1.7, 2));
        return 1;
    }
}
