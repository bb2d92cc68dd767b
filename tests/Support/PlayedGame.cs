namespace BrakmorTolvin.Tests;

/// <summary>
/// The whole game without a window, on a clock of its own and in a folder that goes with it. It is ready to play when the constructor
/// returns. An error anywhere in the game fails the test in the frame in which it happens.
/// <code>
/// using var game = new PlayedGame();
/// game.Buy(0);
/// game.Play(60);
/// game.Restart(after: TimeSpan.FromDays(2));
/// </code>
/// </summary>
public sealed class PlayedGame : IDisposable
{
    /// <summary>Seconds of a frame; no cycle that pays as a whole is shorter.</summary>
    private const double Frame = 0.25;

    private const int MostFramesToStart = 200;

    private readonly Action<PlayedGame>? m_beforeStart;
    private readonly bool m_hasScreens;
    private readonly List<string> m_folders = [];
    private readonly List<Exception> m_errors = [];
    private SynchronizationContext? m_mainThread;

    /// <param name="beforeStart">Called at every start, when the loader is there and hasn't begun.</param>
    /// <param name="data">The packed game data; <see cref="PlainGameData"/> when none is given.</param>
    /// <param name="hasScreens">With everything that a player sees and presses; without it the rules run alone, which is quicker.</param>
    /// <param name="isGuided">Tutorials open the game bit by bit; otherwise all is open from the start.</param>
    /// <param name="dataFolder">One in which somebody has played already, to go on there; it goes with the game all the same.</param>
    /// <param name="now">What the clock shows.</param>
    public PlayedGame(Action<PlayedGame>? beforeStart = null, string? data = null, bool hasScreens = false, bool isGuided = false,
        string? dataFolder = null, DateTimeOffset? now = null)
    {
        Clock.AdjustTime(now ?? Clock.GetUtcNow());
        IsGuided = isGuided;
        m_hasScreens = hasScreens;
        LogLines.Take();
        m_beforeStart = beforeStart;
        Data = data ?? PlainGameData.Text;
        m_folders.Add(DataFolder.Path = dataFolder ?? NewFolder());
        try
        {
            Start();
        }
        catch
        {
            // Nobody disposes of what was never made, and xunit waits for ever on a main loop that doesn't run.
            Dispose();
            throw;
        }
    }

    public static string NewFolder() => Path.Combine(Path.GetTempPath(), "played-" + Guid.NewGuid().ToString("N"));

    public PlayedClock Clock { get; } = new();

    public string Data { get; set; }

    /// <summary>From the next start on.</summary>
    public bool IsGuided { get; set; }

    public TolvinGameController Controller => TolvinGameController.Instance;

    public CurrencyGeneratorManager Rooms => CurrencyGeneratorManager.Instance;

    public InvestorManager Investors => InvestorManager.Instance;

    public UpgradesManager Upgrades => UpgradesManager.Instance;

    public WelcomeBackController WelcomeBack => WelcomeBackController.Instance;

    public double Cash => Controller.CurrentCashLerpTotal;

    public CurrencyGenerator Room(int room, int environment = 0) => Rooms.GetGenerator(environment, room);

    /// <summary>Buys units of a room with money that is given for it.</summary>
    public CurrencyGenerator Buy(int room, int units = 1, int environment = 0)
    {
        TakeThread();
        CurrencyGenerator generator = Room(room, environment);
        for (int unit = 0; unit < units; unit++)
        {
            Give(generator.Price);
            Assert.True(generator.IsPurchased ? generator.PurchaseMore() : generator.Purchase());
        }

        return generator;
    }

    /// <summary>Buys an upgrade with money that is given for it.</summary>
    public void BuyUpgrade(string objectId)
    {
        QVListItem upgrade = Upgrades.GetUpgrade(objectId)!;
        Give(upgrade.Price);
        Assert.True(Upgrades.Purchase(upgrade));
    }

    public void Give(double cash) => Controller.AddCash(cash, true);

    /// <summary>Lets time pass with the game in view.</summary>
    public void Play(double seconds)
    {
        for (double left = seconds; left > 1e-9; left -= Frame)
        {
            RunFrame(Math.Min(left, Frame));
        }
    }

