using System.Globalization;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Localisation;

/// <summary>
/// Every text that the player reads, by its id, in the current language. Starts with the packaged string tables and can
/// be switched over to downloaded ones.
/// </summary>
public class LocalisationManager : Singleton<LocalisationManager>
{
    public const string LANGUAGE_KEY = "Corvane.Localisation.CurrentLanguage";

    private const string FallbackLanguage = "english";

    private readonly List<LocalisationSet> m_localisationSets = [];
    private readonly SemaphoreSlim m_loading = new(1, 1);
    private LocalisationSet m_baseLocSet = new(null);
    private List<string>? m_supportedLanguages;

    /// <summary>The texts have changed: another language, or other tables.</summary>
    public static event Action? OnLanguageChangedEvent;

    public static IReadOnlyDictionary<string, LanguageDetails> ValidLanguageDetails => LanguageTable.Rows;

    /// <summary>The player's language, or English before there is a manager.</summary>
    public static LanguageDetails DetailsInUse =>
        Exists ? Instance.CurrentLanguageDetails : GetLanguageDetails(FallbackLanguage);

    /// <summary>The key of the current language. Setting it loads nothing: see <see cref="ChangeLanguage"/>.</summary>
    public string CurrentLanguage { get; set; } = "";

    public LanguageDetails CurrentLanguageDetails { get; private set; } = GetLanguageDetails(FallbackLanguage);

    public CultureInfo CultureInfo => CurrentLanguageDetails.CultureInfo;

    public BidiMode GlobalBidiMode => CurrentLanguageDetails.BidiMode;

    public bool IsSystemDefault => !DefaultSave.Instance.ContainsKey(LANGUAGE_KEY);

    /// <summary>Every language that a table exists for, by key, as found when first asked for.</summary>
    public IReadOnlyList<string> SupportedLanguages => m_supportedLanguages ??= FindSupportedLanguages();

    public static string InvalidId(string id) => "#" + id;

    public static LanguageDetails GetLanguageDetails(string language)
    {
        if (LanguageTable.Rows.TryGetValue(language, out LanguageDetails? details))
        {
            return details;
        }

        Console.Error.WriteLine("Can't find language detail: " + language);
        return new LanguageDetails(language);
    }

    public string Translate(string? id) =>
        string.IsNullOrEmpty(id) ? "" : TryTranslate(id, out string? value) ? value! : InvalidId(id);

    public string TranslateWithParameter(string? id, params object?[]? parameters) =>
        string.IsNullOrEmpty(id) ? "" : TryTranslateWithParameter(id, out string? value, parameters) ? value! : InvalidId(id);

    public bool TryTranslate(string? id, out string? value)
    {
        foreach (LocalisationSet set in m_localisationSets)
        {
            if (set.TryTranslate(id, out value))
            {
                return true;
            }
        }

        value = null;
        return false;
    }

    public bool TryTranslateWithParameter(string? id, out string? value, params object?[]? parameters)
    {
        foreach (LocalisationSet set in m_localisationSets)
        {
            if (set.TryTranslateWithParameter(id, out value, parameters))
            {
                return true;
            }
        }

        value = null;
        return false;
    }

    /// <summary>Loads a language into every set. False, with nothing changed, when it is current already or none has it.</summary>
    public Task<bool> LoadAsync(string? language) => OneAtATime(() => LoadIntoSets(language));

    public Task ChangeLanguage(string? language) => LoadAsync(language);

    /// <summary>Back to the base tables alone, in the saved or the device's language.</summary>
    public Task InitialiseAsync(LocalisationAssetManifest? manifest = null) => OneAtATime(() => SwitchTo(m_baseLocSet));

    /// <summary>Replaces all tables by those of the manifest. When they can't be loaded the old ones stay.</summary>
    public Task InitialiseBaseOverrideAsync(LocalisationBaseManifest? baseManifest) => baseManifest is null
        ? Task.CompletedTask
        : OneAtATime(() => SwitchTo(new LocalisationSet(baseManifest)));

