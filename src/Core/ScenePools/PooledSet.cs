using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>The idle copies of one source, the latest last, with the template from which more are made.</summary>
internal sealed class PooledSet(EngineObject template) : List<EngineObject>
{
    public EngineObject Template { get; } = template;
}

internal static class PooledThing
{
    /// <summary>A component is pooled with its whole object.</summary>
    public static SceneObject Whole(this EngineObject thing) => thing as SceneObject ?? ((Component)thing).Object;

    /// <summary>Copies the object; of a component's copy, the same component.</summary>
    public static T Copy<T>(T original, SceneObject? parent) where T : EngineObject
    {
        SceneObject whole = original.Whole();
        SceneObject copy = whole.Clone(parent);
        if (original is not Component)
        {
            return (T)(EngineObject)copy;
        }

        int index = 0;
        while (whole.Components[index] != original)
        {
            index++;
        }

        return (T)(EngineObject)copy.Components[index];
    }
}
