/*
 * Gives a test its own temporary data folder, a configured engine and a FakeBackend that the
 * engine can reach. The constructor only prepares these; Connect then builds the TalvexManager,
 * and LogIn calls Connect before it creates and logs in an account. Manager is null until then, so
 * Users and Service need one of the two first. Waiting goes through Until, which runs the frames
 * on the test's thread.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <summary>An engine in a folder of its own, and a backend that it can reach but hasn't greeted.</summary>
public abstract class BackendTest : EngineTest
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("backend-tests-").FullName;

    protected BackendTest()
    {
        DataFolder.Path = m_folder;
        DefaultSave.Abandon();
        KeyValueStorage.Abandon();
        Resources.Put(ProjectConfig.ASSET_NAME, new ProjectConfig { m_appShortName = "BrakmorTolvin", m_buildVersion = "1.2.3" });
        Backend.Connect();
    }

    protected FakeBackend Backend { get; } = new();

    protected TalvexManager Manager { get; set; } = null!;

    protected UserService Users => Service<UserService>();

    public override void Dispose()
    {
        // The engine and the backend go first, and the folder that the engine was pointed at goes
        // last.
        base.Dispose();
        Backend.Dispose();
        Resources.Unload<ProjectConfig>(ProjectConfig.ASSET_NAME);
        DefaultSave.Abandon();
        KeyValueStorage.Abandon();
        Directory.Delete(m_folder, true);
        GC.SuppressFinalize(this);
    }

    protected void Connect(params (string Service, string Version)[] moreServices)
    {
        TakeThread();
        // The services are chosen inside the composition scope, before Manager.Connect starts.
        using (Composition.Begin())
        {
            var home = new SceneObject("Talvex");
            home.Add<ForceUpgradeHandler>();
            Manager = home.Add<TalvexManager>();
            ServiceVersionConfig services = ServiceVersionConfig.DefaultConfig;
            services.SelectedServices =
                [.. services.SelectedServices, .. moreServices.Select(static item => new ServiceVersion(item.Service, item.Version))];
            Manager.ServicesUsed = services;
        }

        Run(Manager.Connect());
    }

    /// <summary>Connects, and logs in with a new account.</summary>
    protected FakeAccount LogIn(params (string Service, string Version)[] moreServices)
    {
        Connect(moreServices);
        UserAuthService login = Run(Users.CreateAnonymousUser()).User!.PrimaryAuthService!;
        Assert.True(Run(Users.Login(login.Type!, login.Token!)).Success);
        // AddAccount appends, so the account just created is the last one.
        return Backend.Accounts[^1];
    }

    protected T Service<T>() where T : OnlineService => Manager.GetService<T>()!;

    /// <summary>Runs frames until a condition holds. The game's clock goes slowly meanwhile: no patience runs out by itself.</summary>
    protected void Until(Func<bool> condition)
    {
        TakeThread();
        long start = Environment.TickCount64;
        while (!condition())
        {
            Assert.True(Environment.TickCount64 - start < 20_000, "It never happens.");
            // With at least about 1 ms of sleep per frame, 20 real seconds move the game's clock
            // by 10 seconds at most.
            RunFrame(0.0005);
            Thread.Sleep(1);
        }
    }

    protected void Run(Task task)
    {
        Until(() => task.IsCompleted);
        // The task has ended, so this doesn't block; it rethrows a failure as itself, not inside
        // an AggregateException.
        task.GetAwaiter().GetResult();
    }

    protected T Run<T>(Task<T> task)
    {
        Run((Task)task);
        return task.Result;
    }
}
