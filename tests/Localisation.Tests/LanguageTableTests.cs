/*
 * Checks the table of languages and two ways to a language: by key, through GetLanguageDetails,
 * and by what the device reports, through DeviceLanguage.ToKey. Each entry of the table writes a
 * duration and a date, since a gap in its words or formats would otherwise show only in play.
 */
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation.Tests;

public class LanguageTableTests
{
    [Fact]
    public void Every_language_can_write_durations_and_dates()
    {
        var moment = new DateTime(2024, 3, 5, 14, 5, 0);

        Assert.Equal(34, LocalisationManager.ValidLanguageDetails.Count);
        Assert.All(LocalisationManager.ValidLanguageDetails.Values, details =>
        {
            // A culture code that can't be used falls back to en-US, so the two names would differ
            // here.
            Assert.Equal(details.CultureCode, details.CultureInfo.Name);
            // 125 seconds are 2 minutes and 5 seconds, so a 2 must turn up whatever the words.
            Assert.Contains("2", TimeSpanFormatter.UnixTimeSpanToFormattedString(125, useShort: false, languageDetails: details));
            Assert.Contains("2024", DateFormatter.ToFormatedDate(moment, languageDetails: details));
            Assert.True(details.DateFormat.LongMonths is null or { Length: 12 });
            Assert.True(details.DateFormat.ShortMonths is null or { Length: 12 });
        });
    }

    [Fact]
    public void Unknown_language_has_its_key_as_title_and_counts_like_English()
    {
        LanguageDetails details = LocalisationManager.GetLanguageDetails("filipino");

        Assert.Equal(("filipino", "en-US"), (details.Title, details.CultureInfo.Name));
    }

    [Fact]
    public void Made_up_culture_falls_back_to_English() =>
        Assert.Equal("en-US", (new LanguageDetails("x") { CultureCode = "xx-QQ" }).CultureInfo.Name);

    /// <summary>
    /// Case doesn't matter, and codes of two and three letters both work. The region decides
    /// between variants: es with mx is Mexican but with AR plain Spanish, and zh with MO is
    /// traditional but with SG simplified. Hebrew ends at english although the code and the system
    /// language both name it.
    /// </summary>
    [Theory]
    [InlineData("MS", "SG", SystemLanguage.Unknown, "malay")]
    [InlineData("msa", "", SystemLanguage.Unknown, "malay")]
    [InlineData("es", "mx", SystemLanguage.Spanish, "spanish_mexican")]
    [InlineData("es", "AR", SystemLanguage.Spanish, "spanish")]
    [InlineData("mri", "NZ", SystemLanguage.Unknown, "maori")]
    [InlineData("zh", "MO", SystemLanguage.Chinese, "chinese_traditional")]
    [InlineData("zh", "SG", SystemLanguage.Chinese, "chinese_simplified")]
    [InlineData("in", "ID", SystemLanguage.Indonesian, "indonesian")]
    [InlineData("fil", "PH", SystemLanguage.Unknown, "filipino")]
    [InlineData("pt", "PT", SystemLanguage.Portuguese, "portuguese")]
    [InlineData("pt", "BR", SystemLanguage.Portuguese, "portuguese_brazillian")]
    [InlineData("he", "IL", SystemLanguage.Hebrew, "english")]
    [InlineData("unknown", "unknown", SystemLanguage.Unknown, "english")]
    public void Device_language_chooses_key(string language, string region, SystemLanguage systemLanguage, string key) =>
        Assert.Equal(key, DeviceLanguage.ToKey(language, region, systemLanguage));
}
