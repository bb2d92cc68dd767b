/*
 * Lines children up along one direction and fits each into the rectangle's breadth on the other
 * axis. Measure adds lengths up along the direction and takes the largest across it; Arrange then
 * turns the same sizes into slots. Both get a child's size from SizeOf, so what is asked for and
 * what is handed out agree. PlaceInSlot finally decides whether the child fills its slot or only
 * sits in it.
 */
namespace BrakmorTolvin.Engine;

/// <summary>
/// Puts the children one after another. They keep their own sizes, or are sized by what they ask for when the group controls them.
/// </summary>
public abstract class LinearLayout(Axis direction) : LayoutGroup
{
    public float Spacing { get; set => Change(ref field, value); }

    public bool ControlsWidth { get; set => Change(ref field, value); }

    public bool ControlsHeight { get; set => Change(ref field, value); }

    /// <summary>Shares the room that is left among all children, also those that don't ask for it.</summary>
    public bool ExpandsWidth { get; set => Change(ref field, value); }

    public bool ExpandsHeight { get; set => Change(ref field, value); }

    protected override LayoutSize Measure(Axis axis)
    {
        float min = 0;
        float preferred = 0;
        float flexible = 0;
        foreach (CanvasRect child in Children)
        {
            LayoutSize size = SizeOf(child, axis);
            if (axis == direction)
            {
                min += size.Min;
                preferred += size.Preferred;
                flexible += size.Flexible;
            }
            else
            {
                min = MathF.Max(min, size.Min);
                preferred = MathF.Max(preferred, size.Preferred);
                flexible = MathF.Max(flexible, size.Flexible);
            }
        }

        // Padding and gaps can't shrink, so they go into minimum and preferred alike and cancel
        // out in the difference that ArrangeAlong divides by.
        float around = Padding.Sum(axis) + (axis == direction ? SpacingSum : 0);
        return new LayoutSize(min + around, preferred + around, flexible);
    }

    protected override void Arrange(Axis axis)
    {
        if (axis == direction)
        {
            ArrangeAlong(axis);
        }
        else
        {
            ArrangeAcross(axis);
        }
    }

    private float SpacingSum => Spacing * Math.Max(Children.Count - 1, 0);

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? ControlsWidth : ControlsHeight;

    private bool Expands(Axis axis) => axis == Axis.Horizontal ? ExpandsWidth : ExpandsHeight;

    private void ArrangeAlong(Axis axis)
    {
        LayoutSize all = Measure(axis);
        float room = Object.Rect!.Size[(int)axis];
        float surplus = MathF.Max(room - all.Preferred, 0);
        // With 100 left over and shares of 1 and 3, a share is 25 and the children grow by 25 and
        // 75.
        float perShare = all.Flexible > 0 ? surplus / all.Flexible : 0;

        // With too little room every child gives up the same part of what it has above its minimum.
        float comfort = all.Preferred > all.Min ? Math.Clamp((room - all.Min) / (all.Preferred - all.Min), 0, 1) : 1;
        // Alignment matters only when room is left that no child takes up. StartOf subtracts the
        // padding itself, so it must not be counted in the needed length.
        float position = surplus > 0 && perShare == 0 ? StartOf(axis, all.Preferred - Padding.Sum(axis)) : Padding.Before(axis);
        foreach (CanvasRect child in Children)
        {
            LayoutSize size = SizeOf(child, axis);
            // With a minimum of 100, a preferred 200 and room for 150, comfort is 0.5. Below the
            // minimum it stays 0, and the children run past the end.
            float slot = size.Min + (size.Preferred - size.Min) * comfort + size.Flexible * perShare;
            PlaceInSlot(child, axis, position, slot);
            position += slot + Spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        float room = Object.Rect!.Size[(int)axis] - Padding.Sum(axis);
        foreach (CanvasRect child in Children)
        {
            LayoutSize size = SizeOf(child, axis);
            // Math.Clamp throws if the minimum exceeds the preferred size; LayoutSize.Of and
            // SizeOf keep them in order.
            float slot = size.Flexible > 0 ? MathF.Max(room, size.Min) : Math.Clamp(room, size.Min, size.Preferred);
            PlaceInSlot(child, axis, StartOf(axis, slot), slot);
        }
    }

    private void PlaceInSlot(CanvasRect child, Axis axis, float start, float slot)
    {
        float length = Controls(axis) ? slot : ContentSizeFitter.LengthOf(child, axis);
        // A child that keeps its own length is aligned within the slot: 40 in a slot of 100 at 0.5
        // starts 30 further on.
        Place(child, axis, start + (slot - length) * Alignment[(int)axis], length);
    }

    private LayoutSize SizeOf(CanvasRect child, Axis axis)
    {
        LayoutSize size;
        if (Controls(axis))
        {
            size = LayoutSize.Of(child.Object, axis);
        }
        else
        {
            // The child's own fitter runs only after this group has placed it, so its coming
            // length is asked for here instead of the present one.
            float own = ContentSizeFitter.LengthOf(child, axis);
            size = new LayoutSize(own, own, 0);
        }

        // Expanding gives each child at least one share; a larger share of its own stays.
        return Expands(axis) ? size with { Flexible = MathF.Max(size.Flexible, 1) } : size;
    }
}

/// <summary>Puts the children side by side.</summary>
public sealed class HorizontalLayout() : LinearLayout(Axis.Horizontal);

/// <summary>Puts the children below each other.</summary>
public sealed class VerticalLayout() : LinearLayout(Axis.Vertical);
