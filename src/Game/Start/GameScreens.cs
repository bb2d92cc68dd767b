/*
 * Wraps the builders of GameScenes so that each scene also gets its screens. The bootstrap scene
 * gets the loading screen and two more pieces of work for the loader, and the game scene gets the
 * main screen once its rules exist. It also gives the loader the dialog it shows when the game
 * can't start.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Adds to the scenes what is seen of them. Without it the game runs the same, for tests and tools.</summary>
public static class GameScreens
{
    public static void Register()
    {
        GameScenes.Register();
        SmartText.RegisterForLanguageChange();
        LocalStoreQuestion.Register();
        GameLoader.AskToRetry = static _ => AskToRetry();
        // These two come after GameScenes.Register, which gives the same names builders without
        // screens.
        Scenes.Register(GameScenes.Bootstrap, ComposeBootstrap);
        Scenes.Register(GameScenes.Game, ComposeGame);
    }

    public static void ComposeGame()
    {
        GameScenes.ComposeGame();
        MainScreenLayout.Compose();
        new SceneObject("OfferReports").Add<OfferReports>();
    }

    private static void ComposeBootstrap()
    {
        GameLoader loader = GameScenes.ComposeBootstrap();
        LoadingScreenLayout.Compose(loader);
        // The loader enters this step only for a returning player, after the game has been
        // revealed.
        loader.During(GameLoaderState.EventIntroStep, static () =>
        {
            if (EventIntroController.ShouldShow())
            {
                // The player may take their time over the welcome, and the start goes on meanwhile.
                EventIntroController.Instance.Show().Forget();
            }

            return Task.CompletedTask;
        });
        loader.During(GameLoaderState.GameLoaded, static () =>
        {
            new SceneObject("SavingAlert").Add<SavingAlert>();
            return Task.CompletedTask;
        });
    }

    private static Task<bool> AskToRetry()
    {
        // Only the retry answer completes this task. After quitting it stays open, so the loader
        // goes no further while the program ends.
        var answer = new TaskCompletionSource<bool>();
        LocalisationManager texts = LocalisationManager.Instance;
        new PassingBox().Show(() => new Message(
            texts.Translate("Dialog_Title_Error"),
            texts.Translate("Dialog_Start_Failed"),
            new Answer(texts.Translate("Dialog_Start_Retry"), () => answer.SetResult(true)),
            new Answer(texts.Translate("Dialog_Start_Quit"), MainLoop.RequestQuit)));
        return answer.Task;
    }
}