    public Task AddLocalisationSetAsync(LocalisationDynamicManifest manifest) => OneAtATime(async () =>
    {
        if (m_localisationSets.Exists(set => set.Manifest == manifest))
        {
            Log.Error(LogID.Localisation, "Unable to add '{0}' localisation set. Duplication found!", manifest.Name);
            return false;
        }

        var added = new LocalisationSet(manifest);
        m_localisationSets.Add(added);
        bool loaded = await added.LoadAsync(CurrentLanguage);
        SortSets();
        OnLanguageChangedEvent?.Invoke();
        return loaded;
    });

    public void RemoveLocalisationSet(LocalisationDynamicManifest? manifest)
    {
        int index = m_localisationSets.FindIndex(set => manifest is not null && set.Manifest == manifest);
        if (index >= 0)
        {
            m_localisationSets.RemoveAt(index);
        }
    }

    public void SaveLanguageSetting()
    {
        DefaultSave.Instance.SetString(LANGUAGE_KEY, CurrentLanguage);
        DefaultSave.Instance.Save();
    }

    public void ResetLanguageSetting()
    {
        DefaultSave.Instance.RemoveKey(LANGUAGE_KEY);
        DefaultSave.Instance.Save();
        InitialiseAsync().Forget();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_baseLocSet = new LocalisationSet(LocalisationBaseManifest.LoadResource());
        CurrentLanguage = StartLanguage();
        if (!m_baseLocSet.Load(CurrentLanguage))
        {
            CurrentLanguage = FallbackLanguage;
            m_baseLocSet.Load(CurrentLanguage);
        }

        m_localisationSets.Add(m_baseLocSet);
        LanguageUpdated();
    }

    protected virtual string GetSystemLocale() =>
        DeviceLanguage.ToKey(Parameters.Language, Parameters.Locale, SystemLanguageHeaderMappings.Current);

    private string StartLanguage() =>
        DefaultSave.Instance.GetString(LANGUAGE_KEY, null) is { Length: > 0 } saved ? saved : GetSystemLocale();

    private async Task<bool> LoadIntoSets(string? language)
    {
        if (string.IsNullOrEmpty(language) || language == CurrentLanguage)
        {
            return false;
        }

        int successCount = 0;
        foreach (LocalisationSet set in m_localisationSets.ToArray())
        {
            successCount += await set.LoadAsync(language) ? 1 : 0;
        }

        if (successCount < 1)
        {
            Log.Warning(LogID.Localisation, "successCount < 1, no successes: {0}", successCount);
            return false;
        }

        CurrentLanguage = language;
        LanguageUpdated();
        return true;
    }

    // Loads first and switches after, so that a broken download never leaves the game without texts.
    private async Task<bool> SwitchTo(LocalisationSet baseSet)
    {
        string language = StartLanguage();
        if (!await baseSet.LoadAsync(language))
        {
            language = FallbackLanguage;
            if (!await baseSet.LoadAsync(language))
            {
                Log.Warning(LogID.Localisation, "successCount < 1, no successes: {0}", 0);
                return false;
            }
        }

        m_baseLocSet = baseSet;
        m_localisationSets.Clear();
        m_localisationSets.Add(baseSet);
        CurrentLanguage = language;
        LanguageUpdated();
        return true;
    }

    private void LanguageUpdated()
    {
        CurrentLanguageDetails = GetLanguageDetails(CurrentLanguage);
        OnLanguageChangedEvent?.Invoke();
    }

    private void SortSets()
    {
        // Order() is stable, List.Sort is not: sets of one order stay as they were added.
        LocalisationSet[] sorted = [.. m_localisationSets.Order()];
        m_localisationSets.Clear();
        m_localisationSets.AddRange(sorted);
    }

    private List<string> FindSupportedLanguages()
    {
        List<string> languages = [];
        m_localisationSets.ForEach(set => set.GetSupportedLanguages(languages));
        languages.Sort(StringComparer.Ordinal);
        return languages;
    }

    private async Task<bool> OneAtATime(Func<Task<bool>> load)
    {
        await m_loading.WaitAsync();
        try
        {
            return await load();
        }
        finally
        {
            m_loading.Release();
        }
    }
}
