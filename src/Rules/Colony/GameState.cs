namespace BrakmorTolvin.Rules;

/// <summary>The screen that the player is on.</summary>
public enum GameState
{
    Main,
    Wheel,
    Perks,
    Brakmor,
    IAP,
    Settings,
}

/// <summary>The world that the player is in.</summary>
public enum GameMainState
{
    Earth,
    SpaceBase,
}
