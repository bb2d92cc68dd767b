using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>A side of the parent to measure from.</summary>
public enum Edge
{
    Left,
    Top,
    Right,
    Bottom,
}

public sealed partial class CanvasRect
{
    /// <summary>From the minimum anchor to the top left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - m_sizeDelta * m_pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the maximum anchor to the bottom right corner; negative values keep a margin.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + m_sizeDelta * (Vector2.One - m_pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Puts the rectangle at a place measured from the parent's top left corner.</summary>
    public CanvasRect Place(float x, float y, float width, float height)
    {
        SetAnchors(Vector2.Zero, Vector2.Zero);
        SetOffsets(new Vector2(x, y), new Vector2(x + width, y + height));
        return this;
    }

    /// <summary>Puts the rectangle's middle at, or a little beside, the parent's middle.</summary>
    public CanvasRect Centre(float width, float height, float x = 0, float y = 0)
    {
        SetAnchors(new Vector2(0.5f), new Vector2(0.5f));
        SetOffsets(new Vector2(x - width / 2, y - height / 2), new Vector2(x + width / 2, y + height / 2));
        return this;
    }

    /// <summary>Fills the parent but for a margin.</summary>
    public CanvasRect Stretch(float margin = 0) => Stretch(margin, margin, margin, margin);

    public CanvasRect Stretch(float left, float top, float right, float bottom)
    {
        SetAnchors(Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(left, top), new Vector2(-right, -bottom));
        return this;
    }

    /// <summary>Ties the rectangle to one edge of its parent; along the other axis nothing changes.</summary>
    public CanvasRect InsetFromEdge(Edge edge, float inset, float size)
    {
        int axis = edge is Edge.Left or Edge.Right ? 0 : 1;
        bool atEnd = edge is Edge.Right or Edge.Bottom;
        m_anchorMin[axis] = m_anchorMax[axis] = atEnd ? 1 : 0;
        m_sizeDelta[axis] = size;
        Refresh();

        Vector2 position = Object.Position;
        position[axis] = m_anchorPoint[axis] + (atEnd ? -inset - size : inset) + size * m_pivot[axis];
        Object.Position = position;
        return this;
    }

    /// <summary>Moves the pivot within the rectangle, which stays where it is. Sizes set later grow and shrink from there.</summary>
    public CanvasRect PivotAt(float x, float y)
    {
        Vector2 min = OffsetMin;
        Vector2 max = OffsetMax;
        m_pivot = new Vector2(x, y);
        SetOffsets(min, max);
        return this;
    }

    /// <summary>Gives the rectangle a size, whatever its anchors are. Its pivot stays where it is.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ParentBox.Size * (m_anchorMax - m_anchorMin);

    public void SetWidth(float width) => SetLength(Axis.Horizontal, width);

    public void SetHeight(float height) => SetLength(Axis.Vertical, height);

    public void SetLength(Axis axis, float length)
    {
        Vector2 sizeDelta = m_sizeDelta;
        sizeDelta[(int)axis] = length - ParentBox.Size[(int)axis] * (m_anchorMax - m_anchorMin)[(int)axis];
        SizeDelta = sizeDelta;
    }

    /// <summary>True when a point in window pixels lies within the rectangle, turned or not.</summary>
    public bool Contains(Vector2 world) => m_box.Contains(Object.ToLocal(world));

    /// <summary>The upright box around the rectangle in the coordinates of another object.</summary>
    public Box BoxIn(SceneObject other) =>
        Matrix3x2.Invert(other.World, out Matrix3x2 inverse) ? m_box.Transformed(Object.World * inverse) : default;

    // Both anchors move without a refresh, since the offsets that follow decide the size.
    private void SetAnchors(Vector2 min, Vector2 max)
    {
        m_anchorMin = min;
        m_anchorMax = max;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        m_sizeDelta = max - min;
        Refresh();
        AnchoredPosition = Vector2.Lerp(min, max, m_pivot);
    }
}
