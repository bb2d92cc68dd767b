/*
 * Checks how a text is fitted to its box, by choosing a font size, by ending in dots or by moving
 * a word to the last line. Boxes from BoxFor are measured at size 20, which is why that size is
 * expected where the whole text just fits.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public class FitTests : LayoutTest
{
    private static SmartTextGenerationSettings Fitting { get; } = Settings with
    {
        resizeTextForBestFit = true,
        resizeTextMinSize = 10,
        resizeTextMaxSize = 40
    };

    /// <summary>
    /// Without a fourth number, most is 0 and the upper bound becomes least, so the size must match
    /// exactly. The last two cases allow a range instead.
    /// </summary>
    [Theory]
    [InlineData("short", 1000, 1000, 40)]
    [InlineData("much too long for this box", 20, 12, 10)]
    [InlineData("unbreakable", 60, 1000, 10, 12)]
    [InlineData("a b c d e f g h", 100, 55, 15, 30)]
    public void Finds_the_largest_size_that_fits(string text, float width, float height, int least, int most = 0)
    {
        Generator.Populate(text, Fitting with { generationExtents = new Vector2(width, height) });
        Assert.InRange(Generator.Glyphs.Items[0].Size, least, Math.Max(least, most));
    }

    [Fact]
    public void One_line_shrinks_and_then_ends_in_dots()
    {
        SmartTextGenerationSettings settings = Fitting with { fitsOneLine = true, horizontalOverflow = HorizontalWrapMode.Ellipsis };
        string whole = Show("abcdefgh", settings with { generationExtents = BoxFor("abcdefgh") });
        Assert.Equal(("abcdefgh", 20), (whole, Generator.Glyphs.Items[0].Size));

        // Room for three letters at size 20 is too little for eight even at the minimum of 10, so
        // the size stops there and the rest is cut.
        Assert.EndsWith("…", Show("abcdefgh", settings with { generationExtents = BoxFor("abc") }));
        Assert.Equal(10, Generator.Glyphs.Items[0].Size);
    }

    [Fact]
    public void Letters_with_accents_never_run_out()
    {
        Glyph before = Lay(Generator, "e\u0301");
        // Asks for as many different syllables as the range from First to Last has codes, on top
        // of the one laid out before.
        for (int number = 0; number <= Syllables.Last - Syllables.First; number++)
        {
            Syllables.CodeOf("x" + number);
        }

        Assert.NotEqual(Fonts.Main.Find('o')!.Ink, Lay(new SmartTextGenerator(), "o\u0301").Ink);
        // The text and settings are the same as in the first call, so the generator has to be told
        // to lay them out again.
        Generator.Invalidate();
        Assert.Equal(before.Ink, Lay(Generator, "e\u0301").Ink);

        static Glyph Lay(SmartTextGenerator generator, string text)
        {
            generator.Populate(text, Settings);
            return generator.Glyphs.Items[0].Glyph;
        }
    }

    [Fact]
    public void Avoids_a_lonely_last_word()
    {
        const string Text = "aaa bbb ccc ddd e";
        SmartTextGenerationSettings settings = Settings with { generationExtents = BoxFor("aaa bbb ccc ddd"), unruntRatio = 0.2f };
        Assert.Equal("aaabbbcccddd|e", Show(Text, settings));
        // The ratio alone leaves e by itself; with unruntWordFit, ddd moves down to join it.
        Assert.Equal("aaabbbccc|ddde", Show(Text, settings with { unruntWordFit = true }));
    }
}
