/*
 * Keeps one manifest's texts in a dictionary by key and answers translations from it. Load and
 * LoadAsync ask the manifest for a language's table and hand the result to Take, the only place
 * that replaces the dictionary, so a failed load leaves the previous language's texts in use.
 * TryTranslateWithParameter builds on TryTranslate and then fills in the values. CompareTo gives
 * the order in which the manager sorts its sets for searching.
 */
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation;

/// <summary>The texts of one source in the current language. A load that fails keeps the texts it had.</summary>
public sealed class LocalisationSet(LocalisationManifest? manifest) : IComparable<LocalisationSet>
{
    private Dictionary<string, StringTableEntry>? m_stringTable;

    public LocalisationManifest? Manifest { get; } = manifest;

    public bool StringsLoaded => m_stringTable is not null;

    /// <summary>
    /// A set without a manifest counts as 0, below the manifests' default of 1.
    /// </summary>
    public int SortingOrder => Manifest?.SortingOrder ?? 0;

    /// <summary>Sorts the highest order first.</summary>
    public int CompareTo(LocalisationSet? other) => (other?.SortingOrder ?? 0).CompareTo(SortingOrder);

    /// <summary>
    /// Adds just the languages that the list lacks, so that several sets can fill one list in turn
    /// without repeats.
    /// </summary>
    public void GetSupportedLanguages(List<string> list) =>
        list.AddRange((Manifest?.SupportedLanguages ?? []).Except(list).ToList());

    public bool Load(string? language)
    {
        if (Manifest is null)
        {
            Log.Error(LogID.Localisation, "Manifest is null, cannot load localisation");
            return false;
        }

        // Only a base manifest has a Load that returns its table at once; the others offer
        // LoadAsync alone.
        if (Manifest is not LocalisationBaseManifest baseManifest)
        {
            Log.Warning(LogID.Localisation, "Cannot load streaming resource with blocking call : {0} for {1}",
                language ?? "", Manifest.Name);
            return false;
        }

        return language is not null && Manifest.SupportedLanguages.Contains(language)
            && Take(baseManifest.Load(language), language);
    }

    public async Task<bool> LoadAsync(string? language)
    {
        Log.Verbose(LogID.Localisation, "Starting to load {0}", language ?? "");
        if (Manifest is null)
        {
            Log.Warning(LogID.Localisation, "Manifest is null");
            return false;
        }

        if (string.IsNullOrEmpty(language))
        {
            Log.Warning(LogID.Localisation, "No language specified for manifest : {0}", Manifest.Name);
            return false;
        }

        if (!Manifest.SupportedLanguages.Contains(language))
        {
            // Passing null makes Take log the failure and return false with the dictionary
            // untouched.
            return Take(null, language);
        }

        try
        {
            await Manifest.LoadAsync(language);
        }
        catch (Exception e)
        {
            Log.Warning(LogID.Localisation, "Error while loading {0} for {1}: {2}", language, Manifest.Name, e);
            return false;
        }

        return Take(Manifest.LoadedData, language);
    }

    public bool TryTranslate(string? id, out string? value)
    {
        bool found = TryGetEntry(id, out StringTableEntry entry);
        value = found ? entry.Value : null;
        return found;
    }

    public bool TryTranslateWithParameter(string? id, out string? value, object?[]? parameters)
    {
        if (!TryTranslate(id, out value))
        {
            return false;
        }

        try
        {
            value = LocalisationManager.DetailsInUse.Fill(value!, parameters!);
        }
        catch (Exception e) when (e is FormatException or ArgumentNullException)
        {
            // Fill threw before the assignment, so value still holds the raw text, which is shown
            // with its placeholders. The id was found, so the result stays true.
            LogFormattingFailure(id!, value!, parameters, e);
        }

        return true;
    }

    private bool TryGetEntry(string? id, out StringTableEntry entry)
    {
        entry = default;
        return m_stringTable is not null && !string.IsNullOrEmpty(id) && m_stringTable.TryGetValue(id, out entry);
    }

    private bool Take(StringTableData? data, string language)
    {
        if (data is null)
        {
            Log.Warning(LogID.Localisation, "Unable to load language resource : {0} for {1}", language, Manifest!.Name);
            return false;
        }

        var table = new Dictionary<string, StringTableEntry>(data.Strings.Count);
        foreach (StringTableEntry entry in data.Strings)
        {
            // The first of two entries with one key wins; the later one is logged and dropped.
            if (!table.TryAdd(entry.Key, entry))
            {
                Log.Error(LogID.Localisation, "Key {0} already in localisation dict", entry.Key);
            }
        }

        // The new dictionary goes in only when complete. After that the manifest's reference to
        // the table is no longer needed, so Unload follows.
        m_stringTable = table;
        Manifest!.Unload();
        return true;
    }

    private static void LogFormattingFailure(string id, string format, object?[]? parameters, Exception e)
    {
        if (parameters is null)
        {
            Log.Warning(LogID.Localisation,
                "Exception while formatting string id: {0}, format string: {1}, parameters: null. E: {2}", id, format, e);
        }
        else
        {
            Log.Warning(LogID.Localisation,
                "Exception while formatting string id: {0}, format string: {1}, parameters: {2}. E: {3}",
                id, format, parameters.Length, e);
        }
    }
}
