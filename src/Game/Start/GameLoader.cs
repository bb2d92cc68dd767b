namespace BrakmorTolvin.Game;

/// <summary>
/// Starts the game step by step. Features take part with <see cref="During"/>; whatever goes wrong in one of them, the game starts.
/// Only game data and progress are needed, and a failure there is put to the player.
/// </summary>
public sealed class GameLoader : SingletonInstance<GameLoader>
{
    /// <summary>Before the player is asked anything, no feature may hold up the start for longer.</summary>
    private const double MostSecondsPerFeature = 10;

    private readonly List<(GameLoaderState Step, Func<Task> Work)> m_work = [];

    /// <summary>The loader has come to another step.</summary>
    public event Action<GameLoaderState>? LoadStateChanged;

    /// <summary>The loading picture has to go.</summary>
    public event Action? Revealed;

    /// <summary>
    /// Tells the player that the game can't start, and answers whether to try again. When the player would rather quit, the dialog
    /// ends the program itself.
    /// </summary>
    public static Func<Exception, Task<bool>>? AskToRetry { get; set; }

    public GameLoaderState LoadState { get; private set; }

    /// <summary>Game data from elsewhere; set it no later than in <see cref="GameLoaderState.LoadRemoteDataStep"/>.</summary>
    public string? RemoteGameData { get; set; }

    /// <summary>Has the loader do a feature's work in a step, and wait for it.</summary>
    public void During(GameLoaderState step, Func<Task> work) => m_work.Add((step, work));

    /// <summary>Lets the player see the game: it can be played, or it has a question first.</summary>
    public void Reveal() => Revealed?.Invoke();

    protected override void OnStarted() => StartRoutine().Forget();

    private async Task StartRoutine()
    {
        // The rest of the scene is still to come, and may take part.
        await Wait.NextFrame();
        await RunWork();
        await Enter(GameLoaderState.TalvexStep);
        await Enter(GameLoaderState.LoadRemoteDataStep);
        await Enter(GameLoaderState.LoadProductCatalogueStep);
        while (await TryStartController() is { } failure)
        {
            if (AskToRetry is null || !await AskToRetry(failure))
            {
                return;
            }
        }

        await Enter(GameLoaderState.CloudStep);
        await Enter(GameLoaderState.ConsentStep);
        bool isNewcomer = !TutorialManager.Instance.IsComplete(TutorialType.BrakmorIntro);
        await Enter(isNewcomer ? GameLoaderState.TutorialStep : GameLoaderState.WelcomeBackStep);
        Welcome(isNewcomer);
        Reveal();
        if (!isNewcomer)
        {
            await Enter(GameLoaderState.EventIntroStep);
            await Enter(GameLoaderState.DeferredPurchaseStep);
        }

        TolvinGameController.Instance.CheckLifetimeEarningsForAchievements().Forget();
        await Enter(GameLoaderState.GameLoaded);
    }

    private async Task<Exception?> TryStartController()
    {
        SetState(GameLoaderState.TolvinGameControllerStep);
        try
        {
            if (!TolvinGameController.Exists)
            {
                Scenes.Load(GameScenes.Game, additive: true);
            }

            var packed = new Lazy<GameTables>(PackedGameData.Load);
            await TolvinGameController.Instance.InitialiseTolvinGameController(ReadRemoteGameData() ?? packed.Value, packed);
            await RunWork();
            return null;
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.GAME_LOADER, "The game can't start: {0}", exception);
            return exception;
        }
    }

    private GameTables? ReadRemoteGameData()
    {
        if (string.IsNullOrEmpty(RemoteGameData))
        {
            return null;
        }

        try
        {
            return GameDataDocument.Parse(RemoteGameData);
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.GAME_DATA, "The game data from elsewhere can't be used, and the game's own is: {0}", exception.Message);
            return null;
        }
    }

    /// <summary>A returning player is welcomed; for a newcomer the game is saved from the first press of the red button on.</summary>
    private static void Welcome(bool isNewcomer)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        TutorialManager tutorials = TutorialManager.Instance;
        if (isNewcomer && (tutorials.StartTutorial(TutorialType.CauseBrakmor) || tutorials.StartTutorial(TutorialType.BrakmorIntro)))
        {
            controller.PayTimeAway();
            tutorials.OnTutorialEnded += ended =>
            {
                if (ended.Type is TutorialType.CauseBrakmor or TutorialType.BrakmorIntro)
                {
                    controller.SetWelcomeBackLogicDone();
                }
            };
            return;
        }

        controller.ShowWelcomeBack();
        controller.SetWelcomeBackLogicDone();
    }

    private async Task Enter(GameLoaderState step)
    {
        SetState(step);
        await RunWork();
    }

    private void SetState(GameLoaderState step)
    {
        LoadState = step;
        Log.Info(GameLog.GAME_LOADER, "GameLoaderState: {0}", step);
        LoadStateChanged?.Invoke(step);
    }

    private async Task RunWork()
    {
        foreach ((GameLoaderState step, Func<Task> work) in m_work.ToArray())
        {
            if (step != LoadState)
            {
                continue;
            }

            Task running = Run(step, work);
            bool mayAskPlayer = step > GameLoaderState.TolvinGameControllerStep;
            await (mayAskPlayer ? running : Task.WhenAny(running, Wait.RealSeconds(MostSecondsPerFeature)));
        }
    }

    /// <summary>Also what fails when nobody waits for it any more is told.</summary>
    private static async Task Run(GameLoaderState step, Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.GAME_LOADER, "A part of {0} failed, and the start goes on: {1}", step, exception);
        }
    }
}
