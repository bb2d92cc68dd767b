using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Holds the settings of all libraries, each found by its class.</summary>
public sealed class ConfigManager : DataAsset
{
    public const string ASSET_NAME = "ConfigManagerData";

    public List<DataAsset?> AllConfigs = [];

    static ConfigManager() => DataAssetReader.Register<ConfigManager>();

    /// <summary>The registry from the resources; an empty one when they have none.</summary>
    public static ConfigManager Instance => Resources.LoadOrPut<ConfigManager>(ASSET_NAME);

    /// <summary>The first asset of the class or of one that derives from it.</summary>
    public T? GetConfig<T>() where T : DataAsset => AllConfigs.OfType<T>().FirstOrDefault();

    /// <summary>
    /// Puts an asset in the place of all its relatives: those that share its ancestor right below <see cref="DataAsset"/>.
    /// </summary>
    public void SetConfig(DataAsset newConfig)
    {
        Type family = TypeUtils.GetMainSubclassType(newConfig.GetType(), typeof(DataAsset))!;
        AllConfigs.RemoveAll(config => config is null || family.IsInstanceOfType(config));
        AllConfigs.Add(newConfig);
    }

    public void Clear() => AllConfigs.Clear();
}
