using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Localisation.Tests;

public class EnglishTextsTests
{
    private static readonly string s_folder = Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../assets/strings");

    private static readonly List<StringTableEntry> s_texts =
        StringTableData.Parse(File.ReadAllText(Path.Combine(s_folder, "english.txt"))).Strings;

    [Fact]
    public void EveryTextHasOneKeyAndCanBeFilledIn()
    {
        Assert.Distinct(s_texts.Select(text => text.Key));
        Assert.All(s_texts, text => Assert.NotEmpty(string.Format(text.Value, 1.5, 2.5, 3.5)));
    }

    [Fact]
    public void PlayersReadNoGamblingWords()
    {
        string[] words = ["casino", "slot", "poker", "roulette", "jackpot", "gambl", "lottery", "betting"];

        Assert.DoesNotContain(s_texts, text => words.Any(word => text.Value.Contains(word, StringComparison.OrdinalIgnoreCase)));
    }

    [Fact]
    public void EveryListedLanguageHasItsFile()
    {
        var manifest = LocalisationBaseManifest.Parse(File.ReadAllText(Path.Combine(s_folder, "BaseLocalisationManifest.txt")));

        Assert.Contains("english", manifest.SupportedLanguages);
        Assert.All(manifest.SupportedLanguages, language =>
        {
            Assert.True(File.Exists(Path.Combine(s_folder, language + ".txt")), language);
            Assert.Contains(language, LocalisationManager.ValidLanguageDetails);
        });
    }

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
