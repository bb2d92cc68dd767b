/*
 * Runs one case for each language of the manifest and compares its table with the English one as
 * sets of key plus placeholders, so a missing key, a surplus key and an altered placeholder all
 * show up in the two differences.
 */
using System.Text.RegularExpressions;

namespace BrakmorTolvin.Localisation.Tests;

public partial class TranslationTests
{
    /// <summary>Names and single words may be the same in two languages; sentences are not.</summary>
    private const int MostSharedWords = 3;

    public static TheoryData<string> Languages => [.. TextFiles.Manifest.SupportedLanguages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_English_text_is_translated(string language)
    {
        IReadOnlyList<StringTableEntry> texts = TextFiles.Read(language);
        var isWanted = TextFiles.English.Select(KeyAndPlaceholders).ToHashSet();
        var isThere = texts.Select(KeyAndPlaceholders).ToHashSet();

        Assert.Contains(language, LocalisationManager.ValidLanguageDetails);
        Assert.Equal([], isWanted.Except(isThere));
        Assert.Equal([], isThere.Except(isWanted));
        // Entries with the same key and placeholders fall together in the set, so a smaller set
        // gives away a repeated key.
        Assert.Equal(isThere.Count, texts.Count);
        if (language != "english")
        {
            Assert.Equal([], texts.Intersect(TextFiles.English).Where(text => Word().Count(text.Value) > MostSharedWords));
        }
    }

    /// <summary>
    /// Sorting lets a translation reorder its placeholders but not drop or repeat one: key A with
    /// "{1} of {0}" gives "A {0}{1}".
    /// </summary>
    private static string KeyAndPlaceholders(StringTableEntry text) =>
        text.Key + " " + string.Concat(Placeholder().Matches(text.Value).Select(match => match.Value).Order());

    [GeneratedRegex(@"\{[^}]+\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Word();
}
