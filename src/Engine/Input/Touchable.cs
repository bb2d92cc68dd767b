using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Makes the rectangle of its object a target for the pointer, without drawing anything. What lies below it gets no pointer events.
/// </summary>
public class Touchable : Component
{
    /// <summary>Lifts the target over as many objects that are drawn after it.</summary>
    public int InputPriority { get; set; }

    /// <summary>The place in the drawing order of its canvas, raised by the priority. The highest one under the pointer is hit.</summary>
    public int RealDepth => DrawIndexOf(Object) + InputPriority;

    /// <summary>Says whether a point within the rectangle, in window pixels, hits the target.</summary>
    public virtual bool Raycast(Vector2 point) => true;

    protected internal override void OnEnabled() => TouchableRegistry.Instance.Register(this);

    protected internal override void OnDisabled() => TouchableRegistry.Instance.Deregister(this);

    private static int DrawIndexOf(SceneObject item)
    {
        int index = 0;
        for (; item.Parent is { } parent; item = parent)
        {
            index++;
            for (int sibling = 0; parent.Children[sibling] != item; sibling++)
            {
                index += CountTree(parent.Children[sibling]);
            }
        }

        return index;
    }

    private static int CountTree(SceneObject item)
    {
        if (!item.ActiveInHierarchy)
        {
            return 0;
        }

        int count = 1;
        for (int index = 0; index < item.Children.Count; index++)
        {
            count += CountTree(item.Children[index]);
        }

        return count;
    }
}
