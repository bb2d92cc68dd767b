using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public class CaretTableTests : LayoutTest
{
    [Fact]
    public void LinesEndInAPlaceForTheCaret()
    {
        Populate("ab\nc");
        Assert.Equal([(0, 3), (3, 5)], Lines);
        Assert.Equal([0, 1, 2, 3, 4], RawToVisible);
        Assert.Equal(2, Generator.InputFieldVisibleTextOrderedChars!.Items[2].Width);
    }

    [Fact]
    public void MarkupOnAnEarlierLineMovesNothing()
    {
        Populate("<b>a</b>\ncd");
        Assert.Equal([(0, 2), (2, 5)], Lines);
        Assert.Equal([0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 3, 4], RawToVisible);
    }

    [Fact]
    public void RightToLeftLettersStandInReverse()
    {
        Populate("אבגd", BidiMode.LeftToRight);
        Assert.Equal([2, 1, 0, 3, 4], Generator.InputFieldRenderToVisibleTextCharIndices!.Items.Take(5));
        Assert.True(Generator.InputFieldVisibleTextOrderedChars!.Items[0].IsRTL);
        Assert.Equal(2, Generator.InputFieldVisibleTextOrderedChars.Items[0].RenderOrderCharIndex);
    }

    [Fact]
    public void CutTextLeadsToTheLastVisiblePlace()
    {
        Generator.Populate("abcdefgh", Settings with { horizontalOverflow = HorizontalWrapMode.Ellipsis, generationExtents = BoxFor("abc…"), cacheForInputField = true });
        Assert.Equal(9, RawToVisible.Count());
        Assert.All(RawToVisible, index => Assert.InRange(index, 0, Generator.InputFieldVisibleTextOrderedChars!.Length - 1));
    }

    [Fact]
    public void TablesGoWhenNobodyAsksForThem()
    {
        Populate("a");
        Generator.Populate("a", Settings);
        Assert.Null(Generator.InputFieldLines);
    }

    private IEnumerable<(int, int)> Lines => Generator.InputFieldLines!.Items.Take(Generator.InputFieldLines.Length).Select(static line => (line.Start, line.End));

    private IEnumerable<int> RawToVisible => Generator.InputFieldRawToVisibleTextCharIndices!.Items.Take(Generator.InputFieldRawToVisibleTextCharIndices.Length);

    private void Populate(string text, BidiMode mode = BidiMode.Off) =>
        Generator.Populate(text, Settings with { generationExtents = new(500, 100), cacheForInputField = true, bidiMode = mode });
}
