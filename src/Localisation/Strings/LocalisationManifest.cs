namespace BrakmorTolvin.Localisation;

/// <summary>Says which languages one source of string tables offers, and loads their tables.</summary>
public abstract class LocalisationManifest(string name, IReadOnlyList<string> supportedLanguages, int sortingOrder = 1)
{
    public const string ASSET_NAME_FORMAT = "strings_{0}";

    public string Name { get; } = name;

    /// <summary>Tables of a higher order are searched first.</summary>
    public virtual int SortingOrder => sortingOrder;

    public virtual IReadOnlyList<string> SupportedLanguages => supportedLanguages;

    /// <summary>The table of the last load; null when that failed.</summary>
    public StringTableData? LoadedData { get; protected set; }

    public abstract Task LoadAsync(string language);

    public virtual void Unload() => LoadedData = null;

    protected static StringTableData? ReadTable(StringFileReader? readFile, string fileName) =>
        readFile?.Invoke(fileName) is { } file ? StringTableData.Parse(file) : null;
}
