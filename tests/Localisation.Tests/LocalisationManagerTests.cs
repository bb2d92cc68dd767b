/*
 * Exercises the LocalisationManager singleton against an in-memory save and small string tables
 * that the constructor puts in as resources. The manifest names french, but no french table
 * exists, and the tests use this for a language that fails to load. xUnit makes a new instance for
 * each test, so the constructor and Dispose enclose each one. Dispose destroys the manager, and
 * the next use of Manager starts it afresh; a saved language must therefore be written before that
 * use.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Localisation.Tests;

public sealed class LocalisationManagerTests : IDisposable
{
    private int m_changes;

    public LocalisationManagerTests()
    {
        DefaultSave.SetCustomDefaultSave(new KeyValueSaveMemoryStream("Test"));
        // Mixes a comment line with both kinds of line ending; a stray carriage return would stay
        // in the name "german" and keep its table from being found.
        Resources.Put("strings/BaseLocalisationManifest", "# Languages\nenglish\ngerman\r\nfrench\n");
        // Hello stands twice, and the tests expect the first text to win. The \\n in Two is a
        // backslash and an n in the table, which reading turns into a line break.
        Resources.Put("strings/english", "# Greetings\nHello\tHello {0}!\nTwo\tone\\ntwo\nEmpty\t\nHello\tsecond\n");
        Resources.Put("strings/german", "Hello\tHallo {0}!\n");
        LocalisationManager.OnLanguageChangedEvent += CountChange;
    }

    private static LocalisationManager Manager => LocalisationManager.Instance;

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance alive and calling CountChange
        // in later tests.
        LocalisationManager.OnLanguageChangedEvent -= CountChange;
        Manager.Object.DestroyNow();
        DefaultSave.Abandon();
    }

    [Fact]
    public void Finds_texts_by_id()
    {
        Assert.Equal("one\ntwo", Manager.Translate("Two"));
        Assert.Equal("", Manager.Translate("Empty"));
        Assert.Equal("", Manager.Translate(null));
        // An unknown id comes back with # before it, while null gives an empty text.
        Assert.Equal("#Missing", Manager.Translate("Missing"));
        Assert.Equal("Hello Doc!", Manager.TranslateWithParameter("Hello", "Doc"));
        Assert.Equal("Hello {0}!", Manager.TranslateWithParameter("Hello"));
        Assert.Equal("Hello Doc!", new LocalisedValue("Hello", ["Doc"]).ToString());
        Assert.False(Manager.TryTranslate("", out _));
    }

    [Fact]
    public void Starts_in_saved_language_or_English()
    {
        DefaultSave.Instance.SetString(LocalisationManager.LANGUAGE_KEY, "german");
        Assert.Equal("Hallo Doc!", Manager.TranslateWithParameter("Hello", "Doc"));
        // The number is formatted by the culture of the language, de-AT, hence the decimal comma.
        Assert.Equal("Hallo 2,5!", Manager.TranslateWithParameter("Hello", 2.5));
        Assert.Equal("de-AT", Manager.CultureInfo.Name);

        // The saved language is read at the start, so the manager has to go before another one can
        // take effect.
        Manager.Object.DestroyNow();
        DefaultSave.Instance.SetString(LocalisationManager.LANGUAGE_KEY, "french");
        Assert.Equal("english", Manager.CurrentLanguage);
    }

    [Fact]
    public async Task Language_changes_only_when_its_table_loads()
    {
        await Manager.ChangeLanguage("english");
        await Manager.ChangeLanguage("french");
        // One event in all for the start and both calls: french has no table, so english stays.
        Assert.Equal(("english", 1), (Manager.CurrentLanguage, m_changes));

        await Task.WhenAll(Manager.ChangeLanguage("german"), Manager.ChangeLanguage("english"), Manager.ChangeLanguage("german"));
        // The three overlapping calls each count, 1 + 3 = 4, and the last one asked for wins.
        Assert.Equal(("german", 4), (Manager.CurrentLanguage, m_changes));
        Assert.Equal(["english", "french", "german"], Manager.SupportedLanguages);
    }

    [Fact]
    public async Task Downloaded_tables_replace_packaged_ones_and_outlive_their_archive()
    {
        var files = new Dictionary<string, string> { ["strings_english"] = "New\tnew", ["strings_german"] = "New\tneu" };
        var manifest = LocalisationBaseManifest.Parse("english\ngerman");
        await new LocalisationBaseOverrideManifest().Initialise(manifest, files.GetValueOrDefault);
        // From here the lookup finds nothing, so the german text below can only come from what
        // Initialise has already read.
        files.Clear();

        // What the download lacks is as it was packaged.
        Assert.Equal(("new", "one\ntwo"), (Manager.Translate("New"), Manager.Translate("Two")));
        await Manager.ChangeLanguage("german");
        Assert.Equal("neu", Manager.Translate("New"));
    }

    [Fact]
    public async Task Broken_download_leaves_the_old_texts()
    {
        await new LocalisationBaseOverrideManifest().Initialise(LocalisationBaseManifest.Parse("english"), _ => null);

        Assert.Equal("one\ntwo", Manager.Translate("Two"));
    }

    [Fact]
    public async Task Higher_order_is_searched_first()
    {
        var low = new LocalisationDynamicManifest("low", ["english"]);
        low.Initialise(_ => "Two\tlow\nExtra\tlow");
        var high = new LocalisationDynamicManifest("high", ["english"], sortingOrder: 5);
        high.Initialise(_ => "Two\thigh");
        var broken = new LocalisationDynamicManifest("broken", ["english"], sortingOrder: 9);
        // Its order of 9 would put it first, yet its failure must not hide the sets below it.
        broken.Initialise(_ => throw new IOException());

        // Adding high twice must count once, because a single removal below takes it away.
        foreach (LocalisationDynamicManifest? manifest in new[] { low, high, high, broken })
        {
            await Manager.AddLocalisationSetAsync(manifest);
        }

        Assert.Equal(("high", "low"), (Manager.Translate("Two"), Manager.Translate("Extra")));
        Manager.RemoveLocalisationSet(high);
        // The low set has a Two as well, but at the default order the packaged text comes before
        // it.
        Assert.Equal("one\ntwo", Manager.Translate("Two"));

        // Initialising again drops the added sets, so Extra is unknown once more.
        await Manager.InitialiseAsync();
        Assert.Equal("#Extra", Manager.Translate("Extra"));
    }

    private void CountChange() => m_changes++;
}
