namespace BrakmorTolvin.Rules;

/// <content>The end of the world, which trades the run for investors, and the reset of the whole game.</content>
public sealed partial class TolvinGameController
{
    private bool m_isResetting;

    /// <summary>The number of ends of the world is another: after one, after a hard reset, and when a profile was loaded.</summary>
    public event Action? LifeTimeResetsChanged;

    /// <summary>Rooms, upgrades and cash are back at the start of a run; whatever shows or adds to them starts over as well.</summary>
    public event Action? GameDataReset;

    public event Action? BrakmorHappened;

    /// <summary>The player has asked to lose all progress.</summary>
    public event Action? HardReset;

    /// <summary>The end of the world: pays the investors that this run has earned, and starts the next.</summary>
    public void SharesSold()
    {
        Reset(() =>
        {
            InvestorManager.Instance.AwardInvestors();
            LifeTimeResets++;
            ResetGameData();
        });
        BrakmorHappened?.Invoke();
        SaveData(false);
        ReportAchievement(AchievementIds.FirstBrakmor, 100);
        ReportAchievements(LifeTimeResets, AchievementIds.OfResets);
    }

    /// <summary>Loses everything but tutorials, missions, collectibles and records.</summary>
    public void HardResetGame()
    {
        Reset(() =>
        {
            HasFreeFairyGold = false;
            HasBoughtGold = false;
            HasBought4xWheel = false;
            ConnectedToFacebook = false;
            SetGold(0);
            InvestorManager.Instance.HardReset();
            ShopManager.Instance.Reset();
            ResetGameData();
            LifeTimeResets = 0;
            LifeTimeEarnings = CurrentCashTotal;
        });
        HardReset?.Invoke();
        SaveData(false);
    }

    /// <summary>Pays the investors of this run without ending it.</summary>
    public void InvestorsClaimed() => InvestorManager.Instance.AwardInvestors();

    /// <summary>
    /// Nothing is earned or saved while everything is taken apart, whoever listens: a process that ends at any moment leaves the
    /// profile from before or the one from after.
    /// </summary>
    private void Reset(Action change)
    {
        bool isDone = false;
        m_isResetting = true;
        try
        {
            change();
            isDone = true;
            LifeTimeResetsChanged?.Invoke();
            GameDataReset?.Invoke();
        }
        finally
        {
            m_isResetting = false;
            if (isDone)
            {
                SaveAction();
            }
        }
    }

    private void ResetGameData()
    {
        UpgradesManager.Instance.Reset();
        CurrencyGeneratorManager.Instance.ResetData();
        InvestorManager.Instance.Reset();
        PurchaseMulitplier = 1;
        SetCash(StartingCashAmount);
        CurrentSessionCashTotal = StartingCashAmount;
    }
}
