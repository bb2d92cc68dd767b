namespace BrakmorTolvin.Game;

/// <summary>Names the part of an object that is seen, so that others can hide it and leave the object running.</summary>
public sealed class VisualContent : Component
{
    public SceneObject? Node { get; set; }

    public void SetVisible(bool visible) => Node?.Active = visible;
}

public static class VisualContentExtensions
{
    public static void SetVisible(this SceneObject item, bool visible) => item.Get<VisualContent>()?.SetVisible(visible);

    /// <summary>An object that can't be hidden is visible.</summary>
    public static bool IsVisible(this SceneObject item) => item.Get<VisualContent>()?.Node?.Active ?? true;
}
