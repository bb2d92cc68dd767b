namespace BrakmorTolvin.Rules;

/// <content>
/// The investors as the player counts them. They come in fractions, but only whole ones are shown, and a promise is the difference
/// between two such counts, so that it is kept exactly.
/// </content>
public sealed partial class InvestorManager
{
    /// <summary>Sums that should be whole may lack a trace.</summary>
    private const double Inexactness = 1e-6;

    public double WholeInvestors => Count(m_currentInvestorTotal);

    /// <summary>By how much the next end of the world raises <see cref="WholeInvestors"/>.</summary>
    public double WholeGain => Count(m_currentInvestorTotal + m_investorsGainedOnRestart) - WholeInvestors;

    /// <summary>Per cent of income that the whole ones add.</summary>
    public double WholeInvestorModifier => Amounts.Finite(WholeInvestors * Bonus);

    public static double Count(double investors) => Math.Floor(investors + Inexactness);
}
