using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// A list of any length in rows and columns. Only the items that are seen exist as objects; these are filled and placed anew as the
/// player scrolls. Lengths along the scroll axis are called Y, those across it X, whichever way the grid scrolls.
/// </summary>
public abstract partial class AScrollGrid<TGrid, TProvider> : AScrollGridBase, IScrollGridPoolHandler<ScrollGridObject>
    where TGrid : AScrollGrid<TGrid, TProvider>
    where TProvider : class
{
    private const float HIDDEN_OBJECT_POSITION = -10000;
    private const int INVALID_INDEX = -1;
    private const int NOT_SET = -2;

    /// <summary>Design units that the content has to move before the grid looks again.</summary>
    private const float LeastMove = 0.1f;

    [NotStored]
    private readonly Action m_layoutCompleted;
    [NotStored]
    private ScrollGridPool<ScrollGridObject>? m_scrollGridPool;
    [NotStored]
    private TProvider? m_provider;
    [NotStored]
    private DirtyState m_dirty;
    [NotStored]
    private bool m_pendingLayout = true;
    [NotStored]
    private bool m_isWaitingForLayout;

    protected AScrollGrid() => m_layoutCompleted = OnLayoutCompleted;

    /// <summary>Raised once, when the grid is first filled.</summary>
    public event Action<TGrid>? ScrollGridInitialised;

    [Flags]
    protected enum DirtyState
    {
        None = 0,
        ScrollOrDataChanged = 1,
        LayoutChanged = 2,
    }

    public bool IsHorizontal { get; set; }

    /// <summary>Room between columns (or, in a grid that scrolls sideways, rows) and between those across.</summary>
    public Vector2 CellSpacing { get; set; }

    public Padding Padding { get; set; }

    /// <summary>The view that moves the content. With a <see cref="LoopingScrollView"/> the items come round again without end.</summary>
    public ScrollView ScrollArea { get; set; } = null!;

    /// <summary>Draws the items in their order, which matters only where they overlap.</summary>
    public bool MaintainZOrder { get; set; }

    public bool ReverseZOrderOfRows { get; set; }

    public bool DespawnPooledObjectsOnDestroy { get; set; } = true;

    /// <summary>When false, the objects that the scene gives the grid are its items until it gets a provider.</summary>
    public bool DefaultObjectsOnlyPlaceholders { get; set; } = true;

    /// <summary>Fills the grid in the very frame in which its view gets another size.</summary>
    public bool RefreshOnLayoutChange { get; set; }

    [field: NotStored]
    public bool IsInitialised { get; private set; }

    /// <summary>Who owns the data. Call <see cref="ResetAll"/> when there are more or fewer of them.</summary>
    public TProvider? Provider
    {
        get => m_provider;
        set
        {
            if (m_provider != value)
            {
                m_provider = value;
                ResetAll(true);
            }
        }
    }

    public int FirstVisibleObjIndex => m_scrollGridPool?.FirstVisibleIdx ?? int.MaxValue;

    public int LastVisibleObjIndex => m_scrollGridPool?.LastVisibleIdx ?? int.MinValue;

    public override CanvasRect ViewRect => ScrollArea.ViewRect;

    protected Axis ScrollAxis => IsHorizontal ? Axis.Horizontal : Axis.Vertical;

    protected Axis CrossAxis => IsHorizontal ? Axis.Vertical : Axis.Horizontal;

    protected SceneObject Content => ScrollArea.Content!.Object;

    // In a generic class the runtime would make objects of both flags to compare them.
    protected bool IsLayoutChanged => (m_dirty & DirtyState.LayoutChanged) != 0;

    private LoopingScrollView? LoopingView => ScrollArea as LoopingScrollView;

    public void SetProvider(TProvider? provider) => Provider = provider;

    public bool IsProviderSet() => m_provider is not null;

    /// <summary>Lays everything out anew and fills every object again.</summary>
    public void ResetAll(bool resetScrollPosition)
    {
        if (m_pendingLayout || m_provider is null || (m_ownColumns is null && ColumnProfiles.Count == 0))
        {
            return;
        }

        m_scrollGridPool?.Reset();
        OnReset();
        ResetGrid(resetScrollPosition, DirtyState.ScrollOrDataChanged);
    }

    /// <summary>Fills the objects that are shown, for when only what they say has changed.</summary>
    public virtual void RefreshVisibleObjects()
    {
        if (m_provider is null)
        {
            return;
        }

        for (int index = FirstVisibleObjIndex; index <= LastVisibleObjIndex; index++)
        {
            if (GetVisibleObjectAtIndex(index) is { } shown)
            {
                FillItem(shown, m_objMetas[index]);
            }
        }
    }

    public ScrollGridObject? GetVisibleObjectAtIndex(int objIndex) => m_scrollGridPool?.GetVisibleObjectAtIndex(objIndex);

    /// <summary>The index of an object that is shown, or -1.</summary>
    public int IndexOf(SceneObject item)
    {
        for (int index = FirstVisibleObjIndex; index <= LastVisibleObjIndex; index++)
        {
            if (GetVisibleObjectAtIndex(index)?.Object == item)
            {
                return index;
            }
        }

        return INVALID_INDEX;
    }

    public override void OnDragListenerRectSizeChanged(ScrollGridTransformChangeListener listener) => AwaitLayout();

    ScrollGridObject IScrollGridPoolHandler<ScrollGridObject>.ObjectTemplate(int index) => TemplateOf(m_objMetas[index]);

    void IScrollGridPoolHandler<ScrollGridObject>.UpdateObject(ScrollGridObject obj, int index, bool isReused)
    {
        PositionObj(obj, index);
        FillItem(obj, m_objMetas[index]);
    }

    void IScrollGridPoolHandler<ScrollGridObject>.RepositionObject(ScrollGridObject obj, int index) => PositionObj(obj, index);

    void IScrollGridPoolHandler<ScrollGridObject>.HideObjects(List<ScrollGridObject> objects)
    {
        foreach (ScrollGridObject hidden in objects)
        {
            HideObject(hidden);
            NoteHidden(hidden);
        }
    }

    protected abstract TProvider MakeDefaultProvider();

    protected abstract ScrollGridObject TemplateOf(in ObjMeta meta);

    protected abstract void FillItem(ScrollGridObject obj, in ObjMeta meta);

    protected abstract void NoteHidden(ScrollGridObject obj);

    /// <summary>Parks whatever the grid shows apart from its items.</summary>
    protected virtual void OnReset() { }

    protected override void OnCreated()
    {
        if (!DefaultObjectsOnlyPlaceholders && m_provider is null)
        {
            m_provider = MakeDefaultProvider();
        }
    }

    protected override void OnStarted() => AwaitLayout();

    protected override void OnLateFrame()
    {
        if (IsInitialised && MathF.Abs(ContentPosition - m_prevScrollPos) > LeastMove)
        {
            MarkDirty();
        }

        if (m_dirty != DirtyState.None)
        {
            PopulateGrid();
            m_dirty = DirtyState.None;
        }

        if (m_beginSnapToMiddleRow)
        {
            SnapToMiddleRow();
        }
    }

    protected override void OnDestroyed()
    {
        if (DespawnPooledObjectsOnDestroy)
        {
            m_scrollGridPool?.DespawnAllObjects();
        }
    }

    protected void MarkDirty() => m_dirty |= DirtyState.ScrollOrDataChanged;

    protected void HideObject(Component obj) => obj.Object.Rect!.InsetFromEdge(
        IsHorizontal ? Edge.Top : Edge.Left, HIDDEN_OBJECT_POSITION, obj.Object.Rect.Size[(int)CrossAxis]);

    private void AwaitLayout()
    {
        if (!m_isWaitingForLayout)
        {
            m_isWaitingForLayout = true;
            Layout.WhenComplete(m_layoutCompleted);
        }
    }

    private void OnLayoutCompleted()
    {
        m_isWaitingForLayout = false;
        Vector2 size = IsDestroyed ? default : ViewRect.Size;
        if (IsDestroyed || (size[(int)ScrollAxis] == m_viewportHeight && size[(int)CrossAxis] == m_viewportWidth))
        {
            return;
        }

        if (m_pendingLayout)
        {
            ResetContentAnchors();
            m_pendingLayout = false;
        }

        if (m_scrollGridPool is null)
        {
            ResetAll(true);
        }
        else if (m_provider is not null)
        {
            ResetGrid(false, DirtyState.LayoutChanged);
        }

        if (RefreshOnLayoutChange && m_dirty != DirtyState.None)
        {
            PopulateGrid();
            m_dirty = DirtyState.None;
        }
    }

    private void ResetContentAnchors()
    {
        CanvasRect content = ScrollArea.Content!;
        content.Object.Scale = Vector2.One;
        content.AnchorMin = Vector2.Zero;
        content.AnchorMax = IsHorizontal ? Vector2.UnitY : Vector2.UnitX;
        content.Pivot = IsHorizontal ? new Vector2(0, 0.5f) : new Vector2(0.5f, 0);
        content.SizeDelta = content.AnchoredPosition = Vector2.Zero;
    }

    private void ResetGrid(bool resetScrollPosition, DirtyState targetDirtyState)
    {
        m_middleRow = default;
        float lengthBefore = m_viewportHeight;
        m_viewportHeight = ViewRect.Size[(int)ScrollAxis];
        m_viewportWidth = ViewRect.Size[(int)CrossAxis];
        bool hasOtherColumns = UpdateColumns();
        if (targetDirtyState == DirtyState.ScrollOrDataChanged || hasOtherColumns
            || (LoopingView is not null && lengthBefore != m_viewportHeight))
        {
            ScrollArea.Content!.SetLength(ScrollAxis, CreateGrid());
        }

        m_scrollContentHeight = ScrollArea.Content!.Size[(int)ScrollAxis] - m_viewportHeight;
        if (resetScrollPosition)
        {
            ResetScrollPosition();
        }

        m_dirty |= targetDirtyState;
    }

    private void PopulateGrid()
    {
        // Without a provider nobody could fill what comes into view.
        if (m_rows.Count > 0 && m_provider is not null)
        {
            RefreshScrollPosition();
            (int firstRow, int lastRow) = FindVisibleRows();
            ShowGroups(firstRow, lastRow);
            ShowItems(firstRow, lastRow);
            m_middleRow = default;
        }

        if (!IsInitialised)
        {
            IsInitialised = true;
            ScrollGridInitialised?.Invoke((TGrid)this);
        }
    }

    private void ShowItems(int firstRow, int lastRow)
    {
        // Headers, footers and groups without items have rows as well.
        while (firstRow < lastRow && FirstObjectIn(firstRow) < 0)
        {
            firstRow++;
        }

        while (lastRow > firstRow && FirstObjectIn(lastRow) < 0)
        {
            lastRow--;
        }

        int first = FirstObjectIn(firstRow);
        m_scrollGridPool!.UpdateVisibleObjects(
            first < 0 ? int.MaxValue : first, first < 0 ? int.MinValue : LastObjectIn(lastRow), IsLayoutChanged);
        if (MaintainZOrder || DrawsItemsLast)
        {
            UpdateZOrderOfVisibleObjects();
        }
    }

    private void UpdateZOrderOfVisibleObjects()
    {
        int first = FirstVisibleObjIndex;
        int last = LastVisibleObjIndex;
        for (int step = 0; step <= last - first; step++)
        {
            // Each comes last in turn, so the whole order stands when all had theirs.
            SceneObject? item = GetVisibleObjectAtIndex(ReverseZOrderOfRows ? last - step : first + step)?.Object;
            item?.SiblingIndex = int.MaxValue;
        }
    }
}
