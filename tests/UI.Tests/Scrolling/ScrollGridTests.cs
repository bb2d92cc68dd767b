/*
 * Checks how a scroll grid places items, which objects it keeps alive while scrolling, and how it
 * snaps, loops and finds neighbours. Tests call Show from GridTest, change the grid or its scroll
 * view, run frames and compare places, visible indices or the provider's records. The view is 300
 * high, which decides how many items are visible. Scrolling down makes the content's anchored y
 * more negative.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using static BrakmorTolvin.UI.AScrollGridBase;

namespace BrakmorTolvin.UI.Tests;

public sealed class ScrollGridTests : GridTest
{
    /// <summary>
    /// The third column starts at 10 + 100 + 5 + 100 + 5 = 220. Item 4 is the second of row 1, so
    /// it stands at 10 + 100 + 5 = 115 and 20 + 100 + 10 = 130. The height is 20 + 100 + 10 + 100 +
    /// 30 = 260.
    /// </summary>
    [Fact]
    public void Items_stand_in_columns_and_rows()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(100)) { Count = 5 }, static grid =>
        {
            (grid.Padding, grid.CellSpacing) = (new Padding(10, 20, 10, 30), new Vector2(5, 10));
            grid.SetColumnPreferences(new ColumnPreference(100, true), new ColumnPreference(100, true), new ColumnPreference(1));
        });
        Assert.Equal(new Box(220, 20, 320, 120), Place(grid, 2));
        Assert.Equal(new Box(115, 130, 215, 230), Place(grid, 4));
        Assert.Equal(260, grid.ScrollArea.Content!.Height);
        Assert.Equal((1, 1), grid.GetObjectGridXY(4));
    }

    /// <summary>
    /// Item 0 takes two rows, so items 1 and 2 stack beside it. A column span of 0 takes the whole
    /// row, which sends item 4 to row 3. Its four rows make 7 in all, and the height is 200 + 40 +
    /// 240 = 480.
    /// </summary>
    [Fact]
    public void Spans_make_rows_and_fill_gaps()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(
            new Items(Template(200, 1, 2), Template(100), Template(100), Template(40, 0), Template(240, 1, 4)),
            static grid => grid.SetColumnPreferences(new ColumnPreference(1), new ColumnPreference(1)));
        Assert.Equal([(0, 0), (1, 0), (1, 1), (0, 2), (0, 3)], Enumerable.Range(0, 5).Select(grid.GetObjectGridXY));
        Assert.Equal(new Box(250, 100, 350, 200), Place(grid, 2));
        Assert.Equal((7, 480f), (grid.NumRows, grid.ScrollArea.Content!.Height));
    }

    /// <summary>
    /// A width has to exceed a profile's limit: exactly 600 still gives the first profile, with one
    /// column.
    /// </summary>
    [Theory]
    [InlineData(600, 0)]
    [InlineData(700, 1)]
    [InlineData(901, 2)]
    public void Wide_views_have_more_columns(float width, int profile)
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(10)), static grid =>
        {
            // The single column set by Show is removed so that the profiles decide.
            grid.SetColumnPreferences();
            grid.ColumnProfiles = [.. new[] { 0, 600, 900 }.Select(static (limit, index) =>
                new ColumnProfile(limit, [.. Enumerable.Repeat(new ColumnPreference(1), index + 1)]))];
        });
        grid.ViewRect.SetWidth(width);
        RunFrames(2);
        Assert.Equal(profile + 1, grid.NumCols);
    }

    /// <summary>
    /// Moving, refreshing, scrolling and resizing must neither throw nor change the visible range
    /// while there is no provider.
    /// </summary>
    [Fact]
    public void Without_its_provider_a_grid_stands_still()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(50)) { Count = 100 });
        grid.Provider = null;
        grid.MoveToIndex(50, 0);
        grid.RefreshVisibleObjects();
        grid.ScrollArea.VerticalNormalizedPosition = .5f;
        RunFrame();
        grid.ViewRect.SetWidth(400);
        RunFrames(2);
        Assert.Equal((0, 6), (grid.FirstVisibleObjIndex, grid.LastVisibleObjIndex));
    }

    [Fact]
    public void Scrolling_uses_the_same_few_objects()
    {
        var items = new Items(Template(50)) { Count = 10_000 };
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(items);
        // Six items of 50 fill the view. Index 6 starts right on its lower edge, and touching
        // counts as visible.
        Assert.Equal((0, 6), (grid.FirstVisibleObjIndex, grid.LastVisibleObjIndex));
        grid.MoveToIndex(5000, 0);
        RunFrame();
        Assert.Equal("5000", grid.GetVisibleObjectAtIndex(5000)!.Object.Name);
        int objects = grid.ScrollArea.Content!.Object.Children.Count;
        Assert.InRange(objects, 7, 9);
        // Only the fills of the 100 steps are to be counted. A step uncovers one row, so anything
        // above 100 would mean that items already shown were filled again.
        items.Filled.Clear();
        for (int step = 0; step < 100; step++)
        {
            grid.ScrollArea.Content.AnchoredPosition -= new Vector2(0, 50);
            RunFrame();
        }

        Assert.Equal(100, items.Filled.Count);
        Assert.Equal(objects, grid.ScrollArea.Content.Object.Children.Count);
    }

    [Fact]
    public void A_move_before_the_first_frame_happens_once()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(100)) { Count = 20 },
            static grid => grid.MoveToIndex(10, 0));
        // Item 9 ends where item 10 begins, on the view's upper edge, and still counts as visible.
        // Hence the + 1.
        Assert.Equal(10, grid.FirstVisibleObjIndex + 1);
        // If the early move were still pending, these frames would bring the grid back to item 10.
        grid.NormalisedScrollPosition = 0;
        RunFrames(2);
        Assert.Equal(0, grid.FirstVisibleObjIndex);
        // One item of 100 leaves nothing to scroll in a view of 300, so the position has to stay
        // 0.
        grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(100)), static grid => grid.MoveToIndex(0, 1));
        Assert.Equal(0, grid.NormalisedScrollPosition);
    }

    [Fact]
    public void Fewer_items_leave_nothing_behind()
    {
        var items = new Items(Template(50)) { Count = 5 };
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(items);
        items.Count = 0;
        grid.ResetAll(true);
        RunFrame();
        Assert.True(items.Hidden >= 5);
        // Hidden objects remain children of the content for reuse and are parked far to the left.
        Assert.All(grid.ScrollArea.Content!.Object.Children, static item => Assert.True(item.Position.X < -5000));
    }

    /// <summary>
    /// Snapping adds (300 - 100) / 2 = 100 at both ends, so that the first and last rows can reach
    /// the middle. At -260 the view's middle is at 260 + 150 = 410, which lies in row 3, from 400
    /// to 500. Its centre at 450 comes to the middle at a scroll position of 450 - 150 = 300.
    /// </summary>
    [Fact]
    public void After_a_drag_a_row_rests_in_the_middle()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(new Items(Template(100)) { Count = 9 },
            static grid => grid.SpringSnap = true);
        Assert.Equal(100, Place(grid, 0).Top);
        Assert.Equal(100 + 900 + 100, grid.ScrollArea.Content!.Height);
        grid.ScrollArea.Content.AnchoredPosition = new Vector2(0, -260);
        RunFrame();
        Assert.Equal(3, grid.FirstIndexOnVisibleMiddleRow);
        grid.OnEndDrag();
        RunFrame();
        Assert.Equal(-300, grid.ScrollArea.Content.AnchoredPosition.Y, .01f);
    }

    /// <summary>
    /// Four items of 100 with a spacing of 10 make a cycle of 440, and the content holds two
    /// cycles. Position -30 is wrapped to -30 + 440 = 410, where indices 3 to 6 are visible. They
    /// show items 3, 0, 1 and 2, the index modulo 4.
    /// </summary>
    [Fact]
    public void A_loop_repeats_its_items()
    {
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(
            new Items(Template(100)) { Count = 4 }, static grid => grid.CellSpacing = new Vector2(10), loops: true);
        var view = (LoopingScrollView)grid.ScrollArea;
        Assert.Equal((440f, 880f), (view.MaxScrollPosition, view.Content!.Height));
        Assert.Equal(10, Place(grid, 0).Top);
        view.SetScrollAbsolutePosition(-30);
        RunFrames(2);
        Assert.Equal(410, view.GetScrollAbsolutePosition(), .01f);
        Assert.Equal(["3", "0", "1", "2"], Enumerable.Range(3, 4).Select(index => grid.GetVisibleObjectAtIndex(index)!.Object.Name));
        view.SetWrappingRules(false, 400);
        // With a length of 400, the target 350 also lies at -50. From 10 that is the nearer one,
        // chosen for way 0 and way 1, while way -1 keeps 350.
        Assert.Equal([-50, -50, 350], new[] { 0, 1, -1 }.Select(way => view.GetBestUnwrappedPositionGeneric(350, way, 10)));

        // Items without a length would never fill the view.
        Assert.Equal(4, Show<ScrollGrid, IScrollGridProvider>(new Items(Template(0)) { Count = 2 }, loops: true).NumRows);
    }

    /// <summary>
    /// -1 means that there is no neighbour. SameRowOrColumn wraps within the line, so right of 2
    /// comes 0, while IncrementDecrement goes on to 3 but stops at the first and last item. Item 3
    /// covers two columns: it lies below both 0 and 1, and right of it comes 4.
    /// </summary>
    [Theory]
    [InlineData(2, Direction.Right, WrapAround.None, -1)]
    [InlineData(2, Direction.Right, WrapAround.SameRowOrColumn, 0)]
    [InlineData(2, Direction.Right, WrapAround.IncrementDecrement, 3)]
    [InlineData(3, Direction.Right, WrapAround.None, 4)]
    [InlineData(4, Direction.Right, WrapAround.IncrementDecrement, -1)]
    [InlineData(0, Direction.Left, WrapAround.IncrementDecrement, -1)]
    [InlineData(1, Direction.Down, WrapAround.None, 3)]
    [InlineData(4, Direction.Down, WrapAround.SameRowOrColumn, 2)]
    [InlineData(0, Direction.Up, WrapAround.SameRowOrColumn, 3)]
    public void Keys_go_from_item_to_item(int from, Direction way, WrapAround wrap, int expected)
    {
        // 0 1 2 / 3 3 4
        ScrollGrid grid = Show<ScrollGrid, IScrollGridProvider>(
            new Items(Template(50), Template(50), Template(50), Template(50, 2), Template(50)),
            static grid => grid.SetColumnPreferences(new ColumnPreference(1), new ColumnPreference(1), new ColumnPreference(1)));
        Assert.Equal(expected, grid.FindNextObjIndex(from, way, wrap));
    }
}
