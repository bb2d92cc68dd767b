namespace BrakmorTolvin.Rules;

/// <summary>
/// Gold that an offerwall has credited. The service counts all that the player ever earned there, and each piece is paid once.
/// </summary>
public sealed class OfferwallCredit
{
    private int m_totalKnown;

    /// <summary>The argument is the gold.</summary>
    public event Action<int>? Paid;

    /// <summary>Paid so far.</summary>
    public int TotalEarned { get; set; }

    public int Owed => Math.Max(m_totalKnown - TotalEarned, 0);

    /// <summary>The service tells of new credit.</summary>
    /// <param name="totalCredits">All credit ever, the new one included.</param>
    public void OfferwallAdCredited(int credit, int totalCredits) => m_totalKnown = Math.Max(m_totalKnown, totalCredits);

    /// <summary>Pays what is owed.</summary>
    public void AwardOfferwallCredit()
    {
        int owed = Owed;
        if (owed < 1)
        {
            return;
        }

        TolvinGameController.Instance.ChangeAtOnce(() =>
        {
            TotalEarned += owed;
            TolvinGameController.Instance.AddGold(owed);
        });
        Paid?.Invoke(owed);
        PurchaseRewards.Instance.Celebrate(new PurchaseReward("pack1", owed));
    }
}
