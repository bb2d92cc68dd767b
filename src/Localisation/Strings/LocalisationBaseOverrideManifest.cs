namespace BrakmorTolvin.Localisation;

/// <summary>Replaces the packaged string tables by those of a downloaded archive. What these lack stays as it was packaged.</summary>
public sealed class LocalisationBaseOverrideManifest() : LocalisationBaseManifest([])
{
    private readonly Dictionary<string, StringTableData> m_tables = [];
    private LocalisationBaseManifest? m_baseManifest;

    public override int SortingOrder => m_baseManifest?.SortingOrder ?? base.SortingOrder;

    public override IReadOnlyList<string> SupportedLanguages => m_baseManifest?.SupportedLanguages ?? [];

    /// <summary>
    /// Takes every table out of the archive, which is closed soon after while the player may still change the language,
    /// and makes them the game's texts.
    /// </summary>
    public Task Initialise(LocalisationBaseManifest manifest, StringFileReader archive)
    {
        m_baseManifest = manifest;
        m_tables.Clear();
        foreach (string language in manifest.SupportedLanguages)
        {
            if (ReadTable(archive, string.Format(ASSET_NAME_FORMAT, language)) is { } table)
            {
                m_tables[language] = table;
            }
        }

        return LocalisationManager.Instance.InitialiseBaseOverrideAsync(this);
    }

    public override StringTableData? Load(string language)
    {
        LoadedData = m_tables.GetValueOrDefault(language);
        if (LoadedData is not null && LoadPackaged(language) is { } packaged)
        {
            var known = LoadedData.Strings.Select(static text => text.Key).ToHashSet();
            LoadedData.Strings.AddRange(packaged.Strings.Where(text => known.Add(text.Key)));
        }

        return LoadedData;
    }
}
