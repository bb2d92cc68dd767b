using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Shows which part of a content is in view, and lets the player drag it along.</summary>
public sealed class Scrollbar : Selectable, IDragListener
{
    private float m_value = 1;
    private float m_handleSize = 1;

    [NotStored]
    private float m_grip;

    public event Action<float>? ValueChanged;

    public Axis Direction { get; set; } = Axis.Vertical;

    /// <summary>The moving part. The bar sets its anchors; margins are kept.</summary>
    public CanvasRect? Handle { get; set; }

    /// <summary>From 0 at the left or bottom end to 1 at the right or top.</summary>
    public float Value
    {
        get => m_value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (m_value != value)
            {
                m_value = value;
                PlaceHandle();
                ValueChanged?.Invoke(value);
            }
        }
    }

    /// <summary>The length of the handle as a share of the bar.</summary>
    public float HandleSize
    {
        get => m_handleSize;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (m_handleSize != value)
            {
                m_handleSize = value;
                PlaceHandle();
            }
        }
    }

    private float HandleStart => (Direction == Axis.Horizontal ? m_value : 1 - m_value) * (1 - m_handleSize);

    public override void OnPointerDown()
    {
        base.OnPointerDown();
        float grip = FindPointer() - HandleStart;
        m_grip = grip >= 0 && grip <= m_handleSize ? grip : m_handleSize / 2;
        Follow();
    }

    public void OnBeginDrag() { }

    public void OnDrag() => Follow();

    public void OnEndDrag() { }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        PlaceHandle();
    }

    private void Follow()
    {
        if (m_handleSize >= 1 || !IsInteractable())
        {
            return;
        }

        float share = (FindPointer() - m_grip) / (1 - m_handleSize);
        Value = Direction == Axis.Horizontal ? share : 1 - share;
    }

    private float FindPointer()
    {
        Box bar = Object.Rect!.Box;
        Vector2 point = Object.ToLocal(Pointer.Position);
        return Direction == Axis.Horizontal ? (point.X - bar.Left) / bar.Width : (point.Y - bar.Top) / bar.Height;
    }

    private void PlaceHandle()
    {
        if (Handle is null)
        {
            return;
        }

        Vector2 min = Handle.AnchorMin;
        Vector2 max = Handle.AnchorMax;
        min[(int)Direction] = HandleStart;
        max[(int)Direction] = HandleStart + m_handleSize;
        Handle.AnchorMin = min;
        Handle.AnchorMax = max;
    }
}
