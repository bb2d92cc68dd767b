using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Localisation;

/// <summary>The string tables that the game can't do without: those packed with it, until newer ones are downloaded.</summary>
public class LocalisationBaseManifest(IReadOnlyList<string> supportedLanguages)
    : LocalisationManifest(LOC_MANIFEST_NAME, supportedLanguages)
{
    public const string LOC_MANIFEST_NAME = "BaseLocalisationManifest";
    public const string LOC_DATA_PATH = "strings/{0}";

    /// <summary>Loads the packaged manifest.</summary>
    public static LocalisationBaseManifest? LoadResource() => ReadPackaged(LOC_MANIFEST_NAME) is { } file ? Parse(file) : null;

    /// <summary>Reads a manifest: the keys of the languages that have a table, one a line.</summary>
    public static LocalisationBaseManifest Parse(string file) => new([.. TextLines.Read(file).Select(line => line.Trim())]);

    public virtual StringTableData? Load(string language) => LoadedData = LoadPackaged(language);

    public sealed override Task LoadAsync(string language)
    {
        Load(language);
        return Task.CompletedTask;
    }

    protected static StringTableData? LoadPackaged(string language) => ReadTable(ReadPackaged, language);

    private static string? ReadPackaged(string name) => Resources.Load<string>(string.Format(LOC_DATA_PATH, name));
}
