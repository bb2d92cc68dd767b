using System.Reflection;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>What this build of the game is called and when and from what it was made.</summary>
public sealed class ProjectConfig : DataAsset
{
    public const string ASSET_NAME = "ProjectConfig";

    [FormerName("AppName")] public string m_appName = "";
    [FormerName("AppShortName")] public string m_appShortName = "";
    [FormerName("BuildNumber")] public string m_buildNumber = "";
    [FormerName("BuildTime")] public string m_buildTime = "";
    [FormerName("BuildBundleIdentifier")] public string m_buildBundleIdentifier = "";
    [FormerName("BuildVersion")] public string m_buildVersion = "";
    [FormerName("iTunesApplicationIdentifier")] public string m_iTunesApplicationIdentifier = "";
    [FormerName("GooglePlayProjectIdentifier")] public string m_googlePlayProjectIdentifier = "";
    public List<DataAsset?> Configs = [];

    static ProjectConfig() => DataAssetReader.Register<ProjectConfig>();

    /// <summary>The values from the resources; empty texts when they have none.</summary>
    public static ProjectConfig Instance => Resources.LoadOrPut<ProjectConfig>(ASSET_NAME);

    /// <summary>Reads the identity that the compiler wrote into a program. Put it into the resources before anything asks for it.</summary>
    public static ProjectConfig Of(Assembly program)
    {
        string name = program.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";
        string shortName = name.Replace(" ", "");

        // The compiler writes the version, then "+" and the revision of the source.
        string[] version = (program.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "").Split('+');
        string file = Path.Combine(AppContext.BaseDirectory, program.GetName().Name + ".dll");
        return new ProjectConfig
        {
            m_appName = name,
            m_appShortName = shortName,
            m_buildVersion = version[0],
            m_buildNumber = version.Length > 1 ? version[1][..Math.Min(8, version[1].Length)] : "",
            m_buildTime = File.Exists(file) ? File.GetLastWriteTimeUtc(file).ToString("yyyy-MM-dd HH:mm") : "",
            m_buildBundleIdentifier = shortName,
        };
    }

    /// <summary>The first asset of exactly this class.</summary>
    public DataAsset? GetConfig(Type type) => Configs.Find(config => config?.GetType() == type);

    /// <summary>The first asset of the class or of one that derives from it.</summary>
    public T? GetConfig<T>() where T : DataAsset => Configs.OfType<T>().FirstOrDefault();
}
