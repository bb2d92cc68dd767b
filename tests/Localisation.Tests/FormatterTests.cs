/*
 * Checks how numbers, durations, dates, capitals and Thai marks are written. GetLanguageDetails
 * turns a language key into the details that the number, duration and date cases pass along, while
 * the capitals follow the culture that CultureScope has set. No-break spaces and direction marks
 * are written as escapes, since they can't be told apart by eye.
 */
using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Localisation.Tests;

public class FormatterTests
{
    /// <summary>
    /// The two largest units stay and the rest is dropped: 90061 is 1 day, 1 hour, 1 minute and 1
    /// second and becomes 1d 1h. keepZeros decides about a second unit of zero and about a length
    /// of zero. Negative lengths count as zero, and too many days stop at the largest int.
    /// </summary>
    [Theory]
    [InlineData(90061, "english", true, "1d 1h")]
    [InlineData(86400, "english", true, "1d 0h")]
    [InlineData(86400, "english", false, "1d")]
    [InlineData(3600, "english", true, "1h 0m")]
    [InlineData(59, "english", true, "59s")]
    [InlineData(0, "english", true, "0s")]
    [InlineData(0, "english", false, "")]
    [InlineData(-90061, "english", true, "0s")]
    [InlineData(long.MaxValue, "english", false, "2147483647d")]
    [InlineData(3599, "french", true, "59\u00a0min 59\u00a0s")]
    [InlineData(27720, "ukrainian", true, "7\u00a0год 42\u00a0хв")]
    [InlineData(3661, "chinese_simplified", true, "1小时1分")]
    public void Duration_shows_two_units(long seconds, string language, bool keepZeros, string expected) =>
        Assert.Equal(expected, TimeSpanFormatter.UnixTimeSpanToFormattedString(
            seconds, keepZeros: keepZeros, languageDetails: LocalisationManager.GetLanguageDetails(language)));

    [Theory]
    [InlineData("english", "1m 1.500s")]
    [InlineData("german", "1\u00a0Min. 1,500\u00a0Sek.")]
    public void Duration_can_show_parts(string language, string expected) =>
        Assert.Equal(expected, TimeSpanFormatter.ToFormattedString(TimeSpan.FromSeconds(61.5), useSecondsDecimals: true,
            languageDetails: LocalisationManager.GetLanguageDetails(language)));

    /// <summary>
    /// {0} has no format of its own, yet 2504.891 comes out grouped and rounded to two decimals.
    /// </summary>
    [Theory]
    [InlineData("english", "x2,504.89 (7)")]
    [InlineData("german", "x2\u00a0504,89 (7)")]
    [InlineData("italian", "x2.504,89 (7)")]
    [InlineData("arabic", "x2,504.89 (7)")]
    public void Numbers_in_texts_follow_language(string language, string expected) =>
        Assert.Equal(expected, LocalisationManager.GetLanguageDetails(language).Fill("x{0} ({1:0.##})", [2504.891, 7]));

    /// <summary>
    /// The left-to-right mark U+200E goes before the amount, so that the text around it doesn't
    /// pull Sx to the other side.
    /// </summary>
    [Fact]
    public void An_amount_keeps_its_letters_behind_it_in_Arabic() =>
        Assert.Equal("\u0627: \u200E2.06 Sx", LocalisationManager.GetLanguageDetails("arabic").Fill("\u0627: {0}", ["2.06 Sx"]));

    [Theory]
    [InlineData("english", true, "5 Mar 2024")]
    [InlineData("german", false, "5. März 2024")]
    [InlineData("japanese", true, "2024年3月5日")]
    [InlineData("italian", true, "5 mar 2024")]
    public void Date_follows_language(string language, bool shortMonth, string expected) =>
        Assert.Equal(expected, DateFormatter.FormatDate(
            new DateTime(2024, 3, 5), LocalisationManager.GetLanguageDetails(language), shortMonth));

