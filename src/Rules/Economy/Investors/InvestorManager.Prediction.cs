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

    /// <summary>A new world should be this part richer: with fewer investors than some fifty, more of them are next to no income.</summary>
    private const double WorthwhileGain = 0.5;

    public const int HumansAwardedPerRoom = 1;

    private int m_roomsPaid;

    /// <summary>The end of the world can be recommended.</summary>
    public bool IsNewWorldWorthwhile => InvestorRestartPercent >= WorthwhileGain * (100 + InvestorModifier);

    /// <summary>What the player has to earn until the next end of the world pays one whole investor more.</summary>
    public double EarningsUntilNextInvestor
    {
        get
        {
            double total = m_currentInvestorTotal + m_investorsGainedOnRestart;
            double gain = Count(total) + 1 - m_currentInvestorTotal - GainFromRooms;
            double root = (InvestorsOwned + gain) / InvestorsMultiplier;
            double earnings = InvestorsScalar * root * root;
            double evenGain = LinearProportion * InvestorsOwned;
            if (gain < evenGain)
            {
                earnings = Math.Min(earnings, double.Lerp(LifeTimeEarningsAtLastReset, WhenEvenGainEnds, gain / evenGain));
            }

            return Math.Max(Amounts.Finite(earnings) - TolvinGameController.Instance.LifeTimeEarnings, 0);
        }
    }

    /// <summary>There are rooms that the player has never opened, and that will pay.</summary>
    public bool HasNewRooms => Math.Max(CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked, m_roomsPaid)
        < CurrencyGeneratorManager.Instance.Generators.Count;

    private double GainFromRooms =>
        Math.Max(CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked - m_roomsPaid, 0) * HumansAwardedPerRoom;

    /// <summary>What the earnings up to the last end of the world have paid.</summary>
    private double InvestorsOwned => LifeTimeInvestorsAtLastReset > 3 ? LifeTimeInvestorsAtLastReset : m_lifeTimeInvestorsEarned;

    private double WhenEvenGainEnds
    {
        get
        {
            double root = InvestorsOwned * (1 + LinearProportion) / InvestorsMultiplier;
            return InvestorsScalar * root * root;
        }
    }

    /// <summary>
    /// Within a run the gain never falls. Rooms count once for good: paid in every run, two cheap rooms and the red button, over and over,
    /// would beat playing.
    /// </summary>
    public void CalculateNewInvestors()
    {
        double gain = GainFromRooms;
        if (TolvinGameController.Instance.CurrentCashTotal > TolvinGameController.StartingCashAmount)
        {
            gain = Math.Max(m_investorsGainedOnRestart,
                gain + Amounts.Finite(GainFromEarnings(TolvinGameController.Instance.LifeTimeEarnings)));
        }

        InvestorsGainedOnRestart = gain;
    }

    private double GainFromEarnings(double earnings)
    {
        double gain = InvestorsMultiplier * Math.Sqrt(earnings / InvestorsScalar) - InvestorsOwned;
        double evenGain = LinearProportion * InvestorsOwned;
        if (gain >= evenGain)
        {
            return gain;
        }

        double progress = (earnings - LifeTimeEarningsAtLastReset) / (WhenEvenGainEnds - LifeTimeEarningsAtLastReset);
        return Math.Max(gain, evenGain * Math.Clamp(progress, 0, 1));
    }
}
