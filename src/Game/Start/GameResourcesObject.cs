namespace BrakmorTolvin.Game;

/// <summary>Makes scene copies of a template that is loaded with the first one.</summary>
public static class GameResourcesObject
{
    /// <summary>Null without a template; a copy below a parent keeps the template's own placement there.</summary>
    public static SceneObject? CreateCopy(ResourcesObject? resourcesObject, SceneObject? parent = null) =>
        resourcesObject is not null && resourcesObject.IsValid()
            ? resourcesObject.LoadAs<SceneObject>(retainReferenceForUnload: true)?.Clone(parent)
            : null;
}
