namespace BrakmorTolvin.Game;

/// <summary>The canvases over the game, by what lies on what.</summary>
public static class ScreenLayers
{
    public const int Hud = 5;
    public const int Popups = 10;
    public const int Shield = 100;

    /// <summary>For what holds the shield up itself and yet has buttons, such as a celebration.</summary>
    public const int OverShield = 200;

    /// <summary>Adds the layers that every scene with popups needs, with the game's own dialogs. Gives the one for the popups.</summary>
    public static SceneObject Compose()
    {
        SceneObject popups = Canvas.Create("Popups", Popups);
        popups.Add<PopupManager>();
        InputShield shield = Canvas.Create("Shield", Shield).AddRect("InputShield").Add<InputShield>();
        popups.Add<TolvinUIController>(controller => controller.InputShield = shield);
        DialogLayout.Compose(popups);
        return popups;
    }
}
