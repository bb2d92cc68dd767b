/*
 * Checks grids whose items come in groups with a header. Groups supplies a number of items per
 * group and names the objects after their indices, while SetUp gives the groups padding and
 * spacing. Tests compare places or translate between group indices and the running item index.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class GroupedScrollGridTests : GridTest
{
    /// <summary>
    /// A group is 10 + 50 + 100 + 10 = 170 high, with its item 60 below its top. The second one
    /// starts at 170 + 20 = 190, its item at 250, and the content ends at 360. Groups come first
    /// among the children, so items are drawn over them.
    /// </summary>
    [Fact]
    public void Groups_lie_behind_their_items()
    {
        GroupedScrollGrid grid = Show<GroupedScrollGrid, IGroupedScrollGridProvider>(new Groups(this, 1, 1), SetUp);
        Assert.Equal(360, grid.ScrollArea.Content!.Height);
        Assert.Equal((60f, 250f), (Place(grid, 0).Top, Place(grid, 1).Top));
        SceneObject[] shown = [.. grid.ScrollArea.Content.Object.Children];
        Assert.Equal(["Group 1", "Group 0", "0 0", "1 0"], shown.Select(static item => item.Name));
        Assert.Equal((190f, 170f), (shown[0].Rect!.OffsetMin.Y, shown[0].Rect!.Height));
    }

    /// <summary>
    /// The empty group adds no indices, so group 2 starts at 3. Positions beyond the last item or
    /// group give -1.
    /// </summary>
    [Fact]
    public void Items_are_found_by_group()
    {
        GroupedScrollGrid grid = Show<GroupedScrollGrid, IGroupedScrollGridProvider>(new Groups(this, 3, 0, 2), grid =>
        {
            SetUp(grid);
            grid.MoveToGroupItemIndex(2, 1, 1);
        });
        Assert.Equal([3, -1, -1], new[] { (2, 0), (2, 2), (3, 0) }.Select(at => grid.GroupItemIndexToObjIndex(at.Item1, at.Item2)));
        Assert.Equal((2, 1), grid.ObjIndexToGroupItemIndex(4));
        Assert.Equal(4, grid.LastVisibleObjIndex);
        // Item -1 means the group as a whole. Its 10 + 50 + 300 + 10 = 370 exceed the view's 300,
        // so its middle is shown, 35 down.
        grid.MoveToGroupItemIndex(0, -1, 0);
        RunFrame();
        Assert.Equal((370f - 300) / 2, -grid.ScrollArea.Content!.AnchoredPosition.Y, .01f);
    }

    /// <summary>
    /// Snapping puts the first item, not its header, in the middle: (300 - 100) / 2 = 100 instead
    /// of the usual 60.
    /// </summary>
    [Fact]
    public void The_middle_row_is_never_a_header()
    {
        GroupedScrollGrid grid = Show<GroupedScrollGrid, IGroupedScrollGridProvider>(new Groups(this, 1, 1), grid =>
        {
            SetUp(grid);
            grid.SpringSnap = true;
        });
        Assert.Equal((100f, 0), (Place(grid, 0).Top, grid.FirstIndexOnVisibleMiddleRow));
        grid.NormalisedScrollPosition = 1;
        RunFrame();
        Assert.Equal(1, grid.LastIndexOnVisibleMiddleRow);
    }

    private static void SetUp(GroupedScrollGrid grid) => (grid.GroupPadding, grid.GroupSpacing) = (new Padding(0, 10, 0, 10), 20);

    private sealed class Groups(GroupedScrollGridTests test, params int[] counts) : IGroupedScrollGridProvider
    {
        private readonly ScrollGridObject m_item = test.Template(100);
        /// <summary>
        /// The template is only 10 high; the 170 of a shown group comes from header, items and
        /// padding.
        /// </summary>
        private readonly ScrollGridGroup m_group = test.Template(10).Object.Add<ScrollGridGroup>(static group => group.HeaderHeight = 50);

        public int ScrollGridGroupCount() => counts.Length;

        public int ScrollGridItemCount(int groupIndex) => counts[groupIndex];

        public ScrollGridGroup ScrollGridGroupTemplate(int groupIndex) => m_group;

        public ScrollGridObject ScrollGridObjectTemplate(int groupIndex, int itemIndex) => m_item;

        public void UpdateScrollGridGroup(ScrollGridGroup obj, int groupIndex) => obj.Object.Name = $"Group {groupIndex}";

        public void UpdateScrollGridObject(ScrollGridObject obj, int groupIndex, int itemIndex) =>
            obj.Object.Name = $"{groupIndex} {itemIndex}";
    }
}
