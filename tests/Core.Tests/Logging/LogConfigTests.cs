/*
 * Checks that log settings stored in a ConfigManagerData.json asset reach the console log
 * categories. The test writes that file into a temporary resource folder, unloads the cached
 * ConfigManager so that the file is read, and adds an AutoConsoleLogInitializer to apply it.
 * Dispose has to delete the folder before it puts the static path back.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public sealed class LogConfigTests : PlatformTest
{
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the earlier folder.
    /// </summary>
    private readonly string m_assets = Resources.Folder;

    public LogConfigTests() => Resources.Folder = Directory.CreateTempSubdirectory("log-assets-").FullName;

    [Fact]
    public void Settings_of_the_build_reach_the_categories()
    {
        // Levels are given once as a number and once as a list of names, and both forms must
        // parse.
        File.WriteAllText(Path.Combine(Resources.Folder, "ConfigManagerData.json"), """
            { "AllConfigs": [{ "$type": "LogConfigCollection", "m_allConfigs": [
                { "m_categoryName": "Chatty", "m_enabledLogLevels": 31, "m_color": { "X": 1, "Y": 0.4, "Z": 0, "W": 1 } },
                { "m_categoryName": "Terse", "m_includeTimestamp": false, "m_enabledLogLevels": "Error, Exception" } ] }] }
            """);
        Resources.Unload<ConfigManager>(ConfigManager.ASSET_NAME);

        new SceneObject("Log").Add<AutoConsoleLogInitializer>();

        Assert.Empty(Errors);
        int chatty = ConsoleLog.CreateCategory("Chatty");
        int terse = ConsoleLog.CreateCategory("Terse");
        Assert.True(Log.CanLog(LogLevel.Verbose, chatty));
        Assert.False(Log.CanLog(LogLevel.Warning, terse));
        Assert.False(((ConsoleLogger)Log.LoggersOf(terse)[0]).Config.IncludeTimestamp);
        Assert.Equal(0.4f, ((ConsoleLogger)Log.LoggersOf(chatty)[0]).Config.RenderColor.Y);
    }

    public override void Dispose()
    {
        Directory.Delete(Resources.Folder, true);
        Resources.Folder = m_assets;
        Resources.Unload<ConfigManager>(ConfigManager.ASSET_NAME);
        base.Dispose();
    }
}
