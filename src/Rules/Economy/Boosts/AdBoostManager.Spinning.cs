namespace BrakmorTolvin.Rules;

/// <content>
/// The wheel. A spin's result is drawn and saved before the wheel turns, and counts when it stands still; a game that ends in between
/// brings it at the next start.
/// </content>
public sealed partial class AdBoostManager
{
    private const int Triple = 3;

    private int m_spinResult;

    /// <summary>Gives what the player has won, when the wheel stands still.</summary>
    public event Action<int>? ChoseZone;

    /// <summary>The first spin ever is free.</summary>
    public bool HasSpunWheelOnce { get; private set; }

    /// <summary>The next spin brings the best in any case; once asked for, for one spin.</summary>
    public bool ForceMaxMultiplierOnce { get; set; }

    /// <summary>The pressure in the wheel's gauge, which rises with every spin that wins less than the best.</summary>
    public int SpinsSinceBest { get; private set; }

    /// <summary>With this much pressure the next spin wins the best.</summary>
    public static int FullPressure => SettingsManager.Instance.AttemptsUntilNextMultipierIsMax + 1;

    public bool IsBestCertain => !HasSpunWheelOnce || ForceMaxMultiplierOnce || SpinsSinceBest >= FullPressure;

    /// <summary>There is no more to win on the player's wheel.</summary>
    public bool WheelAtMaxValue => CurrentMultiplier >= WheelZones.Best.GetRealValue();

    public int TimesTripleGot { get; private set; }

    public int TimesQuadGot { get; private set; }

    public int TimesSpun { get; private set; }

    /// <summary>Draws and saves where the wheel will stop. Call <see cref="FinishSpin()"/> when it has.</summary>
    public SpinWheelData StartSpin()
    {
        SpinWheelData zone = IsBestCertain ? WheelZones.Best : WheelZones.All[RandomSource.Shared.Next(WheelZones.All.Count)];
        HasSpunWheelOnce = true;
        ForceMaxMultiplierOnce = false;
        m_spinResult = zone.GetRealValue();
        TolvinGameController.Instance.SaveAction();
        return zone;
    }

    /// <summary>Begins the boost that was won, unless that has happened already.</summary>
    public void FinishSpin()
    {
        if (m_spinResult > 0)
        {
            FinishSpin(Time.UtcNow);
            SaveBoost();
        }
    }

    private void FinishSpin(DateTime start)
    {
        int multiplier = m_spinResult;
        m_spinResult = 0;
        Begin(multiplier, start);
        SpinsSinceBest = WheelAtMaxValue ? 0 : SpinsSinceBest + 1;
        ChoseZoneFunction(multiplier);
    }

    private void ChoseZoneFunction(int multiplier)
    {
        TimesSpun++;
        TimesTripleGot += multiplier == Triple ? 1 : 0;
        TimesQuadGot += multiplier == WheelZones.Best.Value ? 1 : 0;
        ChoseZone?.Invoke(multiplier);
        TolvinGameController controller = TolvinGameController.Instance;
        controller.ReportAchievements(TimesSpun, AchievementIds.OfSpins);
        controller.ReportAchievements(TimesTripleGot, AchievementIds.OfTriples);
        controller.ReportAchievements(TimesQuadGot, AchievementIds.OfQuadruples);
    }
}
