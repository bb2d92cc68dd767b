/*
 * Checks the two tag parsers, the reading of tag values and the reading of colours, without laying
 * out any text. Describe turns a tag list into a short string for comparison.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public class MarkupTests
{
    /// <summary>
    /// Names ignore case, but pairs must nest: crossed or unclosed tags give nothing at all. An
    /// image counts only when it closes itself, and size is no tag here.
    /// </summary>
    [Theory]
    [InlineData("a < b > c", "")]
    [InlineData("<b>bold</B>", "Bold+ Bold-")]
    [InlineData("<b><i>x</i></b>", "Bold+ Italic+ Italic- Bold-")]
    [InlineData("<b><i>x</b></i>", "")]
    [InlineData("<b>x", "")]
    [InlineData("x</b>", "")]
    [InlineData("<img=star/>", "Image/")]
    [InlineData("<img=star>", "")]
    [InlineData("<lt/><LT/><lt>", "LessThan/ LessThan/")]
    [InlineData("<></><b/>", "Bold/")]
    [InlineData("<b\n>x</b>", "Bold+ Bold-")]
    [InlineData("<size=9>x</size>", "")]
    [InlineData("<", "")]
    public void Finds_tags_of_rich_text(string text, string expected)
    {
        List<SmartTextParser.Tag> tags = [];
        SmartTextParser.Parse(text, tags);
        Assert.Equal(expected, Describe(tags));
    }

    /// <summary>
    /// This parser knows size and color but not the short s and c, and also drops an opening tag
    /// without its partner.
    /// </summary>
    [Theory]
    [InlineData("<size=56>3</size> <color=#f8e16b>gold</color>", "Size+ Size- Color+ Color-")]
    [InlineData("<s=2>x</s><c=red>y</c>", "")]
    [InlineData("<size=56>3", "")]
    public void Plain_texts_have_tags_of_their_own(string text, string expected)
    {
        List<SmartTextParser.Tag> tags = [];
        PlainTextParser.Parse(text, tags);
        Assert.Equal(expected, Describe(tags));
    }

    /// <summary>
    /// Blanks before the value are kept and those behind it dropped; quotes stay part of it. A
    /// missing value reads as empty.
    /// </summary>
    [Theory]
    [InlineData("<c= #ff0000 >x</c>", " #ff0000")]
    [InlineData("<c=>x</c>", "")]
    [InlineData("<c>x</c>", "")]
    [InlineData("<c=\"red\">x</c>", "\"red\"")]
    [InlineData("<img=star />", "star")]
    public void Reads_values_as_written(string text, string expected)
    {
        List<SmartTextParser.Tag> tags = [];
        SmartTextParser.Parse(text, tags);
        Assert.Equal(expected, SmartTextParser.GetAttributeValue(text, tags[0]));
    }

    /// <summary>
    /// In the short forms each digit is doubled, so f80 becomes FF, 88, 00. Without alpha digits
    /// the colour is opaque.
    /// </summary>
    [Theory]
    [InlineData("#f80", 0xFF, 0x88, 0x00, 0xFF)]
    [InlineData("#f808", 0xFF, 0x88, 0x00, 0x88)]
    [InlineData("#F8E16B", 0xF8, 0xE1, 0x6B, 0xFF)]
    [InlineData("#F8E16B40", 0xF8, 0xE1, 0x6B, 0x40)]
    [InlineData("Lime", 0x00, 0xFF, 0x00, 0xFF)]
    public void Reads_colours(string text, byte red, byte green, byte blue, byte alpha)
    {
        Assert.True(HtmlColour.TryParse(text, out Colour colour));
        Assert.Equal(new Colour(red, green, blue, alpha), colour);
    }

    /// <summary>
    /// Five digits match none of the accepted lengths of 3, 4, 6 and 8.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("#")]
    [InlineData("#12345")]
    [InlineData("#xyz")]
    [InlineData("gold coin")]
    public void Refuses_other_colours(string text) => Assert.False(HtmlColour.TryParse(text, out _));

    private static string Describe(List<SmartTextParser.Tag> tags) =>
        string.Join(' ', tags.Select(static tag => tag.Type + (tag.Mode switch
        {
            SmartTextParser.TagMode.Opening => "+",
            SmartTextParser.TagMode.Closing => "-",
            _ => "/",
        })));
}
