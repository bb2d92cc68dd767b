using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Finds the touch target that lies on top at a point of the window.</summary>
public static class TouchableRaycaster
{
    public static Touchable? Raycast(Vector2 point)
    {
        if (point.X < 0 || point.Y < 0 || point.X >= Screen.Size.X || point.Y >= Screen.Size.Y)
        {
            return null;
        }

        Touchable? best = null;
        (int Canvas, int Depth) bestOrder = default;
        IReadOnlyList<Touchable> touchables = TouchableRegistry.Instance.Touchables;
        for (int index = 0; index < touchables.Count; index++)
        {
            Touchable touchable = touchables[index];
            if (touchable.Object.Rect is not { } rect || !rect.Contains(point) || !touchable.Raycast(point) || !IsReachable(touchable.Object, point))
            {
                continue;
            }

            (int Canvas, int Depth) order = (CanvasIndexOf(touchable.Object), touchable.RealDepth);
            if (best is null || order.CompareTo(bestOrder) >= 0)
            {
                best = touchable;
                bestOrder = order;
            }
        }

        return best;
    }

    private static bool IsReachable(SceneObject target, Vector2 point)
    {
        for (SceneObject? item = target; item is not null; item = item.Parent)
        {
            for (int index = 0; index < item.Components.Count; index++)
            {
                if (item.Components[index] is IHitFilter filter && item.Components[index].IsActiveAndEnabled && !filter.LetsThrough(point))
                {
                    return false;
                }
            }
        }

        return true;
    }

    private static int CanvasIndexOf(SceneObject item)
    {
        while (item.Parent is { } parent)
        {
            item = parent;
        }

        for (int index = Canvas.InOrder.Count - 1; index >= 0; index--)
        {
            if (Canvas.InOrder[index].Object == item)
            {
                return index;
            }
        }

        return -1;
    }
}

/// <summary>A component, such as a clipping one, that can keep the pointer away from its object and all below it.</summary>
public interface IHitFilter
{
    bool LetsThrough(Vector2 point);
}
