using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Finds the size that several layout elements ask for together: of the most important ones the largest.</summary>
public static class LayoutUtils
{
    public static float GetMinWidth(IReadOnlyList<ILayoutElement> elements) =>
        GetLayoutProperty(elements, static element => element.MinWidth);

    public static float GetMinHeight(IReadOnlyList<ILayoutElement> elements) =>
        GetLayoutProperty(elements, static element => element.MinHeight);

    /// <summary>Never less than the least width.</summary>
    public static float GetPreferredWidth(IReadOnlyList<ILayoutElement> elements) =>
        MathF.Max(GetMinWidth(elements), GetLayoutProperty(elements, static element => element.PreferredWidth));

    public static float GetPreferredHeight(IReadOnlyList<ILayoutElement> elements) =>
        MathF.Max(GetMinHeight(elements), GetLayoutProperty(elements, static element => element.PreferredHeight));

    public static float GetLayoutProperty(
        IReadOnlyList<ILayoutElement> elements, Func<ILayoutElement, float> property, float defaultValue = 0) =>
        LayoutSize.Combine(elements, property, defaultValue);
}
