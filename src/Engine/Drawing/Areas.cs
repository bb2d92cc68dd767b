namespace BrakmorTolvin.Engine;

internal static class Areas
{
    /// <summary>The object's rectangle around its own origin; empty without one.</summary>
    public static Box Area(this SceneObject item) =>
        item.Rect is { } rect ? Box.Of(-rect.Pivot * rect.SizeDelta, rect.SizeDelta) : default;
}
