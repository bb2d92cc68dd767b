/*
 * Converts between where the content lies behind the view and a share from 0 to 1 per axis, and
 * measures how far it has left the edges. Both directions rest on FindBoxes, which puts view and
 * content into one coordinate system. Setters go through MoveTo, which shifts the object directly
 * and raises no event itself; OnLateFrame notices the new place later.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine;

public partial class ScrollView
{
    /// <summary>From 0 at the left to 1 at the right end, and from 0 at the bottom to 1 at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            HorizontalNormalizedPosition = value.X;
            VerticalNormalizedPosition = value.Y;
        }
    }

    public float HorizontalNormalizedPosition
    {
        get
        {
            (Box view, Box content) = FindBoxes();
            float hidden = content.Width - view.Width;
            // With nothing hidden there is no range to divide by, so the answer is just one end or
            // the other.
            return hidden <= 0 ? (view.Left > content.Left ? 1 : 0) : (view.Left - content.Left) / hidden;
        }
        set => MoveTo(0, value);
    }

    public float VerticalNormalizedPosition
    {
        get
        {
            (Box view, Box content) = FindBoxes();
            float hidden = content.Height - view.Height;
            return hidden <= 0 ? (view.Bottom < content.Bottom ? 1 : 0) : (content.Bottom - view.Bottom) / hidden;
        }
        // MoveTo counts from the top, this property from the bottom.
        set => MoveTo(1, 1 - value);
    }

    /// <summary>What brings the content, once moved, back to the edges of the view.</summary>
    protected Vector2 OffsetToEdges(Vector2 move)
    {
        if (Movement == MovementType.Unrestricted)
        {
            return Vector2.Zero;
        }

        (Box view, Box content) = FindBoxes();
        content = content.Moved(move);
        return new Vector2(
            Horizontal ? Offset(content.Left, content.Right, view.Left, view.Right) : 0,
            Vertical ? Offset(content.Top, content.Bottom, view.Top, view.Bottom) : 0);

        // FindBoxes makes the content at least as large as the view, so a gap can open at one end
        // only. Content from 30 to 530 in a view from 0 to 200 gives -30.
        static float Offset(float contentStart, float contentEnd, float viewStart, float viewEnd) =>
            contentStart > viewStart ? viewStart - contentStart
            : contentEnd < viewEnd ? viewEnd - contentEnd
            : 0;
    }

    /// <summary>View and content in the view's coordinates. A content that is smaller counts as one that fills the view.</summary>
    protected (Box View, Box Content) FindBoxes()
    {
        Box view = ViewRect.Box;
        if (Content is null)
        {
            return (view, default);
        }

        Box content = Content.BoxIn(ViewRect.Object);
        var missing = Vector2.Max(view.Size - content.Size, Vector2.Zero);
        // The pivot shares out the missing room: 120 units in a view of 200 with pivot 0.5 gain 40
        // on either side.
        Vector2 before = missing * Content.Pivot;
        Vector2 after = missing - before;
        return (view, new Box(content.Left - before.X, content.Top - before.Y, content.Right + after.X, content.Bottom + after.Y));
    }

    private void MoveTo(int axis, float share)
    {
        if (Content is null)
        {
            return;
        }

        Layout.Update();
        (Box view, Box content) = FindBoxes();
        Vector2 start = new(view.Left - content.Left, view.Top - content.Top);
        // Scrolled distance now, less the one wanted: 90 - 0.5 * (500 - 200) moves the content by
        // -60.
        float move = start[axis] - share * (content.Size - view.Size)[axis];
        if (MathF.Abs(move) <= Rest)
        {
            return;
        }

        Vector2 position = Content.Object.Position;
        position[axis] += move;
        Content.Object.Position = position;
        Vector2 velocity = Velocity;
        // Otherwise Coast would carry the content on from its new place; the other axis keeps its
        // speed.
        velocity[axis] = 0;
        Velocity = velocity;
    }
}
