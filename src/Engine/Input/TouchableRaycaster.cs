using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Finds the touch target that lies on top at a point of the window.</summary>
public static class TouchableRaycaster
{
    public static Touchable? Raycast(Vector2 point)
    {
        if (!Box.Of(Vector2.Zero, Screen.Size).Contains(point))
        {
            return null;
        }

        Touchable? best = null;
        (int Canvas, int Depth) bestOrder = default;
        IReadOnlyList<Touchable> touchables = TouchableRegistry.Instance.Touchables;
        for (int index = 0; index < touchables.Count; index++)
        {
            Touchable touchable = touchables[index];
            if (touchable.Object.Rect?.Contains(point) != true || !IsReachable(touchable.Object, point) || !touchable.Raycast(point))
            {
                continue;
            }

            (int Canvas, int Depth) order = (touchable.Object.GetAbove<Canvas>()?.SortOrder ?? 0, touchable.RealDepth);
            if (best is null || order.CompareTo(bestOrder) > 0)
            {
                best = touchable;
                bestOrder = order;
            }
        }

        return best;
    }

    private static bool IsReachable(SceneObject target, Vector2 point)
    {
        // A canvas with an order of its own is drawn beyond the clips around it.
        bool isClipped = true;
        for (SceneObject? item = target; item is not null; item = item.Parent)
        {
            for (int index = 0; index < item.Components.Count; index++)
            {
                Component component = item.Components[index];
                if (component is IHitFilter filter && component.IsActiveAndEnabled && (isClipped || filter is not ClipRect)
                    && !filter.LetsThrough(point))
                {
                    return false;
                }
            }

            isClipped &= item.Get<Canvas>() is null;
        }

        return true;
    }
}

/// <summary>A component, such as a clipping one, that can keep the pointer away from its object and all below it.</summary>
public interface IHitFilter
{
    bool LetsThrough(Vector2 point);
}
