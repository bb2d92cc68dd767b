/*
 * Checks how letters are replaced by their joined or shifted forms, by running BidiEmbedding over
 * a context and reading its text back in reading order.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public class ShapingTests
{
    // Beh U+0628 is FE8F isolated, FE91 initial, FE92 medial, FE90 final; alef U+0627 is FE8D isolated, FE8E final.
    // FFFF stands for a removed letter.
    [Theory]
    [InlineData("\u0628", "\uFE8F")]
    [InlineData("\u0628\u0628", "\uFE91\uFE90")]
    [InlineData("\u0628\u0628\u0628", "\uFE91\uFE92\uFE90")]
    [InlineData("\u0627\u0628", "\uFE8D\uFE8F")]
    [InlineData("\u0628\u0627\u0628\u0628", "\uFE91\uFE8E\uFE91\uFE90")]
    [InlineData("\u0628\u0628 \u0628", "\uFE91\uFE90 \uFE8F")]
    [InlineData("\u0628\u200C\u0628", "\uFE8F\u200C\uFE8F")]
    [InlineData("\u0628\u200D", "\uFE91\u200D")]
    [InlineData("\u0628\u0627\u0628\u061F\u0628", "\uFE91\uFE8E\uFE8F\u061F\uFE8F")]
    [InlineData("\u064E\u0628\u0628", "\u064E\uFE91\uFE90")]
    [InlineData("\u0644\u0627", "\uFEFB\uFFFF")]
    [InlineData("\u0644\u0623", "\uFEFB\u0654")]
    [InlineData("\u0644\u064E\u0627", "\uFEFB\u064E\uFFFF")]
    [InlineData("\u0628\u0644\u0627\u0628", "\uFE91\uFEFC\uFFFF\uFE8F")]
    [InlineData("\u0644", "\uFEDD")]
    public void Arabic_letters_join(string text, string expected) => Assert.Equal(expected, Shape(text));

    /// <summary>
    /// A mark is shifted to suit the letter before it; after a line break there is none, so it
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("\u0E1B\u0E35", "\u0E1B\uF702")]
    [InlineData("\u0E01\u0E48\n\u0E48", "\u0E01\uF70A\n\u0E48")]
    public void Thai_marks_move(string text, string expected) => Assert.Equal(expected, Shape(text));

    private static string Shape(string text)
    {
        var context = new BidiContext(text.Length);
        BidiEmbedding.ProcessRTL(text, BidiMode.DetectFromText, characterReformatting: true, context);
        return new string(context.Text, 0, context.Length);
    }
}
