/*
 * Checks the glyphs of the main font: that scripts are covered, that digits share a width and that
 * a syllable is drawn as one letter.
 */
namespace BrakmorTolvin.Engine.Tests;

public class FontTests
{
    /// <summary>
    /// The text is checked char by char, so combining marks and presentation forms each need a
    /// glyph of their own.
    /// </summary>
    [Theory]
    [InlineData("AZaz09.,!?%+-/()×…–•€ßłğışőđ")]
    [InlineData("ΑΩαωάώ")]
    [InlineData("АЯаяёїєґ")]
    [InlineData("אתךםןףץ")]
    [InlineData("ﺍﺑﺘﺜﻼﷲپچژگ")]
    [InlineData("กฮะิ่\uF700\uF71A")]
    [InlineData("अहक़")]
    [InlineData("收集利潤をアップ수익")]
    [InlineData("\t\u200B\u00A0\u202F")]
    public void Every_script_has_its_letters(string letters) =>
        Assert.All(letters, static letter => Assert.True(Fonts.Main.Find(letter) is not null, $"U+{(int)letter:X4} is missing"));

    [Fact]
    public void Digits_are_equally_wide() =>
        Assert.Single("0123456789".Select(static digit => Fonts.Main.Find(digit)!.Advance).Distinct());

    [Fact]
    public void A_syllable_is_one_letter()
    {
        char code = Syllables.CodeOf("क्षि");
        // Asking again must return the same code, not a new one.
        Assert.Equal(code, Syllables.CodeOf("क्षि"));
        Glyph syllable = Fonts.Main.Find(code)!;
        // The joined form may be no wider than its letters set side by side.
        Assert.InRange(syllable.Advance, 0.5f, "क्षि".Sum(static letter => Fonts.Main.Find(letter)!.Advance));
    }

    /// <summary>
    /// U+FDD0 is a Unicode noncharacter, so no script claims it.
    /// </summary>
    [Fact]
    public void Unknown_characters_have_no_letter() => Assert.Null(Fonts.Main.Find('\uFDD0'));
}
