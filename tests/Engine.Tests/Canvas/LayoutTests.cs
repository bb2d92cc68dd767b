/*
 * Checks how layouts share out room, how fitters size a rectangle by its content or proportions,
 * and when this work is done. Most tests change the tree and run a frame, in which the pending
 * layout is carried out; Layout.Rebuild does it at once instead. The helpers compare world boxes
 * with plain numbers, which works because the rows start at the left edge of a canvas at scale 1.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class LayoutTests : CanvasTest
{
    [Fact]
    public void A_row_shares_its_room()
    {
        SceneObject row = Top.AddRect("Row", 0, 0, 400, 50);
        row.Add<HorizontalLayout>(layout =>
        {
            layout.Padding = new Padding(10);
            layout.Spacing = 10;
            layout.ControlsWidth = true;
            layout.Alignment = new Vector2(0, 0.5f);
        });
        AddElement(row, 100, 0);
        AddElement(row, 50, 1);
        AddElement(row, 50, 3);
        RunFrame();
        // Padding and spacing leave 400 - 20 - 20 = 360. The preferred widths take 200, and the
        // other 160 are split 0 : 1 : 3, so the items become 100, 90 and 170 wide.
        AssertSpans(row, (10, 110), (120, 210), (220, 390));

        // The pivot goes to the corner first, so that the left edge stays at 0 as the row narrows.
        // Only 100 are left for a preferred 200, so each item gets half of its preferred width and
        // flexibility plays no part.
        row.Rect!.PivotAt(0, 0).SetWidth(140);
        RunFrame();
        AssertSpans(row, (10, 60), (70, 95), (105, 130));
        // The height is not controlled and stays 10. Centred in the 30 between the paddings, the
        // item starts at 10 + (30 - 10) / 2 = 20.
        Assert.Equal(20, row.Children[0].Rect!.WorldBox.Top);
    }

    [Fact]
    public void A_column_grows_with_what_it_holds()
    {
        SceneObject column = Top.AddRect("Column", static rect => rect.Place(0, 0, 300, 0).PivotAt(0, 0));
        column.Add<VerticalLayout>(layout => layout.Spacing = 5);
        column.Add<ContentSizeFitter>(fitter => fitter.Vertical = FitMode.PreferredSize);
        SceneObject grid = column.AddRect("Grid", 0, 0, 250, 0);
        grid.Add<GridLayout>(layout => layout.Spacing = new Vector2(10));
        grid.Add<ContentSizeFitter>(fitter => fitter.Vertical = FitMode.PreferredSize);
        for (int cell = 0; cell < 3; cell++)
        {
            grid.AddRect("Cell");
        }

        SceneObject last = column.AddRect("Last", 0, 0, 100, 20);
        RunFrame();
        Assert.Equal(new Box(0, 110, 100, 210), grid.Children[2].Rect!.WorldBox);
        // Two cells of 100 with a gap of 10 fit into 250, so three cells need two rows and 210 of
        // height. The column adds 5 of spacing and the last item's 20, which makes 235. The inner
        // fitter's result must reach the outer one within the same frame.
        AssertHeights(235, 215);

        grid.Children[0].Active = false;
        RunFrame();
        AssertHeights(125, 105);

        last.Rect!.SetHeight(40);
        grid.Children[1].Add<LayoutElement>(element => element.IgnoresLayout = true);
        grid.Children[2].Destroy();
        RunFrame();
        RunFrame();
        // No cell counts any more, so the grid is 0 high, yet the spacing of 5 around it remains:
        // 0 + 5 + 40 = 45.
        AssertHeights(45, 5);

        void AssertHeights(float whole, float lastTop)
        {
            Assert.Equal(whole, column.Rect!.Height);
            Assert.Equal(lastTop, last.Rect!.WorldBox.Top);
        }
    }

    [Fact]
    public void A_layout_can_be_had_at_once_and_while_inactive()
    {
        SceneObject row = Top.AddRect("Row");
        row.Active = false;
        row.Add<HorizontalLayout>();
        row.AddRect("One", 0, 0, 50, 50);
        row.AddRect("Two", 0, 0, 50, 50);
        // No frame runs here, and an inactive row would have to be laid out all the same.
        Layout.Rebuild(row.Rect!);
        AssertSpans(row, (0, 50), (50, 100));
    }

    [Fact]
    public void What_did_not_change_is_left_alone()
    {
        SceneObject row = Top.AddRect("Row");
        row.Add<HorizontalLayout>(static layout => layout.ControlsWidth = layout.ExpandsWidth = true);
        Counter counter = row.AddRect("Item").Add<Counter>();
        int complete = 0;
        // The callback notes the count at the moment it is called, so a 1 proves that it came
        // after the first measuring and before any second one.
        Layout.WhenComplete(() => complete = counter.Measured);
        RunFrames(3);
        Assert.Equal((1, 1), (counter.Measured, complete));

        Screen.SetSize(1000, 1280);
        RunFrames(3);
        Assert.Equal(2, counter.Measured);
        Assert.Equal(1000, counter.Object.Rect!.Width);
    }

    [Theory]
    [InlineData(AspectMode.FitInParent, 200, 100)]
    [InlineData(AspectMode.EnvelopeParent, 400, 200)]
    [InlineData(AspectMode.WidthControlsHeight, 200, 100)]
    [InlineData(AspectMode.HeightControlsWidth, 400, 200)]
    public void Proportions_are_kept(AspectMode mode, float width, float height)
    {
        SceneObject parent = Top.AddRect("Parent", 0, 0, 100, 100);
        SceneObject item = parent.AddRect("Item");
        item.Add<AspectRatioFitter>(fitter =>
        {
            fitter.AspectRatio = 2;
            fitter.Mode = mode;
        });
        // The parent grows only after the fitter was added, so the item must follow without a
        // frame. With a ratio of 2 in a square of 200, a width of 200 gives a height of 100, and a
        // height of 200 gives a width of 400.
        parent.Rect!.Place(0, 0, 200, 200);
        Assert.Equal(new Vector2(width, height), item.Rect!.Size);
    }

    private static void AddElement(SceneObject parent, float preferred, float flexible) =>
        parent.AddRect("Item", 0, 0, 10, 10).Add<LayoutElement>(element =>
        {
            element.PreferredWidth = preferred;
            element.FlexibleWidth = flexible;
        });

    private static void AssertSpans(SceneObject parent, params (float, float)[] expected) =>
        Assert.Equal(expected, parent.Children.Select(static child => (child.Rect!.WorldBox.Left, child.Rect.WorldBox.Right)));

    private sealed class Counter : Component, ILayoutElement
    {
        public int Measured { get; private set; }

        /// <summary>
        /// Counts the measuring passes, which shows whether an unchanged layout was worked out
        /// again.
        /// </summary>
        public void CalculateLayoutInputHorizontal() => Measured++;
    }
}
