/*
 * Reads one language's table at a time from the archive handed to Initialise, which has to come
 * before LoadAsync and is asked again at each load.
 */
namespace BrakmorTolvin.Localisation;

/// <summary>Further string tables from an archive, searched beside the base ones.</summary>
public sealed class LocalisationDynamicManifest(
    string name, IReadOnlyList<string> supportedLanguages, int sortingOrder = 1)
    : LocalisationManifest(name, supportedLanguages, sortingOrder)
{
    private StringFileReader? m_archive;

    public void Initialise(StringFileReader archive) => m_archive = archive;

    public override Task LoadAsync(string language)
    {
        // Null without an archive or file.
        LoadedData = ReadTable(m_archive, string.Format(ASSET_NAME_FORMAT, language));
        return Task.CompletedTask;
    }
}
