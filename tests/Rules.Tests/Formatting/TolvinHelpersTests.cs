/*
 * Checks how amounts of money are written for the player, in several languages and sizes. The
 * constructor puts small string tables into Resources in place of full ones, and Dispose takes
 * them and the chosen language out again. PrettyPrintDouble rounds to the nearest, while
 * DescribeAmount rounds down, so the same number can give 12.35 or 12.34 million. Tests in another
 * language store its name before they format anything.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Rules.Tests;

public sealed class TolvinHelpersTests : EngineTest
{
    private static readonly string[] s_files = ["strings/BaseLocalisationManifest", "strings/english", "strings/german", "strings/italian"];

    public TolvinHelpersTests()
    {
        Resources.Put(s_files[0], "english\ngerman\nitalian\n");
        Resources.Put(s_files[1],
            "Suffix_Million\tMillion\nSuffix_Billion_Short\tB\nSuffix_Sextrigintillion\tSextrigintillion\nSuffix_Illion\t-illion");
        Resources.Put(s_files[2], "Suffix_Million\tMillionen\n");
        Resources.Put(s_files[3], "Fairie_GoldBonus\tOro\n");
    }

    public override void Dispose()
    {
        // The language sits in the shared DefaultSave, so a leftover value would change the texts
        // of later tests.
        DefaultSave.Instance.RemoveKey(LocalisationManager.LANGUAGE_KEY);
        foreach (string name in (string[])["BaseLocalisationManifest", "english", "german", "italian"])
        {
            Resources.Unload<string>("strings/" + name);
        }

        base.Dispose();
        Array.ForEach(s_files, static file => Resources.Unload<string>(file));
    }

    /// <summary>
    /// Below a million the precision counts, and from there two decimals and a word are used, even
    /// for precision 0. 999,999,999.99 rounds up into the next word, 1.00 B. 1.5e112 is past the
    /// named sizes and takes an exponent. Negative amounts are written out, and infinity and NaN
    /// give empty text.
    /// </summary>
    [Theory]
    [InlineData(0, 2, false, "0.00")]
    [InlineData(999_999.99, 2, false, "999,999.99")]
    [InlineData(-5e7, 0, false, "-50,000,000")]
    [InlineData(1_000_000, 0, false, "1.00 Million")]
    [InlineData(12_345_678, 0, false, "12.35 Million")]
    [InlineData(999_999_999.99, 0, true, "1.00 B")]
    [InlineData(1e111, 0, false, "1.00 Sextrigintillion")]
    [InlineData(1.5e112, 1, true, "1.5 E+112")]
    [InlineData(1.5e112, 1, false, "1.5 E+112-illion")]
    [InlineData(double.MaxValue, 0, true, "2 E+308")]
    [InlineData(double.PositiveInfinity, 2, false, "")]
    [InlineData(double.NaN, 2, false, "")]
    public void Writes_amounts_of_any_size(double value, int precision, bool isShort, string expected) =>
        Assert.Equal(expected, TolvinHelpers.PrettyPrintDouble(value, precision, isShort));

    /// <summary>
    /// Cents show below 1000 and are cut, not rounded: 999.999 gives 999.99. 0.29 and 1.15 are here
    /// because times 100 they come out just under 29 and 115 in binary, so plain cutting would lose
    /// a cent. The space before the word is a no-break one.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(4.329, "4.32")]
    [InlineData(0.29, "0.29")]
    [InlineData(999.999, "999.99")]
    [InlineData(7117.51, "7,117")]
    [InlineData(999_999.99, "999,999")]
    [InlineData(12_345_678, "12.34\u00a0Million")]
    [InlineData(1_150_000, "1.15\u00a0Million")]
    [InlineData(999_999_999.99, "999.99\u00a0Million")]
    [InlineData(1.559e112, "1.55\u00a0E+112-illion")]
    [InlineData(double.PositiveInfinity, "")]
    public void What_the_player_gets_is_rounded_down_and_cents_show_where_they_matter(double value, string expected) =>
        Assert.Equal(expected, TolvinHelpers.DescribeAmount(value, false));

    /// <summary>
    /// The tiny error of a calculation counts as none. Otherwise the second value, rounded down,
    /// would read 75.99.
    /// </summary>
    [Theory]
    [InlineData(76.000000001)]
    [InlineData(75.999999999)]
    public void Whole_amounts_that_were_reckoned_have_no_cents(double value)
    {
        Span<char> text = stackalloc char[16];
        // WriteAmount returns the number of characters written, and the rest of the buffer has to
        // be left out.
        Assert.Equal("76", text[..TolvinHelpers.WriteAmount(value, text)]);
    }

    /// <summary>
    /// DropDecimals goes by the digits before the point as displayed: 162.99 million becomes 162,
    /// while 16.29 million keeps its decimals.
    /// </summary>
    [Theory]
    [InlineData(12.34, "12.34")]
    [InlineData(162.5, "162")]
    [InlineData(123456, "123,456")]
    [InlineData(1.6299e8, "162 Million")]
    [InlineData(1.629e7, "16.29 Million")]
    public void Three_digits_may_stand_without_decimals(double value, string expected) =>
        Assert.Equal(expected, TolvinHelpers.DescribeAmount(TolvinHelpers.DropDecimals(value), false).Replace('\u00a0', ' '));

    [Fact]
    public void Leaves_out_the_zeros_of_round_numbers()
    {
        Assert.Equal("5", TolvinHelpers.PrettyPrintDoubleStripZeroes(5, 2, false));
        // The zeros go only when all decimals are zero, so 5.50 isn't shortened to 5.5.
        Assert.Equal("5.50", TolvinHelpers.PrettyPrintDoubleStripZeroes(5.5, 2, false));
    }

    [Fact]
    public void Follows_the_language()
    {
        DefaultSave.Instance.SetString(LocalisationManager.LANGUAGE_KEY, "german");
        // Both the word and the decimal comma come from the language.
        Assert.Equal("2,50 Millionen", TolvinHelpers.PrettyPrintCash(2.5e6, 0));
        Assert.Equal("5 Millionen", TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(5e6, 0, false));
    }

    /// <summary>Where a point parts the thousands, zeros after it belong to the number.</summary>
    [Fact]
    public void Prizes_are_told_in_full()
    {
        DefaultSave.Instance.SetString(LocalisationManager.LANGUAGE_KEY, "italian");
        // Makes sure the stored language is in use, so that a failure below points to the
        // formatting.
        Assert.Equal("italian", LocalisationManager.Instance.CurrentLanguage);
        Assert.Equal("+ 1.000", Prizes.Describe(Prize.Shares, 1000));
        Assert.Equal("+ 1.000", Prizes.Describe(Prize.Cash, 1000));
        Assert.Equal("+ 1.000 Oro", Prizes.Describe(Prize.Gold, 1000));
        Assert.Equal("1.000", TolvinHelpers.PrettyPrintDoubleStripZeroes(1000, 2, false));
    }

    /// <summary>
    /// Without ignoreCase the spelling must match exactly. Blank text isn't read, and a failed read
    /// leaves the default value.
    /// </summary>
    [Theory]
    [InlineData("Gold", false, true, Rarity.Gold)]
    [InlineData("gold", false, false, default(Rarity))]
    [InlineData("gold", true, true, Rarity.Gold)]
    [InlineData("  ", true, false, default(Rarity))]
    public void Reads_names_of_values(string text, bool ignoreCase, bool isRead, Rarity expected)
    {
        Assert.Equal(isRead, TolvinHelpers.TryParseEnum(text, ignoreCase, out Rarity rarity));
        Assert.Equal(expected, rarity);
    }
}
