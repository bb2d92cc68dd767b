/*
 * Lays out and shows items in groups, with one pooled object stretched behind each group. On a
 * layout, the base calls AddAllItems, which adds for each group a header row, the item rows and a
 * footer row, and notes the group's extent in m_groupMeta. Every row carries an index into that
 * list, so ShowGroups can turn the rows in view into a range of groups for the group pool. The
 * pool then calls back through IScrollGridPoolHandler to place, fill and hide the group objects,
 * while the base does the same for items with a pool of its own. Sizes, counts and contents come
 * from the provider.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// A scroll grid over items in groups. Behind each group lies an object of its own, with room for a header and a footer. The game itself
/// doesn't use it.
/// </summary>
public sealed class GroupedScrollGrid : AScrollGrid<GroupedScrollGrid, IGroupedScrollGridProvider>, IScrollGridPoolHandler<ScrollGridGroup>
{
    /// <summary>
    /// One entry for each group laid out, in the order of the rows. The first entries match the
    /// provider's group indices; in a looping grid of 3 groups, entry 4 is group 1 again, so the
    /// provider must be asked with GroupIdx and not with the position in this list.
    /// </summary>
    [NotStored]
    private readonly List<GroupMeta> m_groupMeta = [];
    [NotStored]
    private ScrollGridPool<ScrollGridGroup>? m_scrollGridGroupsPool;

    /// <summary>What the scene gives for grids without a provider.</summary>
    public IReadOnlyList<StaticGroup> StaticGroups { get; set; } = [];

    public float GroupSpacing { get; set; }

    /// <summary>Room within each group, around its items.</summary>
    public Padding GroupPadding { get; set; }

    protected override (float Start, float End) CrossPadding
    {
        get
        {
            (float start, float end) = base.CrossPadding;
            return IsHorizontal ? (start + GroupPadding.Top, end + GroupPadding.Bottom)
                : (start + GroupPadding.Left, end + GroupPadding.Right);
        }
    }

    /// <summary>
    /// With a spacing of 20 and groups 500 long in all, the first pass runs from 20 to 520. LoopGap
    /// lets the next one start at 540, which is 520 further on, the very length that CreateGrid
    /// gives to SetWrappingRules.
    /// </summary>
    protected override float LoopStart => GroupSpacing;

    protected override float LoopGap => GroupSpacing;

    /// <summary>
    /// MakeRoomForMiddle takes this off so that the last row of items, not the footer, can reach
    /// the middle. It asks only after finding such a row, so there is a last group by then.
    /// </summary>
    protected override float LastFooterLength => PaddingEnd + Provider!.ScrollGridGroupTemplate(m_groupMeta[^1].GroupIdx).FooterHeight;

    protected override bool DrawsItemsLast => true;

    private float PaddingStart => IsHorizontal ? GroupPadding.Left : GroupPadding.Top;

    private float PaddingEnd => IsHorizontal ? GroupPadding.Right : GroupPadding.Bottom;

    /// <summary>The index of an item among all; -1 when there is no such item.</summary>
    public int GroupItemIndexToObjIndex(int groupIndex, int itemIndex)
    {
        // The group index is checked before the provider is asked for that group's item count.
        if (groupIndex < 0 || itemIndex < 0 || groupIndex >= Provider!.ScrollGridGroupCount()
            || itemIndex >= Provider.ScrollGridItemCount(groupIndex))
        {
            return -1;
        }

        // Items are laid out group after group, so the counts of the earlier groups are added.
        // With groups of 3, 2 and 4 items, item 1 of group 2 is 1 + 3 + 2 = 6. In a looping grid
        // this is the item's first occurrence.
        for (int before = 0; before < groupIndex; before++)
        {
            itemIndex += Provider.ScrollGridItemCount(before);
        }

        return itemIndex;
    }

    /// <summary>
    /// Reads the last layout and not the provider, so it also answers for repeated items of a
    /// looping grid.
    /// </summary>
    public (int GroupIndex, int ItemIndex) ObjIndexToGroupItemIndex(int objIndex) =>
        (ObjMetas[objIndex].GroupIdx, ObjMetas[objIndex].ItemIndex);

    /// <summary>Scrolls to an item, or with a negative item index brings the whole group to the middle.</summary>
    public void MoveToGroupItemIndex(int groupIndex, int itemIndex, float alignment) => MoveTo(() =>
        itemIndex < 0 ? GetScrollPositionForGroupIndex(groupIndex, 0.5f)
        : GroupItemIndexToObjIndex(groupIndex, itemIndex) is >= 0 and var index ? GetScrollPositionForIndex(index, alignment)
        : NormalisedScrollPosition);

    public float GetScrollPositionForGroupIndex(int groupIndex, float alignment) =>
        ToNormalised(GetAbsolutePositionForGroupIndex(groupIndex, alignment));

    public float GetAbsolutePositionForGroupIndex(int groupIndex, float alignment)
    {
        GroupMeta group = m_groupMeta[groupIndex];
        return AlignInView(group.StartY, group.EndY - group.StartY, GroupSpacing, alignment);
    }

    public override void RefreshVisibleObjects()
    {
        // Without a pool the upper bound is null, the comparison is false and the loop doesn't
        // run.
        for (int index = m_scrollGridGroupsPool?.FirstVisibleIdx ?? 0; index <= m_scrollGridGroupsPool?.LastVisibleIdx; index++)
        {
            Provider!.UpdateScrollGridGroup(m_scrollGridGroupsPool.GetVisibleObjectAtIndex(index)!, m_groupMeta[index].GroupIdx);
        }

        base.RefreshVisibleObjects();
    }

    ScrollGridGroup IScrollGridPoolHandler<ScrollGridGroup>.ObjectTemplate(int index) =>
        Provider!.ScrollGridGroupTemplate(m_groupMeta[index].GroupIdx);

    void IScrollGridPoolHandler<ScrollGridGroup>.UpdateObject(ScrollGridGroup obj, int index, bool isReused)
    {
        PositionGroup(obj, index);
        Provider!.UpdateScrollGridGroup(obj, m_groupMeta[index].GroupIdx);
        // Goes behind its siblings. ShowItems runs after ShowGroups and moves the visible items to
        // the end, as DrawsItemsLast asks.
        if (!isReused)
        {
            obj.Object.SiblingIndex = 0;
        }
    }

    void IScrollGridPoolHandler<ScrollGridGroup>.RepositionObject(ScrollGridGroup obj, int index) => PositionGroup(obj, index);

    void IScrollGridPoolHandler<ScrollGridGroup>.HideObjects(List<ScrollGridGroup> objects)
    {
        foreach (ScrollGridGroup group in objects)
        {
            HideObject(group);
            Provider?.ScrollGridGroupHidden(group);
        }
    }

    protected override IGroupedScrollGridProvider MakeDefaultProvider() => new GroupedDefaultProvider(this);

    protected override ScrollGridObject TemplateOf(in ObjMeta meta) => Provider!.ScrollGridObjectTemplate(meta.GroupIdx, meta.ItemIndex);

    protected override void FillItem(ScrollGridObject obj, in ObjMeta meta) =>
        Provider!.UpdateScrollGridObject(obj, meta.GroupIdx, meta.ItemIndex);

    protected override void NoteHidden(ScrollGridObject obj) => Provider?.ScrollGridObjectHidden(obj);

    protected override void OnReset() => m_scrollGridGroupsPool?.Reset();

    protected override float AddAllItems(float position, float stopAfter)
    {
        // CreateGrid clears the rows before the first pass, so old groups go then. Repeat calls
        // again with rows present, and its groups must be appended.
        if (Rows.Count == 0)
        {
            m_groupMeta.Clear();
        }

        int count = Provider!.ScrollGridGroupCount();
        bool goesOn = true;
        for (int group = 0; group < count && goesOn; group++)
        {
            position += group > 0 ? GroupSpacing : 0;
            goesOn = AddGroup(group, ref position, stopAfter);
        }

        return position;
    }

    /// <summary>
    /// Groups keep their own copies of positions, so they must move by the same shift as the rows
    /// or they would no longer lie behind their items.
    /// </summary>
    protected override void MoveRows(float shift)
    {
        base.MoveRows(shift);
        for (int index = 0; index < m_groupMeta.Count; index++)
        {
            GroupMeta group = m_groupMeta[index];
            m_groupMeta[index] = group with { StartY = group.StartY + shift, EndY = group.EndY + shift };
        }
    }

    protected override void OnRowsAdded()
    {
        if (m_scrollGridGroupsPool is null)
        {
            m_scrollGridGroupsPool = new ScrollGridPool<ScrollGridGroup>(m_groupMeta.Count, Content, this);
        }
        else
        {
            m_scrollGridGroupsPool.ResizeVisibleArray(m_groupMeta.Count);
        }
    }

    /// <summary>
    /// Header and footer rows count too, so a group is shown even when none of its items is in
    /// view.
    /// </summary>
    protected override void ShowGroups(int firstRow, int lastRow) => m_scrollGridGroupsPool!.UpdateVisibleObjects(
        Rows[firstRow].GroupMetaIdx, Rows[lastRow].GroupMetaIdx, IsLayoutChanged);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (DespawnPooledObjectsOnDestroy)
        {
            m_scrollGridGroupsPool?.DespawnAllObjects();
        }
    }

    /// <summary>
    /// With a start of 100, a header of 30, padding of 10 and 5, one item row of 50 and a footer of
    /// 20, the rows are 100–130, 140–190 and 190–215, and the group spans 100–215. False means that
    /// the limit was reached, which ends the pass.
    /// </summary>
    private bool AddGroup(int group, ref float position, float stopAfter)
    {
        float start = position;
        ScrollGridGroup template = Provider!.ScrollGridGroupTemplate(group);
        AddBareRow(template.HeaderHeight, ref position);
        position += PaddingStart;
        // Rows.Count is read after the header was added, so it names the first item row, which
        // gets no row spacing before it. Even a group without items gets one row here, of no
        // height.
        bool isWhole = AddGridRows(group, m_groupMeta.Count, Provider.ScrollGridItemCount(group), Rows.Count, ref position, stopAfter);
        if (isWhole)
        {
            AddBareRow(PaddingEnd + template.FooterHeight, ref position);
        }

        // Added last, because the rows above used m_groupMeta.Count as this group's index. The end
        // comes from the last row, as a pass that stopped early has added rows beyond the
        // position.
        m_groupMeta.Add(new GroupMeta(start, Rows[^1].EndY, group));
        return isWhole;
    }

    /// <summary>
    /// The flag keeps these rows from being taken for items when the grid makes room for the
    /// middle. A length of zero adds no row.
    /// </summary>
    private void AddBareRow(float length, ref float position)
    {
        if (length > 0)
        {
            AddRow(new RowInfo(position, position + length, m_groupMeta.Count, true));
            position += length;
        }
    }

    /// <summary>
    /// Uses the base's padding, as the override also holds GroupPadding, which belongs inside the
    /// group. In a view 400 wide with 10 at each side and a group padding of 8, the group spans
    /// 10–390 and its items have 18–382.
    /// </summary>
    private void PositionGroup(ScrollGridGroup group, int index)
    {
        (float start, float end) = base.CrossPadding;
        CanvasRect rect = group.Object.Rect!;
        rect.InsetFromEdge(IsHorizontal ? Edge.Top : Edge.Left, start, ViewportWidth - start - end);
        rect.InsetFromEdge(IsHorizontal ? Edge.Left : Edge.Top, m_groupMeta[index].StartY,
            m_groupMeta[index].EndY - m_groupMeta[index].StartY);
    }

    /// <summary>A group with the templates of its items.</summary>
    public readonly record struct StaticGroup(ScrollGridGroup Group, IReadOnlyList<ScrollGridObject> Objects);

    /// <summary>A group's extent along the scroll axis. Where the grid comes round, a group is there several times.</summary>
    private readonly record struct GroupMeta(float StartY, float EndY, int GroupIdx);

    /// <summary>
    /// Reads StaticGroups at each call, but a changed list alters the rows only with the next
    /// layout.
    /// </summary>
    private sealed class GroupedDefaultProvider(GroupedScrollGrid grid) : IGroupedScrollGridProvider
    {
        public int ScrollGridGroupCount() => grid.StaticGroups.Count;

        public int ScrollGridItemCount(int groupIndex) => grid.StaticGroups[groupIndex].Objects.Count;

        public ScrollGridGroup ScrollGridGroupTemplate(int groupIndex) => grid.StaticGroups[groupIndex].Group;

        public ScrollGridObject ScrollGridObjectTemplate(int groupIndex, int itemIndex) => grid.StaticGroups[groupIndex].Objects[itemIndex];

        public void UpdateScrollGridGroup(ScrollGridGroup obj, int groupIndex) { }

        public void UpdateScrollGridObject(ScrollGridObject obj, int groupIndex, int itemIndex) { }
    }
}

/// <summary>What lies behind the items of a group.</summary>
public sealed class ScrollGridGroup : Poolable
{
    /// <summary>Room before the items, along the scroll axis.</summary>
    public float HeaderHeight { get; set; }

    /// <summary>
    /// Shares one row with the end of GroupPadding, so that row exists if either gives it length.
    /// </summary>
    public float FooterHeight { get; set; }
}

/// <summary>Owns the data that a <see cref="GroupedScrollGrid"/> shows.</summary>
public interface IGroupedScrollGridProvider
{
    int ScrollGridGroupCount();

    int ScrollGridItemCount(int groupIndex);

    ScrollGridGroup ScrollGridGroupTemplate(int groupIndex);

    /// <summary>
    /// Asked for every item during a layout, for its size and spans, and not only for those in
    /// view.
    /// </summary>
    ScrollGridObject ScrollGridObjectTemplate(int groupIndex, int itemIndex);

    void UpdateScrollGridGroup(ScrollGridGroup obj, int groupIndex);

    void UpdateScrollGridObject(ScrollGridObject obj, int groupIndex, int itemIndex);

    /// <summary>
    /// The empty body lets a provider leave this out, as GroupedDefaultProvider does.
    /// </summary>
    void ScrollGridGroupHidden(ScrollGridGroup group) { }

    void ScrollGridObjectHidden(ScrollGridObject obj) { }
}
