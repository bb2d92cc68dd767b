namespace BrakmorTolvin.Localisation.Tests;

public class LanguageTableTests
{
    [Fact]
    public void EveryLanguageCanWriteDurationsAndDates()
    {
        var moment = new DateTime(2024, 3, 5, 14, 5, 0);

        Assert.Equal(34, LocalisationManager.ValidLanguageDetails.Count);
        Assert.All(LocalisationManager.ValidLanguageDetails.Values, details =>
        {
            Assert.Equal(details.CultureCode, details.CultureInfo.Name);
            Assert.Contains("2", TimeSpanFormatter.UnixTimeSpanToFormattedString(125, useShort: false, languageDetails: details));
            Assert.Contains("2024", DateFormatter.ToFormatedDate(moment, languageDetails: details));
            Assert.True(details.DateFormat.LongMonths is null or { Length: 12 });
            Assert.True(details.DateFormat.ShortMonths is null or { Length: 12 });
        });
    }

    [Fact]
    public void UnknownLanguageHasItsKeyAsTitleAndCountsLikeEnglish()
    {
        var details = LocalisationManager.GetLanguageDetails("filipino");

        Assert.Equal(("filipino", "en-US"), (details.Title, details.CultureInfo.Name));
    }

    [Fact]
    public void MadeUpCultureFallsBackToEnglish() =>
        Assert.Equal("en-US", (new LanguageDetails("x") { CultureCode = "xx-QQ" }).CultureInfo.Name);

    [Theory]
    [InlineData("MS", "SG", "malay")]
    [InlineData("msa", null, "malay")]
    [InlineData("es", "mx", "spanish_mexican")]
    [InlineData("es", "AR", "spanish")]
    [InlineData("mri", "NZ", "maori")]
    [InlineData("zh", "MO", "chinese_traditional")]
    [InlineData("zh", "SG", "chinese_simplified")]
    [InlineData("in", "ID", "indonesian")]
    [InlineData("fil", "PH", "filipino")]
    [InlineData("pt", "BR", "portuguese")]
    [InlineData("nb", "NO", "norwegian")]
    [InlineData("he", "IL", "english")]
    [InlineData(null, null, "english")]
    public void DeviceLanguageChoosesKey(string? language, string? region, string key) =>
        Assert.Equal(key, DeviceLanguage.ToKey(language, region));
}
