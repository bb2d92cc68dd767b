using static BrakmorTolvin.Rules.TutorialType;

namespace BrakmorTolvin.Rules;

/// <content>When the raccoon speaks without being asked.</content>
public sealed partial class TutorialManager
{
    /// <summary>Nobody likes to be told two things in a row.</summary>
    private const double SecondsBetweenTutorials = 10;

    /// <summary>After the story the newcomer is told right away what to do.</summary>
    private const double SecondsAfterStory = 4;

    /// <summary>A new room or a higher level has its moment first.</summary>
    private const double SecondsOfFeast = 1.5;

    private const double SecondsBetweenLooks = .2;

    /// <summary>Who has bought as many units needs no word about buying.</summary>
    private const int UnitsOfExperience = 4;

    /// <summary>In the order in which they come when several are due.</summary>
    private static readonly (TutorialType Type, Func<bool> IsDue)[] s_rules =
    [
        (CauseBrakmor, static () => true),
        (BrakmorIntro, static () => true),
        (UpgradeRoom1, static () => Player.CurrentCashTotal >= 20),
        (UpgradeRoom2, static () => Rooms.GetCurrencyGeneratorWithLevel(1) is not null),
        (UnlockPressureGauge, static () => Rooms.NumGeneratorsUnlocked > 2),
        (UnlockUpgrades, IsUpgradeWithinReach),
        (Presents1, static () => Player.LifeTimeUpgrades >= 220),
        (UnlockBrakmor, static () => Player.LifeTimeUpgrades >= 280),
        (MultiBuyButton, static () => Player.LifeTimeUpgrades >= 320),
        (UnlockEnvironment, static () => Player.LifeTimeUpgrades >= 380 || Rooms.GetGeneratorList(1)!.IsPurchaseable),
        (UnlockShop, static () => Player.CurrentGoldTotal > 0 || Player.HasFreeFairyGold),
        (UnlockSpace, static () => Player.LifeTimeUpgrades >= 450),
        (SpaceFacebook, static () => Player.ConnectedToFacebook),
        (SilverRoom, static () => Instance.SilverRoomTutorialCondition),
        (Missions, static () => Player.LifeTimeUpgrades >= 700 || Instance.IsComplete(GoToSpace)),
    ];

    private double m_secondsOfRest;

    /// <summary>The player is being told something, or just was.</summary>
    public bool IsResting => CurrentTutorial is not null || m_secondsOfRest > SecondsBetweenLooks;

    private static TolvinGameController Player => TolvinGameController.Instance;

    private static CurrencyGeneratorManager Rooms => CurrencyGeneratorManager.Instance;

    /// <summary>Something else has just taken the player's attention.</summary>
    public void Rest() => m_secondsOfRest = SecondsBetweenTutorials;

    protected override void OnFrame()
    {
        m_secondsOfRest -= Time.Delta;
        if (CurrentTutorial is not null || m_secondsOfRest > 0 || Stage is not { IsPlayerFree: true })
        {
            return;
        }

        m_secondsOfRest = SecondsBetweenLooks;
        if (Player.LifeTimeUpgrades >= UnitsOfExperience)
        {
            Find(UpgradeRoom1).Complete = true;
        }

        foreach ((TutorialType type, Func<bool> isDue) in s_rules)
        {
            if (!IsComplete(type) && isDue() && StartTutorial(type))
            {
                return;
            }
        }
    }

    private void OnUnitsPurchased(CurrencyGenerator room, PurchaseInfo purchase)
    {
        if (purchase.IsUnlocked || purchase.CurrentLevel != purchase.PreviousLevel)
        {
            m_secondsOfRest = Math.Max(m_secondsOfRest, SecondsOfFeast);
        }
    }

    private static bool IsUpgradeWithinReach()
    {
        UpgradeList upgrades = UpgradesManager.Instance.Upgrades;
        for (int index = 0; index < upgrades.Count; index++)
        {
            if (upgrades[index].Price <= Player.CurrentCashTotal)
            {
                return true;
            }
        }

        return false;
    }
}
