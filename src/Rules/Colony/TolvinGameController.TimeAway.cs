namespace BrakmorTolvin.Rules;

/// <content>
/// Pays the rooms for the time in which the game didn't run. Every moment is paid once: either by the rooms, while
/// <see cref="IsEarning"/>, or here, from <see cref="LastTimeStamp"/> on.
/// </content>
public sealed partial class TolvinGameController
{
    private const double SecondsToPlayElsewhere = 30;

    private DateTime m_paidUntil;
    private double m_secondsPlayed;
    private bool m_hasBegun;

    /// <summary>Everything is ready to play, and saving is allowed.</summary>
    public event Action? ApplicationRunningEvent;

    /// <summary>The start is over and the player has been welcomed.</summary>
    public bool GoodToGo { get; private set; }

    /// <summary>The rooms are earning; not before the time away has been paid, and not while the game is hidden.</summary>
    public bool IsEarning { get; private set; }

    /// <summary>The moment up to which the rooms have been paid, in local time.</summary>
    public DateTime LastTimeStamp => ProfileDates.ToLocal(m_paidUntil);

    public double SecondsSinceLastSave() => Math.Max((Time.UtcNow - m_paidUntil).TotalSeconds, 0);

    /// <summary>What the rooms have earned since then, with the boosts that ended meanwhile.</summary>
    public double EarningsSinceLastSave(bool includeRemainder) => Amounts.Finite(
        CurrencyGeneratorManager.Instance.AmountEarned(SecondsSinceLastSave(), includeRemainder) * AdBoostManager.Instance.TimeAwayFactor);

    public double EarningsInTimePeriod(double seconds) => CurrencyGeneratorManager.Instance.AmountEarned(seconds, true);

    /// <summary>Pays the time away and lets the rooms earn from now on.</summary>
    public TimeAway PayTimeAway()
    {
        AdBoostManager boosts = AdBoostManager.Instance;
        boosts.ReloadData(SecondsSinceLastSave());
        var away = new TimeAway(SecondsSinceLastSave(), EarningsSinceLastSave(true));
        m_paidUntil = Time.UtcNow;
        boosts.MarkTimeAwayPaid();
        AddCash(away.Earnings, true);
        m_hasBegun = true;
        IsEarning = MainLoop.IsFocused;
        SaveData(false);
        return away;
    }

    /// <summary>Pays the time away and tells the player, if it was long.</summary>
    public void ShowWelcomeBack()
    {
        WelcomeBackController.Instance.Show();
        CurrencyGeneratorManager.Instance.UpdateNumGeneratorsUnlocked();
        InvestorManager.Instance.CalculateNewInvestors();
        ApplicationRunningEvent?.Invoke();
    }

    /// <summary>Opens the game for play and saving.</summary>
    public void SetWelcomeBackLogicDone()
    {
        if (GoodToGo)
        {
            return;
        }

        GoodToGo = true;
        SaveData(false);
        ApplicationRunningEvent?.Invoke();
    }

    private void PassTime()
    {
        if (IsEarning)
        {
            m_paidUntil = Time.UtcNow;
            m_secondsPlayed += Time.UnscaledDelta;
        }
    }

    // After a sleep this comes when the machine is awake again, so the stamp of the last frame has to stay.
    private void LeaveGame()
    {
        IsEarning = false;
        SaveData(true);
        SaveToCloud(atOnce: true);
    }

    /// <summary>Who has played elsewhere meanwhile goes on with that, and it is that colony whose time away is paid.</summary>
    private async Task ReturnToGame()
    {
        if (!m_hasBegun)
        {
            return;
        }

        if (Cloud is { } cloud && SecondsSinceLastSave() > SecondsToPlayElsewhere)
        {
            await cloud.MeetOthers();
            if (!MainLoop.IsFocused)
            {
                return;
            }
        }

        if (GoodToGo)
        {
            ShowWelcomeBack();
        }
        else
        {
            PayTimeAway();
        }
    }
}
