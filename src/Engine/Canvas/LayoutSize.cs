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
            min = Combine(item.Components, static element => element.MinWidth);
            preferred = Combine(item.Components, static element => element.PreferredWidth);
            flexible = Combine(item.Components, static element => element.FlexibleWidth);
        }
        else
        {
            min = Combine(item.Components, static element => element.MinHeight);
            preferred = Combine(item.Components, static element => element.PreferredHeight);
            flexible = Combine(item.Components, static element => element.FlexibleHeight);
        }

        return new LayoutSize(min, MathF.Max(min, preferred), flexible);
    }

    /// <summary>
    /// Of the elements with the highest priority that have an answer, the largest one. Others than layout elements are skipped.
    /// </summary>
    public static float Combine<T>(IReadOnlyList<T> elements, Func<ILayoutElement, float> read, float otherwise = 0) where T : class
    {
        float result = otherwise;
        int best = int.MinValue;
        for (int index = 0; index < elements.Count; index++)
        {
            if (elements[index] is not ILayoutElement element || element is Component { Enabled: false } || element.LayoutPriority < best)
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
