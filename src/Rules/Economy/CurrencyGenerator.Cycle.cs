namespace BrakmorTolvin.Rules;

/// <content>
/// The room's clock. It holds nothing but the seconds since the running cycle began, and compares them with the length that the
/// cycle has at that moment, so a speed-up can never leave it waiting for an end that doesn't come.
/// </content>
public sealed partial class CurrencyGenerator
{
    /// <summary>The countdown shows this much more than is left.</summary>
    private const double CountdownLead = 0.8;

    private double m_waitTimer;

    /// <summary>A whole cycle was paid. Gives the amount.</summary>
    public event Action<double>? CyclePaid;

    /// <summary>How much of the cycle has passed, from 0 to 1.</summary>
    public double TimerPercentage => m_waitTimer / CurrentTimer;

    public double RemainingTime => CurrentTimer + CountdownLead - m_waitTimer;

    /// <summary>Lets time pass. At most one cycle ends in a call.</summary>
    public void Update(double deltaTime)
    {
        IsPurchaseable = Price <= TolvinGameController.Instance.CurrentCashTotal;
        if (!m_isPurchased)
        {
            return;
        }

        m_waitTimer += deltaTime;
        double length = CurrentTimer;
        if (length >= SliderThreshold && m_waitTimer < length)
        {
            return;
        }

        ProgressComplete();
        if (m_waitTimer >= length)
        {
            Log.Info(
                GameLog.ECONOMY,
                "Detecting negative time, autocorrecting to 0.0: WaitTimer({0}) CurrentTimer({1})",
                m_waitTimer,
                length);
            m_waitTimer = 0;
        }
    }

    /// <summary>
    /// Pays the cycle: whole when it is over, else the part that has passed. With <paramref name="addCash"/> false it is lost.
    /// </summary>
    public void ProgressComplete(bool addCash = true)
    {
        double length = CurrentTimer;
        if (!addCash)
        {
            m_waitTimer = 0;
        }
        else if (length >= SliderThreshold && m_waitTimer >= length)
        {
            m_waitTimer -= length;
            double value = ModifiedValue;
            TolvinGameController.Instance.AddCash(value);
            CyclePaid?.Invoke(value);
        }
        else
        {
            PayForPassedTime();
        }
    }

    /// <summary>After the cycle has become shorter: a cycle that would have ended by now is paid.</summary>
    public void RecalculateTimers()
    {
        if (m_isPurchased && m_waitTimer >= CurrentTimer)
        {
            PayForPassedTime();
        }
    }

    /// <summary>Begins the cycle anew; what has passed of it earns nothing.</summary>
    public void ForceTimerRestart() => m_waitTimer = 0;

    /// <summary>Pays the cycle like <see cref="ProgressComplete"/>, and begins anew. The game itself doesn't use it.</summary>
    public void ForceTimerComplete(bool addCash = true)
    {
        ProgressComplete(addCash);
        ForceTimerRestart();
    }

    /// <summary>What the room earns in a time, with all that multiplies its payout now.</summary>
    /// <param name="includeRemainder">Counts the last, unfinished cycle in part.</param>
    public double AmountEarned(double totalSeconds, bool includeRemainder)
    {
        if (!m_isPurchased || !m_isActive || !(totalSeconds > 0))
        {
            return 0;
        }

        double cycles = totalSeconds / CurrentTimer;
        return Amounts.Finite((includeRemainder ? cycles : Math.Floor(cycles)) * ModifiedValue);
    }

    private void RestartCycle()
    {
        RecalculateTimers();
        ForceTimerRestart();
    }

    private void PayForPassedTime()
    {
        double passed = m_waitTimer;
        m_waitTimer = 0;
        TolvinGameController.Instance.AddCash(ModifiedValue / CurrentTimer * passed);
    }
}
