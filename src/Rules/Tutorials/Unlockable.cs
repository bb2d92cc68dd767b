namespace BrakmorTolvin.Rules;

/// <summary>Parts of the game that tutorials open. They are saved by name.</summary>
public enum Unlockable
{
    None,
    PressureGaugeScreen,
    UpgradesScreen,
    BrakmorScreen,
    ShopScreen,
    PresentsWithCoins,
    PresentsWithShares,
    PresentsWithGold,
    Enviroments,
    MultiBuyButton,
}
