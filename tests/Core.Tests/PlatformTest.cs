using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

/// <summary>An engine with an empty data folder of its own.</summary>
public abstract class PlatformTest : EngineTest
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("core-tests-").FullName;

    protected PlatformTest()
    {
        DataFolder.Path = m_folder;
        DefaultSave.Abandon();
        Resources.Put(ProjectConfig.ASSET_NAME, new ProjectConfig { m_appShortName = "BrakmorTolvin", m_buildVersion = "1.2.3" });
    }

    public override void Dispose()
    {
        base.Dispose();
        Resources.Unload<ProjectConfig>(ProjectConfig.ASSET_NAME);
        DefaultSave.Abandon();
        Directory.Delete(m_folder, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>As if the program had ended and been started again.</summary>
    protected static void Restart()
    {
        MainLoop.Stop();
        DefaultSave.Abandon();
        MainLoop.Start();
    }
}
