using System.Text.RegularExpressions;

namespace BrakmorTolvin.Localisation.Tests;

public partial class EnglishTextsTests
{
    /// <summary>What looks like the key of a text in the code, or like a part of one, and is something else.</summary>
    private static readonly string[] s_otherNames =
    [
        "Achievement_", "Currency_Gained", "Currency_Spent", "GoldShop_{position}",
        "GPG_HasSignedIn", "GPG_RequestedSignIn", "Get_Ravozor", "GuestMonster_", "Pest_Cockroach",
        "Pest_Rat", "Pest_Vulture", "Popup_Close", "Ravozor_Duplicate", "Ravozor_New",
        "_Color", "_SoftMask_InvertOutsides", "_SoftMask_WorldToMask", "_SoftMask_Rect", "_SoftMask_UVRect", "_SoftMask_BorderMode",
        "_SoftMask_BorderRect", "_SoftMask_uu1_uu2", "_SoftMask_aa1_w", "_SoftMask_repeat",
    ];

    [Fact]
    public void Every_text_has_one_key_and_can_be_filled_in()
    {
        Assert.Distinct(TextFiles.English.Select(text => text.Key));

        // An exponent needs no word after it.
        Assert.All(TextFiles.English.Where(static text => text.Key != "Suffix_Illion"), text =>
            Assert.NotEmpty(string.Format(text.Value, 1.5, 2.5, 3.5)));
    }

    [Fact]
    public void Players_read_no_gambling_words()
    {
        string[] words = ["casino", "slot", "poker", "roulette", "jackpot", "gambl", "lottery", "betting"];

        Assert.DoesNotContain(TextFiles.English, text => words.Any(word => text.Value.Contains(word, StringComparison.OrdinalIgnoreCase)));
    }

    /// <summary>
    /// Keys put together from parts count too: a part stands at the start or the end of some key. What is set on a material is none.
    /// </summary>
    [Fact]
    public void Every_key_in_the_code_has_its_text()
    {
        string keys = "\n" + string.Join("\n\n", TextFiles.English.Select(text => text.Key)) + "\n";
        IEnumerable<string> named = TextFiles.Code.SelectMany(path => KeyInCode().Matches(File.ReadAllText(path))).Select(match =>
            match.Groups["key"].Value);

        Assert.Equal([], named.Distinct().Except(s_otherNames).Where(key => !Regex.IsMatch(keys, PatternOf(key))));
    }

    private static string PatternOf(string key)
    {
        string pattern = Placeholder().Replace(key, "[^\n_]+");
        return key.StartsWith('_') ? pattern + "[\n_]" : "\n" + pattern + (key.EndsWith('_') ? "" : "[\n_]");
    }

    [GeneratedRegex("""
        (?<!material\.Set\()"(?<key>_?[A-Z][A-Za-z0-9!]*[a-z][A-Za-z0-9!]*(_([A-Za-z0-9!]|\{[^{}"]+\})+)+_?|[A-Z][a-z]+_|_[A-Z][a-z]+)"
        """)]
    private static partial Regex KeyInCode();

    [GeneratedRegex(@"\{[^}]+\}")]
    private static partial Regex Placeholder();
}
