using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Makes the rectangle of its object a target for the pointer, without drawing anything. What lies below it gets no pointer events.
/// </summary>
public class Touchable : Component
{
    /// <summary>Lifts the target over as many objects that are drawn after it.</summary>
    public int InputPriority { get; set; }

    /// <summary>The place in the drawing order, raised by the priority. Within a canvas the highest one under the pointer is hit.</summary>
    public int RealDepth => DrawOrder.IndexOf(Object) + InputPriority;

    /// <summary>Says whether a point within the rectangle, in window pixels, hits the target.</summary>
    public virtual bool Raycast(Vector2 point) => true;

    protected internal override void OnEnabled() => TouchableRegistry.Instance.Register(this);

    protected internal override void OnDisabled() => TouchableRegistry.Instance.Deregister(this);
}