    /// <summary>
    /// Hours 0 and 12 both read 12 in English and differ only in am and pm.
    /// </summary>
    [Theory]
    [InlineData("english", 14, "2:05 pm")]
    [InlineData("english", 0, "12:05 am")]
    [InlineData("english", 12, "12:05 pm")]
    [InlineData("french", 0, "0:05")]
    [InlineData("chinese_traditional", 9, "上午9:05")]
    public void Time_follows_language(string language, int hour, string expected) =>
        Assert.Equal(expected, DateFormatter.FormatTime(
            new DateTime(2024, 3, 5, hour, 5, 0), LocalisationManager.GetLanguageDetails(language)));

    [Fact]
    public async Task Culture_scope_reaches_other_threads_and_ends()
    {
        using (CultureScope.CustomCultureScope(new CultureInfo("de-DE")))
        {
            using (CultureScope.CustomCultureScope(new CultureInfo("fr-FR")))
            {
                Assert.Equal("fr-FR", CultureInfo.CurrentCulture.Name);
            }

            // With the inner scope gone the outer one holds again, and it flows into the task.
            Assert.Equal("de-DE", await Task.Run(() => CultureInfo.CurrentCulture.Name));
        }

        // A default scope can be disposed without throwing, and the culture is then the invariant
        // one, not de-DE.
        default(CultureScope._CultureScope).Dispose();
        Assert.Equal(CultureInfo.InvariantCulture, CultureInfo.CurrentCulture);
    }

    /// <summary>
    /// With el-GR the accent goes inside a word but stays on its first letter, and also after the
    /// Latin x; with plain el it stays on the last letter too.
    /// </summary>
    [Theory]
    [InlineData("el-GR", "ωραία μέρα", "ΩΡΑΙΑ ΜΕΡΑ")]
    [InlineData("el-GR", "\u03ac \u03ccλα καλ\u03cc", "\u0386 \u038cΛΑ ΚΑΛΟ")]
    [InlineData("el-GR", "x\u03ac1", "X\u03861")]
    [InlineData("el", "καλ\u03cc", "ΚΑΛ\u038c")]
    [InlineData("tr-TR", "izmir", "İZMİR")]
    public void Capitals_follow_culture(string culture, string text, string expected)
    {
        using CultureScope._CultureScope scope = CultureScope.CustomCultureScope(new CultureInfo(culture));
        var part = new StringBuilder();
        // The range runs from 2 to 2 + text.Length, end excluded, so the dashes must be missing
        // from the part.
        CulturedCapitaliseFormatter.ToUpper("--" + text + "--", 2, 2 + text.Length, part);

        Assert.Equal((expected, expected), (CulturedCapitaliseFormatter.ToUpper(text), part.ToString()));
    }

    /// <summary>
    /// A mark's code depends on what it stands on: U+0E48 becomes U+F705 right on U+0E1B, U+F713
    /// over a vowel there and U+F70A right on U+0E01, but stays as it is over U+0E34 on U+0E01.
    /// With U+0E38 below, U+0E0D and U+0E10 change themselves, while U+0E0E stays and the vowel
    /// changes.
    /// </summary>
    [Theory]
    [InlineData("\u0E1B\u0E34", "\u0E1B\uF701")]
    [InlineData("\u0E1B\u0E48", "\u0E1B\uF705")]
    [InlineData("\u0E1B\u0E34\u0E48", "\u0E1B\uF701\uF713")]
    [InlineData("\u0E1B\u0E34\u0E4C", "\u0E1B\uF701\u0E4C")]
    [InlineData("\u0E01\u0E48", "\u0E01\uF70A")]
    [InlineData("\u0E01\u0E34\u0E48", "\u0E01\u0E34\u0E48")]
    [InlineData("\u0E01\u0E38\u0E48", "\u0E01\u0E38\uF70A")]
    [InlineData("\u0E01\u0E48\u0E33", "\u0E01\u0E48\u0E33")]
    [InlineData("\u0E0D\u0E38", "\uF70F\u0E38")]
    [InlineData("\u0E10\u0E38", "\uF700\u0E38")]
    [InlineData("\u0E0E\u0E38", "\u0E0E\uF718")]
    [InlineData("\u0E38\u0E48", "\u0E38\uF70A")]
    [InlineData("\u0E1B\u0E49\u0E33", "\u0E1B\uF714\u0E33")]
    public void Thai_marks_move_out_of_each_others_way(string text, string expected) =>
        Assert.Equal(expected, ThaiReformatting.FixThaiVowel(text));
}
