using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Tells a grid when the player takes hold of its scroll view and lets go. It sits beside that view.</summary>
public sealed class ScrollGridDragListener : Component, IDragListener
{
    private AScrollGridBase? m_scrollGrid;

    public void SetScrollGrid(AScrollGridBase scrollGrid) => m_scrollGrid = scrollGrid;

    public void OnBeginDrag() => m_scrollGrid?.OnBeginDrag();

    public void OnEndDrag() => m_scrollGrid?.OnEndDrag();
}

/// <summary>Tells a grid when the rectangle that it sits on, as a rule the viewport, has another size.</summary>
public sealed class ScrollGridTransformChangeListener : Component, IRectListener
{
    private AScrollGridBase? m_scrollGrid;

    public void SetScrollGrid(AScrollGridBase scrollGrid) => m_scrollGrid = scrollGrid;

    public void OnRectChanged() => m_scrollGrid?.OnDragListenerRectSizeChanged(this);
}
