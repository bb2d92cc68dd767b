namespace BrakmorTolvin.Engine;

/// <summary>
/// The two steps of a layout along one axis: from the innermost objects outwards each tells its sizes, then from the outside
/// inwards each is given its place. Switched-off objects and components take no part; that their parents run is not needed.
/// </summary>
internal static class LayoutWalk
{
    public static void Measure(SceneObject item, Axis axis)
    {
        if (!Has<ILayoutElement>(item) && !Has<ILayoutGroup>(item))
        {
            return;
        }

        for (int index = 0; index < item.Children.Count; index++)
        {
            if (item.Children[index].Active)
            {
                Measure(item.Children[index], axis);
            }
        }

        for (int index = 0; index < item.Components.Count; index++)
        {
            if (item.Components[index] is not ILayoutElement element || !item.Components[index].Enabled)
            {
                continue;
            }

            if (axis == Axis.Horizontal)
            {
                element.CalculateLayoutInputHorizontal();
            }
            else
            {
                element.CalculateLayoutInputVertical();
            }
        }
    }

    public static void Arrange(SceneObject item, Axis axis)
    {
        // An object's own size must stand before its group can share it out.
        if (!Control(item, axis, groups: false) & !Control(item, axis, groups: true))
        {
            return;
        }

        for (int index = 0; index < item.Children.Count; index++)
        {
            if (item.Children[index].Active)
            {
                Arrange(item.Children[index], axis);
            }
        }
    }

    public static bool Has<T>(SceneObject item) where T : class
    {
        for (int index = 0; index < item.Components.Count; index++)
        {
            if (item.Components[index] is T && item.Components[index].Enabled)
            {
                return true;
            }
        }

        return false;
    }

    private static bool Control(SceneObject item, Axis axis, bool groups)
    {
        bool found = false;
        for (int index = 0; index < item.Components.Count; index++)
        {
            if (item.Components[index] is not ILayoutController controller || controller is ILayoutGroup != groups
                || !item.Components[index].Enabled)
            {
                continue;
            }

            found = true;
            if (axis == Axis.Horizontal)
            {
                controller.SetLayoutHorizontal();
            }
            else
            {
                controller.SetLayoutVertical();
            }
        }

        return found;
    }
}
