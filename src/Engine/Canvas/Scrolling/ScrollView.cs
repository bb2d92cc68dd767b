using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>What happens at the ends of a scrolled content.</summary>
public enum MovementType
{
    /// <summary>The content may leave the view.</summary>
    Unrestricted,

    /// <summary>The content can be pulled past an edge and springs back.</summary>
    Elastic,

    /// <summary>The content stays within the view.</summary>
    Clamped,
}

/// <summary>Moves a content behind a viewport by dragging, flicking or the wheel. Clipping is the viewport's own matter.</summary>
public partial class ScrollView : Touchable, IDragListener, IWheelListener
{
    // Design units, and units per second, below which a movement has come to rest.
    private const float Rest = 0.01f;
    private const float SlowestSpeed = 1;

    private Vector2 m_pointerStart;
    private Vector2 m_lastPosition;
    private Box m_lastContent;
    private Box m_lastView;

    /// <summary>Raised when the content has moved or one of the sizes has changed, with the normalised position.</summary>
    public event Action<Vector2>? ValueChanged;

    public CanvasRect? Content { get; set; }

    /// <summary>The rectangle that the content is seen through; the object's own one when not set.</summary>
    public CanvasRect? Viewport { get; set; }

    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    public MovementType Movement { get; set; } = MovementType.Elastic;

    /// <summary>Seconds that the spring back takes, roughly.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The content keeps moving after a flick.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The share of the speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Design units for a step of the wheel.</summary>
    public float ScrollSensitivity { get; set; } = 60;

    /// <summary>Of the content, in design units per second.</summary>
    public Vector2 Velocity { get; set; }

    public CanvasRect ViewRect => Viewport ?? Object.Rect!;

    protected bool IsDragging { get; private set; }

    /// <summary>Where the content was when the drag began.</summary>
    protected Vector2 ContentStartPosition { get; set; }

    public virtual void StopMovement() => Velocity = Vector2.Zero;

    public void OnPotentialDrag() => StopMovement();

    public virtual void OnBeginDrag()
    {
        if (Content is null)
        {
            return;
        }

        m_pointerStart = ViewRect.Object.ToLocal(Pointer.PressPosition);
        ContentStartPosition = Content.AnchoredPosition;
        IsDragging = true;
    }

    public virtual void OnDrag()
    {
        if (Content is null || !IsDragging)
        {
            return;
        }

        Vector2 position = ContentStartPosition + ViewRect.Object.ToLocal(Pointer.Position) - m_pointerStart;
        Vector2 offset = OffsetToEdges(position - Content.AnchoredPosition);
        position += offset;
        if (Movement == MovementType.Elastic)
        {
            position -= new Vector2(RubberDelta(offset.X, ViewRect.Width), RubberDelta(offset.Y, ViewRect.Height));
        }

        SetContentAnchoredPosition(position);
    }

    public virtual void OnEndDrag() => IsDragging = false;

    public virtual void OnScroll()
    {
        if (Content is null)
        {
            return;
        }

        Vector2 wheel = Pointer.Wheel;
        if (Vertical && !Horizontal)
        {
            wheel = new Vector2(0, MathF.Abs(wheel.X) > MathF.Abs(wheel.Y) ? -wheel.X : wheel.Y);
        }
        else if (Horizontal && !Vertical)
        {
            wheel = new Vector2(MathF.Abs(wheel.Y) > MathF.Abs(wheel.X) ? -wheel.Y : wheel.X, 0);
        }

        Vector2 move = wheel * ScrollSensitivity;
        SetContentAnchoredPosition(Content.AnchoredPosition + move + (Movement == MovementType.Clamped ? OffsetToEdges(move)
            : Vector2.Zero));
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        IsDragging = false;
        StopMovement();
    }

    protected internal override void OnLateFrame()
    {
        if (Content is null)
        {
            return;
        }

        if (IsDragging)
        {
            MeasureVelocity();
        }
        else
        {
            Coast();
        }

        if (NoteChange())
        {
            RaiseValueChanged();
        }
    }

    protected void RaiseValueChanged() => ValueChanged?.Invoke(NormalizedPosition);

    /// <summary>The one way in which drags, the wheel and momentum move the content.</summary>
    protected virtual void SetContentAnchoredPosition(Vector2 position)
    {
        Vector2 now = Content!.AnchoredPosition;
        Content.AnchoredPosition = new Vector2(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    /// <summary>How far the content follows a pull past its edge; it never gets a whole view away.</summary>
    protected virtual float RubberDelta(float overStretching, float viewSize) =>
        viewSize <= 0 ? 0 : (1 - 1 / (MathF.Abs(overStretching) * 0.55f / viewSize + 1)) * viewSize * (overStretching < 0 ? -1 : 1);

    /// <summary>Takes the present place as known, so that it raises no event. True when it was not.</summary>
    protected bool NoteChange()
    {
        Vector2 position = Content!.AnchoredPosition;
        (Box view, Box content) = FindBoxes();
        if (position == m_lastPosition && content == m_lastContent && view == m_lastView)
        {
            return false;
        }

        m_lastPosition = position;
        m_lastContent = content;
        m_lastView = view;
        return true;
    }

    private void MeasureVelocity()
    {
        float seconds = Time.UnscaledDelta;
        if (Inertia && seconds > 0)
        {
            Vector2 measured = (Content!.AnchoredPosition - m_lastPosition) / seconds;
            Velocity = Vector2.Lerp(Velocity, measured, MathF.Min(seconds * 10, 1));
        }
    }

    private void Coast()
    {
        Vector2 offset = OffsetToEdges(Vector2.Zero);
        if (offset == Vector2.Zero && Velocity == Vector2.Zero)
        {
            return;
        }

        float seconds = Time.UnscaledDelta;
        Vector2 before = Content!.AnchoredPosition;
        Vector2 position = before;
        Vector2 velocity = Velocity;
        for (int axis = 0; axis < 2; axis++)
        {
            if (Movement == MovementType.Elastic && offset[axis] != 0)
            {
                (position[axis], velocity[axis]) = SpringBack(position[axis], offset[axis], velocity[axis], seconds);
                continue;
            }

            velocity[axis] *= Inertia ? MathF.Pow(DecelerationRate, seconds) : 0;
            velocity[axis] = MathF.Abs(velocity[axis]) < SlowestSpeed ? 0 : velocity[axis];
            position[axis] += velocity[axis] * seconds;
        }

        Velocity = velocity;
        if (Movement == MovementType.Clamped)
        {
            position += OffsetToEdges(position - before);
        }

        SetContentAnchoredPosition(position);
    }

    /// <summary>One step of a critically damped spring towards the edge.</summary>
    private (float Position, float Velocity) SpringBack(float position, float offset, float velocity, float seconds)
    {
        if (MathF.Abs(offset) < Rest && MathF.Abs(velocity) < SlowestSpeed)
        {
            return (position + offset, 0);
        }

        float stiffness = 2 / MathF.Max(Elasticity, 0.0001f);
        float decay = MathF.Exp(-stiffness * seconds);
        float drift = (velocity - stiffness * offset) * seconds;
        return (position + offset + (drift - offset) * decay, (velocity - stiffness * drift) * decay);
    }
}
