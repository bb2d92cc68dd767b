/*
 * Compares the player's whole mutants with a fixed goal each time their total changes. The type
 * sets that goal once, when the mission is drawn, to double the number held then.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To have twice as many mutants.</summary>
public sealed class HighConversionMission : Mission
{
    public HighConversionMission() => Values.Amount("m_mutantsToGet", () => MutantsToGet, mutants => MutantsToGet = mutants);

    /// <summary>A whole number, like the one that the player sees.</summary>
    public double MutantsToGet { get; set => field = Math.Max(value, 1); } = 1;

    public override string GetTitle() => "High_Conversion_Name";

    public override string GetDescription() => "High_Conversion_Desc";

    public override object? GetDescriptionParam() => TolvinHelpers.DescribeAmount(MutantsToGet);

    protected override void Listen() => InvestorManager.Instance.OnCurrentInvestorTotalChanged += Check;

    protected override void StopListening() => InvestorManager.Instance.OnCurrentInvestorTotalChanged -= Check;

    /// <summary>
    /// The goal is at least 1, so this can't divide by zero.
    /// </summary>
    protected override float MeasureShare() => (float)(InvestorManager.Instance.WholeInvestors / MutantsToGet);

    /// <summary>
    /// The total counts, not the gain since the start: drawn at 40 mutants, the mission ends at 80.
    /// </summary>
    private void Check()
    {
        if (InvestorManager.Instance.WholeInvestors >= MutantsToGet)
        {
            SetCompleted();
        }
    }
}

public sealed class HighConversionType() : MissionType<HighConversionMission>(MissionCategory.MUTANTS)
{
    /// <summary>
    /// Doubling zero would ask for nothing more than the player has.
    /// </summary>
    public override bool IsAvailable() => InvestorManager.Instance.WholeInvestors > 0;

    protected override int Draw(HighConversionMission mission)
    {
        mission.MutantsToGet = Amounts.Finite(InvestorManager.Instance.WholeInvestors * 2);
        return 3;
    }
}
