namespace BrakmorTolvin.Engine;

/// <summary>Finds who listens to an event of the pointer or the keys, and tells all such components of the object.</summary>
internal static class PointerCalls
{
    /// <summary>The nearest object with a running listener, from an object upwards.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (SceneObject? item = from; item is not null; item = item.Parent)
        {
            if (Has<T>(item))
            {
                return item;
            }
        }

        return null;
    }

    public static bool Has<T>(SceneObject? item) where T : class
    {
        for (int index = 0; index < item?.Components.Count; index++)
        {
            if (item.Components[index] is T && item.Components[index].IsActiveAndEnabled)
            {
                return true;
            }
        }

        return false;
    }

    public static void Tell<T>(SceneObject? item, Action<T> call) where T : class
    {
        for (int index = 0; index < item?.Components.Count; index++)
        {
            Component component = item.Components[index];
            if (component is not T listener || !component.IsActiveAndEnabled)
            {
                continue;
            }

            try
            {
                call(listener);
            }
            catch (Exception exception)
            {
                Faults.Report(exception, component);
            }
        }
    }

    /// <summary>Tells the listeners of an object and of all above it, up to where the other object's branch begins.</summary>
    public static void TellUpTo<T>(SceneObject? from, SceneObject? other, Action<T> call) where T : class
    {
        for (SceneObject? item = from; item is not null && item != other && other?.IsBelow(item) != true; item = item.Parent)
        {
            Tell(item, call);
        }
    }
}
