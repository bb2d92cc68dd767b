namespace BrakmorTolvin.Rules;

/// <content>Predicts what the next end of the world pays.</content>
public sealed partial class InvestorManager
{
    /// <summary>
    /// Lifetime earnings that are worth <see cref="InvestorsMultiplier"/> investors; four times as much is worth twice as many.
    /// </summary>
    private const double InvestorsScalar = 1e13;

    private const double InvestorsMultiplier = 150;

    /// <summary>Early in a run the gain grows evenly up to this part of the investors that the player has had.</summary>
    private const double LinearProportion = 0.1;

    public const int HumansAwardedPerRoom = 1;

    /// <summary>Within a run the gain never falls.</summary>
    public void CalculateNewInvestors()
    {
        double gain = CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked * HumansAwardedPerRoom;
        if (TolvinGameController.Instance.CurrentCashTotal > TolvinGameController.StartingCashAmount)
        {
            gain = Math.Max(m_investorsGainedOnRestart,
                gain + Amounts.Finite(GainFromEarnings(TolvinGameController.Instance.LifeTimeEarnings)));
        }

        InvestorsGainedOnRestart = gain;
    }

    private double GainFromEarnings(double earnings)
    {
        double owned = LifeTimeInvestorsAtLastReset > 3 ? LifeTimeInvestorsAtLastReset : m_lifeTimeInvestorsEarned;
        double gain = InvestorsMultiplier * Math.Sqrt(earnings / InvestorsScalar) - owned;
        double evenGain = LinearProportion * owned;
        if (gain >= evenGain)
        {
            return gain;
        }

        double root = (owned + evenGain) / InvestorsMultiplier;
        double whenEvenGainEnds = InvestorsScalar * root * root;
        double progress = (earnings - LifeTimeEarningsAtLastReset) / (whenEvenGainEnds - LifeTimeEarningsAtLastReset);
        return Math.Max(gain, evenGain * Math.Clamp(progress, 0, 1));
    }
}
