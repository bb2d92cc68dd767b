namespace BrakmorTolvin.Game;

/// <summary>Adds to the scenes what is seen of them. Without it the game runs the same, for tests and tools.</summary>
public static class GameScreens
{
    public static void Register()
    {
        GameScenes.Register();
        Scenes.Register(GameScenes.Bootstrap, static () => LoadingScreenLayout.Compose(GameScenes.ComposeBootstrap()));
        Scenes.Register(GameScenes.Game, ComposeGame);
    }

    public static void ComposeGame()
    {
        GameScenes.ComposeGame();
        MainScreenLayout.Compose();
    }
}
