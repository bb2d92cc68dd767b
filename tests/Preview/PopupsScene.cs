/*
 * Shows single dialogs over the main screen. The private Register wraps each show action in a
 * scene that loads the game's main scene, composes the screen layers and runs the action a little
 * later.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>One of the dialogs over the main screen.</summary>
internal static class PopupsScene
{
    public static void Register()
    {
        Register("Message", static () => MessagePopup.ShowMessage("Dialog_Quit_Game_Message", "Dialog_Quit_Game_Title", true));
        Register("Error", MessagePopup.ShowOfflineMessage);
        Register("Waiting", MessagePopup.ShowLoadingScreen);
        Register("Alert", static () =>
            new GameAlertView().Show("Which one?", "Both saved games are yours. One of them has to go, and there is no way back.",
                "This one", "Later", "The other", true));
        Register("Popup", static () => PopupManager.Instance.Get("Example")!.OpenPopup());
    }

    private static void Register(string name, Action show) => Scenes.Register(name, () =>
    {
        Scenes.Load("Game", additive: true);
        SceneObject layer = ScreenLayers.Compose();
        // Built in every one of these scenes, though only "Popup" opens it; the name must match
        // the one asked for there.
        layer.Popup("Example", 652, 600, "Game1_Games", Icon.Gear);
        ShowSoon(show).Forget();
    });

    private static async Task ShowSoon(Action show)
    {
        // Two frames pass first, so that what was just composed can start before a dialog is asked
        // for.
        await Wait.Frames(2);
        show();
    }
}
