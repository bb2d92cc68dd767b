/*
 * Checks the tables that let an input field move its caret: lines, visible characters, and the
 * maps from raw and render order to visible places. The tests fill the inherited Generator with
 * cacheForInputField set and read its InputField tables through Lines and RawToVisible. These two
 * read the state of the latest Populate call, so a test must populate first. The last test feeds
 * one generator a chain of edits and compares it with a fresh one.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public class CaretTableTests : LayoutTest
{
    [Fact]
    public void Lines_end_in_a_place_for_the_caret()
    {
        // Visible places are a, b, the end of line one, c and the end of line two. Line ends are
        // exclusive, so the lines are (0, 3) and (3, 5). Four raw characters give five entries,
        // the last for a caret behind the text.
        Populate("ab\nc");
        Assert.Equal([(0, 3), (3, 5)], Lines);
        Assert.Equal([0, 1, 2, 3, 4], RawToVisible);
        Assert.Equal(2, Generator.InputFieldVisibleTextOrderedChars!.Items[2].Width);
    }

    [Fact]
    public void Markup_on_an_earlier_line_moves_nothing()
    {
        // The eleven raw characters give twelve entries. The opening tag shares place 0 with the
        // letter a, while the closing tag shares place 1 with the line break, so the second line
        // still starts at 2.
        Populate("<b>a</b>\ncd");
        Assert.Equal([(0, 2), (2, 5)], Lines);
        Assert.Equal([0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 3, 4], RawToVisible);
    }

    [Fact]
    public void Right_to_left_letters_stand_in_reverse()
    {
        // Index 0 is the leftmost drawn place and holds visible letter 2. The Latin letter stays
        // at 3, and 4 is the place behind the text.
        Populate("אבגd", BidiMode.LeftToRight);
        Assert.Equal([2, 1, 0, 3, 4], Generator.InputFieldRenderToVisibleTextCharIndices!.Items.Take(5));
        Assert.True(Generator.InputFieldVisibleTextOrderedChars!.Items[0].IsRTL);
        Assert.Equal(2, Generator.InputFieldVisibleTextOrderedChars.Items[0].RenderOrderCharIndex);
    }

    [Fact]
    public void Cut_text_leads_to_the_last_visible_place()
    {
        Generator.Populate("abcdefgh",
            Settings with
            {
                horizontalOverflow = HorizontalWrapMode.Ellipsis,
                generationExtents = BoxFor("abc…"),
                cacheForInputField = true
            });
        // The map covers the whole raw text, eight letters plus the end, although only three
        // letters and the dots fit. Indices of cut letters must still lie inside the visible
        // table.
        Assert.Equal(9, RawToVisible.Count());
        Assert.All(RawToVisible, index => Assert.InRange(index, 0, Generator.InputFieldVisibleTextOrderedChars!.Length - 1));
    }

    [Fact]
    public void Tables_go_when_nobody_asks_for_them()
    {
        Populate("a");
        Generator.Populate("a", Settings);
        Assert.Null(Generator.InputFieldLines);
    }

    [Theory]
    [InlineData("one two three\nfour five six seven\n\neight", 300)]
    [InlineData("one two three\nאבג דהו four\nfive\nsix", 300)]
    [InlineData("one two three\nfour five six seven\neight", 45)]
    [InlineData("one\n", 300)]
    public void What_is_typed_looks_like_a_new_text(string text, float height)
    {
        SmartTextGenerationSettings settings = Settings with
        {
            richText = false,
            cacheForInputField = true,
            bidiMode = BidiMode.DetectFromText,
            verticalOverflow = height < 100 ? VerticalWrapMode.Truncate : VerticalWrapMode.Overflow,
            generationExtents = new(100, height),
        };
        // Gives the shared generator a starting text, so that the first Check is already an edit.
        Generator.Populate(text, settings);
        // The place runs up to and including the length, which also covers typing at the very end.
        // At place 0 the prefix is empty, so the empty text is checked too.
        for (int place = 0; place <= text.Length; place++)
        {
            Check(text.Insert(place, "x"));
            Check(text.Insert(place, "א"));
            Check(text.Insert(place, "\n"));
            Check(text[..place]);
            Check(text);
        }

        void Check(string typed)
        {
            // The fresh generator has no earlier text to build on and gives the expected result.
            // The shared one still holds the text of the previous Check, so the order of the calls
            // above decides which edit is tested.
            var other = new SmartTextGenerator();
            other.Populate(typed, settings);
            Generator.Populate(typed, settings);
            Assert.Equal(other.ComputedDimension, Generator.ComputedDimension);
            Assert.Equal(other.Glyphs.Used, Generator.Glyphs.Used);
            Assert.Equal(other.InputFieldLines!.Used, Generator.InputFieldLines!.Used);
            Assert.Equal(other.InputFieldVisibleTextOrderedChars!.Used, Generator.InputFieldVisibleTextOrderedChars!.Used);
            Assert.Equal(other.InputFieldRenderToVisibleTextCharIndices!.Used, Generator.InputFieldRenderToVisibleTextCharIndices!.Used);
            Assert.Equal(other.InputFieldRawToVisibleTextCharIndices!.Used, Generator.InputFieldRawToVisibleTextCharIndices!.Used);
        }
    }

    private IEnumerable<(int, int)> Lines =>
        Generator.InputFieldLines!.Items.Take(Generator.InputFieldLines.Length).Select(static line => (line.Start, line.End));

    private IEnumerable<int> RawToVisible =>
        Generator.InputFieldRawToVisibleTextCharIndices!.Items.Take(Generator.InputFieldRawToVisibleTextCharIndices.Length);

    private void Populate(string text, BidiMode mode = BidiMode.Off) =>
        Generator.Populate(text, Settings with { generationExtents = new(500, 100), cacheForInputField = true, bidiMode = mode });
}
