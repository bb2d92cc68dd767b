/*
 * Completes when the whole gain that is waiting reaches a goal based on the player's earlier
 * maximum. The type offers only goals above the present gain, so a new mission isn't fulfilled
 * from the start.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To have many mutants waiting for the end of the world.</summary>
public sealed class HumanitarianMission : Mission
{
    public HumanitarianMission() => Values.Amount("m_humansToGet", () => HumansToGet, humans => HumansToGet = humans);

    public double HumansToGet { get; set => field = Math.Max(value, 1); } = 1;

    public override string GetTitle() => "Humanitarian_Name";

    public override string GetDescription() => "Humanitarian_Desc";

    public override object? GetDescriptionParam() => TolvinHelpers.DescribeAmount(HumansToGet);

    protected override void Listen() => InvestorManager.Instance.OnHumansChanged += Check;

    protected override void StopListening() => InvestorManager.Instance.OnHumansChanged -= Check;

    protected override float MeasureShare() => (float)(InvestorManager.Instance.WholeGain / HumansToGet);

    private void Check()
    {
        if (InvestorManager.Instance.WholeGain >= HumansToGet)
        {
            SetCompleted();
        }
    }
}

/// <summary>For players who have had as many before, or nearly.</summary>
public sealed class HumanitarianType() : MissionType<HumanitarianMission>(MissionCategory.MUTANTS)
{
    private static readonly double[] s_factors = [1, 1.2, 1.5];

    /// <summary>
    /// Tests the last factor; if it passes, the filter in Draw keeps at least that one.
    /// </summary>
    public override bool IsAvailable() => IsMore(s_factors[^1]);

    protected override int Draw(HumanitarianMission mission)
    {
        double factor = Pick<double>(Array.FindAll(s_factors, IsMore));
        mission.HumansToGet = Goal(factor);
        // The gold follows the factor's place in the list: 1 pays 1, 1.2 pays 2, 1.5 pays 3. The
        // lookup finds it because the factor was picked from this same array.
        return Array.IndexOf(s_factors, factor) + 1;
    }

    private static bool IsMore(double factor) => Goal(factor) > InvestorManager.Instance.WholeGain;

    private static double Goal(double factor) => Amounts.Finite(InvestorManager.Count(InvestorManager.Instance.MaximumHumans * factor));
}
