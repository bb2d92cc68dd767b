using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Gives an object a rectangle within its parent's rectangle. Anchors are fractions of the parent (0, 0 is its top left corner);
/// the object's own origin is the rectangle's pivot, so it turns and grows around that point.
/// </summary>
public sealed partial class CanvasRect : Component
{
    private Vector2 m_anchorMin = new(0.5f);
    private Vector2 m_anchorMax = new(0.5f);
    private Vector2 m_pivot = new(0.5f);
    private Vector2 m_sizeDelta;
    private Vector2 m_anchorPoint;
    private Box m_box;

    public Vector2 AnchorMin
    {
        get => m_anchorMin;
        set => Set(ref m_anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => m_anchorMax;
        set => Set(ref m_anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => m_pivot;
        set => Set(ref m_pivot, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => m_sizeDelta;
        set => Set(ref m_sizeDelta, value);
    }

    /// <summary>From the anchors' middle (weighted by the pivot) to the pivot. It follows when the object's position is set.</summary>
    public Vector2 AnchoredPosition
    {
        get => Object.Position - m_anchorPoint;
        set => Object.Position = m_anchorPoint + value;
    }

    /// <summary>The rectangle in the object's own coordinates.</summary>
    public Box Box => m_box;

    public Vector2 Size => m_box.Size;

    public float Width => m_box.Width;

    public float Height => m_box.Height;

    /// <summary>The upright box around the rectangle, in window pixels.</summary>
    public Box WorldBox => m_box.Transformed(Object.World);

    [field: NotStored]
    internal bool IsLayoutMarked { get; set; }

    [field: NotStored]
    internal bool IsArranging { get; set; }

    private Box ParentBox => Object.Parent?.Rect?.m_box ?? default;

    /// <summary>Fits the rectangle to its parent and values. Everything that shapes it ends here.</summary>
    internal void Refresh()
    {
        Box parent = ParentBox;
        Vector2 anchorPoint = new Vector2(parent.Left, parent.Top) + parent.Size * Vector2.Lerp(m_anchorMin, m_anchorMax, m_pivot);
        if (anchorPoint != m_anchorPoint)
        {
            Vector2 anchoredPosition = AnchoredPosition;
            m_anchorPoint = anchorPoint;
            AnchoredPosition = anchoredPosition;
        }

        Vector2 size = parent.Size * (m_anchorMax - m_anchorMin) + m_sizeDelta;
        var box = Box.Of(-m_pivot * size, size);
        if (box == m_box)
        {
            return;
        }

        m_box = box;
        IReadOnlyList<SceneObject> children = Object.Children;
        for (int index = 0; index < children.Count; index++)
        {
            children[index].Rect?.Refresh();
        }

        TellListeners();
        Layout.NoteResized(this);
    }

    private void TellListeners()
    {
        IReadOnlyList<Component> components = Object.Components;
        for (int index = 0; index < components.Count; index++)
        {
            if (components[index] is not IRectListener listener || !components[index].IsActiveAndEnabled)
            {
                continue;
            }

            try
            {
                listener.OnRectChanged();
            }
            catch (Exception exception)
            {
                Faults.Report(exception, components[index]);
            }
        }
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
        {
            return;
        }

        field = value;
        Refresh();
    }
}

/// <summary>A component that is told, while it runs, when the rectangle of its object has got another size or pivot.</summary>
public interface IRectListener
{
    void OnRectChanged();
}
