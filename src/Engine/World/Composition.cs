namespace BrakmorTolvin.Engine;

/// <summary>
/// A stretch of code that puts objects together: components added within wake at its end, together and in execution order,
/// so that each finds all the others already in place.
/// </summary>
public readonly struct Composition : IDisposable
{
    private static readonly HashSet<Component> s_deferred = [];
    private static List<Component> s_inOrder = [];
    private static int s_depth;

    public static Composition Begin()
    {
        s_depth++;
        return default;
    }

    public void Dispose()
    {
        s_depth--;
        if (s_depth > 0)
        {
            return;
        }

        List<Component> waking = s_inOrder;
        s_inOrder = [];
        s_deferred.Clear();
        foreach (Component component in waking.OrderBy(static component => ComponentKind.Of(component).Order))
        {
            component.Object.RefreshComponent(component);
        }
    }

    internal static bool TryDefer(Component component)
    {
        if (s_depth == 0)
        {
            return false;
        }

        s_deferred.Add(component);
        s_inOrder.Add(component);
        return true;
    }

    internal static bool IsDeferred(Component component) => s_deferred.Count > 0 && s_deferred.Contains(component);
}
