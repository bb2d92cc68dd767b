namespace BrakmorTolvin.Engine.Tests;

public class FontTests
{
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
    public void EveryScriptHasItsLetters(string letters) =>
        Assert.All(letters, static letter => Assert.True(Fonts.Main.Find(letter) is not null, $"U+{(int)letter:X4} is missing"));

    [Fact]
    public void DigitsAreEquallyWide() =>
        Assert.Single("0123456789".Select(static digit => Fonts.Main.Find(digit)!.Advance).Distinct());

    [Fact]
    public void ASyllableIsOneLetter()
    {
        char code = Syllables.CodeOf("क्षि");
        Assert.Equal(code, Syllables.CodeOf("क्षि"));
        Glyph syllable = Fonts.Main.Find(code)!;
        Assert.InRange(syllable.Advance, 0.5f, "क्षि".Sum(static letter => Fonts.Main.Find(letter)!.Advance));
    }

    [Fact]
    public void UnknownCharactersHaveNoLetter() => Assert.Null(Fonts.Main.Find('\uFDD0'));
}
