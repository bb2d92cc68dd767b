using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Cuts everything below the object off at its rectangle, for the eye and for the pointer.</summary>
public sealed class ClipRect : Component, IVisual, IHitFilter
{
    public bool LetsThrough(Vector2 point) => Object.Rect?.Contains(point) == true;

    public void Draw(DrawList list)
    {
        list.Clip(Object.Rect?.WorldBox ?? default);
        if (list.State.Clip.IsEmpty)
        {
            list.SkipChildren();
        }
    }
}
