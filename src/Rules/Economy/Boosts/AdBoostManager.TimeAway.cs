namespace BrakmorTolvin.Rules;

/// <content>What boosts that have ended in a time away still bring for it.</content>
public sealed partial class AdBoostManager
{
    /// <summary>The wheel's boost ended while the player was away.</summary>
    public bool CompleteOnLogin { get; private set; }

    /// <summary>What the boost that ended last multiplied by.</summary>
    public int PreviousMultiplier { get; private set; } = 1;

    /// <summary>The part of the time away that it covered, of what the drone's boost left.</summary>
    public double PreviousBonus { get; private set; }

    /// <summary>The drone's boost ended while the player was away.</summary>
    public bool ExtraCompleteOnLogin { get; private set; }

    public int ExtraPreviousMultiplier { get; private set; } = 1;

    /// <summary>The part of the time away that it covered.</summary>
    public double ExtraPreviousBonus { get; private set; }

    /// <summary>Multiplies what the time away has earned at today's <see cref="IncomeMultiplier"/>.</summary>
    public double TimeAwayFactor
    {
        get
        {
            if (ExtraInProgress)
            {
                return 1;
            }

            double average = CompleteOnLogin ? 1 + (PreviousMultiplier - 1) * PreviousBonus : CurrentMultiplier;
            if (ExtraCompleteOnLogin)
            {
                average = Mathd.Lerp(average, ExtraPreviousMultiplier, ExtraPreviousBonus);
            }

            return average / CurrentMultiplier;
        }
    }

    /// <summary>Multiplies what a time to come would earn at today's <see cref="IncomeMultiplier"/>, because the boosts end within it.</summary>
    public double GetTimeAheadFactor(double seconds)
    {
        double extra = Math.Min(ExtraBoostTimeRemaining, seconds);
        double wheel = Math.Max(Math.Min(BoostTimeRemaining, seconds) - extra, 0);
        return (1 + ((ExtraMultiplier - 1) * extra + (CurrentMultiplier - 1) * wheel) / seconds) / IncomeMultiplier;
    }

    /// <summary>Ends the boosts that were over before the player came back. Called right before the time away is paid.</summary>
    /// <param name="secondsAway">The time that will be paid.</param>
    internal void ReloadData(double secondsAway)
    {
        DateTime now = Time.UtcNow;
        DateTime start = now.AddSeconds(-secondsAway);
        if (m_spinResult > 0)
        {
            FinishSpin(start);
        }

        CompleteOnLogin = InProgress && now >= EndingStamp;
        ExtraCompleteOnLogin = ExtraInProgress && now >= ExtraEndingStamp;
        if (CompleteOnLogin)
        {
            PreviousBonus = Share(ExtraInProgress && ExtraEndingStamp > start ? ExtraEndingStamp : start, EndingStamp);
            ProgressComplete();
        }

        if (ExtraCompleteOnLogin)
        {
            ExtraPreviousBonus = Share(start, ExtraEndingStamp);
            ExtraPreviousMultiplier = ExtraMultiplier;
            ExtraProgressComplete();
        }

        double Share(DateTime from, DateTime end) => now > from ? Math.Clamp((end - from) / (now - from), 0, 1) : 0;
    }

    internal void MarkTimeAwayPaid() => (CompleteOnLogin, ExtraCompleteOnLogin) = (false, false);
}
