namespace BrakmorTolvin.Rules;

/// <summary>The tutorials. Their numbers are part of the figures that are counted of players' progress.</summary>
public enum TutorialType
{
    CauseBrakmor = 0,
    BrakmorIntro = 1,
    FirstRoom = 2,
    UpgradeRoom1 = 3,
    UpgradeRoom2 = 4,
    UnlockPressureGauge = 5,
    UsePressureGauge = 6,
    EnableNotifications = 7,
    UnlockUpgrades = 8,
    Presents1 = 9,
    Presents2 = 10,
    UnlockBrakmor = 11,
    UseBrakmor = 12,
    UnlockShop = 13,
    UnlockEnvironment = 14,
    Sale = 15,
    NotEnoughHumans = 16,
    MultiBuyButton = 17,
    ShowRateGame = 18,
    DismissRateGame = 19,
    UnlockSpace = 20,
    GoToSpace = 21,
    SpaceOddball = 22,
    SpaceFacebook = 23,
    SilverRoom = 24,
    Missions = 25,
}
