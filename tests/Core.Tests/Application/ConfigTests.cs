/*
 * Covers how configs are loaded from JSON files, looked up by class and replaced. Each test gets
 * its own temporary resource folder, which Write fills. The loaded assets are shared through
 * Instance, so they must be unloaded before a changed file is seen.
 */
using System.Text;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public sealed class ConfigTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so this still catches the old folder.
    /// </summary>
    private readonly string m_assetsBefore = Resources.Folder;
    private readonly string m_folder = Directory.CreateTempSubdirectory("core-tests-").FullName;

    public ConfigTests() => Resources.Folder = m_folder;

    /// <summary>
    /// Unloading both assets keeps the next test from getting instances that were read from this
    /// folder.
    /// </summary>
    public void Dispose()
    {
        Resources.Folder = m_assetsBefore;
        Resources.Unload<ConfigManager>(ConfigManager.ASSET_NAME);
        Resources.Unload<ProjectConfig>(ProjectConfig.ASSET_NAME);
        Directory.Delete(m_folder, true);
    }

    [Fact]
    public void The_registry_is_read_from_a_file_and_makes_known_classes_only()
    {
        Write("ConfigManagerData.json", """
            { "AllConfigs": [
                { "$type": "System.Diagnostics.Process", "FileName": "x" },
                { "$type": "LinkSettings", "SupportAddress": "https://help.example.org" },
                null ] }
            """);
        Assert.Equal("https://help.example.org", ConfigManager.Instance.GetConfig<LinkSettings>()?.SupportAddress);
        // The Process entry must not become an object, so of three entries only the link settings
        // are left once nulls are passed over.
        Assert.Single(ConfigManager.Instance.AllConfigs, static config => config is not null);
    }

    [Fact]
    public void Build_values_are_read_under_both_names_and_are_empty_without_a_file()
    {
        Assert.Equal("", ProjectConfig.Instance.m_appName);
        // The line above has loaded an empty config, and without this the new file would not be
        // read.
        Resources.Unload<ProjectConfig>(ProjectConfig.ASSET_NAME);
        Write("ProjectConfig.json", """{ "AppName": "Old name", "m_buildVersion": "2.0" }""");
        Assert.Equal(("Old name", "2.0"), (ProjectConfig.Instance.m_appName, ProjectConfig.Instance.m_buildVersion));
    }

    [Fact]
    public void The_build_names_itself()
    {
        // The folder is empty here, so the values have to come from the assembly.
        var build = ProjectConfig.Of(typeof(ProjectConfig).Assembly);
        Assert.Equal(("Brakmor Tolvin", "BrakmorTolvin"), (build.m_appName, build.m_appShortName));
        Assert.Matches(@"^\d+\.\d+\.\d+$", build.m_buildVersion);
        Assert.NotEmpty(build.m_buildTime);
    }

    [Fact]
    public void A_new_config_replaces_its_whole_family()
    {
        var other = new LinkSettings();
        var registry = new ConfigManager { AllConfigs = [new Branch(), null, other, new OtherBranch()] };
        Assert.IsType<Branch>(registry.GetConfig<Family>());
        var config = new Branch();
        registry.SetConfig(config);
        // Both branches share the base Family, so both go, and the null with them. The unrelated
        // config stays and the new one is added at the end.
        Assert.Equal([other, config], registry.AllConfigs);
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(m_folder, name), text, Encoding.UTF8);

    private abstract class Family : DataAsset;

    private sealed class Branch : Family;

    private sealed class OtherBranch : Family;
}
