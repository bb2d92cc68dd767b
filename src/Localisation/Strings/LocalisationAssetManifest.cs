using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation;

/// <summary>Names string tables of a package that this game doesn't ship; it can only say so.</summary>
public sealed class LocalisationAssetManifest(string name, IReadOnlyList<string> supportedLanguages)
    : LocalisationManifest(name, supportedLanguages)
{
    public const string ASSET_BUNDLE_FORMAT = "loc.{0}";

    public override Task LoadAsync(string language)
    {
        Log.Error(LogID.Localisation, "Load called on a LocalisationAssetManifest, but required package is not found");
        return Task.CompletedTask;
    }

    public override void Unload() =>
        Log.Error(LogID.Localisation, "Unload called on a LocalisationAssetManifest, but required package is not found");
}
