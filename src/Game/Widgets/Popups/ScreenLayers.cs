using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The canvases over the game, by what lies on what.</summary>
public static class ScreenLayers
{
    private static readonly Clip s_turn = new Clip("turn", 1.6f, isLoop: true).Angle("", [(0, 0), (1.6f, 360)]);

    public const int Hud = 5;
    public const int Popups = 10;

    /// <summary>The player's money, while it is in sight.</summary>
    public const int Wallet = 11;

    /// <summary>For the raccoon, who may speak about anything below.</summary>
    public const int Speech = 12;
    public const int Shield = 100;

    /// <summary>For what holds the shield up itself and yet has buttons, such as a celebration.</summary>
    public const int OverShield = 200;

    /// <summary>Adds the layers that every scene with popups needs, with the game's own dialogs. Gives the one for the popups.</summary>
    public static SceneObject Compose()
    {
        SceneObject popups = Canvas.Create("Popups", Popups);
        popups.Add<PopupManager>();
        SceneObject cover = Canvas.Create("Shield", Shield);
        InputShield shield = cover.AddRect("InputShield").Add<InputShield>();
        SceneObject spinner = ComposeSpinner(cover);
        popups.Add<TolvinUIController>(controller => (controller.InputShield, controller.QuitSpinner) = (shield, spinner));
        DialogLayout.Compose(popups);
        return popups;
    }

    /// <summary>Says that the game is saving, and that nothing has to be done.</summary>
    private static SceneObject ComposeSpinner(SceneObject cover)
    {
        SceneObject spinner = cover.AddRect("QuitSpinner", static rect => rect.Centre(300, 96));
        spinner.Fill(Panels.Card(Theme.Plum, Theme.Radius.Popup, throwsShadow: true));
        SceneObject gear = spinner.Icon(56, 46, 56, Icon.Gear).Object;
        gear.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_turn, true));
        spinner.Label(96, 0, 184, 92, "Misc_Saving", new TextStyle(24, Colours.White));
        spinner.Active = false;
        return spinner;
    }
}