    /// <summary>Waits for answers of a backend. The game's clock goes about as fast as the real one meanwhile.</summary>
    public void Until(Func<bool> condition, double secondsPerFrame = 0.002)
    {
        for (long start = Environment.TickCount64; !condition(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 - start < 60_000, "It never happens.");
            RunFrame(secondsPerFrame);
        }
    }

    public void RunFrame(double seconds = 1 / 64.0)
    {
        TakeThread();
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        MainLoop.RunFrame();
        MainLoop.EndFrame();
        ThrowErrors();
    }

    /// <summary>Minimises the window for a while.</summary>
    public void Leave(TimeSpan time)
    {
        MainLoop.SetHidden(true);
        RunFrame();
        Clock.Advance(time);
        MainLoop.SetHidden(false);
        ThrowErrors();
    }

    /// <summary>Lets the machine sleep, which the game learns only when it is awake again.</summary>
    public void Sleep(TimeSpan time) => RunFrame(time.TotalSeconds);

    /// <summary>Closes the window, and starts the game again.</summary>
    public void Restart(TimeSpan after = default)
    {
        MainLoop.Quit();
        Stop();
        Clock.Advance(after);
        Start();
    }

    /// <summary>Ends the process without a warning, and starts the game again.</summary>
    public void Kill(TimeSpan after = default)
    {
        KeyValueStorage.Abandon();
        Stop();
        Clock.Advance(after);
        Start();
    }

    /// <summary>Closes the window, and starts the game on another machine, which has a data folder of its own.</summary>
    public void GoTo(string dataFolder)
    {
        MainLoop.Quit();
        Stop();
        m_folders.Add(DataFolder.Path = dataFolder);
        Start();
    }

    /// <summary>Changes what is stored while the game isn't running.</summary>
    public void KillAndChange(Action change)
    {
        KeyValueStorage.Abandon();
        Stop();
        change();
        KeyValueStorage.Close();
        Start();
    }

    public void Dispose()
    {
        if (CloudSaveManager.Exists)
        {
            // Nobody can delete a shared folder while a thread still writes there.
            CloudSaveManager.Instance.Finish();
        }

        KeyValueStorage.Abandon();
        Stop();
        Time.Clock = TimeProvider.System;
        Faults.Handler = null;
        PackedGameData.Load = PackedGameData.ReadFiles;
        TolvinGameController.Cloud = null;
        AdvertisingManager.Adverts = null;
        GameLoader.AskToRetry = null;
        foreach (string folder in m_folders.Distinct())
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private void Start()
    {
        Time.Clock = Clock;
        Faults.Handler = (exception, _) => m_errors.Add(exception);
        MainLoop.Start();
        m_mainThread = SynchronizationContext.Current;
        Preferences.Open(Path.Combine(DataFolder.Path, "preferences.json"));
        PackedGameData.Load = () => GameDataDocument.Parse(Data);
        TutorialManager.IsGuiding = IsGuided;
        GameScenes.Register();
        if (m_hasScreens)
        {
            Scenes.Register(GameScenes.Game, GameScreens.ComposeGame);
        }

        Scenes.Load(GameScenes.Bootstrap);
        m_beforeStart?.Invoke(this);
        if (VXOTalvexManager.HasBackend)
        {
            // The start waits only briefly for a backend, and this one may share its machine with others.
            Until(static () => GameLoader.Instance.LoadState == GameLoaderState.GameLoaded, 0.001);
        }

        for (int frame = 0; frame < MostFramesToStart && GameLoader.Instance.LoadState != GameLoaderState.GameLoaded; frame++)
        {
            RunFrame();
        }
    }

    /// <summary>The test runner puts its own context in the way, and waits for everything that is started with it. Call this before a task.</summary>
    public void TakeThread() => SynchronizationContext.SetSynchronizationContext(m_mainThread);

    private void Stop()
    {
        Preferences.Save();
        MainLoop.Stop();
        DefaultSave.Abandon();
        m_errors.Clear();
    }

    private void ThrowErrors()
    {
        if (m_errors.Count > 0)
        {
            throw new AggregateException(m_errors);
        }
    }
}
