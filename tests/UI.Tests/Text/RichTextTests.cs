/*
 * Checks rich text that depends on configuration and pictures: named colours, custom styles,
 * inline images and their sets. The constructor starts the main loop and then registers m_colours
 * and a title style with the shared ConfigManager, where tags look up their names. Tests switch
 * the active colour set on m_colours itself. Dispose clears the configuration before it stops the
 * loop, so nothing is carried into the next test.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public sealed class RichTextTests : LayoutTest, IDisposable
{
    private static readonly Picture s_star = new("star", new Box(0, 0, 18, 10), static _ => { });

    private readonly MasterColourList m_colours = new()
    {
        MasterColours = [new("gold", 0xFFC928), new("faint", 0x112233, OverrideAlpha: false), new("gold", 0x000000)],
        OverrideColourSets = [new() { Name = "night", Items = [new("gold", 0x886600)] }],
    };

    public RichTextTests()
    {
        MainLoop.Start();
        ConfigManager.Instance.SetConfig(m_colours);
        ConfigManager.Instance.SetConfig(new CustomStylesList { CustomStyles = [new("title", FontStyle.Bold, 2, "gold")] });
    }

    public void Dispose()
    {
        ConfigManager.Instance.Clear();
        MainLoop.Stop();
    }

    [Theory]
    [InlineData("<c=#102030>x</c>", 0x10, 0x20, 0x30, 255)]
    [InlineData("<c=gold>x</c>", 0xFF, 0xC9, 0x28, 255)]
    [InlineData("<c=faint>x</c>", 0x11, 0x22, 0x33, 100)]
    [InlineData("<c=nothing>x</c>", 255, 0, 255, 255)]
    [InlineData("<c=red><c=lime></c>x</c>", 255, 0, 0, 255)]
    [InlineData("<c=red></c>x", 255, 255, 255, 100)]
    public void Colours_can_have_names(string text, byte red, byte green, byte blue, byte alpha)
    {
        // The text's own alpha of 100 shows which colours bring their own: gold gives 255, faint
        // keeps 100. An unknown name gives magenta, and an inner tag that has closed leaves the
        // outer colour in force.
        Generator.Populate(text, Settings with { color = Colour.White with { Alpha = 100 }, generationExtents = new(200, 100) });
        Assert.Equal(new Colour(red, green, blue, alpha), Generator.Glyphs.Items[0].Color);
    }

    [Fact]
    public void Tags_leave_the_reading_order_alone()
    {
        SmartTextGenerationSettings settings = Settings with { bidiMode = BidiMode.DetectFromText, generationExtents = new(400, 100) };
        // The untagged text gives the expected order. Tags split the tagged one into runs, yet
        // direction must be worked out over the whole text, without the letters inside the tags.
        string plain = Show("\u0628 20% (\u0628)", settings);
        Assert.Equal(plain, Show("\u0628 <c=lime>20%</c> <c=red>(\u0628)</c>", settings));
    }

    [Fact]
    public void Styles_and_colours_follow_the_active_set()
    {
        SmartTextGenerationSettings settings = Settings with { generationExtents = new(200, 100) };
        Generator.Populate("<cs=title>x</cs>", settings);
        Assert.Equal((40, (Colour)0xFFC928), (Generator.Glyphs.Items[0].Size, Generator.Glyphs.Items[0].Color));

        m_colours.SetActiveOverride("night");
        // There is just one override set, so neither this name nor index 7 exists, and night stays
        // active.
        m_colours.SetActiveOverride("unknown");
        m_colours.SetActiveOverride(7);
        // Text and settings have not changed, so without this call the generator could not know
        // that the colour has.
        Generator.Invalidate();
        Generator.Populate("<cs=title>x</cs>", settings);
        Assert.Equal((Colour)0x886600, Generator.Glyphs.Items[0].Color);
    }

    [Fact]
    public void Images_stand_on_the_line_and_grow_with_the_text()
    {
        var images = new InlineImageSet(new AInlineImageSet.InlineImageInfo { Key = "star", Image = s_star });
        Generator.Populate("<img=none/><img=star/>x", Settings with { generationExtents = new(200, 100) }, images);
        SmartTextGenerator.ImageRect image = Assert.Single(Generator.Images);
        // At font size 20 the picture of 18 by 10 is drawn 20 high and, in proportion, 36 wide.
        // The next letter starts 40 from its left edge, which is 4 more than the drawn width. The
        // unknown key gives no image.
        Assert.Equal(new Vector2(36, 20), image.Box.Size);
        Assert.Equal(Generator.Glyphs.Items[0].Pen, new Vector2(image.Box.Left + 40, image.Box.Bottom));
    }

    [Theory]
    [InlineData("<img=star/>x", TextAnchor.UpperLeft, -100)]
    [InlineData("x<img=star/>", TextAnchor.UpperRight, 100)]
    public void Aligned_by_what_is_drawn_an_image_keeps_to_the_edge(string text, TextAnchor anchor, float edge)
    {
        var images = new InlineImageSet(new AInlineImageSet.InlineImageInfo { Key = "star", Image = s_star });
        Generator.Populate(text, Settings with
        {
            alignByGeometry = true,
            textAnchor = anchor,
            pivot = new(.5f),
            generationExtents = new(200, 100),
        }, images);
        Box image = Generator.Images[0].Box;
        // The pivot in the middle puts the edges of the 200 wide box at -100 and 100. The sign
        // picks the side of the image to compare.
        Assert.Equal(edge, edge < 0 ? image.Left : image.Right, .01f);
    }

    [Fact]
    public void Later_image_sets_win()
    {
        InlineImageSet first = Images("a", "b");
        InlineImageSet second = Images("b");
        InlineImageSet added = Images("a");
        var group = new InlineImageSetGroup(first, second);
        // Both sets have the key b but it is counted once, and the later set supplies the picture.
        Assert.Equal((2, second[0].Image), (group.Count, group.GetByKey("b")!.Image));

        int changes = 0;
        group.OnImageSetChanged += () => changes++;
        group.AddRealtimeInlineImageSet(added);
        Assert.Same(added[0].Image, group.GetByKey("a")!.Image);
        group.RemoveRealtimeInlineImageSet(added);
        Assert.Same(first[0].Image, group.GetByKey("a")!.Image);
        first.RebuildDictionary(true);
        // One change each for adding a set, removing it and rebuilding a member.
        Assert.Equal(3, changes);
    }

    [Fact]
    public void A_text_follows_its_images_and_colours_while_it_is_shown()
    {
        InlineImageSet images = Images("a");
        SmartText text = Canvas.Create("Top").AddRect("Text", 0, 0, 200, 50).Add<SmartText>(text =>
            (text.imageSet, text.text) = (images, "<c=gold>x</c>"));
        Graphics.Compose();
        uint before = Graphics.Frame.Vertices[0].Colour;
        // Index 0 is the night set. The shown text must pick up its gold without being set again
        // or invalidated by hand.
        m_colours.SetActiveOverride(0);
        Graphics.Compose();
        Assert.NotEqual(before, Graphics.Frame.Vertices[0].Colour);

        text.text = "";
        Graphics.Compose();
        Assert.Empty(Graphics.Frame.Vertices.ToArray());
    }

    /// <summary>
    /// Each call makes new pictures, so a test can tell by reference which set answered for a
    /// shared key.
    /// </summary>
    private static InlineImageSet Images(params string[] keys) =>
        new([.. keys.Select(static key =>
            new AInlineImageSet.InlineImageInfo { Key = key, Image = new Picture(key, default, static _ => { }) })]);
}
