/*
 * Checks where lines break, are cut, are aligned and are reordered. Most tests size the box with
 * BoxFor or WidthOf and compare the string from Show, which leaves out blanks, parts lines with a
 * bar and writes a question mark for glyphs that are not the plain font's. Expected strings
 * therefore describe the picture from left to right and not the order of the text.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public class LineTests : LayoutTest
{
    /// <summary>
    /// A word too long for the box first moves to its own line and is then split wherever the box
    /// is full. The full stop 。 may not start a line, so 三 goes down with it. An opening 「 may not
    /// end a line, and 」 may not start one, which gives 「三 and 四」.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "onetwo|three")]
    [InlineData("one two", "two", "one|two")]
    [InlineData("one\ntwo", "one two", "one|two")]
    [InlineData("unbreakable", "unbre", "unbre|akabl|e")]
    [InlineData("a unbreakable", "unbre", "a|unbre|akabl|e")]
    [InlineData("ab<zwsp/>cd", "abc", "ab|cd")]
    [InlineData("ab<nbsp/>cd x", "ab cd", "abcd|x")]
    [InlineData("<b>one</b> <i>two</i>", "one <b>t</b>", "???|???")]
    [InlineData("一二三四五", "一二三", "一二三|四五")]
    [InlineData("一二三。四", "一二三", "一二|三。四")]
    [InlineData("一二「三四」", "一二三", "一二|「三|四」")]
    [InlineData("a 一二三四", "a 一二", "a一二|三四")]
    [InlineData("ab\tcd", "ab", "ab|cd")]
    public void Breaks_lines_where_they_may_end(string text, string width, string expected)
    {
        SmartTextGenerationSettings settings = Settings with { generationExtents = BoxFor(width) };
        Assert.Equal(expected, Show(text, settings));
    }

    [Theory]
    [InlineData(HorizontalWrapMode.Overflow, "abcdefgh|ij")]
    [InlineData(HorizontalWrapMode.Clip, "abcd|ij")]
    [InlineData(HorizontalWrapMode.Ellipsis, "abc…|ij")]
    public void Cuts_lines_that_may_not_wrap(HorizontalWrapMode mode, string expected)
    {
        SmartTextGenerationSettings settings = Settings with
        {
            horizontalOverflow = mode,
            generationExtents = BoxFor(mode == HorizontalWrapMode.Clip ? "abcd" : "abc…")
        };
        Assert.Equal(expected, Show("abcdefgh\nij", settings));
        // The tags split the line into several runs, but the cut must stay at the same letter. A
        // bold f shows as a question mark and is turned back; where it was cut off, Replace finds
        // nothing.
        Assert.Equal(expected, Show("ab<b></b>cde<b>f</b>gh\nij", settings).Replace('?', 'f'));
    }

    /// <summary>
    /// The box is measured with bold letters, so three of them and the dots fit. The closing tag
    /// lies in the part that is cut off.
    /// </summary>
    [Fact]
    public void A_tag_that_ends_beyond_the_cut_changes_nothing() =>
        Assert.Equal("???…|ij", Show("<b>abcdefgh</b>\nij",
            Settings with { horizontalOverflow = HorizontalWrapMode.Ellipsis, generationExtents = BoxFor("<b>abc</b>…") }));

    [Fact]
    public void Lines_below_the_box_are_left_out()
    {
        // The box is two lines high, and the third line would start below it.
        SmartTextGenerationSettings settings = Settings with
        {
            generationExtents = BoxFor("ab", 2),
            verticalOverflow = VerticalWrapMode.Truncate
        };
        Assert.Equal("ab|cd", Show("ab cd ef", settings));
    }

    /// <summary>
    /// Nested scales do not multiply: 2 inside 2 stays 2. A value that is no usable number leaves
    /// the scale at 1.
    /// </summary>
    [Theory]
    [InlineData("<s=2>x</s>", 2)]
    [InlineData("<s=2><s=2>x</s></s>", 2)]
    [InlineData("<s=abc>x</s>", 1)]
    [InlineData("<s=NaN>x</s>", 1)]
    [InlineData("<s=1.5>x</s>", 1.5f)]
    public void Scale_is_relative_to_the_texts_own_size(string text, float scale) =>
        Assert.Equal(WidthOf("x") * scale, WidthOf(text), 0.01f);

    [Theory]
    [InlineData(TextAnchor.UpperLeft, 0, 0)]
    [InlineData(TextAnchor.MiddleCentre, 0.5f, 0.5f)]
    [InlineData(TextAnchor.LowerRight, 1, 1)]
    public void Aligns_within_the_box(TextAnchor anchor, float across, float down)
    {
        SmartTextGenerationSettings settings = Settings with { textAnchor = anchor, generationExtents = new(200, 100) };
        Generator.Populate("x", settings);
        SmartTextGenerator.PlacedGlyph letter = Generator.Glyphs.Items[0];
        float height = Fonts.Main.LineHeight * 20;
        // The share of the free width left of the letter is 0, a half or 1. Vertically the pen
        // stands on the baseline, so the ascent is added to the top of the line.
        Assert.Equal((200 - WidthOf("x")) * across, letter.Pen.X, 0.01f);
        Assert.Equal((100 - height) * down + Fonts.Main.Ascent * 20, letter.Pen.Y, 0.01f);
    }

    /// <summary>
    /// Digits keep their own order inside the reversed text, and brackets are mirrored, so the
    /// closing one is drawn as an opening one at the left. Lines are filled in reading order before
    /// they are reversed, which is why the last word lands on the second line.
    /// </summary>
    [Theory]
    [InlineData("אבג", "גבא")]
    [InlineData("אב 12 גד", "דג12בא")]
    [InlineData("(אב)", "(בא)")]
    [InlineData("<b></b>אב<c=red>גד</c>", "דגבא")]
    [InlineData("אב\u0CFFגד", "דגבא")]
    [InlineData("אב גד הו", "דגבא|וה", "אב גד")]
    public void Right_to_left_text_is_seen_from_the_right(string text, string expected, string? width = null)
    {
        SmartTextGenerationSettings settings = Settings with
        {
            bidiMode = BidiMode.DetectFromText,
            generationExtents = width is null ? new(500, 100) : BoxFor(width, 2),
        };
        Assert.Equal(expected, Show(text, settings));
    }

    [Fact]
    public void A_new_text_is_drawn_also_when_it_was_measured_before()
    {
        SmartTextGenerationSettings settings = Settings with { generationExtents = new(200, 100) };
        Assert.Equal("old", Show("old", settings));
        // Measuring must not make the generator believe that the new text is already laid out, or
        // the glyphs of the old one would remain.
        Generator.GetPreferredWidth("new", settings);
        Assert.Equal("new", Show("new", settings));
    }
}
