namespace BrakmorTolvin.Engine;

/// <summary>How long a rectangle wants to be along one axis; 0 where nothing was said.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    /// <summary>What the layout elements of an object ask for together.</summary>
    public static LayoutSize Of(SceneObject item, Axis axis)
    {
        float min, preferred, flexible;
        if (axis == Axis.Horizontal)
        {
            min = Combine(item, static element => element.MinWidth);
            preferred = Combine(item, static element => element.PreferredWidth);
            flexible = Combine(item, static element => element.FlexibleWidth);
        }
        else
        {
            min = Combine(item, static element => element.MinHeight);
            preferred = Combine(item, static element => element.PreferredHeight);
            flexible = Combine(item, static element => element.FlexibleHeight);
        }

        return new LayoutSize(min, MathF.Max(min, preferred), flexible);
    }

    private static float Combine(SceneObject item, Func<ILayoutElement, float> read)
    {
        float result = 0;
        int best = int.MinValue;
        for (int index = 0; index < item.Components.Count; index++)
        {
            if (item.Components[index] is not ILayoutElement element || !item.Components[index].Enabled || element.LayoutPriority < best)
            {
                continue;
            }

            float value = read(element);
            if (value < 0)
            {
                continue;
            }

            result = element.LayoutPriority > best ? value : MathF.Max(result, value);
            best = element.LayoutPriority;
        }

        return result;
    }
}
